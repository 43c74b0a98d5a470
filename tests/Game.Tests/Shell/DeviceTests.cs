/*
 * Feeds screen sizes, densities, memory and cultures into the static Device state and DeviceInfo,
 * and checks what is concluded from them. Because Device.Setup changes state that outlives a test,
 * Dispose puts a 640 by 1136 phone back after each case.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

using System.Globalization;
using static Quorvel.Pelliwick.Util.Device;

public sealed class DeviceTests : IDisposable
{
    public void Dispose() => Setup(tablet: false, 640, 1136);

    /// <summary>
    /// A smallest width of 600 makes a tablet and 599 does not. Wide depends on shape: 1200 by 1920
    /// is wide at 1.6, while 1920 by 1080 is not at 1.78.
    /// </summary>
    [Theory]
    [InlineData(599, 1080, 1920, false, false)]
    [InlineData(600, 1920, 1080, true, false)]
    [InlineData(800, 1200, 1920, true, true)]
    [InlineData(360, 570, 1000, false, false)]
    public void Size_and_shape_tell_a_tablet(int smallestWidth, int width, int height, bool tablet, bool wide)
    {
        Setup(smallestWidth, width, height, dotsPerInch: 320, memory: 4000);
        Assert.Equal((tablet, wide), (IsTablet, IsWide));
        // The longer side is divided by the shorter, so 1080 by 1920 and 1920 by 1080 both give
        // 1.78.
        Assert.InRange(AspectRatio, 1.59f, 1.78f);
    }

    /// <summary>
    /// Two separate causes give low quality: the MDPI density even with 4000 of memory, or memory
    /// below 1000 even at XXHDPI.
    /// </summary>
    [Theory]
    [InlineData(160, 4000, Densitee.MDPI, true)]
    [InlineData(240, 4000, Densitee.HDPI, false)]
    [InlineData(300, 4000, Densitee.HDPI, false)]
    [InlineData(400, 4000, Densitee.XHDPI, false)]
    [InlineData(420, 1000, Densitee.XXHDPI, false)]
    [InlineData(420, 999, Densitee.XXHDPI, true)]
    public void Coarse_screens_and_little_memory_get_small_pictures(
        int dotsPerInch,
        int memory,
        Densitee density,
        bool lowQuality
    )
    {
        Setup(360, 640, 1136, dotsPerInch, memory);
        Assert.Equal((density, lowQuality), (AssetDensity, ShouldUseLowQualityMaps()));
    }

    /// <summary>
    /// A language alone takes its own country where it has one, as fr does. Esperanto has none and
    /// 419 is a region rather than a country, so both fall back to US.
    /// </summary>
    [Theory]
    [InlineData("pt-BR", "pt_BR", "pt", "BR")]
    [InlineData("fr", "fr_FR", "fr", "FR")]
    [InlineData("", "en_US", "en", "US")]
    [InlineData("eo", "eo_US", "eo", "US")]
    [InlineData("es-419", "es_US", "es", "US")]
    public void The_locale_names_a_country_always(string culture, string code, string language, string country) =>
        Assert.Equal(new LocaleWrapper(code, language, country), DeviceInfo.ReadLocale(CultureInfo.GetCultureInfo(culture)));

    [Fact]
    public void A_device_keeps_its_identifier()
    {
        using var game = new TestGame();
        var first = DeviceInfo.GetIdentifierForVendor();
        Assert.Equal(first, DeviceInfo.GetIdentifierForVendor());
        // Started while the first game is still alive; the changed identifier shows that it is
        // kept with the game and not with the process.
        using var other = new TestGame();
        Assert.NotEqual(first, DeviceInfo.GetIdentifierForVendor());
    }
}

namespace Quorvel.Pelliwick.Util;

using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using Quorvel.Pelliwick.Service.Util.Interface.Device;

/// <summary>Facts that the operating system tells.</summary>
/// <param name="language">Takes the place of the system's language.</param>
public sealed class DeviceInfo(string? language = null) : IDeviceInfo
{
    const int VersionCode = 150;
    const string IdentifierFile = "device-id";

    public static string Version { get; } = typeof(DeviceInfo).Assembly.GetName().Version!.ToString(3);

    public static int GetVersionCode() => VersionCode;

    /// <summary>The name by which the server knows this kind of client.</summary>
    public static string GetDeviceType() => "Android";

    public static string GetDeviceModel() => "Desktop";

    public static string GetDeviceModelDetail() => RuntimeInformation.RuntimeIdentifier;

    public static string GetOSVersion() => Environment.OSVersion.Version.ToString();

    /// <summary>How people write where the player's system is at home; the game itself writes the same way everywhere.</summary>
    public static CultureInfo Culture { get; set; } = CultureInfo.CurrentCulture;

    public static LocaleWrapper GetLocale() => ReadLocale(Culture);

    /// <summary>Tells this device from others, as long as the player's data folder is not deleted.</summary>
    public static string GetIdentifierForVendor()
    {
        var folder = new UserFolder(BaseService.APLICATION_PERSISTENT_DATA_PATH);
        if (folder.Read(IdentifierFile) is { } known)
            return Encoding.ASCII.GetString(known);
        var made = Guid.NewGuid().ToString("N");
        folder.Write(IdentifierFile, Encoding.ASCII.GetBytes(made));
        return made;
    }

    /// <summary>The identifier for advertising, which a desktop does not have.</summary>
    public static void GetIdfa(Action<string> callback) => callback("");

    public string GetLanguage() => language ?? GetLocale().Language;

    public string GetCountry() => GetLocale().Country.ToLowerInvariant();

    /// <summary>
    /// A culture that names no country gets the one where most speak its language, else the United States; none at all is American
    /// English.
    /// </summary>
    public static LocaleWrapper ReadLocale(CultureInfo culture)
    {
        var specific =
            culture.Name.Length > 0 ? CultureInfo.CreateSpecificCulture(culture.Name) : CultureInfo.GetCultureInfo("en-US");
        var (language, country) = (specific.TwoLetterISOLanguageName, new RegionInfo(specific.Name).TwoLetterISORegionName);
        // The world and its parts have numbers.
        if (char.IsAsciiDigit(country[0]))
            country = "US";
        return new($"{language}_{country}", language, country);
    }
}

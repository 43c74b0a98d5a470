/*
 * Checks which addresses are opened, judged by their scheme in either case, and how a letter
 * becomes a mailto address, which is read back from Links.Last.
 */
namespace Quorvel.Engine.Tests;

public sealed class LinkTests
{
    /// <summary>
    /// Links is called statically and is not handed the stage; the stage only has to be built
    /// before the test body runs.
    /// </summary>
    public LinkTests() => _ = new Stage(640, 1136);

    [Theory]
    [InlineData("https://example.org/a?b=c#d", true)]
    [InlineData("HTTP://example.org/", true)]
    [InlineData("mailto:zubo@example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/etc/passwd", false)]
    [InlineData("example.org", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("--help", false)]
    [InlineData("", false)]
    public void Only_web_and_mail_addresses_are_opened(string address, bool opened) => Assert.Equal(opened, Links.Open(address));

    [Fact]
    public void A_letter_keeps_its_text()
    {
        // Unescaped, an ampersand in the text would begin a new field of the address and cut the
        // letter short.
        Assert.True(Links.Write("zubo@example.org", "You & me", "Hi!\nhttps://example.org/?a=1&b=2"));
        Assert.Equal(
            "mailto:zubo@example.org?subject=You%20%26%20me&body=Hi%21%0Ahttps%3A%2F%2Fexample.org%2F%3Fa%3D1%26b%3D2",
            Links.Last
        );
    }
}

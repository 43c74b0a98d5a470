/*
 * Checks that ServerAddress.Of reduces an address or a deeper link to the root of its server, and
 * refuses texts that are no web address.
 */
namespace Quorvel.Pelliwick.Tests.Api;

using Quorvel.Pelliwick.Service.Util.Http;

public sealed class ServerAddressTests
{
    /// <summary>
    /// The part after '#' is put in lower case and kept; with it the address becomes https, while
    /// LinkTo gives http. Without it the scheme stays. A path is cut from "share" on, in either
    /// case, but "/words" remains. A null link skips the LinkTo check.
    /// </summary>
    [Theory]
    [InlineData("https://10.0.0.2:25000/#AB12", "https://10.0.0.2:25000/#ab12", "http://10.0.0.2:25000/faq#ab12")]
    [InlineData("http://10.0.0.2:25000/Share/FriendAppInvite?playerId=7#ab12", "https://10.0.0.2:25000/#ab12", null)]
    [InlineData("https://words.example/share/Puzzle/1/2", "https://words.example/", "https://words.example/faq")]
    [InlineData("https://example.org/words", "https://example.org/words/", "https://example.org/words/faq")]
    [InlineData("http://127.0.0.1:25000", "http://127.0.0.1:25000/", "http://127.0.0.1:25000/faq")]
    public void An_address_or_any_link_leads_to_the_server(string text, string address, string? link)
    {
        var server = ServerAddress.Of(text);
        Assert.Equal(address, $"{server}");
        if (link is not null)
            Assert.Equal(link, server.LinkTo("faq"));
    }

    [Theory]
    [InlineData("pelliwick://friendappinvite/")]
    [InlineData("10.0.0.2:25000")]
    [InlineData("file:///etc/passwd")]
    public void Other_texts_do_not(string text) => Assert.Throws<FormatException>(() => ServerAddress.Of(text));
}

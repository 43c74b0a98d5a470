/*
 * Follows the player's consent from a local note to the server's record of it. GdprService keeps
 * the two apart: the local acceptance stops the question, and CheckSentConsentToBackend tells
 * whether the server still has to hear of it. The tests change the stored player, the answers and
 * the local note in turn, and each step builds on the state left by the one before.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;

public sealed class ConsentTests : ServiceTests
{
    [Fact]
    public void Who_agrees_before_there_is_an_account_is_not_asked_again_and_the_server_hears_of_it_later()
    {
        var player = Stored<Player>()[0];
        Database.Instance.DeleteAll<Player>();
        // Without a player there is nothing to fetch or send, so both checks pass, yet the
        // question is still to be shown.
        Assert.True(GdprService.CheckGdpr() && GdprService.ShouldShowGdpr() && GdprService.CheckSentConsentToBackend());
        Assert.True(Ask(GdprService.Accept));
        Assert.Empty(Game.Server.Requests);
        Assert.False(GdprService.ShouldShowGdpr() || GdprService.CheckSentConsentToBackend());

        Save(player);
        // With an account, Accept needs the server. No answer is set yet, so it fails and the
        // consent stays unsent.
        Assert.False(Ask(GdprService.Accept));
        Assert.False(GdprService.CheckSentConsentToBackend() || GdprService.CheckGdpr());
        Answers["Gdpr/Accept"] = """[{"Show":false}]""";
        Assert.True(Ask(GdprService.Accept));
        Assert.True(GdprService.CheckSentConsentToBackend() && GdprService.CheckGdpr());
        // The question stays away without the local note, because the server's answer with Show
        // false was stored.
        GdprService.ForgetAcceptedLocally();
        Assert.False(GdprService.ShouldShowGdpr());
        GdprService.AcceptLocally();
        Assert.False(GdprService.CheckSentConsentToBackend());
    }

    [Theory]
    [InlineData("[]")]
    [InlineData("[{}]")]
    [InlineData("[null]")]
    public void An_answer_without_the_consent_is_a_failed_one(string records)
    {
        // A good consent is stored first, to show that a failed update leaves it in force.
        GdprService.Refresh(new GdprConsent { Show = false });
        Answers["Gdpr/Get"] = records;
        Assert.False(Ask(GdprService.Update));
        Assert.False(GdprService.ShouldShowGdpr());
        UserDefaultsService.Save("last_update_version__gdpr", 41);
        Assert.False(GdprService.CheckGdpr());
    }
}

/*
 * Checks secret messages from both ends: the sender, whose text becomes a link, and the receiver,
 * whose link leads to a puzzle. Message builds the record that the two routes share, a config plus
 * the id and state of the generated puzzle. The link travels through DeepLinkService, which holds
 * it until the feature it belongs to asks for it. Besides the server's Ok, the generation status
 * decides whether a call succeeds.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Qson;
using Status = Quorvel.Pelliwick.Service.SecretMessageService.SecretMessagePuzzleGenerationStatus;

public sealed class SecretMessageTests : ServiceTests
{
    const string Config = """{"Enabled":true,"DailyLimit":5,"Remaining":2,"PuzzleNumberModalSecretMessageTutorial":[17]}""";

    static readonly Guid Id = Guid.NewGuid();

    /// <summary>
    /// Ends with the brace of the outer object, which the last test cuts off to add another
    /// property.
    /// </summary>
    static string Message(Status status) =>
        $$"""{"Config":{{Config}},"SecretMessage":{"SecretMessagePuzzleId":"{{Id}}","GenerationStatus":{{(int)status}} } }""";

    (bool Ok, string? Link) Send()
    {
        (bool, string?)? sent = null;
        SecretMessageService.CreateSecretMessagePuzzle("OLÁ", (ok, link, _) => sent = (ok, link));
        Game.Player.PlayUntil(() => sent is not null);
        return sent!.Value;
    }

    [Fact]
    public void A_message_becomes_a_link_that_leads_back_to_it_once()
    {
        // Before the first successful answer there is no config, so creating is not allowed yet.
        Assert.False(Send().Ok || SecretMessageService.CanCreateSecretMessagePuzzle());
        Answers["SecretMessage/Send"] = $"[{Message(Status.ERROR)}]";
        // The envelope is Ok, but the status ERROR makes the call fail and gives no link.
        Assert.Equal((false, null), Send());
        Answers["SecretMessage/Send"] = $"[{Message(Status.CREATED)}]";
        var (ok, link) = Send();
        Assert.True(ok && SecretMessageService.CanCreateSecretMessagePuzzle() && !SecretMessageService.CanSeeSecretMessageNag());
        Assert.Equal($"lang={Language}&countryCode=BR&resposta=OLÁ", Sent("SecretMessage/Send"));

        DeepLinkService.Receive(new(link!));
        Assert.True(SecretMessageService.HasPendingSecretMessagePuzzle());
        // The first read returns the id and uses it up, the second returns an empty string. The
        // pending check has to come before, as reading ends that state.
        Assert.Equal(
            ($"{Id}", ""),
            (SecretMessageService.CheckReceivedSecretMessagePuzzle(), SecretMessageService.CheckReceivedSecretMessagePuzzle())
        );
        SecretMessageService.RegisterPlayerClickedFinish();
        Assert.True(SecretMessageService.CanSeeSecretMessageNag());
    }

    /// <summary>
    /// The id is found both in the shared web form and in the app's own scheme, where the feature
    /// is the host. A link of this feature without an id is dropped. One that belongs to another
    /// feature gives no id here but stays for its owner. Reading does not use the link up, as the
    /// first two cases still have it afterwards.
    /// </summary>
    [Theory]
    [InlineData("https://a.example/Share/EncodedMessageInvite?lang=pt&puzzleId=7", "7", true)]
    [InlineData("pelliwick://EncodedMessageInvite/?puzzleId=7", "7", true)]
    [InlineData("https://a.example/Share/EncodedMessageInvite", "", false)]
    [InlineData("https://a.example/Share/FriendAppInvite?puzzleId=7", "", true)]
    public void A_link_is_kept_for_the_feature_that_it_belongs_to(string link, string id, bool kept)
    {
        DeepLinkService.Receive(new(link));
        Assert.Equal(
            id,
            DeepLinkService.GetParameterFromDeepLink("Share/EncodedMessageInvite", "encodedmessageinvite", "puzzleId")
        );
        Assert.Equal(kept, DeepLinkService.GetDeepLink() != "");
    }

    /// <summary>
    /// Both cases carry the puzzle in the answer, so it is the status that decides whether it is
    /// handed out.
    /// </summary>
    [Theory]
    [InlineData(Status.GENERATED, true)]
    [InlineData(Status.GENERATING, false)]
    public void A_received_puzzle_is_there_once_it_is_made(Status status, bool there)
    {
        var puzzle = Samples.Puzzle(Id, Language);
        // The record is one encrypted text inside a list. Removing the last brace of Message and
        // appending Puzzle puts the puzzle beside Config and SecretMessage in the same object.
        Answers["SecretMessage/GetPuzzle"] = JsonText.Write(
            new List<object?> { Crypto.Encrypt($$"""{{Message(status)[..^1]}},"Puzzle":{{puzzle}} }""") }
        );
        (Puzzle?, Status)? got = null;
        SecretMessageService.GetSecretMessagePuzzle($"{Id}", (found, _, told) => got = (found, told));
        Game.Player.PlayUntil(() => got is not null);
        Assert.Equal((there, status), (got!.Value.Item1 is not null, got.Value.Item2));
    }
}

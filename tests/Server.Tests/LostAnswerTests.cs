/*
 * Sends each request twice with the same claim and compares both the answers and the stored state
 * of the player. The player is first set up so that each of the routes has something to change.
 * State reads what is stored before the first request, after it and after the second.
 */
namespace Quorvel.Pelliwick.Tests;

using System.Text;
using Quorvel.Pelliwick.Server.Content;
using Quorvel.Qson;

/// <summary>A game that gets no answer asks again.</summary>
public sealed class LostAnswerTests(RunningServer server) : IClassFixture<RunningServer>
{
    [Theory]
    [InlineData("Powerup/Consume", "powerup=2")]
    [InlineData("Powerup/ConsumeOffline", "claims[2b1f1b3c-0000-4000-8000-000000000001]=2&powerupsConsumidos[x][2]=1")]
    [InlineData("Achievement/Track", "identificadores[0]=achievement.puzzle")]
    [InlineData("Avatar/Buy", "avatarId=tiger")]
    [InlineData("Library/BuyBook", "book=sea-crab")]
    [InlineData("Library/GetFreeRevu", "dtu=2026-12-22T12:00:00Z")]
    [InlineData("Share/AppInviteClaim", "")]
    [InlineData("Share/AppInviteClaimInvited", "")]
    [InlineData("Streak/PuzzleComplete", "dtu=2026-12-22T12:00:00Z")]
    [InlineData("SecretMessage/Send", "resposta=HELLO+ANNA")]
    [InlineData("Reward/Claim/RedeemCode", "code=READING")]
    public async Task Who_asks_again_gets_the_same_answer_and_nothing_happens_twice(string route, string fields)
    {
        var token = await server.LogIn();
        // One setup serves all rows: the last day is the one before the dtu that some rows send,
        // and there is enough Revu and an offer for the book.
        server.Change(token, static player =>
        {
            player.Powerups[2] = 0;
            (player.Friends.Brought, player.Friends.GiftWaits) = (2, true);
            (player.Days, player.LastDay) = (6, new(2026, 12, 21, 12, 0, 0, default));
            (player.Library.Revu, player.Library.Offer) = (500, [Book.IdOf("sea-crab")]);
        });
        // Attributes can hold only constants, so the rows carry names, which are turned into ids
        // here; other rows stay as they are.
        fields = fields.Replace("tiger", $"{ContentId.Of("avatar", "tiger")}").Replace("sea-crab", $"{Book.IdOf("sea-crab")}");
        var before = State();
        var first = await Ask();
        var after = State();
        // Without this, a request that does nothing at all would pass the two comparisons below.
        Assert.NotEqual(before, after);
        Assert.Equal(first, await Ask());
        Assert.Equal(after, State());

        async Task<string> Ask()
        {
            // The token serves as the claim too, so both requests have exactly the same body.
            var answer = await server.Post(
                route,
                new StringContent(
                    $"token={token}&lang={RunningServer.English}&claim={token}&{fields}",
                    Encoding.UTF8,
                    "application/x-www-form-urlencoded"
                )
            );
            Assert.True(answer.Ok, answer.Message);
            return JsonText.Write(answer.Records);
        }

        // All that the server knows of the player.
        string State()
        {
            var state = "";
            // Change is used only to read; the lambda copies the stored text out and must have run
            // before Change returns.
            server.Change(token, player => state = player.Stored!);
            return state;
        }
    }
}

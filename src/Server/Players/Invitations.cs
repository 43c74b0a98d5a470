/*
 * Records who invited a player and pays both sides in coins. Accept notes the inviter and, once
 * per device, leaves a reward waiting for each of the two: a count of friends for the inviter, a
 * flag for the newcomer. The coins come only when each claims them; both claims run through Pay
 * and differ in what they take.
 */
namespace Quorvel.Pelliwick.Server.Players;

using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Secrets;
using Quorvel.Pelliwick.Server.Web;

/// <summary>Rewards players who bring others, and those who come.</summary>
sealed class Invitations(PlayerStore players, FixedAnswers answers, SharedSecret secret)
{
    int Coins { get; } = answers.First("Config")["Global"]!["FacebookAppInviteCoinsReward"]!.GetValue<int>();

    public void AddTo(Routes routes)
    {
        routes.Post("Share/AppInviteRefresh", (_, player) => Record(player));
        routes.Post("Share/AppInviteAccept", (call, player) =>
        {
            var (code, device) = (
                call.Has("inviterPlayerId") ? call.Text("inviterPlayerId") : call.Text("invite"),
                call.Text("hardwareid")
            );
            // Covers the code just as it was sent, so it is checked before the code is read as an
            // id or put into capitals.
            call.CheckHash(
                $"{call.Id("token")}{secret.Word("invite.1", 7)}{code}{secret.Word("invite.2", 7)}{device}"
                    + $"{secret.Word("invite.3", 1)}",
                "hash"
            );

            var inviter = (Guid.TryParse(code, out var id) ? players.Get(id) : players.WithCode(code.ToUpperInvariant()))
                ?? throw new Refusal(AnswerStatus.Error, "Nobody here has sent this invitation.");
            // A player has one inviter for good. A second invitation, or one's own, changes
            // nothing and gets the present state as answer.
            if (inviter.Id == player.Id || player.Friends.Inviter != Guid.Empty)
                return Record(player);

            player.Friends.Inviter = inviter.Id;
            // The other way round the player's game asks for it.
            if (Friends.Join(inviter, player))
                player.Visit.Keep(inviter);
            // A device brings a friend once, whatever accounts it opens.
            if (player.Visit.IsFirst("invited device", device))
            {
                // An account on a device that was counted before still has its inviter and the
                // friendship by now, but brings no reward.
                player.Friends.GiftWaits = true;
                inviter.Friends.Brought++;
                // Needed although the inviter may have been kept above: when Join refuses because
                // of a block, that call is left out.
                player.Visit.Keep(inviter);
            }

            return Record(player);
        });
        routes.Post("Share/AppInviteClaim", (call, player) => Pay(call, player, () =>
            {
                // Read before it is set to zero, so that friends are paid for once.
                var friends = player.Friends.Brought;
                player.Friends.Brought = 0;
                return friends;
            }));
        routes.Post("Share/AppInviteClaimInvited", (call, player) => Pay(call, player, () =>
            {
                var gifts = player.Friends.GiftWaits ? 1 : 0;
                player.Friends.GiftWaits = false;
                return gifts;
            }));
    }

    static JsonObject Record(Player player) =>
        new()
        {
            ["Active"] = true,
            ["PlayersAccepted"] = player.Friends.Brought,
            ["HasInvitedReward"] = player.Friends.GiftWaits,
            ["Url"] = "",
        };

    /// <param name="take">Gives the number of friends to pay for.</param>
    JsonObject Pay(Call call, Player player, Func<int> take)
    {
        // Taking and paying happen inside Once, under the call's claim; the answer is built from
        // the number it returns, since Brought and GiftWaits are empty by then.
        var paid = player
            .Visit.Once(call.Claim, () =>
            {
                var friends = take();
                // With nothing waiting, take has changed nothing, so the refusal leaves the player
                // as before.
                if (friends == 0)
                    throw new Refusal(AnswerStatus.Error, "There is nothing to collect.");
                player.Coins += friends * Coins;
                return friends;
            })!
            .GetValue<int>();
        return new()
        {
            ["Player"] = Wallet.Refresh(player),
            ["AppInvite"] = Record(player),
            ["Coins"] = paid * Coins,
            ["Friends"] = paid,
        };
    }
}

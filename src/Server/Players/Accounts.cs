/*
 * Registers the routes for logging in, for consent and age questions, and for guided tours seen.
 * Login gathers the ids a call carries and leaves finding or creating the player to
 * PlayerStore.LogIn, whose callback builds the answer through LoggedIn. The other routes mostly
 * set or read a field of the player they are given and answer with its new state.
 */
namespace Quorvel.Pelliwick.Server.Players;

using System.Globalization;
using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Web;

/// <summary>Opens accounts and remembers what their players have agreed to and seen.</summary>
sealed class Accounts(PlayerStore players, FixedAnswers answers)
{
    const int MostTours = 1000;

    public void AddTo(Routes routes)
    {
        routes.Post("Player/login", call =>
        {
            var member = SocialNetwork.MemberIn(call);
            return players.LogIn(
                call.IdOrNone("recoveryGuid"),
                member,
                call.IdOrNone("tokenAtual"),
                call.IdOrNone("deviceId"),
                (player, token, other) =>
                {
                    // A call that brings no offset leaves the stored one as it is.
                    player.Offset = call.Offset ?? player.Offset;
                    return LoggedIn(player, token, other, member);
                },
                call.CheckNewPlayer
            );
        });
        routes.Post("Player/AppAberto", (call, player) =>
        {
            player.LastSeen = player.Now;
            PlayerStore.KeepDevice(call.IdOrNone("deviceId"), player);
            return Wallet.Refresh(player);
        });
        routes.Post("Player/ErasePersonalData", (_, player) =>
        {
            player.Visit.Erase();
            return null;
        });

        routes.Post("Gdpr/Get", (_, player) => Consent(player));
        routes.Post("Gdpr/Accept", (_, player) =>
        {
            player.Consented = true;
            return Consent(player);
        });
        routes.Post("Player/GetRespondeuModalIdade", (_, player) => new JsonObject { ["Respondeu"] = player.ToldAge });
        routes.Post("Player/ResponderModalIdade", (_, player) =>
        {
            player.ToldAge = true;
            return null;
        });
        routes.Post("Player/SincronizarJogadaGuiada", (call, player) =>
        {
            // Only ever adds: with 1 and 2 stored, a report of 2 and 5 gives 1, 2 and 5. The
            // answer is the whole set, so a game also learns of tours it did not report.
            player.Tours.UnionWith(call.Numbers("jogadasGuiadas", 1, MostTours));
            return new JsonArray([.. player.Tours]);
        });

        // A campaign changes neither the difficulty nor the groups.
        routes.Post("Player/SetAppsflyerCampaign", _ =>
        {
            var answer = answers.First("Player/GetPuzzleSettings");
            answer["MandarEvento"] = false;
            answer["GrupoAB"] = answers.First("GrupoAB/Get");
            return answer;
        });
    }

    /// <summary>
    /// Adds the login fields to the wallet's answer. A non-null other means that a second account
    /// is in question, and both are then summed up for a choice.
    /// </summary>
    static JsonObject LoggedIn(Player player, Guid token, Player? other, string? member)
    {
        var answer = Wallet.Refresh(player);
        answer["Id"] = player.Id;
        answer["Token"] = token;
        answer["FacebookId"] = member ?? "";
        if (other is null)
        {
            // Set only without a conflict; otherwise the summary below would show this login as
            // the player's last action instead of the earlier one.
            player.LastSeen = player.Now;
        }
        else
        {
            // The player has yet to choose.
            answer["PlayerConflict"] = Summary(other);
            answer["NewPlayerConflict"] = Summary(player);
        }

        return answer;
    }

    /// <summary>
    /// What tells two accounts apart in a conflict. LastAction is Unix time in milliseconds,
    /// written as a string: one second after the epoch gives "1000".
    /// </summary>
    static JsonObject Summary(Player player) =>
        new()
        {
            ["Id"] = player.Id,
            ["Progresso"] = player.Furthest.PuzzlesDone,
            ["Coins"] = player.Coins,
            ["LastAction"] = new DateTimeOffset(player.LastSeen).ToUnixTimeMilliseconds().ToString(CultureInfo.InvariantCulture),
        };

    static JsonObject Consent(Player player) => new() { ["Show"] = !player.Consented };
}

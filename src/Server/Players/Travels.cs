/*
 * Reads, saves and resets a player's progress, kept apart for each language. Saving checks ranges
 * and hash first, then joins what was sent with the record and lets the library make its awards.
 * Every route ends in Answer, which reads the record anew, so the game hears what is now kept and
 * not an echo of what it sent.
 */
namespace Quorvel.Pelliwick.Server.Players;

using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Secrets;
using Quorvel.Pelliwick.Server.Web;

/// <summary>How far a player has come in the adventure of each language.</summary>
sealed class Travels(SharedSecret secret, Library library)
{
    public void AddTo(Routes routes)
    {
        routes.Post("Player/Progresso", (call, player) => Answer(call.Language, player));
        routes.Post("Player/SalvarProgresso", (call, player) =>
        {
            var language = call.Language;

            // The place after the last world is the first one of a world to come.
            var world = call.Number("mundo", 1, language.Worlds + 1);
            // Groups and places count from 0, worlds from 1.
            var group = call.Number("grupo", 0, Composer.Groups - 1);
            var places = call.Numbers("fases", 0, Composer.PlacesPerGroup - 1).ToArray();
            // Must run before Join changes the record. Places go in as they came: 0 and 2 in group
            // 1 end the text with ";0;2;", then ts, then 1. Another order or separator gives
            // another hash.
            call.CheckHash(
                $"{secret.Word("progress.1", 1)}{call.Id("token")}{language.Id}{secret.Word("progress.2", 5)}{world}"
                    + $"{secret.Word("progress.3", 6)}"
                    + $";{string.Join(';', places)};{call.Text("ts")}{group}"
            );

            player.ProgressIn(language.Id).Join(call.Number("versao", 0), world, group, places);
            // After Join, so that the awards go by the new progress.
            library.Award(player);
            return Answer(language, player);
        });
        routes.Post("Player/ResetarProgresso", (call, player) =>
        {
            var language = call.Language;
            // Touches only the language of the request; the others keep their progress.
            player.ProgressIn(language.Id).StartOver();
            return Answer(language, player);
        });
    }

    static JsonObject Answer(ContentLanguage language, Player player)
    {
        var progress = player.ProgressIn(language.Id);
        return new JsonObject
        {
            ["Language"] = language.Id,
            ["Mundo"] = progress.World,
            ["GrupoDeFases"] = progress.Group,
            ["Versao"] = progress.Version,
            ["Fases"] = new JsonArray([.. progress.Places]),
        };
    }
}

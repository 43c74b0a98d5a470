/*
 * Asks the server for the current form of a puzzle and hands the caller the one to play.
 * UpdatePuzzle serves a place in a world and UpdatePackPuzzle one in a pack; both give Refresh the
 * request fields and a way to put a replacement in place. Refresh chooses between the given puzzle
 * and the fetched one, stores the latter if chosen, and calls back whether or not the fetch
 * succeeded.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Http;

// Before a puzzle is played, the server is asked for a newer one in its place.
public abstract partial class PuzzleService
{
    public static void UpdatePuzzle(Puzzle puzzle, Mundo Mundo, int grupo, int fase, Action<Puzzle> callback) =>
        Refresh(
            ACTION_UPDATE_PUZZLE,
            puzzle,
            form =>
            {
                form.AddField("lang", Language.Id);
                form.AddField("mundo", Mundo.Numero);
                form.AddField("grupo", grupo);
                form.AddField("fase", fase);
                form.AddField("country", Country);
            },
            fresh =>
            {
                Mundo.GruposDeFases[grupo].Fases[fase].AlterarPuzzle(fresh);
                Database.Instance.Save(Mundo);
            },
            callback
        );

    public static void UpdatePackPuzzle(Puzzle puzzle, Pack pack, int fase, Action<Puzzle> callback) =>
        Refresh(
            ACTION_UPDATE_PACK_PUZZLE,
            puzzle,
            form =>
            {
                form.AddField("lang", Language.Id);
                form.AddField("country", Country);
                form.AddField("pack", pack.Id);
                form.AddField("fase", fase);
            },
            fresh =>
            {
                pack.Fases[fase].AlterarPuzzle(fresh);
                Database.Instance.Save(pack);
            },
            callback
        );

    static void Refresh(string route, Puzzle puzzle, Action<WebForm> describe, Action<Puzzle> putInPlace, Action<Puzzle> callback)
    {
        // Without internet or a player, the given puzzle is handed back before the method returns.
        if (!InternetService.Instance.HasInternet() || PlayerService.GetPlayer() is not { } player)
        {
            callback(puzzle);
            return;
        }
        var form = PlayerService.FormOf(player);
        describe(form);
        form.AddField("dificuldadeDoPuzzle", Difficulty);
        // Stays the given puzzle unless the handler below reaches its last line.
        var result = puzzle;
        Fetch(
            route,
            form,
            response =>
            {
                var fresh = new Puzzle(DeserializeRecord(response, 0)!, Language.Locale);
                var other = fresh.Id != puzzle.Id;
                // With version 3 on both sides, a begun puzzle is kept, a solved one is replaced
                // by the fresh one filled in, and a blank one is simply replaced. If the server
                // sends 4, the fresh one is taken even when the puzzle was begun.
                if (!other && puzzle.Versao >= fresh.Versao)
                {
                    if (IsBegun(puzzle))
                        return;
                    if (!puzzle.EmBranco())
                        fresh.PreencherTudo();
                }
                Database.Instance.Store.Together(() =>
                {
                    // Saved before a place refers to it. With an unchanged id the place already
                    // points to it.
                    Save(fresh);
                    if (other)
                        putInPlace(fresh);
                });
                result = fresh;
            },
            (_, _) => callback(result)
        );
    }
}

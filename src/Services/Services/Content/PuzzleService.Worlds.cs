/*
 * Downloads a world with its puzzles and stores it, sparing certain begun puzzles from being
 * overwritten. CarregarMundo and UserChangedPuzzleDifficulty share Download and differ in the
 * store step they give it: one adds a single world, the other first clears the stored ones.
 * Download posts the request, and Take has Read decode the answer in the background, runs the
 * store step and calls back. Both store steps end in Save.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Qson;

// Worlds come whole, with a hundred puzzles each.
public abstract partial class PuzzleService
{
    /// <summary>
    /// Gives the stored world, without an answer, when it is current. Otherwise the one that the server sends, or the stored one,
    /// if any, when that fails.
    /// </summary>
    public static void CarregarMundo(
        int numeroDoMundo,
        Action<Mundo?, Response?> callback,
        Action<float>? downloadProgressCallback
    )
    {
        // The time is noted after the sweep, so a sweep that throws is tried again at the next
        // call.
        if (UserDefaultsService.ShouldDeletePuzzlesWithoutFase())
        {
            ApagarPuzzlesSemFase();
            UserDefaultsService.SetTimeForDeletePuzzlesWithoutFase();
        }
        var stored = GetMundoLocal(numeroDoMundo);
        // A world without a stored summary counts as outdated. World version 4 with summary
        // version 5 is downloaded; 5 with 5 is not. After a download the callback reads the
        // database again, which yields the new world, or after a failure the old one or null.
        if (stored is not null && GetMundoResumoLocal(numeroDoMundo) is { } summary && stored.Versao >= summary.Versao)
            callback(stored, null);
        else
            Download(
                numeroDoMundo,
                Store,
                (_, response) => callback(GetMundoLocal(numeroDoMundo), response),
                downloadProgressCallback
            );
    }

    /// <summary>
    /// Begins every world anew with puzzles of the new difficulty, once the first of them is here. Those that the player has begun
    /// stay on the device, in case the player comes back to their difficulty.
    /// </summary>
    public static void UserChangedPuzzleDifficulty(Action<bool> OnComplete) =>
        Download(
            PlayerService.CarregarProgressoLocal(Language.Id).Mundo,
            static loaded =>
            {
                // Deleting waits until the new world has been read, so a failed download leaves
                // the old worlds in place. The device must hold the new difficulty before the
                // call, since Download puts it in the request.
                DeleteAll<Mundo>();
                DeleteAll<MundoResumo>();
                AlgoritmoDePropagacaoService.DeleteAlgoritmoDePropagacao();
                Save(loaded, loaded.Puzzles.Where(static puzzle => GetPuzzle(puzzle.Id) is not { } stored || !IsBegun(stored)));
            },
            (ok, _) => OnComplete(ok),
            null
        );

    /// <summary>
    /// Calls back with false and no response when there is no player, and with false and the
    /// response when the request, the reading or the storing fails. An Ok response can therefore
    /// come with false.
    /// </summary>
    static void Download(int number, Action<MundoCarregado> store, Action<bool, Response?> callback, Action<float>? progress)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback(false, null);
            return;
        }
        progress?.Invoke(0);
        // Taken once, so that the puzzles are read in the locale that was requested even if the
        // player switches language meanwhile.
        var language = Language;
        var form = PlayerService.FormOf(player);
        form.AddField("lang", language.Id);
        form.AddField("mundo", number);
        form.AddField("country", Country);
        form.AddField("dificuldadeDoPuzzle", Difficulty);
        Post(ACTION_GET_MUNDO, form, response => Take(response).Forget());

        async Task Take(Response response)
        {
            var taken = false;
            if (response.Ok)
            {
                progress?.Invoke(0.5f);
                try
                {
                    var loaded = await Background.Run(() => Read(response, language.Locale));
                    Database.Instance.Store.Together(() => store(loaded));
                    taken = true;
                }
                catch (Exception fault)
                {
                    AnalyticsService.CrashlyticsLog(
                        "[OBSERVABLE EXCEPTION] Something went wrong in the PuzzleService CarregarMundo observable."
                    );
                    AnalyticsService.CrashlyticsLog(
                        $"[OBSERVABLE EXCEPTION]  - World: {number}; callback not null? True; "
                            + $"downloadProgressCallback not null? {progress is not null}"
                    );
                    AnalyticsService.CrashlyticsLog(
                        $"[OBSERVABLE EXCEPTION]  - mundoLocal null?: {GetMundoLocal(number) is null}; "
                            + $"(progresso.Mundo == mundo.Numero)? {PlayerService.CarregarProgressoLocal(language.Id).Mundo == number}"
                    );
                    AnalyticsService.CrashlyticsCrash(fault);
                }
            }
            progress?.Invoke(1);
            callback(taken, response);
        }
    }

    /// <summary>
    /// Record 0 yields both the world and its summary; record 1 holds the encrypted puzzles. An
    /// exception here ends up in Take, which logs it and reports false.
    /// </summary>
    static MundoCarregado Read(Response response, string locale)
    {
        var world = DeserializeRecord(response, 0)!;
        var puzzles = JsonText
            .Read(Crypto.Decrypt(response.Records![1].AsText()))
            .AsRecords(puzzle => new Puzzle(puzzle, locale), "Puzzles");
        return new(true, new(world), new(world), puzzles);
    }

    /// <summary>Keeps a newer world, and the puzzles that the player has begun in the group being played.</summary>
    static void Store(MundoCarregado loaded)
    {
        var world = loaded.Mundo;
        // An equal version is stored again: with 5 stored, a sent 4 is dropped and a sent 5 is
        // taken. Download reports success in both cases.
        if (GetMundoLocal(world.Numero) is { } stored && stored.Versao > world.Versao)
            return;
        var progress = PlayerService.CarregarProgressoLocal(world.Language);
        // Empty when another world is being played, or when the progress points to a group that
        // this world lacks. Begun puzzles of other groups are not in the set, so they are
        // overwritten if their ids are sent again.
        var begun =
            progress.Mundo != world.Numero
                ? []
                : world
                    .GruposDeFases.ElementAtOrDefault(progress.GrupoDeFases)
                    ?.Fases.Select(static place => GetPuzzle(place.Puzzle))
                    .Where(static puzzle => puzzle is not null && IsBegun(puzzle))
                    .Select(static puzzle => puzzle!.Id)
                    .ToHashSet()
                    ?? [];
        Save(loaded, loaded.Puzzles.Where(puzzle => !begun.Contains(puzzle.Id)));
    }

    /// <summary>
    /// The puzzles may be a lazy query, whose filter runs while SaveAll walks through it.
    /// </summary>
    static void Save(MundoCarregado loaded, IEnumerable<Puzzle> puzzles)
    {
        using var session = new Session();
        session.Save(loaded.Mundo);
        session.Save(loaded.MundoResumo);
        session.SaveAll(puzzles);
    }

    /// <summary>
    /// A blank puzzle and a solved one both count as not begun, as neither holds unfinished work.
    /// </summary>
    static bool IsBegun(Puzzle puzzle) => !puzzle.EmBranco() && !puzzle.IsCorrect();
}

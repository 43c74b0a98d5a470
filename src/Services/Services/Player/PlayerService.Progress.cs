/*
 * Loads, advances, resets and synchronizes a player's progress, which is stored by language. A
 * solved puzzle is saved locally first and then sent; loading and sending both end in Merge, which
 * puts the server's answer into a newly read copy. If that merge says the worlds no longer fit,
 * they are deleted and the game restarts instead of calling back. A reset goes the other way: the
 * server acts first, and the local copy follows its answer.
 */
namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Pelliwick.Service.Util.Http;
using Player = Quorvel.Pelliwick.Domain.Player;

// The way through the adventure, one for each language, here and at the server.
public abstract partial class PlayerService
{
    const int PuzzlesPerWorld = 100;

    public delegate void CarregarProgressoCallback(Progresso progresso);

    public delegate void ResetarProgressoDelegate(bool ok, Response? response);

    /// <summary>
    /// A language without stored progress gets a new object, which is not in the database until
    /// someone saves it.
    /// </summary>
    public static Progresso CarregarProgressoLocal(Guid language)
    {
        using var session = new Session();
        return new ProgressoRepository(session).Find(language) ?? new(language);
    }

    /// <summary>Without an answer the callback gets what is known here. It gets nothing when the game has to restart.</summary>
    public static void CarregarProgresso(CarregarProgressoCallback callback)
    {
        var language = LanguageService.GetLanguage()!.Id;
        if (!InternetService.Instance.HasInternet() || GetPlayer() is not { } player)
        {
            callback(CarregarProgressoLocal(language));
            return;
        }
        var form = FormOf(player);
        form.AddField("lang", language);
        // The callback reads the progress again, because Merge works on a copy of its own and
        // saves that one.
        Merge(CONTROLLER + "/Progresso", form, language, () => callback(CarregarProgressoLocal(language)));
    }

    public static void SalvarProgresso(Mundo mundo, int indiceDoGrupo, int indiceDaFase)
    {
        var progress = CarregarProgressoLocal(mundo.Language);
        progress.IncrementarProgresso(mundo, indiceDoGrupo, indiceDaFase);
        var device = GetDevice();
        device.CompletePuzzle();
        // The device's count and the progress describe the same solved puzzle, so they are saved
        // together.
        Database.Instance.Store.Together(() =>
        {
            using var session = new Session();
            session.Save(device);
            session.Save(progress);
        });
        // True once the progress has moved beyond this world: finishing the last puzzle of world 3
        // makes Mundo 4, and 4 > 3 wins the book, while a puzzle in the middle leaves it at 3.
        if (progress.Mundo > mundo.Numero && GetService<ILibraryService>() is { } library && library.CanUseFeature())
            library.WinBookOnWorldComplete(mundo.Numero);
        AnalyticsService.UpdateProgress();
        // Has to follow the save, since it loads the stored progress to build its request.
        SincronizarProgressoComBackend(null);
    }

    /// <summary>
    /// Tells the server how far the player is, and learns what it knows better. Nobody is called back without a connection.
    /// </summary>
    public static void SincronizarProgressoComBackend(Action? onComplete)
    {
        if (
            !InternetService.Instance.HasInternet()
            || LanguageService.GetLanguage() is not { } language
            || GetPlayer() is not { } player
        )
            return;
        var progress = CarregarProgressoLocal(language.Id);
        // The same text goes into the form and into the hash, so it is made once. The invariant
        // culture keeps the device's language from changing its decimal sign.
        var moment = Stage.Current.Time.Real.ToString(CultureInfo.InvariantCulture);
        var form = FormOf(player);
        form.AddField("lang", language.Id);
        form.AddField("mundo", progress.Mundo);
        form.AddField("grupo", progress.GrupoDeFases);
        form.AddField("fases", progress.Fases);
        form.AddField("versao", progress.Versao);
        form.AddField("ts", moment);
        form.AddField("hsh", HashOf(player, progress, moment));
        Merge(CONTROLLER + "/SalvarProgresso", form, language.Id, onComplete);
    }

    /// <summary>Forgets the worlds, which are no longer those in which the player is, and begins anew.</summary>
    public static void VersaoDoProgressoAlteradaVoltarParaHomeApagandoMundoEPuzzle()
    {
        // The worlds must be gone before the restart, or the game would begin again with the old
        // ones.
        DeleteWorlds();
        Root.Restart();
    }

    public static void ResetarProgresso(ResetarProgressoDelegate callback)
    {
        if (!InternetService.Instance.HasInternet() || GetPlayer() is not { } player)
        {
            callback(false, null);
            return;
        }
        AnalyticsService.CrashlyticsLog("[PROGRESS] Reset Progress Call");
        var form = FormOf(player);
        form.AddField("lang", LanguageService.GetLanguage()!.Id);
        Fetch(
            CONTROLLER + "/ResetarProgresso",
            form,
            static response =>
            {
                // The answer is read before anything is deleted, so one that cannot be parsed
                // leaves the worlds and the progress as they were.
                var progress = new Progresso(ParseRecord(response, 0)!);
                Database.Instance.Store.Together(() =>
                {
                    DeleteWorlds();
                    Database.Instance.Save(progress);
                });
            },
            (ok, response) =>
            {
                AnalyticsService.CrashlyticsLog("[PROGRESS] Reset Progress " + (ok ? "SUCCESS" : "FAILURE"));
                callback(ok, response);
            }
        );
    }

    /// <summary>The furthest puzzle in any language, or -1 before the first one.</summary>
    public static int MostAdvancedProgressPuzzleNumber()
    {
        using var session = new Session();
        // Max throws on an empty sequence of numbers, hence the default value in front of it.
        return new ProgressoRepository(session)
            .GetProgressos()
            .Select(static progress => progress.NumeroDoPuzzle)
            .DefaultIfEmpty(-1)
            .Max();
    }

    /// <summary>
    /// Puzzles count from 1 within a world, hence the minus one before dividing. With offset 0,
    /// puzzle 100 gives 99 / 100 + 1 = 1 and puzzle 101 gives 100 / 100 + 1 = 2. Before the first
    /// puzzle, -2 / 100 rounds to 0, so the result is world 1.
    /// </summary>
    public static int MostAdvancedWorldNumber(int progressOffset) =>
        (MostAdvancedProgressPuzzleNumber() - progressOffset - 1) / PuzzlesPerWorld + 1;

    static void Merge(string route, WebForm form, Guid language, Action? onComplete)
    {
        var replaced = false;
        Fetch(
            route,
            form,
            response =>
            {
                // Puzzles may have been solved since the question was sent.
                var progress = CarregarProgressoLocal(language);
                // True means that the stored worlds no longer match the progress. It is only noted
                // here; the restart waits until the merged progress is saved.
                replaced = progress.SincronizarComBackend(new(ParseRecord(response, 0)!));
                Database.Instance.Save(progress);
            },
            (_, _) =>
            {
                // Runs after a failure too. Then replaced is still false, so onComplete is called
                // and the local progress stands.
                if (replaced)
                    VersaoDoProgressoAlteradaVoltarParaHomeApagandoMundoEPuzzle();
                else
                    onComplete?.Invoke();
            }
        );
    }

    static void DeleteWorlds()
    {
        DeleteAll<Puzzle>();
        DeleteAll<Mundo>();
    }

    /// <summary>
    /// The order and the separators are part of the result, so a change here must be matched by
    /// whoever checks the hash. Phases 3 and 5 appear as ;3;5; and an empty list as two semicolons.
    /// The values must be those put into the form.
    /// </summary>
    static string HashOf(Player player, Progresso progress, string moment)
    {
        var secret = SharedSecret.Current;
        return MD5Helper.CalculateMD5Hash(
            string.Create(
                CultureInfo.InvariantCulture,
                $"{secret.Word("progress.1", 1)}{player.Token}{progress.LanguageId}{secret.Word("progress.2", 5)}"
                    + $"{progress.Mundo}{secret.Word("progress.3", 6)}"
                    + $";{string.Join(';', progress.Fases)};{moment}{progress.GrupoDeFases}"
            )
        );
    }
}

/*
 * Reads and writes the worlds, summaries, countdowns, assets and puzzles in the local database,
 * and fetches the summaries with their countdowns and assets from the server. The getters open a
 * session of their own and look worlds, summaries and countdowns up by the current language. The
 * Check methods tell whether the data is there; UpdateMundosResumo and FixGetPrimeiroMundo bring
 * it in. Requests start from the player's form, so without a player nothing is sent.
 * ApagarPuzzlesSemFase clears out puzzles that no place refers to.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Http;

/// <summary>The worlds of the adventure and their puzzles, as far as they are on this device.</summary>
public abstract partial class PuzzleService : BaseService
{
    const string PUZZLE_CONTROLLER = "Puzzle";
    const string ACTION_UPDATE_PUZZLE = PUZZLE_CONTROLLER + "/Get";
    const string ACTION_UPDATE_PACK_PUZZLE = PUZZLE_CONTROLLER + "/GetPackPuzzle";
    const string ACTION_MUNDO_RESUMO = PUZZLE_CONTROLLER + "/MundoResumo";
    const string ACTION_GET_MUNDO = PUZZLE_CONTROLLER + "/GetMundo";
    const string ACTION_RATE_CIFRA = PUZZLE_CONTROLLER + "/RateCifra";

    /// <summary>Before it, the summaries lacked what the map needs now.</summary>
    const int FirstVersionWithGoodSummaries = 86;

    /// <summary>
    /// A language must be set before this is used: the ! checks nothing, and reading the Id of null
    /// would throw. The same goes for the country below.
    /// </summary>
    static Language Language => LanguageService.GetLanguage()!;

    static string Country => CountryService.GetCountry()!.CountryCode;

    static int Difficulty => (int)PlayerService.GetDevice().PuzzleDifficulty;

    public static Mundo? GetMundoLocal(int numeroDoMundo)
    {
        using var session = new Session();
        return new MundoRepository(session).GetMundoByNumeroAndLanguage(numeroDoMundo, Language.Id);
    }

    public static MundoResumo? GetMundoResumoLocal(int numeroDoMundo)
    {
        using var session = new Session();
        return new MundoResumoRepository(session).GetMundoResumoByNumeroAndLanguage(numeroDoMundo, Language.Id);
    }

    public static MundoCountdown? GetMundoCountdown()
    {
        using var session = new Session();
        return new MundoCountdownRepository(session).GetMundoCountdown(Language.Id);
    }

    /// <summary>There are worlds for which this version of the game is too old.</summary>
    public static bool MundosNovos() =>
        GetMundoCountdown() is { NovosMundos: true } countdown && countdown.CurrentVersion == AppVersion;

    /// <summary>
    /// A world without a stored asset gets a new MundoAsset, so callers need no null check.
    /// </summary>
    public static MundoAsset GetMundoAsset(int numeroDoMundo)
    {
        using var session = new Session();
        return new MundoAssetRepository(session).GetMundoAsset(numeroDoMundo) ?? new();
    }

    /// <summary>
    /// With the stored world gone, the next CarregarMundo finds nothing local and downloads it.
    /// </summary>
    public static void InvalidateMundo(int mundoNumero) => DeleteMundoLocalByNumeroAndLanguage(mundoNumero, Language);

    public static void DeleteMundoLocalByNumeroAndLanguage(int numeroMundoLocal, ILanguage language)
    {
        using var session = new Session();
        new MundoRepository(session).DeleteMundoByNumeroAndLanguage(numeroMundoLocal, language.Id);
    }

    public static void DeleteMundoResumoByLanguage(ILanguage language)
    {
        using var session = new Session();
        new MundoResumoRepository(session).DeleteMundoResumoByLanguage(language.Id);
    }

    public static void UpdateMundosResumo(Action<bool, Response?>? callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback?.Invoke(false, null);
            return;
        }
        var form = PlayerService.FormOf(player);
        form.AddField("countryCode", Country);
        Fetch(
            ACTION_MUNDO_RESUMO,
            form,
            static response =>
            {
                var record = ParseRecord(response, 0)!;
                var summaries = record["MundosResumos"].AsRecords(static summary => new MundoResumo(summary));
                // AppVersion goes into the countdown because MundosNovos compares the countdown's
                // CurrentVersion with the running version; after an update of the game, an older
                // countdown no longer counts.
                var countdowns = record["Countdowns"].AsRecords(static countdown => new MundoCountdown(countdown, AppVersion));
                var assets = record["MundosAssets"].AsRecords(static asset => new MundoAsset(asset));
                Database.Instance.Store.Together(() =>
                {
                    using var session = new Session();
                    session.SaveAll(summaries);
                    session.SaveAll(countdowns);
                    session.SaveAll(assets);
                });
                // Noted after the save, so a failed update does not raise the version that
                // CheckMundosResumos looks at.
                UserDefaultsService.SetLastUpdateVersionForMundosResumos();
            },
            callback
        );
    }

    /// <summary>
    /// A noted version of 85 fails even when the data is there; 86 passes if at least one summary
    /// and one asset are stored.
    /// </summary>
    public static bool CheckMundosResumos()
    {
        using var session = new Session();
        return UserDefaultsService.GetLastUpdateVersionForMundosResumos() >= FirstVersionWithGoodSummaries
            && new MundoResumoRepository(session).FindAll().Any()
            && new MundoAssetRepository(session).FindAll().Any();
    }

    public static bool CheckPrimeiroMundo() => GetMundoLocal(1) is not null;

    /// <summary>
    /// Success means that world 1 is there, so an outdated stored copy counts even when its
    /// download failed.
    /// </summary>
    public static void FixGetPrimeiroMundo(Action<bool, Response?> callback) =>
        CarregarMundo(1, (mundo, response) => callback(mundo is not null, response), null);

    public static Puzzle? GetPuzzle(Guid id)
    {
        using var session = new Session();
        return new PuzzleRepository(session).GetPuzzle(id);
    }

    public static void Save(Puzzle puzzle) => Database.Instance.Save(puzzle);

    public static void CompletePuzzle() => PlayerService.DidCompletePuzzle();

    /// <summary>
    /// The answer is ignored, and without a player the rating is dropped.
    /// </summary>
    public static void RateCifra(Guid id, string dica, bool fun, string? puzzleName, Guid puzzleId, Guid pack, int packFase)
    {
        if (PlayerService.GetPlayer() is not { } player)
            return;
        var form = PlayerService.FormOf(player);
        form.AddField("country", Country);
        form.AddField("cifra", id);
        form.AddField("dica", dica);
        form.AddField("fun", fun.ToString());
        // A puzzle name takes precedence over a pack. Without a name, a pack id with packFase 0
        // sends both fields, while a packFase of -1 or an empty pack id sends neither.
        if (!string.IsNullOrEmpty(puzzleName))
        {
            form.AddField("puzzleName", puzzleName);
            if (puzzleId != Guid.Empty)
                form.AddField("puzzleId", puzzleId);
        }
        else if (pack != Guid.Empty && packFase != -1)
        {
            form.AddField("pack", pack);
            form.AddField("packFase", packFase);
        }
        Post(ACTION_RATE_CIFRA, form, static _ => { });
    }

    /// <summary>
    /// Deletes a hundredth of the stored puzzles, drawn by lot, as far as no world or pack needs them. To look through all of
    /// them would take too long.
    /// </summary>
    public static void ApagarPuzzlesSemFase()
    {
        using var session = new Session();
        var puzzles = new PuzzleRepository(session);
        // Puzzles without a bucket are saved again first, since the query by bucket range below
        // could not find them. The list is complete before the saving starts.
        if (!puzzles.AllPuzzlesHaveRandomBucket())
            session.SaveAll(puzzles.GetPuzzlesWithoutRandomBuckets().ToList());
        // The start may lie up to 50 below 0, so that the lowest buckets get a fair share of the
        // draws. Bucket 0 is covered by the starts from -50 to -1, where a draw from 0 upwards
        // would reach it with a start of 0 alone.
        var start = Puzzle.Rand.Next(-BucketsPerSweep / 2, Puzzle.MAX_BUCKET);
        HashSet<Guid> unused = [.. puzzles.GetPuzzlesIdsBetweenBuckets(start, start + BucketsPerSweep)];
        // Worlds are loaded if the draw found something, and packs if ids are left after that, so
        // an empty draw costs neither read.
        if (unused.Count > 0)
            unused.ExceptWith(
                new MundoRepository(session)
                    .FindAll()
                    .SelectMany(static mundo => mundo.GruposDeFases)
                    .SelectMany(static group => group.Fases)
                    .Select(static place => place.Puzzle)
            );
        if (unused.Count > 0)
            unused.ExceptWith(
                new PackRepository(session).FindAll().SelectMany(static pack => pack.Fases).Select(static place => place.Puzzle)
            );
        // Begun ones may belong to a difficulty to which the player comes back.
        foreach (var id in unused.Where(id => puzzles.GetPuzzle(id) is { } puzzle && !IsBegun(puzzle)))
            puzzles.Delete(id);
    }

    /// <summary>
    /// Width of the range that one sweep looks through, in buckets.
    /// </summary>
    const int BucketsPerSweep = 100;
}

/*
 * Loads a pack with its puzzles, sells single puzzles and records which places are solved. Solved
 * places go into the local progress and into a waiting list before the server is told, and leave
 * the list once it has answered. CarregarPack, CompletarPackFases and the collections all merge
 * the server's progress through SincronizarPackProgresso. The last interaction time of a pack
 * decides what is listed as being played, and solving the whole pack resets it.
 */
namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Api;
using Player = Quorvel.Pelliwick.Domain.Player;
using PlayerRefresh = Quorvel.Pelliwick.Domain.PlayerRefresh;

// One pack, its puzzles, and which of them are solved.
public abstract partial class PacksService
{
    /// <summary>
    /// An upper limit, applied before packs without a summary are dropped: of 10 packs found, 2
    /// without one leave a list of 8.
    /// </summary>
    const int PacksShownAsPlaying = 10;

    /// <summary>Gives the pack as the server has it, or else the stored one, if any.</summary>
    public static void CarregarPack(Guid packId, Action<Pack?, PackProgresso?, Response?> callback)
    {
        // The stored pack and progress are read first, as they are the answer without a connection
        // or player, and the one that remains if the request fails.
        using var session = new Session();
        var pack = new PackRepository(session).GetPack(packId);
        var progress = GetPackProgressoLocal(packId);
        if (!InternetService.Instance.HasInternet() || PlayerService.GetPlayer() is not { } player)
        {
            callback(pack, progress, null);
            return;
        }
        var form = PlayerService.FormOf(player);
        form.AddField("pack", packId);
        form.AddField("country", CountryService.GetCountry()!.CountryCode);
        // On success the captured pack and progress are replaced by the fresh ones, so the closing
        // callback can be the same for success and failure.
        Fetch(
            ACTION_GET_PACK,
            form,
            response =>
            {
                var record = DeserializeRecord(response, 0)!;
                var fresh = new Pack(record["Pack"].AsObject());
                var told = new PackProgresso(record["Progresso"].AsObject());
                var locale = LanguageService.GetLanguage()!.Locale;
                var puzzles = record["Puzzles"].AsRecords(puzzle => new Puzzle(puzzle, locale));
                Database.Instance.Store.Together(() =>
                {
                    using var session = new Session();
                    // The player may have opened one of its puzzles since the question was sent.
                    fresh.LastInteractionTime = new PackRepository(session).GetPack(packId)?.LastInteractionTime ?? 0;
                    // Replaces the stored pack whole, which is why its interaction time had to be
                    // carried over first.
                    session.Save(fresh);
                    SincronizarPackProgresso(session, told);
                    // A stored puzzle that is neither blank nor correct is left alone, or the
                    // server's copy would wipe what the player has filled in so far. Missing,
                    // blank and solved ones are overwritten.
                    session.SaveAll(
                        puzzles.Where(static puzzle =>
                            PuzzleService.GetPuzzle(puzzle.Id) is not { } stored || stored.EmBranco() || stored.IsCorrect()
                        )
                    );
                });
                (pack, progress) = (fresh, GetPackProgressoLocal(packId));
            },
            (_, response) => callback(pack, progress, response)
        );
    }

    public static PackProgresso? GetPackProgressoLocal(Guid packId)
    {
        using var session = new Session();
        return new PackProgressoRepository(session).GetPackProgresso(packId);
    }

    /// <summary>The latest first.</summary>
    public static List<PackResumo> ListNowPlayingPacks()
    {
        using var session = new Session();
        List<PackResumo> known =
        [
            .. new PackCollectionRepository(session).FindAll().SelectMany(static collection => collection.PackResumos),
        ];
        // Keeps the order in which the repository gives the packs. Find gives null for a pack that
        // no stored collection lists, and OfType drops it.
        return
        [
            .. new PackRepository(session)
                .GetLastInteractedPacks(PacksShownAsPlaying)
                .Select(pack => known.Find(summary => summary.Id == pack.Id))
                .OfType<PackResumo>(),
        ];
    }

    /// <summary>
    /// Complete resets the time of a solved pack, and setting it here would undo that. The result
    /// tells whether the pack was still open, even if it is not stored and no time was written.
    /// </summary>
    public static bool UpdatePackLastInteractionTime(Guid packId, bool isPackComplete)
    {
        if (!isPackComplete)
            UpdatePackLastInteractionTime(packId);
        return !isPackComplete;
    }

    public static void UpdatePackLastInteractionTime(Guid packId)
    {
        using var session = new Session();
        if (new PackRepository(session).GetPack(packId) is not { } pack)
            return;
        pack.UpdateLastInteractionTime();
        session.Save(pack);
    }

    /// <summary>The server hears of used power-ups first, so that it knows how many coins there are.</summary>
    public static void BuyPuzzle(Guid packId, int puzzleIndex, Action<bool> callback) =>
        PowerupService.ConsumirPowerupsAgendados(_ =>
        {
            // The player is looked up after the uses were told. Whether telling them worked is not
            // asked: the purchase is tried either way.
            if (PlayerService.GetPlayer() is not { } player)
            {
                callback(false);
                return;
            }
            var form = PlayerService.FormOf(player);
            form.AddField("pack", packId);
            form.AddField("indiceFase", puzzleIndex);
            Fetch(
                ACTION_BUY_PUZZLE,
                form,
                response =>
                {
                    var bought = ParseRecord(response, 0)!["FasesCompradas"].AsInts();
                    var wallet = new PlayerRefresh(ParseRecord(response, 1)!["PlayerRefresh"].AsObject());
                    using var session = new Session();
                    if (new PackRepository(session).GetPack(packId) is { } pack)
                    {
                        // The answer is taken as the full list for the pack, not as an addition:
                        // with 2 and 5 in it, those two places become bought and all others not
                        // bought.
                        foreach (var place in pack.Fases)
                            place.Comprado = bought.Contains(place.Indice);
                        session.Save(pack);
                    }
                    // The wallet is refreshed even when the pack is not stored here, since the
                    // purchase has already changed it on the server.
                    PlayerService.RefreshPlayer(wallet);
                },
                (ok, _) => callback(ok)
            );
        });

    /// <summary>What the server does not hear of now, it hears of later.</summary>
    public static void CompletarPackFases(Guid packId, List<int> fases)
    {
        // Progress and waiting list are both saved before the connection is checked, so places
        // solved offline are there for TrackearCompletarPackFasesAgendados.
        var progress = Complete(packId, fases);
        AgendarCompletarPackFases(packId, fases);
        if (!InternetService.Instance.HasInternet() || PlayerService.GetPlayer() is not { } player)
            return;
        // The same text goes into the form and into the hash, so it is made once. The invariant
        // culture keeps the decimal point the same on devices in any language.
        var moment = ((float)Stage.Current.Time.Real).ToString(CultureInfo.InvariantCulture);
        // All places solved so far are sent, not just those passed in. The copy fixes what this
        // request tells, so that Forget later removes exactly these.
        List<int> told = [.. progress.Fases];
        var form = PlayerService.FormOf(player);
        form.AddField("pack", packId);
        form.AddField("fases", told);
        form.AddField("comp", progress.Completo.ToString());
        form.AddField("ts", moment);
        form.AddField("hsh", HashOf(player, progress, moment));
        Fetch(
            ACTION_COMPLETAR_PACK_FASES,
            form,
            response =>
            {
                var merged = new PackProgresso(ParseRecord(response, 0)!);
                using var session = new Session();
                // The merged progress is saved before the places are forgotten; if the request
                // fails, neither happens and they keep waiting.
                SincronizarPackProgresso(session, merged);
                Forget(session, packId, told);
            },
            null
        );
    }

    public static void AgendarCompletarPackFases(Guid packId, List<int> fases)
    {
        using var session = new Session();
        // One record waits for each pack, and later places are added to it.
        var waiting = new ScheduledCompletarPackFaseRepository(session).FindById(packId) ?? new(packId, []);
        waiting.AdicionarFases(fases);
        session.Save(waiting);
    }

    /// <summary>Each waits until the server has it: told twice, it counts once.</summary>
    public static void TrackearCompletarPackFasesAgendados()
    {
        if (!InternetService.Instance.HasInternet())
            return;
        using var session = new Session();
        // CompletarPackFases schedules the places again before it sends them, so a request that
        // fails loses nothing; Forget alone takes them off the list.
        foreach (var waiting in new ScheduledCompletarPackFaseRepository(session).FindAll())
            CompletarPackFases(waiting.Pack, waiting.Fases);
    }

    /// <summary>
    /// Progress already stored takes in what the server tells instead of being replaced by it; the
    /// first progress of a pack is saved as it came. The caller's session is used, so this can be
    /// part of a larger write.
    /// </summary>
    public static void SincronizarPackProgresso(Session session, PackProgresso packProgressoNovo)
    {
        var stored = new PackProgressoRepository(session).GetPackProgresso(packProgressoNovo.Pack);
        stored?.SincronizarComBackend(packProgressoNovo);
        session.Save(stored ?? packProgressoNovo);
    }

    static PackProgresso Complete(Guid packId, List<int> places)
    {
        using var session = new Session();
        var progress = new PackProgressoRepository(session).GetPackProgresso(packId) ?? new() { Pack = packId };
        foreach (var place in places)
            progress.AdicionarFase(place);
        // A pack of 12 is complete at 12 solved places, or earlier if the progress already says
        // so. If the pack itself is not stored its size is unknown, and just the places are saved.
        if (
            new PackRepository(session).GetPack(packId) is { } pack
            && (progress.Completo || progress.Fases.Count >= pack.Fases.Count)
        )
        {
            pack.ResetLastInteractionTime();
            progress.Completar();
            session.Save(pack);
        }
        session.Save(progress);
        return progress;
    }

    /// <summary>
    /// Places solved while the request was under way stay: with 3, 4 and 5 waiting and 3 and 4
    /// told, 5 is saved again. An emptied record is deleted, so that it is not sent again.
    /// </summary>
    static void Forget(Session session, Guid packId, List<int> told)
    {
        if (new ScheduledCompletarPackFaseRepository(session).FindById(packId) is not { } waiting)
            return;
        waiting.Fases.RemoveAll(told.Contains);
        if (waiting.Fases.Count > 0)
            session.Save(waiting);
        else
            session.Delete<ScheduledCompletarPackFase>(packId);
    }

    /// <summary>
    /// Places and moment must match the form sent beside it, in value and order. Places 1, 2 and 3
    /// are joined as 1;2;3, and the last word is added just for a complete pack, so the hash also
    /// covers that state.
    /// </summary>
    static string HashOf(Player player, PackProgresso progress, string moment)
    {
        var secret = SharedSecret.Current;
        return MD5Helper.CalculateMD5Hash(
            $"{secret.Word("pack.1", 1)}{player.Token}{secret.Word("pack.2", 5)}{progress.Pack}{secret.Word("pack.3", 5)}"
                + $";{string.Join(';', progress.Fases)};{moment}{(progress.Completo ? secret.Word("pack.4", 8) : "")}"
        );
    }
}

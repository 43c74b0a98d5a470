/*
 * Sends the counts of a finished puzzle to the server and stores the profile that comes back.
 * TrackPuzzleFinished completes the puzzle's DnaInfo and hands it to TrackDna, which posts it or
 * puts it in a local queue; TrackScheduledDnaInfos sends that queue again. Both Update and
 * TrackDna pass their answers through Take to RefreshDna, which reports the differences and saves
 * the profile.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;

/// <summary>Tells the server how the player solves puzzles, and keeps what the server makes of it.</summary>
public abstract partial class DnaService : BaseService
{
    const string CONTROLLER = "Dna";
    const string ACTION_GET = CONTROLLER + "/Get";
    const string ACTION_TRACK = CONTROLLER + "/Track";

    public static PlayerDna? Get()
    {
        using var session = new Session();
        return new PlayerDnaRepository(session).GetPlayerDna();
    }

    public static bool CheckLocal() => Get() is not null;

    public static void Update(Action<bool, Response?>? callback)
    {
        if (PlayerService.GetPlayer() is { } player)
            Fetch(ACTION_GET, PlayerService.FormOf(player), static response => Take(response, pressedWhen: false), callback);
        else
            callback?.Invoke(false, null);
    }

    /// <summary>Tells what has changed. The first record has nothing to be compared with.</summary>
    public static void RefreshDna(PlayerDna dna)
    {
        // The old record has to be read before the save at the end, or the new one would be
        // compared with itself.
        if (Get() is { } old)
        {
            var puzzle = PlayerService.CarregarProgressoLocal(LanguageService.GetLanguage()!.Id).NumeroDoPuzzle;
            if (dna.Comprador != old.Comprador)
                AnalyticsService.PlayerDnaComprador(dna.Comprador, puzzle);
            if (dna.VeRwd != old.VeRwd)
                AnalyticsService.PlayerDnaJaViuRewarded(dna.VeRwd ? 1 : 0, puzzle);
            if (dna.VeInter != old.VeInter)
                AnalyticsService.PlayerDnaVeInterstitial(dna.VeInter ? 1 : 0, puzzle);
            if (dna.Zuzozur != old.Zuzozur)
                AnalyticsService.PlayerDnaZuzozur(dna.Zuzozur ? 1 : 0, puzzle);
        }
        Database.Instance.Save(dna);
    }

    public static void TrackPuzzleFinished(Guid puzzleId, PuzzleType puzzleType, int puzzleNumber, int playerCoins)
    {
        // A record that exists already holds the counts gathered during play, so it is kept and
        // just its puzzle number and coins are renewed.
        var info = Find(puzzleId) ?? new(puzzleId, puzzleType, puzzleNumber, playerCoins);
        (info.NumeroPuzzle, info.SaldoDeTokens) = (puzzleNumber, playerCoins);
        Database.Instance.Save(info);
        TrackDna(info);
    }

    /// <summary>What does not arrive waits for <see cref="TrackScheduledDnaInfos"/>.</summary>
    public static void TrackDna(DnaInfo info)
    {
        if (!InternetService.Instance.HasInternet() || PlayerService.GetPlayer() is not { } player)
        {
            Schedule(info);
            return;
        }
        var form = PlayerService.FormOf(player);
        form.AddField(
            "infos",
            new List<Dictionary<string, object>>
            {
                new() { ["dna"] = "gl", ["v"] = info.ZuzozurCount },
                new()
                {
                    ["dna"] = "tg",
                    ["v"] = info.TokensSpent,
                    ["st"] = info.SaldoDeTokens,
                    ["np"] = info.NumeroPuzzle,
                },
            }
        );
        Fetch(
            ACTION_TRACK,
            form,
            response =>
            {
                Take(response, pressedWhen: true);
                // The counts have been delivered, so the same puzzle played again starts with a
                // new record instead of sending them twice.
                Database.Instance.Delete<DnaInfo>(info.PuzzleId);
            },
            (ok, _) =>
            {
                // Another player may have come in while the request was under way; these counts
                // are not theirs and must not be queued for them.
                if (!ok && PlayerService.IsCurrent(player))
                    Schedule(info);
            }
        );
    }

    public static void TrackScheduledDnaInfos()
    {
        // The queue is emptied before anything is sent, because TrackDna puts back what fails.
        // Deleting afterwards would lose those: with three waiting and no internet, all three are
        // queued again.
        List<ScheduledDnaInfoTrack> waiting;
        using (var session = new Session())
        {
            waiting = new ScheduledDnaInfoTrackRepository(session).FindAll();
            session.DeleteAll<ScheduledDnaInfoTrack>();
        }
        foreach (var one in waiting)
            TrackDna(one.Info);
    }

    /// <param name="pressedWhen">The server says it the other way round in each of its two answers.</param>
    static void Take(Response response, bool pressedWhen)
    {
        var record = ParseRecord(response, 0)!;
        var dna = new PlayerDna(record);
        // After Get, a Spdc of false sends the event; after Track, a Spdc of true does.
        if (record["Spdc"].AsBoolean() == pressedWhen)
            AnalyticsService.PlayerDnaSofreuPressaoCompra();
        RefreshDna(dna);
    }

    static void Schedule(DnaInfo info) => Database.Instance.Save(new ScheduledDnaInfoTrack(info));

    static DnaInfo? Find(Guid puzzleId)
    {
        using var session = new Session();
        return new DnaInfoRepository(session).FindById(puzzleId);
    }
}

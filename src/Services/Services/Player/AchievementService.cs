/*
 * Keeps the list of achievements in the local database and reports progress to the server. Track
 * first stores a ScheduledAchievementTrack and then sends it; the record is deleted only when the
 * server has answered, so TrackearAchievementsAgendados can send later what is left. Lists from
 * the server, from a claimed reward and from multiplayer news end in RefreshAchievements, which
 * numbers them, announces the new ones and replaces the stored list. The callbacks in ClaimReward
 * and TrackAndClaimFacebookLogin depend on the answer having been taken over before they run.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Api;
using ConsumableReward = Quorvel.Pelliwick.Domain.ConsumableReward;
using PlayerRefresh = Quorvel.Pelliwick.Domain.PlayerRefresh;

/// <summary>What the player has achieved. The server counts; it hears of every solved puzzle, sooner or later.</summary>
public abstract class AchievementService : BaseService
{
    const string CONTROLLER = "Achievement";
    const string ACTION_LIST = CONTROLLER + "/List";
    const string ACTION_TRACK = CONTROLLER + "/Track";
    const string ACTION_CLAIM_REWARD = CONTROLLER + "/ClaimReward";
    const string PuzzleRoot = "achievement.puzzle";
    /// <summary>
    /// Serves both as the root that is tracked and as the identifier that is looked up and
    /// compared, so the stored achievement has to carry exactly this text.
    /// </summary>
    const string FacebookConnect = "achievement.facebookconnect";

    public static void Update(Action<bool, Response?>? callback)
    {
        if (PlayerService.GetPlayer() is { } player)
            Fetch(ACTION_LIST, PlayerService.FormOf(player), Take, callback);
        else
            callback?.Invoke(false, null);
    }

    public static List<Achievement> ListLocal()
    {
        using var session = new Session();
        return new AchievementRepository(session).FindAll();
    }

    public static Achievement? FindByIdentificador(string identificador)
    {
        using var session = new Session();
        return new AchievementRepository(session).FindByIdentificador(identificador);
    }

    /// <summary>
    /// An empty list counts as not loaded yet.
    /// </summary>
    public static bool CheckLocal() => ListLocal().Count > 0;

    public static void DeleteAllAchievements() => DeleteAll<Achievement>();

    /// <summary>Tells of finished worlds again until the server offers their rewards.</summary>
    public static void FinishPuzzle(Puzzle puzzle, Action<bool> callback)
    {
        // The progress is that of the puzzle's own language, and the world before the current one
        // is the finished one. In world 4 the achievements for world 3 are added; in world 1 the
        // number is 0 and only the puzzle root is sent.
        var world = PlayerService.CarregarProgressoLocal(puzzle.Language).Mundo;
        Track(
            [
                PuzzleRoot,
                .. GetMissingClaimableWorldAchievements(world - 1).Select(static achievement => achievement.Identificador!),
            ],
            callback
        );
    }

    public static List<Achievement> GetMissingClaimableWorldAchievements(int worldBeingCompleted)
    {
        // Zero means that no world is finished, so there is nothing to ask the database.
        if (worldBeingCompleted == 0)
            return [];
        using var session = new Session();
        return new AchievementRepository(session).GetMissingClaimableWorldAchievements(worldBeingCompleted);
    }

    /// <summary>What does not arrive waits for <see cref="TrackearAchievementsAgendados"/>.</summary>
    public static void Track(List<string> raizesDosIdentificadores, Action<bool> callback) =>
        Send(Schedule(raizesDosIdentificadores), callback);

    /// <summary>
    /// Only stores the record. It goes out when TrackearAchievementsAgendados next reaches it.
    /// </summary>
    public static void AgendarTrackingDeAchievement(List<string> raizesDosIdentificadores) => Schedule(raizesDosIdentificadores);

    /// <summary>One after the other, until one does not arrive.</summary>
    public static void TrackearAchievementsAgendados()
    {
        using var session = new Session();
        // Each success deletes its record, so the next call finds the following one, and the chain
        // ends when none is left. With three waiting and the second failing, the first is gone and
        // the other two stay for a later run.
        if (new ScheduledAchievementTrackRepository(session).FindFirst() is { } next)
            Send(next, static ok =>
            {
                if (ok)
                    TrackearAchievementsAgendados();
            });
    }

    public static void ClaimReward(Guid achievementId, Action<Achievement?, Response?> callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback(null, null);
            return;
        }
        var form = PlayerService.FormOf(player);
        form.AddField("achievement", achievementId);
        // Filled by the first lambda and read by the second. It stays null if the request fails or
        // the returned list lacks this achievement, and the caller then gets null together with
        // the response.
        Achievement? claimed = null;
        Fetch(
            ACTION_CLAIM_REWARD,
            form,
            response =>
            {
                var record = ParseRecord(response, 0)!;
                var achievements = record["Achievements"].AsRecords(static achievement => new Achievement(achievement));
                PlayerService.RefreshPlayer(new PlayerRefresh(record["Player"].AsObject()));
                claimed = RefreshAchievements(achievements).Find(achievement => achievement.Id == achievementId);
            },
            (_, response) => callback(claimed, response)
        );
    }

    public static void TrackAndClaimFacebookLogin(Action<List<ConsumableReward>?, Response?> callback) =>
        Track([FacebookConnect], ok =>
        {
            // Successful tracking has just replaced the stored list, so this lookup sees the
            // server's current state. An achievement that is already claimed ends in the same pair
            // of nulls as a failure.
            if (ok && FindByIdentificador(FacebookConnect) is { Claimed: false } connected)
                ClaimReward(connected.Id, (claimed, response) =>
                    callback(claimed is null ? null : [new(RewardType.COIN, claimed.CoinsReward)], response)
                );
            else
                callback(null, null);
        });

    /// <summary>Puts this list in the place of the old one, and shows what is new in it.</summary>
    public static List<Achievement> RefreshAchievements(List<Achievement> achievements)
    {
        // The list has to be complete, since what is not in it disappears from the database below.
        for (var place = 0; place < achievements.Count; place++)
        {
            var achievement = achievements[place];
            // Stores the position, so that the order can be restored after the list has been read
            // back.
            achievement.OrderId = place;
            if (!achievement.ShowNotification)
                continue;
            // The stored list can come this way again.
            achievement.ShowNotification = false;
            AnalyticsService.AchievementEarned(achievement.Identificador ?? "");
            // Connecting the account is logged like the others but brings up no notice.
            if (achievement.Identificador != FacebookConnect)
                Root.ShowAchievement(achievement);
        }
        using var session = new Session();
        session.ReplaceAll(achievements);
        // Runs after the save, so a badge that reads the stored list sees the new one. A screen
        // without this bar is passed over.
        Stage.Current.FindByTag("MenuTop")?.Get<IProfileBadge>()?.UpdateProfileNotifications();
        return achievements;
    }

    public static void RefreshAchievementsMultiplayer(List<PuzzleMultiplayerPlayerAchievements> multiplayerAchievements)
    {
        // Starts from the stored list, so achievements that the news does not mention are kept.
        // News with an unknown identifier is ignored.
        var stored = ListLocal();
        foreach (var news in multiplayerAchievements)
            stored.Find(achievement => achievement.Identificador == news.Identificador)?.UpdateFromMultiplayerAchievement(news);
        // RefreshAchievements numbers by position, so the old order has to be restored first;
        // otherwise the order of the database read would become the new one.
        RefreshAchievements([.. stored.OrderBy(static achievement => achievement.OrderId)]);
    }

    public static int CountClaimableAchievements(int worldAmountForCurrentLanguage)
    {
        using var session = new Session();
        return new AchievementRepository(session).CountClaimable(worldAmountForCurrentLanguage);
    }

    static ScheduledAchievementTrack Schedule(List<string> roots)
    {
        var track = new ScheduledAchievementTrack(roots);
        // Saved before anything is sent, so a failed request or a closed game does not lose it.
        // The same object is returned, so its Id is the one to delete later.
        Database.Instance.Save(track);
        return track;
    }

    /// <summary>It waits until the server has it, which counts it once however often it is told.</summary>
    static void Send(ScheduledAchievementTrack track, Action<bool> callback)
    {
        // Without a connection or a player the record stays stored and the caller learns that it
        // was not sent.
        if (!InternetService.Instance.HasInternet() || PlayerService.GetPlayer() is not { } player)
        {
            callback(false);
            return;
        }
        var form = PlayerService.FormOf(player);
        form.AddField("identificadores", track.raizesDosIdentificadores);
        // The Id stays the same on each attempt, which is how a repeated report can be recognised.
        form.AddField(Claims.Field, track.Id);
        Fetch(
            ACTION_TRACK,
            form,
            response =>
            {
                // Deleted before the answer is read: the server has the report by now, so trouble
                // in reading the list does not cause it to be sent again.
                Database.Instance.Delete<ScheduledAchievementTrack>(track.Id);
                Take(response);
            },
            (ok, _) => callback(ok)
        );
    }

    static void Take(Response response) =>
        RefreshAchievements(ParseRecords(response).ConvertAll(static achievement => new Achievement(achievement!)));
}

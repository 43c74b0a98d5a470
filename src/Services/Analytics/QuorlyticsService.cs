/*
 * Stores events in batches in the database and posts them to the server. TrackEvent adds to the
 * last batch and calls SendEventsBatchIfNeeded, which deletes the first batch and posts it once it
 * is full or old enough. A good answer leads on to the next batch; after a failure KeepForLater
 * may store the batch again. The flag sendingEventsBatch holds back further sends until the answer
 * has come or ForgetWhatIsOnItsWay clears it.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Service.Model;

/// <summary>Sends events to the game's server in batches, one at a time, the oldest first. Until then they are stored.</summary>
public abstract class QuorlyticsService : BaseService
{
    const string ACTION_TRACK = "analytics/trackB";
    const int BATCH_SIZE = 30,
        MAX_NUMBER_OF_BATCHS = 20,
        BATCH_CLEAR_THRESHOLD = 10;

    static readonly TimeSpan BatchTime = TimeSpan.FromMinutes(1),
        BatchExpiration = TimeSpan.FromDays(2);

    static readonly Kept<bool> sendingEventsBatch = new();

    public static void TrackEvent(string name, Dictionary<string, string> eventParams)
    {
        using (var session = new Session())
        {
            var batch = new QuorlyticsEventBatchRepository(session).GetLast();
            // A batch takes 30 events; the 31st opens a new one.
            if (batch is null || batch.Events.Count >= BATCH_SIZE)
                batch = new();
            batch.Events.Add(new(name, eventParams));
            session.Save(batch);
        }
        SendEventsBatchIfNeeded();
    }

    public static void SendEventsBatchIfNeeded()
    {
        if (sendingEventsBatch.Value)
            return;
        using var session = new Session();
        if (new QuorlyticsEventBatchRepository(session).GetFirst() is not { } batch)
            return;
        // A batch that isn't full waits until it is one minute old, so that events travel together
        // rather than singly.
        if (batch.Events.Count < BATCH_SIZE && DateTimeProvider.Now - batch.DateCreated < BatchTime)
            return;
        // Taken out before posting, so TrackEvent can't add events to a batch already on its way.
        session.Delete<QuorlyticsEventBatch>(batch.Id);
        if (PlayerService.GetPlayer() is not { } player)
            return;
        sendingEventsBatch.Value = true;
        PostJson(ACTION_TRACK, new() { ["token"] = player.Token, ["e"] = batch.EventsToJsonArray() }, response =>
        {
            // Cleared first, or the call for the next batch would return at once.
            sendingEventsBatch.Value = false;
            if (response.Ok)
                SendEventsBatchIfNeeded();
            else if (PlayerService.IsCurrent(player))
                KeepForLater(batch);
        });
    }

    /// <summary>The answer to a player who is gone never comes.</summary>
    public static void ForgetWhatIsOnItsWay() => sendingEventsBatch.Value = false;

    /// <summary>Stores it again, as long as there are not too many.</summary>
    static void KeepForLater(QuorlyticsEventBatch failed)
    {
        using var session = new Session();
        var batches = new QuorlyticsEventBatchRepository(session);
        // Counts the failed batch too. With 19 stored this is 0 and the batch may be saved; with
        // 22 it is 3, so the 2 oldest go and the failed one isn't stored, leaving 20; with 30 it
        // is 11 and all are deleted.
        var tooMany = batches.CountBatches() + 1 - MAX_NUMBER_OF_BATCHS;
        if (tooMany > BATCH_CLEAR_THRESHOLD)
            session.DeleteAll<QuorlyticsEventBatch>();
        else if (tooMany > 0)
            foreach (var old in batches.GetOldest(tooMany - 1).ToList())
                session.Delete<QuorlyticsEventBatch>(old.Id);
        else if (failed.Events.Count <= BATCH_SIZE && failed.DateCreated + BatchExpiration >= DateTimeProvider.Now)
            session.Save(failed);
    }
}

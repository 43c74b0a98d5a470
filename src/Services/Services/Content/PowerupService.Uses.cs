/*
 * Brings each use of a power-up to the server, one at a time through Consume or all waiting ones
 * through ConsumirPowerupsAgendados. A use is taken out of the store before it is sent and held in
 * memory while the request runs, so it can still be charged against the wallet. If the request
 * fails, it goes back into the store under the same id, provided the player is still the current
 * one.
 */
namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Api;

// Every use is written down first and then told to the server, alone or together with others.
public abstract partial class PowerupService
{
    // No longer written down, not yet in the wallet that the server tells.
    static readonly Kept<List<(Guid Token, ScheduledConsumable Use)>> onTheirWay = new(static () => []);

    /// <summary>
    /// The query runs over the live list when it is enumerated, so copy the result before starting
    /// or ending a request inside a loop over it.
    /// </summary>
    public static IEnumerable<ScheduledConsumable> UsesOnTheirWay(Guid token) =>
        onTheirWay.Value.Where(one => one.Token == token).Select(static one => one.Use);

    /// <summary>Gives the token by which the use is told.</summary>
    public static Guid AgendarConsumoDePowerup(Guid puzzleId, PowerupType powerupType, Guid language)
    {
        var use = new ScheduledConsumable(puzzleId, powerupType, language);
        Database.Instance.Save(use);
        return use.Id;
    }

    public static void AgendarConsumoDePowerups(List<ScheduledConsumable> scheduledConsumables)
    {
        using var session = new Session();
        session.SaveAll(scheduledConsumables);
    }

    /// <summary>Without a connection the use waits for the next that are told together.</summary>
    public static void Consume(Guid puzzleId, Guid consumeToken, Action<bool>? callback)
    {
        // Take comes last because it deletes the record: without a player or connection the use
        // must stay in the store. A token that is no longer waiting also ends with false.
        if (
            PlayerService.GetPlayer() is not { } player
            || !InternetService.Instance.HasInternet()
            || Take(consumeToken) is not { } use
        )
        {
            callback?.Invoke(false);
            return;
        }
        var form = PlayerService.FormOf(player);
        form.AddField("puzzle", puzzleId);
        form.AddField("powerup", NumberOf(use));
        form.AddField("lang", use.Language);
        form.AddField(Claims.Field, use.Id);
        // Must come before the request, as the use has already left the store and would otherwise
        // be counted nowhere until the answer.
        var sent = Send(player, [use]);
        Fetch(
            ACTION_CONSUME,
            form,
            static response => PlayerService.RefreshPlayer(new PlayerRefresh(ParseRecord(response, 0)!)),
            (ok, _) =>
            {
                // The charge in memory ends before the use is stored again, so that it does not
                // count in both places. After a change of player it is not put back, since the
                // record names no player and would fall to the new one.
                sent();
                if (!ok && PlayerService.IsCurrent(player))
                    AgendarConsumoDePowerups([use]);
                callback?.Invoke(ok);
            }
        );
    }

    public static void ConsumirPowerupsAgendados(Action<bool>? callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback?.Invoke(false);
            return;
        }
        // Taken after the player check, so that nothing leaves the store without somebody to send
        // it for. The connection is not checked here: a failed request puts the uses back.
        var uses = TakeAll();
        if (uses.Count == 0)
        {
            // Nothing to tell counts as success.
            callback?.Invoke(true);
            return;
        }
        var sent = Send(player, uses);
        // The uses are told twice over, as counts for each puzzle and one by one under their ids.
        // Three uses of one puzzle numbered 4, 4 and 5 are counted as two of 4 and one of 5. The
        // language is that of the last use, which exists because an empty list has already
        // returned.
        FetchWithJson(
            ACTION_CONSUME_OFFLINE,
            new()
            {
                ["token"] = player.Token.ToString(),
                ["powerupsConsumidos"] = CountByPuzzle(uses),
                ["claims"] = uses.ToDictionary(static use => $"{use.Id}", static object? (use) => NumberOf(use)),
                ["lang"] = uses[^1].Language.ToString(),
            },
            static response => PlayerService.RefreshPlayer(new PlayerRefresh(ParseRecord(response, 0)!)),
            (ok, _) =>
            {
                sent();
                if (!ok && PlayerService.IsCurrent(player))
                    AgendarConsumoDePowerups(uses);
                callback?.Invoke(ok);
            }
        );
    }

    /// <summary>How often each power-up was used, by its number, for each puzzle.</summary>
    internal static Dictionary<string, object?> CountByPuzzle(IEnumerable<ScheduledConsumable> uses) =>
        uses.GroupBy(static use => use.Puzzle.ToString())
            .ToDictionary(
                static puzzle => puzzle.Key,
                static object? (puzzle) =>
                    puzzle
                        .CountBy(NumberOf)
                        .ToDictionary(
                            static type => type.Key.ToString(CultureInfo.InvariantCulture),
                            static object? (type) => type.Value
                        )
            );

    /// <summary>
    /// Reading and deleting belong together: a second call with the same token finds nothing, so
    /// one use is not sent by two requests.
    /// </summary>
    static ScheduledConsumable? Take(Guid token)
    {
        using var session = new Session();
        var waiting = new ScheduledConsumableRepository(session);
        var use = waiting.FindById(token);
        waiting.Delete(token);
        return use;
    }

    static List<ScheduledConsumable> TakeAll()
    {
        using var session = new Session();
        var uses = new ScheduledConsumableRepository(session).FindAll();
        session.DeleteAll<ScheduledConsumable>();
        return uses;
    }

    /// <summary>Charges the uses in memory until the action that comes back is called.</summary>
    static Action Send(Player player, List<ScheduledConsumable> uses)
    {
        // Each use is noted with the player's token, so UsesOnTheirWay charges it to that player
        // alone.
        onTheirWay.Value.AddRange(uses.Select(use => (player.Token, use)));
        return () => onTheirWay.Value.RemoveAll(one => uses.Contains(one.Use));
    }

    /// <summary>
    /// A type below REVEAL_LETTER is told as REVEAL_LETTER, in the counts and the claims alike.
    /// </summary>
    static int NumberOf(ScheduledConsumable use) => Math.Max((int)PowerupType.REVEAL_LETTER, (int)use.PowerupType);
}

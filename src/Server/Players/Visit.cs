namespace Quorvel.Pelliwick.Server.Players;

/// <summary>
/// What a request brings about besides its player's own record: kept together with that, or not at all. When somebody else has
/// changed one of the records meanwhile, the request is answered once more from the beginning.
/// </summary>
sealed class Visit(PlayerStore players, Player player)
{
    readonly List<Player> others = [];
    readonly List<RecordFile.Change> changes = [];
    readonly List<Action> news = [];

    public IReadOnlyList<Player> Others => others;

    public IReadOnlyList<RecordFile.Change> Changes => changes;

    public bool Erased { get; private set; }

    /// <summary>Keeps what the answer has changed of another player.</summary>
    public void Keep(Player other)
    {
        if (!others.Contains(other))
            others.Add(other);
    }

    /// <summary>
    /// Does something that pays, sells or counts. Whoever asks for it again did not hear the answer, and is told what came of it
    /// the first time.
    /// </summary>
    /// <param name="claim">The id under which the game asks for it. Older games have none; they ask once.</param>
    public JsonNode? Once(Guid claim, Func<JsonNode?> act)
    {
        if (claim == Guid.Empty)
            return act();
        var key = PlayerStore.Hash("claim", $"{player.Id} {claim}");
        if (players.ResultOf(key) is { } known)
            return JsonNode.Parse(known);

        var result = act();
        Change("INSERT INTO claim VALUES ($0, $1, $2)", key, result?.ToJsonString() ?? "null", PlayerStore.DayOf(player.Now));
        return result;
    }

    /// <summary>From now on this opens the player's account: a token, a device, a member of the social network.</summary>
    public void Open(string kind, object opener) =>
        Change(
            "INSERT INTO opener VALUES ($0, $1) ON CONFLICT DO UPDATE SET player = $1 WHERE player IS NOT $1",
            PlayerStore.Hash(kind, opener),
            $"{player.Id}"
        );

    /// <summary>From now on this opens no account at all.</summary>
    public void Close(string kind, object opener) =>
        Change("INSERT OR REPLACE INTO opener VALUES ($0, NULL)", PlayerStore.Hash(kind, opener));

    /// <summary>True for each thing of a kind when it is asked for the first time.</summary>
    public bool IsFirst(string kind, object thing)
    {
        if (players.Knows(kind, thing))
            return false;
        Change("INSERT INTO opener VALUES ($0, NULL)", PlayerStore.Hash(kind, thing));
        return true;
    }

    /// <summary>Keeps a puzzle that the player has made, for whoever is given its id.</summary>
    public void KeepPuzzle(Guid id, string record) => Change("INSERT INTO puzzle (id, record) VALUES ($0, $1)", $"{id}", record);

    /// <summary>Forgets the player for good; the tokens open nothing any more.</summary>
    public void Erase()
    {
        Erased = true;
        Change("DELETE FROM player WHERE id = $0", $"{player.Id}");
        Change("UPDATE opener SET player = NULL WHERE player = $0", $"{player.Id}");
    }

    /// <summary>Tells others, once everything is kept.</summary>
    public void Afterwards(Action tell) => news.Add(tell);

    public void End() => news.ForEach(static tell => tell());

    void Change(string sql, params object[] values) => changes.Add(new(sql, values));
}

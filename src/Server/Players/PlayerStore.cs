namespace Quorvel.Pelliwick.Server.Players;

using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Quorvel.Pelliwick.Server.Web;

/// <summary>
/// The accounts. A player is one record; what a request changes is kept whole or not at all, and no player waits for the answer
/// to another. Tokens and device ids open an account, hence only their hashes are kept.
/// </summary>
sealed class PlayerStore : IDisposable
{
    const string CodeLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    const int CodeLength = 7;

    /// <summary>A game that got no answer asks again as soon as it finds the server.</summary>
    const int DaysToClaim = 60;

    const int MostInMemory = 10_000;

    /// <summary>More often than all devices of a player could get in each other's way.</summary>
    const int MostTries = 100;

    readonly RecordFile file;
    readonly TimeProvider clock;

    // Whoever plays asks often: the latest records by the player's id, and the players by their tokens.
    readonly ConcurrentDictionary<Guid, string> records = [];
    readonly ConcurrentDictionary<Guid, Guid> owners = [];
    int inMemory;
    int lastCleaning;

    /// <exception cref="IOException">Another server uses the file.</exception>
    public PlayerStore(string file, TimeProvider? clock = null) =>
        (this.file, this.clock) = (new(file), clock ?? TimeProvider.System);

    /// <summary>What the server's clock shows, in UTC.</summary>
    public DateTime Now => clock.GetUtcNow().UtcDateTime;

    /// <summary>
    /// Answers a request of the player and keeps what it changed, unless it is refused. A token that nobody knows comes from
    /// another server, or from before this one lost its records: that player goes on here, with the same id.
    /// </summary>
    /// <param name="check">Called before somebody new is let in.</param>
    public T Serve<T>(Guid token, Func<Player, T> answer, Action? check = null) =>
        Serve(() => Find(token) ?? New(token, check), answer);

    /// <summary>The account that begins with this token, which opens it for nobody.</summary>
    public T ServeResident<T>(Guid token, Func<Player, T> answer) =>
        Serve(
            () => Get(IdFor(token)) ?? New(token),
            player =>
            {
                player.Visit.Close("token", token);
                return answer(player);
            }
        );

    /// <summary>Whose token it is, or nobody's.</summary>
    public Guid? IdOf(Guid token) => Opened("token", token, out _)?.Id;

    /// <summary>
    /// Opens the account that the player wants back, else that of the member of the social network, else the one that is in use,
    /// else the last one of the device, else a new one. The answer gets a token for it and, when it is another one than that in
    /// use, the latter.
    /// </summary>
    /// <param name="member">Who the player has proved to be in the social network; an account without a member becomes
    /// theirs.</param>
    /// <param name="check">Called before somebody new is let in.</param>
    public T LogIn<T>(
        Guid wanted,
        string? member,
        Guid inUse,
        Guid device,
        Func<Player, Guid, Player?, T> answer,
        Action? check = null
    )
    {
        var (token, other) = (inUse, (Player?)null);
        return Serve(Choose, player =>
        {
            if (member is not null && player.Member.Length == 0)
            {
                player.Member = member;
                player.Visit.Open("member", member);
            }

            return answer(player, token, other);
        });

        Player Choose()
        {
            var current = inUse == Guid.Empty ? null : Find(inUse) ?? New(inUse, check);
            var player = current;
            token = inUse;
            if (wanted != Guid.Empty)
            {
                (player, token) = (Find(wanted) ?? New(wanted, check), wanted);
            }
            else if (member is not null && Opened("member", member, out _) is { } known)
            {
                player = known;
                if (known.Id != current?.Id)
                    token = NewTokenFor(known);
            }
            else if (!IsFree(player))
            {
                player = current is null ? Opened("device", device, out _) : null;
                if (IsFree(player))
                    token = NewTokenFor(player);
                else
                    player = New(token = NewToken(), check);
            }

            other = current?.Id == player.Id ? null : current;
            if (other is null)
                KeepDevice(device, player);
            return player;
        }

        bool IsFree([NotNullWhen(true)] Player? player) => player is not null && (member is null || player.Member.Length == 0);
    }

    /// <summary>From now on the device opens this account when it knows no token.</summary>
    public static void KeepDevice(Guid device, Player player)
    {
        if (device != Guid.Empty)
            player.Visit.Open("device", device);
    }

    public string? FindPuzzle(Guid id) => file.Read("SELECT record FROM puzzle WHERE id = $0", $"{id}");

    /// <summary>Another player than the one who is served. The same holds for the next two.</summary>
    public Player? Get(Guid id)
    {
        if (records.TryGetValue(id, out var known))
            return Player(known);
        return file.Alone(() =>
        {
            var record = file.Read("SELECT record FROM player WHERE id = $0", $"{id}");
            if (record is not null)
                Remember(id, record);
            return Player(record);
        });
    }

    public Player? WithCode(string code) => Player(file.Read("SELECT record FROM player WHERE record ->> 'Code' = $0", code));

    public Player? WithMember(string member) => Opened("member", member, out _);

    /// <summary>What came of a claim, if it was kept.</summary>
    public string? ResultOf(byte[] claim) => file.Read("SELECT result FROM claim WHERE id = $0", claim);

    public bool Knows(string kind, object thing) =>
        file.Read("SELECT 'yes' FROM opener WHERE hash = $0", Hash(kind, thing)) is not null;

    public void Dispose() => file.Dispose();

    public static byte[] Hash(string kind, object opener) => SHA256.HashData(Encoding.UTF8.GetBytes($"{kind} {opener}"));

    public static int DayOf(DateTime time) => DateOnly.FromDateTime(time).DayNumber;

    T Serve<T>(Func<Player> find, Func<Player, T> answer)
    {
        for (var tries = 0; tries < MostTries; tries++)
        {
            var player = find();
            var result = answer(player);
            if (!Keep(player))
                continue;
            player.Visit.End();
            return result;
        }
        throw new IOException("The records do not fit each other.");
    }

    /// <summary>False, and nothing is changed, when somebody else has changed one of the records since they were read.</summary>
    bool Keep(Player player)
    {
        var visit = player.Visit;
        var records = visit
            .Others.Prepend(player)
            .Select(static one => (one.Id, one.Stored, Text: JsonSerializer.Serialize(one, PlayerJson.Default.Player)))
            .Where(static one => one.Text != one.Stored)
            .ToArray();
        if (records.Length + visit.Changes.Count == 0)
            return true;

        var changes = new List<RecordFile.Change>();
        foreach (var (id, stored, text) in records)
            changes.Add(
                stored is null
                    ? new("INSERT INTO player (id, record) VALUES ($0, $1)", [$"{id}", text])
                    : new("UPDATE player SET record = $1 WHERE id = $0 AND record = $2", [$"{id}", text, stored], HasToHit: true)
            );
        changes.AddRange(visit.Changes);
        if (DayOf(player.Now) is var today && today != lastCleaning)
        {
            lastCleaning = today;
            changes.Add(new("DELETE FROM claim WHERE day < $0", [today - DaysToClaim]));
        }

        return file.Keep(changes, () =>
        {
            foreach (var (id, _, text) in records)
                Remember(id, text);
            if (visit.Erased)
                this.records.TryRemove(player.Id, out _);
        });
    }

    Player? Find(Guid token)
    {
        if (owners.TryGetValue(token, out var id) && Get(id) is { } remembered)
            return remembered;
        return file.Alone(() =>
        {
            var player = Opened("token", token, out var known)
                ?? (known ? throw new Refusal(AnswerStatus.AuthenticationError, "This account was deleted.") : null);
            if (player is not null)
            {
                Remember(player.Id, player.Stored!);
                if (owners.TryAdd(token, player.Id))
                    MakeRoom();
            }
            return player;
        });
    }

    /// <summary>Behind the gate, so that no older record takes the place of a newer one.</summary>
    void Remember(Guid id, string record)
    {
        if (records.TryAdd(id, record))
            MakeRoom();
        else
            records[id] = record;
    }

    void MakeRoom()
    {
        if (++inMemory < MostInMemory)
            return;
        records.Clear();
        owners.Clear();
        inMemory = 0;
    }

    static Guid NewTokenFor(Player player)
    {
        var token = NewToken();
        player.Visit.Open("token", token);
        return token;
    }

    static Guid NewToken() => new(RandomNumberGenerator.GetBytes(16));

    Player New(Guid token, Action? check = null)
    {
        check?.Invoke();
        var now = Now;
        var player = new Player
        {
            Id = IdFor(token),
            Code = RandomNumberGenerator.GetString(CodeLetters, CodeLength),
            Joined = now,
            LastSeen = now,
            Now = now,
        };
        player.Visit = new(this, player);
        player.Visit.Open("token", token);
        return player;
    }

    /// <param name="known">It is known, though perhaps that of a deleted account.</param>
    Player? Opened(string kind, object opener, out bool known)
    {
        var record = file.Read(
            "SELECT ifnull(record, '') FROM opener LEFT JOIN player ON player.id = opener.player WHERE hash = $0",
            Hash(kind, opener)
        );
        known = record is not null;
        return Player(record);
    }

    [return: NotNullIfNotNull(nameof(record))]
    Player? Player(string? record)
    {
        if (string.IsNullOrEmpty(record))
            return null;
        var player = JsonSerializer.Deserialize(record, PlayerJson.Default.Player)!;
        (player.Now, player.Stored, player.Visit) = (Now, record, new(this, player));
        return player;
    }

    /// <summary>Follows from the token, so that a server that has lost its records finds the same one again.</summary>
    static Guid IdFor(Guid token) => new(Hash("player", token).AsSpan(0, 16));
}

namespace Quorvel.Pelliwick.Server.Players;

using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Microsoft.Data.Sqlite;
using Quorvel.Pelliwick.Server.Web;

/// <summary>
/// The accounts in one SQLite file. A player is one record; what a request changes is kept whole or not at all, and no player
/// waits for the answer to another. Tokens and device ids open an account, hence only their hashes are kept.
/// </summary>
sealed class PlayerStore : IDisposable
{
    const string CodeLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    const int CodeLength = 7;

    /// <summary>A game that got no answer asks again as soon as it finds the server.</summary>
    const int DaysToClaim = 60;

    // Errors of SQLite.
    const int Busy = 5;
    const int Corrupt = 11;
    const int Constraint = 19;
    const int NoDatabase = 26;

    readonly Lock gate = new();
    readonly SqliteConnection connection;
    readonly Dictionary<string, SqliteCommand> commands = [];
    readonly TimeProvider clock;
    SqliteTransaction? transaction;
    int lastCleaning;

    /// <summary>
    /// Opens the file, or begins a new one where it is damaged: the players' games still know how far they are.
    /// </summary>
    /// <exception cref="IOException">Another server uses it.</exception>
    public PlayerStore(string file, TimeProvider? clock = null)
    {
        this.clock = clock ?? TimeProvider.System;
        try
        {
            connection = Open(file);
        }
        catch (SqliteException fault) when (fault.SqliteErrorCode is Corrupt or NoDatabase)
        {
            foreach (var part in (string[])["", "-wal", "-shm"])
                if (File.Exists(file + part))
                    File.Move(file + part, $"{file}.damaged{part}", overwrite: true);
            connection = Open(file);
        }
    }

    /// <summary>What the server's clock shows, in UTC.</summary>
    public DateTime Now => clock.GetUtcNow().UtcDateTime;

    /// <summary>
    /// Answers a request of the player and keeps what it changed, unless it is refused. A token that nobody knows comes from
    /// another server, or from before this one lost its records: that player goes on here, with the same id.
    /// </summary>
    public T Serve<T>(Guid token, Func<Player, T> answer) => Serve(() => Find(token) ?? New(token), answer);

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
    public T LogIn<T>(Guid wanted, string? member, Guid inUse, Guid device, Func<Player, Guid, Player?, T> answer)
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
            var current = inUse == Guid.Empty ? null : Find(inUse) ?? New(inUse);
            var player = current;
            token = inUse;
            if (wanted != Guid.Empty)
            {
                (player, token) = (Find(wanted) ?? New(wanted), wanted);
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
                    player = New(token = NewToken());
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

    public string? FindPuzzle(Guid id) => Read("SELECT record FROM puzzle WHERE id = $0", $"{id}");

    /// <summary>Another player than the one who is served. The same holds for the next two.</summary>
    public Player? Get(Guid id) => Player(Read("SELECT record FROM player WHERE id = $0", $"{id}"));

    public Player? WithCode(string code) => Player(Read("SELECT record FROM player WHERE record ->> 'Code' = $0", code));

    public Player? WithMember(string member) => Opened("member", member, out _);

    /// <summary>What came of a claim, if it was kept.</summary>
    public string? ResultOf(byte[] claim) => Read("SELECT result FROM claim WHERE id = $0", claim);

    public bool Knows(string kind, object thing) =>
        Read("SELECT 'yes' FROM opener WHERE hash = $0", Hash(kind, thing)) is not null;

    public void Dispose()
    {
        lock (gate)
        {
            foreach (var command in commands.Values)
                command.Dispose();
            connection.Dispose();
        }
    }

    public static byte[] Hash(string kind, object opener) => SHA256.HashData(Encoding.UTF8.GetBytes($"{kind} {opener}"));

    public static int DayOf(DateTime time) => DateOnly.FromDateTime(time).DayNumber;

    T Serve<T>(Func<Player> find, Func<Player, T> answer)
    {
        while (true)
        {
            var player = find();
            var result = answer(player);
            if (!Keep(player))
                continue;
            player.Visit.End();
            return result;
        }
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

        lock (gate)
        {
            using (transaction = connection.BeginTransaction(deferred: true))
            {
                try
                {
                    ForgetOldClaims(DayOf(player.Now));
                    if (!Array.TrueForAll(records, one => Keep(one.Id, one.Stored, one.Text)))
                        return false;
                    foreach (var (sql, values) in visit.Changes)
                        Run(sql, values);
                    transaction.Commit();
                    return true;
                }
                catch (SqliteException fault) when (fault.SqliteErrorCode == Constraint)
                {
                    return false;
                }
                finally
                {
                    transaction = null;
                }
            }
        }
    }

    bool Keep(Guid id, string? stored, string text) =>
        stored is null
            ? Run("INSERT OR IGNORE INTO player VALUES ($0, $1)", $"{id}", text) == 1
            : Run("UPDATE player SET record = $1 WHERE id = $0 AND record = $2", $"{id}", text, stored) == 1;

    void ForgetOldClaims(int today)
    {
        if (today == lastCleaning)
            return;
        Run("DELETE FROM claim WHERE day < $0", today - DaysToClaim);
        lastCleaning = today;
    }

    static SqliteConnection Open(string file)
    {
        var connection = new SqliteConnection(
            new SqliteConnectionStringBuilder
            {
                DataSource = file,
                Pooling = false,
                DefaultTimeout = 2,
            }.ToString()
        );
        try
        {
            connection.Open();
            using var command = connection.CreateCommand();

            // One by one: of several at once only the first would tell of an error.
            foreach (
                var sql in (string[])
                    [
                        "PRAGMA locking_mode = EXCLUSIVE",
                        "PRAGMA journal_mode = WAL",
                        "PRAGMA synchronous = NORMAL",
                        "CREATE TABLE IF NOT EXISTS player (id TEXT PRIMARY KEY, record TEXT NOT NULL) WITHOUT ROWID",
                        "CREATE TABLE IF NOT EXISTS puzzle (id TEXT PRIMARY KEY, record TEXT NOT NULL) WITHOUT ROWID",
                        "CREATE INDEX IF NOT EXISTS player_code ON player (record ->> 'Code')",
                        "CREATE TABLE IF NOT EXISTS opener (hash BLOB PRIMARY KEY, player TEXT) WITHOUT ROWID",
                        "CREATE TABLE IF NOT EXISTS claim (id BLOB PRIMARY KEY, result TEXT NOT NULL, day INTEGER) WITHOUT ROWID",
                    ]
            )
            {
                command.CommandText = sql;
                command.ExecuteNonQuery();
            }

            // The check looks at the file's structure, not into the records.
            foreach (
                var check in (string[])
                    ["PRAGMA quick_check(1)", "SELECT min(iif(json_valid(record), 'ok', 'damaged')) FROM player"]
            )
            {
                command.CommandText = check;
                if (command.ExecuteScalar() is string and not "ok")
                    throw new SqliteException("The file is damaged.", Corrupt);
            }

            return connection;
        }
        catch (SqliteException fault)
        {
            connection.Dispose();
            throw fault.SqliteErrorCode == Busy
                ? new IOException($"Another server is running with the data in {Path.GetDirectoryName(file)}.", fault)
                : fault;
        }
    }

    Player? Find(Guid token) =>
        Opened("token", token, out var known)
        ?? (known ? throw new Refusal(AnswerStatus.AuthenticationError, "This account was deleted.") : null);

    static Guid NewTokenFor(Player player)
    {
        var token = NewToken();
        player.Visit.Open("token", token);
        return token;
    }

    static Guid NewToken() => new(RandomNumberGenerator.GetBytes(16));

    Player New(Guid token)
    {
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
        var record = Read(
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

    string? Read(string sql, object key)
    {
        lock (gate)
            return Command(sql, key).ExecuteScalar() as string;
    }

    int Run(string sql, params ReadOnlySpan<object> values) => Command(sql, values).ExecuteNonQuery();

    /// <summary>Each is prepared once.</summary>
    SqliteCommand Command(string sql, params ReadOnlySpan<object> values)
    {
        if (!commands.TryGetValue(sql, out var command))
        {
            commands[sql] = command = connection.CreateCommand();
            command.CommandText = sql;
            for (var i = 0; i < values.Length; i++)
                command.Parameters.AddWithValue($"${i}", null);
        }

        command.Transaction = transaction;
        for (var i = 0; i < values.Length; i++)
            command.Parameters[i].Value = values[i];
        return command;
    }

    /// <summary>Follows from the token, so that a server that has lost its records finds the same one again.</summary>
    static Guid IdFor(Guid token) => new(Hash("player", token).AsSpan(0, 16));
}

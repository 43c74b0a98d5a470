namespace Quorvel.Pelliwick.Server.Players;

using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Microsoft.Data.Sqlite;
using Quorvel.Pelliwick.Server.Web;

/// <summary>
/// The accounts in one SQLite file. A player is one record, so that a change is kept whole or not at all; one request at a
/// time is served. Tokens and device ids open an account, hence only their hashes are kept.
/// </summary>
sealed class PlayerStore : IDisposable
{
    const string CodeLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    const int CodeLength = 7;

    // Errors of SQLite.
    const int Busy = 5;
    const int Corrupt = 11;
    const int NoDatabase = 26;

    readonly Lock gate = new();
    readonly SqliteConnection connection;
    readonly TimeProvider clock;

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
    public T Serve<T>(Guid token, Func<Player, T> answer) => Together(() => Serve(Find(token) ?? Add(token), answer));

    /// <summary>The account that begins with this token, which opens it for nobody.</summary>
    public T ServeResident<T>(Guid token, Func<Player, T> answer) =>
        Together(() =>
        {
            var player = Get(IdFor(token)) ?? Add(token);
            Run("INSERT OR REPLACE INTO opener VALUES ($0, NULL)", Hash("token", token));
            return Serve(player, answer);
        });

    /// <summary>Whose token it is, or nobody's.</summary>
    public Guid? IdOf(Guid token) => Together(() => Opened("token", token, out _)?.Id);

    /// <summary>
    /// Opens the account that the player wants back, else that of the member of the social network, else the one that is in use,
    /// else the last one of the device, else a new one. The answer gets a token for it and, when it is another one than that in
    /// use, the latter.
    /// </summary>
    /// <param name="member">Who the player has proved to be in the social network; an account without a member becomes
    /// theirs.</param>
    public T LogIn<T>(Guid wanted, string? member, Guid inUse, Guid device, Func<Player, Guid, Player?, T> answer) =>
        Together(() =>
        {
            var current = inUse == Guid.Empty ? null : Find(inUse) ?? Add(inUse);
            var (player, token) = (current, inUse);
            if (wanted != Guid.Empty)
            {
                (player, token) = (Find(wanted) ?? Add(wanted), wanted);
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
                    player = Add(token = NewToken());
            }

            var other = current?.Id == player.Id ? null : current;
            if (other is null)
                KeepDevice(device, player);
            return Serve(player, player =>
            {
                if (member is not null && player.Member.Length == 0)
                {
                    player.Member = member;
                    Open("member", member, player);
                }

                return answer(player, token, other);
            });

            bool IsFree([NotNullWhen(true)] Player? player) =>
                player is not null && (member is null || player.Member.Length == 0);
        });

    /// <summary>From now on the device opens this account when it knows no token.</summary>
    public void KeepDevice(Guid device, Player player)
    {
        if (device != Guid.Empty)
            Open("device", device, player);
    }

    /// <summary>Keeps a puzzle that a player has made, for whoever is given its id.</summary>
    public void KeepPuzzle(Guid id, string record) => Run("INSERT INTO puzzle VALUES ($0, $1)", id.ToString(), record);

    public string? FindPuzzle(Guid id)
    {
        using var command = Command("SELECT record FROM puzzle WHERE id = $0", id.ToString());
        return command.ExecuteScalar() as string;
    }

    /// <summary>Another player than the one who is served. The same holds for the next two.</summary>
    public Player? Get(Guid id) => Read("SELECT record FROM player WHERE id = $0", $"{id}");

    public Player? WithCode(string code) => Read("SELECT record FROM player WHERE record ->> 'Code' = $0", code);

    public Player? WithMember(string member) => Opened("member", member, out _);

    /// <summary>Keeps what the answer to one player has changed of another one.</summary>
    public void Keep(Player other) => Run("UPDATE player SET record = $1 WHERE id = $0", Key(other), Write(other));

    /// <summary>True for each thing of a kind when it is asked for the first time.</summary>
    public bool IsFirst(string kind, string thing)
    {
        using var command = Command("INSERT OR IGNORE INTO opener VALUES ($0, NULL)", Hash(kind, thing));
        return command.ExecuteNonQuery() == 1;
    }

    /// <summary>Forgets the player for good; the tokens open nothing any more.</summary>
    public void Erase(Player player)
    {
        Run("DELETE FROM player WHERE id = $0", Key(player));
        Run("UPDATE opener SET player = NULL WHERE player = $0", Key(player));
    }

    public void Dispose()
    {
        lock (gate)
            connection.Dispose();
    }

    T Together<T>(Func<T> work)
    {
        lock (gate)
        {
            using var transaction = connection.BeginTransaction(deferred: true);
            var result = work();
            transaction.Commit();
            return result;
        }
    }

    T Serve<T>(Player player, Func<Player, T> answer)
    {
        var before = Write(player);
        var result = answer(player);
        var after = Write(player);
        if (after != before)
            Keep(player);
        return result;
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
                    ]
            )
            {
                command.CommandText = sql;
                command.ExecuteNonQuery();
            }

            command.CommandText = "PRAGMA quick_check(1)";
            if (command.ExecuteScalar() is not "ok")
                throw new SqliteException("The file is damaged.", Corrupt);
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

    Guid NewTokenFor(Player player)
    {
        var token = NewToken();
        Open("token", token, player);
        return token;
    }

    static Guid NewToken() => new(RandomNumberGenerator.GetBytes(16));

    Player Add(Guid token)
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
        Run("INSERT INTO player VALUES ($0, $1)", Key(player), Write(player));
        Open("token", token, player);
        return player;
    }

    /// <param name="known">It is known, though perhaps that of a deleted account.</param>
    Player? Opened(string kind, object opener, out bool known)
    {
        using var command = Command(
            "SELECT record FROM opener LEFT JOIN player ON player.id = opener.player WHERE hash = $0",
            Hash(kind, opener)
        );
        using var reader = command.ExecuteReader();
        known = reader.Read();
        return known && !reader.IsDBNull(0) ? Read(reader.GetString(0)) : null;
    }

    Player? Read(string sql, object key)
    {
        using var command = Command(sql, key);
        return command.ExecuteScalar() is string record ? Read(record) : null;
    }

    Player Read(string record)
    {
        var player = JsonSerializer.Deserialize(record, PlayerJson.Default.Player)!;
        player.Now = Now;
        return player;
    }

    void Open(string kind, object opener, Player player) =>
        Run("INSERT OR REPLACE INTO opener VALUES ($0, $1)", Hash(kind, opener), Key(player));

    void Run(string sql, params ReadOnlySpan<object> values)
    {
        using var command = Command(sql, values);
        command.ExecuteNonQuery();
    }

    SqliteCommand Command(string sql, params ReadOnlySpan<object> values)
    {
        var command = connection.CreateCommand();
        command.CommandText = sql;
        for (var i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"${i}", values[i]);
        return command;
    }

    static string Key(Player player) => player.Id.ToString();

    static string Write(Player player) => JsonSerializer.Serialize(player, PlayerJson.Default.Player);

    /// <summary>Follows from the token, so that a server that has lost its records finds the same one again.</summary>
    static Guid IdFor(Guid token) => new(Hash("player", token).AsSpan(0, 16));

    static byte[] Hash(string kind, object opener) => SHA256.HashData(Encoding.UTF8.GetBytes($"{kind} {opener}"));
}

namespace Quorvel.Pelliwick.Server.Players;

using System.Collections.Concurrent;
using Microsoft.Data.Sqlite;

/// <summary>
/// The server's records in one SQLite file. Any thread may call. What several of them want to change at the same time is written
/// together, since each trip to the file takes longer than many changes.
/// </summary>
sealed class RecordFile : IDisposable
{
    // Errors of SQLite.
    const int Busy = 5;
    const int Corrupt = 11;
    const int Constraint = 19;
    const int NoDatabase = 26;

    readonly Lock gate = new();
    readonly SqliteConnection connection;
    readonly Dictionary<string, SqliteCommand> commands = [];
    readonly ConcurrentQueue<Errand> waiting = [];
    SqliteTransaction? transaction;

    /// <summary>Opens the file, or begins a new one where it is damaged.</summary>
    /// <exception cref="IOException">Another server uses it.</exception>
    public RecordFile(string file)
    {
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

    /// <param name="HasToHit">Without a row that it fits, nothing that belongs to it is changed either.</param>
    public sealed record Change(string Sql, object[] Values, bool HasToHit = false);

    public void Dispose()
    {
        lock (gate)
        {
            foreach (var command in commands.Values)
                command.Dispose();
            connection.Dispose();
        }
    }

    /// <summary>Lets nobody change anything until the work is done.</summary>
    public T Alone<T>(Func<T> work)
    {
        lock (gate)
            return work();
    }

    public string? Read(string sql, object key)
    {
        lock (gate)
            return Command(sql, key).ExecuteScalar() as string;
    }

    /// <summary>Makes all of these changes, or none when one of them does not fit what is there.</summary>
    /// <param name="kept">Called before anybody can read or change anything else.</param>
    public bool Keep(IReadOnlyList<Change> changes, Action kept)
    {
        var errand = new Errand(changes, kept);
        waiting.Enqueue(errand);
        // Whoever comes in first takes the others along.
        lock (gate)
            if (!errand.Done)
                KeepAll();
        return errand.Fault is null ? errand.Kept : throw new IOException("The records cannot be written.", errand.Fault);
    }

    void KeepAll()
    {
        var errands = new List<Errand>();
        while (waiting.TryDequeue(out var errand))
            errands.Add(errand);
        try
        {
            using (transaction = connection.BeginTransaction(deferred: true))
            {
                errands.ForEach(errand => errand.Kept = TryAll(errand.Changes));
                transaction.Commit();
            }
        }
        catch (SqliteException fault)
        {
            errands.ForEach(errand => errand.Fault = fault);
        }

        transaction = null;
        foreach (var errand in errands)
        {
            errand.Done = true;
            if (errand is { Kept: true, Fault: null })
                errand.After();
        }
    }

    bool TryAll(IReadOnlyList<Change> changes)
    {
        Run("SAVEPOINT before");
        try
        {
            if (changes.All(change => Run(change.Sql, change.Values) > 0 || !change.HasToHit))
            {
                Run("RELEASE before");
                return true;
            }
        }
        catch (SqliteException fault) when (fault.SqliteErrorCode == Constraint)
        {
            // There is one already.
        }

        Run("ROLLBACK TO before");
        Run("RELEASE before");
        return false;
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
                        // Everybody waits while the log is taken over into the file.
                        "PRAGMA wal_autocheckpoint = 10000",
                        "CREATE TABLE IF NOT EXISTS player (id TEXT PRIMARY KEY, record TEXT NOT NULL)",
                        "CREATE TABLE IF NOT EXISTS puzzle (id TEXT PRIMARY KEY, record TEXT NOT NULL)",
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

    sealed class Errand(IReadOnlyList<Change> changes, Action after)
    {
        public IReadOnlyList<Change> Changes => changes;
        public Action After => after;
        public bool Kept { get; set; }
        public bool Done { get; set; }
        public SqliteException? Fault { get; set; }
    }
}

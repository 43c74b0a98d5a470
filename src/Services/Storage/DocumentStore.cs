namespace Quorvel.Pelliwick.DataMapper;

using Microsoft.Data.Sqlite;

/// <summary>
/// The records of the game in one SQLite file, a table for each type. Any thread may call; one is served at a time.
/// A write that has returned outlives the end of the process at any moment; but where the disk takes nothing more, the store goes
/// on in memory until it does.
/// </summary>
public sealed partial class DocumentStore : IDisposable
{
    const int BulkSize = 5000;
    const int Busy = 5,
        Corrupt = 11,
        NoDatabase = 26;

    readonly Lock gate = new();
    readonly string path;
    readonly Dictionary<string, SqliteCommand> commands = [];
    readonly HashSet<string> tables = [];
    SqliteConnection connection;
    SqliteTransaction? transaction;

    public DocumentStore(string path)
    {
        this.path = path;
        connection = Open(path);
    }

    /// <summary>Bytes of the database.</summary>
    public long Size => (long)Single("PRAGMA page_count")! * (long)Single("PRAGMA page_size")!;

    /// <summary>The collections that there are, by name.</summary>
    public List<string> Names => Texts("SELECT name FROM sqlite_master WHERE type = 'table' ORDER BY name");

    public DocumentCollection<T> GetCollection<T>() => new(this);

    /// <summary>The records of one of the <see cref="Names"/> as JSON.</summary>
    public List<string> ReadAll(string name) => Texts($"SELECT record FROM \"{name.Replace("\"", "\"\"")}\"");

    /// <summary>Replaces the record of the same key in the collection of this type, or adds it.</summary>
    public void Save(Type type, object record) => Write(DocumentType.Of(type), record, static documents => documents.Save);

    public void Remove(Type type, object record)
    {
        var documents = DocumentType.Of(type);
        Delete(documents, "id = $0", documents.KeyOf(record));
    }

    /// <summary>Adds records of new keys, 5000 at a time; a key that is there already refuses its 5000.</summary>
    public void InsertBulk<T>(IEnumerable<T> records)
    {
        foreach (var bulk in records.Chunk(BulkSize))
            Together(() => Insert(bulk));
    }

    /// <summary>Puts these records in the place of the collection's: all of them, or none when one fails.</summary>
    public void ReplaceAll<T>(IEnumerable<T> records) =>
        Together(() =>
        {
            DeleteAll<T>();
            Insert(records);
        });

    public void DeleteAll<T>() => Delete(DocumentType.Of(typeof(T)), "true");

    /// <summary>
    /// Does all of the work on the store, or nothing of it when it fails. A full disk lets it do the work a second time.
    /// </summary>
    public void Together(Action work)
    {
        lock (gate)
        {
            if (transaction is not null)
            {
                work();
                return;
            }
            try
            {
                ReturnWhenDue();
                DoTogether(work);
            }
            catch (SqliteException fault) when (IsDiskAtFault(fault))
            {
                LeaveDisk(fault);
                DoTogether(work);
            }
        }
    }

    /// <summary>Begins anew with an empty file. Collections that were taken before go on with it.</summary>
    public void Clear()
    {
        lock (gate)
        {
            if (!File.Exists(path))
                return;
            leftFile?.Dispose();
            leftFile = null;
            Dispose();
            File.Delete(path);
            connection = Open(path);
        }
    }

    public void Dispose()
    {
        lock (gate)
        {
            ReturnToDisk();
            ForgetCommands();
            tables.Clear();
            connection.Dispose();
            leftFile?.Dispose();
        }
    }

    internal List<object> Select(DocumentType type, string what, string where, params ReadOnlySpan<object?> values)
    {
        lock (gate)
        {
            Prepare(type);
            using var reader = Command($"SELECT {what} FROM {type.Table} WHERE {where}", values).ExecuteReader();
            var found = new List<object>();
            while (reader.Read())
                found.Add(reader.GetValue(0));
            return found;
        }
    }

    internal void Delete(DocumentType type, string where, params ReadOnlySpan<object?> values)
    {
        lock (gate)
        {
            Prepare(type);
            Execute($"DELETE FROM {type.Table} WHERE {where}", values);
        }
    }

    internal void Index(DocumentType type, string name, string expression)
    {
        lock (gate)
        {
            if (!tables.Add(name))
                return;
            Prepare(type);
            Execute($"CREATE INDEX IF NOT EXISTS \"{name}\" ON {type.Table} ({expression})");
        }
    }

    void Insert<T>(IEnumerable<T> records)
    {
        var type = DocumentType.Of(typeof(T));
        foreach (var record in records)
            Write(type, record!, static documents => documents.Insert);
    }

    void Write(DocumentType type, object record, Func<DocumentType, string> sql)
    {
        lock (gate)
        {
            Prepare(type);
            type.Complete(record, () => (long)Single($"SELECT coalesce(max(id), 0) + 1 FROM {type.Table}")!);
            Execute(sql(type), type.KeyOf(record), RecordJson.Write(record));
        }
    }

    List<string> Texts(string sql)
    {
        lock (gate)
        {
            using var reader = Command(sql).ExecuteReader();
            var found = new List<string>();
            while (reader.Read())
                found.Add(reader.GetString(0));
            return found;
        }
    }

    object? Single(string sql)
    {
        lock (gate)
            return Command(sql).ExecuteScalar();
    }

    void Prepare(DocumentType type)
    {
        if (tables.Add(type.Table))
            Execute($"CREATE TABLE IF NOT EXISTS {type.Table} (id PRIMARY KEY NOT NULL, record TEXT NOT NULL)");
    }

    void DoTogether(Action work)
    {
        using (transaction = connection.BeginTransaction())
        {
            try
            {
                work();
                transaction.Commit();
            }
            catch
            {
                // Tables that the work has made are gone too.
                tables.Clear();
                throw;
            }
            finally
            {
                transaction = null;
            }
        }
    }

    void Execute(string sql, params ReadOnlySpan<object?> values)
    {
        try
        {
            if (transaction is null)
                ReturnWhenDue();
            Command(sql, values).ExecuteNonQuery();
        }
        catch (SqliteException fault) when (transaction is null && IsDiskAtFault(fault))
        {
            LeaveDisk(fault);
            Command(sql, values).ExecuteNonQuery();
        }
    }

    void ForgetCommands()
    {
        foreach (var command in commands.Values)
            command.Dispose();
        commands.Clear();
    }

    SqliteCommand Command(string sql, params ReadOnlySpan<object?> values)
    {
        if (!commands.TryGetValue(sql, out var command))
        {
            command = connection.CreateCommand();
            command.CommandText = sql;
            for (var i = 0; i < values.Length; i++)
                command.Parameters.Add(new SqliteParameter { ParameterName = "$" + i });
            commands.Add(sql, command);
        }
        for (var i = 0; i < values.Length; i++)
            command.Parameters[i].Value = values[i] ?? DBNull.Value;
        command.Transaction = transaction;
        return command;
    }

    static SqliteConnection Open(string path)
    {
        var file = new UserFolder(Path.GetDirectoryName(path)!).FileFor(Path.GetFileName(path));
        var connection = new SqliteConnection(
            new SqliteConnectionStringBuilder
            {
                DataSource = file,
                Pooling = false,
                DefaultTimeout = 5,
            }.ToString()
        );
        try
        {
            connection.Open();
            SetJournal(connection);
            return connection;
        }
        catch (SqliteException fault)
        {
            connection.Dispose();
            if (fault.SqliteErrorCode == Busy)
                throw new IOException($"Another game is running with the data in {Path.GetDirectoryName(file)}.", fault);
            if (fault.SqliteErrorCode is not (Corrupt or NoDatabase))
                throw;
            SetAside(file);
            return Open(path);
        }
    }

    /// <summary>Keeps a damaged database, from which much can be rescued, out of the way of a new one.</summary>
    static void SetAside(string file)
    {
        foreach (var part in (string[])["", "-wal", "-shm"])
            if (File.Exists(file + part))
                File.Move(file + part, $"{file}.damaged{part}", true);
        Log.Write($"The saved game is damaged. It lies in {file}.damaged now, and a new one begins.");
    }

    /// <summary>
    /// A finished write lies with the system, not yet on the disk: quick, and safe from everything but a power cut, which can
    /// undo the last ones.
    /// </summary>
    internal static void SetJournal(SqliteConnection connection)
    {
        using var command = connection.CreateCommand();
        foreach (
            var sql in (string[])
                [
                    "PRAGMA locking_mode = EXCLUSIVE",
                    "PRAGMA journal_mode = WAL",
                    "PRAGMA synchronous = NORMAL",
                    "BEGIN IMMEDIATE",
                    "COMMIT",
                ]
        )
        {
            command.CommandText = sql;
            command.ExecuteNonQuery();
        }
    }
}

namespace Quorvel.Pelliwick.DataMapper;

using Microsoft.Data.Sqlite;

// When the disk takes nothing more, the store goes on in memory. It is back in its file as soon as there is room.
public sealed partial class DocumentStore
{
    const int ReadOnly = 8,
        InputOutput = 10,
        Full = 13;

    /// <summary>Milliseconds from one attempt to return to the next.</summary>
    const int Patience = 10_000;

    /// <summary>The connection to the file while the store is in memory.</summary>
    SqliteConnection? leftFile;
    long nextReturn;

    /// <summary>Hears, on whichever thread writes, that from now on only memory keeps what is written.</summary>
    public Action? OnDiskFull { get; set; }

    /// <summary>Moves what only memory keeps into the file, if there is room by now.</summary>
    public void ReturnToDisk()
    {
        lock (gate)
        {
            if (leftFile is null)
                return;
            try
            {
                connection.BackupDatabase(leftFile);
                ForgetCommands();
                connection.Dispose();
                (connection, leftFile) = (leftFile, null);
            }
            catch (SqliteException)
            {
                nextReturn = Environment.TickCount64 + Patience;
            }
        }
    }

    bool IsDiskAtFault(SqliteException fault) => leftFile is null && fault.SqliteErrorCode is ReadOnly or InputOutput or Full;

    void LeaveDisk(SqliteException fault)
    {
        Log.Write($"Nothing can be written to {path}: {fault.Message}");
        var memory = new SqliteConnection("Data Source=:memory:");
        memory.Open();
        connection.BackupDatabase(memory);
        ForgetCommands();
        (leftFile, connection) = (connection, memory);
        nextReturn = Environment.TickCount64 + Patience;
        OnDiskFull?.Invoke();
    }

    void ReturnWhenDue()
    {
        if (leftFile is not null && Environment.TickCount64 >= nextReturn)
            ReturnToDisk();
    }
}

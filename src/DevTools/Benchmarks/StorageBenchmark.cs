/*
 * Writes the same event batches to a DocumentStore and to a plain SQLite table, and returns the
 * median time of each. Both files lie in a temporary folder that is deleted at the end. Each round
 * makes its batches first, saves them through the store, then inserts their finished JSON with one
 * reused command.
 */
namespace Quorvel.Pelliwick.DevTools.Benchmarks;

using Microsoft.Data.Sqlite;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Service.Model;

/// <summary>Measures what the database adds to the bare store: the same records, written one by one, in turns.</summary>
public static class StorageBenchmark
{
    const int Writes = 5000,
        Rounds = 7;

    /// <summary>Milliseconds for 5000 single writes, the median of several rounds.</summary>
    public static (double Database, double Bare) Run()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            // Store and connection are closed on leaving the try block, before the folder is
            // deleted. Without pooling, closing the connection really lets go of its file.
            using var store = new DocumentStore(Path.Combine(folder.FullName, "store"));
            using var connection = new SqliteConnection($"Data Source={Path.Combine(folder.FullName, "bare")};Pooling=False");
            connection.Open();
            // Gives the bare connection the store's journal setup, so that the comparison is fair.
            DocumentStore.SetJournal(connection);
            using var create = connection.CreateCommand();
            create.CommandText = "CREATE TABLE records (id PRIMARY KEY NOT NULL, record TEXT NOT NULL)";
            create.ExecuteNonQuery();
            using var insert = connection.CreateCommand();
            insert.CommandText = "INSERT INTO records (id, record) VALUES ($id, $record)";
            var id = insert.Parameters.Add("$id", SqliteType.Text);
            var record = insert.Parameters.Add("$record", SqliteType.Text);

            var times = Enumerable
                .Range(0, Rounds)
                .Select(_ =>
                {
                    // The list is filled before the clock starts. Every round needs new ids, as
                    // the table's primary key refuses one it already has.
                    var batches = Enumerable.Range(0, Writes).Select(NewBatch).ToList();
                    var database = Measure.Time(() =>
                    {
                        foreach (var batch in batches)
                            store.Save(typeof(QuorlyticsEventBatch), batch);
                    });
                    // Done outside both timings, so the bare figure holds no serialising.
                    var texts = batches.ConvertAll(batch => (batch.Id.ToString(), RecordJson.Write(batch)));
                    // No transaction is opened, so SQLite commits each insert by itself.
                    var bare = Measure.Time(() =>
                    {
                        foreach (var (key, text) in texts)
                        {
                            id.Value = key;
                            record.Value = text;
                            insert.ExecuteNonQuery();
                        }
                    });
                    return (database, bare);
                })
                .ToList();
            return (
                Measure.Median(times.ConvertAll(static time => time.database)),
                Measure.Median(times.ConvertAll(static time => time.bare))
            );
        }
        finally
        {
            folder.Delete(true);
        }
    }

    static QuorlyticsEventBatch NewBatch(int number) =>
        new([
            new("puzzle_complete", new() { ["world"] = "1", ["puzzle"] = $"{number}" }),
            new("letter_typed", new() { ["letter"] = "A" }),
        ]);
}

/*
 * Kills a writing process again and again and checks what its document store still holds.
 * WriteUntilKilled prints a number once both writes for it have returned; RunAndKill starts a
 * process on the store's file, ends it and returns the last number read. The test then opens the
 * same file itself, and that file carries over from one kill to the next.
 */
namespace Quorvel.Pelliwick.Tests.Storage;

using System.Diagnostics;
using System.Globalization;
using System.Threading;
using Quorvel.Pelliwick.DataMapper;

public sealed class KillTests
{
    const int Kills = 20,
        ListLength = 50;

    public sealed class Note
    {
        public int Id { get; set; }
        public string Text { get; set; } = "";
    }

    public sealed class Row
    {
        public int Id { get; set; }
        public int Edition { get; set; }
    }

    /// <summary>Tells the number of each write that has returned.</summary>
    internal static void WriteUntilKilled(string file)
    {
        using var store = new DocumentStore(file);
        // Resumes after the notes that survived, so ids run from 1 without gaps and the count
        // equals the highest number saved.
        for (var number = store.GetCollection<Note>().Count + 1; ; number++)
        {
            store.Save(typeof(Note), new Note { Id = number, Text = TextOf(number) });
            store.ReplaceAll(Enumerable.Range(1, ListLength).Select(id => new Row { Id = id, Edition = number }));
            Console.WriteLine(number);
        }
    }

    [Fact]
    public void What_was_written_outlives_a_killed_process_and_lists_stay_whole()
    {
        var folder = Directory.CreateTempSubdirectory();
        var file = Path.Combine(folder.FullName, "store");
        var random = new Random(5);
        for (var kill = 0; kill < Kills; kill++)
        {
            var acknowledged = RunAndKill(file, TimeSpan.FromMilliseconds(random.Next(40)));

            using var store = new DocumentStore(file);
            var notes = store.GetCollection<Note>().FindAll().ToList();
            Assert.InRange(notes.Count, acknowledged, int.MaxValue);
            Assert.All(notes, static note => Assert.Equal(TextOf(note.Id), note.Text));
            var rows = store.GetCollection<Row>().FindAll().ToList();
            Assert.Equal(ListLength, rows.Count);
            // All rows must share one edition. A kill between the two writes for 8 leaves 8 notes
            // but edition 7, hence a range rather than one value.
            Assert.InRange(Assert.Single(rows.Select(static row => row.Edition).Distinct()), acknowledged, notes.Count);
        }
        folder.Delete(true);
    }

    static int RunAndKill(string file, TimeSpan life)
    {
        using var writer = Process.Start(
            new ProcessStartInfo("dotnet", [typeof(KillTests).Assembly.Location, file]) { RedirectStandardOutput = true }
        )!;
        // Blocks until the first number arrives, so start-up time does not eat into the writer's
        // life and at least one full list exists.
        var last = writer.StandardOutput.ReadLine()!;
        Thread.Sleep(life);
        writer.Kill();
        // A line that the kill cut short tells of a smaller number, which is as true.
        while (writer.StandardOutput.ReadLine() is { Length: > 0 } line)
            last = line;
        writer.WaitForExit();
        return int.Parse(last, CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// 27 gives 27 times "b"; the remainder keeps lengths below 5000, so note sizes vary widely.
    /// </summary>
    static string TextOf(int number) => new((char)('a' + number % 26), number % 5000);
}

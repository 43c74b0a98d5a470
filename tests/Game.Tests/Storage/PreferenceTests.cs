/*
 * Checks that preferences and credentials survive on disk. Each test writes through one
 * PreferenceFile or CredentialFile and reads through a new one on the same folder, so that values
 * come from the files and not from the first object's memory. The folder has a random name and is
 * removed after each test.
 */
namespace Quorvel.Pelliwick.Tests.Storage;

using System.Text;
using Quorvel.Pelliwick.Storage;

public sealed class PreferenceTests : IDisposable
{
    readonly UserFolder folder = new(Path.Combine(Path.GetTempPath(), Path.GetRandomFileName()));

    public void Dispose() => Directory.Delete(folder.Path, true);

    [Fact]
    public void Values_come_back_as_they_were_once_flushed()
    {
        var store = new PreferenceFile(folder);
        store.SetInt("whole", int.MinValue);
        store.SetFloat("part", 0.1f);
        store.SetFloat("round", 2);
        store.SetString("text", "i7 \"ĳ\"\n");
        store.SetInt("gone", 1);
        store.DeleteKey("gone");
        store.Flush();
        store.SetInt("late", 1);

        // The new object sees what Flush wrote; "late" was set after it and must be missing.
        store = new(folder);
        Assert.Equal(int.MinValue, store.GetInt("whole", 0));
        Assert.Equal(0.1f, store.GetFloat("part", 0));
        Assert.Equal(2, store.GetFloat("round", 0));
        Assert.Equal("i7 \"ĳ\"\n", store.GetString("text", ""));
        Assert.Equal("none", store.GetString("whole", "none"));
        Assert.False(store.HasKey("gone") || store.HasKey("late"));
    }

    /// <summary>
    /// Empty, cut short, an array in place of an object, and a value without the leading letter
    /// that "i5" has.
    /// </summary>
    [Theory, InlineData(""), InlineData("{\"score\": \"i5"), InlineData("[]"), InlineData("{\"score\": \"5\"}")]
    public void A_damaged_file_gives_way_to_the_one_of_the_last_start(string damage)
    {
        for (var run = 1; run <= 3; run++)
        {
            var store = new PreferenceFile(folder);
            store.SetInt("score", run);
            store.Flush();
        }
        folder.Write("preferences.json", Encoding.UTF8.GetBytes(damage));
        // The overwritten file held the 3 of the last run, so a 2 shows that the values left by
        // the run before were used.
        Assert.Equal(2, new PreferenceFile(folder).GetInt("score", 0));
    }

    [Fact]
    public void Credentials_come_back_but_no_file_shows_them()
    {
        new CredentialFile(folder).Set("token", "Sesame");
        foreach (var file in Directory.GetFiles(folder.Path))
            Assert.DoesNotContain("Sesame", File.ReadAllText(file));
        Assert.Equal("Sesame", new CredentialFile(folder).Get("token"));

        // Without the key file the token reads as null instead of throwing, and DeleteAll still
        // leaves the folder empty.
        folder.Delete("credentials.key");
        Assert.Null(new CredentialFile(folder).Get("token"));
        new CredentialFile(folder).DeleteAll();
        Assert.Empty(Directory.GetFiles(folder.Path));
    }
}

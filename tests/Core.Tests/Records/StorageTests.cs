/*
 * Round-trips records through RecordJson.Write and Read to pin down what stored text may reveal,
 * what a missing or undecipherable member becomes, and which type names a record may carry. The
 * key comes from the static delegate RecordJson.SecretKey, which the first test replaces, so an
 * instance keeps the delegate it found and Dispose puts it back.
 */
namespace Quorvel.Pelliwick.Tests.Records;

using Quorvel.DataMapper.Interface;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain.BookLibrary;

public sealed class StorageTests : IDisposable
{
    readonly Func<byte[]> secretKey = RecordJson.SecretKey;

    public void Dispose() => RecordJson.SecretKey = secretKey;

    [Fact]
    public void A_credential_is_stored_unreadable_and_lost_with_its_key()
    {
        var token = Guid.NewGuid();
        RecordJson.SecretKey = () => new byte[32];
        var stored = RecordJson.Write(new Player { Token = token, Coins = 7 });
        Assert.DoesNotContain(token.ToString(), stored);
        Assert.Equal(token, RecordJson.Read<Player>(stored).Token);

        // As long as the first key but with other bytes, so the length can't be what makes the
        // token unreadable.
        var otherKey = Enumerable.Repeat((byte)1, 32).ToArray();
        RecordJson.SecretKey = () => otherKey;
        var loaded = RecordJson.Read<Player>(stored);
        Assert.Equal((Guid.Empty, 7), (loaded.Token, loaded.Coins));
        // AAAA is Base64 for three bytes, too few for a 16-byte Guid, and must read as empty
        // instead of throwing.
        Assert.Equal(Guid.Empty, RecordJson.Read<Player>("""{"Token":"AAAA"}""").Token);
    }

    [Fact]
    public void What_an_older_record_lacks_has_its_default()
    {
        var device = RecordJson.Read<Device>("""{"Music":false,"Gone":1}""");
        Assert.Equal((false, true), (device.Music, device.Sounds));
        Assert.NotEqual(Guid.Empty, device.Id);
    }

    [Fact]
    public void Only_records_of_the_program_stand_behind_an_interface()
    {
        var stored = RecordJson.Write(new BookLibraryConfig());
        Assert.Contains("\"_t\":\"BookConfig\"", stored);
        // The pattern includes the comma after the type name. If nothing followed the name,
        // Replace would change nothing, the record would load and the assertion would fail.
        Assert.ThrowsAny<Exception>(() =>
            RecordJson.Read<BookLibraryConfig>(stored.Replace("\"BookConfig\",", "\"System.Object\","))
        );
    }

    /// <summary>Collections are named by the record's class.</summary>
    [Fact]
    public void No_two_stored_records_share_a_name()
    {
        var records = typeof(Player)
            .Assembly.GetTypes()
            .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IRoot)));
        Assert.Empty(records.GroupBy(type => type.Name).Where(same => same.Count() > 1).Select(same => same.Key));
    }
}

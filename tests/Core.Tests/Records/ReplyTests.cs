/*
 * Feeds the samples of SampleReplies to their readers and checks that whatever comes out survives
 * being written and read by RecordJson. Samples that are read by hand are also tried with each key
 * removed, each value replaced and each character damaged. Places walks the parsed reply and
 * yields handles that change it in place, so a test must put the right value back before it moves
 * on. The constructor installs a fixed clock and key source, and Dispose restores the key source.
 */
namespace Quorvel.Pelliwick.Tests.Records;

using System.Collections;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Qson;

/// <summary>
/// What the server sends becomes records that can be stored or, when something in it is missing or wrong, nothing at all.
/// </summary>
public sealed class ReplyTests : IDisposable
{
    /// <summary>
    /// Covers the kinds of value a parsed reply can hold, with edge cases: 4,000,000,000 fits a
    /// long but not an int, and "7" is a number written as text.
    /// </summary>
    static readonly object?[] Wrong =
    [
        null,
        true,
        -1L,
        4_000_000_000L,
        0.5,
        double.MaxValue,
        "",
        "x",
        "7",
        new List<object?>(),
        new List<object?> { null },
        new Dictionary<string, object?>(),
    ];

    /// <summary>Every public value, credentials too.</summary>
    static readonly JsonSerializerOptions Open = new()
    {
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver
        {
            Modifiers =
            {
                type =>
                {
                    foreach (var property in type.Properties)
                    {
                        // Without its converter a secret property is written as its plain value,
                        // so a difference between the stored and the loaded secret shows up in the
                        // comparison.
                        if (property.AttributeProvider?.IsDefined(typeof(SecretAttribute), false) == true)
                            property.CustomConverter = null;
                    }
                },
            },
        },
    };

    /// <summary>
    /// Field initializers run before the constructor body, so this captures the earlier source
    /// before the constructor replaces it.
    /// </summary>
    readonly Func<byte[]> secretKey = RecordJson.SecretKey;

    public ReplyTests()
    {
        Qsonifier.Setup(new Qsonifier(new QsonConverter()));
        DateTimeProvider.UtcNowHandler = () => new(2026, 3, 29, 1, 30, 15, DateTimeKind.Utc);
        // Writing and reading a secret must use the same key, so the source returns equal bytes at
        // each call.
        RecordJson.SecretKey = () => new byte[32];
    }

    public void Dispose() => RecordJson.SecretKey = secretKey;

    public static TheoryData<string> All => [.. SampleReplies.All.Keys];

    /// <summary>
    /// Mapped samples are left out because their members may all be missing, which the refusal
    /// tests do not allow for.
    /// </summary>
    public static TheoryData<string> ReadByHand =>
        [.. SampleReplies.All.Where(reply => !reply.Value.Mapped).Select(reply => reply.Key)];

    [Theory]
    [MemberData(nameof(All))]
    public void Becomes_records_that_are_stored_and_read_back(string name)
    {
        var reply = SampleReplies.All[name];
        CheckStored(reply.Read(Parse(reply)));
    }

    [Theory]
    [MemberData(nameof(ReadByHand))]
    public void Is_refused_without_a_key_that_it_needs(string name)
    {
        var reply = SampleReplies.All[name];
        var json = Parse(reply);
        // Items of lists are skipped, since only members of an object have a key that can be
        // missing.
        foreach (var place in Places(json, []).Where(place => place.Container is IDictionary))
        {
            var value = place.Value;
            ((IDictionary)place.Container).Remove(place.Key);
            var fault = Record.Exception(() => reply.Read(json));
            // Optional holds bare key names, so a name is excused wherever it occurs in the reply.
            // Any other removal must raise a fault whose message names the key.
            if (reply.Optional.Contains(place.Key))
                Assert.Null(fault);
            else
                Assert.True(
                    fault?.Message.Contains((string)place.Key),
                    $"without {place}: {fault?.Message ?? "read all the same"}"
                );
            // Puts the key back before the iteration resumes, because Places then reads this value
            // to go deeper.
            place.Value = value;
        }
    }

    [Theory]
    [MemberData(nameof(ReadByHand))]
    public void Is_read_whole_or_refused_by_name_when_a_value_is_wrong(string name)
    {
        var reply = SampleReplies.All[name];
        var json = Parse(reply);
        foreach (var place in Places(json, []))
        {
            var right = place.Value;
            foreach (var wrong in Wrong)
            {
                place.Value = wrong;
                // Emptied for each wrong value, so that after a refusal no records of an earlier
                // attempt are checked again.
                object[] records = [];
                var fault = Record.Exception(() => records = reply.Read(json));
                // A wrong value may be acceptable, may lack a key looked up inside it, or must be
                // refused with a message that names some step on its path.
                Assert.True(
                    fault is null or KeyNotFoundException || place.Path.Any(fault.Message.Contains),
                    $"{place} = {JsonText.Write(wrong)}: {fault}"
                );
                CheckStored(records);
            }
            place.Value = right;
        }
    }

    [Theory]
    [MemberData(nameof(ReadByHand))]
    public void Does_no_harm_as_a_damaged_text(string name)
    {
        const string Debris = "\"{}[],:0-e\\";
        var reply = SampleReplies.All[name];
        for (var i = 0; i < reply.Json.Length; i++)
        {
            // Tries the text cut off before position i, then with character i replaced. Debris has
            // 11 characters used in turn, so position 12 gets the one at index 1, an opening
            // brace.
            foreach (
                var damaged in new[] { reply.Json[..i], reply.Json.Remove(i, 1).Insert(i, Debris[i % Debris.Length].ToString()) }
            )
            {
                if (JsonText.Read(damaged) is not Dictionary<string, object?> json)
                    continue;
                object[] records = [];
                // Any exception counts as a refusal here; only records that are actually returned
                // have to pass the storage check.
                Record.Exception(() => records = reply.Read(json));
                CheckStored(records);
            }
        }
    }

    static Dictionary<string, object?> Parse(Reply reply) => (Dictionary<string, object?>)JsonText.Read(reply.Json)!;

    static void CheckStored(object[] records)
    {
        foreach (var record in records)
        {
            // The record's type is known only at run time, so the generic Read is closed over it
            // by reflection.
            var read = typeof(RecordJson).GetMethod(nameof(RecordJson.Read))!.MakeGenericMethod(record.GetType());
            var loaded = read.Invoke(null, [RecordJson.Write(record)])!;
            Assert.Equal(JsonSerializer.Serialize(record, Open), JsonSerializer.Serialize(loaded, Open));
        }
    }

    /// <summary>Every value inside, however deep.</summary>
    static IEnumerable<Place> Places(object? json, string[] path)
    {
        // Keys are copied into a list first, so the caller can remove and restore members while
        // the walk goes on.
        var keys = json switch
        {
            Dictionary<string, object?> members => members.Keys.ToList<object>(),
            List<object?> items => Enumerable.Range(0, items.Count).Cast<object>().ToList(),
            _ => [],
        };
        foreach (var key in keys)
        {
            var place = new Place(json!, key, [.. path, key.ToString()!]);
            yield return place;
            foreach (var inside in Places(place.Value, place.Path))
                yield return inside;
        }
    }

    /// <summary>
    /// Refers to a slot in its container instead of holding a copy, so setting Value changes the
    /// reply that is read next.
    /// </summary>
    sealed record Place(object Container, object Key, string[] Path)
    {
        public object? Value
        {
            get => Container is IDictionary members ? members[Key] : ((IList)Container)[(int)Key];
            set
            {
                if (Container is IDictionary members)
                    members[Key] = value;
                else
                    ((IList)Container)[(int)Key] = value;
            }
        }

        /// <summary>
        /// Gives failures a readable path, with list positions as numbers, such as "Cifras.0.Dica".
        /// </summary>
        public override string ToString() => string.Join('.', Path);
    }
}

/*
 * Passes typed values on to a WebForm, whose bytes become the body. Each AddField overload picks
 * or prepares a type that the form takes, then runs the call through Add, which returns this
 * object for chaining. Only the bytes can be read back; QueryString and Data throw
 * NotImplementedException.
 */
namespace Quorvel.Pelliwick.Service.Util.Http;

using System.Globalization;
using Quorvel.Pelliwick.Service.Util.Interface.Http;

/// <summary>A body in the form that web pages send.</summary>
public sealed class HttpDataForm : IHttpData
{
    readonly WebForm form = new();

    public byte[] DataAsBytes => form.Data;

    public string QueryString => throw new NotImplementedException();

    public IReadOnlyDictionary<string, object?> Data => throw new NotImplementedException();

    public IHttpData AddField(string fieldName, string? val) => Add(() => form.AddField(fieldName, val));

    public IHttpData AddField(string fieldName, int val) => Add(() => form.AddField(fieldName, val));

    public IHttpData AddField(string fieldName, Guid val) => Add(() => form.AddField(fieldName, val));

    public IHttpData AddField(string fieldName, Enum val) =>
        Add(() => form.AddField(fieldName, Convert.ToInt32(val, CultureInfo.InvariantCulture)));

    public IHttpData AddField(string fieldName, IList<string> val) => Add(() => form.AddField(fieldName, val));

    public IHttpData AddField(string fieldName, IList<int> val) => Add(() => form.AddField(fieldName, val));

    public IHttpData AddField(string fieldName, IList<Guid> val) => Add(() => form.AddField(fieldName, val));

    /// <summary>
    /// The copy is needed because IDictionary&lt;string, string&gt; is not the non-generic
    /// IDictionary that the name[key] overload takes. Without it the value would go in as a plain
    /// sequence of pairs under name[0], name[1].
    /// </summary>
    public IHttpData AddField(string fieldName, IDictionary<string, string> val) =>
        Add(() => form.AddField(fieldName, new Dictionary<string, string>(val)));

    public IHttpData AddField(string fieldName, IDictionary<string, object?> val) =>
        Add(() => form.AddField(fieldName, new Dictionary<string, object?>(val)));

    public IHttpData AddField(string fieldName, IList<object?> val) => Add(() => form.AddField(fieldName, val));

    /// <summary>
    /// The round-trip format keeps the offset and all seven fractional digits.
    /// </summary>
    public IHttpData AddField(string fieldName, DateTimeOffset val) =>
        Add(() => form.AddField(fieldName, val.ToString("o", CultureInfo.InvariantCulture)));

    /// <summary>
    /// TimeSpan's default format ignores the culture: ninety minutes give 01:30:00.
    /// </summary>
    public IHttpData AddField(string fieldName, TimeSpan val) => Add(() => form.AddField(fieldName, val.ToString()));

    HttpDataForm Add(Action add)
    {
        add();
        return this;
    }
}

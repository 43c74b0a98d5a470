/*
 * Collects named values in a dictionary and turns them into one JSON object, either as UTF-8 bytes
 * for a body or escaped for a query string. Each AddField overload converts its value where
 * needed, stores it through Add and returns the same object, so calls can be chained. Lists and
 * maps are kept by reference, so a change to them before the JSON is built shows in it.
 */
namespace Quorvel.Pelliwick.Service.Util.Http;

using System.Globalization;
using System.Text;
using Quorvel.Pelliwick.Service.Util.Interface.Http;
using Quorvel.Qson.Interface;

/// <summary>A body of one JSON object. Whole numbers travel as texts of digits.</summary>
public sealed class HttpData : IHttpData
{
    readonly Dictionary<string, object?> fields = [];

    public IReadOnlyDictionary<string, object?> Data => fields;

    public string QueryString => "?json=" + Uri.EscapeDataString(Json);

    public byte[] DataAsBytes => Encoding.UTF8.GetBytes(Json);

    /// <summary>
    /// Built anew on each read, so fields added after one read appear in the next.
    /// </summary>
    string Json => Qson.FromObjectThenUnparse(fields, persistTypes: false);

    public IHttpData AddField(string fieldName, string? val) => Add(fieldName, val);

    public IHttpData AddField(string fieldName, int val) => Add(fieldName, val.ToString(CultureInfo.InvariantCulture));

    public IHttpData AddField(string fieldName, Guid val) => Add(fieldName, val.ToString());

    /// <summary>
    /// Stored as a number, unlike the int overload's text; a value beyond Int32 throws
    /// OverflowException.
    /// </summary>
    public IHttpData AddField(string fieldName, Enum val) => Add(fieldName, Convert.ToInt32(val, CultureInfo.InvariantCulture));

    public IHttpData AddField(string fieldName, IList<string> val) => Add(fieldName, val);

    public IHttpData AddField(string fieldName, IList<int> val) => Add(fieldName, val);

    public IHttpData AddField(string fieldName, IList<Guid> val) => Add(fieldName, val);

    public IHttpData AddField(string fieldName, IDictionary<string, string> val) => Add(fieldName, val);

    public IHttpData AddField(string fieldName, IDictionary<string, object?> val) => Add(fieldName, val);

    public IHttpData AddField(string fieldName, IList<object?> val) => Add(fieldName, val);

    public IHttpData AddField(string fieldName, DateTimeOffset val) => Add(fieldName, val);

    public IHttpData AddField(string fieldName, TimeSpan val) => Add(fieldName, val);

    HttpData Add(string name, object? value)
    {
        // A name can be added once: a second time throws ArgumentException.
        fields.Add(name, value);
        return this;
    }
}

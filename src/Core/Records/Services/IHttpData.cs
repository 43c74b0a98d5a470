/*
 * Collects the named fields of a request and offers them as a query string, a dictionary or bytes.
 */
namespace Quorvel.Pelliwick.Service.Util.Interface.Http;

/// <summary>The body of a request.</summary>
public interface IHttpData
{
    string QueryString { get; }
    IReadOnlyDictionary<string, object?> Data { get; }
    byte[] DataAsBytes { get; }
    /// <summary>
    /// AddField returns an IHttpData, so calls can be chained; go on with the returned object. The
    /// overload follows the value's static type, and only this one takes a null value by its
    /// signature.
    /// </summary>
    IHttpData AddField(string fieldName, string? val);
    IHttpData AddField(string fieldName, int val);
    IHttpData AddField(string fieldName, Guid val);
    IHttpData AddField(string fieldName, Enum val);
    IHttpData AddField(string fieldName, IList<string> val);
    IHttpData AddField(string fieldName, IList<int> val);
    IHttpData AddField(string fieldName, IList<Guid> val);
    IHttpData AddField(string fieldName, IDictionary<string, string> val);
    IHttpData AddField(string fieldName, IDictionary<string, object?> val);
    IHttpData AddField(string fieldName, IList<object?> val);
    IHttpData AddField(string fieldName, DateTimeOffset val);
    IHttpData AddField(string fieldName, TimeSpan val);
}

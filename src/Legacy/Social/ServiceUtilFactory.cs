/*
 * Hands out the factories for HTTP data and Facebook users.
 */
namespace Quorvel.Service.Util;

using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Pelliwick.Service.Util.Interface.Http;
using Quorvel.Service.Util.Interface;

public sealed class ServiceUtilFactory : IServiceUtilFactory
{
    public IHttpDataFactory HttpData { get; } = new HttpDataFactory();

    /// <summary>
    /// Can be replaced, unlike HttpData; FacebookManager reads it at each answer, so a replacement
    /// counts from then on.
    /// </summary>
    public IFacebookUserFactory FacebookUserFactory { get; set; } = new FacebookUserFactory();
}

public sealed class HttpDataFactory : IHttpDataFactory
{
    public IHttpData Create() => new HttpData();
}

namespace Quorvel.Service.Interface;

/// <summary>A route of the server, and the number that names it in support codes.</summary>
public interface IApiEndpoint
{
    string Url { get; }
    int Code { get; }
}

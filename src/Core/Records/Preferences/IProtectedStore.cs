namespace Quorvel.Pelliwick.Service.Util.Interface;

/// <summary>Where credentials lie: out of reach of other users, and not readable in a copied file.</summary>
public interface IProtectedStore
{
    string? Get(string key);
    void Set(string key, string value);
    void DeleteAll();
}

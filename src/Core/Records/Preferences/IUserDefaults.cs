namespace Quorvel.Pelliwick.Service.Util.Interface;

/// <summary>The dates among the preferences, in UTC.</summary>
public interface IUserDefaults
{
    DateTime GetDateTime(string key);
    void Save(string key, DateTime date);
    void Delete(string key);
}

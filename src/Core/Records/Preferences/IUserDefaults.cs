namespace Quorvel.Pelliwick.Service.Util.Interface;

using System;

/// <summary>The dates among the preferences, in UTC.</summary>
public interface IUserDefaults
{
    DateTime GetDateTime(string key);
    void Save(string key, DateTime date);
    void Delete(string key);
}

/*
 * Hands date preferences to the static UserDefaultsService behind an interface, and turns what it
 * reads into UTC.
 */
namespace Quorvel.Pelliwick.Service.Util;

using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.Service.Util.Interface;

public sealed class UserDefaults : IUserDefaults
{
    public DateTime GetDateTime(string key)
    {
        var date = UserDefaultsService.GetDateTime(key);
        // The minimum date stands for "nothing stored" and skips the conversion: west of Greenwich
        // it would move by some hours and no longer equal DateTime.MinValue.
        return date == DateTime.MinValue ? date : date.ToUniversalTime();
    }

    public void Save(string key, DateTime date) => UserDefaultsService.SaveNow(key, date);

    public void Delete(string key) => UserDefaultsService.DeleteKey(key);
}

namespace Quorvel.Pelliwick.Service.Util;

using System.Runtime.CompilerServices;
using Quorvel.Logging;
using Quorvel.Service;
using Quorvel.Service.Interface;

public static class ServiceResponseHelper
{
    public static IServiceResponse<T> ToServiceResponse<T>(this IServiceSupportCode supportCode, T value) =>
        new ServiceResponse<T>(value, supportCode);

    /// <summary>
    /// Takes the records of an answer over. One that cannot be read counts as a failed answer: it is logged and false comes back,
    /// so that whoever waits is always called. Call back after this, not within it.
    /// </summary>
    public static bool TryTake(string owner, Action take, [CallerMemberName] string method = "")
    {
        try
        {
            take();
            return true;
        }
        catch (Exception fault)
        {
            Log.E(owner, fault, method: method);
            return false;
        }
    }
}

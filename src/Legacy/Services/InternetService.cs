namespace Quorvel.Service;

using Quorvel.Service.Interface;
using Quorvel.Service.Util.Interface;
using Quorvel.Thread;

/// <summary>Looks again and again whether the internet can be reached, the more seldom the longer it cannot.</summary>
public sealed class InternetService(ServiceUtils serviceUtils) : BaseService(serviceUtils), IInternetService, IInternetStatusUtil
{
    public const double InitialRetryDelay = 10;
    public const int RetryStep = 2;

    volatile InternetState state = InternetState.Ok;

    public InternetState InternetState => state;

    /// <summary>How often an answer has come, or none.</summary>
    public int NumberChecks { get; private set; }

    /// <summary>Seconds until the next look.</summary>
    public double RetryDelay { get; private set; }

    public void BootPreConsent()
    {
        CheckLater();
        ApiCaller.SetInternetStatusUtil(this);
    }

    public bool HasInternet() => state == InternetState.Ok;

    public bool InternetStatus() => HasInternet();

    void CheckLater() =>
        ThreadPool.Run(TimeSpan.FromSeconds(RetryDelay), () => HttpCaller.Get204((ok, _) => Answered(ok), silent: true));

    void Answered(bool ok)
    {
        state = ok ? InternetState.Ok : InternetState.NotOk;
        NumberChecks++;
        RetryDelay =
            ok ? InitialRetryDelay
            : RetryDelay is 0 or InitialRetryDelay ? 1
            : RetryDelay * RetryStep;
        CheckLater();
    }
}

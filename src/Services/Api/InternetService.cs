namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Service.Util.Http;

/// <summary>Knows whether the internet can be reached. Once it could not, it looks again every few seconds.</summary>
public sealed class InternetService : Component
{
    const int MostTries = 30;
    const double SecondsBetweenTries = 5;

    static readonly Kept<InternetService> instance = new();

    public enum InternetState
    {
        OK,
        NOT_OK,
        TIMED_OUT,
    }

    public sealed class InternetStatusChangedEventArgs(InternetState state) : EventArgs
    {
        public InternetState State { get; } = state;
    }

    public event EventHandler<InternetStatusChangedEventArgs>? OnInternetStatusChanged;

    public static InternetService Instance => instance.Value;

    public bool CheckingInternet { get; private set; }

    public InternetState State
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            OnInternetStatusChanged?.Invoke(this, new(value));
        }
    }

    public bool HasInternet() => State == InternetState.OK;

    protected override void Created()
    {
        if (Instance is { Exists: true })
            Destroy();
        else
            instance.Value = this;
    }

    public void StartCheckInternetRoutine()
    {
        if (State == InternetState.OK)
            State = InternetState.NOT_OK;
        if (CheckingInternet)
            return;
        CheckingInternet = true;
        Run(CheckUntilItAnswers(GetInternetCheckUrl()));
    }

    /// <summary>Whoever had an answer knows that the outage is over.</summary>
    public void EndOutage() => State = InternetState.OK;

    /// <summary>Looks once, and goes on looking when nothing answers.</summary>
    public void CheckInternetNow(Action<bool>? callback) => Web.Send(Probe(GetInternetCheckUrl()), answer =>
        {
            if (answer.Ok)
                EndOutage();
            else
                StartCheckInternetRoutine();
            callback?.Invoke(answer.Ok);
        });

    /// <summary>The game's own server answers where no other address is set: it can be there without any internet.</summary>
    public static string GetInternetCheckUrl()
    {
        using var session = new Session();
        return new GlobalSettingsRepository(session).Get()?.InternetCheckUrl is { Length: > 0 } url
            ? url
            : new Uri(new Uri(BaseService.SERVER), "/generate_204").ToString();
    }

    IEnumerator<Wait> CheckUntilItAnswers(string url)
    {
        for (var tries = 1; State != InternetState.OK; tries++)
        {
            var answer = Web.Send(Probe(url));
            yield return Wait.For(answer);
            if (answer.Result.Ok)
            {
                EndOutage();
                break;
            }
            yield return Wait.Seconds(SecondsBetweenTries);
            // Nobody counts on it any more, but it may come back after hours.
            if (tries == MostTries && State != InternetState.OK)
                State = InternetState.TIMED_OUT;
        }
        CheckingInternet = false;
    }

    static WebRequest Probe(string url) => new(url) { Timeout = WebRequest.ConnectSeconds };
}

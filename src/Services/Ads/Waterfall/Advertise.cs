/*
 * Holds what all formats share about one advertisement: the request, its time limit and the way
 * news reaches it. The constructor subscribes to the network, and the derived class then calls
 * Load once its own fields are set. Hear picks out the news for this unit and hands it to Take,
 * where the derived class acts on it. Dispose must be called at the end, or the object goes on
 * hearing.
 */
namespace Quorvel.Pelliwick.Util.Ad;

using Quorvel.Pelliwick.Util.Ad.Interface;

/// <summary>One advertisement, from the request to its end. It begins to load when it is made.</summary>
public abstract class Advertise : IDisposable
{
    readonly AdType format;
    /// <summary>
    /// Null when the unit has no time limit, that is, a Timeout below 1.
    /// </summary>
    Routine? timeout;

    protected Advertise(AdUnit adUnit, AdType format)
    {
        AdUnit = adUnit;
        this.format = format;
        Network.Told += Hear;
    }

    public AdUnit AdUnit { get; }
    public Guid InstanceId { get; } = Guid.NewGuid();
    public AdPlacement AdPlacement { get; set; }
    public bool Playing { get; protected set; }

    /// <summary>Shown, or failed to show; it is never ready again.</summary>
    public bool Used { get; protected set; }

    public bool TimedOut { get; protected set; }
    protected bool Loading { get; set; }

    protected static IAdNetwork Network => AdService.Network;

    protected DateTime LoadStartTime { get; private set; }

    public virtual bool IsReady() => Network.IsReady(format, AdUnit.Value);

    public bool IsPlaying() => Playing;

    public bool IsLoading() => Loading;

    public void Show(AdPlacement adPlacement)
    {
        // Set first, because Show reads it for the network and the closing event reads it again
        // later.
        AdPlacement = adPlacement;
        Show();
    }

    public virtual void Show() => Network.Show(format, AdUnit.Value, AdPlacement.ToDescriptionString());

    public void Dispose()
    {
        CancelTimeoutTimer();
        Network.Told -= Hear;
    }

    protected void Load()
    {
        LoadStartTime = DateTimeProvider.UtcNow;
        // The state and the timer are in place before the request goes out, so that any answer
        // finds them.
        Loading = true;
        if (AdUnit.Timeout >= 1)
            timeout = InternetService.Instance.RunDelayed(AdUnit.Timeout, DidTimeout);
        Network.Load(format, AdUnit.Value);
    }

    /// <summary>
    /// Loading stays true here; whether a late answer still counts is left to the derived class.
    /// </summary>
    protected virtual void DidTimeout()
    {
        TimedOut = true;
        EndLoading();
    }

    protected void EndLoading()
    {
        // An answer after the timeout measures again: with a limit of 5 seconds and an answer
        // after 8, LoadTime is first about 5 and then about 8.
        AdUnit.LoadTime = DateTimeProvider.UtcNow - LoadStartTime;
        CancelTimeoutTimer();
    }

    protected abstract void Take(AdNews news);

    void CancelTimeoutTimer() => timeout?.Stop();

    void Hear(AdNews news)
    {
        // News is matched by format and unit, not by InstanceId, so two living advertisements of
        // the same unit would both take it.
        if (news.Format != format || news.Unit != AdUnit.Value)
            return;
        AdUnit.SetMediationAdapterClassName(news.Network);
        // Stored before Take, so that a listener told of the revenue can read it from the unit.
        if (news.Event == AdEvent.RevenuePaid)
            AdUnit.Revenue = news.Revenue;
        Take(news);
    }
}

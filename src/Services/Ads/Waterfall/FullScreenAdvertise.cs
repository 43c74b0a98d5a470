namespace Quorvel.Pelliwick.Util.Ad;

using Quorvel.Pelliwick.Util.Ad.Interface;

/// <summary>An advertisement that takes the whole window, once.</summary>
public abstract class FullScreenAdvertise : Advertise
{
    bool willShow;
    DateTime adShowStartTime;

    protected FullScreenAdvertise(AdUnit adUnit, AdType format)
        : base(adUnit, format) => Load();

    public override bool IsReady() => !Used && (willShow || base.IsReady());

    public override void Show()
    {
        willShow = true;
        adShowStartTime = DateTimeProvider.UtcNow;
        base.Show();
    }

    protected abstract void Raise(AdNews news);

    protected override void DidTimeout()
    {
        base.DidTimeout();
        Loading = false;
        Raise(new(AdType.UNKNOWN, AdUnit.Value, AdEvent.LoadFailed));
    }

    protected sealed override void Take(AdNews news)
    {
        switch (news.Event)
        {
            case AdEvent.Loaded or AdEvent.LoadFailed:
                // Whoever was late is no longer waited for.
                if (TimedOut)
                    return;
                EndLoading();
                Loading = false;
                break;
            case AdEvent.Displayed or AdEvent.DisplayFailed:
                willShow = false;
                Playing = news.Event == AdEvent.Displayed;
                Used = true;
                break;
            case AdEvent.Hidden:
                AdUnit.ScreenDurationTime = DateTimeProvider.UtcNow - adShowStartTime;
                Playing = false;
                break;
        }
        Raise(news);
    }
}

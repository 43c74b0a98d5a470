/*
 * Adds the reward to the full-screen ad. Raise takes the Rewarded event for itself and leaves the
 * rest to the base class.
 */
namespace Quorvel.Pelliwick.Util.Ad;

using Quorvel.Pelliwick.Util.Ad.Interface;

public interface IRewardedListener : IFullScreenListener<Rewarded>
{
    void OnAdRewarded(Rewarded rewarded, string type, double amount);
}

/// <summary>A video that earns something when it is watched.</summary>
public sealed class Rewarded : FullScreenAdvertise<Rewarded>
{
    /// <summary>
    /// The base keeps the same object under an interface without OnAdRewarded, hence this second
    /// reference.
    /// </summary>
    readonly IRewardedListener listener;

    Rewarded(AdUnit adUnit, IRewardedListener listener)
        : base(adUnit, AdType.REWARDED, listener) => this.listener = listener;

    public bool Watched { get; private set; }

    /// <summary>Null when nobody here can deliver it.</summary>
    public static Rewarded? Create(AdUnit adUnit, IRewardedListener listener) =>
        adUnit.Server == Cascata.Server ? new(adUnit, listener) : null;

    protected override void Raise(AdNews news)
    {
        if (news.Event == AdEvent.Rewarded)
        {
            // Set before the callback, so the listener already sees the ad as watched.
            Watched = true;
            listener.OnAdRewarded(this, news.Reward, news.Amount);
        }
        else
        {
            base.Raise(news);
        }
    }
}

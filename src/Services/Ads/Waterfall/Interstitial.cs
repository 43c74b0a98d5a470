namespace Quorvel.Pelliwick.Util.Ad;

public interface IInterstitialListener : IFullScreenListener<Interstitial>;

/// <summary>Comes between two screens.</summary>
public sealed class Interstitial : FullScreenAdvertise<Interstitial>
{
    Interstitial(AdUnit adUnit, IInterstitialListener listener)
        : base(adUnit, AdType.INTERSTITIAL, listener) { }

    /// <summary>Null when nobody here can deliver it.</summary>
    public static Interstitial? Create(AdUnit adUnit, IInterstitialListener listener) =>
        adUnit.Server == Cascata.Server ? new(adUnit, listener) : null;
}

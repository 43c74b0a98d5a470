namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Service.Interface;

/// <summary>What the request operations need of the application around them.</summary>
public interface IApplicationRoot : IServiceProvider
{
    /// <summary>Whether the device is better served with small pictures of the worlds.</summary>
    bool ShouldUseLowQualityMaps { get; }

    /// <summary>Leaves the social network and deletes the game saved with the games services; waits for neither.</summary>
    void SignOut();

    /// <summary>Forgets that the player has accepted the terms.</summary>
    void ForgetConsent();

    void Restart();

    /// <summary>Silences the music and tells the screen before an advertisement takes the window.</summary>
    void PreShowAd();

    void PostShowAd();
}

namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;

/// <summary>What the services need of the application around them, which they do not know.</summary>
public interface IApplicationRoot : IServiceProvider
{
    /// <summary>Whether the device is better served with small pictures of the worlds.</summary>
    bool ShouldUseLowQualityMaps { get; }

    /// <summary>For what goes on whichever screen is open.</summary>
    Component Host { get; }

    /// <summary>Leaves the social network and deletes the game saved with the games services; waits for neither.</summary>
    void SignOut();

    /// <summary>Forgets that the player has accepted the terms.</summary>
    void ForgetConsent();

    void Restart();

    /// <summary>Silences the music and tells the screen before an advertisement takes the window.</summary>
    void PreShowAd();

    void PostShowAd();

    /// <summary>Tells of an achievement over the open screen, if there is one.</summary>
    void ShowAchievement(Achievement achievement) { }

    /// <summary>Says that there is no internet. Closing it changes nothing.</summary>
    void ShowNoInternet(string errorCode) { }

    /// <summary>Tells the player something, as soon as there is a screen.</summary>
    /// <param name="what">The beginning of the keys of title and text.</param>
    /// <param name="name">Whom the text speaks of.</param>
    void Tell(string what, string? name = null) { }

    /// <summary>Claims what the player gets for having come through an invitation, and shows it.</summary>
    void ShowInvitationReward() { }

    /// <summary>Opens a window in which the player hands a text on.</summary>
    void Show(ShareWindow window) { }

    /// <summary>Lets the player use the screen again while a question is open.</summary>
    void HideOverlay() { }
}

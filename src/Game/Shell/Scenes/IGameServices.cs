namespace Quorvel.Pelliwick.Controller;

using Quorvel.Pelliwick.Injection;

/// <summary>All that lies below the screens, as far as the root deals with it.</summary>
public interface IGameServices
{
    /// <summary>Fills the container, at start and again at each restart.</summary>
    void Install(InstancesContainer container);

    /// <summary>Runs once, before the first screen is opened.</summary>
    void Start();

    /// <summary>The player is back. Runs at start too, after <see cref="Start"/>.</summary>
    void Resume() { }

    void Pause() { }

    /// <summary>Follows a link that was opened while the game runs.</summary>
    void Open(Uri link) { }

    /// <summary>Lets the next <see cref="Resume"/> ask the server for nothing new.</summary>
    void SkipNextRefresh() { }

    /// <summary>Lets the next <see cref="Resume"/> ask for everything, however soon it comes.</summary>
    void ForgetLastRefresh() { }

    /// <summary>What the first screen is opened with after a restart.</summary>
    GameManager.SceneData Relaunch();

    /// <summary>Leaves the social network and deletes the game saved with the games services; waits for neither.</summary>
    void SignOut();

    /// <summary>Forgets that the player has accepted the terms.</summary>
    void ForgetConsent();
}

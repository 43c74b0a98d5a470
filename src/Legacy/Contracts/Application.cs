namespace Quorvel.Service.Interface;

using System.Runtime.CompilerServices;

/// <summary>The program around the services. It is called on the main thread.</summary>
public interface IApplication
{
    /// <summary>A text for the player came with an answer.</summary>
    void OnMessageReceived(string message);

    void OnNeedToUpdateApp();
    void ResetApp();
    void OpenUrl(string url);

    /// <summary>Goes on in the background until the key is given back.</summary>
    ISkipPauseKey SkipPause(
        [CallerMemberName] string callerName = "",
        [CallerFilePath] string filePath = "",
        [CallerLineNumber] int lineNumber = 0
    );

    void SkipPauseOnce(
        [CallerMemberName] string callerName = "",
        [CallerFilePath] string filePath = "",
        [CallerLineNumber] int lineNumber = 0
    );

    /// <summary>The server does not know the player's token.</summary>
    void InvalidPlayer();

    void AppInMaintenance();
}

public interface ISkipPauseKey
{
    void Unskip();
}

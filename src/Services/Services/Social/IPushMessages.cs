namespace Quorvel.Pelliwick.Service.Interface;

/// <summary>Messages that reach the device while the game is closed.</summary>
public interface IPushMessages
{
    void Register(Action<string> onTokenReceived, Action<IReadOnlyDictionary<string, string>?> onMessageReceived);
}

namespace Quorvel.Pelliwick.Service.Interface;

/// <summary>Takes events once the player has agreed to it.</summary>
public interface IEventSink
{
    /// <summary>Whether it still gets ready, and keeps events for later.</summary>
    bool Initializing => false;

    void Initialize(Guid? playerId);

    void LogEvent(string name, Dictionary<string, string> parameters);
}

namespace Quorvel.Pelliwick.Service.Interface;

/// <summary>
/// The player's account with the maker of the device, which keeps saved games. Every question is answered, in a later frame.
/// </summary>
public interface IGamesAccount
{
    const string Cancelled = "Authentication canceled";

    bool IsSupported { get; }

    /// <summary>Calls back with success, or else with the reason.</summary>
    void Authenticate(Action<bool, string> onResult);

    void SignOut();

    /// <summary>The saved game, also a new one; null when it cannot be opened.</summary>
    void Open(string name, Action<ISavedGame?> onResult);
}

public interface ISavedGame
{
    /// <summary>Null when it cannot be read; nothing is in a new one.</summary>
    void Read(Action<byte[]?> onResult);

    void Commit(byte[] content, Action<bool> onResult);
    void Delete();
}

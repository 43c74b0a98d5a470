namespace Quorvel.Pelliwick.Domain.Keyboard;

/// <summary>A key of the keyboard on the screen, and what it gives when held down.</summary>
public sealed class KeyboardKey(string mainKey = "", string alternateKey = "")
{
    public string MainKey { get; set; } = mainKey;
    public string AlternateKey { get; set; } = alternateKey;
}

namespace Quorvel.Pelliwick.Controller.Keyboard;

using Quorvel.Pelliwick.Domain.Keyboard;

/// <summary>The faces of the letter keys, in the order of the keys.</summary>
public sealed class KeyboardAlphabet(IEnumerable<string> letters)
{
    public IReadOnlyList<KeyboardKey> Alphabet { get; } = [.. letters.Select(static letter => new KeyboardKey(letter))];
}

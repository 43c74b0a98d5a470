namespace Quorvel.Pelliwick.Controller.Keyboard;

/// <summary>What the keyboard asks of the player's settings.</summary>
public static class KeyboardFacts
{
    /// <summary>"fr" or "en": the layout that a French player prefers.</summary>
    public static Func<string> PreferredLayout { get; set; } = static () => "fr";

    /// <summary>How many keys a Korean answer gets, 6 or 12.</summary>
    public static Func<int> KoreanKeys { get; set; } = static () => AnswerKeys.Most;
}

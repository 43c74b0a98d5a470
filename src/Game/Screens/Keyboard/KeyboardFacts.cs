namespace Quorvel.Pelliwick.Controller.Keyboard;

/// <summary>What the keyboard asks of the player's settings.</summary>
public static class KeyboardFacts
{
    static readonly Kept<Func<string>> preferredLayout = new(static () => static () => "fr");
    static readonly Kept<Func<int>> koreanKeys = new(static () => static () => AnswerKeys.Most);

    /// <summary>"fr" or "en": the layout that a French player prefers.</summary>
    public static ref Func<string> PreferredLayout => ref preferredLayout.Value;

    /// <summary>How many keys a Korean answer gets, 6 or 12.</summary>
    public static ref Func<int> KoreanKeys => ref koreanKeys.Value;
}

namespace Quorvel.Pelliwick.Controller.Keyboard;

using Quorvel.Pelliwick.Domain.Keyboard;

/// <summary>A letter; some have a second one that a long press brings.</summary>
public sealed class DefaultKeyboardKeyController : KeyboardKeyController
{
    bool usingAlternate;

    public required KeyFace Looks { get; init; }

    /// <summary>Shows the touched letter above the finger, on phones.</summary>
    public Element? Zoom { get; init; }

    public Label? ZoomText { get; init; }

    protected override bool HasLongPress => !string.IsNullOrEmpty(Key?.AlternateKey);

    protected override string Face => usingAlternate ? Key!.AlternateKey : Key!.MainKey;

    public override void SetKeyLetter(KeyboardKey letter)
    {
        if (KeyType != KeyType.LETTER)
            throw new InvalidOperationException("cant change letter of this keyboard key");
        Key = letter;
        if (letter.MainKey == "Ь")
            letter.AlternateKey = "Ъ";
        ShowFace();
    }

    public override bool ShouldShowForAnagram(string anagram) =>
        Key is not null
        && (anagram.Contains(Key.MainKey) || !string.IsNullOrWhiteSpace(Key.AlternateKey) && anagram.Contains(Key.AlternateKey));

    protected override void OnLongPress()
    {
        if (usingAlternate)
            return;
        usingAlternate = true;
        ShowFace();
    }

    protected override void ShowPressed(bool pressed)
    {
        Looks.Press(pressed);
        if (Zoom is not null)
        {
            // The bubble lies in a layer above all keys and follows its own.
            if (pressed)
                Zoom.WorldPosition = Element.WorldPosition;
            Zoom.Active = pressed;
        }
        // It lasts until the finger is lifted, wherever that has been.
        if (Pressed || !usingAlternate)
            return;
        usingAlternate = false;
        ShowFace();
    }

    protected override void Destroyed() => Zoom?.Destroy();

    void ShowFace()
    {
        Letter!.Text = Face;
        if (ZoomText is not null)
            ZoomText.Text = Face;
    }
}

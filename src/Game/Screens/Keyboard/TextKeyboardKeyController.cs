namespace Quorvel.Pelliwick.Controller.Keyboard;

/// <summary>The delete key and the space bar: one text, typed again and again while it is held.</summary>
public sealed class TextKeyboardKeyController : KeyboardKeyController
{
    static readonly SoundClip[] DeleteSound = [SoundManager.Effect("backspace")];

    public required KeyFace Looks { get; init; }

    protected override string Face => KeyType == KeyType.BACKSPACE ? "" : " ";

    protected override SoundClip[] Sounds => KeyType == KeyType.BACKSPACE ? DeleteSound : base.Sounds;

    public override bool ShouldShowForAnagram(string anagram) => KeyType == KeyType.BACKSPACE;

    protected override void ShowPressed(bool pressed) => Looks.Press(pressed);
}

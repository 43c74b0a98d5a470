/*
 * Turns pointer events into typed text and keeps the state of a single key. Press marks the key
 * and calls Enter, which starts the clock for the long press and switches on Update; Leave
 * suspends this, and Release types Face if the finger is still over the key. The free end of a row
 * hands all four events on to its Extension. Strike is the way in for a real keyboard and bypasses
 * the pointer state. Derived classes supply Face and the pressed look.
 */
namespace Quorvel.Pelliwick.Controller.Keyboard;

using Quorvel.Pelliwick.Domain.Keyboard;

/// <summary>A key: it types when the finger is lifted over it, and on and on while it is held.</summary>
public abstract class KeyboardKeyController : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    const double DurationLongPress = 0.4,
        StrikeTime = 0.12;

    static readonly SoundClip[] ClickSounds =
    [
        .. Array.ConvertAll([1, 2, 3, 4], static number => SoundManager.Effect($"key_press_{number}")),
    ];

    /// <summary>
    /// Stage time of the last Enter, not of the first touch: sliding off the key and back starts
    /// the wait for the long press anew.
    /// </summary>
    double timePressedStarted;
    Routine? strike;

    /// <summary>
    /// Updates stay off except while a pressed key has the finger over it, so a resting keyboard
    /// needs no Update calls.
    /// </summary>
    protected KeyboardKeyController() => Updates = false;

    public required KeyType KeyType { get; init; }

    public required IKeyboardHandler ClickHandler { get; init; }

    public required Group CanvasGroup { get; init; }

    public Label? Letter { get; init; }

    public KeyboardKey? Key { get; protected set; }

    /// <summary>The letter key for which the free end of a row stands.</summary>
    public KeyboardKeyController? Extension { get; set; }

    /// <summary>The finger went down on this key.</summary>
    public bool Pressed { get; private set; }

    /// <summary>The finger is over it.</summary>
    public bool Hover { get; private set; }

    /// <summary>
    /// While false, Press, Release and Strike do nothing. It also serves FadeForAnagram as the
    /// record of whether the key is shown.
    /// </summary>
    public bool Interectable { get; private set; } = true;

    public bool Filler => KeyType is KeyType.FILLER or KeyType.FILLER_HALF;

    public bool IsExtension => KeyType is KeyType.EXTENSION_LEFT or KeyType.EXTENSION_RIGHT;

    protected virtual SoundClip[] Sounds => ClickSounds;

    protected virtual bool HasLongPress => true;

    /// <summary>What it types now.</summary>
    protected abstract string Face { get; }

    /// <summary>
    /// Gaps are invisible and dead. A row end is invisible too but still takes touches for the
    /// letter beside it.
    /// </summary>
    protected override void Created()
    {
        if (Filler)
            Interectable = false;
        if (Filler || IsExtension)
            CanvasGroup.Alpha = 0;
    }

    protected override void Update()
    {
        // Once 0.4 seconds have passed this holds at each update, so OnLongPress is called again
        // and again until the finger leaves or lifts.
        if (Pressed && Hover && HasLongPress && Stage.Time.Now - timePressedStarted > DurationLongPress)
            OnLongPress();
    }

    protected override void Disabled() => ResetKeyState();

    public virtual void SetKeyLetter(KeyboardKey letter) { }

    public virtual bool ShouldShowForAnagram(string anagram) => false;

    public void ResetKeyState()
    {
        Pressed = Hover = Updates = false;
        ShowPressed(false);
    }

    /// <summary>
    /// Restores the letter as well as the key, since an anagram fades the two separately. A row end
    /// becomes usable again but stays unseen.
    /// </summary>
    public void Show()
    {
        if (Filler)
            return;
        Interectable = true;
        if (IsExtension)
            return;
        CanvasGroup.Alpha = 1;
        if (Letter is not null)
            Letter.Alpha = 1;
    }

    public void Hide()
    {
        CanvasGroup.Alpha = 0;
        Interectable = false;
    }

    public void ShowForAnagram() => FadeForAnagram(true);

    public void HideForAnagram() => FadeForAnagram(false);

    /// <summary>
    /// Ignores case and looks at MainKey alone. A key without a KeyboardKey matches no letter.
    /// </summary>
    public bool CompareString(string letter) => string.Equals(Key?.MainKey, letter, StringComparison.OrdinalIgnoreCase);

    /// <summary>Types a letter that came from a real keyboard.</summary>
    public void Strike(string letter)
    {
        if (!Interectable)
            return;
        SoundManager.Instance?.RandomizeSfx(Sounds);
        ShowPressed(true);
        strike?.Stop();
        // The earlier timer is stopped first, or it would end the look of this strike too soon.
        // When the time is up the key stays down if a finger is holding it.
        strike = this.RunDelayed(StrikeTime, () => ShowPressed(Pressed && Hover));
        // Passes on the letter as given and not Face, because RealKeyboard may have found the key
        // by its AlternateKey.
        ClickHandler.OnKeyBoardKeyClick(letter);
    }

    void IPointerDown.PointerDown(PointerEvent pointer) => Press();

    void IPointerUp.PointerUp(PointerEvent pointer) => Release();

    void IPointerEnter.PointerEnter(PointerEvent pointer) => Enter();

    void IPointerExit.PointerExit(PointerEvent pointer) => Leave();

    protected virtual void OnLongPress() => ClickHandler.OnKeyBoardKeyClick(Face);

    protected abstract void ShowPressed(bool pressed);

    void Press()
    {
        if (!Interectable)
            return;
        if (Extension is { } key)
        {
            key.Press();
            return;
        }
        SoundManager.Instance?.RandomizeSfx(Sounds);
        // Must be set before Enter, which ignores a key that is not pressed. For the same reason a
        // finger sliding in from another key types nothing here.
        Pressed = true;
        Enter();
    }

    void Release()
    {
        if (!Interectable)
            return;
        if (Extension is { } key)
        {
            key.Release();
            return;
        }
        // Face is read before the reset, which clears Hover. The handler comes last, when the key
        // is already at rest, so it can change the keyboard freely.
        var face = Hover ? Face : null;
        ResetKeyState();
        if (face is not null)
            ClickHandler.OnKeyBoardKeyClick(face);
    }

    void Enter()
    {
        if (Extension is { } key)
            key.Enter();
        else if (Interectable && Pressed)
        {
            Hover = Updates = true;
            timePressedStarted = Stage.Time.Now;
            ShowPressed(true);
        }
    }

    void Leave()
    {
        if (Extension is { } key)
            key.Leave();
        else if (Interectable && Pressed)
        {
            Hover = Updates = false;
            ShowPressed(false);
        }
    }

    void FadeForAnagram(bool show)
    {
        // A key already in the wanted state is left alone, so repeated calls start no new fade.
        if (Filler || Interectable == show)
            return;
        Interectable = show;
        if (IsExtension)
            return;
        // A key that is not in the anagram stays as a dim, empty face at 0.3, whereas Hide makes
        // it vanish.
        CanvasGroup.FadeTo(show ? 1 : 0.3f, 0.1);
        Letter?.FadeTo(show ? 1 : 0, 0.1);
    }
}

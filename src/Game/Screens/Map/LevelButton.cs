/*
 * Keeps the look and the input of one group's button: its face, number, progress bar, particles
 * and the place for a pin. Init comes before any input, since it records the label's two positions
 * and the click callback. Pointer down and up change the look, and only on an open group, while a
 * click is reported for locked groups too, so the receiver decides what follows. Lock and Unlock
 * change the look alone; `IsUnlocked` is set by Init and at the end of AnimatedUnlock.
 */
namespace Quorvel.Pelliwick.Controller.Map;

/// <summary>The button of a group on the map.</summary>
public sealed class LevelButton : Component, IPointerDown, IPointerUp, IKeyStop
{
    public enum ButtonState
    {
        UP,
        DOWN,
        LOCKED,
    }

    public const float ProgressWidth = 96,
        ProgressHeight = 8;

    const double FadeTime = 0.5;

    Vector2 labelUpPosition,
        labelDownPosition;

    public required Label GrupoLabel { get; init; }

    public required Picture ButtonImage { get; init; }

    public required Sprite ButtonUpSprite { get; init; }

    public required Sprite ButtonDownSprite { get; init; }

    public required Sprite ButtonLockedSprite { get; init; }

    /// <summary>Shows how far the group is solved; only where the player is.</summary>
    public required Element GroupProgressHolder { get; init; }

    public required Element GroupProgressImage { get; init; }

    public required Element ParticleHolder { get; init; }

    /// <summary>Shine behind a group with a chest.</summary>
    public required Func<Particles> ParticlesBackLightTemplate { get; init; }

    public required Func<Particles> ParticlesBackTemplate { get; init; }

    public required Element AvatarFlag { get; init; }

    public float TextVerticalOffsetWhenPressed { get; init; } = 9;

    /// <summary>Where a pin stands, seen from a place as high above the button as the button is high.</summary>
    public Vector2 PinOffset { get; init; }

    public int GroupIdx { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float GroupProgress
    {
        get;
        set
        {
            // The bar grows with the value: 0.25 makes it 24 wide out of 96. The range is the
            // caller's to keep, as nothing is clamped here.
            field = value;
            GroupProgressImage.Size = new(ProgressWidth * value, ProgressHeight);
        }
    }

    /// <summary>Told whether the group is open, and where its number is on the screen.</summary>
    public Action<bool, Vector2>? OnClick { get; private set; }

    public bool IsUnlocked { get; private set; }

    /// <summary>On the map.</summary>
    public Vector2 PinPosition { get; private set; }

    public void Init(
        int groupIdx,
        string groupName,
        bool isUnlocked,
        bool hasAvatar,
        bool shouldShowMapChest,
        Action<bool, Vector2> onClickGrupoDeFase
    )
    {
        GroupIdx = groupIdx;
        GrupoLabel.Text = groupName;
        IsUnlocked = isUnlocked;
        // An open group keeps the face it was built with; only a locked one is changed here.
        if (!isUnlocked)
            Lock();
        // Whatever place the label has now becomes its resting place, so it must not be pressed
        // down at this point. With an offset of 9, a label resting at y 50 drops to 41.
        labelUpPosition = GrupoLabel.Element.LocalPosition;
        labelDownPosition = labelUpPosition - new Vector2(0, TextVerticalOffsetWhenPressed);
        // Worked out once, so a button moved later keeps its old pin place. At y 100, with a
        // height of 80 and an offset of -10, the pin stands at 170.
        PinPosition = Element.LocalPosition + new Vector2(0, Element.Height) + PinOffset;
        SetAvatarFlagState(hasAvatar);
        if (shouldShowMapChest)
            ShowParticles();
        OnClick = onClickGrupoDeFase;
    }

    public void ShowProgressBar() => GroupProgressHolder.Active = true;

    public void Lock()
    {
        SetButtonImage(ButtonState.LOCKED);
        GrupoLabel.Element.Active = false;
    }

    public void Unlock()
    {
        SetButtonImage(ButtonState.UP);
        GrupoLabel.Element.Active = true;
    }

    public void SetButtonImage(ButtonState state) =>
        ButtonImage.Sprite = state switch
        {
            ButtonState.DOWN => ButtonDownSprite,
            ButtonState.LOCKED => ButtonLockedSprite,
            _ => ButtonUpSprite,
        };

    /// <summary>The player has arrived: the locked face fades away.</summary>
    public void AnimatedUnlock(Action? callback)
    {
        // This copy of the locked face covers the button while the open face is put in place
        // beneath it, so that fading the copy uncovers the new look.
        var locked = new Picture { Sprite = ButtonLockedSprite, Touchable = false }.On("animImage", Place.Fill);
        ButtonImage.Element.Add(locked);
        Unlock();
        ShowProgressBar();
        locked
            .FadeTo(0, FadeTime)
            .With(Ease.Linear)
            .Then(() =>
            {
                ShowParticles();
                // Set only when the fade is over: until then a press does not change the face, and
                // a click still reports the group as locked.
                IsUnlocked = true;
                locked.Destroy();
                callback?.Invoke();
            });
    }

    public void ShowParticles()
    {
        foreach (var template in (ReadOnlySpan<Func<Particles>>)[ParticlesBackLightTemplate, ParticlesBackTemplate])
            ParticleHolder.Make(template).Play();
    }

    public void SetAvatarFlagState(bool visible) => AvatarFlag.Active = visible;

    /// <summary>Where the player is, it goes on.</summary>
    int IKeyStop.Urgency => GroupProgressHolder.Active ? 2 : 0;

    void IPointerDown.PointerDown(PointerEvent pointer) => Press(true);

    void IPointerUp.PointerUp(PointerEvent pointer) => Press(false);

    void IPointerClick.PointerClick(PointerEvent pointer)
    {
        // Put back before the position is read, or a click on a pressed button would report a
        // place lower by the press offset.
        GrupoLabel.Element.LocalPosition = labelUpPosition;
        OnClick?.Invoke(IsUnlocked, GrupoLabel.Element.WorldPosition);
    }

    void Press(bool pressed)
    {
        // Keeps the locked face, which a release would otherwise replace with the open one.
        if (!IsUnlocked)
            return;
        SetButtonImage(pressed ? ButtonState.DOWN : ButtonState.UP);
        GrupoLabel.Element.LocalPosition = pressed ? labelDownPosition : labelUpPosition;
    }
}

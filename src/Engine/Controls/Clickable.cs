namespace Quorvel.Engine;

/// <summary>Answers clicks; how it looks when pressed is told by <see cref="PressChanged"/>.</summary>
public class Clickable : Component, IPointerDown, IPointerUp, IKeyStop, IPointerEnter, IPointerExit
{
    bool held;

    /// <summary>Raised when it was pressed and let go over itself.</summary>
    public event Action? Clicked;

    /// <summary>Raised when it starts or stops to look pressed.</summary>
    public event Action<bool>? PressChanged;

    /// <summary>False ignores pointers, but still keeps them from what lies behind.</summary>
    public bool Interactable { get; set; } = true;

    /// <inheritdoc/>
    public int Urgency { get; set; }

    /// <summary>Held down with the pointer over it.</summary>
    public bool Pressed
    {
        get;
        private set => Set(ref field, value);
    }

    /// <summary>Its own switch and those of the groups above.</summary>
    public bool CanAnswer => Interactable && Element.Interactable;

    /// <summary>Acts as if it had been clicked.</summary>
    public void Click()
    {
        if (CanAnswer)
            Clicked?.Invoke();
    }

    public void ClearClicked() => Clicked = null;

    protected internal override void Disabled() => (held, Pressed) = (false, false);

    public virtual void PointerDown(PointerEvent pointer) => held = Pressed = CanAnswer;

    public virtual void PointerUp(PointerEvent pointer) => held = Pressed = false;

    public virtual void PointerClick(PointerEvent pointer) => Click();

    void IPointerEnter.PointerEnter(PointerEvent pointer) => Pressed = held && pointer.Down;

    void IPointerExit.PointerExit(PointerEvent pointer) => Pressed = false;

    void Set(ref bool pressed, bool value)
    {
        if (pressed == value)
            return;
        pressed = value;
        PressChanged?.Invoke(value);
    }
}

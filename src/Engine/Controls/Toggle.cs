namespace Quorvel.Engine;

/// <summary>A switch; how it looks is told by <see cref="Turned"/>.</summary>
public sealed class Toggle : Component, IKeyStop
{
    bool on;

    /// <summary>Raised when the value has changed, by a click or by code.</summary>
    public event Action<bool>? Changed;

    /// <summary>Raised for its looks, also when it was set silently.</summary>
    public event Action<bool>? Turned;

    public bool Interactable { get; set; } = true;

    /// <summary>Toggles of one group: only one is on.</summary>
    public ToggleGroup? Group
    {
        get;
        init
        {
            field = value;
            value?.Toggles.Add(this);
        }
    }

    public bool On
    {
        get => on;
        set
        {
            if (on == value)
                return;
            if (!value && Group is { Choosing: false, MayBeEmpty: false })
                return;
            SetSilently(value);
            Group?.Chosen(this);
            Changed?.Invoke(value);
        }
    }

    /// <summary>Sets the value without raising <see cref="Changed"/>.</summary>
    public void SetSilently(bool value)
    {
        if (on == value)
            return;
        on = value;
        Turned?.Invoke(value);
    }

    void IPointerClick.PointerClick(PointerEvent pointer)
    {
        if (Interactable && Element.Interactable)
            On = !On;
    }
}

/// <summary>Lets one of several toggles be on.</summary>
public sealed class ToggleGroup
{
    internal readonly List<Toggle> Toggles = [];

    /// <summary>The one that is on can be switched off again.</summary>
    public bool MayBeEmpty { get; init; }

    internal bool Choosing { get; private set; }

    internal void Chosen(Toggle toggle)
    {
        if (!toggle.On)
            return;
        Choosing = true;
        foreach (var other in Toggles)
            if (other != toggle)
                other.On = false;
        Choosing = false;
    }
}

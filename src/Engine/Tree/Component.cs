namespace Quorvel.Engine;

using System.Collections.Concurrent;
using System.Reflection;

/// <summary>
/// Behaviour or drawing that an element carries. Its life: Created, Enabled, Started, Update and LateUpdate, Disabled, Destroyed.
/// </summary>
public abstract class Component
{
    static readonly ConcurrentDictionary<Type, Wants> WantsOf = [];

    internal Life Life;
    internal int UpdateSlot = -1,
        LateUpdateSlot = -1;
    internal List<Routine>? Routines;
    internal System.Numerics.Vector2 KnownSize = new(float.NaN);
    internal readonly Wants Wanted;
    bool active = true,
        updates = true;

    protected Component() => Wanted = WantsOf.GetOrAdd(GetType(), WantsIn);

    /// <summary>The element that carries this component; set when it is added.</summary>
    public Element Element { get; internal set; } = null!;

    /// <summary>The stage on which the element lives, also while it hears of its end; fails when it lives on none.</summary>
    public Stage Stage => Element.Stage ?? throw new InvalidOperationException($"{Element.Path} is on no stage");

    /// <summary>False once the component or its element was destroyed.</summary>
    public bool Exists => (Life & Life.Destroyed) == 0 && (Element is null || Element.Exists);

    /// <summary>The component's own switch.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            Redraw();
            Element?.RefreshLife(this);
        }
    }

    /// <summary>Whether both the component and its element, with all above it, are switched on.</summary>
    public bool ActiveInTree => active && (Life & Life.Destroyed) == 0 && Element is { ActiveInTree: true };

    /// <summary>
    /// Set to false while <see cref="Update"/> and <see cref="LateUpdate"/> have nothing to do, so that the loop can sleep.
    /// </summary>
    public bool Updates
    {
        get => updates;
        set
        {
            if (updates == value)
                return;
            updates = value;
            if ((Life & Life.Enabled) != 0)
                Element.Stage?.EnrolUpdates(this);
        }
    }

    /// <summary>Runs once, inside the call that brings the element to life, before any other component is started.</summary>
    protected internal virtual void Created() { }

    /// <summary>Runs each time the component is switched on.</summary>
    protected internal virtual void Enabled() { }

    /// <summary>Runs once, before the first frame of the component.</summary>
    protected internal virtual void Started() { }

    /// <summary>Runs each frame, before tweens.</summary>
    protected internal virtual void Update() { }

    /// <summary>Runs each frame, after tweens and before the layout is settled.</summary>
    protected internal virtual void LateUpdate() { }

    /// <summary>Runs when the size of the element has changed, and before the first frame.</summary>
    protected internal virtual void Resized() { }

    /// <summary>Runs each time the component is switched off, also before it is destroyed.</summary>
    protected internal virtual void Disabled() { }

    /// <summary>Runs once, at the end of the frame in which the component was destroyed.</summary>
    protected internal virtual void Destroyed() { }

    /// <summary>The component of this type on the same element, or null.</summary>
    public T? Get<T>()
        where T : class => Element.Get<T>();

    /// <summary>
    /// Runs the steps across frames, to the first wait at once; they end with this component or when it is switched off.
    /// </summary>
    public Routine Run(IEnumerator<Wait> steps) => Stage.Routines.Start(this, steps);

    /// <summary>Stops every routine of this component.</summary>
    public void StopRoutines()
    {
        if (Routines is null)
            return;
        foreach (var routine in Routines.ToArray())
            routine.Stop();
    }

    /// <summary>Takes this component off its element; the element stays.</summary>
    public void Remove() => Element.Remove(this);

    /// <summary>Destroys the element with all that it carries.</summary>
    public void Destroy() => Element.Destroy();

    /// <summary>Asks for a new drawing of the screen.</summary>
    public void Redraw() => Element?.Redraw();

    public static implicit operator Element(Component component) => component.Element;

    static Wants WantsIn(Type type)
    {
        var wants = Wants.Nothing;
        if (Overrides(type, nameof(Update)))
            wants |= Wants.Update;
        if (Overrides(type, nameof(LateUpdate)))
            wants |= Wants.LateUpdate;
        if (Overrides(type, nameof(Resized)))
            wants |= Wants.Resized;
        return wants;
    }

    static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, [])!.DeclaringType
        != typeof(Component);
}

[Flags]
enum Wants
{
    Nothing,
    Update,
    LateUpdate,
    Resized = 4,
}

[Flags]
enum Life
{
    None,
    Created = 1,
    Enabled = 2,
    Started = 4,
    Destroyed = 8,
}

namespace Quorvel.Pelliwick.Controller;

/// <summary>Something that the back key dismisses while it is shown.</summary>
public abstract class BackableBehaviour : Component
{
    public abstract ContextPriority Priority { get; }

    public virtual void OnBack() => Hide();

    public virtual void Show() => ContextManager.AddContext(this);

    public virtual void Hide() => ContextManager.RemoveContext(this);
}

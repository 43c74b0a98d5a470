namespace Quorvel.Pelliwick.Controller;

/// <summary>Who takes the back key first.</summary>
public enum ContextPriority
{
    PRELOADER,
    MODAL,
    INTERNAL,
    SCENE,
}

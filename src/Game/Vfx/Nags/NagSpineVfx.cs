namespace Quorvel.Pelliwick.Vfx;

/// <summary>A bubble with a figure that plays when it comes, and when it is tapped.</summary>
public sealed class NagSpineVfx : BaseNagVfx
{
    public required Figure Skeleton { get; init; }

    public required string ShowAnimation { get; init; }

    public required string ActionAnimation { get; init; }

    /// <summary>Plays <see cref="ShowAnimation"/> again and again.</summary>
    public bool LoopIdleAnimation { get; init; }

    public override void Prepare()
    {
        base.Prepare();
        Skeleton.Play(ShowAnimation);
        Skeleton.TimeScale = 0;
    }

    public override void Show(Action? callback = null)
    {
        base.Show(callback);
        Skeleton.Play(ShowAnimation, LoopIdleAnimation);
        Skeleton.TimeScale = 1;
    }

    public override void Action(Action? callback = null) => Skeleton.Play(ActionAnimation).Completed += callback;
}

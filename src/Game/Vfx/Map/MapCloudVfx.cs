namespace Quorvel.Pelliwick.Vfx.Map;

/// <summary>Rolls the clouds back from a new part of the map.</summary>
public sealed class MapCloudVfx : Component
{
    public const string Uv = "_UV";

    Tween? tween;

    public void RevealMap(Effect material, float fadePosition, Action? callback = null)
    {
        VfxUtils.KillTween(tween);
        tween = this.Animate(() => material[Uv], value => material[Uv] = value, fadePosition, 1.5)
            .With(Ease.InSine)
            .Then(() => callback?.Invoke());
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);
}

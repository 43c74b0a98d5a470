/*
 * Drives the glow of two sets of effects, one for each side, together with the two turn banners.
 * SetPlayerIndicator switches the banners at once and lets the glow cross over in half a second,
 * while SetIndicatorActive writes the glow directly. Fades share one tween, which is killed before
 * a new fade starts and when the component is destroyed.
 */
namespace Quorvel.Pelliwick.Vfx.Multiplayer;

/// <summary>The side of the player whose turn it is glows.</summary>
public sealed class ScreenPatternVfx : Component
{
    const string Glow = "_GlowAlpha";
    const double FadeTime = 0.5;

    Tween? tween;

    /// <summary>All that shows the pattern of the player on this device.</summary>
    public required Effect[] LeftMat { get; init; }

    public required Effect[] RightMat { get; init; }

    /// <summary>Behind the banner that names whose turn it is.</summary>
    public required Picture TurnAnnounceLeft { get; init; }

    /// <inheritdoc cref="TurnAnnounceLeft"/>
    public required Picture TurnAnnounceRight { get; init; }

    public void SetIndicatorActive(bool active)
    {
        foreach (var material in LeftMat)
            material[Glow] = active ? 1 : 0;
        foreach (var material in RightMat)
            material[Glow] = active ? 1 : 0;
    }

    public void SetPlayerIndicator(bool isPlayerTurn)
    {
        SetTurnPattern(isPlayerTurn);
        Fade(isPlayerTurn ? 1 : 0, isPlayerTurn ? 0 : 1);
    }

    public void SetTurnPattern(bool isPlayerTurn) =>
        (TurnAnnounceLeft.Element.Active, TurnAnnounceRight.Element.Active) = (isPlayerTurn, !isPlayerTurn);

    public void HideIndicator() => Fade(0, 0);

    protected override void Created() => Updates = false;

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    void Fade(float left, float right)
    {
        VfxUtils.KillTween(tween);
        // The first effect of each side gives the starting glow, so neither array may be empty. A
        // fade that cuts off another goes on from there: from 0.4 towards 1, a share of 0.5 gives
        // 0.7.
        var (wasLeft, wasRight) = (LeftMat[0][Glow], RightMat[0][Glow]);
        tween = this.Progress(FadeTime, share =>
        {
            foreach (var material in LeftMat)
                material[Glow] = wasLeft + (left - wasLeft) * share;
            foreach (var material in RightMat)
                material[Glow] = wasRight + (right - wasRight) * share;
        });
    }
}

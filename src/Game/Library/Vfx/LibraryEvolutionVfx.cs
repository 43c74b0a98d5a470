/*
 * Plays the growth of the library in two halves that share one tween, so starting either stops the
 * other. SetSharedText must come first, then PrepareAnimation, which hides what ShowGlow brings
 * in. HideGlow fades the glow again and can end by showing the tutorial, which Created has hidden.
 */
namespace Quorvel.Pelliwick.Vfx.BookLibrary;

/// <summary>Lets the library grow by a level: it glows, shakes and stands there larger than before.</summary>
public sealed class LibraryEvolutionVfx : Component
{
    Tween? tween;

    public required Element LibraryRect { get; init; }

    public required Group TutorialCanvasGroup { get; init; }

    public required Particles Particles { get; init; }

    /// <summary>Lies behind the level.</summary>
    public required Graphic LevelPill { get; init; }

    public Element TopText { get; private set; } = null!;

    public Element BottomText { get; private set; } = null!;

    public Label DescriptionText { get; private set; } = null!;

    public void SetSharedText(Element topText, Element bottomText, Label description) =>
        (TopText, BottomText, DescriptionText) = (topText, bottomText, description);

    /// <summary>
    /// Sets the values from which ShowGlow starts; on a second run the texts would otherwise
    /// already stand at their goals and not move.
    /// </summary>
    public void PrepareAnimation()
    {
        TopText.Scale = BottomText.Scale = Vector2.Zero;
        DescriptionText.Alpha = LevelPill.Alpha = 0;
    }

    /// <param name="glowImages">Those whose flag is set take part.</param>
    public void ShowGlow(IReadOnlyList<(Picture Glow, bool Active)> glowImages, string levelText, Action? callback)
    {
        VfxUtils.KillTween(tween);
        var sequence = new Sequence { Target = this };
        foreach (var (glow, active) in glowImages)
        {
            // A picture without the flag is left just as it is, neither hidden nor shown.
            if (!active)
                continue;
            // Made clear before it is switched on, so that it cannot flash at full strength.
            glow.Alpha = 0;
            glow.Element.Active = true;
            sequence.Insert(0, glow.FadeTo(1, 0.5));
        }
        // Texts, pill and shaking are over by 1.2 seconds, and after a short rest everything else
        // strikes at 1.5. The description keeps its old words until then, so the new level appears
        // within the burst. The callback follows at 2 seconds.
        tween = sequence
            .Insert(0.2, TopText.ScaleTo(1, 0.7).With(Ease.OutBack))
            .Insert(0.4, BottomText.ScaleTo(1, 0.7).With(Ease.OutBack))
            .Insert(0.5, DescriptionText.FadeTo(1, 0.5))
            .Insert(0.5, LevelPill.FadeTo(1, 0.5))
            .Insert(0.5, LibraryRect.ShakePosition(0.7, 5, vibrato: 40, snapping: true, fadeOut: false))
            .Insert(1.5, LibraryRect.PunchScale(0.1f, 0.5))
            .CallAt(1.5, Particles.Play)
            .CallAt(1.5, () => DescriptionText.Text = levelText)
            .Insert(1.5, DescriptionText.Element.PunchScale(0.1f, 0.5))
            .Call(() => callback?.Invoke());
    }

    /// <summary>
    /// The flags should match those given to ShowGlow, as they alone decide which pictures fade;
    /// one that is lit but not flagged here stays lit.
    /// </summary>
    public void HideGlow(IReadOnlyList<(Picture Glow, bool Active)> glowImages, bool showTutorial, Action? callback)
    {
        VfxUtils.KillTween(tween);
        var sequence = new Sequence { Target = this };
        foreach (var (glow, active) in glowImages)
            if (active)
                sequence.Insert(0, glow.FadeTo(0, 0.5));
        // The group is inactive since Created, so it must be switched on before its fade. Both
        // steps come after the glow has gone: with a 0.5 second glow the tutorial is fully there
        // at 0.8.
        if (showTutorial)
            sequence.Call(() => TutorialCanvasGroup.Element.Active = true).Append(TutorialCanvasGroup.FadeTo(1, 0.3));
        tween = sequence.Then(() => callback?.Invoke());
    }

    protected override void Created()
    {
        TutorialCanvasGroup.Alpha = 0;
        TutorialCanvasGroup.Element.Active = false;
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);
}

/*
 * Plays the daily streak card: it slides in from the left, gets its tick, and may turn into a
 * prize that bursts open. Setup fills in the number and, for a completed day, moves everything out
 * of sight and into its starting state. Show, PlayPuzzleStreak and Hide are then called by the
 * owner, each with a callback for its end. The turn from card to prize is played by masked copies,
 * which stand in for the real parts while these are switched off.
 */
namespace Quorvel.Pelliwick.Vfx;

using System.Globalization;
using Quorvel.Pelliwick.Controller;

/// <summary>Slides in after a daily puzzle, ticks off the day, and on a great day turns its card into a prize.</summary>
public sealed class PuzzleStreakNagVfx : Component
{
    const double SlideTime = 0.5,
        ParticleDuration = 1.5;
    const float CardWay = 96;

    static readonly SoundClip TurnSound = SoundManager.Effect("streak_card_flips"),
        OpenSound = SoundManager.Effect("chest_opens");

    Tween? streakTween,
        streakWithPizeTween;

    /// <summary>All of it.</summary>
    public required Element Rect { get; init; }

    public required Group CardGlow { get; init; }

    public required Element CardRect { get; init; }

    public required Label NumberText { get; init; }

    public required Element Checkmark { get; init; }

    /// <summary>Rises into its place when the day is done.</summary>
    public required Element CompletedRect { get; init; }

    public required Element PrizeRect { get; init; }

    public required Group PrizeGlow { get; init; }

    public required Element PrizeOpened { get; init; }

    public required Particles PrizeParticle { get; init; }

    // Copies of card and prize; they change places within the mask.
    public required Element CardMasked { get; init; }

    public required Element PrizeMasked { get; init; }

    public required Label NumberTextMasked { get; init; }

    public required Element Mask { get; init; }

    public required Element CompleteTextContainer { get; init; }

    Element PrizeGlowRect => PrizeGlow;

    public void Setup(int streak, bool isCompleted)
    {
        // Both labels get the number, since the copy must look just like the card when it takes
        // its place.
        NumberText.Text = NumberTextMasked.Text = streak.ToString(CultureInfo.InvariantCulture);
        Checkmark.Active = CompleteTextContainer.Active = isCompleted;
        // A newcomer's very first day has no badge: whoever sees this one begins again.
        if (streak == 1)
            CompleteTextContainer.GetBelow<Label>().First().Text = Localizable.GetTranslation("daily_streak_begins_anew");
        // An uncompleted day keeps the place and state it was built with, only without tick and
        // text.
        if (!isCompleted)
            return;
        Rect.AnchoredPosition = new(-Rect.Width, 0);
        PrepareAnimation();
    }

    /// <summary>
    /// Puts back all that the two sequences move, scale, fade or switch, so that either can play
    /// from its start. The place of the whole card is left alone, so a card in view stays in view.
    /// </summary>
    public void PrepareAnimation()
    {
        CompletedRect.AnchoredPosition = new(0, -48);
        Checkmark.Active = CompleteTextContainer.Active = CardRect.Active = true;
        PrizeRect.Active = PrizeOpened.Active = PrizeParticle.Element.Active = Mask.Active = false;
        Checkmark.Scale = Vector2.Zero;
        CardRect.Scale = PrizeGlowRect.Scale = Vector2.One;
        PrizeRect.Scale = PrizeOpened.Scale = new(0.8f);
        Checkmark.AnchoredPosition =
            CardRect.AnchoredPosition =
            CardMasked.AnchoredPosition =
            PrizeRect.AnchoredPosition =
                Vector2.Zero;
        // The copy of the prize waits one way to the right of the card's. Both later move 96 to
        // the left, which brings the prize to 0 and the card to -96.
        PrizeMasked.AnchoredPosition = new(CardWay, 0);
        CardGlow.Alpha = PrizeGlow.Alpha = 0;
    }

    public void Show(Action? onComplete = null)
    {
        // Set here too, because Setup does so only for a completed day.
        Rect.AnchoredPosition = new(-Rect.Width, 0);
        Rect.MoveXTo(0, SlideTime).Then(() => onComplete?.Invoke());
    }

    public void Hide(Action? onComplete = null) => Rect.MoveXTo(-Rect.Width, SlideTime).Then(() => onComplete?.Invoke());

    /// <param name="reward">The day brings a prize.</param>
    public void PlayPuzzleStreak(Action? callback, bool reward)
    {
        PrepareAnimation();
        if (reward)
            streakWithPizeTween = WithPrize().Then(() => callback?.Invoke());
        else
            streakTween = Plain().Then(() => callback?.Invoke());
    }

    protected override void Destroyed()
    {
        VfxUtils.KillTween(streakTween);
        VfxUtils.KillTween(streakWithPizeTween);
    }

    /// <summary>
    /// Lasts 1.5 seconds, after which the callback of PlayPuzzleStreak runs. The tick jumps to 30
    /// by 1.0, drops to -5 by 1.3 and settles at 0.
    /// </summary>
    Sequence Plain() =>
        new Sequence { Target = this }
            .Insert(0, CompletedRect.MoveYTo(0, 0.5).With(Ease.OutBack))
            .Insert(0.3, CardGlow.FadeTo(1, 0.3))
            .CallAt(0.7, static () => SoundManager.Instance?.PlaySound(TurnSound))
            .Insert(0.7, Checkmark.ScaleTo(1, 0.3))
            .Insert(0.7, Checkmark.MoveYTo(30, 0.3).With(Ease.OutQuart))
            .Insert(0.8, CardGlow.FadeTo(0, 0.5))
            .Insert(1, Checkmark.MoveYTo(-5, 0.3).With(Ease.InOutSine))
            .Insert(1.3, Checkmark.MoveYTo(0, 0.2));

    /// <summary>
    /// The hand-overs depend on matching times. At 1.2 the card has shrunk to 0.8 and the copies,
    /// begun at 1.1 with a slow start, have hardly moved, so the mask can replace it. At 2.2 they
    /// arrive, and the real prize appears, also at 0.8. The shaking would last until 4.2, but the
    /// closed prize gives way to the opened one at 4, so it is never seen to stop. The last steps
    /// end at 4.5.
    /// </summary>
    Sequence WithPrize() =>
        new Sequence { Target = this }
            .Insert(0, CompletedRect.MoveYTo(0, 0.5).With(Ease.OutBack))
            .Insert(0.1, Checkmark.ScaleTo(1, 0.3))
            .Insert(0.1, Checkmark.MoveYTo(30, 0.3))
            .Insert(0.4, Checkmark.MoveYTo(0, 0.3).With(Ease.OutBack))
            .Insert(0.6, CardRect.ScaleTo(1.2f, 0.3))
            .Insert(0.9, CardRect.ScaleTo(0.8f, 0.3))
            .Insert(1.1, CardMasked.MoveXTo(-CardWay, 1.1).With(Ease.InOutCubic))
            .Insert(1.1, PrizeMasked.MoveXTo(0, 1.1).With(Ease.InOutCubic))
            .CallAt(1.2, static () => SoundManager.Instance?.PlaySound(TurnSound))
            .CallAt(1.2, () => (Mask.Active, CardRect.Active) = (true, false))
            .CallAt(2.2, () => (Mask.Active, PrizeRect.Active) = (false, true))
            .Insert(2.2, PrizeRect.ScaleTo(1.2f, 0.5).With(Ease.InOutSine))
            .Insert(2.8, PrizeRect.ShakeAngle(1.4, 10, vibrato: 20, fadeOut: false).With(Ease.InQuad))
            .Insert(2.8, PrizeGlow.FadeTo(1, 1))
            .CallAt(4, Burst)
            .CallAt(4, () => (PrizeRect.Active, PrizeOpened.Active) = (false, true))
            .Insert(4, PrizeGlow.FadeTo(0, 0.5))
            .Insert(4, PrizeGlowRect.ScaleTo(1.2f, 0.5))
            .Insert(4, PrizeOpened.ScaleTo(1, 0.5));

    void Burst()
    {
        SoundManager.Instance?.PlaySound(OpenSound);
        PrizeParticle.Element.Active = true;
        PrizeParticle.Play();
        // Runs apart from the prize sequence: the particles go out at 4 + 1.5 = 5.5, a second
        // after the callback.
        _ = new Sequence { Target = PrizeParticle }
            .Wait(ParticleDuration)
            .Call(() => PrizeParticle.Element.Active = false);
    }
}

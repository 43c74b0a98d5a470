/*
 * Animates two progress bars, one for a collection and one for the library, through a single
 * shared tween. AnimateCollectionBar leaves its group visible when it ends. AnimateLibraryXp
 * closes with HideProgressBars, which fades both groups, so it suits the end of a run. Starting
 * one stops the other, so the second belongs in or after the first one's callback.
 */
namespace Quorvel.Pelliwick.Vfx.BookLibrary;

using System.Globalization;

/// <summary>Fills the bars of a shelf and of the library by what a new book is worth.</summary>
public sealed class ProgressBarVfx : Component
{
    const double FadeDuration = 0.3,
        LevelDuration = 1;

    Tween? tween;

    public required Group CollectionCanvasGroup { get; init; }

    /// <summary>Its text is <see cref="CollectionProgressText"/>.</summary>
    public required ProgressBar CollectionBar { get; init; }

    public required Label CollectionName { get; init; }

    public required Label CollectionsXpGained { get; init; }

    public required Group LibraryCanvasGroup { get; init; }

    /// <summary>Its text is <see cref="LibraryXpProgressText"/>.</summary>
    public required ProgressBar LibraryXpBar { get; init; }

    public required Label LibraryLevel { get; init; }

    public required Label XpGained { get; init; }

    public Label CollectionProgressText => CollectionBar.Text;

    public Label LibraryXpProgressText => LibraryXpBar.Text;

    /// <summary>
    /// The tag gives the characters one width, so the text does not jitter while the number counts
    /// up; 40 of 100 reads 40/100.
    /// </summary>
    public static string XpText(int xp, int xpToCompleteLevel) =>
        string.Create(CultureInfo.InvariantCulture, $"<mspace=13>{xp}/{xpToCompleteLevel}</mspace>");

    public void AnimateCollectionBar(
        float collectionProgress,
        string collectionProgressText,
        Action? callback,
        bool collectionComplete,
        int xpCollectionComplete
    )
    {
        VfxUtils.KillTween(tween);
        // The text changes only when the bar has arrived, at 1 + 0.3 + 1 = 2.3 seconds.
        var sequence = new Sequence { Target = this }
            .Wait(1)
            .Append(CollectionCanvasGroup.FadeTo(1, FadeDuration))
            .Append(CollectionBar.GrowTo(collectionProgress, LevelDuration))
            .Call(() => CollectionProgressText.Text = collectionProgressText);
        // A finished collection shows its extra points first, which puts the callback off by 2
        // seconds.
        if (collectionComplete)
            sequence.Append(AnimateXpText(xpCollectionComplete, CollectionsXpGained, -10));
        tween = sequence.Then(() => callback?.Invoke());
    }

    /// <summary>The words rise and fade; for a sequence.</summary>
    public static Sequence AnimateXpText(int xp, Label xpGained, int finalYPos)
    {
        Element rect = xpGained;
        // The text and the start state are set during the call itself, and only the switching on
        // waits for the sequence to play.
        xpGained.Text = string.Create(CultureInfo.InvariantCulture, $"+{xp}");
        (rect.Scale, rect.AnchoredPosition, xpGained.Alpha) = (Vector2.Zero, new(0, -30), 1);
        // Lasts 2 seconds: the rise takes 1, outlasting the growth beside it, then come 0.5 of
        // rest and 0.5 of fading.
        return new Sequence { Target = xpGained }
            .Call(() => rect.Active = true)
            .Append(rect.ScaleTo(1, 0.5).With(Ease.OutBack))
            .Join(rect.MoveYTo(finalYPos, 1).With(Ease.OutQuad))
            .Wait(0.5)
            .Append(xpGained.FadeTo(0, 0.5))
            .Call(() => rect.Active = false);
    }

    public void AnimateLibraryXp(
        int xp,
        int xpToCompleteLevel,
        int startLibraryXp,
        int endLibraryXp,
        float progress,
        Action? callback,
        bool nextLevel,
        int nextLibraryLevel
    )
    {
        VfxUtils.KillTween(tween);
        // Everything after the first step starts at FadeDuration, when the group is fully visible.
        // The number runs along with the bar, cut to whole points: from 40 to 70 it shows 55
        // halfway.
        var sequence = new Sequence { Target = this }
            .Insert(0, LibraryCanvasGroup.FadeTo(1, FadeDuration))
            .Insert(FadeDuration, AnimateXpText(xp, XpGained, 0))
            .Insert(FadeDuration, LibraryXpBar.GrowTo(progress, LevelDuration))
            .Insert(
                FadeDuration,
                this.Progress(LevelDuration, part =>
                    LibraryXpProgressText.Text = XpText((int)float.Lerp(startLibraryXp, endLibraryXp, part), xpToCompleteLevel)
                )
            );
        // 1.3 is FadeDuration plus LevelDuration, the moment the bar arrives. It is written out,
        // so it has to change along with those two.
        if (nextLevel)
            sequence
                .CallAt(1.3, () => LibraryLevel.Text = nextLibraryLevel.ToString(CultureInfo.InvariantCulture))
                .Insert(1.3, LibraryLevel.Element.PunchScale(1.1f, 0.5, vibrato: 1));
        // The points text ends last, at 0.3 + 2 = 2.3 seconds. One second of rest and 0.4 of
        // hiding follow, so the callback comes at about 3.7.
        tween = sequence.Wait(1).Append(HideProgressBars()).Then(() => callback?.Invoke());
    }

    /// <summary>
    /// The sequence is not kept in the tween field; whoever calls this has to place it in a
    /// sequence or hold on to it.
    /// </summary>
    public Sequence HideProgressBars() =>
        new Sequence { Target = this }
            .Insert(0, CollectionCanvasGroup.FadeTo(0, FadeDuration))
            .Insert(0.1, LibraryCanvasGroup.FadeTo(0, FadeDuration));

    protected override void Destroyed() => VfxUtils.KillTween(tween);
}

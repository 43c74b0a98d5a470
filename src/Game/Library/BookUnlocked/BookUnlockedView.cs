/*
 * Switches the new-book celebration between its layouts and starts its two animations: the book
 * effect and the library evolution. Both effects get the same three top labels through Prepare, so
 * a text set here and one set by an effect land on the same objects. The view keeps no state of
 * its own: what shows is decided by active flags, alphas and label texts, and the caller drives
 * the sequence, going on from the callbacks it passes to HideBook and AnimateLibraryEvolution.
 */
namespace Quorvel.Pelliwick.View.BookLibrary;

using System.Globalization;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.BookLibrary;

/// <summary>The parts of the dialog that celebrates a new book.</summary>
public sealed class BookUnlockedView : Component
{
    public enum LayoutUpperState
    {
        Book,
        Library,
        Tutorial,
    }

    public enum LayoutBottomState
    {
        Levels,
        Buttons,
        /// <summary>
        /// Matches neither container in SetBottomState, so both are switched off.
        /// </summary>
        Empty,
    }

    static readonly SoundClip OpenSound = SoundManager.Effect("book_opens"),
        GrowSound = SoundManager.Effect("level_up");

    public required ProgressBarVfx ProgressBarVfx { get; init; }

    public required BookUnlockedVfx BookUnlockedVfx { get; init; }

    public required PlayerLibraryImageView LibraryView { get; init; }

    public required LibraryEvolutionVfx LibraryEvolutionVfx { get; init; }

    public required Label TopTextFirst { get; init; }

    public required Label TopTextSecond { get; init; }

    /// <summary>Names the book, or the level of the library.</summary>
    public required Label TargetIdentifierText { get; init; }

    public required GradientLightsAnimation GradientLights { get; init; }

    public required Particles Confetti { get; init; }

    /// <summary>
    /// The template gives the same group to LibraryEvolutionVfx, so a change made here is seen
    /// there too.
    /// </summary>
    public required Group TutorialCanvasGroup { get; init; }

    public required Label TutorialText { get; init; }

    public required Element BookContainer { get; init; }

    public required Element LibraryContainer { get; init; }

    /// <summary>Where the level of the library stands.</summary>
    public required Element LevelPlace { get; init; }

    /// <summary>Where the name of the book stands.</summary>
    public required Element NamePlace { get; init; }

    public required Element LevelsContainer { get; init; }

    public required Element ButtonsContainer { get; init; }

    /// <summary>
    /// Shares the labels before BookUnlockedVfx.Prepare runs, so that effect already has them.
    /// LibraryEvolutionVfx is prepared later, at each AnimateLibraryEvolution.
    /// </summary>
    public void Prepare()
    {
        BookUnlockedVfx.SetSharedText(TopTextFirst, TopTextSecond, TargetIdentifierText);
        LibraryEvolutionVfx.SetSharedText(TopTextFirst, TopTextSecond, TargetIdentifierText);
        BookUnlockedVfx.Prepare();
        GradientLights.PrepareAnimation();
    }

    /// <summary>
    /// Tutorial counts as "not library" here: the book container stays active while the three top
    /// labels disappear.
    /// </summary>
    public void SetUpperState(LayoutUpperState state)
    {
        var library = state == LayoutUpperState.Library;
        (BookContainer.Active, LibraryContainer.Active) = (!library, library);
        TopTextFirst.Element.Active =
            TopTextSecond.Element.Active =
            TargetIdentifierText.Element.Active =
                state != LayoutUpperState.Tutorial;
        // One label serves as book name and as library level, so it is moved between the two
        // places. World positions are used because the places need not share a parent with the
        // label.
        TargetIdentifierText.Element.WorldPosition = (library ? LevelPlace : NamePlace).WorldPosition;
    }

    public void SetUpperText(string firstLine, string secondLine, string description) =>
        (TopTextFirst.Text, TopTextSecond.Text, TargetIdentifierText.Text) = (firstLine, secondLine, description);

    public void SetBottomState(LayoutBottomState state) =>
        (LevelsContainer.Active, ButtonsContainer.Active) = (
            state == LayoutBottomState.Levels,
            state == LayoutBottomState.Buttons
        );

    /// <summary>
    /// Fills in the values and leaves the card at alpha 0 with its gain label off, so nothing of it
    /// is seen until its group is faded in.
    /// </summary>
    public void SetCollectionBar(float collectionProgress, string collectionProgressText, string collectionName)
    {
        var bars = ProgressBarVfx;
        (bars.CollectionName.Text, bars.CollectionBar.Value, bars.CollectionProgressText.Text) = (
            collectionName,
            collectionProgress,
            collectionProgressText
        );
        bars.CollectionCanvasGroup.Alpha = 0;
        bars.CollectionsXpGained.Element.Active = false;
    }

    /// <summary>
    /// Does for the library card what SetCollectionBar does for the shelf. The level is written
    /// with the invariant culture, whatever the culture of the device.
    /// </summary>
    public void SetLibraryXp(int playerLevel, float progress, string playerXpText)
    {
        var bars = ProgressBarVfx;
        (bars.LibraryLevel.Text, bars.LibraryXpBar.Value, bars.LibraryXpProgressText.Text) = (
            playerLevel.ToString(CultureInfo.InvariantCulture),
            progress,
            playerXpText
        );
        bars.LibraryCanvasGroup.Alpha = 0;
        bars.XpGained.Element.Active = false;
    }

    /// <summary>
    /// The sound does not depend on showLights, but the confetti and lights do. The lights wait for
    /// the callback of the book effect, and the check of Showing keeps a running show from being
    /// started again.
    /// </summary>
    public void ShowBook(bool showLights)
    {
        SoundManager.Instance?.PlaySound(OpenSound);
        if (showLights)
            Confetti.Play();
        BookUnlockedVfx.ShowBook(showLights, () =>
        {
            if (showLights && !GradientLights.Showing)
                GradientLights.Show();
        });
    }

    public void HideBook(Action callback)
    {
        GradientLights.Hide();
        BookUnlockedVfx.HideBook(callback);
    }

    /// <summary>Lets the library grow to this level from the one before it.</summary>
    public void AnimateLibraryEvolution(int level, string levelText, bool showTutorial, Action done)
    {
        LibraryEvolutionVfx.PrepareAnimation();
        // Starts one level lower: for level 5 the view first shows 4 without glow, and the
        // callback of ShowGlow swaps in 5 with glow. GlowImages is read again after that swap, so
        // HideGlow works on what the view holds then.
        LibraryView.Setup(level - 1, setGlow: false);
        LibraryEvolutionVfx.ShowGlow(LibraryView.GlowImages, levelText, () =>
        {
            SoundManager.Instance?.PlaySound(GrowSound);
            LibraryView.Setup(level, setGlow: true);
            GradientLights.Show();
            LibraryEvolutionVfx.HideGlow(LibraryView.GlowImages, showTutorial, done);
        });
    }

    public void ShowTutorial()
    {
        TutorialCanvasGroup.Element.Active = true;
        // Raises the book effect's group and overlay as well, so the tutorial has its backdrop
        // whatever alpha they had. CleanupTutorial does not lower these two again.
        TutorialCanvasGroup.Alpha = BookUnlockedVfx.CanvasGroup.Alpha = BookUnlockedVfx.Overlay.Alpha = 1;
    }

    public void CleanupTutorial()
    {
        TutorialCanvasGroup.Alpha = 0;
        TutorialCanvasGroup.Element.Active = false;
    }
}

/*
 * Assembles the dialog that follows a solved puzzle. Dialog first builds the party, the Revu bar,
 * the streak nag, the rating and the buttons, then hands them to their controllers and finally
 * places the same objects in one tree. The bar and streak controllers each switch their nag off
 * when created, so both can stand here from the start.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.PuzzleStreak;
using Quorvel.Pelliwick.Vfx;

/// <summary>The party after a solved puzzle.</summary>
static class PuzzleCompleteTemplates
{
    /// <summary>From the lower edge to that of the main button.</summary>
    public const float ContinueHeight = 144;

    const float Margin = 24;

    public static ModalPuzzleCompleteController Dialog()
    {
        var party = RewardTemplates.PuzzleComplete(out var answer);
        var revu = LibraryTemplates.RevuNag(502, out var toBookstore);
        var bar = new PuzzleCompleteRevuBarController { RevuNag = revu, LibraryButton = toBookstore };
        var streak = new PuzzleCompleteStreakController
        {
            PuzzleStreakNag = PuzzleStreakNagController.Build(Place.Corner(0, 1, 0, 0, 0, -596)),
        };
        var goOn = Kit.PushButton("Continue", Place.Bottom(ContinueHeight, 0, Margin));
        var (look, share) = (Kit.PushButton("View", Half(0)), Kit.PushButton("Share", Half(0.5f)));
        var video = new RewardedAdBtnController
        {
            RewardButton = Kit.PushButton("Video", Place.Bottom(ContinueHeight + 112, 0, Margin)),
        };
        // The controller sits in the button's own element, so hiding it below hides the whole
        // button.
        video.RewardButton.Element.Add(video);
        video.RewardButton.Button.Content!.Add(
            new Picture { Sprite = "coin", Touchable = false }.On("Coin", Place.Corner(1, 0.5f, 48, 48, -56))
        );
        var buttons = new Element("Buttons", Place.Fill) { goOn, look, share, video.Hidden() };
        var rate = RateCifraTemplate.Build(complete: true);
        var dialog = new ModalPuzzleCompleteController
        {
            CanvasGroup = new(),
            Answer = answer,
            PuzzleCompleteVfx = party,
            StreakController = streak,
            RevuBarController = bar,
            RewardedAdBtnController = video,
            RateCifra = rate,
            BottomButtonsHolder = buttons,
            ContinueBtn = goOn,
            ViewPuzzleBtn = look,
            NewShareBtn = share,
        };
        // The background box comes before the visible parts so that they lie over it.
        _ = new Element("PuzzleComplete", Place.Fill)
        {
            dialog.CanvasGroup,
            new Box { Fill = Fill.Round("#5a2bd0", "#2b0a86", "#1d005e") },
            party,
            revu,
            bar,
            streak.PuzzleStreakNag,
            streak,
            rate,
            buttons,
            dialog,
        };
        return dialog;

        // Gives the left half for 0 and the right half for 0.5. On a width of 600 each button is
        // 300 - 36 = 264 wide; shifts of 6 and -6 put them at 24 to 288 and 312 to 576, so that
        // both edges and the gap measure one Margin.
        static Place Half(float from) =>
            new(
                new(from, 0),
                new(from + 0.5f, 0),
                new(0.5f, 0),
                new(from == 0 ? Margin / 4 : -Margin / 4, 40),
                new(-1.5f * Margin, 0)
            );
    }
}

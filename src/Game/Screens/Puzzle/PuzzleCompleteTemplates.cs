namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.PuzzleStreak;
using Quorvel.Pelliwick.Controller.UI;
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
        var revu = LibraryTemplates.RevuNag(Place.Top(492, 84, Margin), out var toBookstore);
        var bar = new PuzzleCompleteRevuBarController { RevuNag = revu, LibraryButton = toBookstore };
        var streak = new PuzzleCompleteStreakController { PuzzleStreakNag = PuzzleStreakNagController.Build(Place.Top(590, 0, Margin)) };
        var goOn = Kit.PushButton("Continue", Place.Bottom(ContinueHeight, 0, Margin));
        var (look, share) = (Kit.PushButton("View", Half(0)), Kit.PushButton("Share", Half(0.5f)));
        var buttons = new Element("Buttons", Place.Fill) { goOn, look, share };
        var video = RewardedAdBtnController.Build(Margin);
        var rate = RateCifraTemplate.Build(complete: true);
        var dialog = new ModalPuzzleCompleteController
        {
            CanvasGroup = new(), Answer = answer, PuzzleCompleteVfx = party, StreakController = streak, RevuBarController = bar, RewardedAdBtnController = video, RateCifra = rate, BottomButtonsHolder = buttons, ContinueBtn = goOn, ViewPuzzleBtn = look, NewShareBtn = share,
        };
        _ = new Element("PuzzleComplete", Place.Fill) { dialog.CanvasGroup, new Box { Fill = Fill.Round("#5a2bd0", "#2b0a86", "#1d005e") }, party, revu, bar, streak.PuzzleStreakNag, streak, video, rate, buttons, dialog };
        return dialog;

        static Place Half(float from) => new(new(from, 0), new(from + 0.5f, 0), new(0.5f, 0), new(from == 0 ? Margin / 4 : -Margin / 4, 40), new(-1.5f * Margin, 0));
    }
}

/*
 * Shows the solved word as a full-screen party with one button to go on and one to look back.
 * Build makes the element for a given answer and two actions, and its animations wait until the
 * element starts. Page wraps Build in a loop that rebuilds the party with the next sample answer,
 * or with the same one when the view button is pressed.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Vfx;

/// <summary>A short party for a solved puzzle, and the way to the next one.</summary>
static class PuzzleWon
{
    static readonly string[] Answers = ["horizon", "up", "hot air balloon"];

    /// <summary>Again and again, with short and long answers.</summary>
    public static Element Page()
    {
        var page = new Element("PuzzleWon", Place.Fill);
        var answer = 0;
        page.Add(new AtStart(Show));
        return page;

        void Show()
        {
            page.DestroyChildren();
            page.Add(
                Build(
                    Answers[answer],
                    () =>
                    {
                        // Wraps around, so the answers run 0, 1, 2 and 0 again.
                        answer = (answer + 1) % Answers.Length;
                        Show();
                    },
                    Show
                )
            );
            SoundManager.Instance?.PlaySound(SoundManager.Effect("puzzle_complete"));
        }
    }

    public static Element Build(string answer, Action next, Action view)
    {
        var party = RewardTemplates.PuzzleComplete(out var word);
        var goOn = Kit.PushButton(
            "Next",
            Place.Bottom(148, 0, 24),
            DefaultButtonTemplate.Preset.MainActionMedium,
            Localizable.GetTranslation("modal_you_won_right_button")
        );
        var look = Kit.PushButton(
            "View",
            Place.Bottom(54, 0, 176),
            DefaultButtonTemplate.Preset.DismissalSmall,
            Localizable.GetTranslation("modal_you_won_left_button")
        );
        // PuzzlePage depends on two things here: it looks the party up by this name, and it fades
        // it out through the Group at the root.
        return new("Won", Place.Fill)
        {
            new Group().As(out var group),
            new Box { Fill = Fill.Round("#5a2bd0", "#2b0a86", "#1d005e") },
            party,
            goOn,
            look,
            new AtStart(Play),
        };

        void Play()
        {
            word.Write(answer.ToUpperCurrentLanguage());
            // Set to clear before the fade begins, so the party comes in from nothing.
            group.Alpha = 0;
            group.FadeTo(1, 0.3);
            party.PlayPuzzleComplete();
            goOn.Button.OnClickCallback = next;
            look.Button.OnClickCallback = view;
            goOn.PrepareAnimateIn();
            goOn.AnimateIn();
            look.PrepareAnimateIn();
            look.AnimateIn(0.25f);
        }
    }
}

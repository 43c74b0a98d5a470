/*
 * Offers the puzzle difficulty in the settings menu, as a picker over three tracks or as a hard
 * mode switch, and starts the game anew after a change. AddDifficulty decides which row appears,
 * if any, and keeps it in hardModeRow for the hint arrow and for turning the switch back. Both
 * ways ask the player first, check the connection, store the value through PlayerService and end
 * in ChangePuzzleDifficulty, which restarts the game when PuzzleService answers.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Loading;
using static Quorvel.Pelliwick.Service.AnalyticsService;
using Device = Quorvel.Pelliwick.Domain.Device;

// How hard the puzzles are: a switch for some players, three tracks for others. A change begins the worlds anew.
public sealed partial class SettingsMenuController
{
    /// <summary>
    /// The picker shows the names in this order and answers with an index into this array, so the
    /// order here is the order on screen.
    /// </summary>
    static readonly PuzzleDifficulty[] Tracks =
    [
        PuzzleDifficulty.NEW_EASY,
        PuzzleDifficulty.NEW_MEDIUM,
        PuzzleDifficulty.NEW_HARD,
    ];

    /// <summary>
    /// Holds the dropdown row, the switch row or null. The cast in OnHardModeChanged relies on that
    /// handler being wired to the switch row alone.
    /// </summary>
    Component? hardModeRow;

    /// <summary>The easiest track of all is none that a player chooses. Who has no track yet gets the puzzles of the middle one.</summary>
    static PuzzleDifficulty DisplayDifficulty =>
        PlayerService.GetDevice().PuzzleDifficulty switch
        {
            PuzzleDifficulty.NEW_VERYEASY => PuzzleDifficulty.NEW_EASY,
            var one when Tracks.Contains(one) => one,
            _ => PuzzleDifficulty.NEW_MEDIUM,
        };

    void AddDifficulty(Device device)
    {
        var available = LanguageService.HardModeAvailable();
        // The dropdown is the sole row of this section, so without it the section is destroyed;
        // whoever uses DifficultyControls later must ask Exists first.
        if (available && GrupoABService.CanSeeMultiDifficultyTracks())
            hardModeRow = Add(DifficultyControls, "settings_difficulty_title", NameOf(DisplayDifficulty), PickDifficulty);
        else
            DifficultyControls.Destroy();
        // The switch is the second choice: it needs hard mode to be available, no dropdown, and
        // its own group. It goes into the puzzle section, as the difficulty section is gone by
        // now.
        if (!available || hardModeRow is not null || !GrupoABService.CanSeeHardModeToggle())
            return;
        var row = Add(
            PuzzleControls,
            "settings_hard_mode",
            "flame",
            ButtonPaint.Orange,
            device.PuzzleDifficulty == PuzzleDifficulty.HARD,
            OnHardModeChanged
        );
        hardModeRow = row;
    }

    static string NameOf(PuzzleDifficulty track) =>
        Localizable.GetTranslation("settings_difficulty_" + track.ToDescriptionString());

    void OnHardModeChanged(bool hard)
    {
        Sounds?.PlayToggleSound();
        var way = hard ? "harder" : "easier";
        Ask(
            "Change Hard Mode",
            $"modal_change_difficulty_{way}_title",
            $"modal_change_difficulty_{way}_text",
            "modal_confirmation_yes_button",
            Change,
            "modal_confirmation_no_button",
            TurnBack
        );

        // The switch has moved before the question appears, so "no", closing the modal and a
        // missing connection put it back. It is done silently, since a normal change would bring
        // up the question again.
        void TurnBack() => ((SettingsMenuItemToggleController)hardModeRow!).ToggleComponent.SetSilently(!hard);

        void Change()
        {
            // Checked when the player says yes, since the connection may have been lost while the
            // question was open.
            if (!InternetService.Instance.HasInternet())
            {
                AlertModalManager.Instance.ShowNoInternetModal(
                    static () => { },
                    errorCode: ErrorCode.SETTINGS_HARDMODE_NOINTERNET
                );
                TurnBack();
                return;
            }
            PlayerService.UpdateDificuldadeDoPuzzle(hard ? PuzzleDifficulty.HARD : PuzzleDifficulty.REGULAR);
            if (hard)
            {
                HardModeOn();
                UserDefaultsService.SetUserSetHardMode();
            }
            else
            {
                HardModeOff();
                // The extra event is only for players who carry the flag that turning hard mode on
                // sets above. Someone who was on hard without it sends HardModeOff alone.
                if (UserDefaultsService.GetUserSetHardMode())
                    HardModeDesistiu();
            }
            ChangePuzzleDifficulty();
        }
    }

    void PickDifficulty(Label choice)
    {
        if (!InternetService.Instance.HasInternet())
        {
            AlertModalManager.Instance.ShowNoInternetModal(
                static () => { },
                errorCode: ErrorCode.SETTINGS_MULTITRACKSMODE_NOINTERNET
            );
            return;
        }
        Picker()
            .Setup(
                Localizable.GetTranslation("pickerview_difficulty_track_text"),
                [.. Tracks.Select(NameOf)],
                choice.Text,
                chosen =>
                {
                    // Compares with the track on display, not the stored one. A device on
                    // NEW_VERYEASY shows NEW_EASY, so choosing the easy track there changes
                    // nothing and asks nothing.
                    if (Tracks[chosen] != DisplayDifficulty)
                        ConfirmTrack(Tracks[chosen], choice);
                }
            );
    }

    /// <summary>
    /// The label still shows the old track while the question is open and changes only after a yes
    /// with a connection. That is why no action for "no" is passed: there is nothing to turn back.
    /// </summary>
    static void ConfirmTrack(PuzzleDifficulty track, Label choice)
    {
        ModalConfirmTrackChangeAppeared();
        Ask(
            "Change Difficulty Track",
            "modal_change_confirmation_title",
            "modal_change_confirmation_warning",
            "modal_confirmation_yes_button",
            Change,
            "modal_confirmation_no_button"
        );

        void Change()
        {
            // PickDifficulty has checked this already, but picker and question may have stayed
            // open for a while since.
            if (!InternetService.Instance.HasInternet())
            {
                AlertModalManager.Instance.ShowNoInternetModal(
                    static () => { },
                    errorCode: ErrorCode.SETTINGS_MULTITRACKSMODE_NOINTERNET
                );
                return;
            }
            choice.Text = NameOf(track);
            PlayerService.UpdateDificuldadeDoPuzzle(track);
            ChangePuzzleDifficulty();
        }
    }

    /// <summary>
    /// Expects the new difficulty to be stored already. The answer's content is ignored: the
    /// overlay goes and the game restarts whatever it says.
    /// </summary>
    static void ChangePuzzleDifficulty()
    {
        OverlayController.Instance.Show(Owner);
        PuzzleService.UserChangedPuzzleDifficulty(static _ =>
        {
            OverlayController.Instance.Hide(Owner);
            GameManager.Instance.Restart();
        });
    }

    /// <summary>A hand that nudges the row from its left.</summary>
    void ShowHardModeArrow()
    {
        // Some players get neither dropdown nor switch, and then there is nothing to point at.
        if (hardModeRow is null)
            return;
        var arrow = new Picture
        {
            Sprite = "hand",
            KeepAspect = true,
            Touchable = false,
        }.On("Arrow", Place.Corner(0.5f, 0, 64, 64, 0, -34));
        // Keeps the hand out of the row's layout, so that it stays where it was placed and can be
        // moved freely.
        arrow.Element.Add(new LayoutItem { Ignored = true });
        hardModeRow.Element.Add(arrow);
        // Read once before the first move. Each round goes to rest + 16 and back to this same
        // value, so the hand does not drift.
        var rest = arrow.Element.Y;
        Run(Nudge());

        IEnumerator<Wait> Nudge()
        {
            // The rows have their places once the frame has been laid out.
            yield return Wait.Frame;
            ModalMenu?.ScrollView.Reveal(hardModeRow);
            while (true)
            {
                // Each wait is as long as the move before it, 0.5 seconds, so a nudge out and back
                // takes one second and the moves do not overlap.
                arrow.Element.MoveYTo(rest + 16, 0.5).With(AnimationUtil.CreateBezierCurve(0, 0.7f, 0.588f, 1));
                yield return Wait.Seconds(0.5);
                arrow.Element.MoveYTo(rest, 0.5).With(AnimationUtil.CreateBezierCurve(0.568f, 0, 1, 0.62f));
                yield return Wait.Seconds(0.5);
            }
        }
    }
}

/*
 * Shows one player's name and points twice, in the bar and in the results, from the Player given
 * to Setup. UpdateScore counts the bar from the number on show to the player's present points,
 * while ShowResults runs its own count from zero. The two share no state, so one does not disturb
 * the other.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Vfx;

/// <summary>Name and points of one player, in the bar above the board and in the results.</summary>
public sealed class PlayerScoreController : Component
{
    const double CountTime = 1;

    /// <summary>
    /// The unrounded number behind the bar's text, from which the next count goes on.
    /// </summary>
    float shown;
    Tween? count;

    public required Label ScoreText { get; init; }

    public required Label NameText { get; init; }

    public required Label ResultsScoreText { get; init; }

    public required Label ResultsNameText { get; init; }

    public IPuzzleMultiplayerMatchPlayer Player { get; private set; } = null!;

    float Score
    {
        get => shown;
        // Writing the value also writes the label, so each step of the tween shows itself.
        set => ScoreText.Text = Whole(shown = value);
    }

    public void Setup(IPuzzleMultiplayerMatchPlayer player, string playerName)
    {
        Player = player;
        Score = 0;
        ResultsScoreText.Text = "0";
        NameText.Text = ResultsNameText.Text = playerName;
    }

    /// <summary>Counts up from what is shown.</summary>
    public void UpdateScore()
    {
        // Stopped halfway from 100 to 200, the count goes on from the number reached, without a
        // jump.
        VfxUtils.KillTween(count);
        count = this.Animate(() => Score, value => Score = value, Player.Score, CountTime).With(Ease.InOutCubic);
    }

    /// <summary>Counts up from nothing.</summary>
    public void ShowResults(int playerScore, double duration) =>
        this.Progress(duration, share => ResultsScoreText.Text = Whole(share * playerScore)).With(Ease.OutCirc);

    /// <summary>
    /// The cast cuts off the fraction, so 149.9 shows as 149 and a number is not shown before it is
    /// reached.
    /// </summary>
    static string Whole(float value) => ((int)value).ToString(PlayerLocale.Culture);
}

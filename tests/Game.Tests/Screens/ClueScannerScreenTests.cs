/*
 * Tests the screen on which players solve clues and then judge them, from the stored set of the
 * day to the votes sent to the server. A test saves a ClueScanner record, or none, opens the
 * screen and plays on it. WaitFor carries it from step to step, since the screen blocks input in
 * between, and Sent and Stored show what left the game and what was kept.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using Quorvel.Pelliwick.Controller.ClueScanner;
using Quorvel.Pelliwick.Controller.Home;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Tests.Menus;

public sealed class ClueScannerScreenTests : ScreenTests
{
    /// <summary>
    /// Has the keys from which a Cifra is read. NeedsRating is on in all of them.
    /// </summary>
    static Dictionary<string, object?> Clue(string answer) =>
        new()
        {
            ["Cifra"] = $"{Guid.NewGuid()}",
            ["Dica"] = "clue of " + answer,
            ["Resposta"] = answer,
            ["RespostaNormalizada"] = answer,
            ["IndiceDaRespostaPrincipal"] = 0,
            ["NeedsRating"] = true,
        };

    /// <summary>
    /// Looked up anew at each use, and the cast fails if another screen is open.
    /// </summary>
    static ClueScannerSceneController Screen => (ClueScannerSceneController)Controller.SceneController.Current!;

    /// <summary>
    /// A state counts only once input is free as well, so the next tap or key is not swallowed.
    /// </summary>
    void WaitFor(Func<bool> state) => Player.PlayUntil(() => !Screen.InputBlocked && state());

    /// <summary>
    /// The panel may be missing or inactive, which gives false. The button must also be
    /// interactable, as the panel can be seen before it takes taps.
    /// </summary>
    bool Rating => Player.Stage.Root.Find("RateCifra") is { ActiveInTree: true } && Screen.RateCifra.YeaBtn.Group.Interactable;

    [Fact]
    public void Every_clue_is_solved_or_shown_and_then_judged()
    {
        ClueScannerService.Save(
            new()
            {
                Enabled = true,
                Date = DateTimeProvider.UtcNow,
                Cifras =
                [
                    .. new[] { "GATO", "LUA", "MAR" }.Select(static (answer, index) => new Cifra(Clue(answer), index, "pt")),
                ],
            }
        );
        Answers["ClueScanner/Accept"] = "[]";
        Open("ClueScanner");
        Player.Tap("Agree");
        WaitFor(() => !Player.Stage.Root.Find("Terms")!.ActiveInTree);
        // A wrong word of the right length. Input is blocked after its last letter, and the right
        // word can be typed when the block is over.
        Player.Type("GATA");
        Assert.True(Screen.InputBlocked);
        WaitFor(() => true);
        Player.Type("GATO");
        WaitFor(() => Rating);
        Player.Tap("Yea");
        WaitFor(() => Screen.TextReviewCounter.Text == "2/3");
        Assert.Contains("fun=True&revealed=False&skipped=False", Sent("ClueScanner/RateCifra"));

        Player.Play(1);
        // The second clue is shown instead of solved and its judgement skipped, so the request
        // must say both.
        Player.Tap("Reveal");
        WaitFor(() => Rating);
        Player.Play(1);
        Player.Tap("Skip");
        WaitFor(() => Screen.TextReviewCounter.Text == "3/3");
        Assert.Contains("fun=False&revealed=True&skipped=True", Sent("ClueScanner/RateCifra"));

        Player.Type("MAR");
        WaitFor(() => Rating);
        Player.Tap("Report");
        // Back leaves the report without sending it. The clue must still be open to a second
        // report, which is the one that goes out.
        Player.Press(Key.Back);
        Player.Play(1);
        Player.Tap("Report");
        Player.Play(1);
        Player.Tap("Ok");
        WaitFor(() => Player.Stage.Root.Find("Single")!.ActiveInTree);
        Assert.Contains("category=1&revealed=False", Sent("ClueScanner/ReportCifra"));
        Assert.True(Stored<ClueScanner>()[0].Complete);
        // Three clues but one vote for fun: the others were skipped and reported.
        Assert.Equal(1, PlayerMetricsService.GetPlayerMetrics()!.CifraRatingFunVotes);
    }

    [Fact]
    public void Who_has_done_the_clues_of_the_day_is_told_so()
    {
        // One clue, one review done and the record complete, so nothing is left for today.
        ClueScannerService.Save(
            new()
            {
                Enabled = true,
                AgreementAccepted = true,
                Date = DateTimeProvider.UtcNow,
                Cifras = [new Cifra(Clue("LUA"), 0, "pt")],
                ReviewsDone = 1,
                Complete = true,
            }
        );
        Open("ClueScanner");
        Assert.True(AlertModalManager.Instance.HasOpenedModals());
        Assert.Empty(Player.TakeFaults());
    }

    [Fact]
    public void Without_clues_the_player_is_told_and_can_go_back()
    {
        Stage<HomeSceneData>("Home");
        Open("Home");
        GameManager.Instance.LoadScene(new ClueScannerSceneData());
        // The alert can open while the loading cover is still there, so both are waited for before
        // the button is tapped.
        Player.PlayUntil(static () => AlertModalManager.Instance.HasOpenedModals() && !PreloaderController.Instance.IsOpen());
        Player.Play(1);
        Player.Tap("AlertModal/Button1");
        Arrive("Home");
    }
}

/*
 * Plays the opening film once it is ready and a second has passed, then leads on to the first
 * puzzle. The film's end, the skip button and the back key all meet in OnVideoEnd, where `ended`
 * lets only the first of them through. Init supplies the world that GoToPuzzle needs.
 */
namespace Quorvel.Pelliwick.Controller.Launch;

using Quorvel.Pelliwick.Controller.Home;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain;

/// <summary>Shows the film of the first start, then opens the first puzzle.</summary>
public sealed class MotionComicsSceneController : SceneController<MotionComicsSceneData>
{
    const double Delay = 1;

    Mundo mundo = null!;
    bool isReadyToPlay,
        delayedEnough,
        ended;

    public required Movie Player { get; init; }

    public required DefaultButtonTemplate SkipButton { get; init; }

    protected override bool WelcomesPlayers => false;

    public override void Init(MotionComicsSceneData data)
    {
        mundo = data.Mundo;
        SkipButton.Button.OnClickCallback = OnVideoEnd;
        SkipButton.Element.Active = false;
        // Attached before Open, so that a film that is ready at once is not missed.
        Player.Ready += () =>
        {
            isReadyToPlay = true;
            TryVideoPlay();
        };
        Player.Finished += OnVideoEnd;
        Player.Open("videos/intro_movie.webp");
        this.RunDelayed(Delay, () =>
        {
            delayedEnough = true;
            TryVideoPlay();
            // The back key may end the film within the first second; the button then stays hidden.
            SkipButton.Element.Active = !ended;
        });
        SetReady();
    }

    public override void ShowCollectModal(Action? onNothingToShow) { }

    public override void OnBack() => OnVideoEnd();

    void TryVideoPlay()
    {
        // Ready and the delay both call this, and the later one starts the film: ready after 0.4
        // seconds returns here, and the delay plays it at 1.
        if (!isReadyToPlay || !delayedEnough || ended)
            return;
        AnalyticsService.FrStartIntro();
        Player.Play();
    }

    void OnVideoEnd()
    {
        if (ended)
            return;
        ended = true;
        AnalyticsService.FrFinishIntro();
        Player.Halt();
        SkipButton.Element.Active = false;
        GameManager.OfferSecretMessage(GoToPuzzle);
        GameManager.SecretMessageStartListening();
    }

    void GoToPuzzle()
    {
        var puzzle = PuzzleService.GetPuzzle(mundo.GruposDeFases[0].Fases[0].Puzzle)!;
        GameManager.Instance.ClearStackAndLoadScene(
            new PuzzleSceneData(puzzle, mundo, 0, 0, 0),
            preStack: [new HomeSceneData(), new MapSceneData()]
        );
    }
}

/*
 * Slides or flies a cover over the screen, calls back when the old screen is hidden, and takes the
 * cover away once the new one is ready. A load goes through Show, an entrance, Cover and its
 * callback, then Hide, an exit, Close and Complete. Show stores the mode, from which Hide chooses
 * the matching exit. The tweens covering and uncovering tell both methods what is under way, so
 * that a new Show ends old animations and an early Hide waits for the entrance.
 */
namespace Quorvel.Pelliwick.Controller.Loading;

using Quorvel.Pelliwick.Vfx;

/// <summary>The cover over every change of screens.</summary>
public sealed class PreloaderController : BackableBehaviour, IShow
{
    static readonly Kept<PreloaderController?> instance = new();
    static readonly Kept<Action> firstLoading = new(static () => static () => { });

    /// <summary>
    /// Chooses entrance and exit: START and RESTART show the splash at once, the two world modes
    /// fly the ship, LOAD and EXIT slide the loading screen.
    /// </summary>
    public enum LoadMode
    {
        START,
        RESTART,
        LOAD,
        EXIT,
        NEXT_WORLD,
        PREV_WORLD,
    }

    /// <summary>
    /// Matters for LOAD and EXIT alone. DEFAULT lets LOAD come from the right and EXIT from the
    /// left; the other two name the direction of movement.
    /// </summary>
    public enum AnimationStyle
    {
        DEFAULT,
        LEFT_RIGHT,
        RIGHT_LEFT,
    }

    const double SlideTime = 0.2,
        FadeTime = 0.2,
        ShipArrival = 0.75;
    const int FadeSteps = 20;

    /// <summary>
    /// Turns a smooth fade into 20 jumps of 5%: t = 0.37 gives floor(7.4) / 20 = 0.35, and t = 1
    /// still gives exactly 1, so the fade ends complete.
    /// </summary>
    static readonly Ease InSteps = new(static t => MathF.Floor(t * FadeSteps) / FadeSteps);

    static readonly SoundClip FlyingBy = SoundManager.Effect("ship_flies_by");

    Tween? covering,
        uncovering;

    public static PreloaderController Instance =>
        instance.Value is { Exists: true } known
            ? known
            : instance.Value = GameManager.Instance.Layers.Preloader.Make(LoadingTemplates.Preloader);

    public required Group CanvasGroup { get; init; }

    /// <summary>Slides in over the old screen.</summary>
    public required Element ScreenHolder { get; init; }

    public required Element LoadingScreen { get; init; }

    public required Element SplashScreen { get; init; }

    public required Element WorldTransitionScreen { get; init; }

    public required LoadingTextController LoadingTextController { get; init; }

    public required PreloaderProgressBarVfx ProgressBar { get; init; }

    /// <summary>
    /// What is put in here belongs to the cover: it is destroyed at the next Show or when Complete
    /// runs.
    /// </summary>
    public required Element KeepOnTransitionContainer { get; init; }

    public required LoadingInfosController LoadingInfosController { get; init; }

    public required Element MapTransitionScreenBackground { get; init; }

    /// <summary>The stars that rush by between the worlds.</summary>
    public required Element ParticleStars { get; init; }

    public required MapTransitionScreenVfx MapTransitionScreenVfx { get; init; }

    /// <summary>Zubo's ship, which flies from world to world.</summary>
    public required Element Ship { get; init; }

    public required Figure ShipFigure { get; init; }

    /// <summary>What the ship leaves behind.</summary>
    public required Particles ShipTrail { get; init; }

    /// <summary>The ship of the loading screen.</summary>
    public required Element LoadingShip { get; init; }

    /// <summary>Hears that the first screen of the game is being loaded.</summary>
    public static ref Action FirstLoading => ref firstLoading.Value;

    public LoadMode CurrentLoadMode { get; private set; }

    /// <summary>
    /// Seconds the fading exit waits before it begins, counted from when Hide queues it, not from
    /// Show.
    /// </summary>
    public float CurrentMinimumDelay { get; private set; }

    public override ContextPriority Priority => ContextPriority.PRELOADER;

    /// <summary>While it comes and goes; in between the player waits for the game.</summary>
    bool IShow.Plays => covering is { Playing: true } || uncovering is { Playing: true };

    public bool IsOpen() => Element.Active;

    public override void OnBack() { }

    /// <summary>Covers the screen and calls back once nothing of it can be seen.</summary>
    public void Show(
        LoadMode loadMode,
        Action? callback,
        float minimumDelay = 0,
        bool stopMusic = true,
        Element? keepOnTransition = null,
        AnimationStyle animationStyle = AnimationStyle.DEFAULT,
        string sceneName = ""
    )
    {
        // Who waits for the screen to be covered is told so now; who waits to see it again waits in vain.
        covering?.Kill(complete: true);
        uncovering?.Kill();
        // Also ends a Hide that still waits for pictures, which would otherwise take away the new
        // cover.
        StopRoutines();
        base.Show();
        // Must come before the new element is moved in, or that would be destroyed too.
        KeepOnTransitionContainer.DestroyChildren();
        keepOnTransition?.SetParent(KeepOnTransitionContainer, keepPlace: false);
        if (stopMusic)
            SoundManager.Instance?.DoFadeOut();
        HideProgressBar();
        Element.Active = true;
        // The last fade left it at 0.
        CanvasGroup.Alpha = 1;
        (CurrentMinimumDelay, CurrentLoadMode) = (minimumDelay, loadMode);
        LoadingTextController.Init(sceneName, TextType.LOADING);

        var starting = loadMode is LoadMode.START or LoadMode.RESTART;
        var travelling = loadMode is LoadMode.NEXT_WORLD or LoadMode.PREV_WORLD;
        LoadingScreen.Active = !travelling;
        SplashScreen.Active = starting;
        WorldTransitionScreen.Active = travelling;
        // As a child of the visible screen, version and id move and vanish with it.
        LoadingInfosController.Setup(
            starting ? SplashScreen
            : travelling ? MapTransitionScreenBackground
            : LoadingScreen
        );
        // A flight out leaves the tip far off screen, and a slide cut short can leave the holder
        // anywhere.
        ScreenHolder.X = LoadingTextController.LoadingText.Element.X = 0;
        LoadingTextController.LoadingText.Alpha = 1;
        // The old screen is still in view during the entrance; Cover(true) follows when it is
        // hidden.
        GameManager.Instance.Layers.Cover(false);
        if (starting)
        {
            // Runs for RESTART as well as START. There is no entrance here, so the callback is
            // called before Show returns.
            FirstLoading();
            Cover(callback);
        }
        else if (travelling)
            ShipSlideIn(toLeft: loadMode == LoadMode.PREV_WORLD, callback);
        else
            SlideIn(
                animationStyle == AnimationStyle.DEFAULT
                    ? loadMode == LoadMode.LOAD
                    : animationStyle == AnimationStyle.RIGHT_LEFT,
                callback
            );
    }

    /// <summary>Uncovers the screen and calls back when that is done.</summary>
    public void Hide(Action? onReady, bool animated = true)
    {
        // The order of the cases counts. A closed cover still answers its caller; a running
        // entrance is waited for, after which Hide decides anew; a running exit takes on the
        // further callback; pictures still loading delay the rest; and only then does the mode
        // choose the exit.
        if (!Element.Active)
            Complete(onReady);
        else if (!animated)
        {
            if (CurrentLoadMode == LoadMode.START)
                LoadingScreen.Active = false;
            Close();
        }
        else if (covering is { Playing: true })
            covering.Completed += () => Hide(onReady);
        else if (uncovering is { Alive: true })
            uncovering.Completed += onReady;
        else if (!Pictures.AreReady)
            Run(HideWithPictures(onReady));
        else if (CurrentLoadMode == LoadMode.RESTART)
            CloseAndComplete(onReady);
        else if (CurrentLoadMode is LoadMode.NEXT_WORLD or LoadMode.PREV_WORLD)
            ShipSlideOut(toLeft: CurrentLoadMode == LoadMode.NEXT_WORLD, onReady);
        else
        {
            // On a start the loading screen is active beneath the splash. It is switched off so
            // that the splash alone fades.
            if (CurrentLoadMode == LoadMode.START)
                LoadingScreen.Active = false;
            // Uncover comes before the fade, since the new screen shows through from its first
            // step. With a delay of 0.5 the cover is gone after 0.7 seconds.
            uncovering = new Sequence()
                .Wait(CurrentMinimumDelay)
                .Call(Uncover)
                .Append(CanvasGroup.FadeTo(0, FadeTime).With(InSteps))
                .Then(() => CloseAndComplete(onReady));
        }
    }

    public override void Hide() => Hide(null);

    /// <param name="progress">From 0 to 1.</param>
    public void SetProgress(float progress)
    {
        // Callers need not show the bar first: the first progress after a Show does it.
        if (!ProgressBar.Element.ActiveInTree)
            ShowProgressBar();
        ProgressBar.SetProgress(progress);
    }

    public void ShowProgressBar()
    {
        ProgressBar.Element.Active = true;
        ProgressBar.Show(1);
    }

    public void HideProgressBar() => ProgressBar.Element.Active = false;

    void SlideIn(bool fromRight, Action? callback)
    {
        ScreenHolder.X = fromRight ? Element.Width : -Element.Width;
        covering = ScreenHolder.MoveXTo(0, SlideTime).Then(() => Cover(callback));
        // The ship lags behind, overtakes a little and settles.
        LoadingShip.X = ScreenHolder.X / 2;
        // Not part of covering: the callback comes after 0.2 seconds while the ship goes on
        // settling until 0.75.
        LoadingShip.MoveXTo(0, ShipArrival).With(Ease.OutBack);
    }

    void ShipSlideIn(bool toLeft, Action? callback)
    {
        var text = LoadingTextController.LoadingText;
        var width = Element.Width;
        // Background and tip start on the side the ship flies to, the ship on the other. With a
        // width of 1000 and a flight to the right they start at 1500 and the ship at -1500, and
        // all meet at 0.
        var away = (toLeft ? -1 : 1) * width * 1.5f;
        MapTransitionScreenBackground.X = away;
        text.Element.X = away;
        text.Alpha = 0;
        Ship.AnchoredPosition = new(-away, text.Element.Y);
        // The stars rush towards the ship; its trail stays behind.
        var behind = toLeft ? 1 : -1;
        ParticleStars.Angle = toLeft ? 270 : 90;
        ParticleStars.LocalPosition = new(-behind * width / 2, 0);
        // Abs sets the sign afresh instead of flipping it, so two flights in the same direction
        // give the same trail. A force of -420 becomes 420 when flying left.
        foreach (var trail in ShipTrail.Element.GetBelow<Particles>())
            (trail.Force, trail.Velocity) = (
                trail.Force with
                {
                    X = behind * MathF.Abs(trail.Force.X),
                },
                trail.Velocity with
                {
                    X = behind * MathF.Abs(trail.Velocity.X),
                }
            );
        Ship.Turn = new(0, toLeft ? 180 : 0, 0);
        // The class name is qualified because the property ShipFigure hides it here.
        ShipFigure.Play(toLeft ? Vfx.Figures.ShipFigure.MirroredFlight : Vfx.Figures.ShipFigure.Flight, loop: true);
        Ship.Active = ParticleStars.Active = ShipTrail.Element.Active = true;
        MapTransitionScreenVfx.LoopAnimateShipUpdown();
        SoundManager.Instance?.PlaySound(FlyingBy);
        // The parts start together and the longest lasts 1.5 seconds, so Cover waits for ship and
        // tip although the background is in place after 0.8.
        covering = new Sequence()
            .Insert(0, MapTransitionScreenBackground.LocalMoveXTo(0, 0.8))
            .Insert(0, Ship.LocalMoveXTo(0, 1.5))
            .Insert(0, text.Element.MoveXTo(0, 1.5))
            .Insert(0, text.FadeTo(1, 1.5))
            .Then(() => Cover(callback));
    }

    void ShipSlideOut(bool toLeft, Action? onReady)
    {
        var text = LoadingTextController.LoadingText;
        // The ship flies on the way it came and the rest leaves behind it: going to the next world
        // with a width of 1000, the background moves to -2000 and the ship to 2000.
        var away = (toLeft ? -2 : 2) * Element.Width;
        var start = 0.0;
        if (ProgressBar.Element.ActiveInTree)
        {
            ProgressBar.Hide(0.5f);
            // Gives the bar time to vanish first, which makes the exit 1.5 seconds instead of 1.
            start = 0.5;
        }
        uncovering = new Sequence()
            .CallAt(start, Uncover)
            .Insert(start, text.Element.LocalMoveXTo(away, 1).With(Ease.InQuad))
            .Insert(start, text.FadeTo(0, 1))
            .Insert(start, MapTransitionScreenBackground.LocalMoveXTo(away, 1).With(Ease.InQuad))
            .Insert(start, Ship.LocalMoveXTo(-away, 1).With(Ease.InQuad))
            .Then(() =>
            {
                ParticleStars.Active = ShipTrail.Element.Active = false;
                HideProgressBar();
                CloseAndComplete(onReady);
            });
    }

    /// <summary>Lets the new screen appear at once and whole.</summary>
    IEnumerator<Wait> HideWithPictures(Action? onReady)
    {
        yield return Wait.Until(static () => Pictures.AreReady);
        // Goes through all cases again, as the state may have changed during the wait.
        Hide(onReady);
    }

    static void Cover(Action? callback)
    {
        // Must precede the callback, in which the caller may begin to change screens.
        GameManager.Instance.Layers.Cover(true);
        callback?.Invoke();
    }

    static void Uncover() => GameManager.Instance.Layers.Cover(false);

    void Close()
    {
        // Completing an entrance runs its Cover(callback), which covers the layers again, so
        // Uncover has to follow.
        covering?.Kill(complete: true);
        Uncover();
        base.Hide();
        Element.Active = false;
    }

    void CloseAndComplete(Action? onReady)
    {
        Close();
        Complete(onReady);
    }

    void Complete(Action? onReady)
    {
        LoadingTextController.Stop();
        KeepOnTransitionContainer.DestroyChildren();
        // Comes last because the callback may call Show again; cleaning up after it would stop the
        // new tips and destroy the newly kept element.
        onReady?.Invoke();
    }
}

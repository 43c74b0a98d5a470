namespace Quorvel.Pelliwick.Controller.Loading;

using System;
using System.Collections.Generic;
using Quorvel.Engine;
using Quorvel.Pelliwick.Vfx;

/// <summary>The cover over every change of screens.</summary>
public sealed class PreloaderController : BackableBehaviour
{
    public enum LoadMode { START, RESTART, LOAD, EXIT, NEXT_WORLD, PREV_WORLD }

    public enum AnimationStyle { DEFAULT, LEFT_RIGHT, RIGHT_LEFT }

    const float SlideTime = 0.2f, FadeStep = 0.05f, FadeStepTime = 0.01f;

    static PreloaderController? instance;

    public static PreloaderController Instance =>
        instance is { Exists: true } ? instance : instance = GameManager.Instance.Layers.Preloader.Make(LoadingTemplates.Preloader);

    public required Group CanvasGroup { get; init; }

    /// <summary>Slides in over the old screen.</summary>
    public required Element ScreenHolder { get; init; }

    public required Element LoadingScreen { get; init; }

    public required Element SplashScreen { get; init; }

    public required Element WorldTransitionScreen { get; init; }

    public required LoadingTextController LoadingTextController { get; init; }

    public required PreloaderProgressBarVfx ProgressBar { get; init; }

    /// <summary>Takes the old screen while the cover slides over it.</summary>
    public required Element CanvasSceneHolder { get; init; }

    public required Element KeepOnTransitionContainer { get; init; }

    public required LoadingInfosController LoadingInfosController { get; init; }

    public required Element MapTransitionScreenBackground { get; init; }

    public required MapTransitionScreenVfx MapTransitionScreenVfx { get; init; }

    /// <summary>Zubo's ship, which flies from world to world.</summary>
    public required Element Ship { get; init; }

    public LoadMode CurrentLoadMode { get; private set; }

    public float CurrentMinimumDelay { get; private set; }

    public override ContextPriority Priority => ContextPriority.PRELOADER;

    public bool IsOpen() => Element.Active;

    public override void OnBack() { }

    /// <summary>Covers the screen and calls back once nothing of it can be seen.</summary>
    public void Show(LoadMode loadMode, Action? callback, float minimumDelay = 0, bool stopMusic = true, Element? keepOnTransition = null,
        AnimationStyle animationStyle = AnimationStyle.DEFAULT, string sceneName = "")
    {
        base.Show();
        if (keepOnTransition is not null) Keep(keepOnTransition);
        if (stopMusic) SoundManager.Instance?.DoFadeOut();
        HideProgressBar();
        Element.Active = true;
        CanvasGroup.Alpha = 1;
        (CurrentMinimumDelay, CurrentLoadMode) = (minimumDelay, loadMode);
        LoadingTextController.Init(sceneName, TextType.LOADING);
        StopRoutines();

        var starting = loadMode is LoadMode.START or LoadMode.RESTART;
        var travelling = loadMode is LoadMode.NEXT_WORLD or LoadMode.PREV_WORLD;
        LoadingScreen.Active = !travelling;
        SplashScreen.Active = starting;
        WorldTransitionScreen.Active = travelling;
        LoadingInfosController.Setup(starting ? SplashScreen : travelling ? MapTransitionScreenBackground : LoadingScreen);
        if (starting) callback?.Invoke();
        else if (travelling) ShipSlideIn(toLeft: loadMode == LoadMode.PREV_WORLD, callback);
        else SlideIn(animationStyle == AnimationStyle.DEFAULT ? loadMode == LoadMode.LOAD : animationStyle == AnimationStyle.RIGHT_LEFT, callback);
    }

    /// <summary>Uncovers the screen and calls back when that is done.</summary>
    public void Hide(Action? onReady, bool animated = true)
    {
        if (!Element.Active)
        {
            Complete(onReady);
            return;
        }
        if (!animated)
        {
            if (CurrentLoadMode == LoadMode.START) LoadingScreen.Active = false;
            Close();
            return;
        }
        switch (CurrentLoadMode)
        {
            case LoadMode.RESTART:
                Close();
                Complete(onReady);
                break;
            case LoadMode.NEXT_WORLD or LoadMode.PREV_WORLD:
                ShipSlideOut(toLeft: CurrentLoadMode == LoadMode.NEXT_WORLD, onReady);
                break;
            default:
                if (CurrentLoadMode == LoadMode.START) LoadingScreen.Active = false;
                Run(FadeOut(onReady));
                break;
        }
    }

    public override void Hide() => Hide(null);

    /// <param name="progress">From 0 to 1.</param>
    public void SetProgress(float progress)
    {
        if (!ProgressBar.Element.ActiveInTree) ShowProgressBar();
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
        var canvas = SceneController.Current?.SceneCanvas;
        canvas?.SetParent(CanvasSceneHolder, keepPlace: false);
        ScreenHolder.X = fromRight ? Element.Width : -Element.Width;
        ScreenHolder.MoveXTo(0, SlideTime).Then(() =>
        {
            CanvasSceneHolder.DestroyChildren();
            callback?.Invoke();
        });
    }

    void ShipSlideIn(bool toLeft, Action? callback)
    {
        var text = LoadingTextController.LoadingText;
        var width = Element.Width;
        var away = (toLeft ? -1 : 1) * width * 1.5f;
        ScreenHolder.X = 0;
        MapTransitionScreenBackground.X = away;
        text.Element.X = away;
        text.Alpha = 0;
        Ship.AnchoredPosition = new(-away, text.Element.Y);
        Ship.Turn = new(0, toLeft ? 180 : 0, 0);
        Ship.Active = true;
        MapTransitionScreenVfx.LoopAnimateShipUpdown();
        var slide = new Sequence()
            .Insert(0, MapTransitionScreenBackground.LocalMoveXTo(0, 0.8))
            .Insert(0, Ship.LocalMoveXTo(0, 1.5))
            .Insert(0, text.Element.MoveXTo(0, 1.5))
            .Insert(0, text.FadeTo(1, 1.5));
        if (callback is not null) slide.Then(callback);
    }

    void ShipSlideOut(bool toLeft, Action? onReady)
    {
        var text = LoadingTextController.LoadingText;
        var away = (toLeft ? -2 : 2) * Element.Width;
        var start = 0.0;
        if (ProgressBar.Element.ActiveInTree)
        {
            ProgressBar.Hide(0.5f);
            start = 0.5;
        }
        new Sequence()
            .Insert(start, text.Element.LocalMoveXTo(away, 1).With(Ease.InQuad))
            .Insert(start, text.FadeTo(0, 1))
            .Insert(start, MapTransitionScreenBackground.LocalMoveXTo(away, 1).With(Ease.InQuad))
            .Insert(start, Ship.LocalMoveXTo(-away, 1).With(Ease.InQuad))
            .Then(() =>
            {
                HideProgressBar();
                Close();
                Complete(onReady);
            });
    }

    IEnumerator<Wait> FadeOut(Action? onReady)
    {
        if (CurrentMinimumDelay > 0) yield return Wait.Seconds(CurrentMinimumDelay);
        // A step a hundredth of a second, however long a frame takes.
        for (var elapsed = 0f; CanvasGroup.Alpha > 0; elapsed += Stage.Time.Delta)
        {
            CanvasGroup.Alpha = 1 - FadeStep * MathF.Floor(elapsed / FadeStepTime);
            yield return Wait.Frame;
        }
        Close();
        Complete(onReady);
    }

    void Close()
    {
        base.Hide();
        Element.Active = false;
    }

    void Complete(Action? onReady)
    {
        LoadingTextController.Stop();
        KeepOnTransitionContainer.DestroyChildren();
        onReady?.Invoke();
    }

    void Keep(Element element)
    {
        KeepOnTransitionContainer.DestroyChildren();
        element.SetParent(KeepOnTransitionContainer, keepPlace: false);
    }
}

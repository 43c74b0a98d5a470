namespace Quorvel.Pelliwick.Controller.JogadaGuiada;

using Quorvel.Pelliwick.Vfx;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;

/// <summary>
/// Explains a screen step by step: it covers the screen, lifts something above the cover, points at it and says a word. A step is
/// either shown by one <c>Setup</c>, which ends the tour, or begun by <see cref="ShowBasicJogadaGuiada"/> and furnished by the
/// operations after it.
/// </summary>
public sealed class OverlayJogadaGuiadaController : Component
{
    /// <summary>Degrees by which the hand leans, unless a screen says otherwise.</summary>
    public const float FinalHandRotation = 27.5f;

    const float HandSize = 0.87f,
        HandWay = 35;

    Mirror? clickArea;

    public required Element Overlay { get; init; }

    public required Group OverlayCanvasGroup { get; init; }

    public required Element ZuboHand { get; init; }

    public required Element BalaoJogadaGuiada { get; init; }

    public required Label BalaoJogadaGuiadaText { get; init; }

    public required Element BtnContainer { get; init; }

    public required DefaultButtonTemplate ConfirmButton { get; init; }

    public required ZuboSpineAnimation ZuboAnimation { get; init; }

    public required Element ZuboContainer { get; init; }

    public Tween? Tween { get; private set; }

    /// <summary>What the last <c>Setup</c> lifted.</summary>
    public Element? ObjectHighlighted { get; private set; }

    /// <summary>Undoes the step.</summary>
    public List<Action> CleanUpActions { get; private set; } = [];

    /// <param name="handReferencePosition">Where on the screen the hand taps, in pixels.</param>
    /// <param name="balaoAnchorMin">A corner of the balloon, as a fraction of the screen.</param>
    /// <param name="instantiateCopy">Leaves the object where it is, and lifts its image.</param>
    public void Setup(
        Element parentRectTransform,
        Element objectToHighlight,
        Vector2 handReferencePosition,
        Vector2 balaoAnchorMin,
        Vector2 balaoAnchorMax,
        string balaoText,
        Action? onClick,
        bool instantiateCopy,
        float handRotation,
        bool blockClickOnObject = false,
        bool hideHand = false,
        bool showButton = false,
        Vector2? btnAnchorMin = null,
        Vector2? btnAnchorMax = null,
        string btnText = "",
        Action? onClickButton = null
    )
    {
        ShowAlone(
            parentRectTransform,
            objectToHighlight,
            handReferencePosition,
            balaoText,
            onClick,
            instantiateCopy,
            handRotation,
            blockClickOnObject,
            hideHand
        );
        SetupButton(showButton, btnAnchorMin, btnAnchorMax, btnText, onClickButton);
        SetupBalaoAnchors(balaoAnchorMin, balaoAnchorMax);
    }

    /// <param name="balaoPosition">On the screen, in pixels.</param>
    public void Setup(
        Element parentRectTransform,
        Element objectToHighlight,
        Vector2 handReferencePosition,
        Vector2 balaoPosition,
        string balaoText,
        Action? onClick,
        Vector2 balaoPivot,
        bool instantiateCopy,
        float handRotation,
        bool blockClickOnObject = false,
        bool hideHand = false,
        bool showButton = false,
        Vector2? btnAnchorMin = null,
        Vector2? btnAnchorMax = null,
        string buttonText = "",
        Action? onClickButton = null
    )
    {
        ShowAlone(
            parentRectTransform,
            objectToHighlight,
            handReferencePosition,
            balaoText,
            onClick,
            instantiateCopy,
            handRotation,
            blockClickOnObject,
            hideHand
        );
        SetupButton(showButton, btnAnchorMin, btnAnchorMax, buttonText, onClickButton);
        SetupBalaoPosition(balaoPosition, balaoPivot);
    }

    /// <param name="parentRectTransform">What is covered; without one, all that lies around this overlay.</param>
    public void ShowBasicJogadaGuiada(
        Vector2 handReferencePosition,
        string balaoText,
        Element? parentRectTransform = null,
        float handRotation = FinalHandRotation,
        bool hideHand = false
    )
    {
        CleanUpActions = [];
        Show(parentRectTransform ?? Element.Parent!, handReferencePosition, balaoText, handRotation, hideHand);
        BtnContainer.Active = false;
    }

    /// <summary>Has the hand tap a place on the screen, in pixels.</summary>
    public void PointAt(Vector2 hand, float handRotation = FinalHandRotation)
    {
        ZuboHand.Active = true;
        (ZuboHand.WorldPosition, ZuboHand.Scale, ZuboHand.Angle) = (hand, new(HandSize), handRotation);
        var (sin, cos) = MathF.SinCos(handRotation * MathF.PI / 180);
        var back = hand + new Vector2(sin, -cos) * HandWay * Overlay.WorldScale;
        VfxUtils.KillTween(Tween);
        Tween = new Sequence { Target = this }
            .Insert(0, ZuboHand.WorldMoveTo(back, 0.5).With(AnimationUtil.CreateBezierCurve(0, 0.7f, 0.588f, 1)))
            .Insert(0.5, ZuboHand.WorldMoveTo(hand, 0.5).With(AnimationUtil.CreateBezierCurve(0.568f, 0, 1, 0.62f)))
            .Insert(0, ZuboHand.ScaleTo(1, 0.1).With(AnimationUtil.CreateBezierCurve(0.345f, 0, 0.464f, 0.99f)))
            .Insert(0.8333, ZuboHand.ScaleTo(HandSize, 0.1667).With(AnimationUtil.CreateBezierCurve(0.25f, 0, 0.75f, 1)))
            .Forever();
    }

    public void UpdateBalaoText(string balaoText) => BalaoJogadaGuiadaText.Text = balaoText;

    /// <param name="margin">To the left and right, in canvas units.</param>
    public void SetupBalaoAnchors(Vector2 anchorMin, Vector2 anchorMax, float margin = 0)
    {
        Stretch(BalaoJogadaGuiada, anchorMin, anchorMax);
        BalaoJogadaGuiada.SizeDelta = new(-2 * margin, 0);
        BalaoJogadaGuiadaText.Element.Pivot = new(0.5f);
    }

    public void SetupBalaoPosition(Vector2 balaoPosition, Vector2 balaoPivot)
    {
        Stretch(BalaoJogadaGuiada, new(0.5f), new(0.5f));
        // The paper is as large as its text, around this point.
        if (balaoPivot != Vector2.Zero)
            BalaoJogadaGuiadaText.Element.Pivot = balaoPivot;
        BalaoJogadaGuiada.WorldPosition = balaoPosition;
    }

    /// <summary>Puts the button of <c>Setup</c> right under what it lifted.</summary>
    public void SetButtonBellowObject()
    {
        const float Height = 108;
        if (ObjectHighlighted is not { } lifted)
            return;
        (BtnContainer.AnchorMin, BtnContainer.AnchorMax) = (
            BtnContainer.AnchorMin with
            {
                Y = lifted.AnchorMin.Y,
            },
            BtnContainer.AnchorMax with
            {
                Y = lifted.AnchorMax.Y,
            }
        );
        BtnContainer.Pivot = BtnContainer.Pivot with { Y = 1 };
        BtnContainer.SizeDelta = new(0, Height);
        BtnContainer.Y = lifted.Y - lifted.Pivot.Y * lifted.Height;
    }

    /// <param name="orderIndex">How many things of the layer lie below it; less than zero puts it above all.</param>
    /// <param name="cloneBlocksRaycast">Keeps touches of the image from what lies behind it.</param>
    /// <returns>What lies on the layer now.</returns>
    public Element HighlightObject(Element obj, bool instantiate = true, int orderIndex = -1, bool cloneBlocksRaycast = false)
    {
        Element lifted;
        if (instantiate)
        {
            lifted = Copy(obj, cloneBlocksRaycast);
            CleanUpActions.Add(lifted.Destroy);
        }
        else
        {
            lifted = obj;
            CleanUpActions.Add(Lift(obj));
        }
        lifted.Order = orderIndex < 0 ? int.MaxValue : orderIndex;
        return lifted;
    }

    /// <summary>Lifts the object and ends the step when its button is tapped. Without a button it stays where it is.</summary>
    public void SetupObjectClick(
        Element obj,
        Action onClick,
        bool instantiate = true,
        int orderIndex = -1,
        bool cloneBlocksRaycast = false
    )
    {
        if (obj.Get<Clickable>() is not { } clickable)
            return;
        var lifted = HighlightObject(obj, instantiate, orderIndex, cloneBlocksRaycast);
        if (lifted.Get<Mirror>() is { } mirror)
        {
            mirror.Touchable = true;
            mirror.Clicked += () => Finish(onClick);
        }
        else if (clickable is Button button)
        {
            var before = button.OnClickCallback;
            CleanUpActions.Add(() => button.OnClickCallback = before);
            button.OnClickCallback = () => CompleteAndCleanUp(onClick);
        }
        else
        {
            void End() => CompleteAndCleanUp(onClick);
            CleanUpActions.Add(() => clickable.Clicked -= End);
            clickable.Clicked += End;
        }
    }

    /// <summary>A touch anywhere beside the lifted objects ends the step.</summary>
    public void SetupClickOnBackground(Action onClick)
    {
        clickArea?.Destroy();
        clickArea = new Mirror().On("ClickArea", Place.Fill);
        clickArea.Clicked += () => CompleteAndCleanUp(onClick);
        Overlay.Add(clickArea);
        clickArea.Element.ToBack();
    }

    /// <param name="dismissAfterAction">The button ends the step.</param>
    public void ShowButton(Vector2 anchorMin, Vector2 anchorMax, string buttonText, Action onClickButton, bool dismissAfterAction)
    {
        BtnContainer.Active = true;
        Stretch(BtnContainer, anchorMin, anchorMax);
        ConfirmButton.Setup(
            Preset.MainActionMedium,
            buttonText,
            dismissAfterAction ? () => CompleteAndCleanUp(onClickButton) : onClickButton
        );
    }

    /// <summary>Ends a step. The overlay stays for the next one.</summary>
    public void CompleteAndCleanUp(Action callback)
    {
        // The callback may begin the next step, which has a list of its own.
        var undo = CleanUpActions;
        CleanUpActions = [];
        foreach (var action in undo)
            action();
        clickArea?.Destroy();
        clickArea = null;
        Overlay.Active = false;
        callback();
    }

    public void SetupZubo(Vector2 zuboAnchorMin, Vector2 zuboAnchorMax)
    {
        ZuboContainer.Active = true;
        (ZuboContainer.AnchorMin, ZuboContainer.AnchorMax) = (zuboAnchorMin, zuboAnchorMax);
        ZuboAnimation.PrepareJogadaGuiada();
    }

    public void PlayZuboAnimation() => ZuboAnimation.PlayJogadaGuiada();

    public void HideAndDestroy(Action? afterHide)
    {
        Overlay.Active = false;
        afterHide?.Invoke();
        if (Exists)
            Destroy();
    }

    protected override void Destroyed()
    {
        VfxUtils.KillTween(Tween);
        ObjectHighlighted = null;
        // It may lie in another part of the screen.
        Overlay.Destroy();
    }

    void ShowAlone(
        Element parent,
        Element lifted,
        Vector2 hand,
        string text,
        Action? onClick,
        bool copy,
        float handRotation,
        bool blockClick,
        bool hideHand
    )
    {
        CleanUpActions = [];
        Show(parent, hand, text, handRotation, hideHand);
        if (copy)
        {
            ObjectHighlighted = Copy(lifted, touchable: true);
            if (!blockClick && lifted.Get<Clickable>() is not null)
                ObjectHighlighted.Get<Mirror>()!.Clicked += () => Leave(onClick);
        }
        else
        {
            CleanUpActions.Add(Lift(lifted));
            ObjectHighlighted = lifted;
            if (lifted.Get<Clickable>() is { } clickable)
            {
                void End() => Leave(onClick);
                CleanUpActions.Add(() => clickable.Clicked -= End);
                clickable.Clicked += End;
            }
        }
        ObjectHighlighted.ToBack();
    }

    void SetupButton(bool show, Vector2? anchorMin, Vector2? anchorMax, string text, Action? onClick)
    {
        BtnContainer.Active = show;
        Stretch(BtnContainer, anchorMin ?? Vector2.Zero, anchorMax ?? Vector2.One);
        if (show)
            ConfirmButton.Setup(Preset.MainActionMedium, text, () => Leave(onClick));
    }

    /// <summary>Ends the whole tour.</summary>
    void Leave(Action? then)
    {
        foreach (var action in CleanUpActions)
            action();
        CleanUpActions = [];
        HideAndDestroy(then);
    }

    void Finish(Action onClick)
    {
        SoundManager.Instance?.PlayClickSound();
        CompleteAndCleanUp(onClick);
    }

    void Show(Element parent, Vector2 hand, string text, float handRotation, bool hideHand)
    {
        Overlay.SetParent(parent, keepPlace: false);
        Overlay.Active = true;
        Stretch(Overlay, Vector2.Zero, Vector2.One);
        ZuboContainer.Active = false;
        BalaoJogadaGuiadaText.Text = text;
        ZuboHand.Active = false;
        if (!hideHand)
            PointAt(hand, handRotation);
    }

    /// <summary>An image of the object that lives as it does.</summary>
    Element Copy(Element source, bool touchable)
    {
        var copy = new Mirror { Source = source, Touchable = touchable }.On(source.Name);
        Overlay.Add(copy);
        (copy.Element.Size, copy.Element.WorldScale) = (source.Size, source.WorldScale);
        copy.Element.WorldPosition = source.WorldCentre;
        return copy;
    }

    /// <returns>Puts it back.</returns>
    Action Lift(Element obj)
    {
        var (parent, order) = (obj.Parent!, obj.Order);
        obj.SetParent(Overlay, keepPlace: true);
        return () =>
        {
            if (!obj.Exists || !parent.Exists)
                return;
            obj.SetParent(parent, keepPlace: true);
            obj.Order = order;
        };
    }

    static void Stretch(Element element, Vector2 anchorMin, Vector2 anchorMax)
    {
        (element.AnchorMin, element.AnchorMax) = (anchorMin, anchorMax);
        (element.SizeDelta, element.AnchoredPosition) = (Vector2.Zero, Vector2.Zero);
    }
}

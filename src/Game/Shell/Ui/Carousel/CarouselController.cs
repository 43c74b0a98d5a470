/*
 * Lays pages side by side in ContentContainer and moves that container so that one page fills the
 * view. Its anchors, from -index to 1 - index, tell which page is whole, and X holds what a drag
 * adds. Dots, the timer and a drag that goes far enough pass through ShowTab, which keeps dots,
 * CurrentItemIndex and listener in step, while ScrollTo only moves. Setup is to be called once, as
 * it adds pages and dots and removes none.
 */
namespace Quorvel.Pelliwick.Controller.Carousel;

using Quorvel.Pelliwick.Vfx;

/// <summary>Pages side by side, with a dot for each. It turns by itself until the player does.</summary>
public sealed class CarouselController : Component
{
    const float WidthDividerToEnableDrag = 0.2f;
    const double SecondsToAutoScroll = 6,
        AnimationDuration = 0.5;

    /// <summary>
    /// One for each page, in the same order, and empty when there is only one page.
    /// </summary>
    readonly List<CarouselItemIndexIdentifierController> dots = [];
    float dragOffset;
    int pageCount;
    Routine? currentAutoScrollRoutine;
    Action<int>? onItemSelectedChange;
    Tween? tween;

    public required ScrollView ScrollRect { get; init; }

    /// <summary>As wide as one page; the others lie beside it.</summary>
    public required Element ContentContainer { get; init; }

    public required Element ItemsIndexIdentifierContainer { get; init; }

    /// <summary>Makes a dot.</summary>
    public required Func<CarouselItemIndexIdentifierController> ItemsIndexIdentifier { get; init; }

    /// <summary>
    /// Pages that the template brings; they come in place of those handed to <see cref="Setup(List{Element}?, bool,
    /// Action{int}?)"/>.
    /// </summary>
    public List<Element> Items { get; init; } = [];

    public int CurrentItemIndex { get; private set; }

    public bool AutoScrollEnabled { get; private set; }

    public bool HasMultipleElements => pageCount > 1;

    /// <summary>How far the pages lie to the right of where the present one is whole.</summary>
    float Displaced => ContentContainer.X + (ContentContainer.AnchorMin.X + CurrentItemIndex) * ContentContainer.Width;

    public void Setup(
        List<Sprite> carouselSpritesList,
        bool shouldHaveAutoScroll = false,
        Action<int>? onItemSelectedChange = null
    ) =>
        Setup(
            [
                .. carouselSpritesList.Select(static sprite => new Element("Picture", Place.Fill)
                {
                    new Picture { Sprite = sprite, KeepAspect = true },
                }),
            ],
            shouldHaveAutoScroll,
            onItemSelectedChange
        );

    /// <param name="onItemSelectedChange">Hears the number of each page that is shown.</param>
    public void Setup(
        List<Element>? carouselContentList = null,
        bool shouldHaveAutoScroll = false,
        Action<int>? onItemSelectedChange = null
    )
    {
        var pages = Items.Count > 0 ? Items : carouselContentList ?? [];
        pageCount = pages.Count;
        for (var i = 0; i < pageCount; i++)
        {
            // Page i spans the anchors i to i + 1, so page 2 begins two widths to the right of the
            // container's own place.
            ContentContainer.Add(
                new Element($"Page {i}", Place.Fill) { pages[i] }.Do(page =>
                    (page.AnchorMin, page.AnchorMax) = (new(i, 0), new(i + 1, 1))
                )
            );
            if (HasMultipleElements)
                AddDot(i);
        }
        ScrollRect.Active = HasMultipleElements;
        if (!HasMultipleElements)
            return;
        // How far a drag must go to turn the page, with the pointer's threshold divided by the
        // scale of the stage. Width 400, threshold 20 and scale 2 give |80 - 10| = 70.
        dragOffset = MathF.Abs(ContentContainer.Width * WidthDividerToEnableDrag - Stage.Pointers.DragThreshold / Stage.Scale);
        this.onItemSelectedChange = onItemSelectedChange;
        ResetAutoScroll(shouldHaveAutoScroll);
    }

    public void ShowTab(int index)
    {
        // A drag has left it displaced.
        if (index == CurrentItemIndex && MathF.Abs(ContentContainer.X) > 0.01f)
        {
            ScrollTo(index);
            return;
        }
        // Deselecting comes first, so that the dot ends selected when both are the same. The index
        // is set before the listener hears of it.
        dots[CurrentItemIndex].DeSelect();
        dots[index].Select();
        CurrentItemIndex = index;
        ScrollTo(index);
        onItemSelectedChange?.Invoke(index);
    }

    /// <summary>Goes on by one, and stays on the last page.</summary>
    public void SelectNextTab()
    {
        // Who presses while the page turns by itself wanted this very page.
        var turns = AutoScrollEnabled && tween is { Playing: true };
        ResetAutoScroll(false);
        if (!turns)
            ShowTab(Math.Min(CurrentItemIndex + 1, pageCount - 1));
    }

    /// <summary>
    /// The anchors stay one page apart: index 2 takes them to -2 and -1. X returns to 0 in half the
    /// time.
    /// </summary>
    public void ScrollTo(int index)
    {
        VfxUtils.KillTween(tween);
        tween = new Sequence()
            .Insert(
                0,
                ContentContainer
                    .AnchorMinTo(ContentContainer.AnchorMin with { X = -index }, AnimationDuration)
                    .With(Ease.OutQuint)
            )
            .Insert(
                0,
                ContentContainer
                    .AnchorMaxTo(ContentContainer.AnchorMax with { X = 1 - index }, AnimationDuration)
                    .With(Ease.OutQuint)
            )
            .Insert(0, ContentContainer.MoveTo(Vector2.Zero, AnimationDuration / 2));
    }

    public void ToggleAutoScroll() => ResetAutoScroll(!AutoScrollEnabled);

    public void ResetAutoScroll(bool shouldActivate)
    {
        // Stops the old routine, so that two never turn pages together and a restart waits the
        // full time again.
        currentAutoScrollRoutine?.Stop();
        AutoScrollEnabled = shouldActivate;
        if (shouldActivate && HasMultipleElements)
            currentAutoScrollRoutine = Run(AutoScroll());
    }

    protected override void Created()
    {
        ScrollRect.DragBegan += () =>
        {
            // Otherwise the tween would go on moving the container under the finger.
            VfxUtils.KillTween(tween);
            ResetAutoScroll(false);
        };
        ScrollRect.DragEnded += OnScrollEndDrag;
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    void AddDot(int index)
    {
        var dot = ItemsIndexIdentifierContainer.Make(ItemsIndexIdentifier);
        if (index == CurrentItemIndex)
            dot.Select();
        else
            dot.DeSelect();
        dot.SetOnClickAction(() =>
        {
            ShowTab(index);
            ResetAutoScroll(false);
        });
        dots.Add(dot);
    }

    void OnScrollEndDrag()
    {
        // With width 400 and dragOffset 70, a drag of 60 stays, 120 leaves 50 beyond and turns one
        // page, and 500 leaves 430 and turns two. A drag to the left is negative, so subtracting
        // the sign leads to a higher index. The clamp holds the index at the first and last page,
        // where ShowTab slides the container back.
        var way = Displaced;
        var beyond = MathF.Abs(way) - dragOffset;
        var pages = beyond > 0 ? (int)(beyond / ContentContainer.Width) + 1 : 0;
        if (pages == 0)
            ScrollTo(CurrentItemIndex);
        else
            ShowTab(Math.Clamp(CurrentItemIndex - pages * MathF.Sign(way), 0, pageCount - 1));
    }

    IEnumerator<Wait> AutoScroll()
    {
        while (true)
        {
            yield return Wait.Seconds(SecondsToAutoScroll);
            // Goes from the last page to the first: with 4 pages, (3 + 1) % 4 is 0.
            ShowTab((CurrentItemIndex + 1) % pageCount);
        }
    }
}

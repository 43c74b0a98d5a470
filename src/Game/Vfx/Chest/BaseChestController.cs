namespace Quorvel.Pelliwick.Controller.Chest;

using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Figures;

/// <summary>
/// A treasure chest: it shows how far it is charged, opens, throws out its prizes one after the other and floats.
/// </summary>
public class BaseChestController : Component
{
    /// <summary>The width of a dialog in which the chest has its full size.</summary>
    public const float BASE_WIDTH = 625.6854f;

    const int PuzzlesToOpen = 5,
        MostPrizes = 6;
    const float XAnchorSize = 0.2f,
        PrizeHeight = 124,
        LeapSize = 1.4f,
        RestSize = 1.2f,
        IdleDepth = 25;
    const double Leap = 1.5,
        Landing = 0.3;
    const string Skull = "Skull",
        Own = "OwnRectTransform";

    /// <summary>By the number of the light that burns next; the last one is the full chest.</summary>
    static readonly string[] ChargePoses =
    [
        "",
        "01_puzzle_charge",
        "02_puzzle_charge",
        "03_puzzle_charge",
        "04_puzzle_charge",
        "05_puzzle_charge",
        ChestFigure.Leaps,
    ];

    public required ChestParts Parts { get; init; }

    /// <summary>One for each light.</summary>
    public List<SoundClip> SfxsChestCounter { get; } =
    [.. Array.ConvertAll([1, 2, 3, 4, 5], static light => SoundManager.Effect($"chest_charge_{light}"))];

    public SoundClip SfxChestComplete { get; } = SoundManager.Effect("chest_complete");

    public SoundClip SfxOpenChest { get; } = SoundManager.Effect("chest_opens");

    /// <summary>The prizes that are out, in the order of the rewards.</summary>
    public List<MapChestRewardController> Rewards { get; } = [];

    /// <summary>All puzzles are solved.</summary>
    public bool CanBeOpened { get; private set; }

    /// <summary>The number of the pose in which it stands, from 1; the charge goes on from it.</summary>
    public int AnimationProgress { get; private set; }

    /// <summary>The pose that <see cref="Setup"/> took.</summary>
    public FigureEntry? SkullTrack { get; private set; }

    /// <summary>Its layout, by names, before anything moved.</summary>
    protected ValuesAssist OriginalValues { get; private set; } = null!;

    protected Element OriginalParent { get; private set; } = null!;

    protected Vector2 SpineScaleBasedOnModalWidth { get; private set; } = Vector2.One;

    /// <summary>The second chest of the day.</summary>
    protected bool IsDDR { get; set; }

    /// <summary>Called when all prizes are out and float; it is told whether this was the second chest of the day.</summary>
    protected Action<bool>? OnCompleteRewardsOut { get; set; }

    /// <summary>Called when the last prize has reached its place.</summary>
    protected Action? OnRewardsOut { get; set; }

    protected Tween? RewardsTween { get; private set; }

    protected Tween? CurrentIdleSequence { get; set; }

    float Size => SpineScaleBasedOnModalWidth.X;

    /// <summary>To be called once, before anything else.</summary>
    public void Init()
    {
        OriginalParent = Element.Parent!;
        OriginalValues = new();
        OriginalValues.AddOriginalValues(Skull, Parts.Skull);
        OriginalValues.AddOriginalValues(Own, Element);
        Parts.SkipAnim.Setup(this);
    }

    /// <summary>Lets the chest stand still with as many lights as puzzles are solved.</summary>
    /// <param name="justCompleted">The last light is still to come.</param>
    public void Setup(bool startVisible, int completedPuzzles, bool justCompleted, float modalFasesBodyWidth)
    {
        var skull = Parts.Skull;
        VfxUtils.KillTween(RewardsTween);
        Parts.CollectTray.Setup(null);
        if (Element.Parent != OriginalParent)
            Element.SetParent(OriginalParent, keepPlace: false);
        OriginalValues.GetOriginalValuesFromSkeleton(Skull, skull);
        OriginalValues.GetOriginalValues(Own, Element);
        SpineScaleBasedOnModalWidth = new(MathF.Min(1, modalFasesBodyWidth / BASE_WIDTH));
        skull.Element.Scale = SpineScaleBasedOnModalWidth;

        CanBeOpened = completedPuzzles == PuzzlesToOpen;
        AnimationProgress = justCompleted ? completedPuzzles : completedPuzzles + 1;
        SkullTrack = skull.Play(ChargePoses[Math.Min(AnimationProgress, ChargePoses.Length - 1)]);
        skull.TimeScale = 0;
        skull.Alpha = startVisible ? 1 : 0;
        Parts.Beams.Alpha = 0;
    }

    /// <summary>Where the lock is on the screen.</summary>
    public Vector2 GetLockPosition() => Parts.Skull.BonePosition("lock");

    public void ShowAnimation(float duration) => Parts.Skull.FadeTo(1, duration).With(Ease.InExpo);

    /// <summary>Opens the chest and brings these out, one after the other.</summary>
    public void RewardsOut(List<ConsumableReward> rewards)
    {
        if (rewards.Count == MostPrizes)
            rewards.RemoveAll(static reward => reward.Item == RewardType.POWERUP_REVEAL_WORD);
        Parts.SkipAnim.SetActive(true);
        var first = Rewards.Count;
        for (var i = 0; i < rewards.Count; i++)
            AddPrize(rewards[i], i, rewards.Count);

        var leapTo = HeightOf(Parts.OutPosition);
        var show = new Sequence();
        for (var i = 0; i < rewards.Count; i++)
        {
            var (prize, pose, opens) = (
                Rewards[first + i],
                i == 0 ? ChestFigure.Opens
                : i == rewards.Count - 1 ? ChestFigure.ThrowsLast
                : ChestFigure.Throws,
                i == 0
            );
            var (element, slot) = (prize.Element, prize.RefRect);
            show.Call(() =>
            {
                SoundManager.Instance?.PlaySound(SfxOpenChest);
                if (opens)
                    SoundManager.Instance?.PlaySound(SfxOpenChest);
                Parts.Skull.Play(pose);
            });
            if (opens)
                show.Wait(Parts.Skull.MomentOf(ChestFigure.Opens, ChestFigure.Kicked));
            show.Append(element.ScaleTo(LeapSize * Size, Leap).With(Ease.OutBack))
                .Join(element.LocalMoveYTo(leapTo, Leap).With(Ease.OutBackBy(4)))
                .Append(element.AnchorMinTo(slot.AnchorMin, Landing))
                .Join(element.AnchorMaxTo(slot.AnchorMax, Landing))
                .Join(element.MoveXTo(0, Landing))
                .Join(element.LocalMoveYTo(slot.LocalPosition.Y, Landing))
                .Join(element.ScaleTo(Size, Landing));
        }
        show.Call(() => OnRewardsOut?.Invoke());
        if (rewards.Count > 0)
            show.Insert(0.4, Parts.Beams.FadeTo(1, 0.6));
        var end = show.Length;
        foreach (var prize in Rewards)
            show.Insert(end, prize.Element.LocalMoveYTo(prize.RefRect.LocalPosition.Y, Landing))
                .Insert(end, prize.Element.ScaleTo(RestSize * Size, Landing));
        RewardsTween = show.Then(Float);
    }

    /// <summary>Brings at once out what is still to come.</summary>
    public virtual void SkipAnimation() => RewardsTween?.Complete(callbacks: true);

    protected override void Destroyed()
    {
        VfxUtils.KillTween(RewardsTween);
        VfxUtils.KillTween(CurrentIdleSequence);
    }

    void AddPrize(ConsumableReward reward, int index, int count)
    {
        var prize = Parts.RewardsContainer.Make(Parts.ChestRewardTemplate);
        prize.Init(reward, Parts.CollectTray);
        var (element, slot) = (prize.Element, prize.RefRect);
        (element.AnchorMin, element.AnchorMax) = (element.AnchorMin with { X = 0.4f }, element.AnchorMax with { X = 0.6f });
        (element.SizeDelta, element.Scale) = (new(0, PrizeHeight), Vector2.Zero);

        var left = (1 - XAnchorSize * count) / 2 + XAnchorSize * index;
        (slot.AnchorMin, slot.AnchorMax) = (new(left, 0.5f), new(left + XAnchorSize, 0.5f));
        (slot.X, slot.Scale) = (0, new(RestSize * Size));
        slot.LocalPosition = slot.LocalPosition with { Y = HeightOf(Slot(index, count)) };
        Rewards.Add(prize);
    }

    Element Slot(int index, int count) =>
        count switch
        {
            5 when index == 2 => Parts.IdleTopPosition,
            >= 3 when index == 0 || index == count - 1 => Parts.IdleSidesPosition,
            _ => Parts.IdleCenterPosition,
        };

    /// <summary>The height of an element, seen from what holds the prizes.</summary>
    float HeightOf(Element marker) => Parts.RewardsContainer.ToLocal(marker.WorldPosition).Y;

    /// <summary>The empty chest and its prizes float.</summary>
    void Float()
    {
        OnCompleteRewardsOut?.Invoke(IsDDR);
        Parts.SkipAnim.SetActive(false);
        Parts.Skull.Play(ChestFigure.FloatsEmpty, loop: true);
        VfxUtils.KillTween(CurrentIdleSequence);
        var idle = new Sequence();
        foreach (var prize in Rewards)
        {
            var (element, slot) = (prize.Element, prize.RefRect);
            (element.AnchorMin, element.AnchorMax, element.Scale) = (slot.AnchorMin, slot.AnchorMax, slot.Scale);
            (element.X, element.LocalPosition) = (0, element.LocalPosition with { Y = slot.LocalPosition.Y });
            idle.Insert(
                0,
                element
                    .LocalMoveYTo(slot.LocalPosition.Y - IdleDepth, Parts.Skull.LengthOf(ChestFigure.FloatsEmpty) / 2)
                    .With(Ease.InOutSine)
            );
        }
        CurrentIdleSequence = idle.Forever(LoopKind.BackAndForth);
    }
}

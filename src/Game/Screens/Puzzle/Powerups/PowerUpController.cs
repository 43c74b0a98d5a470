namespace Quorvel.Pelliwick.Controller.Puzzle;

using System.Globalization;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Vfx;

/// <summary>
/// A creature that is dragged onto the board to help there. It finds what it was dropped on; the board does the rest.
/// </summary>
public abstract class PowerUpController : Component, IPointerDown, IPointerUp, IKeyStop, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>Canvas units a second.</summary>
    const float FlightSpeed = 3000;

    static readonly SoundClip ClickSound = SoundManager.Effect("power_up_picked"),
        NoUseSound = SoundManager.Effect("power_up_no_use");

    static readonly Kept<bool> canUsePowerups = new(static () => true);

    Routine? blinking;
    Tween? flight;
    Action? act;
    Element home = null!;
    bool held;

    /// <summary>False while one of them is being unlocked.</summary>
    public static bool CanUsePowerups => canUsePowerups.Value;

    public abstract PowerupType Type { get; }

    /// <summary>The key of the text that explains it in its tour.</summary>
    public abstract string InstructionText { get; }

    /// <summary>The key of the text that tells where to drop it.</summary>
    public abstract string TooltipText { get; }

    public required PowerupContainerController PowerupContainerController { get; init; }

    public required Figure Skull { get; init; }

    public required Sprite IdleSprite { get; init; }

    /// <summary>Lets touches through to the board while it is dragged.</summary>
    public required Group Touches { get; init; }

    public required Particles DragParticles { get; init; }

    public required TooltipController BlockedTooltip { get; init; }

    public PowerupConfig PowerupConfig { get; private set; } = null!;

    public IPowerupEventHandler? PowerupEventHandler { get; private set; }

    /// <summary>Where it lives; a tour lifts it into a place of its own.</summary>
    public Element MainParent { get; private set; } = null!;

    /// <summary>The layer that carries it while it is away from home.</summary>
    public Element PuzzleAssistantHolder { get; private set; } = null!;

    public bool Blocked { get; private set; }

    public bool AtHome { get; private set; } = true;

    public bool ActuallyDragging { get; private set; }

    public int PuzzlesLeftToUnlock { get; private set; }

    protected PuzzleController Board { get; private set; } = null!;

    public void Setup(PuzzleController board, PowerupConfig config, Element assistantHolder)
    {
        (Board, PowerupConfig, PuzzleAssistantHolder, PowerupEventHandler, MainParent) = (
            board,
            config,
            assistantHolder,
            board,
            home = Element.Parent!
        );
        Blocked = Board.Powerups.IsBlocked(Type);
        PowerupContainerController.SetCost(config.Preco);
        UpdatePuzzleLeftToUnlock();
        UpdateAmount();
        if (!Blocked)
            blinking = Run(Blink(GameRandom.Current.NextDouble() * 12));
    }

    public void UpdatePuzzleLeftToUnlock() =>
        PuzzlesLeftToUnlock = Math.Max(1, Board.Powerups.PuzzlesLeftToUnlock(PowerupConfig));

    /// <summary>Shows how many there are, or what one costs.</summary>
    public void UpdateAmount()
    {
        PowerupContainerController.Show(Blocked, Board.Powerups.GetPowerupAmount(Type));
        PowerupTemplates.Paint(Skull, Blocked);
    }

    public void SetEventHandler(IPowerupEventHandler handler) => PowerupEventHandler = handler;

    public void SetMainParent(Element newParent)
    {
        MainParent = newParent;
        Element.SetParent(newParent, keepPlace: true);
    }

    public void SetPuzzleAssistantHolder(Element newHolder) => PuzzleAssistantHolder = newHolder;

    public void ShouldReceiveClickEvents(bool receive) => Touches.CatchesTouches = receive;

    /// <summary>Hands itself over to what can take it.</summary>
    /// <returns>False when that is something else.</returns>
    public abstract bool FindPowerupDropListener(Element target);

    /// <summary>Flies to a place on the screen, to be dropped there.</summary>
    public void SendTo(Vector2 place, Action arrived)
    {
        Leave();
        ShouldReceiveClickEvents(false);
        Fly(place, 0.3)
            .Then(() =>
            {
                arrived();
                Drop(place);
            });
    }

    /// <param name="animateIdle">It was not used, and stirs when it is back.</param>
    public void AnimarVoltarParaOrigem(bool animateIdle)
    {
        Element.SetParent(MainParent, keepPlace: true);
        VfxUtils.KillTween(flight);
        flight = Element
            .MoveTo(Vector2.Zero, Element.AnchoredPosition.Length() / FlightSpeed)
            .With(Ease.Linear)
            .Then(() =>
            {
                if (animateIdle)
                    SoundManager.Instance?.PlaySound(NoUseSound);
                Resetar(animateIdle);
            });
    }

    /// <summary>Stands still wherever it is, and does nothing more.</summary>
    public void Halt()
    {
        act = null;
        VfxUtils.KillTween(flight);
        Skull.ClearTracks();
    }

    /// <summary>Is home at once.</summary>
    public void Resetar(bool animateIdle)
    {
        VfxUtils.KillTween(flight);
        if (Element.Parent != MainParent)
            Element.SetParent(MainParent, keepPlace: true);
        (Element.AnchoredPosition, Element.Scale) = (Vector2.Zero, Vector2.One);
        (AtHome, ActuallyDragging, held) = (true, false, false);
        DragParticles.Stop();
        Pressed(false);
        ShouldReceiveClickEvents(true);
        PowerupContainerController.SetHeld(false);
        if (animateIdle)
            AnimateIdle();
        else
            Skull.Play("rest");
    }

    /// <summary>A sign of life, so that it is not forgotten.</summary>
    public void AnimateIdle()
    {
        if (Blocked || !AtHome)
            return;
        blinking?.Stop();
        blinking = Run(Blink(BlinkPause()));
        Skull.Play("idle");
    }

    /// <summary>Plays the show for a new power-up.</summary>
    /// <param name="onComplete">Gets what makes it ready for use.</param>
    public void AnimateUnlock(PowerUpUnlockAnimation show, Action<Action> onComplete)
    {
        (canUsePowerups.Value, Blocked) = (false, true);
        show.Play(this, () => onComplete(Finish));

        void Finish()
        {
            (canUsePowerups.Value, Blocked) = (true, false);
            UpdateAmount();
            AnimateIdle();
        }
    }

    void IPointerDown.PointerDown(PointerEvent pointer)
    {
        if (!CanUsePowerups || Board.IsInputBlocked)
            return;
        if (Blocked)
        {
            Board.Powerups.TrackBlocked(Type);
            var text = Localizable
                .GetTranslation("unlock_tooltip", PuzzlesLeftToUnlock)
                .Replace("{0}", PuzzlesLeftToUnlock.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal);
            BlockedTooltip.OnElementClick(text, PowerupContainerController.Element.WorldCentre.X);
            return;
        }
        held = true;
        Leave();
        SoundManager.Instance?.PlaySound(ClickSound);
        PowerupEventHandler?.OnPowerupPointerDown(this);
        Board.Powerups.TrackPress(Board, Type);
        Pressed(true);
    }

    void IPointerUp.PointerUp(PointerEvent pointer)
    {
        if (!held)
            return;
        held = false;
        PowerupEventHandler?.OnPowerupPointerUp(this);
        if (!ActuallyDragging)
        {
            AnimarVoltarParaOrigem(true);
            Board.Powerups.TrackMissedClick(Board, Type);
        }
        Pressed(false);
    }

    void IBeginDrag.BeginDrag(PointerEvent pointer)
    {
        if (!held)
            return;
        ActuallyDragging = true;
        ShouldReceiveClickEvents(false);
        DragParticles.Play();
    }

    void IDrag.Drag(PointerEvent pointer)
    {
        if (ActuallyDragging)
            Element.WorldPosition = pointer.Position;
    }

    void IEndDrag.EndDrag(PointerEvent pointer)
    {
        if (!ActuallyDragging)
            return;
        ActuallyDragging = false;
        if (pointer.Cancelled || Board.IsInputBlocked)
            AnimarVoltarParaOrigem(true);
        else
            Drop(pointer.Position);
    }

    /// <summary>A tour has lifted it, and waits for it to be used.</summary>
    int IKeyStop.Urgency => MainParent == home ? 0 : 1;

    void IPointerClick.PointerClick(PointerEvent pointer) { }

    protected virtual void Pressed(bool pressed) { }

    protected Tween Fly(Vector2 place, double seconds)
    {
        VfxUtils.KillTween(flight);
        return flight = Element.WorldMoveTo(place, seconds);
    }

    /// <summary>Plays what it does on the board, and flies home.</summary>
    /// <param name="atEvent">The moment at which it does it.</param>
    protected void Act(Action atEvent, Action? onComplete)
    {
        DragParticles.Stop();
        act = atEvent;
        Skull.Play("action").Completed += () =>
        {
            AnimarVoltarParaOrigem(false);
            onComplete?.Invoke();
        };
    }

    protected override void Created() => Skull.Told += _ => act?.Invoke();

    protected override void Destroyed()
    {
        VfxUtils.KillTween(flight);
        if (Type != PowerupType.REVEAL_LETTER)
            canUsePowerups.Value = true;
    }

    void Leave()
    {
        VfxUtils.KillTween(flight);
        AtHome = false;
        Element.SetParent(PuzzleAssistantHolder, keepPlace: true);
        PowerupContainerController.SetHeld(true);
        Skull.Play("going_up");
        Skull.Queue("flying", loop: true);
    }

    void Drop(Vector2 place)
    {
        foreach (var target in Stage.Pointers.Under(place))
            if (FindPowerupDropListener(target))
                return;
        AnimarVoltarParaOrigem(true);
    }

    IEnumerator<Wait> Blink(double first)
    {
        for (var pause = first; ; pause = BlinkPause())
        {
            yield return Wait.RealSeconds(pause);
            if (!Blocked && AtHome && Skull.Current() is null or { IsComplete: true })
                Skull.Play("idle_blink");
        }
    }

    static double BlinkPause() => 12 + GameRandom.Current.NextDouble() * 8;
}

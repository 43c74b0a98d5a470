/*
 * Takes a first-time player step by step through the real board, with each step drawn on Overlay.
 * Setup prepares the board and hooks two callbacks into it; Begin then welcomes the player,
 * followed by MainWordTour if one is given. StartTypingTour offers the first answer key by key,
 * StartPowerupTour has the letter bug brought to HelpedCell, and StartCompleteTour names the price
 * and ends the tour. Between these steps input is blocked under the token in waiting, until the
 * board's callback starts the next step, which releases it.
 */
namespace Quorvel.Pelliwick.Controller.JogadaGuiada;

using System.Globalization;
using Quorvel.Pelliwick.Controller.Keyboard;
using Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>
/// Leads a new player through the first puzzle: a word to type, a letter to bring to a cell, and what that costs.
/// </summary>
public sealed class JogadaGuiadaController
    : BackableBehaviour,
        IKeyboardHandler,
        IPowerupEventHandler,
        IPowerupRevealLetterDropListener
{
    /// <summary>The row that gets a letter from the letter bug.</summary>
    const int HelpedRow = 2;

    KeyboardController keyboard = null!;
    /// <summary>
    /// Set by StartPowerupTour in the same call that makes this object the letter bug's event
    /// handler, so the pointer methods may rely on it.
    /// </summary>
    Element? demonstration;
    Guid waiting;
    /// <summary>
    /// Index of the letter to show next, one past the key now on view. With a four-letter answer
    /// the clicks find it at 1, 2, 3 and 4, and the one at 4 ends the word.
    /// </summary>
    int answerIndex;

    public required OverlayJogadaGuiadaController Overlay { get; init; }

    public required PuzzleController Board { get; init; }

    public required IPuzzleScene Scene { get; init; }

    /// <summary>The counter of the coins.</summary>
    public required Element Coins { get; init; }

    /// <summary>Comes between the welcome and the first word, and gets what goes on.</summary>
    public Action<Action>? MainWordTour { get; init; }

    public required Action OnCompleteTourFinish { get; init; }

    public override ContextPriority Priority => ContextPriority.INTERNAL;

    string Answer => Board.CifraControllers[0].Cifra.RespostaNormalizada;

    /// <summary>
    /// Needs at least three rows, which CanGuideThrough checks; Setup already reads it.
    /// </summary>
    SlotController HelpedCell => Board.CifraControllers[HelpedRow].SlotsControllers[0];

    /// <summary>False for the shortest secret messages.</summary>
    public static bool CanGuideThrough(PuzzleController board) => board.CifraControllers.Count > HelpedRow;

    public override void OnBack() { }

    /// <summary>Clears the board, and keeps the cell open that is to get its letter from the player.</summary>
    public void Setup()
    {
        var puzzle = Board.Puzzle;
        puzzle.Resetar();
        PuzzleMetricsService.ResetAttemptRelatedStats(puzzle.Id);
        // The helped slot is removed from the collection of each letter, so its own letter need
        // not be known here. Resetar comes first, so the change is made to the reset puzzle.
        foreach (var slots in puzzle.SlotsPorLetra.Values)
            slots.Remove(HelpedCell.Slot);
        Board.UpdateUIAposAnimacao();
        // Each hook belongs to one step: StartPowerupTour clears the first when it begins, and the
        // closing button clears the second.
        Board.AnswerShownInTour = StartPowerupTour;
        Board.PowerupPaidInTour = seconds => this.RunDelayed(seconds, StartCompleteTour);
    }

    public void Begin()
    {
        Show();
        AnalyticsService.FrGuideTourStart();
        const float Top = 0.54f,
            Height = 0.14f,
            Feet = 0.12f;
        // The balloon makes room for the blue cells, and Zubo for the balloon.
        var top = MainWordTour is null ? Math.Min(Top, LowerEdge(Board.SlotsDaRespostaPrincipalControllers[^1]) - 0.01f) : Top;
        // Without a MainWordTour, blue cells that end at 0.4 of the height give a top of 0.39, and
        // the balloon spans 0.25 to 0.39. Cells that end above 0.55 leave the top at 0.54.
        Explain(MainWordTour is null ? "guide_tour_screen_1_text" : "guide_tour_secret_message_welcome_text", top - Height, top);
        if (MainWordTour is null)
        {
            // A selected clue would hide the blue of its cell.
            Board.Puzzle.RemoverSelecao();
            foreach (var cell in Board.SlotsDaRespostaPrincipalControllers)
                Overlay.HighlightObject(cell);
        }
        Overlay.SetupZubo(new(0.3f, Feet), new(0.7f, top - Height));
        // The scale is the room left under the balloon against the room at the usual top: 0.28 /
        // 0.28 = 1 at 0.54, and 0.13 / 0.28, about 0.46, at 0.39.
        Overlay.ZuboContainer.Scale = new((top - Height - Feet) / (Top - Height - Feet));
        Overlay.PlayZuboAnimation();
        Overlay.ShowButton(
            new(0.24f, 0.03f),
            new(0.76f, 0.11f),
            Localizable.GetTranslation("guide_tour_screen_1_button"),
            MainWordTour is null ? StartTypingTour : () => MainWordTour(StartTypingTour),
            dismissAfterAction: true
        );
    }

    public void OnKeyBoardKeyClick(string key)
    {
        // A key pressed while input is blocked is dropped before it reaches the board, so
        // answerIndex and the board stay in step.
        if (Scene.IsInputBlocked)
            return;
        // The key is not compared with the answer, because ShowNextKey leaves only the right one
        // on the keyboard.
        Board.OnKeyBoardKeyClick(key);
        if (answerIndex == 1)
            AnalyticsService.FrGuideTourFirstLetter();
        if (answerIndex < Answer.Length)
        {
            ShowNextKey();
            return;
        }
        AnalyticsService.FrGuideTourFirstWord();
        // The block is taken in the overlay's callback; StartPowerupTour releases it when
        // AnswerShownInTour is called.
        Overlay.CompleteAndCleanUp(() => waiting = Scene.BlockInput());
    }

    public void OnPowerupPointerDown(PowerUpController powerupController) => demonstration!.Active = false;

    /// <summary>Who cannot drag it taps it: it finds its way by itself.</summary>
    public void OnPowerupPointerUp(PowerUpController powerupController)
    {
        demonstration!.Active = true;
        if (!powerupController.ActuallyDragging)
            this.RunDelayed(0, () => powerupController.SendTo(HelpedCell.Element.WorldCentre, static () => { }));
    }

    /// <summary>It was dropped beside the cell.</summary>
    public void OnPowerupDrop(PowerupDureController powerupDureController)
    {
        AnalyticsService.FrGuideTourPowerupDroppedWrong();
        powerupDureController.AnimarVoltarParaOrigem(true);
    }

    void StartTypingTour()
    {
        AnalyticsService.FrGuideKeyboardSubset();
        Board.Puzzle.SelecionarSlot(0, 0, false, true);
        Board.OnCifraSelected(null);
        if (Board.UseTabletLayout)
            Explain("guide_tour_screen_2_text_tablet", 0.42f, 0.54f);
        else
            Explain("guide_tour_screen_2_text_smartphone", 0.62f, 0.76f);
        Overlay.HighlightObject(Board.CifraControllers[0]);
        if (Board.CifraHintBox is { } hint)
            Overlay.HighlightObject(hint.Element.Parent!);
        keyboard = KeyboardTemplates.Keyboard();
        Overlay.Overlay.Add(keyboard);
        Overlay.CleanUpActions.Add(keyboard.Element.Destroy);
        keyboard.RemoveZoomContainer();
        keyboard.HideBackground();
        keyboard.Setup(
            LanguageService.GetLanguage()!,
            this,
            Board.UseAsianLayout ? [.. Board.Puzzle.Cifras.Select(static cifra => cifra.RespostaNormalizada)] : null
        );
        answerIndex = 0;
        ShowNextKey();
    }

    void ShowNextKey()
    {
        var key = keyboard.ShowOnlyKey(Answer[answerIndex++].ToString()).Element;
        // The hand reaches in from the middle of the keyboard.
        var (way, left) = (key.WorldCentre - keyboard.Element.WorldCentre, key.WorldCentre.X < keyboard.Element.WorldCentre.X);
        // The angle follows the quarter of the keyboard in which the key lies: 45 upper left, -45
        // upper right, 135 lower left, -135 lower right. A key at the very centre counts as upper
        // right.
        Overlay.PointAt(
            key.WorldCentre,
            way.Y >= 0
                ? left
                    ? 45
                    : -45
                : left
                    ? 135
                    : -135
        );
        Overlay.ZuboHand.ToFront();
    }

    void StartPowerupTour()
    {
        Board.AnswerShownInTour = null;
        Scene.UnblockInput(waiting);
        var (powerup, cell) = (Board.DurePowerupController, HelpedCell);
        Board.Puzzle.SelecionarSlot(HelpedRow, 0, false, true);
        Board.OnCifraSelected(null);
        Explain("guide_tour_powerup_text", 0.02f, 0.22f);
        if (Board.CifraHintBox is { } hint)
            Overlay.HighlightObject(hint.Element.Parent!);
        Overlay.HighlightObject(powerup.PowerupContainerController);
        // Both parents are remembered for Drop, which puts them back. Meanwhile a holder of the
        // same size and centre as home, but inside the overlay, takes their part.
        var (home, holder) = (powerup.MainParent, powerup.PuzzleAssistantHolder);
        var place = new Element("PowerupPlace", Place.Centre(home.Width, home.Height));
        Overlay.Overlay.Add(place);
        place.WorldPosition = home.WorldCentre;
        powerup.SetMainParent(place);
        powerup.SetPuzzleAssistantHolder(place);
        powerup.SetEventHandler(this);
        Overlay
            .HighlightObject(cell, cloneBlocksRaycast: true)
            .Add(new SlotJogadaGuiadaController { Cell = cell, Dropped = Drop });
        demonstration = Demonstrate(powerup.IdleSprite, home.WorldCentre, cell.Element.WorldCentre);

        void Drop()
        {
            AnalyticsService.FrGuideTourPowerupComplete();
            // The board becomes the event handler again and the letter bug returns to its own
            // parents before place is destroyed and the real cell receives the drop.
            powerup.SetEventHandler(Board);
            powerup.SetMainParent(home);
            powerup.SetPuzzleAssistantHolder(holder);
            powerup.Element.SetParent(holder, keepPlace: true);
            demonstration!.Destroy();
            place.Destroy();
            // The real cell gets the drop only in the overlay's callback. Input is blocked at
            // once, and stays so until StartCompleteTour.
            Overlay.CompleteAndCleanUp(() => cell.OnPowerupDrop(powerup));
            waiting = Scene.BlockInput();
        }
    }

    /// <summary>A hand drags a shadow of the letter bug onto the cell, again and again.</summary>
    Element Demonstrate(Sprite ghost, Vector2 from, Vector2 to)
    {
        var (shadow, hand) = (
            new Picture
            {
                Sprite = ghost,
                KeepAspect = true,
                Alpha = 0,
                Touchable = false,
            }.On("Shadow", Place.Centre(84, 84)),
            TourTemplates.Hand()
        );
        var moving = new Element("Demonstration") { shadow, hand };
        hand.Angle = OverlayJogadaGuiadaController.FinalHandRotation;
        Overlay.Overlay.Add(moving);
        moving.WorldPosition = from;
        // One round takes 0.6 + 0.2 + 1 + 0.6 + 0.2 = 2.6 seconds, as the joined tweens run beside
        // the ones before them. It repeats until Drop destroys the element.
        _ = new Sequence { Target = moving }
            .Wait(0.6)
            .Append(hand.ScaleTo(0.87f, 0.2))
            .Join(shadow.FadeTo(0.7f, 0.2))
            .Append(moving.WorldMoveTo(to, 1).With(Ease.InOutSine))
            .Wait(0.6)
            .Append(shadow.FadeTo(0, 0.2))
            .Join(hand.ScaleTo(1, 0.2))
            .Forever();
        return moving;
    }

    void StartCompleteTour()
    {
        Scene.UnblockInput(waiting);
        var price = Board.Powerups.GetConfig().GetConfig(Domain.Interface.PowerupType.REVEAL_LETTER).Preco;
        Explain("guide_tour_screen_4_text_alternative", 0.66f, 0.82f, price);
        Overlay.HighlightObject(Coins);
        Overlay.ShowButton(
            new(0.24f, 0.52f),
            new(0.76f, 0.6f),
            Localizable.GetTranslation("guide_tour_screen_4_button"),
            () =>
            {
                Hide();
                AnalyticsService.FrGuideTourFinish();
                Board.PowerupPaidInTour = null;
                Overlay.HideAndDestroy(OnCompleteTourFinish);
            },
            dismissAfterAction: true
        );
    }

    /// <summary>How far above the bottom of the screen it ends, as a fraction.</summary>
    float LowerEdge(Element element)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        element.WorldCorners(corners);
        // The local Y is measured from the pivot, so dividing by the height and adding the pivot
        // gives 0 at the bottom and 1 at the top. With a height of 1000 and a pivot of 0.5, a
        // local Y of -100 gives 0.4.
        return Overlay.Element.ToLocal(corners[0]).Y / Overlay.Element.Height + Overlay.Element.Pivot.Y;
    }

    void Explain(string text, float bottom, float top, int? price = null)
    {
        // The count goes into the lookup and then replaces {0} in the text found; without a price
        // the text is used as it comes.
        var words = price is { } count
            ? Localizable
                .GetTranslation(text, count)
                .Replace("{0}", count.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal)
            : Localizable.GetTranslation(text);
        Overlay.ShowBasicJogadaGuiada(default, words, Overlay.Element, hideHand: true);
        Overlay.SetupBalaoAnchors(new(0.05f, bottom), new(0.95f, top));
    }
}

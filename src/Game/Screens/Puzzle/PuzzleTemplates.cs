/*
 * Builds the puzzle screen's element tree in code and wires it to its PuzzleController. Board
 * chooses once between a phone and a tablet layout, creates the parts, passes them to the
 * controller and then hangs them into one "Board" element; callers reach the tree through the
 * returned component. Clues and TabletClues return the same tuple, so Board treats both layouts
 * alike, apart from a missing clue text. Row, MainLetter, ClueText and PaintHint make or paint
 * single pieces and need no earlier call to Board.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Controller.Keyboard;
using Quorvel.Pelliwick.Util.UI;
using Quorvel.Pelliwick.Vfx.Figures;
using Quorvel.Pelliwick.View;
using Device = Quorvel.Pelliwick.Util.Device;

/// <summary>The board with all that belongs to it: rows, power-ups, clue and keyboard.</summary>
public static class PuzzleTemplates
{
    /// <summary>
    /// These depend on the constants below. The phone clue ends at 277 + 147 = 424, 8 under the
    /// power-ups at 432; those are 92 high and end at 524, 8 under the rows at 532. If one of them
    /// changes, move what stands above it too.
    /// </summary>
    const float TopMenu = 72,
        TabletMenu = 96,
        ClueLine = 277,
        ClueHeight = 147;

    /// <summary>
    /// Above the bottom of the screen; a tablet has no clue between keyboard and power-ups, but the main answer above these.
    /// </summary>
    const float Powerups = 432,
        Rows = 532,
        TabletPowerups = KeyboardTemplates.Height + 10,
        MainWord = TabletPowerups + 104,
        TabletRows = MainWord + MainWordHeight + 12;

    /// <summary>
    /// The margin is taken off twice, which leaves 72 - 2 * 8 = 56 for a letter. The height also
    /// goes into TabletRows, so a taller line lifts the board.
    /// </summary>
    const float MainWordHeight = 72,
        MainWordMargin = 8;

    /// <summary>Lies below the top menu of its screen.</summary>
    public static PuzzleController Board()
    {
        // Both must hold: a tablet that is not wide gets the phone layout. The choice is made once
        // per board, and the controller learns it through UseTabletLayout.
        var tablet = Device.IsTablet && Device.IsWide;
        var (powerupsBottom, rowsBottom) = tablet ? (TabletPowerups, TabletRows) : (Powerups, Rows);
        // The column layout arranges only what is in this element. The two animation layers are
        // therefore its siblings and not its children.
        var rows = new Element("CifraContainer", Place.Fill) { new ColumnLayout { Align = new(0.5f, 0) } };
        // One ring serves two places: it lies in the board, so that it scrolls with the rows, and
        // the reveal-letter power-up gets the same instance below.
        var ring = PowerupTemplates.Ring();
        var (lights, flights) = (
            new Element("SlotAnimationContainer", Place.Fill),
            new Element("SlotPropagacaoContainer", Place.Fill)
        );
        var board = new Element("BoardContainer", Place.Top(0, 0)) { rows, ring, lights, flights };
        // The scroll view moves the very element that holds rows, ring and animation layers, so
        // lights and flights stay over their cells while scrolling.
        var (mask, scroll) = (new Clip(), new ScrollView { Content = board });
        var gradient = new Group();
        var (up, down) = (
            Kit.Knob("BtnScrollUp", Place.Corner(1, 1, 0, 0, -38, -40).About(0.5f, 0.5f), "up", sound: false),
            Kit.Knob("BtnScrollDown", Place.Corner(1, 0, 0, 0, -38, 40).About(0.5f, 0.5f), "down", sound: false)
        );

        // On a tablet hint and hintBox are null, and so are CifraHintText and CifraHintBox of the
        // controller. Code that uses them has to allow for that.
        var (clues, previous, next, hint, hintBox) = tablet ? TabletClues() : Clues();
        // The width is given as 0 because the row layout fits it to the letters that are added
        // later.
        var mainWord = new Element("MainWord", Place.Corner(0.5f, 0, 0, MainWordHeight, 0, MainWord))
        {
            new Box
            {
                Fill = Colour.Night800,
                Radius = 22,
                Touchable = false,
            },
            new RowLayout
            {
                Align = new(0.5f, 0.5f),
                FitWidth = true,
                Padding = MainWordMargin,
            },
        };
        // Built for both layouts, so that MainWordLine is set either way; on a phone it merely
        // stays inactive.
        mainWord.Active = tablet;

        var keyboard = KeyboardTemplates.Keyboard();
        // All four power-ups share this one tooltip. It starts 88 above the lower edge of their 92
        // high strip, so it overlaps the strip by 4.
        var tooltip = Kit.Tooltip("BlockedTooltip", Place.Corner(0.5f, 0, 0, 0, 0, powerupsBottom + 88));
        // Needs the keyboard's element, so the keyboard has to exist first; the anagram power-up
        // in turn needs the dome.
        var dome = PowerupTemplates.Dome(keyboard.Element);
        var (letter, rain, anagram, word) = (
            PowerupTemplates.RevealLetter(tooltip, ring),
            PowerupTemplates.LetterRain(tooltip),
            PowerupTemplates.Anagram(tooltip, dome),
            PowerupTemplates.RevealWord(tooltip)
        );
        // Both shadows start invisible and let touches through. Two calls to Night are needed, as
        // each shadow goes into its own element and is handed to the controller separately.
        var (boardShadow, keyboardShadow, ground) = (Night(), Night(), new Clickable());
        var (restart, goOn) = (
            Kit.PushButton("RestartButton", Place.Centre(280, 0, -150)),
            Kit.PushButton("ContinueButton", Place.Centre(280, 0, 150))
        );
        // Takes the same area as the keyboard and starts inactive, so the two do not compete for
        // it until the menu is activated.
        var menu = new Element("PuzzleCompleteMenu", Place.Bottom(0, KeyboardTemplates.Height)) { restart, goOn }.Do(
            static hidden => hidden.Active = false
        );
        var controller = new PuzzleController
        {
            UseTabletLayout = tablet,
            ScrollView = scroll,
            BoardContainer = board,
            CifraContainer = rows,
            SlotAnimationContainer = lights,
            SlotPropagacaoContainer = flights,
            BoardMask = mask,
            BoardGradientBottom = gradient,
            BtnScrollUp = up,
            BtnScrollDown = down,
            CifraHintText = hint,
            CifraHintBox = hintBox,
            MainWordLine = mainWord,
            ArrowPreviousCifra = previous,
            ArrowNextCifra = next,
            Keyboard = keyboard,
            DurePowerupController = letter,
            PowerupRainController = rain,
            PowerupAnagramController = anagram,
            PowerupAnswerController = word,
            BoardShadow = boardShadow,
            KeyboardShadow = keyboardShadow,
            PuzzleCompleteMenu = menu,
            RestartButton = restart,
            ContinueButton = goOn,
        };
        // The listener needs the finished controller, while the controller needs rows. That is why
        // rows is created first and gets this child only now.
        var listener = new CifraContainerController { PuzzleController = controller };
        rows.Add(listener);
        ground.Clicked += controller.ForgetChosenPowerup;
        // The new element needs no variable, because the controller is added as its last child and
        // leads back to it. The keyboard shadow differs by layout: on a phone it reaches up to 277
        // + 147 = 424 and covers the clue as well, on a tablet it ends with the keyboard.
        _ = new Element("Board", Place.Fill)
        {
            new Element("BoardShadow", Place.Fill) { boardShadow, ground },
            new Element(
                "ActualPuzzleArea",
                tablet ? Place.Inset(17, TabletMenu, 17, rowsBottom) : Place.Inset(14, TopMenu, 14, rowsBottom)
            )
            {
                new Element("ScrollView", Place.Fill) { mask, scroll, board },
                new Element("BoardGradientBottom", Place.Bottom(0, 60, -14))
                {
                    gradient,
                    new Box { Fill = Fill.Down("#2b0a8600", "#2b0a86"), Touchable = false },
                },
                up,
                down,
            },
            new Element("PowerupContainer", Place.Bottom(powerupsBottom, 92))
            {
                new RowLayout { Spacing = 16, Align = new(0.5f, 0) },
                new PowerUpController[] { letter, rain, anagram, word }.Select(static powerup =>
                    powerup.PowerupContainerController.Element
                ),
            },
            mainWord,
            clues,
            keyboard,
            menu,
            keyboardShadow.On("KeyboardShadow", Place.Bottom(0, tablet ? KeyboardTemplates.Height : ClueLine + ClueHeight)),
            dome,
            tooltip,
            controller,
        };
        return controller;
    }

    /// <summary>
    /// Makes an empty row. Its size comes from the cells added later, as the layout fits both width
    /// and height.
    /// </summary>
    public static CifraController Row()
    {
        var row = new CifraController();
        _ = new Element("Cifra", Place.Centre(0, 0))
        {
            new RowLayout { FitWidth = true, FitHeight = true },
            row,
        };
        return row;
    }

    /// <summary>A cell of the main answer, seen once more beside its neighbours.</summary>
    /// <param name="beginsWord">Leaves a gap before it.</param>
    public static Mirror MainLetter(SlotController cell, bool beginsWord)
    {
        const float Height = MainWordHeight - 2 * MainWordMargin,
            Gap = 18;
        // The cell must already have its size, since its height is the divisor. A cell of 68 × 76
        // gives 56 / 76, about 0.74, and so a letter about 50 wide.
        var (size, scale) = (cell.Element.Size, Height / cell.Element.Height);
        // The mirror keeps the cell's full size and shrinks about its middle, which would pull its
        // right edge inwards by (1 - scale) * width / 2, about 9 for a cell of 68. Shifting it by
        // the same amount puts it flush right again.
        var letter = new Mirror { Source = cell.Element }.On(
            "Letter",
            Place.Corner(1, 0.5f, size.X, size.Y, (1 - scale) * size.X / 2).About(0.5f, 0.5f)
        );
        letter.Element.Scale = new(scale);
        // The gap widens the holder, not the letter. As the letter sits at the right edge, the
        // extra 18 appear on its left, between two words.
        _ = new Element("MainLetter", Place.Centre(size.X * scale + (beginsWord ? Gap : 0), Height)) { letter };
        return letter;
    }

    /// <summary>The text of the selected clue, in the line between a board and its keyboard.</summary>
    public static Label ClueText(string name)
    {
        var text = new Label
        {
            Size = 30,
            AutoSize = true,
            LineSpacing = -23,
            Colour = Colour.Yellow,
            Margin = new(16, 5, 16, 5),
        };
        _ = new Element(name, Place.Fill) { text, new Brelvanas() };
        return text;
    }

    /// <param name="filled">False leaves only an outline.</param>
    public static void PaintHint(Box box, bool filled)
    {
        // Unfilled, the box has the same colour as the clue area behind it, so only the inner edge
        // set in the next step stands out.
        box.Fill = filled ? Colour.Blue : Colour.Night800;
        box.Shadows = [filled ? Shadow.Inner(0, 2, 0, 0, "#ffffff2e") : Shadow.Inner(0, 0, 0, 2, "#ffffff1f")];
    }

    /// <summary>The selected clue between the ways to the others.</summary>
    static (Element Area, Button Previous, Button Next, Label? Text, Box? Box) Clues()
    {
        var hint = ClueText("CifraHintText");
        // The view is used for this one call, which sets the label up for phones; it is neither
        // kept nor added to the tree.
        new CifraHintView { CurrentCifraHintText = hint }.SetupCifraTextPhoneLayout();
        var hintBox = new Box { Radius = 20 };
        PaintHint(hintBox, filled: false);
        // The left knob ends at 12 + 52 = 64, which leaves 12 before the clue, inset by 76.
        var (previous, next) = (
            Kit.Knob("ArrowPreviousCifra", Place.At(12, 34, 52, 56), "back", sound: false),
            Kit.Knob("ArrowNextCifra", Place.Corner(1, 1, 0, 0, -12, -34), "next", sound: false)
        );
        var area = new Element("CifraHintArea", Place.Bottom(ClueLine, ClueHeight))
        {
            new Box
            {
                Fill = Colour.Night800,
                Corners = new(28, 28, 0, 0),
                Shadows = [Shadow.Inner(0, 2, 0, 0, "#ffffff1f")],
            },
            new Element("CifraHint", Place.Inset(76, 10, 76, 33))
            {
                new Clip { Radius = 20 },
                hintBox,
                hint,
            },
            previous,
            next,
        };
        return (area, previous, next, hint, hintBox);
    }

    /// <summary>Only the ways to the other clues, on both sides of the power-ups.</summary>
    static (Element Area, Button Previous, Button Next, Label? Text, Box? Box) TabletClues()
    {
        var (previous, next) = (
            Kit.Knob("ArrowPreviousCifra", Place.Corner(0, 0.5f, 0, 0, 28, -4), "up", sound: false),
            Kit.Knob("ArrowNextCifra", Place.Corner(1, 0.5f, 0, 0, -28, -4), "down", sound: false)
        );
        previous.Element.Scale = next.Element.Scale = new(1.3f);
        // Uses the same strip as the power-ups, with an arrow at either end. The two nulls say
        // that this layout has no clue text and no box to paint.
        return (new("CifraArrows", Place.Bottom(TabletPowerups, 92)) { previous, next }, previous, next, null, null);
    }

    static Box Night() =>
        new()
        {
            Fill = Colour.Night900,
            Alpha = 0,
            Touchable = false,
        };
}

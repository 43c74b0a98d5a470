/*
 * Builds the phone layout of the crossword and the pieces that the layouts share. PhoneBoard makes
 * the clue bar with its arrows and passes it to Assemble, which creates the grid panel, the
 * shadows, the completion menu and both power-ups, and ties them all to one
 * PuzzleCrosswordController. That controller is the only thing returned; the element tree is
 * reached through it. Cell builds a single square of the grid in the size it is asked for.
 */
namespace Quorvel.Pelliwick.Controller.Crossword;

using Quorvel.Pelliwick.Controller.Keyboard;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.View;
using Quorvel.Pelliwick.View.Crossword;

/// <summary>The board of the crossword with all that belongs to it.</summary>
static partial class CrosswordTemplates
{
    /// <summary>
    /// Heights on the phone, counted from the bottom, that depend on each other. The clue bar ends
    /// at 277 + 147 = 424, the power-ups stand from 432 to 432 + 92 = 524, and the grid begins at
    /// 528. Raising one means raising those above it.
    /// </summary>
    const float TopMenu = 72,
        ClueLine = 277,
        ClueHeight = 147,
        Powerups = 432,
        GridBottom = 528,
        PowerupDistance = 188;

    public static PuzzleCrosswordController PhoneBoard()
    {
        var hint = PuzzleTemplates.ClueText("CifraHint");
        var clue = new Clickable();
        var (previous, next) = (
            Kit.Knob("PreviousCifra", Place.At(12, 34, 52, 56), "back"),
            Kit.Knob("NextCifra", Place.Corner(1, 1, 0, 0, -12, -34), "next")
        );
        var row = new Element("PowerupContainer", Place.Bottom(Powerups, 92));
        // The clickable comes last in the container, so a tap anywhere on the hint reaches it.
        var desk = new Element("CifraHintArea", Place.Bottom(ClueLine, ClueHeight))
        {
            new Box
            {
                Fill = Colour.Night800,
                Corners = new(28, 28, 0, 0),
                Shadows = [Shadow.Inner(0, 2, 0, 0, "#ffffff1f")],
            },
            new Element("CifraHintContainer", Place.Inset(76, 10, 76, 33))
            {
                new Clip { Radius = 20 },
                HintBox(),
                hint,
                clue,
            },
            previous,
            next,
        };
        // The keyboard shadow is 277 + 147 = 424 high and so darkens the clue bar along with the
        // keys.
        return Assemble(
            Place.Inset(14, TopMenu + 6, 14, GridBottom),
            row,
            KeyboardTemplates.Keyboard(),
            Place.Bottom(0, ClueLine + ClueHeight),
            hint,
            clue,
            previous,
            next,
            desk
        );
    }

    /// <param name="size">The cells touch each other; their pictures leave the gaps.</param>
    public static SlotCrosswordController Cell(Vector2 size)
    {
        // All measures follow the cell. In a cell of 100 by 100 the letter has size 50 and is
        // raised by an inset of 6 below, and the cursor is 34 wide, 5.5 high and 20.5 above the
        // lower edge.
        var letter = Kit.Text("", 0.5f * size.Y, Colour.LetterOpen, heavy: true)
            .On("Letter", Place.Inset(0, 0, 0, 0.06f * size.Y));
        var cursor = new Box
        {
            Fill = "#c98500",
            Radius = 2,
            Touchable = false,
        }.On("Cursor", Place.Corner(0.5f, 0, 0.34f * size.X, 0.055f * size.Y, 0, 0.205f * size.Y));
        // Hidden from the start, so a new cell shows no cursor until its element is made active.
        cursor.Element.Active = false;
        var cell = new SlotCrosswordController
        {
            Text = letter,
            Image = new() { Sprite = "crossword/cell-blank", Colour = Colours.Parse("#020049") },
            Button = new(),
            Cursor = cursor,
        };
        _ = new Element("Slot", Place.Centre(size.X, size.Y)) { cell.Image, letter, cursor, cell.Button, cell };
        return cell;
    }

    /// <param name="around">What else the device has room for.</param>
    static PuzzleCrosswordController Assemble(
        Place gridPlace,
        Element powerups,
        KeyboardController keyboard,
        Place keyboardShadowPlace,
        Label hint,
        Clickable hintButton,
        Button previous,
        Button next,
        Element around,
        TabletCifraTabCrosswordController? tabs = null
    )
    {
        var (grid, ring) = (new GridLayout { Align = new(0.5f) }, PowerupTemplates.Ring());
        // The container for effects lies beside the cells and not among them, or the grid layout
        // would arrange its contents like cells.
        var (cells, lights) = (new Element("GridRect", Place.Fill) { grid }, new Element("SlotAnimationContainer", Place.Fill));
        var panel = new Element("Board", Place.Centre(0, 0))
        {
            new Box
            {
                Fill = "#14003fa6",
                Radius = 24,
                Shadows = [Shadow.Inner(0, 3, 0, 0, "#00000047"), new(0, 0, 0, 2, Colours.Parse("#ffffff14"))],
                Touchable = false,
            },
            cells,
            ring,
            lights,
        };
        // Two shadows are needed because the board and the keyboard are covered separately, at
        // different depths of the tree.
        var (boardShadow, keyboardShadow) = (Night(), Night());
        var (restart, goOn) = (
            Kit.PushButton("RestartButton", Place.Centre(280, 0, -150)),
            Kit.PushButton("ContinueButton", Place.Centre(280, 0, 150))
        );
        // Covers exactly the keyboard, so the height of the keyboard must be final by now. The
        // buttons are 280 wide with their centres 300 apart, which leaves 20 between them.
        var menu = new Element("PuzzleCompleteMenu", Place.Bottom(0, keyboard.Element.Height)) { restart, goOn };
        var controller = new PuzzleCrosswordController
        {
            TileArea = new("TileArea", gridPlace) { panel },
            Panel = panel,
            GridRect = cells,
            Grid = grid,
            SlotAnimationContainer = lights,
            Keyboard = keyboard,
            CifraHintView = new() { CurrentCifraHintText = hint },
            CifraHintButton = hintButton,
            PreviousCifra = previous,
            NextCifra = next,
            KeyboardPuzzleCompleteMenu = menu,
            RestartButton = restart,
            ContinueButton = goOn,
            BoardShadow = boardShadow,
            KeyboardShadow = keyboardShadow,
            Tabs = tabs,
            PowerupRevealLetter = Framed(powerups, -1, frame => new DurePowerupController(ring)
            {
                PowerupContainer = frame,
                Skull = PowerupTemplates.Creature(PowerupType.REVEAL_LETTER),
                Particles = PowerupTemplates.Dust(),
                IdleSprite = "reveal-letter",
            }),
            PowerupLetterRain = Framed(powerups, 1, static frame => new LetterRainPowerupController
            {
                PowerupContainer = frame,
                Skull = PowerupTemplates.Creature(PowerupType.LETTERS_RAIN),
                Particles = PowerupTemplates.Dust(),
                IdleSprite = "letter-rain",
            }),
        };
        // On a tablet the area already holds the figure and the hint and is moved by Divide; on a
        // phone a new one fills the screen. Grid and power-ups go into it together, so they keep
        // to the same side of the border.
        var play = tabs?.PlayArea ?? new("PlayArea", Place.Fill);
        play.Add([controller.TileArea, powerups]);
        // The order of the children decides what gets dark. The board shadow lies behind all the
        // rest, the keyboard shadow over keys and menu, and the play area comes after both, so
        // grid and power-ups stay bright.
        _ = new Element("CrosswordBoard", Place.Fill)
        {
            boardShadow.On("BoardShadow", Place.Fill),
            around,
            keyboard,
            menu,
            keyboardShadow.On("KeyboardShadow", keyboardShadowPlace),
            play,
            controller.CifraHintView,
            controller,
        };
        return controller;
    }

    /// <summary>
    /// Makes a power-up together with its frame and adds the frame to the row. The frame is created
    /// first because the power-up takes it while being built; only then can the parts of the
    /// power-up be placed inside it.
    /// </summary>
    static T Framed<T>(Element row, int side, Func<PowerupContainerController, T> make)
        where T : BasePowerupController
    {
        var frame = PowerupTemplates.Frame();
        var powerup = make(frame);
        // One may take it by any part of its frame.
        frame.InnerContainer.Add(
            new Element(typeof(T).Name, Place.Centre(84, 84))
            {
                powerup.Skull,
                powerup.Particles,
                new TouchArea().On("Grip", Place.At(-8, 16, 140, 70)),
                powerup,
            }
        );
        // Side is -1 for left and 1 for right, which puts the frames at -94 and 94, 188 from
        // centre to centre.
        frame.Element.X = side * PowerupDistance / 2;
        row.Add(frame);
        return powerup;
    }

    static Box HintBox() =>
        new()
        {
            Fill = Colour.Blue,
            Radius = 20,
            Shadows = [Shadow.Inner(0, 2, 0, 0, "#ffffff2e")],
        };

    /// <summary>
    /// Invisible and open to touches, so it can lie over the keyboard without blocking it until it
    /// is faded in.
    /// </summary>
    static Box Night() =>
        new()
        {
            Fill = Colour.Night900,
            Alpha = 0,
            Touchable = false,
        };
}

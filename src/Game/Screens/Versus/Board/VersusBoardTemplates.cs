/*
 * Builds the element trees of the match board and hands their parts to the controllers. Board
 * makes the whole screen, a scrolling area over a desk of fixed height, in one of two layouts.
 * Row, Cell and Points serve as factories for Element.Make while the board is set up or an answer
 * is shown. Each method returns the controller and not the element; the controller is itself added
 * to the tree, so callers reach the tree through it.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Controller.Keyboard;
using Quorvel.Pelliwick.Controller.Puzzle;
using SkiaSharp;
using Device = Quorvel.Pelliwick.Util.Device;

/// <summary>The board of a match with time, clue, power-up and keyboard.</summary>
static class VersusBoardTemplates
{
    /// <summary>Of all that lies below the board, and of the rows.</summary>
    const float DeskHeight = 460,
        BoardWidth = 544;

    public static PuzzleMultiplayerController Board()
    {
        // FitHeight makes the container as tall as its rows. PuzzleMultiplayerController.Setup
        // copies that height to BoardContainer once the rows are in, and scrolling is reckoned
        // from it.
        var rows = new Element("CifrasContainer", Place.Top(0, 0)) { new ColumnLayout { FitHeight = true } };
        // Comes after the rows in the board, so that flying letters and overlays lie above the
        // cells.
        var lights = new Element("SlotAnimationContainer", Place.Fill);
        // Both must hold. A tablet that is not wide gets the same layout as a phone: a board of
        // BoardWidth, the clue in a line below it and no questions beside the rows.
        var tablet = Device.IsTablet && Device.IsWide;
        var board = new Element("BoardContainer", tablet ? Place.Top(0, 0, 14) : Place.Corner(0.5f, 1, BoardWidth, 0))
        {
            rows,
            lights,
        };
        var scroll = new ScrollView { Content = board };
        // Both shadows start clear and let touches through. PuzzleMultiplayerController.FadeShadow
        // later changes alpha and Touchable of the two together, so they have to start alike.
        var boardShadow = new Box
        {
            Fill = Colour.Night900,
            Alpha = 0,
            Touchable = false,
        };
        var keyboardShadow = new Box
        {
            Fill = Colour.Night900,
            Alpha = 0,
            Touchable = false,
        };
        var keyboard = KeyboardTemplates.Keyboard();
        var hint = PuzzleTemplates.ClueText("CifraHint");
        // In the narrow layout the next button stands 124 from the right edge, because the
        // power-up takes the corner: 8 of margin and 106 of width reach to 114, which leaves a gap
        // of 10. On a wide tablet the power-up is in the middle, so both buttons keep 8 from their
        // edges.
        var (previous, next) = (
            Kit.Knob("BtnPreviousCifra", Place.Corner(0, 1, 0, 0, 8, -50), "back"),
            Kit.Knob("BtnNextCifra", Place.Corner(1, 1, 0, 0, tablet ? -8 : -124, -50), "next")
        );
        // Follows the power-up: in the middle on a wide tablet, otherwise 60 from the right edge,
        // near the middle of the 8 to 114 that the power-up covers.
        var tooltip = Kit.Tooltip(
            "PowerupTooltip",
            tablet ? Place.Corner(0.5f, 1, 0, 0, 0, -10) : Place.Corner(1, 1, 0, 0, -60, -10)
        );
        var powerups = new Element("PowerupsContainer", Place.Top(8, 10));
        var controller = new PuzzleMultiplayerController
        {
            ScrollView = scroll,
            BoardContainer = board,
            CifrasContainer = rows,
            SlotAnimationContainer = lights,
            PowerupsContainer = powerups,
            Keyboard = keyboard,
            CifraHint = hint,
            BtnNextCifra = next,
            BtnPreviousCifra = previous,
            PowerupTooltip = tooltip,
            BoardShadow = boardShadow,
            KeyboardShadow = keyboardShadow,
            PowerupRevealLetter = Powerup(
                tablet ? Place.Corner(0.5f, 1, 106, 120, 0, -10) : Place.Corner(1, 1, 106, 120, -8, -10),
                out var helper,
                out var coins
            ),
            PlayerCoins = coins,
            TabletLayout = tablet,
            BottomElementsContainer = new("BottomElements", Place.Bottom(0, DeskHeight)),
        };
        // The order decides what lies on top: keyboardShadow comes after the keyboard and before
        // the helper, so it dims the keys but not the power-up. The line with the clue is built in
        // both layouts and only switched off on a wide tablet, so ShowHint can set its text
        // without asking for the layout.
        controller.BottomElementsContainer.Add([
            new("Desk", Place.Inset(0, 22, 0, 0))
            {
                new Box
                {
                    Fill = Colour.Night800,
                    Corners = new(28, 28, 0, 0),
                    Shadows = [Shadow.Inner(0, 2, 0, 0, "#ffffff1f")],
                },
            },
            new Element("CifraHintContainer", Place.Inset(68, 26, 184, DeskHeight - 130))
            {
                new Clip { Radius = 20 },
                new Box
                {
                    Fill = Colour.Blue,
                    Radius = 20,
                    Shadows = [Shadow.Inner(0, 2, 0, 0, "#ffffff2e")],
                },
                hint,
            }.Do(line => line.Active = !tablet),
            previous,
            next,
            keyboard,
            keyboardShadow.On("KeyboardShadow", Place.Fill),
            powerups,
            helper,
            tooltip,
        ]);
        // Needs no variable: adding the controller ties it to this element, and whoever gets the
        // controller can reach the tree from there.
        _ = new Element("VersusBoard", Place.Fill)
        {
            boardShadow.On("BoardShadow", Place.Inset(0, -160, 0, 0)),
            new Element("ScrollView", Place.Inset(0, 0, 0, DeskHeight)) { new Clip(), scroll, board },
            controller.BottomElementsContainer,
            controller,
        };
        return controller;
    }

    public static CifraMultiplayerController Row()
    {
        var row = new CifraMultiplayerController();
        // Still without cells. CifraMultiplayerController.Setup adds the question first, if there
        // is one, and then the cells, and the layout grows with them in that order.
        _ = new Element("Cifra", Place.Default)
        {
            new RowLayout { FitWidth = true, FitHeight = true },
            row,
        };
        return row;
    }

    public static SlotMultiplayerController Cell(float width)
    {
        // Letter, cursor and margins all follow this one factor, so a cell looks the same at any
        // size. At half the default width the letter has size 18 and the cursor measures 12 by 2.
        var scale = width / SlotController.DEFAULT_WIDTH;
        var letter = Kit.Text("", 36 * scale, Colour.LetterOpen, heavy: true).On("Letter", Place.Inset(0, 0, 0, 5 * scale));
        var cursor = new Box
        {
            Fill = "#c98500",
            Radius = 2 * scale,
            Touchable = false,
        }.On("Cursor", Place.Corner(0.5f, 0, 24 * scale, 4 * scale, 0, 15 * scale));
        var cell = new SlotMultiplayerController
        {
            Text = letter,
            Button = new(),
            Image = new() { Sprite = "puzzle/cell-normal" },
            Cursor = cursor,
        };
        // The height uses the same factor as the width, so ScaledX and ScaledY of the new cell
        // come out equal.
        _ = new Element("Slot", Place.Centre(width, SlotController.DEFAULT_HEIGHT * scale))
        {
            cell.Image,
            letter,
            cursor,
            cell.Button,
            cell,
        };
        return cell;
    }

    /// <summary>What an answer has brought, over the middle of its row.</summary>
    public static FeedbackPointsController Points()
    {
        var face = new Box
        {
            Radius = 30,
            Shadows = [Shadow.Inner(0, 3, 0, 0, "#ffffff73"), new(0, 0, 0, 5, Colour.Paper0)],
            Touchable = false,
        };
        var text = new Label
        {
            Size = 40,
            Heavy = true,
            Wrap = false,
            Outline = (Colour.Night800, 8),
            Margin = new(0, 0, 0, 3),
        };
        // Neither the group nor the face catches touches, so the cells under the points can still
        // be tapped while they show.
        var points = new FeedbackPointsController
        {
            Background = face,
            Text = text,
            CanvasGroup = new() { CatchesTouches = false },
        };
        _ = new Element("FeedbackPoints", Place.Centre(104, 60)) { points.CanvasGroup, face, text, points };
        return points;
    }

    /// <summary>The letter bug in its frame, with the player's coins below it.</summary>
    static PowerupController Powerup(Place place, out Element helper, out Label coins)
    {
        var frame = PowerupTemplates.Frame();
        var ring = PowerupTemplates.Ring();
        // The ring goes to the controller for its shadow on the cells, and also into the helper's
        // tree below, as a neighbour of the frame and not inside it.
        var powerup = new PowerupController(ring)
        {
            IdleSprite = "reveal-letter",
            Skull = PowerupTemplates.Creature(PowerupType.REVEAL_LETTER),
            PowerupContainer = frame,
            Particles = PowerupTemplates.Dust(),
        };
        frame.InnerContainer.Add(
            new Element("PowerupRevealLetter", Place.Centre(84, 84)) { powerup.Particles, powerup.Skull, powerup }
        );
        coins = new Label
        {
            Size = 18,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Margin = new(24, 0, 6, 0),
        };
        frame.Element.Add(
            new Element("Purse", Place.Corner(0, 0, 92, 26, 7, 11))
            {
                new Box
                {
                    Fill = Colour.Night900,
                    Radius = 13,
                    Touchable = false,
                },
                new Picture { Sprite = "coin", Touchable = false }.On("Coin", Place.Corner(0, 0.5f, 30, 30, -3)),
                coins,
            }
        );
        // The helper carries the place, and the frame is then stretched over it: anchors at
        // opposite corners with a SizeDelta of zero give it the helper's size, 106 by 120 in both
        // layouts.
        helper = new("Powerup", place) { ring, frame };
        (frame.Element.AnchorMin, frame.Element.AnchorMax, frame.Element.SizeDelta) = (default, Vector2.One, default);
        return powerup;
    }
}

namespace Quorvel.Pelliwick.Controller.Puzzle;

using System.Linq;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.Keyboard;
using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.Domain.Interface;
using Quorvel.Pelliwick.Vfx.Figures;

/// <summary>The board with all that belongs to it: rows, power-ups, clue and keyboard.</summary>
public static class PuzzleTemplates
{
    const float TopMenu = 72, ClueLine = 277, Powerups = 432, Rows = 532;

    static readonly Effect FaintShape = new("half4 main(half4 colour) { return half4(0.22 * colour.a); }");

    static readonly PowerupType[] Order = [PowerupType.REVEAL_LETTER, PowerupType.LETTERS_RAIN, PowerupType.ANAGRAM, PowerupType.REVEAL_WORD];

    /// <summary>Lies below the top menu of its screen.</summary>
    public static PuzzleController Board()
    {
        var rows = new Element("CifraContainer", Place.Fill) { new ColumnLayout { Align = new(0.5f, 0) } };
        var (lights, flights) = (new Element("SlotAnimationContainer", Place.Fill), new Element("SlotPropagacaoContainer", Place.Fill));
        var board = new Element("BoardContainer", Place.Top(0, 0)) { rows, lights, flights };
        var (mask, scroll) = (new Clip(), new ScrollView { Content = board });
        var gradient = new Group();
        var (up, down) = (Kit.Knob("BtnScrollUp", Place.Corner(1, 1, 0, 0, -38, -40).About(0.5f, 0.5f), "up", sound: false), Kit.Knob("BtnScrollDown", Place.Corner(1, 0, 0, 0, -38, 40).About(0.5f, 0.5f), "down", sound: false));

        var hint = new Label { Size = 30, AutoSize = true, LineSpacing = -23, Colour = Colour.Yellow, Margin = new(16, 5, 16, 5) }.On("CifraHintText", Place.Fill);
        var hintBox = new Box { Radius = 20 };
        PaintHint(hintBox, filled: false);
        var (previous, next) = (Kit.Knob("ArrowPreviousCifra", Place.At(12, 34, 52, 56), "back", sound: false), Kit.Knob("ArrowNextCifra", Place.Corner(1, 1, 0, 0, -12, -34), "next", sound: false));

        var keyboard = KeyboardTemplates.Keyboard();
        var powerups = Order.Select(Powerup).ToList();
        var (restart, goOn) = (Kit.PushButton("RestartButton", Place.Centre(280, 0, -150)), Kit.PushButton("ContinueButton", Place.Centre(280, 0, 150)));
        var menu = new Element("PuzzleCompleteMenu", Place.Bottom(0, KeyboardTemplates.Height)) { restart, goOn }.Do(static hidden => hidden.Active = false);
        var controller = new PuzzleController
        {
            ScrollView = scroll, BoardContainer = board, CifraContainer = rows, SlotAnimationContainer = lights, SlotPropagacaoContainer = flights,
            BoardMask = mask, BoardGradientBottom = gradient, BtnScrollUp = up, BtnScrollDown = down,
            CifraHintText = hint, CifraHintBox = hintBox, ArrowPreviousCifra = previous, ArrowNextCifra = next,
            Keyboard = keyboard, PowerupContainers = powerups, PuzzleCompleteMenu = menu, RestartButton = restart, ContinueButton = goOn,
        };
        _ = new Element("Board", Place.Fill)
        {
            new Element("ActualPuzzleArea", Place.Inset(14, TopMenu, 14, 1136 - TopMenu - Rows))
            {
                new Element("ScrollView", Place.Fill) { mask, scroll, board },
                new Element("BoardGradientBottom", Place.Bottom(0, 60, -14)) { gradient, new Box { Fill = Fill.Down("#2b0a8600", "#2b0a86"), Touchable = false } },
                up, down,
            },
            new Element("PowerupContainer", Place.Bottom(Powerups, 92)) { new RowLayout { Spacing = 16, Align = new(0.5f, 0) }, powerups.Select(static powerup => powerup.Element) },
            new Element("CifraHintArea", Place.Bottom(ClueLine, 147))
            {
                new Box { Fill = Colour.Night800, Corners = new(28, 28, 0, 0), Shadows = [Shadow.Inner(0, 2, 0, 0, "#ffffff1f")] },
                new Element("CifraHint", Place.Inset(76, 10, 76, 33)) { new Clip { Radius = 20 }, hintBox, hint }, previous, next,
            },
            keyboard, menu, controller,
        };
        return controller;
    }

    public static CifraController Row()
    {
        var row = new CifraController();
        _ = new Element("Cifra", Place.Centre(0, 0)) { new RowLayout { FitWidth = true, FitHeight = true }, row };
        return row;
    }

    /// <param name="filled">False leaves only an outline.</param>
    public static void PaintHint(Box box, bool filled)
    {
        box.Fill = filled ? Colour.Blue : Colour.Night800;
        box.Shadows = [filled ? Shadow.Inner(0, 2, 0, 0, "#ffffff2e") : Shadow.Inner(0, 0, 0, 2, "#ffffff1f")];
    }

    public static void PaintPowerup(PowerupContainerController powerup, bool blocked)
    {
        powerup.Face.Fill = blocked ? Fill.Down("#36139a", "#2b0a86") : Fill.Down("#6a3fe0", "#4c20bd");
        powerup.Skull.Effect = blocked ? FaintShape : null;
    }

    static PowerupContainerController Powerup(PowerupType type)
    {
        var face = new Box { Radius = 22, Shadows = [Shadow.Inner(0, 2, 0, 0, "#ffffff38")] };
        var creature = new Figure(PowerupFigures.Of(type)).On("Skull", Place.At(8, 0, 84, 84));
        var amount = new Label { Size = 20, Heavy = true, Colour = Colour.Night600, Wrap = false };
        var badge = new Element("Amount", Place.Corner(1, 1, 32, 32, -10, -35)) { new Box { Fill = Colour.Paper0, Radius = 16 }, amount, new FitContent { Min = new(32), Padding = new(7, 0, 7, 0) } };
        var cost = new Label { Size = 20, Heavy = true, Wrap = false }.On("Cost", Place.Bottom(0, 22));
        var price = new Element("Price", Place.Corner(1, 1, 38, 50, -8, -26)) { new Picture { Sprite = "coin" }.On("Token", Place.At(5, 0, 28, 28)), cost };
        var closed = Kit.Icon("lock", Colour.Paper0).On("Lock", Place.Corner(1, 1, 34, 34, -10, -34));
        var container = new PowerupContainerController { Type = type, Face = face, Skull = creature, Amount = amount, Price = price, Cost = cost, Lock = closed };
        _ = new Element($"Powerup {type}", Place.Centre(140, 92))
        {
            new Element("Lip", Place.Inset(0, 16, 0, 0)) { new Box { Fill = "#16004a", Radius = 22 } }, face.On("Face", Place.Inset(0, 16, 0, 6)), creature, badge, price, closed, container,
        };
        return container;
    }
}

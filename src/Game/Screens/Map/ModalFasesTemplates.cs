/*
 * Builds the element tree of the puzzle dialog and hands its parts to the controllers that move
 * them. Dialog is the entry: it takes the chest and its tray from Chest, passes Cell on as a
 * factory, and returns the controller instead of the root element. Positions set here are starting
 * values where ModalFasesController writes them again.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Controller.Chest;
using Quorvel.Pelliwick.Controller.MenuTop;
using SkiaSharp;

/// <summary>The dialog of a group.</summary>
static class ModalFasesTemplates
{
    const float Width = 560,
        ListMargin = 24,
        ListBottom = 40;

    public static ModalFasesController Dialog()
    {
        // Cuts off the rows that have not unrolled. Its radius of 36 matches the box behind it and
        // the round corners in ModalFasesCell, so change the three together.
        var cells = new Element("Cells", Place.Fill) { new Clip { Radius = 36 } };
        // Fills the fixed "List" element below, which is 5 * 110 = 550 high. Unroll moves the
        // lower anchor of this one, so the shares it uses are shares of the list and not of the
        // body.
        var list = new Element("BodyContent", Place.Fill)
        {
            new Box
            {
                Fill = Colour.Paper0,
                Radius = 36,
                Shadows = [new(0, 8, 0, 0, Colour.LipPaper)],
            },
            cells,
        };
        // The anchors 0.19 and 0.79 are those of a group without a chest. Show sets them anew at
        // each opening, so a change of height belongs there; the width stays as given here.
        var body = new Element("Body", new(new(0.5f, 0.19f), new(0.5f, 0.79f), new(0.5f), default, new(Width, 0)))
        {
            new Paper
            {
                Fill = Fill.Down("#5b2fd0", "#2b0a86", "#1d005e").At(0, 0.62f, 1),
                Radius = 48,
                Seat = Colour.SeatPaper,
                Shadows =
                [
                    Shadow.Inner(0, 4, 0, 0, "#ffffff40"),
                    new(0, 10, 0, 0, Colour.LipNight),
                    new(0, 0, 0, 6, Colour.Paper0),
                ],
            },
            new TouchArea(),
            new Element("List", Place.Bottom(ListBottom, ModalFasesController.FasesPorGrupo * ModalFasesCell.Height, ListMargin))
            {
                list,
            },
        };
        var title = new Label
        {
            Size = 46,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Shade = (Colours.Parse("#a81d6880"), 0, 3),
            Margin = new(20, 0, 20, 10),
        }.On("Title", Place.Fill);
        var pill = new Box
        {
            Fill = Fill.Down("#ff8ac4", "#ef3f8f"),
            Radius = 40,
            Shadows =
            [
                Shadow.Inner(0, 4, 0, 0, "#ffffff80"),
                new(0, -8, 0, 0, Colour.LipPink, true),
                new(0, 0, 0, 6, Colour.Paper0),
            ],
        }.On("Background", Place.Fill);
        var close = Kit.RoundButton("Close", Place.Corner(1, 0.5f, 0, 0, 118, 0), RoundButtonTemplate.Preset.Close);
        // Both anchors lie on one line, so the height comes from the 96. Show moves that line, to
        // 0.91 with a chest.
        var header = new Element("Header", new(new(0.5f, 0.841f), new(0.5f, 0.841f), new(0.5f, 1), default, new(340, 96)))
        {
            pill,
            title,
            close,
        };
        var (chest, tray) = Chest();
        var (group, ball) = (new Group(), ChestTemplates.EnergyBall());
        // CellTemplate gets the method and not a cell, because Init calls for a new one for each
        // place.
        var dialog = new ModalFasesController
        {
            CanvasGroup = group,
            TrueAnimator = ball,
            Body = body,
            BodyContent = list,
            Cells = cells,
            Header = header,
            HeaderBackground = pill,
            HeaderTitle = title,
            CloseButton = close,
            CellTemplate = Cell,
            Chest = chest,
            ModalContents = new("ModalContents", Place.Fill) { body, header, chest },
        };
        // The controller is added to the root, so switching its Element off hides the dimmed
        // background too, and the group fades everything together. Ball and tray stand beside
        // ModalContents, so they stay when that slides away.
        _ = new Element("ModalFases", Place.Fill)
        {
            group,
            new Box { Fill = Colour.Dim },
            new TouchArea(),
            dialog.ModalContents,
            ball,
            tray,
            dialog,
        };
        return dialog;
    }

    /// <summary>Stands above the list, and comes down to open.</summary>
    static (MapChestController Chest, PowerupCollectTrayController Tray) Chest()
    {
        // One height for chest, texts, tap area and tooltip, so that they move together. It lies
        // inside the taller body that Show uses for a chest, 0.105 to 0.88.
        const float Height = 0.725f;
        var tray = MenuTopTemplates.CollectTray();
        var (first, second) = (
            Line("map_chest_completed_line_1", 58, Colour.Yellow),
            Line("map_chest_completed_line_2", 44, Colour.Paper0)
        );
        var texts = new Element("TextsHolder", new(new(0, Height), new(1, Height), new(0.5f), default, new(0, 100)))
        {
            first,
            second,
        };
        var button = new Clickable().On(
            "ChestPseudoButton",
            new(new(0.5f, Height), new(0.5f, Height), new(0.5f), default, new(280, 220))
        );
        var tooltip = Kit.Tooltip("BlockedTooltip", new(new(0.5f, Height), new(0.5f, Height), new(0.5f), new(0, 60), default));
        var collect = Kit.PushButton("CollectButton", Place.Corner(0.5f, 0, 320, 0, 0, 90));
        var holder = new Element("MapChest", Place.Fill);
        var chest = new MapChestController
        {
            Parts = ChestTemplates.Furnish(holder, tray, Height),
            BlockedTooltip = tooltip,
            TextsHolder = texts,
            ChestText = first,
            CompletedText = second,
            ChestPseudoButton = button,
            CollectButton = collect,
            Tray = tray,
        };
        holder.Add([button, texts, collect, tooltip]);
        holder.Add(chest);
        // The tray is returned as well, because Dialog places it in the root and not in the
        // chest's holder.
        return (chest, tray);

        // The text is a translation key and serves as the name of the element too.
        static Element Line(string text, float size, SKColor colour) =>
            new Label
            {
                Text = Localizable.GetTranslation(text),
                Size = size,
                Heavy = true,
                AutoSize = true,
                Wrap = false,
                Colour = colour,
                Shade = (Colour.Night900, 0, 4),
            }.On(text, Place.Across(70, 20));
    }

    static ModalFasesCell Cell()
    {
        // Lets touches through to the Row, which makes the whole cell clickable.
        var background = new Box { Touchable = false };
        // Stands at the middle, its place beside the tick. While the bar is shown, ModalFasesCell
        // raises it by 18 to make room for the bar, which lies 24 below the middle.
        var text = Kit.Text("", 30, Colour.Ink, heavy: true, align: 0)
            .Do(static text => text.AutoSize = true)
            .On("Label", Place.Across(44).About(0, 0.5f) with { Position = new(28, 0), SizeDelta = new(-190, 44) });
        var bar = Kit.Bar("ProgressBar", Place.Corner(0, 0.5f, 240, 24, 28, -24).About(0.5f, 0.5f), onPaper: true);
        var tick = new Picture
        {
            Sprite = "map/badge-tick",
            KeepAspect = true,
            Touchable = false,
        }.On("Tick", Place.Corner(1, 0.5f, 46, 48, -118, 0).About(0.5f, 0.5f));
        // Centred on its own middle, since Show lets the button grow from a scale of zero.
        var play = Kit.RoundButton("Play", Place.Corner(1, 0.5f, 0, 0, -62).About(0.5f, 0.5f), RoundButtonTemplate.Preset.Play);
        var cell = new ModalFasesCell
        {
            ContentCanvasGroup = new(),
            BackgroundImage = background,
            Tick = tick,
            Label = text,
            ProgressBar = bar,
            PlayButton = play,
            Row = new(),
        };
        // The group sits in "Content" and not in the cell itself: when PrepareForShow sets its
        // alpha to 0, the text, bar, tick and button vanish while the striped background stays.
        _ = new Element("Cell", Place.Top(0, ModalFasesCell.Height))
        {
            cell.Row,
            background,
            new Element("Content", Place.Fill) { cell.ContentCanvasGroup, text, bar, tick, play },
            cell,
        };
        return cell;
    }
}

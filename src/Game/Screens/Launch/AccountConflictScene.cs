/*
 * Builds the whole scene in which a player chooses between two accounts. Build makes three cells
 * with AccountCell, places them in the regular content, adds a second content for the finished
 * change, and hands every part that has to be driven later to AccountConflictSceneController. The
 * scene holds no account data yet: the labels of the cells start empty and are filled through
 * AccountConflictCell.Setup.
 */
namespace Quorvel.Pelliwick.Controller.Launch;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Util.UI;
using Quorvel.Pelliwick.Vfx.Figures;

static class AccountConflictScene
{
    public static Element Build()
    {
        // The cards are 280 wide and their centres 148 from the middle, which leaves a gap of 16
        // between them. The selected one stands in the middle, where it overlaps both. The picture
        // added to the current card is offset by 148 and so lands in the middle of the screen:
        // -148 + 148 = 0.
        var (current, previous, selected) = (
            AccountCell("Current", -148),
            AccountCell("Previous", 148),
            AccountCell("Selected", 0)
        );
        var (keepCurrent, keepPrevious) = (
            Kit.PushButton("Keep", Place.Bottom(28, 0, 24)),
            Kit.PushButton("Keep", Place.Bottom(28, 0, 24))
        );
        // Each button is a child of its card and so is hidden along with it, which is why there
        // are two alike.
        current.Element.Add(keepCurrent);
        previous.Element.Add(keepPrevious);
        // Below both cards, and gone with them.
        current.Element.Add(new Picture { Sprite = "zubo-thinking" }.On("Zubo", Place.Centre(220, 269, 148, -380)));
        // It has no button of its own.
        selected.Element.Height -= 84;
        var regular = new Element("RegularContent", Place.Fill)
        {
            Kit.Text("", 40, Colour.Paper0, heavy: true).On("Titles", Place.Top(226, 140, 120)).As(out var titles),
            current,
            previous,
            selected,
        };
        (titles.Rich, titles.AutoSize, titles.Balanced) = (true, true, true);
        // Built along with the regular content and kept inactive, so that finishing needs only a
        // switch between the two.
        var complete = new Element("CompleteContent", Place.Fill)
        {
            FigureTemplates.Zubo("Zubo", Place.Centre(390, 480, 0, 60)).As(out var zubo),
            Kit.Text(Localizable.GetTranslation("progress_change_done_title"), 48, Colour.Paper0, heavy: true)
                .On("Title", Place.Top(170, 70, 48)),
        };
        complete.Active = false;
        // The sky lies outside the safe area and fills the screen, while contents and buttons keep
        // within it.
        var canvas = new Element("Canvas", Place.Fill)
        {
            LoadingTemplates.QuietSky(),
            new Element("SafeArea", Place.Fill)
            {
                new SafeAreaComponent(),
                regular,
                complete,
                Kit.RoundButton("Close", Place.Corner(1, 1, 0, 0, -24, -24), small: true).As(out var close),
                Kit.PushButton("Accept", Place.Centre(456, 0, 0, -310)).As(out var accept),
                Kit.PushButton("Cancel", Place.Centre(456, 0, 0, -440)).As(out var cancel),
            },
        };
        // The controller is a sibling of the canvas, not its child, so switching the canvas off
        // does not switch off the controller.
        return new("AccountConflict", Place.Fill)
        {
            canvas,
            new AccountConflictSceneController
            {
                SceneCanvas = canvas,
                CloseButton = close,
                RegularContent = regular,
                CompleteContent = complete,
                AcceptButton = accept,
                CancelButton = cancel,
                CurrentAccountButton = keepCurrent,
                PreviousAccountButton = keepPrevious,
                TitlesText = titles,
                CurrentAccount = current,
                PreviousAccount = previous,
                SelectedAccount = selected,
                Zubo = zubo,
            },
        };
    }

    /// <summary>
    /// The labels are made first because the cell requires them. Only the new element below gives
    /// the cell its Element, on which Build relies when it adds buttons and changes the height.
    /// </summary>
    static AccountConflictCell AccountCell(string name, float x)
    {
        var cell = new AccountConflictCell
        {
            TitleText = Kit.Text("", 28, Colour.Night600, heavy: true).On("Title", Place.Top(26, 66, 20)),
            DateText = Kit.Text("", 19, Colour.InkSoft).On("Date", Place.Top(268, 54, 20)),
            PuzzlesAmountText = Amount("progress_change_conflict_puzzles", 104),
            TokensAmountText = Amount("progress_change_conflict_coins", 184),
        };
        (cell.TitleText.AutoSize, cell.DateText.AutoSize) = (true, true);
        // An amount is added through its parent, the row that also holds its caption; adding the
        // label alone would leave the caption out.
        _ = new Element(name, Place.Centre(280, 430, x, -20))
        {
            Kit.Card(),
            cell.TitleText,
            cell.DateText,
            cell.PuzzlesAmountText.Element.Parent!,
            cell.TokensAmountText.Element.Parent!,
            cell,
        };
        return cell;

        // Returns the number and not the row, since only the number changes. Its parent is already
        // set on return, so the caller can count on it. Caption and number take 26 + 42 = 68 of
        // the row's 70.
        static Label Amount(string key, float top)
        {
            var number = Kit.Text("", 32, Colour.Ink, heavy: true).On("Amount", Place.Bottom(0, 42));
            _ = new Element("Row", Place.Top(top, 70, 20))
            {
                Kit.Text(Localizable.GetTranslation(key), 20, Colour.InkSoft).On("Name", Place.Top(0, 26)),
                number,
            };
            return number;
        }
    }
}

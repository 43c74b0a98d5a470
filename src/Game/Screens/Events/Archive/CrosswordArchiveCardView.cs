/*
 * Lays out and fills the card that stands for one past crossword. Build makes the elements once
 * and leaves the texts, grid picture and head colour blank, so Setup has to follow before the card
 * is of use. Setup takes the words and picture for a size from CrosswordCardView, so that today's
 * cards and the archive name and draw sizes alike.
 */
namespace Quorvel.Pelliwick.View.Crossword;

using Quorvel.Pelliwick.Domain.Interface.Crossword;

/// <summary>A crossword of a past day.</summary>
public sealed class CrosswordArchiveCardView : Component
{
    /// <summary>
    /// Violet head while the crossword is unsolved, green once it is solved; Setup picks one, and
    /// the cards share both.
    /// </summary>
    static readonly Fill Default = new([Colours.Parse("#7548ec"), Colour.Night400]),
        Done = Fill.Down("#2fd39c", "#18b07f");

    public required Box CardTopImage { get; init; }

    public required Element DoneCheckmark { get; init; }

    public required RoundButtonTemplate CardButton { get; init; }

    public required Label Date { get; init; }

    public required Label Size { get; init; }

    public required Picture Grid { get; init; }

    public static CrosswordArchiveCardView Build()
    {
        var top = new Box { Corners = new(28, 28, 0, 0) }.On("Head", Place.Top(0, 60));
        var (date, size) = (
            Kit.Text("", 27, Colour.Paper0, heavy: true).On("Date", Place.Inset(8, 0, 8, 4)),
            Kit.Text("", 19, Colour.InkSoft).On("Size", Place.At(4, 142, 92, 24))
        );
        date.AutoSize = size.AutoSize = true;
        // The date hangs in the coloured head, so its inset is measured from the head and not from
        // the whole card.
        top.Element.Add(date);
        var card = new CrosswordArchiveCardView
        {
            CardTopImage = top,
            Date = date,
            Size = size,
            Grid = new Picture { KeepAspect = true }.On("Grid", Place.At(18, 72, 62, 62)),
            CardButton = Kit.RoundButton("Play", Place.Corner(1, 1, 76, 84, -13, -76), RoundButtonTemplate.Preset.Play),
            DoneCheckmark = new Picture { Sprite = "map/badge-tick", Touchable = false }.On(
                "Done",
                Place.Corner(1, 1, 46, 48, 8, 9)
            ),
        };
        // The day element needs no variable: the card joins it as a component and is what the
        // caller gets back.
        _ = new Element("Day", Place.Centre(186, 178))
        {
            new Paper
            {
                Fill = Colour.Paper0,
                Radius = 28,
                Shadows = [new(0, 7, 0, 0, Colour.LipPaper)],
            },
            top,
            card.Grid,
            size,
            card.CardButton,
            card.DoneCheckmark,
            card,
        };
        return card;
    }

    public void Setup(string title, CrosswordTamanho size, bool done, Action callback)
    {
        (Date.Text, Size.Text, Grid.Sprite) = (title, CrosswordCardView.NameOf(size), CrosswordCardView.PictureOf(size));
        // Checkmark, fill and lip colour are each set for both outcomes, so a second call with
        // another value leaves no trace of the first.
        DoneCheckmark.Active = done;
        CardTopImage.Fill = done ? Done : Default;
        CardTopImage.Shadows =
        [
            Shadow.Inner(0, 3, 0, 0, "#ffffff59"),
            new(0, -4, 0, 0, done ? Colour.LipMint : Colour.LipViolet, true),
        ];
        // The callback is wired for a solved crossword too.
        CardButton.Setup(RoundButtonTemplate.Preset.Play, callback);
    }
}

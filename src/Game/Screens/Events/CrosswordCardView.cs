/*
 * Builds and fills the card of one of today's crosswords, and supplies the size names and pictures
 * that the archive cards use too. Build lays out the elements and joins the play button and the
 * hidden tick to CrosswordCardVfx; Setup then sets the texts and the callback. The callback goes
 * both to the button and into a field, so a tap and ClickOnCard lead to the same action.
 */
namespace Quorvel.Pelliwick.View.Crossword;

using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Vfx;

/// <summary>One of today's crosswords.</summary>
public sealed class CrosswordCardView : Component
{
    /// <summary>
    /// CrosswordContentController also uses this to work out how much of the row is left for the
    /// countdown.
    /// </summary>
    public const float Width = 172;

    /// <summary>
    /// Null until Setup has run; ClickOnCard does nothing until then.
    /// </summary>
    Action? onClick;

    public required Label PuzzleDayText { get; init; }

    public required Label PuzzleSizeText { get; init; }

    public required Label WeekdayText { get; init; }

    public required Picture Grid { get; init; }

    public required RoundButtonTemplate CardButton { get; init; }

    /// <summary>Which of its day's.</summary>
    public int Fase { get; private set; }

    public static CrosswordCardView Build()
    {
        var (weekday, day, size) = (
            Kit.Text("", 18, Colours.Parse("#d9d0ff")).On("Weekday", Place.Top(7, 22, 8)),
            Kit.Text("", 27, Colour.Paper0, heavy: true).On("Day", Place.Top(28, 34, 8)),
            Kit.Text("", 22, Colour.InkSoft).On("Size", Place.Top(83, 28, 6))
        );
        weekday.AutoSize = day.AutoSize = size.AutoSize = true;
        var play = Kit.RoundButton("Play", Place.At(85, 123, 76, 84), RoundButtonTemplate.Preset.Play);
        // Hidden from the start and not touched by Setup; only the effect component gets hold of
        // it.
        var tick = new Picture { Sprite = "map/badge-tick" }
            .On("Complete", Place.At(90, 128, 66, 69))
            .Hidden();
        var grid = new Picture { KeepAspect = true }.On("Grid", Place.At(11, 130, 70, 70));
        var card = new CrosswordCardView
        {
            PuzzleDayText = day,
            PuzzleSizeText = size,
            WeekdayText = weekday,
            Grid = grid,
            CardButton = play,
        };
        _ = new Element("Crossword", Place.Centre(Width, 232))
        {
            new Paper
            {
                Fill = Colour.Paper0,
                Radius = 26,
                Shadows = [new(0, 0, 0, 3, Colour.Lavender200, true), new(0, 6, 0, 0, Colour.LipPaper)],
            },
            new Element("Head", Place.Top(0, 70))
            {
                new Box
                {
                    Fill = new([Colours.Parse("#7548ec"), Colour.Night400]),
                    Corners = new(26, 26, 0, 0),
                    Shadows = [Shadow.Inner(0, 3, 0, 0, "#ffffff59"), new(0, -4, 0, 0, Colour.LipViolet, true)],
                },
                weekday,
                day,
            },
            size,
            grid,
            play,
            tick,
            new CrosswordCardVfx { PlayButtonCanvas = play, CompleteIcon = tick },
            card,
        };
        return card;
    }

    /// <summary>
    /// The number in fase is how the owner finds this card again when its crossword has been
    /// solved.
    /// </summary>
    public void Setup(string puzzleDay, CrosswordTamanho size, string weekday, int fase, Action callback)
    {
        (PuzzleDayText.Text, WeekdayText.Text, Fase, onClick) = (puzzleDay, weekday, fase, callback);
        PuzzleSizeText.Text = NameOf(size);
        Grid.Sprite = PictureOf(size);
        CardButton.Setup(RoundButtonTemplate.Preset.Play, callback);
    }

    /// <summary>
    /// Lets the tutorial and the events screen start the crossword without a tap on the button
    /// itself.
    /// </summary>
    public void ClickOnCard() => onClick?.Invoke();

    /// <summary>
    /// An unknown size gives an empty label, so no translation is looked up for it.
    /// </summary>
    public static string NameOf(CrosswordTamanho size) =>
        size == CrosswordTamanho.Unknown ? "" : Localizable.GetTranslation(size.ToDescriptionString());

    /// <summary>
    /// There are two pictures: every size but Medium, Unknown included, gets the small one.
    /// </summary>
    public static Sprite PictureOf(CrosswordTamanho size) =>
        size == CrosswordTamanho.Medium ? "crossword/size-medium" : "crossword/size-small";
}

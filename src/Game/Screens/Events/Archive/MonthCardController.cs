/*
 * Shows one month of the archive as a card with title, planet, progress bar and a button that
 * opens it. Build lays the card out with blank contents, and Setup fills it from the values that
 * the archive scene's controller has worked out.
 */
namespace Quorvel.Pelliwick.Controller.CrosswordArchive;

using System.Globalization;

/// <summary>A month in the archive.</summary>
public sealed class MonthCardController : Component
{
    public required Label Title { get; init; }

    public required ProgressBar Progress { get; init; }

    public required Picture Planet { get; init; }

    public required RoundButtonTemplate Button { get; init; }

    public static MonthCardController Build()
    {
        var title = Kit.Text("", 28, Colour.Ink, heavy: true, align: 0).On("Title", Place.At(154, 17, 316, 36));
        title.AutoSize = true;
        var planet = new Picture { KeepAspect = true, Touchable = false }.On("Planet", Place.At(15, -2, 114, 114));
        var next = Kit.RoundButton("Open", Place.At(496, 15, 76, 84));
        var card = new MonthCardController
        {
            Title = title,
            Progress = Kit.Bar("Progress", Place.At(154, 62, 316, 28), onPaper: true),
            Planet = planet,
            Button = next,
        };
        // The card is added to its own element as a component, so the caller can reach the element
        // through it.
        _ = new Element("MonthCard", Place.Centre(0, 114))
        {
            new Paper
            {
                Fill = Fill.Down("#ffffff", "#f1eeff"),
                Radius = 32,
                Shadows = [new(0, 7, 0, 0, Colour.LipPaper)],
            },
            new Box
            {
                Fill = Fill.Round("#6a3be0", "#34129c"),
                Radius = 24,
                Touchable = false,
            }.On("Window", Place.At(10, 10, 124, 94)),
            planet,
            title,
            card.Progress,
            next,
            card,
        };
        return card;
    }

    /// <summary>
    /// Uses the month number without a leading zero: 3 gives "crossword/month-3". The invariant
    /// culture keeps the name the same in every player language.
    /// </summary>
    public static Sprite PlanetOf(int month) => string.Create(CultureInfo.InvariantCulture, $"crossword/month-{month}");

    public void Setup(string title, int month, float progress, Action onClickMonth)
    {
        Title.Text = title;
        Planet.Sprite = PlanetOf(month);
        // Expects a share from 0 to 1; a full month also turns the bar green.
        CrosswordArchiveScene.ShowProgress(Progress, progress);
        Button.Setup(onClickMonth);
        // Build chose no preset for this button, so its icon is given here.
        Button.Icon.Sprite = "icons/next";
    }
}

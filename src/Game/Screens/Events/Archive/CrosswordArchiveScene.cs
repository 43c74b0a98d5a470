/*
 * Puts together the element tree of the archive scene and hands its parts to
 * CrosswordArchiveSceneController, which decides what is seen. The tree holds two scroll lists,
 * one for the months and one for the days of a month, beside a card for the offline state and the
 * menu bars. Both lists come from List, and ShowProgress is shared with the month cards.
 */
namespace Quorvel.Pelliwick.Controller.CrosswordArchive;

using Quorvel.Pelliwick.Controller.Events;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.NavigationBar;
using static Quorvel.Pelliwick.Controller.NavigationBar.NavigationBarController;

static class CrosswordArchiveScene
{
    const float Width = 592;

    public static Element Build()
    {
        var bars = MenuBars.Of(NavigationBarButton.Events, "archive_tab_title");
        var months = List(
            "Months",
            new ColumnLayout
            {
                Spacing = 16,
                Stretch = true,
                FitHeight = true,
            }
        );
        // The content of the days list is built once; the controller refills it for whichever
        // month is opened.
        var month = ArchiveContentController.Build();
        var days = List(
            "Month",
            new ColumnLayout
            {
                Spacing = 20,
                Stretch = true,
                FitHeight = true,
            }
        );
        days.Content.Add(month);
        var offline = new Element("NoInternet", Place.Centre(Width, EventsScene.NoticeHeight))
        {
            Kit.Card(),
            EventsScene.Offline(out var retry),
        };
        // Starts hidden, since the months have not been asked for yet.
        offline.Active = false;
        var canvas = new Element("ArchiveCanvas", Place.Fill) { LoadingTemplates.QuietSky(), months, days, offline, bars };
        return new("CrosswordArchive", Place.Fill)
        {
            canvas,
            new CrosswordArchiveSceneController
            {
                SceneCanvas = canvas,
                Bars = bars,
                Months = months,
                Month = days,
                PuzzlesContent = month,
                NoInternet = offline,
                RetryButton = retry,
            },
        };
    }

    /// <summary>
    /// The content hangs from the top centre with a fixed width and a height of 0; the layout's
    /// FitHeight makes it as tall as its cards.
    /// </summary>
    static ScrollView List(string name, LayoutGroup layout)
    {
        var content = new Element("List", new Place(new(0.5f, 1), new(0.5f, 1), new(0.5f, 1), default, new(Width, 0))) { layout };
        var scroll = new ScrollView { Content = content };
        _ = new Element(name, Place.Fill) { new TouchArea(), content, scroll };
        return scroll;
    }

    /// <summary>How much of a month is solved; a whole one is green.</summary>
    public static void ShowProgress(ProgressBar bar, float progress)
    {
        bar.Value = progress;
        // A bar below 1 keeps the fill it has: 29 of 30 solved gives about 0.97 and no green. The
        // cast requires the bar's fill to be a Box.
        if (progress >= 1)
            ((Box)bar.Fill).Fill = Fill.Down("#4fe0ae", "#18b07f");
    }
}

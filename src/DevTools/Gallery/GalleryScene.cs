/*
 * Registers a menu and a set of demo pages as templates under string paths, and moves between
 * them. Register stores builders; the menu from Build and the back button from Page call Go, which
 * empties the stage and makes the template of the given path. Entries of Pages are wrapped by Page
 * in a background, title, back button and sound manager, while entries of Games are registered
 * bare and fill the stage themselves.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Controller;

/// <summary>One page for each ability, to look at and to play with.</summary>
public static class GalleryScene
{
    static readonly Fill Night = Fill.Down("#3b008a", "#1d005e");

    /// <summary>
    /// A title is the button label, the end of the template path and the name of the page element
    /// at once. An entry added here gets its template and its menu button without further code, and
    /// the order here is the order of the buttons.
    /// </summary>
    static readonly (string Title, Func<Element> Build)[] Pages =
    [
        ("Window", WindowPage.Build),
        ("Sound", SoundPage.Build),
        ("Movie", MoviePage.Build),
        ("Share", SharePage.Build),
        ("Kit", KitPage.Build),
        ("Buttons", ButtonPage.Build),
        ("Tooltips", TooltipPage.Build),
        ("Pickers", PickerPage.Build),
        ("Achievements", AchievementPage.Build),
        ("Cards", CardPage.Build),
        ("Carousels", CarouselPage.Build),
        ("Lazy pictures", LazyPicturePage.Build),
        ("Layouts", LayoutPage.Build),
        ("Motions", MotionPage.Build),
        ("Boxes", BoxPage.Build),
        ("Pictures", PicturePage.Build),
        ("Masks", MaskPage.Build),
        ("Mirrors", MirrorPage.Build),
        ("Shaders", ShaderPage.Build),
        ("Particles", ParticlePage.Build),
        ("Text", TextPage.Build),
        ("Fields", FieldPage.Build),
        ("Pages", ReaderPage.Build),
        ("Widgets", WidgetPage.Build),
        ("Keyboard", KeyboardPage.Build),
        ("Zubo", FigurePage.Zubo),
        ("Mascot", MascotPage.Build),
        ("Chest", FigurePage.Chest),
        ("Treasure", ChestPage.Build),
        ("Puzzle won", PuzzleWon.Page),
        ("Rewards", RewardPage.Build),
        ("Nags", NagPage.Build),
        ("Revu", RevuPage.Build),
        ("Top menu", TopMenuPage.Build),
        ("Social tabs", SocialPage.Build),
        ("Crosswords", CrosswordPage.Build),
        ("Fitting", FittingPage.Build),
        ("Map", MapPage.Build),
        ("Streak", StreakPage.Build),
    ];

    /// <summary>Pages that take the whole window.</summary>
    static readonly (string Title, Func<Element> Build)[] Games = [("Puzzle", PuzzlePage.Build), ("Scenes", TrialScenes.Start)];

    /// <summary>Registers the gallery and its pages, each as "Gallery/Title".</summary>
    public static void Register()
    {
        // The back button in Page asks for this exact path.
        Templates.Add("Gallery", Build);
        TrialScenes.Register();
        Templates.Add("AlertModalTemplate", DialogScene.Build);
        // The lambda delays the work: a page is built when its template is made, not while
        // registering, so each visit starts with fresh state.
        foreach (var (title, build) in Pages)
            Templates.Add("Gallery/" + title, () => Page(title, build));
        // Registered without Page, so these get no back button from here.
        foreach (var (title, build) in Games)
            Templates.Add("Gallery/" + title, build);
    }

    static Element Build()
    {
        var list = new Element("Pages", Place.Top(0, 0, margin: 24))
        {
            new GridLayout
            {
                Cell = new(286, 60),
                Spacing = 20,
                RowSpacing = 16,
                Columns = 2,
                Align = new(0.5f, 0),
                FitHeight = true,
                Padding = new(0, 0, 0, 24),
            },
        };
        // Games come first in the menu. The stage is read inside the click handler because the
        // list is not yet on a stage while Build runs.
        foreach (var (title, _) in Games.Concat(Pages))
            list.Add(Plain.Button(title, () => Go(list.Stage!, "Gallery/" + title), 286));
        return new("Gallery", Place.Fill)
        {
            new Box { Fill = Night },
            Plain.Text("Gallery", 40, Place.Top(30, 60)),
            new Element("View", Place.Inset(0, 110, 0, 0))
            {
                new Clip(),
                new ScrollView { Content = list },
                list,
            },
        };
    }

    static Element Page(string title, Func<Element> build)
    {
        var page = new Element(title, Place.Fill) { new Box { Fill = Night } };
        page.Add(new Element("Stage", Place.Inset(0, 90, 0, 0)) { build() });
        page.Add(Plain.Text(title, 30, Place.Top(20, 50)));
        // Both anchors are the point (0, 1), which ties the button to one corner, so its offset of
        // (75, -45) holds for any page size.
        var back = Plain.Button("Back", () => Go(page.Stage!, "Gallery"), 110);
        (back.Element.AnchorMin, back.Element.AnchorMax, back.Element.AnchoredPosition) = (
            Vector2.UnitY,
            Vector2.UnitY,
            new(75, -45)
        );
        page.Add(back);
        // Each wrapped page brings its own sound manager, since Go destroys everything below the
        // root, including the one of the page before.
        page.Add(new SoundManager().Do(static sounds => sounds.Init(sounds: true, music: true)));
        return page;
    }

    /// <summary>
    /// Destroys the page that holds the clicked button too, so callers read the stage from their
    /// element before the call. The path must have been registered.
    /// </summary>
    internal static void Go(Stage stage, string path)
    {
        stage.Root.DestroyChildren();
        stage.Root.Add(Templates.Make(path));
    }
}

/*
 * Plays puzzle after puzzle on a board and lets the viewer switch language in between. Build lays
 * out the scene and hands its elements to the page component; Started then opens the current
 * locale. Open sets language and translations and starts Show, which loads a puzzle in the
 * background, puts up a new board and clears away what stood in Holder. Solving leads through the
 * party to Next, which raises the number and opens again. The counter opening tells a late load
 * that a newer one has begun, and Destroyed brings the earlier locale back.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain;
using Quorvel.Qson;

/// <summary>One puzzle after the other, in every language.</summary>
public sealed class PuzzlePage : Component
{
    /// <summary>
    /// PlacesPerGroup splits the running number into a group and a place within it, both from zero:
    /// number 7 gives group 1, place 2.
    /// </summary>
    const int World = 1,
        PlacesPerGroup = 5;

    /// <summary>
    /// Starts out with SamplePuzzle. Source returns a reference to the value, so a caller can
    /// assign another source.
    /// </summary>
    static readonly Kept<IPuzzleSource> source = new(static () => new SamplePuzzle());

    /// <summary>
    /// Zero-based puzzle number by locale. A locale not yet advanced reads as 0, and coming back to
    /// a language resumes where it stopped.
    /// </summary>
    readonly Dictionary<string, int> numbers = [];
    /// <summary>
    /// Taken when the component is constructed, before Speak replaces the source, so that Destroyed
    /// can restore it.
    /// </summary>
    readonly Func<string> localeBefore = PlayerLocale.Source;
    Language language = null!;
    int opening;

    /// <summary>Where the puzzles come from.</summary>
    public static ref IPuzzleSource Source => ref source.Value;

    public required Element Holder { get; init; }

    public required InputBlockerController Blocker { get; init; }

    /// <summary>Carries the power-ups that are away from home.</summary>
    public required Element Assistants { get; init; }

    public required TooltipController Broke { get; init; }

    public required Label Title { get; init; }

    public required Label LanguageName { get; init; }

    public required Element Languages { get; init; }

    /// <summary>
    /// Null until the first load has finished; after that, the board made last.
    /// </summary>
    public PuzzleController? Board { get; private set; }

    /// <summary>
    /// Goes by the current language, so Open must have set that before this is read or written.
    /// </summary>
    int Number
    {
        get => numbers.GetValueOrDefault(language.Locale);
        set => numbers[language.Locale] = value;
    }

    internal static Element Build()
    {
        var holder = new Element("Holder", Place.Fill);
        var blocker = new InputBlockerController()
            .On("InputBlocker", Place.Inset(0, 72, 0, 0))
            .Holding(new TouchArea().On("Area", Place.Fill))
            .Hidden();
        var title = Kit.Text("", 26, Colour.Paper0, heavy: true, align: 0).On("Title", Place.At(76, 8, 330, 52));
        title.AutoSize = true;
        var languages = new Element("Languages", Place.Top(76, 0, margin: 12))
        {
            new Box
            {
                Fill = Colour.Night900,
                Radius = 28,
                Shadows = [Shadow.Of(0, 0, 0, 3, "#ffffff1f")],
            },
            new GridLayout
            {
                Cell = new(186, 60),
                Spacing = 11,
                RowSpacing = 11,
                Columns = 3,
                Align = new(0.5f, 0),
                FitHeight = true,
                Padding = 18,
            },
        }.Do(static list => list.Active = false);
        var name = Kit.Text("", 22, Colour.Paper0, heavy: true).On("Name", Place.Inset(16, 0, 46, 0));
        var choice = new Button
        {
            Content = new("Content", Place.Fill)
            {
                name,
                Kit.Icon("down", Colour.Paper0).On("Arrow", Place.Corner(1, 0.5f, 28, 28, -12)),
            },
            Depth = 2,
        };
        choice.OnClickCallback = () => languages.Active = !languages.Active;
        var (assistants, broke) = (new Element("Assistants", Place.Fill), Kit.Tooltip("OutOfCoins", Place.Centre(0, 0)));
        var page = new PuzzlePage
        {
            Holder = holder,
            Blocker = blocker,
            Assistants = assistants,
            Broke = broke,
            Title = title,
            LanguageName = name,
            Languages = languages,
        };
        foreach (var locale in BuiltInLanguages.Locales)
            languages.Add(Plain.Button(BuiltInLanguages.AsPlayerLanguage(locale).Nome, () => page.Open(locale)));
        var back = Kit.Knob("Back", Place.At(12, 8, 52, 56), "back");
        back.OnClickCallback = () => GalleryScene.Go(page.Stage, "Gallery");
        return new("Puzzle", Place.Fill)
        {
            new SoundManager().Do(static sounds => sounds.Init(sounds: true, music: true)),
            new Picture { Sprite = "puzzle/board-background" },
            holder,
            blocker,
            back,
            title,
            new Element("Language", Place.Corner(1, 1, 200, 44, -12, -12))
            {
                new Box { Fill = Colour.Night900, Radius = 22 },
                choice.Content,
                choice,
            },
            assistants,
            languages,
            broke,
            page,
        };
    }

    protected override void Started()
    {
        SoundManager.Instance!.SwitchMusic(Musics.GAMEPLAY_COOL, savePrevious: false);
        Open(PlayerLocale.Code);
    }

    protected override void Destroyed()
    {
        Stage.Sound.Music.Stop();
        Speak(localeBefore);
    }

    void Open(string locale)
    {
        language = BuiltInLanguages.AsPlayerLanguage(locale);
        Speak(() => locale);
        Languages.Active = false;
        LanguageName.Text = language.Nome;
        // Raising the counter first makes loads still under way stale. The task is not awaited, so
        // Open returns before the board exists.
        Show(++opening).Forget();
    }

    async Task Show(int mine)
    {
        // Copied before the await, because a tap on another language may change these while the
        // load runs.
        var (source, locale, number) = (Source, language.Locale, Number);
        var (world, record) = await Background.Run(() => (source.WorldName(locale, World), source.Puzzle(locale, World, number)));
        // The page may be gone by now, or Open may have run again. After two quick taps the first
        // load holds 1 while opening is 2, so it stops here and builds no board.
        if (!Exists || mine != opening)
            return;
        if (record is null)
        {
            // No record means the numbers have run out, so this language starts over. The check
            // above guarantees that Number still belongs to the locale that was loaded.
            Number = 0;
            Open(locale);
            return;
        }
        // A snapshot from before the new board is made, so the loop at the end removes just the
        // old board and party and can change the child list as it goes.
        var before = Holder.Children.ToArray();
        Title.Text = $"{world} {number + 1}";
        var puzzle = new Puzzle(JsonText.Read(record).AsObject(), locale);
        Assistants.DestroyChildren();
        var board = Board = Holder.Make(PuzzleTemplates.Board);
        var scene = new TrialPuzzle(language, Blocker)
        {
            Solved = Celebrate,
            Restarted = board.ResetarPuzzle,
            Left = Next,
            PuzzleAssistantHolder = Assistants,
            OutOfCoins = () => Broke.OnElementClick(Localizable.GetTranslation("modal_no_powerups_title")),
        };
        board.SetupMapPuzzle(
            puzzle,
            new Mundo { Numero = World, Nome = world },
            number / PlacesPerGroup,
            number % PlacesPerGroup,
            scene,
            scene,
            openedAsReplay: false
        );
        board.SetupScrollIsNeeded();
        board.PuzzleEntryAnimation();
        board.SetupIdlePowerupCorotines();
        // Number 0 is left out, so the unlocking can first appear on the second puzzle.
        if (number > 0 && board.PowerupAnswerController.Blocked)
            Unlock(board);
        foreach (var old in before)
            Leave(old);

        // The party goes into Holder, so the next Show finds it among the old children and lets it
        // leave. View finds it by the name "Won" that PuzzleWon.Build gives it.
        void Celebrate() => Holder.Add(PuzzleWon.Build(puzzle.RespostaNormalizada, Next, View));

        void View()
        {
            Holder.Find("Won")?.Destroy();
            board.ShowPuzzleCompleteMenu();
        }
    }

    /// <summary>The second puzzle brings a new power-up.</summary>
    void Unlock(PuzzleController board) =>
        board.PowerupAnswerController.AnimateUnlock(Assistants.Make(PowerupTemplates.Unlock), use =>
        {
            board.Powerups.CompleteTour(board.PowerupAnswerController.Type);
            use();
        });

    void Next()
    {
        // May step past the last puzzle; Show then gets no record and goes back to 0.
        Number++;
        Open(language.Locale);
    }

    /// <summary>The party fades away from the new board.</summary>
    static void Leave(Element old)
    {
        // Fading needs a Group, which the party has at its root; an element without one is
        // destroyed at once.
        if (old.Get<Group>() is not { } group)
        {
            old.Destroy();
            return;
        }
        // The new board was added later, so the old element is brought back in front to be seen
        // fading. It stops catching touches so that the board beneath can be played meanwhile.
        old.ToFront();
        group.CatchesTouches = false;
        group.FadeTo(0, 0.3).Then(old.Destroy);
    }

    static void Speak(Func<string> locale)
    {
        // The source changes before the reload, so the translations are loaded with the new locale
        // in force.
        PlayerLocale.Source = locale;
        Localizable.Instance.LoadTranslations();
    }
}

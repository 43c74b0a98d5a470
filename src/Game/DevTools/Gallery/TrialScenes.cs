/*
 * Registers two scenes that lead to each other and starts a small game on the first of them, to
 * try out scene changes, music, covers, panels and dialogs. Register must run before a scene is
 * loaded, because the names in TrialData are looked up among the templates it adds. Start creates
 * the sound and game managers and loads the meadow. Build lays out one scene with its buttons and
 * its TrialController, which switches the music and reports when the scene is ready.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using System;
using System.Collections.Generic;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Loading;

/// <summary>Two screens to travel between, with music, loading covers, panels and dialogs.</summary>
static class TrialScenes
{
    /// <summary>
    /// The name becomes "Trial/Meadow" or "Trial/Sea" and has to match a key added in Register.
    /// </summary>
    sealed class TrialData(string name) : GameManager.SceneData("Trial/" + name);

    sealed class TrialController : SceneController<TrialData>
    {
        public required Musics Music { get; init; }

        /// <summary>
        /// The music changes at once, while readiness is left to Prepare, which runs on over later
        /// frames.
        /// </summary>
        public override void Init(TrialData data)
        {
            SoundManager.Instance?.SwitchMusic(Music, savePrevious: true);
            Run(Prepare());
        }

        /// <summary>
        /// Holds SetReady back for 0.6 seconds, so that a loading cover has something to wait for.
        /// </summary>
        IEnumerator<Wait> Prepare()
        {
            yield return Wait.Seconds(0.6);
            SetReady();
        }
    }

    /// <summary>
    /// The priority comes from the opener, so one class serves as both panel and dialog.
    /// </summary>
    sealed class Panel(ContextPriority priority) : BackableBehaviour
    {
        public override ContextPriority Priority => priority;

        /// <summary>
        /// Hiding also destroys the element, since Open builds a new one each time; without this,
        /// closed panels would pile up in their layer.
        /// </summary>
        public override void Hide()
        {
            base.Hide();
            Element.Destroy();
        }
    }

    public static void Register()
    {
        Templates.Add("Trial/Meadow", () => Build("Meadow", "home/7-meadow", Musics.HOME, "Sea"));
        Templates.Add("Trial/Sea", () => Build("Sea", "home/5-cloud-sea", Musics.MAPS, "Meadow"));
    }

    /// <summary>A game of its own, whose first screen is the meadow.</summary>
    public static Element Start()
    {
        var sounds = new SoundManager();
        var game = new GameManager { InstallServices = static _ => { }, FirstScene = static () => new TrialData("Meadow") };
        // The sounds are set up before the first scene loads, because the scene's Init asks for
        // its music straight away.
        return new("Game", Place.Fill) { game, sounds, new AtStart(() => { sounds.Init(true, true); game.LoadScene(new TrialData("Meadow"), preloaderMode: PreloaderController.LoadMode.START, preloaderDelay: 1); }) };
    }

    static Element Build(string name, string picture, Musics music, string other)
    {
        var list = new Element("List", Place.Centre(300, 0)) { new ColumnLayout { Spacing = 16, FitHeight = true } };
        var canvas = new Element("Canvas", Place.Fill)
        {
            new Box { Fill = Fill.Down("#2b0a86", "#5a2bd0") },
            new Picture { Sprite = picture, KeepAspect = true }.On("Picture", Place.Bottom(0, 400)),
            Plain.Text(name, 48, Place.Top(60, 80)),
            list,
        };
        // GameManager.Instance is read when the button is pressed, not while the scene is being
        // built.
        void Add(string text, Action<GameManager> act) => list.Add(Plain.Button(text, () => act(GameManager.Instance)));
        Add("To " + other, game => game.LoadScene(new TrialData(other)));
        Add("Back", static game => game.Back());
        Add("Open a panel", static game => Open(game, ContextPriority.INTERNAL, "Panel"));
        Add("Open a dialog", static game => Open(game, ContextPriority.MODAL, "Dialog"));
        Add("Wait for an answer", static game => { OverlayController.Instance.Show(); OverlayController.Instance.HideDelayed(1.5f); });
        // The cover is hidden from the callback given to Show, so it opens and closes with no
        // scene change between.
        Add("To the next world", static _ => PreloaderController.Instance.Show(PreloaderController.LoadMode.NEXT_WORLD, static () => PreloaderController.Instance.Hide(null)));
        Add("To the last world", static _ => PreloaderController.Instance.Show(PreloaderController.LoadMode.PREV_WORLD, static () => PreloaderController.Instance.Hide(null)));
        Add("Restart", static game => game.Restart());
        return new(name, Place.Fill) { canvas, new TrialController { SceneCanvas = canvas, Music = music } };
    }

    static void Open(GameManager game, ContextPriority priority, string name)
    {
        // A modal goes to the Alerts layer and any other priority to Menus.
        var layer = priority == ContextPriority.MODAL ? game.Layers.Alerts : game.Layers.Menus;
        var panel = new Panel(priority);
        // The panel joins this element together with the box and the label, so destroying its
        // element in Hide removes all three. It is shown only once it is in a layer.
        layer.Add(new Element(name, Place.Centre(420, 300)) { new Box { Fill = "#ffffff", Radius = 32 }, new Label { Text = name + "\nEscape closes it", Size = 30, Colour = Colours.Parse("#2a0a66") }, panel });
        panel.Show();
    }
}

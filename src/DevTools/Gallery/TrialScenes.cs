/*
 * Sets up a small game with a launch screen and two places, Meadow and Sea, to try out scene
 * changes. Register ties each scene name to a function that builds its canvas and controller, and
 * Start creates the GameManager that opens the first of them. The launch controller goes straight
 * on to Meadow; from there the buttons on the screens lead back and forth. The names in the
 * SceneData classes must match those given to Register.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Injection;
using static Quorvel.Pelliwick.Controller.Loading.PreloaderController;

/// <summary>A game of two screens to travel between, with music, loading covers, panels and dialogs.</summary>
public static class TrialScenes
{
    public sealed class LaunchData() : GameManager.SceneData("Trial/Launch");

    public sealed class MeadowData() : GameManager.SceneData("Trial/Meadow");

    public sealed class SeaData() : GameManager.SceneData("Trial/Sea");

    sealed class LaunchController : SceneController<LaunchData>
    {
        /// <summary>
        /// Clears the stack, so that the launch screen is not left behind as a place to go back to.
        /// </summary>
        public override void Init(LaunchData data) =>
            GameManager.Instance.ClearStackAndLoadScene(new MeadowData(), preloaderMode: LoadMode.START, preloaderDelay: 0.5f);
    }

    /// <summary>
    /// Serves both places, which differ in their data type and music alone.
    /// </summary>
    sealed class TrialController<T>(Musics music) : SceneController<T>
        where T : GameManager.SceneData
    {
        public override void Init(T data)
        {
            GameManager.Instance.UpdateTokenDisplays(1250);
            SoundManager.Instance!.SwitchMusic(music, savePrevious: true);
            // Init returns at once, and Prepare goes on beside it.
            Run(Prepare());
        }

        public override void OnBack()
        {
            // With more than one scene on the stack, going back is left to the base class. In the
            // last one it leaves the trial game for the gallery.
            if (GameManager.SceneStack.Count > 1)
                base.OnBack();
            else
                GalleryScene.Go(Stage, "Gallery");
        }

        /// <summary>
        /// Pretends to load for half a second before it reports the scene ready.
        /// </summary>
        IEnumerator<Wait> Prepare()
        {
            yield return Wait.Seconds(0.5);
            SetReady();
        }
    }

    sealed class TrialServices : IGameServices
    {
        public void Install(InstancesContainer container) { }

        public void Start() => SoundManager.Instance!.Init(sounds: true, music: true);

        public GameManager.SceneData Relaunch() => new LaunchData();

        public void SignOut() { }

        public void ForgetConsent() { }
    }

    /// <summary>
    /// Register must have run before the game looks up its first scene by this name.
    /// </summary>
    public static Element Start() =>
        new("Game", Place.Fill)
        {
            new GameManager { Services = new TrialServices(), FirstScene = "Trial/Launch" },
        };

    internal static void Register()
    {
        Templates.Add("Trial/Launch", static () =>
            Scene(TrialViews.Launch(), static canvas => new LaunchController { SceneCanvas = canvas })
        );
        Templates.Add("Trial/Meadow", static () =>
            Scene(TrialViews.Meadow(), static canvas => new TrialController<MeadowData>(Musics.HOME) { SceneCanvas = canvas })
        );
        Templates.Add("Trial/Sea", static () =>
            Scene(TrialViews.Sea(), static canvas => new TrialController<SeaData>(Musics.MAPS) { SceneCanvas = canvas })
        );
    }

    /// <summary>
    /// The canvas is used twice: as a child of the scene and as the SceneCanvas of the controller
    /// that head creates.
    /// </summary>
    static Element Scene(Element canvas, Func<Element, SceneController> head) =>
        new("Scene", Place.Fill) { canvas, head(canvas) };
}

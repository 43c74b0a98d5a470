/*
 * Runs a whole game for tests: a player, a GameManager on an element that fills the stage, and
 * services whose answers can be told apart. The static constructor adds a template for each
 * screen, and loading its data builds a canvas with a Screen beside it. The screens write to the
 * static field told, which TakeTold reads and empties, so they need no link to the shell.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Injection;
using Quorvel.Pelliwick.Logging;

/// <summary>The shell with three small screens that note what happens to them. Each is ready 0.1 s after it was opened.</summary>
sealed class TestShell : IGameServices, IDisposable
{
    public sealed class First() : GameManager.SceneData("Test/First")
    {
        public string Word { get; init; } = "from the start";
    }

    public sealed class Second() : GameManager.SceneData("Test/Second");

    public sealed class Third() : GameManager.SceneData("Test/Third");

    sealed class Screen<T> : SceneController<T>
        where T : GameManager.SceneData
    {
        /// <summary>
        /// First alone carries a word, which tells its data apart: "init below" came from a test's
        /// own stack, "init again" from Relaunch.
        /// </summary>
        public override void Init(T data)
        {
            Tell(data is First first ? "init " + first.Word : "init");
            Run(Prepare());
        }

        public override void InitResult(object result) => Tell($"result {result}");

        public override void SceneWillUnload() => Tell("unloads");

        public override void OnPause() => Tell("pauses");

        public override void OnResume() => Tell("resumes");

        IEnumerator<Wait> Prepare()
        {
            // This wait gives a load some length, so that tests can step in before the screen is
            // ready.
            yield return Wait.Seconds(0.1);
            SetReady();
        }

        /// <summary>
        /// Takes the name from the data type, as the three screens share this one controller class.
        /// </summary>
        static void Tell(string what) => told.Value.Add($"{typeof(T).Name} {what}");
    }

    static readonly Kept<List<string>> told = new(static () => []);

    static TestShell()
    {
        Templates.Add("Test/First", Build<First>);
        Templates.Add("Test/Second", Build<Second>);
        Templates.Add("Test/Third", Build<Third>);
    }

    public TestShell(int width = 640, int height = 1136, string firstScene = "Test/First")
    {
        // Set before the game is shown, so that faults of the first load are noted too.
        CrashReports.NonFatalHandler = (name, reason) => Reports.Add($"{name}: {reason}");
        Player = new(width, height);
        Game = new() { Services = this, FirstScene = firstScene };
        Player.Show(new Element("Game", Place.Fill) { Game });
        // Two steps bring the first screen as far as its Init, so a test can start from there at
        // once.
        Player.Step(2);
    }

    public Player Player { get; }

    public GameManager Game { get; }

    /// <summary>The reports of faults that did not end the game.</summary>
    public List<string> Reports { get; } = [];

    public int Installed { get; private set; }

    public static string Open => SceneController.Current?.DataType.Name ?? "none";

    /// <summary>
    /// The top comes first: "Second First" means that Second lies on First.
    /// </summary>
    public static string Stack => string.Join(" ", GameManager.SceneStack.Select(static data => data.GetType().Name));

    /// <summary>What the screens noted since the last look.</summary>
    public static string[] TakeTold()
    {
        // A copy is needed, as the list itself is emptied on the next line.
        string[] taken = [.. told.Value];
        told.Value.Clear();
        return taken;
    }

    /// <summary>Plays until the open screen can be seen.</summary>
    public void Settle() =>
        Player.PlayUntil(static () => SceneController.Current is { Ready: true } && !PreloaderController.Instance.IsOpen());

    public void Dispose() => Player.Dispose();

    /// <summary>
    /// The number goes up with each install, so "service 2" can only come from a container filled
    /// after a restart.
    /// </summary>
    void IGameServices.Install(InstancesContainer container) => container.Bind($"service {++Installed}");

    /// <summary>
    /// Needs a SoundManager to exist by the time the services start; without one this throws.
    /// </summary>
    void IGameServices.Start() => SoundManager.Instance!.Init(sounds: true, music: true);

    GameManager.SceneData IGameServices.Relaunch() => new First { Word = "again" };

    void IGameServices.SignOut() { }

    void IGameServices.ForgetConsent() { }

    static Element Build<T>()
        where T : GameManager.SceneData
    {
        // The same element goes into the tree and to the controller as SceneCanvas. Tests find it
        // by its name, such as "FirstCanvas".
        var canvas = new Element(typeof(T).Name + "Canvas", Place.Fill) { new Box { Fill = "#336699" } };
        return new(typeof(T).Name, Place.Fill)
        {
            canvas,
            new Screen<T> { SceneCanvas = canvas },
        };
    }
}

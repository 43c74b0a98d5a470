namespace Quorvel.Pelliwick.Tests.Menus;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Domain.LiveOps;
using Quorvel.Pelliwick.Injection;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Tests.Services;

/// <summary>A player on a screen of the game. Screens that a test leads to, and that are not its matter, are empty.</summary>
public abstract class ScreenTests : ServiceTests, IGameServices
{
    sealed class Empty<T> : SceneController<T>
        where T : GameManager.SceneData
    {
        public override void Init(T data) => SetReady();
    }

    protected ScreenTests() => Save(new LiveOpsConfig { EventsTab = new(true, 0) });

    /// <summary>The screens on the stack, the open one first.</summary>
    protected static string Stack => string.Join(' ', GameManager.SceneStack.Select(static data => data.SceneName));

    protected Engine.Player Player => Game.Player;

    /// <summary>
    /// Lets this screen be opened with nothing on it but what the test puts there.
    /// </summary>
    protected internal static void Stage<T>(string name, Func<Element>? content = null)
        where T : GameManager.SceneData => Templates.Replace(name, () =>
        {
            var canvas = new Element(name + "Canvas", Place.Fill) { new Box { Fill = "#7a4de0" } };
            if (content?.Invoke() is { } more)
                canvas.Add(more);
            return new(name, Place.Fill)
            {
                canvas,
                new Empty<T> { SceneCanvas = canvas },
            };
        });

    protected void Open(string scene)
    {
        Player.Show(
            new Element("Game", Place.Fill)
            {
                new GameManager { Services = this, FirstScene = scene },
            }
        );
        Settle();
    }

    /// <summary>Plays until the open screen can be seen.</summary>
    protected void Settle() =>
        Player.PlayUntil(static () =>
            SceneController.Current is { Ready: true }
            && !GameManager.Instance.SceneLoading
            && !PreloaderController.Instance.IsOpen()
        );

    /// <summary>Plays until this screen can be seen.</summary>
    protected void Arrive(string scene)
    {
        Player.PlayUntil(() => GameManager.SceneStack.Peek().SceneName == scene);
        Settle();
    }

    void IGameServices.Install(InstancesContainer container)
    {
        container.Bind(Game.GetService<ILanguageService>());
        container.Bind(Game.GetService<ICountryService>());
        container.Bind(Game.GetService<INotificationService>());
        container.Bind<ILibraryService>(new LibraryService());
    }

    void IGameServices.Start() => SoundManager.Instance!.Init(sounds: true, music: true);

    GameManager.SceneData IGameServices.Relaunch() => new Controller.Home.HomeSceneData();

    void IGameServices.SignOut() { }

    void IGameServices.ForgetConsent() { }
}

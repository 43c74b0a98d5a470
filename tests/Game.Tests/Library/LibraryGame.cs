/*
 * Prepares what the library tests share: a game server on the test clock, a logged in player with
 * the settings fetched, and a library that is ready to use. Derived tests switch the connection
 * with GoOnline, wait for services with Ask and enter screens with Open. The class also acts as
 * the game's IGameServices, so the screens use the same LibraryService instance as the tests. Time
 * passes only as the tests play frames, which is why each wait goes through the player.
 */
namespace Quorvel.Pelliwick.Tests.Library;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Injection;
using Quorvel.Pelliwick.Server;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util.Http;
using Player = Quorvel.Pelliwick.Domain.Player;

/// <summary>A new player who has solved enough to see the library, with the game's own server.</summary>
public abstract class LibraryGame : IGameServices, IDisposable
{
    readonly GameServer server;

    /// <summary>
    /// The order matters. The server must be up before BaseService is pointed at it, the login must
    /// create the stored player before requests are made in that player's name, and the groups and
    /// global settings are fetched before the library.
    /// </summary>
    protected LibraryGame()
    {
        server = GameServer.Start(Game.Folder.Path, clock: Game.Clock).Result;
        GoOnline(true);
        ImageDownloadService.Init();
        var form = new WebForm();
        form.AddField("deviceId", $"{PlayerService.GetDevice().Id}");
        Response? login = null;
        BaseService.Post("Player/login", form, answer => login = answer);
        Game.Player.PlayUntil(() => login is not null);
        Database.Instance.Save(new Player(BaseService.ParseRecord(login!, 0)!));
        GdprService.AcceptLocally();
        Assert.True(Ask(GrupoABService.Update));
        Assert.True(Ask(ConfigService.UpdateGlobalSettings));
        // The local library is incomplete until its first update, and complete right after.
        Assert.False(Library.CheckLocalLibrary());
        Assert.True(Ask(Library.UpdatePlayerBookLibrary));
        Assert.True(Library.CheckLocalLibrary());
        // Saved last, as progress belongs to the current language; group 4 is far enough for the
        // library to be open.
        Database.Instance.Save(new Progresso(LanguageService.GetLanguage()!.Id) { GrupoDeFases = 4 });
    }

    private protected TestGame Game { get; } = new();

    protected LibraryService Library { get; } = new();

    protected int Revu => Library.GetPlayerBookLibrary()!.Revu;

    /// <summary>
    /// The server stops first, since it uses the game's folder and clock.
    /// </summary>
    public virtual void Dispose()
    {
        server.DisposeAsync().AsTask().Wait();
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Off the line nobody listens where the game asks.</summary>
    protected void GoOnline(bool online) => BaseService.Start(Game, online ? server.Address : "http://127.0.0.1:9/", Game.Folder);

    /// <summary>
    /// Works for callbacks that come during the call as well as for those that need frames. Only
    /// the success flag is kept; the response is dropped.
    /// </summary>
    protected bool Ask(Action<Action<bool, Response?>> question)
    {
        bool? answer = null;
        question((ok, _) => answer = ok);
        Game.Player.PlayUntil(() => answer is not null);
        return answer!.Value;
    }

    /// <summary>Opens a screen from the home screen.</summary>
    protected void Open(GameManager.SceneData screen)
    {
        Game.Player.Stage.Sound.Speaker = null;
        Game.Player.Show(
            new Element("Game", Place.Fill)
            {
                new GameManager { Services = this, FirstScene = "Home" },
            }
        );
        // Home must have finished loading before the next scene is requested, and that scene again
        // before the test touches it.
        Settle();
        GameManager.Instance.LoadScene(screen);
        Settle();
        Game.Player.Play(0.5);
    }

    /// <summary>Plays until the open screen can be seen.</summary>
    protected void Settle() =>
        Game.Player.PlayUntil(static () =>
            SceneController.Current is { Ready: true }
            && !GameManager.Instance.SceneLoading
            && !PreloaderController.Instance.IsOpen()
        );

    void IGameServices.Install(InstancesContainer container)
    {
        container.Bind(Game.GetService<ILanguageService>());
        container.Bind(Game.GetService<ICountryService>());
        container.Bind(Game.GetService<INotificationService>());
        // Binding the tests' own instance lets them set flags or read the balance and see the same
        // state as the screen.
        container.Bind<ILibraryService>(Library);
    }

    /// <summary>
    /// Sound is switched on although Open removed the speaker, so the sound code still runs
    /// silently.
    /// </summary>
    void IGameServices.Start() => SoundManager.Instance!.Init(sounds: true, music: true);

    GameManager.SceneData IGameServices.Relaunch() => new Controller.Home.HomeSceneData();

    void IGameServices.SignOut() { }

    void IGameServices.ForgetConsent() { }
}

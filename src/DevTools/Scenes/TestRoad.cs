/*
 * Builds a second chain of HTTP caller, API caller and language service, so that requests can be
 * tried apart from the game's own callers. The constructor does all the work, and the two
 * properties hand out the result. Status events go to the given callback as text.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Interface;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Pelliwick.Service.Util.Interface.Api;
using IServiceProvider = Quorvel.Pelliwick.Service.Interface.IServiceProvider;

/// <summary>A way to the server beside the game's own: what goes wrong on it is told, and changes nothing in the game.</summary>
sealed class TestRoad
{
    const string DeviceType = "iPhone";

    public TestRoad(Action<string> tell)
    {
        // The same probe address serves the caller library and the engine.
        var probe = BaseService.SERVER + "generate_204";
        HttpCaller = new(probe);
        ApiCaller = new(
            HttpCaller,
            new HttpCallerEngine(probe),
            new MockApiResponseStatusListener(tell),
            BaseService.SERVER,
            BaseService.AppVersion,
            DeviceType
        );
        var repositories = new RepositoryFactory();
        repositories.RegisterRepository(typeof(ILanguageRepository), typeof(LanguageRepository));
        // The language service needs the API caller, while the caller needs the language, so the
        // caller is built first and gets its locale last. The sessions work on the store of the
        // game's own database.
        var languages = new LanguageService2(
            ApiCaller,
            new SessionFactory(new Database2(Database.Instance.Store)),
            repositories,
            new MockServiceProvider(),
            new DeviceInfo(null)
        );
        // A player must exist by now, since the token is taken from it.
        ApiCaller.SetupToken(PlayerService.GetPlayer()!.Token);
        ApiCaller.SetupLanguage(languages.GetPlayerLanguage().Locale);
    }

    public HttpCallerLibrary HttpCaller { get; }

    public ApiCaller ApiCaller { get; }

    sealed class MockApiResponseStatusListener(Action<string> tell) : IApiResponseStatusListener
    {
        public void OnMessageReceived(string msg) => Tell(nameof(OnMessageReceived));

        public void OnAuthenticationError() => Tell(nameof(OnAuthenticationError));

        public void OnMaintenance() => Tell(nameof(OnMaintenance));

        public void OnMustUpdate() => Tell(nameof(OnMustUpdate));

        public void OnRequestFailedBeacauseNoInternet() => Tell(nameof(OnRequestFailedBeacauseNoInternet));

        public void OnBadRequest() => Tell(nameof(OnBadRequest));

        /// <summary>
        /// Tells only which call came, for example "[MockApiResponseStatusListener] OnMaintenance";
        /// the text of a message is not passed on.
        /// </summary>
        void Tell(string what) => tell($"[{nameof(MockApiResponseStatusListener)}] {what}");
    }

    sealed class MockServiceProvider : IServiceProvider
    {
        /// <summary>
        /// Throws on each request, so the language service can only take paths that ask it for no
        /// other service.
        /// </summary>
        public T GetService<T>() => throw new NotImplementedException();
    }
}

/*
 * Checks that a Facebook login reports back exactly once for each prepared outcome, and that
 * stored preferences are found whatever the letter case of their key. The nested Network replays a
 * given login and profile from inside the call, so FacebookManager has finished by the time Login
 * returns and its answer can be asserted at once.
 */
namespace Quorvel.Pelliwick.Tests.Legacy;

using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Service.Util;
using Quorvel.Service.Util.Interface;

public sealed class SocialTests
{
    static readonly SocialLogin LoggedIn = new("token");
    static readonly GraphResult Ann = new(new() { ["id"] = 7L, ["name"] = "Ann" });

    /// <summary>
    /// The first word told is the success flag and the rest describes the user. Cancelling counts
    /// as success without a user, hence a bare "True", while a login error, a failed profile query
    /// or a profile lacking its name gives "False".
    /// </summary>
    public static TheoryData<SocialLogin, GraphResult, string> Logins =>
        new()
        {
            { LoggedIn, Ann, "True token 7 Ann" },
            { new(null, Cancelled: true), Ann, "True" },
            { new(null, Error: "no line"), Ann, "False" },
            { LoggedIn, new(null, "expired"), "False" },
            { LoggedIn, new(new() { ["id"] = 7L }), "False" },
        };

    [Theory, MemberData(nameof(Logins))]
    public void A_login_always_ends_with_an_answer(SocialLogin login, GraphResult me, string told)
    {
        // A list rather than a single variable, so a second callback would fail the comparison
        // too.
        var heard = new List<string>();
        new FacebookManager(new ServiceUtilFactory(), new Network(login, me)).Login(
            (ok, user) => heard.Add($"{ok} {Describe(user)}".Trim())
        );
        Assert.Equal([told], heard);

        static string Describe(IFacebookUser? user) => user is null ? "" : $"{user.AccessToken} {user.Id} {user.Name}";
    }

    [Fact]
    public void Preferences_are_found_by_their_id_in_whatever_letters()
    {
        using var game = new TestGame();
        var preferences = new UserPrefs();
        var key = new UserPrefsKeyFactory().Create("4598ED51-E153-4ECD-AF49-8BD488BC9DD7");
        preferences.SetString(key, "kept");
        Assert.Equal("kept", preferences.GetString(new UserPrefsKey("4598ed51-e153-4ecd-af49-8bd488bc9dd7")));
        // Storing null removes the entry: HasKey turns false and reading gives an empty string.
        preferences.SetString(key, null);
        Assert.Equal((false, ""), (preferences.HasKey(key), preferences.GetString(key)));
    }

    sealed class Network(SocialLogin login, GraphResult me) : ISocialNetwork
    {
        public bool IsInitialized => true;
        public bool IsLoggedIn => true;

        public void Initialize(Action onComplete) => onComplete();

        public void ActivateApp() { }

        public void LogIn(IReadOnlyList<string> permissions, Action<SocialLogin> onResult) => onResult(login);

        public void LogOut() { }

        public void Ask(string query, Action<GraphResult> onResult) => onResult(me);

        public void ShareLink(Uri content, string title, string description, Uri? photo, Action<bool> onShared) =>
            throw new NotSupportedException();
    }
}

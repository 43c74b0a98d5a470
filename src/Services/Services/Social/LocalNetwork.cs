namespace Quorvel.Pelliwick.Service;

using System.Security.Cryptography;
using System.Text;
using Quorvel.Pelliwick.Service.Interface;

/// <summary>
/// Takes the place of a social network on a computer that has none; the player is its only member. The member's id follows from
/// the token that proves who it is, so that the server can check a login without asking anybody.
/// </summary>
public sealed class LocalNetwork(UserFolder folder) : ISocialNetwork
{
    const string TokenFile = "social-network",
        LoggedInFile = "social-network.in";
    const int TokenLength = 32,
        IdLength = 20;

    public bool IsInitialized { get; private set; }

    public bool IsLoggedIn => folder.Read(LoggedInFile) is not null;

    string Token
    {
        get
        {
            if (folder.Read(TokenFile) is { } known)
                return Encoding.ASCII.GetString(known);
            var token = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(TokenLength));
            folder.Write(TokenFile, Encoding.ASCII.GetBytes(token));
            return token;
        }
    }

    public void Initialize(Action onComplete) =>
        Later(() =>
        {
            IsInitialized = true;
            onComplete();
        });

    public void ActivateApp() { }

    public void LogIn(IReadOnlyList<string> permissions, Action<SocialLogin> onResult) => Later(() => onResult(LogIn()));

    public void LogOut() => folder.Delete(LoggedInFile);

    public void Ask(string query, Action<GraphResult> onResult) => Later(() => onResult(new(Answer(query))));

    public void ShareLink(Uri content, string title, string description, Uri? photo, Action<bool> onShared) =>
        Later(() => ShareService.ShareText(title, content.AbsoluteUri, onShared));

    SocialLogin LogIn()
    {
        try
        {
            folder.Write(LoggedInFile, []);
            return new(Token);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return new(null, Error: fault.Message);
        }
    }

    Dictionary<string, object?> Answer(string query)
    {
        if (query.StartsWith("me/friends", StringComparison.Ordinal))
            return new() { ["data"] = new List<object?>() };
        if (query.Split('/', '?') is ["", var member, "picture", ..])
            return Picture(member);
        if (!IsLoggedIn)
            return new()
            {
                ["error"] = new Dictionary<string, object?> { ["type"] = "OAuthException", ["error_subcode"] = 467L },
            };
        var id = Convert.ToHexStringLower(SHA256.HashData(Encoding.ASCII.GetBytes(Token)))[..IdLength];
        return new()
        {
            ["id"] = id,
            ["name"] = Environment.UserName,
            ["first_name"] = Environment.UserName,
            ["last_name"] = "",
            ["picture"] = Picture(id),
        };
    }

    static Dictionary<string, object?> Picture(string member) =>
        new()
        {
            ["data"] = new Dictionary<string, object?>
            {
                ["url"] = $"{BaseService.SERVER}Network/Picture?id={Uri.EscapeDataString(member)}",
            },
        };

    static void Later(Action answer) => Stage.Current.Post(answer);
}

namespace Quorvel.Service.Util.Interface;

public interface IFacebookManager
{
    bool FacebookConnected { get; }
    void Initialize(Action callback);

    /// <summary>Tells whether it went well. A player who thinks better of it is no failure: then there is no user.</summary>
    void Login(Action<bool, IFacebookUser?> onComplete);

    void Logout();
}

public interface IFacebookUser
{
    string AccessToken { get; }
    string Id { get; }
    string Name { get; }
}

public interface IFacebookUserFactory
{
    IFacebookUser Create(string resultAccessToken, IReadOnlyDictionary<string, object?> userDataDictionary);
}

public interface IServiceUtilFactory
{
    IHttpDataFactory HttpData { get; }
    IFacebookUserFactory FacebookUserFactory { get; }
}

public interface IEmailSender
{
    /// <summary>Begins a letter that the player reads over and sends.</summary>
    /// <param name="subject">Escaped for a URI, as the body is.</param>
    void Send(string subject, string body, string emailTo);
}

/// <summary>Its text is the key in the preferences.</summary>
public interface IUserPrefsKey;

public interface IUserPrefsKeyFactory
{
    IUserPrefsKey Create(string guid);
}

public interface IUserPrefs
{
    bool HasKey(IUserPrefsKey key);
    void DeleteKey(IUserPrefsKey key);
}

/*
 * Carries both players, their conflict details and the login that caused the clash to
 * AccountConflictSceneController, under the scene name "AccountConflict".
 */
namespace Quorvel.Pelliwick.Controller.Launch;

using Quorvel.Pelliwick.Domain;

public sealed class AccountConflictSceneData(
    Player oldPlayer,
    Player newPlayer,
    PlayerLoginConflict oldConflict,
    PlayerLoginConflict newConflict,
    string facebookAccessToken,
    LoginType loginType
) : GameManager.SceneData("AccountConflict")
{
    /// <summary>
    /// Arguments go by position, and each old and new pair shares a type, so a swap would still
    /// compile. Note that conflict.Player is the new player.
    /// </summary>
    public AccountConflictSceneData(PlayerConflict conflict)
        : this(
            conflict.OldPlayer,
            conflict.Player,
            conflict.OldPlayerConflict,
            conflict.NewPlayerConflict,
            conflict.FacebookAccessToken,
            conflict.LoginType
        ) { }

    public Player OldPlayer { get; } = oldPlayer;
    public Player NewPlayer { get; } = newPlayer;
    public PlayerLoginConflict OldConflict { get; } = oldConflict;
    public PlayerLoginConflict NewConflict { get; } = newConflict;
    public string FacebookAccessToken { get; } = facebookAccessToken;
    public LoginType LoginType { get; } = loginType;
}

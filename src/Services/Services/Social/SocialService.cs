/*
 * Keeps a backup of the player's token, device, language and country as JSON in one saved game of
 * the games account, and fetches it again at login. Login authenticates, then loads; an empty
 * result leads on to a save, and the outcome comes back through a single callback. Saving, loading
 * and deleting go through OpenSavedGame, which hands on null when the game did not open. The
 * logged-in flag lies in UserDefaultsService; Login and Logout change it, while saving or loading
 * alone leaves it as it is.
 */
namespace Quorvel.Pelliwick.Service;

using System.Text;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Qson;

public enum SocialLoginResult
{
    UNKNOWN = 0,

    /// <summary>There was a backup.</summary>
    PLAYER_RETRIEVED = 1,

    /// <summary>There was none, and now there is.</summary>
    PLAYER_SAVED = 2,
    NO_PLAYER_TO_SAVE = 3,
    CANCELLED = 4,
    FAILED = 5,
}

public enum SocialPlayerBackupResult
{
    UNKNOWN = 0,
    SUCCESS = 1,
    EMPTY = 2,
    FAILED = 3,
}

public enum SocialPlayerSaveResult
{
    UNKNOWN = 0,
    SAVED = 1,
    NO_PLAYER_TO_SAVE = 2,
    FAILED = 3,
}

/// <summary>Keeps what brings the player's account back with the saved games, outside the game's own records.</summary>
public abstract class SocialService : BaseService
{
    /// <summary>
    /// Saving, loading and deleting meet only through this name; with another one, backups made so
    /// far would no longer be found.
    /// </summary>
    const string SavedGame = "zubo";

    static readonly Kept<IGamesAccount> games = new();

    /// <summary>
    /// Returned by reference, so that assigning to it replaces the account that later calls use.
    /// </summary>
    public static ref IGamesAccount Games => ref games.Value;

    public static bool IsLoggedIn
    {
        get => UserDefaultsService.IsSocialGooglePlayGamesLoggedIn();
        private set => UserDefaultsService.SetSocialGooglePlayGamesLoggedIn(value);
    }

    /// <summary>Signs in and looks for a backup; without one the player's account is saved.</summary>
    public static void Login(Action<SocialLoginResult, PlayerBackup?> callback, bool firstRun)
    {
        // On a first run without support the answer comes at once, before a login request is
        // counted or the account is asked. With firstRun false the attempt goes ahead regardless
        // of support.
        if (firstRun && !Games.IsSupported)
        {
            IsLoggedIn = false;
            callback(SocialLoginResult.CANCELLED, null);
            return;
        }
        AnalyticsService.GpgsLoginRequest();
        Games.Authenticate(
            (success, message) =>
            {
                if (success)
                {
                    AnalyticsService.GpgsLoginSuccess();
                    LoadPlayerBackup(Found);
                    return;
                }
                AnalyticsService.GpgsLoginFailed(message);
                // Only the message tells a cancelled login from a failed one. Cancelling clears
                // the flag; another failure here leaves the flag as it was, since End is not
                // reached.
                var cancelled = message == IGamesAccount.Cancelled;
                if (cancelled)
                    IsLoggedIn = false;
                callback(cancelled ? SocialLoginResult.CANCELLED : SocialLoginResult.FAILED, null);
            }
        );

        void Found(SocialPlayerBackupResult result, PlayerBackup? backup)
        {
            // A load that FAILED must not lead to a save, which could write over a backup that
            // merely could not be reached.
            if (result == SocialPlayerBackupResult.EMPTY)
                SavePlayerBackup(Saved);
            else
                End(
                    result == SocialPlayerBackupResult.SUCCESS ? SocialLoginResult.PLAYER_RETRIEVED : SocialLoginResult.FAILED,
                    backup
                );
        }

        void Saved(SocialPlayerSaveResult result) =>
            End(
                result switch
                {
                    SocialPlayerSaveResult.SAVED => SocialLoginResult.PLAYER_SAVED,
                    SocialPlayerSaveResult.NO_PLAYER_TO_SAVE => SocialLoginResult.NO_PLAYER_TO_SAVE,
                    _ => SocialLoginResult.FAILED,
                },
                null
            );

        void End(SocialLoginResult result, PlayerBackup? backup)
        {
            // A failure after authentication signs out again, so that account and flag agree: when
            // the saved game does not open, for example, FAILED ends with the flag false.
            // NO_PLAYER_TO_SAVE still counts as logged in. The flag is set before the callback,
            // which can therefore rely on it.
            if (result == SocialLoginResult.FAILED)
                Logout();
            else
                IsLoggedIn = true;
            callback(result, backup);
        }
    }

    public static void SavePlayerBackup(Action<SocialPlayerSaveResult> callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback(SocialPlayerSaveResult.NO_PLAYER_TO_SAVE);
            return;
        }
        // Put together before the game is opened, so the backup holds the values from the time of
        // the call, even if the player changes while waiting. A language must be set by then; a
        // missing country becomes an empty text.
        var backup = new PlayerBackup(
            player.Token,
            PlayerService.GetDevice().Id,
            LanguageService.GetLanguage()!.Id,
            CountryService.GetCountry()?.CountryCode ?? ""
        );
        OpenSavedGame(game =>
        {
            if (game is null)
                callback(SocialPlayerSaveResult.FAILED);
            else
                game.Commit(Encoding.UTF8.GetBytes(JsonText.Write(backup.ToJson())), saved =>
                {
                    AnalyticsService.CrashlyticsLog($"[SocialService] game saved {saved}");
                    callback(saved ? SocialPlayerSaveResult.SAVED : SocialPlayerSaveResult.FAILED);
                });
        });
    }

    public static void LoadPlayerBackup(Action<SocialPlayerBackupResult, PlayerBackup?> callback) =>
        OpenSavedGame(game =>
        {
            if (game is null)
                callback(SocialPlayerBackupResult.FAILED, null);
            else
                game.Read(content =>
                {
                    AnalyticsService.CrashlyticsLog($"[SocialService] game load: {content is not null}");
                    PlayerBackup? backup = null;
                    // Null or zero bytes skip the parsing and leave backup null, which is reported
                    // as EMPTY. FAILED is kept for a game that did not open.
                    if (content is { Length: > 0 })
                        ServiceResponseHelper.TryTake(nameof(SocialService), () =>
                            backup = new(JsonText.Read(Encoding.UTF8.GetString(content)).AsObject("backup"))
                        );
                    callback(backup is null ? SocialPlayerBackupResult.EMPTY : SocialPlayerBackupResult.SUCCESS, backup);
                });
        });

    public static void Logout()
    {
        IsLoggedIn = false;
        Games.SignOut();
    }

    /// <summary>Also after the player has signed out: what brings the account back would be found at the next start.</summary>
    public static void DeleteGame(Action<bool>? callback) =>
        OpenSavedGame(game =>
        {
            game?.Delete();
            // True says that the saved game could be opened, and comes after Delete was called.
            callback?.Invoke(game is not null);
        });

    static void OpenSavedGame(Action<ISavedGame?> callback) => Games.Open(SavedGame, game =>
        {
            AnalyticsService.CrashlyticsLog($"[SocialService] game opened {game is not null}");
            callback(game);
        });
}

/*
 * Holds the steps of the launch that deal with accounts, and the dialogs for a failed fix. LogIn()
 * is the fix for a missing local player, and PersistenciaDeContasStuff() runs after the checks and
 * leads on to FadePreloader(). Either may find a second account and hand it to
 * GoToAccountConflictScene().
 */
namespace Quorvel.Pelliwick.Controller.Launch;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Service.Model;

public sealed partial class LaunchSceneController
{
    void LogIn(Action<bool, Response?> callback)
    {
        // Asked before the login, which may change the answer. A recovered account clears the flag
        // below, so a returning player on a new device skips the film.
        FirstLogin = !UserDefaultsService.DidLoginOnce();
        UserDefaultsService.SetFirstPlayedDate(DateTimeProvider.Now);
        PlayerService.FixLocalWithFirstLogin(
            (ok, recovered, response) =>
            {
                FirstLogin &= !recovered;
                if (ok)
                {
                    // The server tells them to players only, and there was none when the game began.
                    ClueScannerService.GetConfig();
                    SecretMessageService.GetConfig();
                }
                callback(ok, response);
            },
            GoToAccountConflictScene
        );
    }

    /// <summary>Saves the account of players who came before there were saved games.</summary>
    void PersistenciaDeContasStuff()
    {
        UserDefaultsService.BackupUserInfo();
        // With the key there, the sign-in is left out. Both branches go on to FadePreloader().
        if (UserDefaultsService.HasSocialGooglePlayGamesLoggedInKey())
            FadePreloader();
        else
            PlayerService.GooglePlaySignInParaUsuariosAntigos(FadePreloader, GoToAccountConflictScene);
    }

    void ShowTrouble(string code)
    {
        // The dialogs differ in wording alone: each retries with Connect(), which resumes at the
        // check that failed.
        var dialogs = AlertModalManager.Instance;
        if (IsFirstRunAfterUpdate)
            dialogs.ShowNoInternetAfterUpdateModal(retryCallback: Connect, errorCode: code);
        else if (UserDefaultsService.IsFirstRun())
            dialogs.ShowNoInternetModalCustomText(
                retryCallback: Connect,
                customText: Localizable.GetTranslation("error_no_internet_first_run_velmo"),
                errorCode: code
            );
        else
            dialogs.ShowNoInternetModal(retryCallback: Connect, errorCode: code);
    }
}

/*
 * Decides whether to ask for the player's age, and brings the answer to the server. The answer is
 * kept on the device first, and the player is marked as having answered once the server confirms
 * it. Until then EnsureAgeWasSentToBackend can send it again.
 */
namespace Quorvel.Pelliwick.Service;

// The question for the player's age, which is asked once.
public abstract partial class PlayerService
{
    const string KEY_MODAL_IDADE_APPEARED = "3e9f180c-9c36-4986-a9eb-a2c0636c1faf";

    /// <summary>
    /// Needs an unanswered player, a question not yet answered on this device, loaded settings and
    /// enough progress. With ProgressToShowModalIdade at 20, puzzle 19 is too early and 20 is
    /// enough.
    /// </summary>
    public static bool CanSeeModalIdade(int puzzleCompleted) =>
        GetPlayer() is { RespondeuModalIdade: false }
        && !UserDefaultsService.GetBool(KEY_MODAL_IDADE_APPEARED)
        && ConfigService.GetGlobalSettings() is { } settings
        && puzzleCompleted >= settings.ProgressToShowModalIdade;

    public static void ResponderModalIdade(AgeAnswer age)
    {
        if (GetPlayer() is not { } player)
            return;
        var form = FormOf(player);
        form.AddField("resposta", (int)age);
        // Both are saved before the request, so a failed one neither brings the question back nor
        // loses the age.
        UserDefaultsService.Save(KEY_MODAL_IDADE_APPEARED, true);
        PlayerMetricsService.SetAge(age);
        Fetch(
            CONTROLLER + "/ResponderModalIdade",
            form,
            static _ => ChangePlayer(static player => player.ResponderModalIdade()),
            null
        );
    }

    /// <summary>Asks whether the player has answered on another device.</summary>
    public static void GetRespondeuModalIdade()
    {
        if (GetPlayer() is not { RespondeuModalIdade: false } player)
            return;
        Fetch(
            CONTROLLER + "/GetRespondeuModalIdade",
            FormOf(player),
            static response =>
            {
                if (ParseRecord(response, 0)!["Respondeu"].AsBoolean())
                    ChangePlayer(static player => player.ResponderModalIdade());
            },
            null
        );
    }

    public static void EnsureAgeWasSentToBackend()
    {
        // UNKNOWN means there is no answer to send.
        if (GetPlayer() is { RespondeuModalIdade: false } && PlayerMetricsService.GetAge() is not AgeAnswer.UNKNOWN and var age)
            ResponderModalIdade(age);
    }
}

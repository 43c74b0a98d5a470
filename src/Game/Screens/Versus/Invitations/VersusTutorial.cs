namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Controller.Modal;

/// <summary>Explains the duel before the first one.</summary>
public static class VersusTutorial
{
    public static bool Seen => PlayerService.CompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_VERSUS_MODE);

    /// <param name="play">Runs whether the player reads to the end or not.</param>
    public static void Before(Action play)
    {
        if (Seen)
            play();
        else
            Show(null, play);
    }

    /// <param name="onOk">The player has read to the end.</param>
    /// <param name="onClose">Runs in any case, and first.</param>
    public static void Show(Action? onOk, Action? onClose = null) =>
        AlertModalManager.Instance.ShowModalTutorialWithCarousel(
            "Modal tutorial versus mode",
            Localizable.GetTranslation("versus_mode_modal_tutorial_title"),
            TutorialPages.Versus,
            onOk,
            () =>
            {
                PlayerService.SetCompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_VERSUS_MODE);
                onClose?.Invoke();
            }
        );
}

/*
 * Records which guided plays are complete, in two ways. Those in ProgressoJogadaGuiada are saved
 * locally first and then sent as a list to the server, whose answer is merged into a freshly
 * loaded copy. The others are flags on the device, changed through ChangeDevice and not part of
 * that request. LoginFlow also starts the synchronization, once the player is stored.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Util;

// The tours that the player has been through. Those of the board and the map belong to the device, the others to the player.
public abstract partial class PlayerService
{
    /// <summary>
    /// REVEAL_LETTER counts as completed without looking at the stored progress, so no caller gets
    /// to show it as pending.
    /// </summary>
    public static bool CompletedJogadaGuiada(JogadaGuiadaType type) =>
        type == JogadaGuiadaType.REVEAL_LETTER || GetProgressoJogadaGuiadaLocal().CompletedJogadaGuiada(type);

    /// <summary>A power-up's tour has the number of the power-up.</summary>
    public static bool CompletedJogadaGuiada(PowerupType type) => CompletedJogadaGuiada((JogadaGuiadaType)type);

    /// <summary>
    /// Saving has to come before the synchronization, which loads the progress again from the
    /// database; a tour that was only in memory would be missing from the request. Without a player
    /// it stays saved here until a later synchronization sends it.
    /// </summary>
    public static void SetCompletedJogadaGuiada(JogadaGuiadaType type)
    {
        var progress = GetProgressoJogadaGuiadaLocal();
        progress.CompleteJogadaGuiada(type);
        Database.Instance.Save(progress);
        SincronizarProgressoJogadaGuiada();
    }

    public static void SetCompletedJogadaGuiada(PowerupType type) => SetCompletedJogadaGuiada((JogadaGuiadaType)type);

    /// <summary>
    /// Gives an empty progress when none is stored. That object reaches the database only if the
    /// caller saves it.
    /// </summary>
    public static ProgressoJogadaGuiada GetProgressoJogadaGuiadaLocal()
    {
        using var session = new Session();
        return new ProgressoJogadaGuiadaRepository(session).Get() ?? new();
    }

    public static void SincronizarProgressoJogadaGuiada()
    {
        if (GetPlayer() is not { } player)
            return;
        var form = FormOf(player);
        form.AddField("jogadasGuiadas", GetProgressoJogadaGuiadaLocal().JogadasGuiadasCompletas);
        Fetch(
            CONTROLLER + "/SincronizarJogadaGuiada",
            form,
            static response =>
            {
                // A tour may have ended since the question was sent.
                var progress = GetProgressoJogadaGuiadaLocal();
                // Each record is one tour number, and repeats are dropped before merging: 3, 3, 5
                // becomes 3, 5.
                progress.Sincronizar(response.Records!.ConvertAll(static type => type.AsInt()).Distinct().ToList());
                Database.Instance.Save(progress);
            },
            null
        );
    }

    /// <summary>
    /// This and the methods below name the value the flag should end with, how to read it and the
    /// change that brings it about. A new device tour needs all three to agree.
    /// </summary>
    public static void CompletarJogadaGuiada() =>
        ChangeDevice(true, static device => device.JogadaGuiadaCompleted, static device => device.CompletarJogadaGuiada());

    /// <summary>
    /// The flag here says that the tour is still to be shown, so the finished state is false where
    /// the others use true.
    /// </summary>
    public static void CompletarJogadaGuiadaNoMapa() =>
        ChangeDevice(
            false,
            static device => device.MostrarJogadaGuiadaMapa,
            static device => device.CompletarJogadaGuiadaNoMapa()
        );

    public static void CompletarJogadaGuiadaReportWords() =>
        ChangeDevice(
            true,
            static device => device.JogadaGuiadaReportWordsCompleted,
            static device => device.CompletarJogadaGuiadaReportWords()
        );

    public static void CompletarJogadaGuiadaSetaProximaCifra() =>
        ChangeDevice(
            true,
            static device => device.JogadaGuiadaSetaProximaCifraCompleted,
            static device => device.CompletarJogadaGuiadaSetaProximaCifra()
        );

    public static void CompletarJogadaGuiadaHintZoom() =>
        ChangeDevice(
            true,
            static device => device.JogadaGuiadaHintZoomCompleted,
            static device => device.CompletarJogadaGuiadaHintZoom()
        );

    public static void CompletarJogadaGuiadaPalavraMae() =>
        ChangeDevice(
            true,
            static device => device.JogadaGuiadaPalavraMaeCompleted,
            static device => device.CompletarJogadaGuiadaPalavraMae()
        );
}

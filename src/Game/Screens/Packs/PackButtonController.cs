/*
 * Fills one button of a pack row from a pack's summary and the player's progress in it. Init runs
 * again for each pack the button is given, so it sets the texts, marks, callback and picture anew.
 * One fraction drives both the bar and the tick.
 */
namespace Quorvel.Pelliwick.Controller.PuzzlePack;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Util.UI;

/// <summary>A pack in a row of packs. It shows many packs in its life.</summary>
public sealed class PackButtonController : Component
{
    public required LazyCacheImage Badge { get; init; }

    public required Label Label { get; init; }

    public required ProgressBar ProgressBar { get; init; }

    public required Element NewBadge { get; init; }

    public required Element Tick { get; init; }

    public required Button Button { get; init; }

    /// <param name="packProgress">Null while nothing is solved.</param>
    public void Init(PackResumo packResumo, PackProgresso? packProgress, Action<PackResumo> onClick)
    {
        Label.Text = packResumo.NomeCurto ?? "";
        NewBadge.Active = packResumo.New;
        // The fraction of puzzles solved: 3 of 8 gives 0.375, which Show cuts to 7 of 20 steps,
        // 0.35. The zero test keeps a pack without puzzles from dividing by zero.
        var done =
            packProgress is null || packResumo.FasesCount == 0 ? 0
            : packProgress.Completo ? 1
            : (float)packProgress.Fases.Count / packResumo.FasesCount;
        ProgressBar.Show(done);
        Tick.Active = done == 1;
        // Assigned, not added, so the pack shown before loses its handler.
        Button.OnClickCallback = () => onClick(packResumo);
        var address = PackPictures.AddressOf(packResumo.IconeUrl);
        Badge.Prepare(
            $"pack_icon_{packResumo.Id}",
            address,
            _ =>
                CrashReports.NonFatal(
                    $"Icon URL for pack (resumo) '{packResumo.Nome}' missing image",
                    "Unable to load badge url " + address
                ),
            null,
            doAnimate: true,
            enableImageOnLoad: true,
            disableImageOnFail: false
        );
    }
}

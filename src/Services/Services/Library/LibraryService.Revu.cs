/*
 * Counts solved puzzles, pays Revu for each full bar and reports them to the server.
 * AtualizarRevuNoPuzzleComplete adds the pay to the library and to a ScheduledRevu record, which
 * keeps what the server has not heard of yet. SincronizarRevu sends that record and lets one
 * request run at a time for a player, with later callers waiting in the shared sync value. Once
 * the server has answered, the sent amount is taken off the record and the library it returned is
 * kept.
 */
namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.BookLibrary;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Api;
using Answer = Quorvel.Pelliwick.Service.Model.BookLibrary;
using Player = Quorvel.Pelliwick.Domain.Player;

// Solved puzzles fill a bar. What a full one brings is shown at once, and told to the server as soon as it can be reached.
public sealed partial class LibraryService
{
    /// <summary>Whose Revu are on their way to the server, and who waits to see the next ones go.</summary>
    static readonly Kept<(Guid Player, List<Action<bool, string?>> Waiting)?> sync = new();

    /// <summary>
    /// With tiers 5 and 15 and sizes 5 and 10, 4 puzzles give 4/5 = 0.8 of a bar of 5. For 12, one
    /// tier is reached, the bar starts at 5, and (12 - 5) / 10 = 0.7. At 15 the result is 10/10 % 1
    /// = 0: a bar just filled reads as an empty one.
    /// </summary>
    public (int PuzzlesPerBar, float Progress) CalculateRevuProgress(int puzzlesCompleted)
    {
        var (tiers, sizes) = (Config.BarraRevuConfig.Tiers, Config.BarraRevuConfig.QtdePuzzlesAteCompletar);
        // Counting stops at the first tier that is not reached, so the tiers must be in ascending
        // order.
        var reached = tiers.TakeWhile(tier => tier <= puzzlesCompleted).Count();
        // Past the last tier the bar goes on from the one before it.
        var start = Math.Min(reached, tiers.Count - 1) is > 0 and var last ? tiers[last - 1] : 0;
        // Without sizes the bar is so long that in practice it never fills and nothing is paid.
        var size = sizes.Count == 0 ? int.MaxValue : sizes[Math.Min(reached, sizes.Count - 1)];
        return (size, (puzzlesCompleted - start) / (float)size % 1);
    }

    public void AtualizarRevuNoPuzzleComplete()
    {
        if (!PlayerService.CheckLocal() || !ShouldShowLibraryFeatures() || StoredLibrary() is null)
            return;
        Database.Instance.Store.Together(() =>
        {
            using var session = new Session();
            var library = StoredLibrary()!;
            library.IncrementPuzzlesJogados();
            // The puzzle has just been counted, so 0 means that this one filled the bar, not that
            // none was solved.
            if (CalculateRevuProgress(library.PuzzlesJogadosTotal).Progress == 0)
            {
                var revu = Config.BarraRevuConfig.RevuPorBarra;
                library.IncrementRevu(revu);
                // The same amount goes into the library, where the player sees it, and into the
                // record of what the server must still be told. Leaving out either makes the two
                // sums drift apart.
                ChangePending(session, revu);
            }
            session.Save(library);
        });
        // Comes after the save, because the total sent to the server is read from the stored
        // library.
        SincronizarRevu();
    }

    public void SincronizarRevu(
        IScheduledRevu? scheduledRevu = null,
        IPlayerBookLibrary? playerBookLibrary = null,
        Action<bool, string?>? callback = null
    )
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback?.Invoke(false, Error(ApiEndpoint.ResgatarRevu));
            return;
        }
        // While a request of the same player runs, no second one starts, which would send the same
        // record twice. A run for another player does not hold this one up.
        if (sync.Value is { } running && running.Player == player.Id)
        {
            if (callback is not null)
                running.Waiting.Add(callback);
            return;
        }
        // Having nothing to send counts as success, so that GetBookStore, which waits for this
        // call, can go on.
        if (
            !CanUseFeature()
            || (scheduledRevu ?? Pending()) is not { } earned
            || (playerBookLibrary ?? StoredLibrary()) is not { } library
        )
        {
            callback?.Invoke(true, null);
            return;
        }

        List<Action<bool, string?>> waiting = [];
        sync.Value = (player.Id, waiting);
        Send(player, earned.RevuResgatadosOffline, library.PuzzlesJogadosTotal, (ok, error) =>
        {
            // Cleared before the callbacks, so that they can start the next run. The lists are
            // compared by reference: if a run for another player has taken the place meanwhile,
            // its entry stays.
            if (sync.Value?.Waiting == waiting)
                sync.Value = null;
            callback?.Invoke(ok, error);
            // More may have been earned meanwhile.
            if (waiting.Count > 0)
                SincronizarRevu(callback: (ok, error) => waiting.ForEach(waiter => waiter(ok, error)));
        });
    }

    /// <summary>
    /// Raises the stored sum only. No ScheduledRevu is written, so this amount is not reported
    /// again.
    /// </summary>
    public void UpdateSaldoRevu(int revu)
    {
        if (StoredLibrary() is not { } library)
            return;
        library.IncrementRevu(revu);
        Database.Instance.Save(library);
    }

    void Send(Player player, int revu, int puzzles, Action<bool, string?> callback)
    {
        var secret = SharedSecret.Current;
        var form = PlayerService.FormOf(player);
        form.AddField("qtdeRevu", revu);
        form.AddField("puzzlesJogadosTotal", puzzles);
        form.AddField("lang", LanguageService.GetLanguage()!.Id);
        // The hash covers the same revu and puzzles as the fields above, in a fixed order and
        // written without regard to the device's culture. Fields and hash have to change together.
        form.AddField(
            "hsh",
            MD5Helper.CalculateMD5Hash(
                string.Create(
                    CultureInfo.InvariantCulture,
                    $"{secret.Word("revu.1", 4)}{AppVersion}{secret.Word("revu.2", 8)}{player.Token}"
                        + $"{secret.Word("revu.3", 10)}{revu}{puzzles}"
                )
            )
        );
        Ask<Answer.RedeemRevu>(
            ApiEndpoint.ResgatarRevu,
            form,
            player,
            answer =>
                Database.Instance.Store.Together(() =>
                {
                    using var session = new Session();
                    // Takes off just what was sent instead of clearing the record. If 10 were sent
                    // and 5 more earned during the request, 15 - 10 leaves 5 for the next run.
                    ChangePending(session, -revu);
                    Keep(BookLibraryHelper.ToDomain(answer.PlayerBookLibrary!));
                }),
            callback
        );
    }

    static ScheduledRevu? Pending()
    {
        using var session = new Session();
        return new ScheduledRevuRepository(session).Get();
    }

    static void ChangePending(Session session, int revu)
    {
        var earned = Pending() ?? new();
        earned.UpdateRevuResgatadosOffline(revu);
        // A record at 0 is deleted, so that Pending returns null and SincronizarRevu sees that
        // there is nothing to send.
        if (earned.RevuResgatadosOffline == 0)
            session.DeleteAll<ScheduledRevu>();
        else
            session.Save(earned);
    }
}

/*
 * Checks how the clue scanner keeps its daily batch of clues, and when it is offered to the player
 * or hidden. The first test goes through the server, using Scanner for the JSON and Load to wait
 * for the callback; the second saves a scanner directly and moves the clock. Both depend on the
 * stored scanner and the game clock, so the order of the steps matters.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Qson;

public sealed class ClueScannerTests : ServiceTests
{
    /// <summary>
    /// The enabled text goes in unquoted, so it has to be a JSON literal such as true or false.
    /// </summary>
    static string Scanner(int clues, string enabled = "true") =>
        $$"""{"En":{{enabled}},"PD":1,"QtdDFE":2,"QtdDSRPE":3,"AA":false,"PPMM":[9],"Cs":[{{string.Join(',', Enumerable.Range(0, clues).Select(static _ => Samples.Clue(needsRating: true)))}}]}""";

    /// <summary>
    /// The flag is needed because null is a valid result: without it, a failed load would look like
    /// one still running.
    /// </summary>
    ClueScanner? Load()
    {
        (bool, ClueScanner?) got = default;
        ClueScannerService.GetCifrasToReview((scanner, _) => got = (true, scanner));
        Game.Player.PlayUntil(() => got.Item1);
        return got.Item2;
    }

    [Fact]
    public void The_clues_of_a_day_stay_with_what_is_done_of_them()
    {
        Assert.Null(Load());
        Answers["ClueScanner/Get"] = JsonText.Write(new List<object?> { Crypto.Encrypt(Scanner(2)) });
        var batch = Load()!;
        batch.DidReview();
        ClueScannerService.Save(batch);
        // The config has no clues and is switched off. Enabled must change, while the two clues
        // and the one review done stay.
        Answers["ClueScanner/Config"] = $"[{Scanner(0, "false")}]";
        ClueScannerService.GetConfig();
        WaitFor("ClueScanner/Config");
        Assert.Equal((2, 1, false), (Load()!.Cifras.Count, Load()!.ReviewsDone, Load()!.Enabled));

        Game.Clock.Now += TimeSpan.FromDays(1);
        Assert.Equal((2, 0), (Load()!.Cifras.Count, Load()!.ReviewsDone));
        // One request failed, one brought the first day's clues and one the second day's. The
        // other loads were served from what was stored.
        Assert.Equal(3, Game.Server.Requests.Count(static request => request.Path == "/ClueScanner/Get"));
        Answers["ClueScanner/Accept"] = "[]";
        Assert.True(Ask(ClueScannerService.Accept));
        Assert.True(Load()!.AgreementAccepted);
    }

    [Fact]
    public void Who_never_comes_is_left_alone_for_some_days()
    {
        ClueScannerService.Save(
            new()
            {
                Enabled = true,
                PuzzleDesbloqueio = 1,
                QtdDiasFicaEscondido = 2,
                QtdDiasSemReviewParaEsconder = 3,
                PuzzlesParaMostrarModal = [9],
            }
        );
        // Puzzle 4 gets the first invitation. Once that is registered, 5 gets none, but 9 does
        // because it is in PuzzlesParaMostrarModal.
        Assert.True(ClueScannerService.ShouldShowModalInvite(4));
        ClueScannerService.RegisterModalShown(4);
        var start = Game.Clock.Now;
        Assert.True(!ClueScannerService.ShouldShowModalInvite(5) && ClueScannerService.ShouldShowModalInvite(9));

        // The numbers are steps, not dates: they add up to days 0, 3, 5, 5.1 and 8.1. Three days
        // without a review hide the scanner for two, with day 5 itself still hidden; it returns at
        // 5.1 and goes again three days later. Join walks the lazy Select once and in order, which
        // keeps the clock right.
        Assert.Equal("now:yes 3:no 5:no 5.1:yes 8.1:no", string.Join(' ', new[] { 0, 3, 2, 0.1, 3 }.Select(Later)));
        // The first hiding and the second one send different events, so this must come after the
        // whole timeline has run.
        Assert.Equal(
            ["batches cs_appeared_did_not_engage", "batches cs_appeared_retry_failed"],
            Events.Where(static ev => ev.StartsWith("batches cs", StringComparison.Ordinal))
        );

        string Later(double days)
        {
            Game.Clock.Now += TimeSpan.FromDays(days);
            var offered = ClueScannerService.CanSeeClueScanner() is not null;
            var day = Math.Round((Game.Clock.Now - start).TotalDays, 1);
            return $"{(day == 0 ? "now" : day.ToString(System.Globalization.CultureInfo.InvariantCulture))}:{(offered ? "yes" : "no")}";
        }
    }
}

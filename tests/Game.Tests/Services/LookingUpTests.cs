/*
 * Checks how DnaService recognises a player who leaves a puzzle to look up an answer, and how such
 * habits reach the server. The first test plays a string of steps against a clock moved by hand,
 * then compares the stored count with the events. The second follows one record through a failed
 * request, a retry and the events raised by the server's answer. Both limits used by the first
 * test come from the DnaConfig saved in the constructor.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.Domain;

public sealed class LookingUpTests : ServiceTests
{
    readonly Guid puzzle = Guid.NewGuid(),
        other = Guid.NewGuid();

    /// <summary>
    /// An absence counts as short below 60 seconds and an answer as quick below 20. Both limits are
    /// exclusive, so the cases with exactly 60 and exactly 20 expect 0.
    /// </summary>
    public LookingUpTests() => Save(new DnaConfig { TempoMaximoNoBackground = 60, TempoMaximoParaAcertarCifra = 20 });

    /// <summary>
    /// L leaves, R resumes, B starts the game anew, E and O enter this puzzle or another one, A answers, P takes a power-up; a
    /// number is seconds that pass.
    /// </summary>
    [Theory]
    [InlineData("L 30 R 10 A A", 1)]
    [InlineData("L 60 R 10 A", 0)]
    [InlineData("L 30 R 20 A", 0)]
    [InlineData("L 30 R P A", 0)]
    [InlineData("L 30 B 90 E 10 A", 1)]
    [InlineData("L 30 B O A E A", 0)]
    [InlineData("A", 0)]
    public void An_answer_soon_after_a_short_absence_counts_as_looked_up(string steps, int counted)
    {
        // In "L 30 R 10 A A" the first answer uses up the absence, so the second adds nothing. A
        // power-up or a visit to another puzzle cancels it. In "L 30 B 90 E 10 A" the absence ends
        // at the start of the game, so the 90 seconds before entering count neither as absence nor
        // as answering time.
        foreach (var step in steps.Split(' '))
        {
            switch (step)
            {
                case "L":
                    DnaService.MinimizedFromPuzzleScene(puzzle);
                    break;
                case "R":
                    DnaService.ResumedToPuzzleScene();
                    break;
                case "B":
                    DnaService.AppBoot();
                    break;
                case "E":
                    DnaService.EnteredPuzzle(puzzle);
                    break;
                case "O":
                    DnaService.EnteredPuzzle(other);
                    break;
                case "A":
                    DnaService.TrackAnswer(puzzle);
                    break;
                case "P":
                    DnaService.TrackPowerUpUsed(puzzle, 7);
                    break;
                default:
                    Game.Clock.Now += TimeSpan.FromSeconds(int.Parse(step));
                    break;
            }
        }
        Assert.Equal(counted, Stored<DnaInfo>().Sum(static info => info.ZuzozurCount));
        // The event must carry the 30 seconds of the absence itself, without the time spent before
        // answering.
        Assert.Equal(counted, Events.Count(static ev => ev == "batches zuzozur_behavior time_in_background=30 current_coins=20"));
    }

    [Fact]
    public void Habits_that_did_not_arrive_are_told_again_and_changes_of_segment_are_events()
    {
        DnaService.TrackPowerUpUsed(puzzle, 7);
        DnaService.TrackPuzzleFinished(puzzle, PuzzleType.MAP, 12, 33);
        WaitFor("Dna/Track");
        // The request had no good answer, so both the record and its place in the queue are kept
        // for another try.
        Assert.Equal((1, 1), (Stored<ScheduledDnaInfoTrack>().Count, Stored<DnaInfo>().Count));

        // Sets the segment the player was in before. The answer moves it from 1 to 3, and that
        // change is what raises the comprador event.
        Save(new PlayerDna { Comprador = 1 });
        Answers["Dna/Track"] = """[{"Gl":true,"Comprador":3,"VeRwd":false,"VeInter":true,"VePlcmtFt":false,"Spdc":false}]""";
        DnaService.TrackScheduledDnaInfos();
        WaitFor("Dna/Track", times: 2);
        // One puzzle goes out as two entries. The tg entry carries the 7 of the power-up and the
        // 33 and 12 given when the puzzle was finished, so the retry sends what was recorded
        // before the failure.
        Assert.Equal(
            "infos[0][dna]=gl&infos[0][v]=0&infos[1][dna]=tg&infos[1][v]=7&infos[1][st]=33&infos[1][np]=12",
            Sent("Dna/Track")
        );
        Assert.Equal((0, 0), (Stored<ScheduledDnaInfoTrack>().Count, Stored<DnaInfo>().Count));
        Assert.Equal(
            ["batches player_dna_comprador_3 puzzle=1", "batches player_dna_zuzozur_1 puzzle=1"],
            Events.Where(static ev => ev.StartsWith("batches", StringComparison.Ordinal))
        );
    }
}

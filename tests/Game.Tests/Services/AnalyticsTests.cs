/*
 * Checks what the analytics code tells its three receivers, which appear in Events as firebase,
 * batches and attribution, and what it sends to the backend. Each line in Events holds the
 * receiver, the event's name and its parameters, so a whole call can be compared as text, order
 * included. Other tests read the breadcrumbs, which are the steps noted for crash reports, and the
 * report file that CrashReporter writes into the game's folder.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using System.Text;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.Interface;

public sealed class AnalyticsTests : ServiceTests
{
    [Fact]
    public void Before_the_player_agrees_only_anonymous_events_leave_the_device()
    {
        // Initialized is static, so it is set back to false to make the service go through its
        // start again. Without consent Initialize leaves it false.
        AnalyticsService.Initialized = false;
        AnalyticsService.Initialize();
        Assert.False(AnalyticsService.Initialized);
        // This event is lost for good: after consent only the later call appears in the list. The
        // anonymous event goes out through its own backend path and reaches none of the three
        // receivers.
        AnalyticsService.ZeroCoins();
        AnalyticsService.TrackEvent(new AnalyticsService.AnalyticsEvent("gdpr_shown").With("try", 2).ToBackend(anonymous: true));
        WaitFor("analytics/TrackA");
        Assert.Equal("eventName=gdpr_shown&eventParams[try]=2", Sent("analytics/TrackA"));
        Assert.Empty(Events);

        GdprService.AcceptLocally();
        AnalyticsService.Initialize();
        // The second call must not start the receivers again, so each start is expected just once.
        AnalyticsService.Initialize();
        AnalyticsService.ZeroCoins();
        Assert.Equal(
            [
                "firebase starts",
                "batches starts",
                "attribution starts",
                "firebase 0_coins",
                "attribution 0_coins",
                "batches 0_coins",
            ],
            Events
        );
    }

    [Fact]
    public void A_failing_backend_is_reported_and_keeps_nobody_else_from_hearing()
    {
        // The faulty receiver throws for each event. The exception must be caught for it alone, so
        // that batches still hears the event and the failure shows up in the breadcrumbs.
        AnalyticsService.Firebase = new Broken();
        AnalyticsService.ReceivedCoins(3);
        Assert.Equal(["batches received_coins qtd=3"], Events);
        Assert.Equal(
            [
                "[AnalyticsService] crash when tacking event received_coins",
                "[AnalyticsService] fix firebase dependencies running? False",
                "Return from custom crash (name: Exception)",
            ],
            Game.Breadcrumbs.TakeLast(3)
        );
    }

    [Fact]
    public void Events_say_what_happened()
    {
        var pack = Guid.NewGuid();
        // Each case lists the exact events in their exact order, and an empty list means that
        // nobody may hear anything. World 2 and group 0 are written with two digits, as "M 02 | G
        // 00". In the restart of a pack the arguments of -1 are left out, while the phase 0 is
        // kept. When the difficulty changes, the first argument is the new one: NEW_EASY is
        // reported as switched on and REGULAR, which has no name of its own there, as switched
        // off.
        var cases = new (Action Track, string[] Heard)[]
        {
            (
                static () => AnalyticsService.MapLevelGroup(2, 0, true),
                [
                    "firebase map_level_group group_name=M 02 | G 00 map_chest_pin=True",
                    "batches map_level_group group_name=M 02 | G 00 map_chest_pin=True",
                ]
            ),
            (
                static () => AnalyticsService.SettingsMusicSwitch(AnalyticsService.SwitchState.OFF),
                ["firebase settings_music_switch mudou_para=OFF"]
            ),
            (
                static () => AnalyticsService.WorldComplete(3, LanguageService.GetLanguage()!),
                ["firebase world_complete_pt_3", "batches world_complete_pt_3"]
            ),
            (static () => AnalyticsService.ModalGdprAccepted(false), []),
            (
                static () => AnalyticsService.FollowSocialMedia("twitter"),
                ["firebase follow_social_media platform=twitter", "batches follow_social_media platform=twitter"]
            ),
            (static () => AnalyticsService.GroupABHardModeToggle(3), []),
            (
                static () => AnalyticsService.GroupABTimedReward(3),
                ["firebase testeab_timed_reward_four_hours", "batches testeab_timed_reward_four_hours"]
            ),
            (static () => AnalyticsService.AdsAnywhere10(), ["attribution 10_ads_anywhere", "firebase ads_anywhere_10"]),
            (static () => AnalyticsService.Campaign(PuzzleDifficulty.NEW_EASY), []),
            (static () => AnalyticsService.AchievementEarned("achievement.world.[56]"), []),
            (
                static () => AnalyticsService.AchievementEarned("achievement.world.[7]"),
                ["firebase achievements_complete_world world_name=7", "attribution achievements_complete_world world_name=7"]
            ),
            (
                static () => AnalyticsService.AchievementsSolveFirstPuzzle(),
                ["firebase achievements_solve_1o_puzzle", "attribution 1_puzzle"]
            ),
            (
                () => AnalyticsService.GameplayRestart(PuzzleType.PACK, pack, 0, -1, -1, "12"),
                [$"firebase gameplay_restart pack_id={pack} pack_fase=0 track=12"]
            ),
            (
                static () =>
                    AnalyticsService.SendDifficultyTrackChangedEvents(PuzzleDifficulty.NEW_EASY, PuzzleDifficulty.REGULAR),
                [
                    "firebase diff_easy_track_on old_track=unexpected_difficulty",
                    "batches diff_easy_track_on old_track=unexpected_difficulty",
                    "firebase diff_unexpected_difficulty_track_off new_track=easy",
                    "batches diff_unexpected_difficulty_track_off new_track=easy",
                ]
            ),
            (
                static () => AnalyticsService.KeyboardAzerty(),
                [
                    "firebase keyboard_azerty puzzle=1 track=0 language=pt country=BR",
                    "batches keyboard_azerty puzzle=1 track=0 language=pt country=BR",
                ]
            ),
        };
        foreach (var (track, heard) in cases)
        {
            // Events is shared by the loop, so it is emptied to leave each case with its own
            // events only.
            Events.Clear();
            track();
            Assert.Equal(heard, Events);
        }
    }

    [Fact]
    public void The_first_use_of_a_power_up_is_a_trial_for_which_only_the_revealed_letter_counts_its_price()
    {
        // The arguments 2, 3 and 7 are the phase, the world and the group, which the events name
        // as "M 03 | G 07 | F 02".
        void Use(PowerupType type, int cost) =>
            AnalyticsService.PowerupUtilizado(type, cost, PuzzleType.MAP, Guid.Empty, 2, 3, 7, "12", Guid.Empty, 5);
        // The other receivers are filtered out, so the test speaks only for what batches hears.
        string[] Heard() => [.. Events.Where(static ev => ev.StartsWith("batches", StringComparison.Ordinal))];

        // The same power-up is used twice to show both forms. The first use has the prefix ft_,
        // costs 0 and is marked as a trial, and the second costs 60. The revealed letter keeps its
        // 40 even as a trial. The anagram's 9 becomes 0, and UNKNOWN produces no event at all.
        Use(PowerupType.REVEAL_WORD, 60);
        Use(PowerupType.REVEAL_WORD, 60);
        Use(PowerupType.REVEAL_LETTER, 40);
        Use(PowerupType.ANAGRAM, 9);
        Use(PowerupType.UNKNOWN, 9);
        const string Puzzle = "puzzle_name=M 03 | G 07 | F 02 track=12";
        Assert.Equal(
            [
                $"batches ft_powerup_reveal_word {Puzzle} qtd=5 lang=pt custo=0",
                $"batches powerup_utilizado_total {Puzzle} tipo=2 custo=0 trial=True lang=pt",
                $"batches powerup_reveal_word {Puzzle} qtd=5 lang=pt custo=60",
                $"batches powerup_utilizado_total {Puzzle} tipo=2 custo=60 trial=False lang=pt",
                $"batches ft_powerup_reveal_letter {Puzzle} qtd=5 lang=pt custo=40",
                $"batches powerup_utilizado_total {Puzzle} tipo=1 custo=40 trial=True lang=pt",
                $"batches ft_powerup_anagrama {Puzzle} lang=pt custo=0",
                $"batches powerup_utilizado_total {Puzzle} tipo=4 custo=0 trial=True lang=pt",
            ],
            Heard()
        );
    }

    [Fact]
    public void Steps_name_what_is_there_and_say_what_is_missing()
    {
        var scene = new GoneScene { SceneCanvas = new Element("Canvas") };
        // The scene is destroyed while the variable still refers to it. The log treats such a
        // scene as null, which is why "True" is expected for it below.
        Game.Player.Show(new Element("Gone") { scene }).Destroy();
        AnalyticsService.CrashlyticsLog("open ", (Puzzle?)null);
        // An empty puzzle is not null but has nothing to be named by, so it is logged as unknown
        // with "False".
        AnalyticsService.CrashlyticsLog("open ", new Puzzle());
        AnalyticsService.CrashlyticsLog("leave ", scene);
        // The type argument is given because a bare null would not tell which kind of data is
        // meant.
        AnalyticsService.CrashlyticsLog<GameManager.SceneData>("load ", null);
        Assert.Equal(
            [
                "open UNKNOWN PUZZLE (Puzzle null? True)",
                "open UNKNOWN PUZZLE (Puzzle null? False)",
                "leave UNKNOWN SCENE (Scene null? True)",
                "load UNKNOWN SCENE (data null? True)",
            ],
            Game.Breadcrumbs.TakeLast(4)
        );
    }

    [Fact]
    public void A_fault_is_written_down_once_with_the_steps_that_led_to_it()
    {
        var reporter = new CrashReporter(Game.Folder);
        foreach (var step in Enumerable.Range(1, 100))
            reporter.Note($"step {step}.");
        reporter.SetFact("player", "7");
        reporter.Report("first", "why");
        reporter.Report("first", "why");
        reporter.Report("second", "why");
        var text = Encoding.UTF8.GetString(Game.Folder.Read(CrashReporter.FileName)!);
        // A text splits into one more part than the separator occurs. One "first" and one "second"
        // therefore give 2 + 2 - 1 = 3, and a repeated report would give 4. The fact and the last
        // step stand in both reports, hence 2 each.
        Assert.Equal(
            (3, 2, 2),
            (
                text.Split(" first\n").Length + text.Split(" second\n").Length - 1,
                text.Split("player: 7").Length - 1,
                text.Split("step 100.").Length - 1
            )
        );
        // Older steps are dropped from the report. The full stop ends the number, so that one step
        // is not mistaken for the beginning of another, as "step 10" would be in "step 100".
        Assert.DoesNotContain("step 40.", text);
        // The newest report stands first in the file.
        Assert.True(text.IndexOf("second", StringComparison.Ordinal) < text.IndexOf("first", StringComparison.Ordinal));
    }

    /// <summary>
    /// Starts without trouble and fails only when an event arrives, so the test meets the error in
    /// the sending and not in the start.
    /// </summary>
    sealed class Broken : IEventSink
    {
        public void Initialize(Guid? playerId) { }

        public void LogEvent(string name, Dictionary<string, string> parameters) =>
            throw new InvalidOperationException("out of order");
    }

    sealed class GoneScene : SceneController
    {
        public override void MasterInitResult(GameManager.SceneData data, object? result) { }
    }
}

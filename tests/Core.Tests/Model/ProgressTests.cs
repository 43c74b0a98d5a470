/*
 * Covers how a player's place on the map advances, merges with the server's copy and decides which
 * puzzles are done and which chests wait. Places are written as "world/group: places", which At
 * parses and Show prints, so a case reads as text before and after. World builds worlds of twenty
 * groups with five puzzles each, and the expected numbers rest on that size. At, World and Chests
 * share one language id, since progress in another language is left alone.
 */
namespace Quorvel.Pelliwick.Tests.Model;

public sealed class ProgressTests
{
    static readonly Guid English = new("1aca585a-8e15-3029-89a0-54aa078acec2");

    /// <summary>
    /// A new place in the current group is added; a known one, or one in an earlier group or world,
    /// changes nothing. A later group or world starts a fresh list. The fifth place completes group
    /// 3 and moves on to 2/4, and in group 19, the last, to 3/0. Group 20 does not exist, so it is
    /// ignored.
    /// </summary>
    [Theory]
    [InlineData("2/3: 0 1", 2, 3, 4, "2/3: 0 1 4")]
    [InlineData("2/3: 0 1", 2, 3, 1, "2/3: 0 1")]
    [InlineData("2/3: 0 1", 2, 2, 4, "2/3: 0 1")]
    [InlineData("2/3: 0 1", 1, 9, 4, "2/3: 0 1")]
    [InlineData("2/3: 0 1", 2, 5, 4, "2/5: 4")]
    [InlineData("2/3: 0 1", 3, 0, 4, "3/0: 4")]
    [InlineData("2/3: 0 1 2 3", 2, 3, 4, "2/4:")]
    [InlineData("2/19: 0 1 2 3", 2, 19, 4, "3/0:")]
    [InlineData("2/3: 0 1", 2, 20, 0, "2/3: 0 1")]
    public void Solving_a_puzzle_moves_the_player_on(string before, int world, int group, int place, string after)
    {
        var progress = At(before);
        progress.IncrementarProgresso(World(world), group, place);
        Assert.Equal(after, Show(progress));
    }

    [Fact]
    public void Another_language_has_its_own_progress()
    {
        var progress = At("1/0:");
        var world = World(1);
        world.Language = Guid.NewGuid();
        progress.IncrementarProgresso(world, 0, 0);
        Assert.Equal("1/0:", Show(progress));
    }

    /// <summary>
    /// At equal versions the places of one group are united, own ones first: 0 4 and 0 1 give 0 4
    /// 1. A newer server version wins even when it is behind, and the result is true only where
    /// that drops something the player had. A server that is further on wins despite an older
    /// version, and its version is taken over.
    /// </summary>
    [Theory]
    [InlineData("2/3: 0 1", 5, "2/3: 0 1 2", 7, "2/3: 0 1 2", 7, false)]
    [InlineData("2/3: 0 4", 5, "2/3: 0 1", 5, "2/3: 0 4 1", 5, false)]
    [InlineData("2/3: 0 4", 5, "2/3: 0 1", 6, "2/3: 0 1", 6, true)]
    [InlineData("2/3: 0 4", 5, "2/4:", 6, "2/4:", 6, false)]
    [InlineData("2/3: 0 4", 9, "3/0: 1", 6, "3/0: 1", 6, false)]
    [InlineData("3/0:", 4, "2/0: 1", 6, "2/0: 1", 6, true)]
    [InlineData("3/0:", 6, "2/0: 1", 6, "3/0:", 6, false)]
    public void The_further_place_wins_unless_the_server_has_begun_anew(
        string own,
        int ownVersion,
        string server,
        int serverVersion,
        string merged,
        int version,
        bool replaced
    )
    {
        var progress = At(own, ownVersion);
        Assert.Equal(replaced, progress.SincronizarComBackend(At(server, serverVersion)));
        Assert.Equal((merged, version), (Show(progress), progress.Versao));
    }

    [Fact]
    public void Puzzles_are_numbered_over_all_worlds()
    {
        Assert.Equal(1, new Progresso().NumeroDoPuzzle);
        // One world is 100 puzzles and three groups are 15; with two places done that makes 117,
        // so the next puzzle is 118.
        Assert.Equal(118, At("2/3: 0 1").NumeroDoPuzzle);
        Assert.Equal(300, At("4/0:").QuantidadeDePuzzlesCompletos);
        Assert.Equal(116, new Avatar { ProgressUnlockWorldNumber = 2, ProgressUnlockGroupIndex = 3 }.NumeroDoPuzzle);
    }

    /// <summary>
    /// Within the current group only the listed places count, so place 2 is open there but done in
    /// any earlier group or world.
    /// </summary>
    [Theory]
    [InlineData(2, 3, 0, true)]
    [InlineData(2, 3, 2, false)]
    [InlineData(2, 2, 2, true)]
    [InlineData(1, 9, 2, true)]
    [InlineData(2, 4, 0, false)]
    [InlineData(3, 0, 0, false)]
    public void All_before_the_players_place_is_done(int world, int group, int place, bool done) =>
        Assert.Equal(done, At("2/3: 0 1").FaseFinalizada(world, group, place));

    /// <summary>
    /// With rate 3 chests sit in groups 2, 5 and 8, and one waits once the player is past its group
    /// and it lies after the last opened. A last opened of 3 therefore still gives 5 and 8. Rate 0
    /// acts like 1, and a hugely negative last opened still yields just group 2.
    /// </summary>
    [Theory]
    [InlineData(3, -1, 9, "2 5 8")]
    [InlineData(3, 2, 9, "5 8")]
    [InlineData(3, 3, 9, "5 8")]
    [InlineData(3, -1, 2, "")]
    [InlineData(0, 5, 8, "6 7")]
    [InlineData(3, -2_000_000_000, 3, "2")]
    public void Chests_wait_at_every_few_groups_that_the_player_has_passed(int rate, int lastOpened, int group, string closed)
    {
        var chests = Chests(rate, lastOpened);
        // The chests serve as their own server copy, so only the player's progress can change the
        // result.
        chests.SincronizarComBackend(chests, At($"1/{group}:"));
        Assert.Equal(closed, string.Join(' ', chests.UnopenedChests));
    }

    [Fact]
    public void A_chest_unlocks_when_the_player_leaves_its_group_and_goes_when_opened()
    {
        var chests = Chests(3, -1);
        // The chest is already there while the player is in 2/0, but it unlocks only at 2/1.
        Assert.False(chests.UnlockChest(2, 0, At("2/0: 1")));
        Assert.True(chests.ContainsChest(2, 0, At("2/0: 1")));
        Assert.True(chests.UnlockChest(2, 0, At("2/1:")));
        Assert.True(chests.ContainsChest(2, 0, At("2/1:")));
        Assert.False(chests.ContainsChest(1, 17, At("2/1:")));

        chests.OpenChest(2, 0);
        Assert.False(chests.ContainsChest(2, 0, At("2/1:")));
        // The next chest lies one rate of 3 after the last opened.
        Assert.Equal((2, 5), (chests.LastOpenedGroupIndex, chests.NextOpenedGroupIndex));
    }

    [Fact]
    public void Progress_in_a_pack_is_never_lost_but_the_server_says_what_is_bought()
    {
        var pack = new PackProgresso { Comprado = true, Fases = [0, 2] };
        pack.SincronizarComBackend(new() { Completo = true, Fases = [2, 3] });
        Assert.Equal((false, true), (pack.Comprado, pack.Completo));
        Assert.Equal([0, 2, 3], pack.Fases);
        pack.SincronizarComBackend(new());
        // Place 7 is not in the list. It counts as done because the pack stays complete, although
        // the second server record no longer says so.
        Assert.True(pack.CompletouFase(7));
    }

    static MapChest Chests(int rate, int lastOpened) =>
        new(
            new()
            {
                ["En"] = true,
                ["RateOfAppearance"] = (long)rate,
                ["LastOpenedGroupIndex"] = (long)lastOpened,
                ["Language"] = English.ToString(),
            }
        );

    /// <summary>
    /// Five puzzles a group make place 4 the one that completes 0 1 2 3, and twenty groups make 19
    /// the last index.
    /// </summary>
    static Mundo World(int number) =>
        new()
        {
            Numero = number,
            Language = English,
            GruposDeFases =
            [
                .. Enumerable.Range(0, 20).Select(_ => new GrupoDeFases { Fases = [new(), new(), new(), new(), new()] }),
            ],
        };

    /// <summary>"world/group: places".</summary>
    static Progresso At(string place, int version = 0)
    {
        // The text after the colon may be empty, as in "2/4:"; dropping empty entries then gives
        // an empty list instead of a parse error.
        var parts = place.Split('/', ':');
        return new(English)
        {
            Mundo = int.Parse(parts[0]),
            GrupoDeFases = int.Parse(parts[1]),
            Fases = [.. parts[2].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)],
            Versao = version,
        };
    }

    /// <summary>
    /// Places print in stored order, so tests also see where a merged place was put.
    /// </summary>
    static string Show(Progresso progress) =>
        $"{progress.Mundo}/{progress.GrupoDeFases}:{string.Concat(progress.Fases.Select(place => " " + place))}";
}

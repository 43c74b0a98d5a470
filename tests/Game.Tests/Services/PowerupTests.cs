/*
 * Checks how a power-up is paid for: it is priced by a served config, deducted locally when used,
 * and charged by the server later, singly or together. The constructor must load the config before
 * a test schedules a use, since the prices come from there. A use leaves a ScheduledConsumable in
 * the database, and the tests follow that record while requests are refused and later answered.
 * Once a request succeeds, the Wallet in its answer replaces the local sum.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Tests.Puzzle;

public sealed class PowerupTests : ServiceTests
{
    /// <summary>
    /// The prices the tests count with are the Prc values: 3 for a letter, 9 for a word and 4 for
    /// an anagram. DAPDP sets how far apart the power-ups unlock, as the last test shows.
    /// </summary>
    const string Config =
        """[{"RvlLtr":{"Prc":3,"DAPDP":1},"RvlWrd":{"Prc":9,"DAPDP":10},"LtrRn":{"Prc":5,"DAPDP":20,"PCT":0.5,"QLRI":1,"QLRM":1,"QMDLRPRUC":1,"ARPL":[1]},"Angrm":{"Prc":4,"DAPDP":30}}]""";

    readonly Guid puzzle = Guid.NewGuid();

    public PowerupTests()
    {
        // The answer has to be in place before the request goes out, because a route without one
        // is refused and the assertion below would fail.
        Answers["Powerup/Config"] = Config;
        Assert.True(Ask(PowerupService.UpdateConfig));
    }

    /// <summary>
    /// Read through the service, so uses not yet charged are already taken off. The stored Player
    /// record still holds the full sum until the server answers.
    /// </summary>
    static int Coins => PlayerService.GetPlayer()!.Coins;

    Guid Use(PowerupType type) => PowerupService.AgendarConsumoDePowerup(puzzle, type, Language);

    bool Consume(Guid token) => Ask(callback => PowerupService.Consume(puzzle, token, ok => callback(ok, null)));

    bool ConsumeAll() => Ask(static callback => PowerupService.ConsumirPowerupsAgendados(ok => callback(ok, null)));

    [Fact]
    public void A_use_lowers_the_wallet_at_once_and_until_the_server_has_charged_it()
    {
        // A word costs 9, so 20 - 9 = 11 is shown while the stored record keeps 20.
        var token = Use(PowerupType.REVEAL_WORD);
        Assert.Equal(11, Coins);
        Assert.Equal(20, Stored<Player>()[0].Coins);

        var failed = 0;
        // Called without waiting, so that the state during the request can be seen: the record has
        // left the store, yet the wallet still shows 11. After the refusal one record is stored
        // again, so the use is not lost.
        PowerupService.Consume(puzzle, token, ok => failed += ok ? 0 : 1);
        Assert.Empty(Stored<ScheduledConsumable>());
        Assert.Equal(11, Coins);
        Game.Player.PlayUntil(() => failed == 1);
        Assert.Equal((11, 1), (Coins, Stored<ScheduledConsumable>().Count));
        Assert.False(Consume(token));

        Answers["Powerup/Consume"] = $"[{Wallet}]";
        // The id is read from the store again instead of reusing the token, since the record was
        // taken out and put back in between.
        Assert.True(Consume(Stored<ScheduledConsumable>()[0].Id));
        // Both numbers come from Wallet: 40 coins and two of power-up 1.
        Assert.Equal((40, 2), (Coins, PlayerService.GetPlayer()!.GetPowerupAmount(PowerupType.REVEAL_LETTER)));
        Assert.Equal($"puzzle={puzzle}&powerup=2&lang={Language}", Sent("Powerup/Consume"));
    }

    [Fact]
    public void Uses_that_wait_are_told_together_and_only_once()
    {
        // The UNKNOWN use is counted under key 1 together with the letter, which makes the "1":2
        // expected below; the anagram is the single use under key 4.
        Guid[] tokens = [Use(PowerupType.REVEAL_LETTER), Use(PowerupType.UNKNOWN), Use(PowerupType.ANAGRAM)];
        Assert.False(ConsumeAll());
        // The refused request leaves all three records in the store with their ids unchanged. Both
        // sides are sorted because the order in the store does not matter.
        Assert.Equal(tokens.Order(), Stored<ScheduledConsumable>().Select(static use => use.Id).Order());

        Answers["Powerup/ConsumeOffline"] = $"[{Wallet}]";
        Assert.True(ConsumeAll());
        Assert.Contains($$"""{"{{puzzle}}":{""", Game.Server.Requests.Last().Body);
        Assert.Contains("\"1\":2", Game.Server.Requests.Last().Body);
        Assert.Contains("\"4\":1", Game.Server.Requests.Last().Body);
        // The count is taken after the successful charge. A spent token then fails and an empty
        // queue succeeds, both without a request.
        var asked = Game.Server.Requests.Count;
        Assert.False(Consume(tokens[0]));
        Assert.True(ConsumeAll());
        Assert.Equal(asked, Game.Server.Requests.Count);
    }

    [Fact]
    public void What_is_used_on_a_board_without_a_connection_is_charged_once()
    {
        using var board = new PlayedBoard(
            "IMDA",
            ["BIRCH", "MAPLE", "CEDAR", "ASPEN"],
            player: Game.Player,
            powerups: new PlayerPowerups()
        );
        for (var cell = 1; cell < 3; cell++)
        {
            Game.Player.DragOnto(board.Board.DurePowerupController.Element, board.Cell(0, cell).Element);
            Game.Player.PlayUntil(() => !board.IsInputBlocked);
            Game.Player.Play(1);
        }
        Assert.Equal("_IR__", board.Seen[..5]);
        // Two letters at 3 coins each leave 20 - 6 = 14.
        Assert.Equal((14, 2), (Coins, Stored<ScheduledConsumable>().Count));
        Assert.Equal(
            2,
            PowerupService.GetPowerupUsadoPorPuzzle(board.Board.Puzzle.Id).PowerupsUsados[(int)PowerupType.REVEAL_LETTER]
        );

        Answers["Powerup/ConsumeOffline"] = $"[{Wallet}]";
        Assert.True(ConsumeAll());
        Assert.Contains($$"""{"{{board.Board.Puzzle.Id}}":{"1":2}""", Game.Server.Requests.Last().Body);
        var asked = Game.Server.Requests.Count;
        Assert.True(ConsumeAll());
        Assert.Equal((40, asked), (Coins, Game.Server.Requests.Count));
    }

    [Fact]
    public void Who_is_past_the_first_power_up_gets_it_with_the_next_puzzle_and_the_others_at_their_distance()
    {
        Assert.Equal(10, PowerupService.GetUnlockOffset());
        Assert.False(PowerupService.CheckIfJogadaGuiadaAtrasadaPrimeiroPowerup(PowerupType.ANAGRAM, 10, 50));
        // The first call with the word at puzzle 50 returns true and the second false, so the call
        // changes stored state. The anagram is asked before it and gets false.
        Assert.True(PowerupService.CheckIfJogadaGuiadaAtrasadaPrimeiroPowerup(PowerupType.REVEAL_WORD, 10, 50));
        Assert.False(PowerupService.CheckIfJogadaGuiadaAtrasadaPrimeiroPowerup(PowerupType.REVEAL_WORD, 10, 50));
        // Reads the saved progress anew at every call, so it sees what the check above has stored.
        bool Has(PowerupType type, int puzzle) =>
            PowerupService
                .GetConfig()
                .GetPowerupAvailable(
                    puzzle,
                    UserDefaultsService.GetMultiPowerupEnableProgress(),
                    type,
                    PowerupService.GetUnlockOffset()
                );
        // The word opens with the puzzle after 50. The anagram follows 20 later, at 71, which is
        // the distance between their DAPDP values, 30 - 10.
        Assert.Equal(
            (false, true, false, true),
            (
                Has(PowerupType.REVEAL_WORD, 50),
                Has(PowerupType.REVEAL_WORD, 51),
                Has(PowerupType.ANAGRAM, 70),
                Has(PowerupType.ANAGRAM, 71)
            )
        );
    }
}

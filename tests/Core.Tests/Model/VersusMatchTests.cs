/*
 * Plays a two-player match with a separate copy for each player, and checks scoring, help after
 * silence and the judging of answers. In the long test the copies learn of each other only through
 * payloads that Sent turns into text and back. Answer solves a clue on the copy of the player in
 * turn and repeats the result on the watcher's. At the end of a round the player sends a summary,
 * then the watcher opens the next round and sends it back. Both boards must read the same after
 * each exchange.
 */
namespace Quorvel.Pelliwick.Tests.Model;

using System.Globalization;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.PuzzleMultiplayer;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer.Message;
using Quorvel.Pelliwick.Service.ModelHelper;
using Quorvel.Qson;
using Quorvel.Qson.Interface;
using Model = Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer;

public sealed class VersusMatchTests
{
    static readonly string[] Words = ["PLANET", "PLENTY", "TEMPLE", "MANTLE", "LAMENT", "PALATE"];
    static readonly Guid Ana = Guid.NewGuid(),
        Ben = Guid.NewGuid();

    /// <summary>
    /// xUnit makes a new instance for each test, so the shared converter is set before each test
    /// body runs.
    /// </summary>
    public VersusMatchTests() => Qsonifier.Setup(new Qsonifier(new QsonConverter()));

    /// <summary>Each player has a copy of the match and hears of the other's moves as text only.</summary>
    [Theory]
    [InlineData(1, "1.50.0")]
    [InlineData(2, "1.50.0")]
    [InlineData(3, "1.44.0")]
    public void TwoCopiesStayEqualThroughAMatch(int seed, string version)
    {
        // The seed fixes how many clues are answered in a turn and which ones.
        var random = new Random(seed);
        var found = new MatchFound(
            Guid.NewGuid(),
            default,
            default,
            Ana,
            [new PlayerInfos(Ana, version), new PlayerInfos(Ben, version)],
            MultiplayerGameMode.VERSUS,
            MultiplayerLobbyType.PUBLIC
        );
        var ana = Copy(found, Ana);
        var ben = Copy(found, Ben);
        // Both copies open the first round themselves; later rounds are opened by the watcher and
        // reach the player as a message.
        ana.NewRound();
        ben.NewRound();
        while (!ana.Puzzle.IsComplete())
        {
            Assert.Equal(ana.PlayersTurn(), !ben.PlayersTurn());
            var (player, watcher) = ana.PlayersTurn() ? (ana, ben) : (ben, ana);
            // Next(3) gives 0, 1 or 2 answers, so some rounds pass in silence and call for letters
            // to be given.
            for (var answers = random.Next(3); answers > 0 && !player.Puzzle.IsComplete(); answers--)
                Answer(player, watcher, random);
            // Letters typed but not locked are cleared before the summary is made, so the board
            // the watcher takes over holds none of them.
            player.Puzzle.ApagarTodasPreenchidas();
            watcher.Refresh(
                Sent(new GameplayMessagePayloadEndRound { MatchResumo = player.ExportMatchResumo().ToModel() })
                    .MatchResumo.ToDomain()
            );
            // A finished puzzle gets no further round, so the loop must end before the watcher
            // opens one.
            if (player.Puzzle.IsComplete())
                break;
            var round = watcher.NewRound();
            player.BeginNewRound(
                Sent(
                        new GameplayMessagePayloadNewRound
                        {
                            RoundNumber = round.RoundNumber,
                            Propagacoes = [.. round.Propagacoes.Select(static one => one.ToModel())],
                            CifrasCorrects = [.. round.CifrasCorretas.Select(static one => one.ToModel())],
                            PuzzleComplete = round.PuzzleComplete,
                        }
                    )
                    .ToDomain()
            );
            Assert.Equal(Board(ana), Board(ben));
            // The limit ends the test if the rounds go on without finishing the puzzle.
            Assert.InRange(ana.RoundNumber, 1, 500);
        }
        Assert.Equal(
            ana.Players.Select(player => (player.Id, player.Score)),
            ben.Players.Select(player => (player.Id, player.Score))
        );
        // Each of the six words must be credited exactly once, to one player or the other.
        Assert.Equal(Words.Length, ana.Players.Sum(player => player.Answers.Count));
        Assert.Equal(ana.Winner(), ben.Winner());
    }

    [Fact]
    public void PointsAreForWhatWasTyped()
    {
        var match = Copy(
            new MatchFound(
                Guid.NewGuid(),
                default,
                default,
                Ana,
                [new PlayerInfos(Ana, "1.50"), new PlayerInfos(Ben, "1.50")],
                default,
                default
            ),
            Ana
        );
        match.NewRound();
        // P and L of PLANET are given to both players' view of the clue, at cells 0 and 1, so they
        // earn no points later.
        match.RevelarPropagacoes([new Propagacao(-1, -1, 0, 0, "P"), new Propagacao(-1, -1, 0, 1, "L")]);
        // Copy allows a single use of the power-up. The first call spends it, and the later ones
        // are refused.
        Assert.True(match.UsePowerup(0, 2));
        Assert.False(match.UsePowerup(0, 2));
        Assert.False(match.UsePowerup(0, 0));
        Assert.False(match.CanDragPowerup());
        // Cell 2 is missing here: the power-up leaves its letter unlocked, so it still counts as
        // typed below.
        Assert.Equal([0, 1], match.ExportMatchResumo().Cifras.Single().SlotsValidados);

        match.Puzzle.RevelarCifra(0, 5);
        // Ten points for the answer and two for each of the four letters that weren't given make
        // 18. A second report of the same clue adds nothing.
        Assert.Equal(10 + 2 * 4, match.PlayerGotAnswer(0));
        match.PlayerGotAnswer(0);
        Assert.Equal([18, 0], match.Players.Select(player => player.Score));
        Assert.Equal(Ana, match.Winner());
    }

    /// <summary>After two rounds in a row without an answer letters are given, and then after each such round.</summary>
    [Fact]
    public void SilenceIsHelped()
    {
        var rules = new PuzzleMultiplayerMatchConfig(
            2,
            new RoundDurationConfig([TimeSpan.FromSeconds(60), TimeSpan.FromSeconds(45)], [0.5f, 1.01f]),
            0,
            0,
            0
        );
        // One object is asked five times in this order and remembers what went before: 2 gets
        // false at first, but true once letters have been given at 3.
        Assert.Equal([false, false, true, false, true], new[] { 1, 2, 3, 1, 2 }.Select(rules.DevePropagarPorInatividade));
        // A share of filled cells equal to a threshold belongs to the next tier, so 0.49 gives 60
        // seconds and 0.5 gives 45. The last threshold, 1.01, is above a full board, so 1 still
        // falls in the second tier.
        Assert.Equal([60, 45, 45], new[] { 0.49f, 0.5f, 1 }.Select(filled => rules.CurrentRoundDuration(filled).TotalSeconds));
    }

    /// <summary>What is typed, and what remains of it when it is judged.</summary>
    [Theory]
    [InlineData("planet", true, EstadoDaResposta.Correta, "PLANET")]
    [InlineData("plane", true, EstadoDaResposta.NaoPreenchida, "Plane_")]
    [InlineData("planer", true, EstadoDaResposta.Incorreta, "P_____")]
    [InlineData("planer", false, EstadoDaResposta.NaoPreenchida, "Planer")]
    public void AnswersAreJudgedWhenFull(string typed, bool erase, EstadoDaResposta state, string left)
    {
        var clue = new CifraMultiplayer(
            Guid.NewGuid(),
            "It goes around the sun",
            "planet",
            "planet",
            0,
            CultureInfo.InvariantCulture,
            new PlayerPuzzleConfig(false, erase, true, false)
        );
        // The locked P outlasts both the p typed over it and the clearing of a wrong answer. With
        // erasing off, a full wrong answer keeps its letters and counts as not filled in.
        clue.RevelarSlot(0);
        for (var i = 0; i < typed.Length; i++)
            clue.Preencher(i, typed[i].ToString());
        Assert.Equal(state, clue.Validar());
        Assert.Equal(left, Letters(clue));
    }

    static void Answer(IPuzzleMultiplayerMatch player, IPuzzleMultiplayerMatch watcher, Random random)
    {
        var open = player.Puzzle.Cifras.Where(cifra => !cifra.Validado).ToList();
        var clue = open[random.Next(open.Count)];
        player.Puzzle.SelecionarCifra(clue.Indice);
        // The open cells are listed before typing begins, so changes to them during the loop can't
        // alter what it runs over.
        foreach (var slot in clue.Slots.Where(slot => !slot.Validado).ToList())
        {
            // The cursor must reach the open cells in order and pass over locked ones without
            // help.
            Assert.Equal(slot.Indice, clue.SlotSelecionado);
            // Small letters are typed on purpose, as they have to match answers kept in capitals.
            player.Puzzle.Preencher(slot.LetraCorreta.ToLowerInvariant());
            player.Puzzle.SelecionarProximoSlot();
        }
        Assert.Equal(EstadoDaResposta.Correta, player.Puzzle.ValidarRespostaDaCifra());
        player.PlayerGotAnswer(clue.Indice);
        // The index of the last cell tells the watcher to reveal the whole clue: 5 for a word of
        // six letters.
        var correct = new CifraCorrect(clue.Indice, clue.Slots.Count - 1, player.PropagarCifraCorreta(clue.Indice));

        var heard = Sent(new GameplayMessagePayloadCifraCorrect { CifraCorrect = correct.ToModel() }).CifraCorrect.ToDomain();
        // The watcher follows the player's order: clue locked, points counted, then the new
        // letters shown.
        watcher.Puzzle.RevelarCifra(heard.CifraIndex, heard.SlotIndex);
        watcher.PlayerGotAnswer(heard.CifraIndex);
        watcher.RevelarPropagacoes(heard.Propagacoes);
        Assert.Equal(Board(player), Board(watcher));
    }

    /// <summary>
    /// Builds one player's match from a payload that has been through text, with player objects of
    /// its own, so two copies can't share a board or a score. The single threshold of 1.01 keeps
    /// the round at one minute however full the board is.
    /// </summary>
    static PuzzleMultiplayerMatch Copy(MatchFound found, Guid player) =>
        Sent(
            new GameplayMessagePayloadMatchContent
            {
                Match = new()
                {
                    Puzzle = new()
                    {
                        Id = found.Id,
                        Cifras =
                        [
                            .. Words.Select(word => new Model.CifraMultiplayerModelo
                            {
                                Dica = "?",
                                Resposta = word,
                                RespostaNormalizada = word,
                            }),
                        ],
                    },
                    Config = new()
                    {
                        RoundsWithoutAnswerToPropagate = 1,
                        RoundDuration = TimeSpan.FromMinutes(1),
                        RoundDurationConfig = new() { RoundDurations = [TimeSpan.FromMinutes(1)], TiersThresholds = [1.01f] },
                        PointsPerAnswer = 10,
                        PointsPerTile = 2,
                        MaxPowerupUses = 1,
                        PropagadorDaCifra = new() { QtdParaPropagar = [1, 2, 3], TiersThresholds = [10, 20] },
                        PropagadorPorInatividade = new() { QtdParaPropagar = [2], TiersThresholds = [] },
                    },
                },
            }
        )
            .Match.ToDomain(
                found,
                [.. found.PlayersInfos.Select(infos => new PuzzleMultiplayerMatchPlayer(infos))],
                player,
                new PlayerPuzzleConfig()
            );

    /// <summary>The board as a player reads it, with locked letters in capitals.</summary>
    static string Board(IPuzzleMultiplayerMatch match) => string.Join(' ', match.Puzzle.Cifras.Select(Letters));

    /// <summary>
    /// Typed letters are lowered here, so a difference in locking shows up even where the letters
    /// are equal.
    /// </summary>
    static string Letters(ICifraMultiplayer clue) =>
        string.Concat(
            clue.Slots.Select(slot =>
                slot.Empty() ? "_"
                : slot.Validado ? slot.LetraPreenchida
                : slot.LetraPreenchida.ToLowerInvariant()
            )
        );

    /// <summary>
    /// Writes the payload as text and parses it as the same type, so whatever the format doesn't
    /// carry is lost, as it would be between two devices.
    /// </summary>
    static T Sent<T>(T payload) => Qson.ParseThenFromQson<T>(Qson.FromObjectThenUnparse(payload, false))!;
}

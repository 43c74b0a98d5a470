/*
 * Sets up a playable puzzle board without the rest of the game, for tests to tap, type and drag
 * on. The constructor builds a puzzle, shows a bare screen, makes the board on it and passes
 * itself in as both scene and services, so the board's calls come back here. Calls worth checking
 * are written to Told, purchases go against Purse, and several others do nothing. Seen, Cursor and
 * Clue read the state back from the live controllers. Input blocking is real: a token from
 * BlockInput must come back exactly once through UnblockInput, which may then run the waiting
 * actions.
 */
namespace Quorvel.Pelliwick.Tests.Puzzle;

using System.Text.Json;
using Quorvel.Pelliwick.Controller.Keyboard;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Qson;
using Device = Quorvel.Pelliwick.Domain.Device;
using Player = Quorvel.Engine.Player;

/// <summary>A board on a stage, with a screen and records around it that only write down what they are told.</summary>
sealed class PlayedBoard : IPuzzleScene, IPuzzleServices, IPowerupServices, IDisposable
{
    /// <summary>
    /// True when the constructor was given no player and made one. A player that was passed in
    /// stays with its caller, and Dispose leaves it running.
    /// </summary>
    readonly bool ownsPlayer;
    /// <summary>
    /// Actions put off by DoActionWhenUnblocked, run in the order in which they came.
    /// </summary>
    readonly Queue<Action> waiting = new();
    /// <summary>
    /// Tokens that are out at the moment. The blocker is asked about a token only after it was
    /// found here.
    /// </summary>
    readonly HashSet<Guid> tokens = [];
    readonly InputBlockerController blocker = new InputBlockerController()
        .On("Blocker", Place.Fill)
        .Holding(new TouchArea().On("Area", Place.Fill))
        .Hidden();

    /// <param name="propagated">How many letters each letter of a right answer gives away.</param>
    /// <param name="solved">Every answer is there from the start.</param>
    public PlayedBoard(
        string main,
        string[] answers,
        int propagated = 0,
        string locale = "en",
        bool replay = false,
        bool solved = false,
        Device? settings = null,
        PowerupType locked = PowerupType.UNKNOWN,
        Player? player = null,
        IPowerupServices? powerups = null
    )
    {
        (Player, Powerups, ownsPlayer) = (player ?? new(), powerups ?? this, player is null);
        (Locale, Settings, Propagated, Locked) = (locale, settings ?? new(), propagated, locked);
        var puzzle = Make(main, answers, locale);
        // The letters are revealed in the puzzle before the board gets it, so the board is set up
        // on a puzzle that is already full.
        if (solved)
            foreach (var slot in puzzle.Cifras.SelectMany(static cifra => cifra.Slots))
                slot.Revelar(false);
        // The screen has to be shown first, because the lines below look it up by its name.
        Player.Show(new Element("Screen", Place.Fill));
        Board = Player.Find("Screen").Make(PuzzleTemplates.Board);
        Player.Find("Screen").Add(PuzzleAssistantHolder);
        Player.Find("Screen").Add(blocker);
        Board.SetupMapPuzzle(puzzle, new Mundo { Numero = 2 }, 0, 0, this, this, replay);
        Board.SetupScrollIsNeeded();
        Player.Step();
    }

    public Player Player { get; }

    public PuzzleController Board { get; }

    /// <summary>What the board told, in order.</summary>
    public List<string> Told { get; } = [];

    public Device Settings { get; }

    public string Locale { get; }

    public int Propagated { get; }

    public PowerupType Locked { get; }

    /// <summary>The board as the player sees it: a word a row, given letters in capitals.</summary>
    public string Seen =>
        string.Join(
            ' ',
            Board.CifraControllers.Select(row =>
                string.Concat(
                    row.SlotsControllers.Select(cell =>
                        cell.Letter.Text is "" ? "_"
                        : cell.Letter.Colour == Controller.UI.Colour.LetterRight ? cell.Letter.Text
                        : cell.Letter.Text.ToLowerInvariant()
                    )
                )
            )
        );

    /// <summary>Row and cell of the cursor that is seen.</summary>
    public string Cursor =>
        string.Join(
            ' ',
            Board
                .CifraControllers.SelectMany((row, y) => row.SlotsControllers.Select((cell, x) => (cell, x, y)))
                .Where(static one => one.cell.Cursor.Active)
                .Select(static one => $"{one.y}.{one.x}")
        );

    public string Clue => Board.CifraHintText!.Text;

    public bool IsInputBlocked => blocker.IsInputBlocked;

    public static Puzzle Make(string main, string[] answers, string locale = "en") =>
        new(
            JsonText
                .Read(
                    JsonSerializer.Serialize(
                        new PuzzleModel
                        {
                            Id = Guid.NewGuid(),
                            Resposta = main,
                            RespostaNormalizada = main,
                            Track = "",
                            Cifras =
                            [
                                .. answers.Select(
                                    (answer, i) =>
                                        new CifraModel
                                        {
                                            Cifra = new(i + 1, 0, 0, new byte[8]),
                                            Dica = $"clue to {answer}",
                                            Resposta = answer,
                                            RespostaNormalizada = answer,
                                            IndiceDaRespostaPrincipal = i < main.Length ? answer.IndexOf(main[i]) : -1,
                                        }
                                ),
                            ],
                        }
                    )
                )
                .AsObject(),
            locale
        );

    /// <summary>
    /// Rows and cells count from zero, as they do in Cursor, so Cell(1, 3) is the cell that Cursor
    /// calls 1.3.
    /// </summary>
    public SlotController Cell(int row, int cell) => Board.CifraControllers[row].SlotsControllers[cell];

    public void Tap(int row, int cell) => Player.Tap(Cell(row, cell));

    /// <summary>Presses the keys on the screen; one that is dropped is no fault.</summary>
    public void Type(string letters)
    {
        foreach (var letter in letters)
            Player.Tap(Key(letter).Element.WorldCentre);
    }

    /// <summary>
    /// The sign '&lt;' stands for the backspace key, so Type("AB&lt;") presses A, B and then
    /// backspace. A character without a key on this keyboard makes First throw.
    /// </summary>
    public KeyboardKeyController Key(char letter) =>
        Board.Keyboard.KeyboardKeysControllers.First(key =>
            letter == '<' ? key.KeyType == KeyType.BACKSPACE : key.CompareString(letter.ToString())
        );

    public void Dispose()
    {
        if (ownsPlayer)
            Player.Dispose();
    }

    public Guid BlockInput()
    {
        var token = blocker.BlockInput();
        tokens.Add(token);
        return token;
    }

    public void UnblockInput(Guid token)
    {
        // Remove is false for a token that came back earlier or was not given out here. Throwing
        // makes a test fail when the board releases its block twice.
        if (!tokens.Remove(token))
            throw new InvalidOperationException("the token has come back before");
        // The waiting actions stay in the queue until the blocker answers true.
        if (!blocker.UnblockInput(token))
            return;
        // The queue is read anew each time round, so an action that one of these adds runs in the
        // same loop.
        while (waiting.TryDequeue(out var action))
            action();
    }

    /// <summary>
    /// Runs nothing itself, even when input is free at that moment. The action waits for the next
    /// UnblockInput that gets as far as the queue.
    /// </summary>
    public void DoActionWhenUnblocked(Action action) => waiting.Enqueue(action);

    public void OnPuzzleAnswered() => Told.Add("answered");

    public void ShowModalPuzzleComplete() => Told.Add("complete");

    /// <summary>
    /// Restarts at once instead of asking, and leaves no entry in Told.
    /// </summary>
    public void ShowRestartModal() => Board.ResetarPuzzle();

    public void OnContinueClick() => Told.Add("continue");

    public ILanguage GetPlayerLanguage() => BuiltInLanguages.AsPlayerLanguage(Locale);

    public Device GetDevice() => Settings;

    /// <summary>
    /// A table of one row with one number, so the amount of propagation is the one the test passed
    /// to the constructor.
    /// </summary>
    public TestePropagacao GetTestePropagacao() =>
        new()
        {
            Proporcoes =
            [
                [Propagated],
            ],
        };

    public bool KoreanShouldPropagateConsonantOnly() => false;

    public bool HasTypoValidation() => true;

    public IPowerupServices Powerups { get; }

    /// <summary>
    /// The tests count on these prices: 100 coins less a word at 90 leave 10, 60 coins pay for
    /// exactly one rain or anagram, and 24 are one short of the cheapest, the letter at 25. The
    /// rain's 5 is also the number of letters that the tests expect from it.
    /// </summary>
    public PowerupsConfig Config { get; } =
        new()
        {
            RevealLetterConfig = new() { PowerupType = PowerupType.REVEAL_LETTER, Preco = 25 },
            RevealWordConfig = new() { PowerupType = PowerupType.REVEAL_WORD, Preco = 90 },
            AnagramConfig = new() { PowerupType = PowerupType.ANAGRAM, Preco = 60 },
            LetterRainConfig = new()
            {
                PowerupType = PowerupType.LETTERS_RAIN,
                Preco = 60,
                QuantidadeLetrasReveladasInicio = 5,
                QuantidadeMaximaDeLetrasReveladasParaRevelarUmaCifra = 5,
                ArrayRevelacaoPrimeiraLetra = [1],
            },
        };

    /// <summary>
    /// The player's coins and power-ups, which tests fill before they use a power-up. It is the
    /// game's player, not the engine's one in Player.
    /// </summary>
    public Domain.Player Purse { get; } = new();

    public Element PuzzleAssistantHolder { get; } = new("Assistants", Place.Fill);

    public void Save(Puzzle puzzle) { }

    public void Vitoria(PuzzleController board) => Told.Add("victory");

    /// <summary>
    /// Names the clue by its answer, since the ids are new in each run. An id that is not in the
    /// puzzle ends in an exception.
    /// </summary>
    public void TrackClue(ClueStep step, PuzzleController board, Guid from) =>
        Told.Add($"{step} from {board.Puzzle.Cifras.Find(cifra => cifra.Id == from)!.Resposta}");

    public void TrackAnagramSuccess() => Told.Add("anagram");

    public void TrackFirstPuzzle(int correctWords) => Told.Add($"{correctWords} words");

    public void UpdateMenuTop() { }

    public void ShowOutOfCoins() => Told.Add("out of coins");

    public PowerupsConfig GetConfig() => Config;

    public int GetPowerupAmount(PowerupType type) => Purse.GetPowerupAmount(type);

    public bool CanUsePowerup(PowerupConfig config) => Purse.CanUsePowerup(config);

    /// <summary>
    /// Locked is UNKNOWN unless the test names a type, so none of the four power-ups in Config is
    /// locked by default.
    /// </summary>
    public bool IsBlocked(PowerupType type) => type == Locked;

    /// <summary>
    /// A fixed number, which the test of the locked power-up looks for in the tooltip.
    /// </summary>
    public int PuzzlesLeftToUnlock(PowerupConfig config) => 7;

    public bool KnowsPowerups() => false;

    /// <summary>
    /// Charges the purse on the spot. The tests see a stored REVEAL_LETTER go from 2 to 1, and
    /// coins go down by the price where no power-up was put in the purse.
    /// </summary>
    public void Consume(Puzzle puzzle, PowerupType type, Action answered) => Purse.AjustarSaldo(Config.GetConfig(type));

    public void CountUse(PuzzleController board, PowerupConfig config) => Told.Add($"{config.PowerupType}");

    /// <summary>
    /// Leaves no trace in Told, like the other empty methods here. An entry would break the tests
    /// that compare the whole list.
    /// </summary>
    public void TrackUse(PuzzleController board, PowerupConfig config, Cifra? cifra, int revealed) { }

    public void TrackRevealedLetter(PuzzleController board, Slot slot) { }

    public void TrackPress(PuzzleController board, PowerupType type) { }

    public void TrackBlocked(PowerupType type) => Told.Add("blocked");

    public void TrackNoTokens(PowerupType type) { }

    public void TrackMissedClick(PuzzleController board, PowerupType type) { }

    public void CompleteTour(PowerupType type) { }
}

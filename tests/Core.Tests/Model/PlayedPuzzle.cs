/*
 * Plays a puzzle without a screen and writes down, in order, what the board reports. The
 * constructor hooks one object up as controller of the puzzle, its clues and their slots, then
 * selects the first empty clue. A test builds a board with Make or Read, types letters, and checks
 * the report through Told, Board, Cursor and the results of the last letter. Told empties the log,
 * so each call covers just what happened since the call before.
 */
namespace Quorvel.Pelliwick.Tests.Model;

using Quorvel.Pelliwick.Domain.Interface.PuzzleOperationResult;
using Quorvel.Qson;

/// <summary>A screen that only writes down what its board tells it.</summary>
sealed class PlayedPuzzle : IPuzzleController, ICifraController, ISlotController
{
    /// <summary>
    /// The one amount is zero, so a solved clue hands no letters to the others unless a test passes
    /// its own amounts.
    /// </summary>
    public static readonly TestePropagacao NoPropagation = new()
    {
        Proporcoes =
        [
            [0],
        ],
    };

    /// <summary>
    /// Clues and slots get their controller before the puzzle is initialised and a clue is
    /// selected. The log is cleared last, so redraws and selections of the setup never show up in a
    /// test.
    /// </summary>
    public PlayedPuzzle(
        Puzzle puzzle,
        TestePropagacao? propagation = null,
        PuzzleLanguage language = PuzzleLanguage.DEFAULT,
        bool consonants = false,
        bool skip = true,
        bool erase = true,
        bool first = false,
        bool typos = false
    )
    {
        Puzzle = puzzle;
        foreach (var cifra in puzzle.Cifras)
        {
            cifra.Init(this, puzzle);
            foreach (var slot in cifra.Slots)
                slot.Init(this, cifra);
        }
        puzzle.Init(this, propagation ?? NoPropagation, language, consonants, skip, erase, first, typos);
        puzzle.SelecionarPrimeiraCifraVazia(true);
        Log.Clear();
    }

    public Puzzle Puzzle { get; }

    /// <summary>What the board told, redraws in a row as one.</summary>
    public List<string> Log { get; } = [];

    /// <summary>
    /// Null until the first letter is reported; each later report overwrites both results and the
    /// propagated list.
    /// </summary>
    public IValidarCifraResult? Clue { get; private set; }
    public IValidarCifraResult? Main { get; private set; }
    public List<SlotParaPropagar> Propagated { get; private set; } = [];

    /// <summary>
    /// Both indices count from zero, as in "2.0". A selected clue without a selected slot gives
    /// "2.", and no selected clue gives "none".
    /// </summary>
    public string Cursor => Puzzle.CifraSelecionada is { } cifra ? $"{cifra.Indice}.{cifra.SlotSelecionado?.Indice}" : "none";

    /// <summary>The board as a player reads it: a line a clue, locked letters in capitals.</summary>
    public string Board =>
        string.Join(
            ' ',
            Puzzle.Cifras.Select(cifra =>
                string.Concat(
                    cifra.Slots.Select(slot =>
                        slot.IsEmpty() ? "_"
                        : slot.Validado ? slot.LetraPreenchida.ToUpperInvariant()
                        : slot.LetraPreenchida.ToLowerInvariant()
                    )
                )
            )
        );

    /// <summary>A puzzle as the server sends it. Each clue gives the main answer the first of its letters that fits.</summary>
    public static string Json(string main, params string[] answers)
    {
        // Answer i serves letter i of the main answer: for STAR, TREE gets index 0 for its T and
        // LAMP index 1 for its A. The index is -1 for clues beyond the length of the main answer,
        // so an empty main answer links none.
        var clues = answers.Select(
            (answer, i) =>
                new Dictionary<string, object?>
                {
                    ["Cifra"] = new Guid(i + 1, 0, 0, new byte[8]).ToString(),
                    ["Dica"] = "clue to " + answer,
                    ["Resposta"] = answer,
                    ["RespostaNormalizada"] = answer,
                    ["IndiceDaRespostaPrincipal"] = i < main.Length ? answer.IndexOf(main[i]) : -1,
                    ["NeedsRating"] = false,
                }
        );
        return JsonText.Write(
            new Dictionary<string, object?>
            {
                ["Id"] = "00000000-0000-0000-0000-00000000000a",
                ["Language"] = "00000000-0000-0000-0000-00000000000b",
                ["Resposta"] = main,
                ["RespostaNormalizada"] = main,
                ["Versao"] = 3,
                ["Track"] = "easy",
                ["Cifras"] = clues.ToList(),
            }
        );
    }

    public static Puzzle Read(string json, string locale = "en") => new(JsonText.Read(json).AsObject(), locale);

    public static Puzzle Make(string main, params string[] answers) => Read(Json(main, answers));

    public void Type(string letters)
    {
        // A '<' stands for backspace, which the board takes as an empty string.
        foreach (var letter in letters)
            Puzzle.Preencher(letter == '<' ? "" : letter.ToString(), true);
    }

    /// <summary>What the board told since the last question.</summary>
    public string[] Told()
    {
        // Copied before clearing, as the caller would otherwise lose the entries.
        string[] told = [.. Log];
        Log.Clear();
        return told;
    }

    void IPuzzleController.AplicarPreenchimentoPosValidacao(
        Guid idCifra,
        int indiceCifra,
        int indiceSlot,
        IValidarCifraResult estadoDaRepostaDaCifra,
        IValidarCifraResult estadoDaRepostaPrincipal,
        List<SlotParaPropagar> slotsParaPropagar,
        bool vitoria,
        int indiceCifraSelecionada,
        int indiceSlotSelecionado,
        bool cifraAnagramada
    )
    {
        (Clue, Main, Propagated) = (estadoDaRepostaDaCifra, estadoDaRepostaPrincipal, slotsParaPropagar);
        // Anagram and win are added only when true, so an ordinary letter gives a line without
        // them.
        Log.Add(
            $"letter at {indiceCifra}.{indiceSlot}: {Clue.EstadoDaResposta}, {Main.EstadoDaResposta}{(cifraAnagramada ? ", anagram" : "")}"
                + $"{(vitoria ? ", won" : "")}; cursor at {indiceCifraSelecionada}.{indiceSlotSelecionado}"
        );
    }

    void IPuzzleController.AplicarPreenchimentoFalho() => Log.Add("nothing typed");

    void IPuzzleController.AplicarPreenchimentoBackspace() => Log.Add("erased");

    void IPuzzleController.Vitoria() => Log.Add("victory");

    void IPuzzleController.Save() => Log.Add("save");

    void IPuzzleController.CifraSelecionadaWasUpdated() => Log.Add("clue selected");

    void ICifraController.UpdateUI() => Redraw();

    void ISlotController.UpdateUI() => Redraw();

    void Redraw()
    {
        // Only neighbouring redraws merge, so tests don't depend on how many slots refresh at
        // once, yet still see a redraw on either side of another event.
        if (Log.LastOrDefault() != "redraw")
            Log.Add("redraw");
    }
}

/*
 * Holds a puzzle's data, settings and progress, which the selection, typing and validation code
 * share. A puzzle is built from a record or by setting its properties, and then Init must run
 * before play: it supplies the controller and collects the cells by letter and for the main
 * answer. Properties marked JsonIgnore are not stored, so Init or play has to set them again after
 * loading.
 */
namespace Quorvel.Pelliwick.Domain;

using System.Text.Json.Serialization;

/// <summary>A classic puzzle. One cell of each clue belongs to the hidden main answer.</summary>
public sealed partial class Puzzle : IPuzzle
{
    public const int MIN_BUCKET = 0;
    /// <summary>
    /// Exclusive, as Random.Next takes it: buckets run from 0 to 9999.
    /// </summary>
    public const int MAX_BUCKET = 10000;

    public Puzzle() => GenerateRandomBucket();

    public Puzzle(Dictionary<string, object?> json, string languageLocale)
        : this()
    {
        // The indexer throws when a key is missing; a null text for Resposta or Track becomes an
        // empty string.
        Id = json["Id"].AsGuid();
        Language = json["Language"].AsGuid();
        Resposta = json["Resposta"].AsString() ?? "";
        RespostaNormalizada = json["RespostaNormalizada"].AsText().ToUpperIn(languageLocale);
        Versao = json["Versao"].AsInt();
        Track = json["Track"].AsString() ?? "";
        var indice = 0;
        // The counter gives each clue its index. Selection looks clues up as Cifras[cifra.Indice],
        // so index and list position must stay equal.
        Cifras = json["Cifras"].AsRecords(clue => new Cifra(clue, indice++, languageLocale));
    }

    public static Random Rand => Random.Shared;

    public Guid Id { get; set; }
    public Guid Language { get; set; }
    public string Resposta { get; set; } = "";
    public string RespostaNormalizada { get; set; } = "";
    public int Versao { get; set; }
    public string Track { get; set; } = "";
    public List<Cifra> Cifras { get; set; } = [];
    public int RandomBucket { get; set; }

    /// <summary>
    /// Null until Init; selecting, judging and saving call it without a check.
    /// </summary>
    [JsonIgnore]
    public IPuzzleController PuzzleController { get; private set; } = null!;

    [JsonIgnore]
    public TestePropagacao TestePropagacao { get; private set; } = null!;

    [JsonIgnore]
    public PuzzleLanguage PuzzleLanguage { get; private set; }

    /// <summary>A Korean answer gives others its consonants, not whole syllables.</summary>
    [JsonIgnore]
    public bool KoreanConsonantOnlyPropagation { get; private set; }

    [JsonIgnore]
    public bool SkipFilledSlots { get; private set; } = true;

    [JsonIgnore]
    public bool EraseWrongWord { get; private set; } = true;

    [JsonIgnore]
    public bool SelectFirstSlot { get; private set; }

    [JsonIgnore]
    public bool ValidateTypos { get; private set; }

    /// <summary>
    /// Holds at most one cell per clue, in clue order, which is the order the main answer is read
    /// in.
    /// </summary>
    [JsonIgnore]
    public List<Slot> SlotsDaRespostaPrincipal { get; } = [];

    /// <summary>The cells that can give each other letters, by what they have in common.</summary>
    [JsonIgnore]
    public Dictionary<string, List<Slot>> SlotsPorLetra { get; } = [];

    /// <summary>
    /// Also true for an empty list, as before Init.
    /// </summary>
    [JsonIgnore]
    public bool RespostaPrincipalValidada => SlotsDaRespostaPrincipal.TrueForAll(slot => slot.Validado);

    /// <summary>
    /// Counts whole clues: 3 correct out of 12 give 0.25. The cast keeps the division from being an
    /// integer one.
    /// </summary>
    [JsonIgnore]
    public float Progress => (float)Cifras.Count(cifra => cifra.Correto) / Cifras.Count;

    [JsonIgnore]
    public float ProgressSlotBased => (float)AllSlots.Count(slot => slot.Validado) / AllSlots.Count();

    /// <summary>
    /// Measured on the first clue alone, so there must be at least one.
    /// </summary>
    [JsonIgnore]
    public int Width => Cifras[0].Slots.Count;

    [JsonIgnore]
    public int Height => Cifras.Count;

    IEnumerable<Slot> AllSlots => Cifras.SelectMany(cifra => cifra.Slots);

    public void GenerateRandomBucket() => RandomBucket = Rand.Next(MIN_BUCKET, MAX_BUCKET);

    /// <summary>
    /// Call it once per instance, since it appends to SlotsDaRespostaPrincipal and SlotsPorLetra
    /// without clearing them.
    /// </summary>
    public void Init(
        IPuzzleController puzzleController,
        TestePropagacao testePropagacao,
        PuzzleLanguage puzzleLanguage,
        bool koreanConsonantOnlyPropagation,
        bool skipFilledSlots,
        bool eraseWrongWord,
        bool selectFirstSlot,
        bool validateTypos
    )
    {
        // Checked before anything is assigned, so a refused language leaves the puzzle unchanged.
        if (puzzleLanguage == PuzzleLanguage.UNKNOWN)
            throw new ArgumentException("Puzzle language must be valid!");
        PuzzleController = puzzleController;
        TestePropagacao = testePropagacao;
        PuzzleLanguage = puzzleLanguage;
        KoreanConsonantOnlyPropagation = koreanConsonantOnlyPropagation;
        UpdateSettings(skipFilledSlots, eraseWrongWord, selectFirstSlot, validateTypos);
        UltimoSlotComDedo = UltimaCifraComDedo = -1;
        foreach (var cifra in Cifras)
        {
            foreach (var slot in cifra.Slots)
            {
                // Cells with the same key share one list, made when the first of them is met.
                if (!SlotsPorLetra.TryGetValue(LetterKey(slot), out var slots))
                    SlotsPorLetra[LetterKey(slot)] = slots = [];
                slots.Add(slot);
            }
            // -1 marks a clue without a cell in the main answer.
            if (cifra.IndiceDaRespostaPrincipal != -1)
                SlotsDaRespostaPrincipal.Add(cifra.Slots[cifra.IndiceDaRespostaPrincipal]);
        }
    }

    /// <summary>
    /// Takes effect from the next move or judgement; letters already placed are not looked at
    /// again.
    /// </summary>
    public void UpdateSettings(bool skipFilledSlots, bool eraseWrongWord, bool selectFirstSlot, bool validateTypos)
    {
        SkipFilledSlots = skipFilledSlots;
        EraseWrongWord = eraseWrongWord;
        SelectFirstSlot = selectFirstSlot;
        ValidateTypos = validateTypos;
    }

    public bool IsCorrect() => Cifras.TrueForAll(cifra => cifra.Correto);

    public bool IsComplete() => IsCorrect();

    /// <summary>The player has not begun.</summary>
    public bool EmBranco() => !Cifras.Exists(cifra => cifra.Anagramed) && !AllSlots.Any(slot => slot.Preenchido());

    /// <summary>
    /// Locks each cell with its right letter, but does not judge, announce a victory or save.
    /// </summary>
    public void PreencherTudo()
    {
        foreach (var slot in AllSlots)
            slot.Revelar(true);
    }

    public void Resetar()
    {
        RespostaPrincipalCorreta = false;
        // Cleared before the cursor is placed, so that play starts again inside a clue and not
        // along the main answer.
        RespostaPrincipalSelecionada = false;
        foreach (var cifra in Cifras)
            cifra.Resetar();
        SelecionarPrimeiraCifraVazia(true);
        Save();
    }

    public void Save() => PuzzleController.Save();
}

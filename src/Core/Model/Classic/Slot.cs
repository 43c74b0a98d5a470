/*
 * Keeps one cell's letters, lock, hint and highlight, and asks its controller to redraw when they
 * change. Methods that change the cell take an update flag and end in Refresh, so a caller can
 * alter many cells without drawing each time. Validado is the central rule: once it is set,
 * Preencher and Apagar leave the letter alone, and only Resetar opens the cell again.
 */
namespace Quorvel.Pelliwick.Domain;

using System.Text.Json.Serialization;

/// <summary>A cell of a clue's answer.</summary>
public sealed class Slot : ILetterCell
{
    const int FirstSyllable = 0xAC00;
    /// <summary>
    /// Unicode orders Hangul syllables by first consonant, 588 for each.
    /// </summary>
    const int SyllablesOfAConsonant = 588;
    /// <summary>
    /// The order must follow Unicode's, because the position is computed from the syllable's code.
    /// </summary>
    const string Consonants = "ㄱㄲㄴㄷㄸㄹㅁㅂㅃㅅㅆㅇㅈㅉㅊㅋㅌㅍㅎ";

    public Slot() { }

    public Slot(string letraCorreta, bool respostaPrincipal, int indice, string languageLocale)
    {
        LetraCorreta = letraCorreta.ToUpperIn(languageLocale);
        RespostaPrincipal = respostaPrincipal;
        Indice = indice;
        // char.Parse accepts exactly one character, so a Korean cell must hold a single syllable.
        // In other languages the consonant stays empty.
        if (languageLocale.ToLowerInvariant() == "ko")
            CoreanoConsoante = GetKoreanConsonant(char.Parse(LetraCorreta)) ?? "";
    }

    public string LetraCorreta { get; set; } = "";
    public string LetraPreenchida { get; set; } = "";

    /// <summary>The cell belongs to the main answer.</summary>
    public bool RespostaPrincipal { get; set; }

    /// <summary>Locked with its right letter.</summary>
    public bool Validado { get; set; }

    public bool Anagramed { get; set; }
    public int Indice { get; set; }

    /// <summary>The first consonant of a Korean syllable was given as a hint.</summary>
    public bool CoreanoPreenchido { get; set; }

    public string CoreanoConsoante { get; set; } = "";

    [JsonIgnore]
    public ISlotController? SlotController { get; private set; }

    [JsonIgnore]
    public Cifra Cifra { get; private set; } = null!;

    [JsonIgnore]
    public bool Destacado { get; private set; }

    [JsonIgnore]
    public bool Selecionado { get; private set; }

    // Raised only while the cell draws itself under a power-up.
    [JsonIgnore]
    public bool RevealLetter { get; private set; }

    [JsonIgnore]
    public bool Rain { get; private set; }

    [JsonIgnore]
    public bool AnagramHovering { get; private set; }

    [JsonIgnore]
    public bool RevealWord { get; private set; }

    /// <summary>The consonant that a Korean syllable begins with; null beyond the last syllable.</summary>
    public static string? GetKoreanConsonant(int syllable)
    {
        // For 나, 45208 - 44032 = 1176, and 1176 / 588 = 2, which is ㄴ. Codes below the first
        // syllable are raised to 0 and give ㄱ; from 55204 on the index reaches 19 and the result
        // is null.
        var consonant = int.Max(syllable - FirstSyllable, 0) / SyllablesOfAConsonant;
        return consonant < Consonants.Length ? Consonants[consonant].ToString() : null;
    }

    public void Init(ISlotController slotController, Cifra cifra)
    {
        // Set before the first drawing, so the controller can already reach the clue.
        Cifra = cifra;
        SlotController = slotController;
        slotController.UpdateUI();
    }

    /// <summary>A hint alone does not fill a cell.</summary>
    public bool Preenchido() => !IsEmpty() && LetraPreenchida != CoreanoConsoante;

    public bool IsEmpty() => string.IsNullOrEmpty(LetraPreenchida);

    /// <summary>
    /// Ignores case, and does not require the cell to be locked.
    /// </summary>
    public bool IsCorrect() => LetraPreenchida.ToUpperCurrentLanguage() == LetraCorreta.ToUpperCurrentLanguage();

    public void Preencher(string letter, bool update)
    {
        if (Validado)
            return;
        LetraPreenchida = letter;
        Refresh(update);
    }

    /// <summary>True when there was a letter to erase.</summary>
    public bool Apagar(bool update)
    {
        if (Validado)
            return false;
        // Must be read before the letter is replaced. A cell with only a hint returns false, which
        // lets backspace go on to the previous cell.
        var erased = Preenchido();
        // A hint that was given survives erasing.
        LetraPreenchida = CoreanoPreenchido ? CoreanoConsoante : "";
        Refresh(update);
        return erased;
    }

    public void Revelar(bool update)
    {
        // The letter goes in before the lock, because Preencher refuses a locked cell. The second
        // Refresh draws the locked state.
        Preencher(LetraCorreta, update);
        Validado = true;
        Refresh(update);
    }

    /// <summary>
    /// The hint replaces a typed letter, unless the cell is locked.
    /// </summary>
    public void RevelarConsoanteCoreana(bool update)
    {
        Preencher(CoreanoConsoante, update);
        CoreanoPreenchido = true;
        Refresh(update);
    }

    public void Selecionar(bool update) => Highlight(true, true, update);

    public void Destacar(bool update) => Highlight(true, false, update);

    public void Normalizar(bool update) => Highlight(false, false, update);

    public void SetAnagramed(bool value, bool update)
    {
        Anagramed = value;
        Refresh(update);
    }

    /// <summary>
    /// The flag is up only during Refresh, so the controller has to read it inside UpdateUI. Locked
    /// cells are skipped, as their letter is already known.
    /// </summary>
    public void RevealLetterHover(bool update)
    {
        if (Validado)
            return;
        RevealLetter = true;
        Refresh(update);
        RevealLetter = false;
    }

    public void RainHover(bool update)
    {
        Rain = true;
        Refresh(update);
        Rain = false;
    }

    public void AnagramHover(bool update)
    {
        AnagramHovering = true;
        Refresh(update);
        AnagramHovering = false;
    }

    public void RevealWordHover(bool update)
    {
        RevealWord = true;
        Refresh(update);
        RevealWord = false;
    }

    public void Resetar()
    {
        // Written directly, since Apagar would refuse a locked cell and would put a hint back.
        LetraPreenchida = "";
        Validado = Anagramed = CoreanoPreenchido = false;
        Normalizar(true);
    }

    /// <summary>
    /// Selected implies highlighted: the callers use only both, highlight alone, or neither.
    /// </summary>
    void Highlight(bool destacado, bool selecionado, bool update)
    {
        Destacado = destacado;
        Selecionado = selecionado;
        Refresh(update);
    }

    void Refresh(bool update)
    {
        // Without a controller, as before Init, the change is kept but not drawn.
        if (update)
            SlotController?.UpdateUI();
    }
}

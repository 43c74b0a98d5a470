/*
 * Builds a clue from parsed JSON with one cell per character of the normalized answer, and passes
 * operations on the whole answer to those cells. Slots and SlotSelecionado are the state that
 * filling, selecting and judging share. Init ties the clue to its board and screen; until then
 * judging uses defaults and refreshing does nothing. A cell must be selected before Preencher or
 * Apagar is called.
 */
namespace Quorvel.Pelliwick.Domain;

using System.Text.Json.Serialization;
using Quorvel.DataMapper.Interface;

/// <summary>A clue with the cells of its answer.</summary>
public sealed partial class Cifra : ICifra, IAggregate
{
    /// <summary>
    /// Filled on the first read of SlotsPrincipais and not renewed, so Slots must be complete by
    /// then.
    /// </summary>
    List<Slot>? slotsPrincipais;

    public Cifra() { }

    public Cifra(Dictionary<string, object?> json, int indice, string languageLocale)
    {
        Id = json["Cifra"].AsGuid();
        Dica = json["Dica"].AsString() ?? "";
        Resposta = json["Resposta"].AsString() ?? "";
        // Raised by the rules of the clue's language, not the player's: "ilk" becomes "İLK" for
        // "tr" and "ILK" otherwise.
        RespostaNormalizada = json["RespostaNormalizada"].AsText().ToUpperIn(languageLocale);
        IndiceDaRespostaPrincipal = json["IndiceDaRespostaPrincipal"].AsInt();
        NeedsRating = json["NeedsRating"].AsBoolean();
        Indice = indice;
        // An answer of five letters allows -1 to 4; an empty one allows only -1.
        if (IndiceDaRespostaPrincipal < -1 || IndiceDaRespostaPrincipal >= Length)
            throw new FormatException("IndiceDaRespostaPrincipal lies outside RespostaNormalizada");
        for (var i = 0; i < Length; i++)
            Slots.Add(new(RespostaNormalizada[i].ToString(), i == IndiceDaRespostaPrincipal, i, languageLocale));
    }

    public Guid Id { get; set; }
    public string Dica { get; set; } = "";
    public string Resposta { get; set; } = "";
    public string RespostaNormalizada { get; set; } = "";

    /// <summary>The cell that belongs to the main answer; -1 for none.</summary>
    public int IndiceDaRespostaPrincipal { get; set; }

    public int Indice { get; set; }

    /// <summary>The player may be asked what the clue is worth.</summary>
    public bool NeedsRating { get; set; }

    public bool Anagramed { get; set; }
    public List<Slot> Slots { get; set; } = [];

    [JsonIgnore]
    public ICifraController? CifraController { get; private set; }

    /// <summary>
    /// Kept out of the JSON as a link of the running game, which Init has to set again after
    /// loading.
    /// </summary>
    [JsonIgnore]
    public Puzzle? Puzzle { get; private set; }

    [JsonIgnore]
    public Slot? SlotSelecionado { get; private set; }

    [JsonIgnore]
    public List<Slot> SlotsPrincipais => slotsPrincipais ??= Slots.FindAll(slot => slot.RespostaPrincipal);

    [JsonIgnore]
    public int Length => RespostaNormalizada.Length;

    /// <summary>
    /// Judged anew on each read from the letters, so a clue can be right before its cells are
    /// locked.
    /// </summary>
    [JsonIgnore]
    public bool Correto => ChecarEstadoDaResposta().EstadoDaResposta == EstadoDaResposta.Correta;

    public void Init(ICifraController cifraController, Puzzle puzzle)
    {
        CifraController = cifraController;
        Puzzle = puzzle;
    }

    public int QuantidadeDeSlotsVazios() => Slots.Count(slot => slot.IsEmpty());

    /// <summary>
    /// Throws when no cell is selected, as after Normalizar.
    /// </summary>
    public void Preencher(string letra) => SlotSelecionado!.Preencher(letra, true);

    public bool Apagar() => SlotSelecionado!.Apagar(true);

    public void RevelarResposta(bool update)
    {
        // The flag is held by the clue and by each cell, so both are cleared together.
        Anagramed = false;
        foreach (var slot in Slots)
        {
            slot.Revelar(update);
            slot.Anagramed = false;
        }
    }

    /// <summary>
    /// Clears letters but keeps the selection and the clue's anagram flag.
    /// </summary>
    public void ApagarResposta()
    {
        foreach (var slot in Slots)
            slot.Apagar(false);
    }

    public void Resetar()
    {
        Anagramed = false;
        foreach (var slot in Slots)
            slot.Resetar();
    }

    public void UsarPowerupAnagram()
    {
        Anagramed = true;
        foreach (var slot in Slots)
            slot.SetAnagramed(true, false);
    }

    public void RemoverAnagrama()
    {
        Anagramed = false;
        foreach (var slot in Slots)
            slot.SetAnagramed(false, true);
    }

    /// <summary>
    /// Callers pass false to change several things without redrawing the screen in between.
    /// </summary>
    void Refresh(bool update)
    {
        if (update)
            CifraController?.UpdateUI();
    }
}

/*
 * Carries a puzzle and its clues as plain settable data without any checks. Texts and the clue
 * list may be null, so readers must allow for that.
 */
namespace Quorvel.Pelliwick.Service.Model;

/// <summary>A classic puzzle as it travels.</summary>
public sealed class PuzzleModel
{
    public Guid Id { get; set; }
    public Guid Language { get; set; }
    public string? Resposta { get; set; }
    public string? RespostaNormalizada { get; set; }
    public List<CifraModel>? Cifras { get; set; }
    public int Versao { get; set; }
    public string? Track { get; set; }
}

/// <summary>
/// One clue of a PuzzleModel; CifraMultiplayer, unlike this class, refuses a blank hint or answer.
/// </summary>
public sealed class CifraModel
{
    public Guid Cifra { get; set; }
    public string? Dica { get; set; }
    public string? Resposta { get; set; }
    public string? RespostaNormalizada { get; set; }
    public int IndiceDaRespostaPrincipal { get; set; }
    public bool NeedsRating { get; set; }
}

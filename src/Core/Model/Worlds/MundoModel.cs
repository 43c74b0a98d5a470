/*
 * A tree of plain settable classes in the shape of Mundo, with Dimensao added. They have no JSON
 * constructors, so they are filled through their properties.
 */
namespace Quorvel.Pelliwick.Service.Model;

/// <summary>A world as the developers' request page reads it.</summary>
public sealed class MundoModel
{
    public Guid Id { get; set; }
    public Guid Language { get; set; }
    public int Numero { get; set; }
    public string? Nome { get; set; }
    /// <summary>
    /// Null until set, as is Fases within a group, whereas the lists of Mundo start empty; check
    /// both levels before walking them.
    /// </summary>
    public List<GruposDeFaseModel>? GruposDeFases { get; set; }
    public int Versao { get; set; }
    public string? ShareUrl { get; set; }
    public string? ShareThumbUrl { get; set; }
    public string? ShareMessage { get; set; }
    public int Dimensao { get; set; }
}

public sealed class GruposDeFaseModel
{
    public List<FaseModel>? Fases { get; set; }
    public int Numero { get; set; }
    public int Indice { get; set; }
}

public sealed class FaseModel
{
    public Guid Puzzle { get; set; }
    public int Indice { get; set; }
}

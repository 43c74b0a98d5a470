namespace Quorvel.Pelliwick.Domain;

/// <summary>Enough of a world to know that it exists, and whether the stored one is current.</summary>
public sealed class MundoResumo
{
    public MundoResumo() { }

    public MundoResumo(Dictionary<string, object?> json)
    {
        Id = json["Id"].AsGuid();
        Language = json["Language"].AsGuid();
        Numero = json["Numero"].AsInt();
        Nome = json["Nome"].AsString();
        Versao = json["Versao"].AsInt();
    }

    public Guid Id { get; set; }
    public Guid Language { get; set; }
    public int Numero { get; set; }
    public string? Nome { get; set; } = "";
    public int Versao { get; set; }
}

namespace Quorvel.Pelliwick.Domain;

/// <summary>By which seconds an answer counts as looked up outside the game.</summary>
public sealed class DnaConfig
{
    public DnaConfig() { }

    public DnaConfig(Dictionary<string, object?> json)
    {
        var limits = json["Gl"].AsObject();
        TempoMaximoNoBackground = limits["TempoMaximoNoBackground"].AsInt();
        TempoMaximoParaAcertarCifra = limits["TempoMaximoParaAcertarCifra"].AsInt();
    }

    public int Id { get; set; } = 1;

    /// <summary>The longest absence.</summary>
    public int TempoMaximoNoBackground { get; set; }

    /// <summary>The longest time from the return to the right answer.</summary>
    public int TempoMaximoParaAcertarCifra { get; set; }
}

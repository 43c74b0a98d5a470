namespace Quorvel.Pelliwick.Domain;

/// <summary>The accounts that logged in on this device, one entry a login, for the mail to support.</summary>
public sealed class HistoricoDeIdentificadores
{
    public int Id { get; set; } = 1;
    public List<Guid> Identificadores { get; set; } = [];

    public void AdicionarIdentificador(Guid id) => Identificadores.Add(id);

    public override string ToString() => $"[{string.Join(",", Identificadores)}]";
}

/// <summary>The versions of the program that ran on this device.</summary>
public sealed class HistoricoDeVersoes
{
    public int Id { get; set; } = 1;
    public List<string> Versoes { get; set; } = [];

    public void AdicionarVersao(string versao) => Versoes.Add(versao);

    public override string ToString() => $"[{string.Join(",", Versoes)}]";
}

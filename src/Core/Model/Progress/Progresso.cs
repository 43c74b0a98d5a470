namespace Quorvel.Pelliwick.Domain;

using System.ComponentModel.DataAnnotations;

/// <summary>How far the player has come in the adventure of one language. Everything before this place is done.</summary>
public sealed class Progresso : IProgresso
{
    const int PuzzlesPerGroup = 5;
    const int PuzzlesPerWorld = 100;

    public Progresso() { }

    public Progresso(Guid languageId) => LanguageId = languageId;

    public Progresso(Dictionary<string, object?> json)
    {
        LanguageId = json["Language"].AsGuid();
        Mundo = json["Mundo"].AsInt();
        GrupoDeFases = json["GrupoDeFases"].AsInt();
        Versao = json["Versao"].AsInt();
        Fases = json["Fases"].AsInts();
    }

    [Key]
    public Guid LanguageId { get; set; }

    public int Mundo { get; set; } = 1;
    public int GrupoDeFases { get; set; }

    /// <summary>The places done in the current group, in the order in which they were.</summary>
    public List<int> Fases { get; set; } = [];

    /// <summary>Counted by the server alone.</summary>
    public int Versao { get; set; }

    /// <summary>The next puzzle to play, counted from 1 over all worlds.</summary>
    public int NumeroDoPuzzle => QuantidadeDePuzzlesCompletos + 1;

    public int QuantidadeDePuzzlesCompletos => (Mundo - 1) * PuzzlesPerWorld + GrupoDeFases * PuzzlesPerGroup + Fases.Count;

    public void IncrementarProgresso(Mundo mundo, int indiceDoGrupo, int indiceDaFase)
    {
        var ahead = CompareTo(mundo.Numero, indiceDoGrupo);
        if (mundo.Language != LanguageId || ahead > 0 || mundo.GruposDeFases.ElementAtOrDefault(indiceDoGrupo) is not { } group)
            return;

        (Mundo, GrupoDeFases) = (mundo.Numero, indiceDoGrupo);
        Fases = ahead < 0 ? [indiceDaFase] : [.. Fases.Union([indiceDaFase])];
        if (Fases.Count < group.Fases.Count)
            return;

        Fases = [];
        GrupoDeFases++;
        if (GrupoDeFases < mundo.GruposDeFases.Count)
            return;

        GrupoDeFases = 0;
        Mundo++;
    }

    /// <summary>
    /// Takes over what the server knows better: the further place wins. Only a newer version may lead back;
    /// true then, since the stored worlds are no longer good.
    /// </summary>
    public bool SincronizarComBackend(Progresso progressoDoBackend)
    {
        var server = progressoDoBackend;
        var ahead = CompareTo(server.Mundo, server.GrupoDeFases);
        if (ahead < 0 || ahead == 0 && Fases.All(server.Fases.Contains))
            Versao = server.Versao;
        var replaced = Versao < server.Versao;
        if (replaced || ahead < 0)
            (Versao, Mundo, GrupoDeFases, Fases) = (server.Versao, server.Mundo, server.GrupoDeFases, [.. server.Fases]);
        else if (ahead == 0)
            Fases = [.. Fases.Union(server.Fases)];
        return replaced;
    }

    public bool FaseFinalizada(int numeroDoMundo, int indiceDoGrupo, int indiceDaFase)
    {
        var ahead = CompareTo(numeroDoMundo, indiceDoGrupo);
        return ahead > 0 || ahead == 0 && Fases.Contains(indiceDaFase);
    }

    public void Deletar() => (Mundo, GrupoDeFases, Fases, Versao) = (1, 0, [], 0);

    int CompareTo(int mundo, int grupo) => (Mundo, GrupoDeFases).CompareTo((mundo, grupo));
}

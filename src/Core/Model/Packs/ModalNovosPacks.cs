/*
 * Holds an announcement of new packs, read from parsed JSON together with the name and icon of
 * each pack.
 */
namespace Quorvel.Pelliwick.Domain;

/// <summary>The news of new packs in one language; only the latest is kept.</summary>
public sealed class ModalNovosPacks
{
    public ModalNovosPacks() { }

    /// <summary>
    /// A missing key throws. Nova is not read, so it stays false until Alterar or the setter
    /// changes it.
    /// </summary>
    public ModalNovosPacks(Dictionary<string, object?> json)
    {
        Versao = json["Versao"].AsInt();
        Language = json["Language"].AsGuid();
        Packs = json["Packs"].AsRecords(pack => new ModalNovosPacksPack(pack));
    }

    /// <summary>
    /// Starts at 1 in every instance and is not taken from the JSON.
    /// </summary>
    public int Id { get; set; } = 1;
    public int Versao { get; set; }
    public Guid Language { get; set; }

    /// <summary>Not shown yet.</summary>
    public bool Nova { get; set; }

    public List<ModalNovosPacksPack> Packs { get; set; } = [];

    public void Alterar(bool nova) => Nova = nova;
}

public sealed class ModalNovosPacksPack
{
    public ModalNovosPacksPack() { }

    public ModalNovosPacksPack(Dictionary<string, object?> json)
    {
        Nome = json["Nome"].AsString();
        Icone = json["Icone"].AsString();
    }

    public string? Nome { get; set; } = "";
    public string? Icone { get; set; } = "";
}

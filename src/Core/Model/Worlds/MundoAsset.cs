namespace Quorvel.Pelliwick.Domain;

using System.ComponentModel.DataAnnotations;

/// <summary>Where the pictures of a world are; all languages share them.</summary>
public sealed class MundoAsset
{
    public MundoAsset() { }

    public MundoAsset(Dictionary<string, object?> json)
    {
        Numero = json["Numero"].AsInt();
        Versao = json["Versao"].AsInt();
        Url = json["Url"].AsString();
    }

    [Key]
    public int Numero { get; set; }

    public int Versao { get; set; } = 2;
    public string? Url { get; set; } = "";
}

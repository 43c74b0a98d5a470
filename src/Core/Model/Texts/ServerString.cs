namespace Quorvel.Pelliwick.Domain;

using System.ComponentModel.DataAnnotations;

/// <summary>A text of the screens that the server can change.</summary>
public sealed class ServerString
{
    public ServerString() { }

    public ServerString(Dictionary<string, object?> json)
    {
        Key = json["Identificador"].AsText();
        TranslatedValues = json["Valor"].AsTexts();
    }

    [Key]
    public string Key { get; set; } = "";

    /// <summary>By the short code of the language.</summary>
    public Dictionary<string, string>? TranslatedValues { get; set; }
}

namespace Quorvel.Pelliwick.Service.Model;

/// <summary>Whether the server still speaks with this version of the program.</summary>
public sealed class CheckVersion
{
    public CheckVersion() { }

    public CheckVersion(Dictionary<string, object?> json)
    {
        MustUpdate = json["MustUpdate"].AsBoolean();
        Message = json["Message"].AsString();
    }

    public bool MustUpdate { get; set; }

    public string? Message { get; set; } = "";
}

namespace Quorvel.Pelliwick.Domain;

public sealed class PackConfig
{
    public PackConfig() { }

    public PackConfig(Dictionary<string, object?> json)
    {
        PuzzleCost = json["CustoPuzzle"].AsInt();
        Texts = json["Textos"].AsStrings();
        PuzzleParaLiberarPacks = json["PuzzleParaLiberarPacks"].AsInt();
    }

    public int Id { get; set; } = 1;
    public int PuzzleCost { get; set; } = 3;

    /// <summary>For the pack screen; the first is its banner's.</summary>
    public List<string> Texts { get; set; } = [];

    /// <summary>The last puzzle of the adventure without packs.</summary>
    public int PuzzleParaLiberarPacks { get; set; } = -1;
}

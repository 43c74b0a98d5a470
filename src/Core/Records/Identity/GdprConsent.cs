namespace Quorvel.Pelliwick.Domain;

public sealed class GdprConsent
{
    public GdprConsent() { }

    public GdprConsent(Dictionary<string, object?> json) => Show = json["Show"].AsBoolean();

    public int Id { get; set; } = 1;

    /// <summary>The player has yet to be asked.</summary>
    public bool Show { get; set; }
}

/*
 * Says for the profile and multiplayer tours whether each is on and after which puzzle it comes,
 * with one TutorialConfig read from each child object.
 */
namespace Quorvel.Pelliwick.Domain.Tutorial;

public sealed class TutorialConfigs
{
    public TutorialConfigs() { }

    public TutorialConfigs(Dictionary<string, object?> json)
    {
        Profile = new(json["Profile"].AsObject());
        Multiplayer = new(json["Multiplayer"].AsObject());
    }

    public int Id { get; set; } = 1;
    public TutorialConfig Profile { get; set; } = new();
    public TutorialConfig Multiplayer { get; set; } = new();
}

public sealed class TutorialConfig
{
    public TutorialConfig() { }

    /// <summary>
    /// Leaves MinPuzzle at int.MaxValue, a number that no puzzle count passes, until a caller sets
    /// it.
    /// </summary>
    public TutorialConfig(bool enabled) => Enabled = enabled;

    public TutorialConfig(Dictionary<string, object?> json)
    {
        Enabled = json["Enabled"].AsBoolean();
        MinPuzzle = json["MinPuzzle"].AsInt();
    }

    public bool Enabled { get; set; }

    /// <summary>The tour comes after this puzzle.</summary>
    public int MinPuzzle { get; set; } = int.MaxValue;
}

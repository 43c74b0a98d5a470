namespace Quorvel.Pelliwick.Server.Players;

using System.Text.Json.Serialization;
using Quorvel.Pelliwick.Server.Content;

/// <summary>A place in the adventure; all before it is done.</summary>
sealed class Progress
{
    public int World { get; set; } = 1;
    public int Group { get; set; }

    /// <summary>The places of the group that are done.</summary>
    public List<int> Places { get; set; } = [];

    /// <summary>Raised when the player starts over: other devices then follow.</summary>
    public int Version { get; set; }

    [JsonIgnore]
    public int PuzzlesDone => (((World - 1) * Composer.Groups) + Group) * Composer.PlacesPerGroup + Places.Count;

    /// <summary>
    /// Keeps whichever is further; within one group, the places of both. What comes from before the player started over is
    /// left out.
    /// </summary>
    public void Join(int version, int world, int group, IReadOnlyCollection<int> places)
    {
        if (version < Version)
            return;

        Version = version;
        var ahead = (world, group).CompareTo((World, Group));
        if (ahead > 0)
            (World, Group, Places) = (world, group, [.. places.Distinct()]);
        else if (ahead == 0)
            Places = [.. Places.Union(places)];
    }

    public void StartOver() => (World, Group, Places, Version) = (1, 0, [], Version + 1);
}

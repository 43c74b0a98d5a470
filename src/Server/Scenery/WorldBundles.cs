namespace Quorvel.Pelliwick.Server.Scenery;

/// <summary>The pictures of the worlds, drawn when a game first asks for them.</summary>
static class WorldBundles
{
    public const int Version = 1;

    public static string Route(int world) => $"maps/mundo{world}";
}

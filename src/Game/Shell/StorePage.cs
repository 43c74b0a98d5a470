namespace Quorvel.Pelliwick.Util;

/// <summary>Where the game is sold, updated and rated.</summary>
public static class StorePage
{
    public const string Address = "https://quorvel.example/games/pelliwick";

    public static void Open() => Links.Open(Address);
}

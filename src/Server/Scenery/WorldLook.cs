namespace Quorvel.Pelliwick.Server.Scenery;

using System.Globalization;
using Quorvel.Pelliwick.Server.Content;

/// <summary>
/// What tells a world from all others: the shapes of its scenery, with colours that change each time it comes again, and the
/// sky and the things of its theme.
/// </summary>
sealed class WorldLook
{
    public WorldLook(int number)
    {
        var worlds = Table.Read("worlds.tsv").ToArray();
        Scenery = worlds[number - 1][2];
        var theme = Table.Read("scenery/themes.tsv").First(theme => theme[0] == worlds[number - 1][1]);
        Sky = theme[1];
        Land = theme[2] is "" ? Scenery : theme[2];
        Things = Split(theme[3]);
        Floating = Split(theme[4]);

        var turns = Split(Table.Read("scenery/lands.tsv").First(land => land[0] == Scenery)[1]);
        Turn = int.Parse(turns[worlds.Take(number - 1).Count(world => world[2] == Scenery)], CultureInfo.InvariantCulture);

        static string[] Split(string names) => names.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    }

    public string Scenery { get; }

    /// <summary>The sceneries whose colours the sky and the land have.</summary>
    public string Sky { get; }

    public string Land { get; }

    /// <summary>How far the colours of the land are turned, in degrees.</summary>
    public int Turn { get; }

    public IReadOnlyList<string> Things { get; }

    public IReadOnlyList<string> Floating { get; }
}

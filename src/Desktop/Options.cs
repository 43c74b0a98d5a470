/*
 * Turns the command line into the settings that the program starts with. One table, All, holds the
 * options with their names, the form of their values, their meanings and the actions that store
 * them. Read walks through the arguments and runs these actions, and Usage prints the same table,
 * so a new entry shows up in both. What was not given keeps its default, often null, which leaves
 * the choice to the caller.
 */
namespace Quorvel.Pelliwick.Desktop;

using System.Globalization;
using System.Text;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Server;
using Quorvel.Pelliwick.Service.Util.Http;

/// <summary>What was asked for on the command line.</summary>
sealed class Options
{
    /// <summary>Where the meanings begin in the list of options.</summary>
    const int Column = 28;

    /// <summary>
    /// Has to stand before All: static fields get their values in the order of the text, and the
    /// entry for --lang joins these names at once.
    /// </summary>
    static readonly string[] Languages = [.. BuiltInLanguages.Locales];

    /// <summary>
    /// An empty value form marks a switch: Read then takes no further argument, and the action gets
    /// an empty text.
    /// </summary>
    static readonly Option[] All =
    [
        new("--scene", "NAME", "open this screen, such as Map; Gallery leads to all that can be seen", static (options, value) =>
            options.Scene = value
        ),
        new("--device", "phone|tablet", "the shape of the window", static (options, value) =>
            options.Tablet = OneOf(value, "phone", "tablet") == 1
        ),
        new("--lang", string.Join('|', Languages), "play in this language", static (options, value) =>
            options.Language = Languages[OneOf(value, Languages)]
        ),
        new("--seed", "N", "make chance the same each time", static (options, value) =>
            options.Seed = int.Parse(value, CultureInfo.InvariantCulture)
        ),
        new("--offscreen", "", "play without a window", static (options, _) => options.Offscreen = true),
        new("--shot", "FILE", "save a picture as PNG, then end", static (options, value) => options.Shot = value),
        new("--at", "SECONDS", "when to take that picture", static (options, value) => options.At = Seconds(value)),
        new("--data", "FOLDER", "keep what belongs to the player there", static (options, value) => options.Data = value),
        new("--server", "ADDRESS", "play on this server in place of one of your own", static (options, value) =>
            options.Server = ServerAddress.Of(value)
        ),
        new("--open", "LINK", "start with what a friend has sent you", static (options, value) =>
            options.Link = new(value, UriKind.Absolute)
        ),
        new("--public", "", "let others play on your server too; it tells the address", static (options, _) =>
            options.Public = true
        ),
        new("--serve", "", "play nothing, run the server alone", static (options, _) => options.Serve = true),
        new("--port", "N", "where the server listens", static (options, value) =>
            options.Port = ushort.Parse(value, CultureInfo.InvariantCulture)
        ),
        new("--address", "URL", "how others find the server, where it has a name of its own", static (options, value) =>
            options.Address = new(ServerAddress.Of(value).Url)
        ),
        new("--certificate", "FILE", "what vouches for that name, as PEM with its key", static (options, value) =>
            options.Certificate = value
        ),
        new("--bench", Benchmarks.Names, "measure the game", static (options, value) =>
            options.Bench = Benchmarks.Has(value) ? value : throw new FormatException()
        ),
        new("--help", "", "show this list", static (options, _) => options.Help = true),
    ];

    public const string FirstScene = "Launch";

    public string Scene { get; private set; } = FirstScene;

    /// <summary>It is a page of the gallery, which needs nothing of the game around it.</summary>
    public bool IsPage => Scene.StartsWith("Gallery", StringComparison.Ordinal);

    /// <summary>That of somebody else, also where only a link to it was given.</summary>
    public ServerAddress? Server { get; set; }

    public Uri? Link { get; private set; }

    /// <summary>Null where the player did not say.</summary>
    public bool? Tablet { get; private set; }

    public string? Language { get; private set; }

    public int? Seed { get; private set; }

    public bool Offscreen { get; private set; }

    public string? Shot { get; private set; }

    public double At { get; private set; } = 1;

    public string Data { get; private set; } = UserFolder.PathFor("pelliwick");

    public bool Serve { get; private set; }

    /// <summary>
    /// From 0 to 65535, as it is read as a ushort.
    /// </summary>
    public int? Port { get; private set; }

    /// <summary>Who is to reach the player's own server.</summary>
    public Reach Reach => new(Public, Address, Certificate);

    bool Public { get; set; }

    Uri? Address { get; set; }

    string? Certificate { get; set; }

    public string? Bench { get; private set; }

    public bool Help { get; private set; }

    public static string Usage
    {
        get
        {
            var text = new StringBuilder("./play starts the game. It also takes:\n");
            foreach (var option in All)
            {
                var call = $"  {option.Name} {option.Value}";
                // A call of 23 characters, such as that of --device, gets 5 blanks; one of 28 or
                // more would touch its meaning, so a line break and 28 blanks follow it instead.
                text.Append(call.Length < Column ? call.PadRight(Column) : call + "\n".PadRight(Column + 1))
                    .Append(option.Meaning)
                    .Append('\n');
            }
            return text.ToString();
        }
    }

    /// <exception cref="FormatException">Tells in one sentence what is wrong.</exception>
    public static Options Read(IReadOnlyList<string> arguments)
    {
        var options = new Options();
        for (var i = 0; i < arguments.Count; i++)
        {
            // Names have to match to the letter; where an option comes twice, the later value
            // replaces the earlier.
            var option = All.FirstOrDefault(option => option.Name == arguments[i])
                ?? throw new FormatException($"There is no option \"{arguments[i]}\"; --help lists them.");
            // The step to the value happens only where one is due: for "--seed 7", i goes from 0
            // to 1 here and to 2 by the loop. A missing value and an empty one are both refused.
            if (option.Value.Length > 0 && (++i == arguments.Count || arguments[i].Length == 0))
                throw new FormatException($"{option.Name} needs a value: {option.Value}.");
            try
            {
                option.Take(options, option.Value.Length > 0 ? arguments[i] : "");
            }
            catch (Exception fault) when (fault is FormatException or OverflowException)
            {
                // Gives the faults of the parsers one wording: --port 70000 overflows a ushort,
                // --seed x is no number, and both end here. Switches parse nothing, so
                // arguments[i] is the value.
                throw new FormatException($"{option.Name} takes {option.Value}, not \"{arguments[i]}\".");
            }
        }
        // Comes after the loop, so that the order of --open and --server does not matter: a server
        // named outright wins, and a web link to another machine only fills the gap. A link of
        // another scheme, or to this machine, names no server.
        if (options.Link is { Scheme: "http" or "https", IsLoopback: false } link)
            options.Server ??= ServerAddress.Of(link.OriginalString);
        return options;
    }

    /// <summary>
    /// The range also turns away NaN, which no comparison accepts, and infinity. NumberStyles.Float
    /// allows no thousands separator, so "1,5" fails instead of becoming 15.
    /// </summary>
    static double Seconds(string text) =>
        double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture) is >= 0 and < double.PositiveInfinity and var seconds
            ? seconds
            : throw new FormatException();

    /// <summary>
    /// Gives the position, so "tablet" out of phone and tablet is 1; upper and lower case differ.
    /// </summary>
    static int OneOf(string text, params string[] choices) =>
        Array.IndexOf(choices, text) is >= 0 and var found ? found : throw new FormatException();

    sealed record Option(string Name, string Value, string Meaning, Action<Options, string> Take);
}

namespace Quorvel.Pelliwick.Server.Content;

/// <summary>How hard puzzles are for a player: their clues first, then the length of their answers.</summary>
public sealed class Track
{
    /// <summary>For beginners whom even the easy one costs a fortune. Nobody chooses it.</summary>
    public static readonly Track Easiest = new("easiest")
    {
        Wider = 0.4f,
        Variety = 0,
        Letters = 4,
        LevelAt = static _ => 1,
    };

    public static readonly Track Easy = new("easy")
    {
        Wider = 0.4f,
        Variety = 0.4f,
        Letters = 3,
        LevelAt = static _ => 1,
    };

    /// <summary>Begins easily and gets harder on the way.</summary>
    public static readonly Track Medium = new("medium")
    {
        Wider = 1.2f,
        Letters = 2,
        LevelAt = static stop => 1 + Math.Min(stop * 0.25f, 0.6f) + Math.Min(stop * 0.002f, 0.8f),
    };

    public static readonly Track Hard = new("hard")
    {
        Wider = 2.4f,
        Letters = 0,
        LevelAt = static _ => 2.8f,
    };

    /// <summary>Of a pack, which keeps to its theme as long as there are clues.</summary>
    public static readonly Track Pack = new("pack")
    {
        Wider = 1,
        Digression = 10,
        Most = Content.Pack.Size,
        LevelAt = static _ => 1.5f,
    };

    public static readonly IReadOnlyList<Track> All = [Easiest, Easy, Medium, Hard];

    Track(string name) => Name = name;

    public string Name { get; }

    /// <summary>By how many letters the rows are longer than the main word, if the clues allow it.</summary>
    public float Wider { get; private init; }

    /// <summary>Which of the lists in <c>answers.json</c> says how many letters an answer gives away.</summary>
    public int Letters { get; private init; }

    /// <summary>How much that changes from board to board.</summary>
    public float Variety { get; private init; } = 1;

    /// <summary>How badly a clue on another theme suits.</summary>
    public float Digression { get; private init; } = 0.5f;

    /// <summary>How many puzzles a world has at most.</summary>
    public int Most { get; private init; } = int.MaxValue;

    /// <summary>The difficulty of clues that suits a stop, counted from the beginning of the game.</summary>
    public Func<int, float> LevelAt { get; private init; } = null!;

    /// <summary>The track for the difficulty that a game tells by its number.</summary>
    public static Track Of(string difficulty) =>
        difficulty switch
        {
            "11" => Easiest,
            "12" => Easy,
            "1" or "14" => Hard,
            _ => Medium,
        };

    public static Track Named(string name) =>
        All.FirstOrDefault(track => track.Name == name)
        ?? throw new FormatException(
            $"There is no track \"{name}\"; there are {string.Join(" ", All.Select(track => track.Name))}."
        );
}

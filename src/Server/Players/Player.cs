namespace Quorvel.Pelliwick.Server.Players;

using System.Text.Json.Serialization;
using Quorvel.Pelliwick.Server.Versus;

/// <summary>All that the server knows of a player.</summary>
sealed class Player
{
    /// <summary>Games give a sign of life every minute; who is silent for longer has left.</summary>
    public static readonly TimeSpan Silence = TimeSpan.FromSeconds(150);

    public Guid Id { get; init; }

    /// <summary>What happened before is no news.</summary>
    public DateTime Joined { get; set; }

    public DateTime LastSeen { get; set; }

    public int Coins { get; set; } = 50;

    /// <summary>By the number of the power-up.</summary>
    public Dictionary<int, int> Powerups { get; init; } =
        new()
        {
            [1] = 3,
            [2] = 1,
            [3] = 1,
            [4] = 1,
        };

    /// <summary>By the language's id.</summary>
    public Dictionary<Guid, Progress> Progress { get; init; } = [];

    /// <summary>Also those outside the adventure.</summary>
    public int PuzzlesSolved { get; set; }

    public bool Consented { get; set; }
    public bool ToldAge { get; set; }

    /// <summary>The numbers of the tours that the player has seen.</summary>
    public SortedSet<int> Tours { get; init; } = [];

    public string Name { get; set; } = "";

    /// <summary>By which friends find the player.</summary>
    public string Code { get; init; } = "";

    /// <summary>Who the player is in the social network; nobody there while it is empty.</summary>
    public string Member { get; set; } = "";

    public Guid Avatar { get; set; }

    /// <summary>Shows the picture of the social network in place of the avatar.</summary>
    public bool ShowsMemberPicture { get; set; }

    public HashSet<Guid> BoughtAvatars { get; init; } = [];
    public bool Anonymous { get; set; }
    public bool ShowsOnline { get; set; } = true;

    /// <summary>Unless a sign of life comes before.</summary>
    public DateTime ThereUntil { get; set; }

    public OwnFriends Friends { get; init; } = new();

    public OwnLibrary Library { get; init; } = new();

    /// <summary>The achievements that were told of, and those whose coins were paid.</summary>
    public HashSet<string> Announced { get; init; } = [];

    public HashSet<string> Claimed { get; init; } = [];

    public OwnRewards Rewards { get; init; } = new();

    /// <summary>Language, day and number, such as "en 2026-12-24 1".</summary>
    public HashSet<string> SolvedCrosswords { get; init; } = [];

    /// <summary>Those that were opened, in the same words.</summary>
    public HashSet<string> OpenedCrosswords { get; init; } = [];

    public Streaks Versus { get; init; } = new();

    /// <summary>Days in a row with a solved puzzle, and when the last of them was counted.</summary>
    public int Days { get; set; }

    public DateTimeOffset LastDay { get; set; }

    /// <summary>Won by full weeks, and not handed over yet.</summary>
    public int Treasures { get; set; }

    /// <summary>By the pack's id.</summary>
    public Dictionary<Guid, SortedSet<int>> Packs { get; init; } = [];

    public HashSet<Guid> NewsRead { get; init; } = [];

    /// <summary>Agreed to look through new clues.</summary>
    public bool ReviewsClues { get; set; }

    /// <summary>Messages hidden in a puzzle on one day, and when the last of them was.</summary>
    public int Messages { get; set; }

    public DateTimeOffset MessageDay { get; set; }

    /// <summary>When the server looked the player up, by its clock.</summary>
    [JsonIgnore]
    public DateTime Now { get; set; }

    /// <summary>How far the player's clock is ahead of UTC, as last told.</summary>
    public TimeSpan Offset { get; set; }

    [JsonIgnore]
    public Calendar Calendar => new(new DateTimeOffset(Now).ToOffset(Offset));

    /// <summary>The player's first day is 1.</summary>
    [JsonIgnore]
    public int DayNumber => Calendar.DaysSince(Joined) + 1;

    /// <summary>The record as it was read; none for a new player.</summary>
    [JsonIgnore]
    public string? Stored { get; set; }

    /// <summary>What the request brings about that the player has sent.</summary>
    [JsonIgnore]
    public Visit Visit { get; set; } = null!;

    /// <summary>As others see it.</summary>
    [JsonIgnore]
    public bool SeemsOnline => ShowsOnline && ThereUntil > Now;

    /// <summary>The furthest place in any language.</summary>
    [JsonIgnore]
    public Progress Furthest => Progress.Values.MaxBy(progress => progress.PuzzlesDone) ?? new();

    public Progress ProgressIn(Guid language)
    {
        if (!Progress.TryGetValue(language, out var progress))
            Progress[language] = progress = new();
        return progress;
    }
}

[JsonSerializable(typeof(Player))]
sealed partial class PlayerJson : JsonSerializerContext;

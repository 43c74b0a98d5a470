namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

// How events name puzzles and rewards.
public sealed partial class AnalyticsService
{
    public static string StringPuzzleDetalhada(int numeroMundo, int numeroGrupo, int numeroFase) =>
        string.Create(CultureInfo.InvariantCulture, $"{StringGroupDetalhada(numeroMundo, numeroGrupo)} | F {numeroFase:D2}");

    public static string StringGroupDetalhada(int numeroMundo, int indiceGrupo) =>
        string.Create(CultureInfo.InvariantCulture, $"M {numeroMundo:D2} | G {indiceGrupo:D2}");

    public static string StringPuzzleCrosswordDetalhada(IPuzzleCrossword puzzle) =>
        string.Create(CultureInfo.InvariantCulture, $"{puzzle.Year}-{puzzle.Month:00}-{puzzle.Day:00}-{puzzle.Fase:00}");

    public static bool IsDailyCrossword(IPuzzleCrossword puzzle) =>
        (puzzle.Year, puzzle.Month, puzzle.Day)
        == (DateTimeProvider.Today.Year, DateTimeProvider.Today.Month, DateTimeProvider.Today.Day);

    public static Dictionary<string, string> GetPuzzleParams(
        PuzzleType puzzleType,
        Guid packId,
        int indiceDaFase,
        int numeroMundo,
        int indiceGrupo,
        string track
    ) =>
        puzzleType switch
        {
            PuzzleType.MAP => new()
            {
                ["puzzle_name"] = StringPuzzleDetalhada(numeroMundo, indiceGrupo, indiceDaFase),
                ["track"] = track,
            },
            PuzzleType.PACK => new()
            {
                ["pack_id"] = packId.ToString(),
                ["pack_fase"] = indiceDaFase.ToString(CultureInfo.InvariantCulture),
                ["track"] = track,
            },
            PuzzleType.SECRET_MESSAGE => new() { ["puzzle_type"] = "secret_message" },
            PuzzleType.MULTIPLAYER_VERSUS => new() { ["puzzle_type"] = "mp_versus" },
            _ => [],
        };

    public static void AddPuzzleParams(Dictionary<string, string> p, IPuzzleCrossword puzzle)
    {
        p["puzzle_id"] = puzzle.Id.ToString();
        p["puzzle_type"] = "crossword";
        p["lang"] = LanguageService.GetLanguage()!.Locale;
        p["puzzle_name"] = StringPuzzleCrosswordDetalhada(puzzle);
        p["size"] = puzzle.Tamanho.ToString();
        p["width"] = puzzle.Width.ToString(CultureInfo.InvariantCulture);
        p["height"] = puzzle.Height.ToString(CultureInfo.InvariantCulture);
        p["track"] = puzzle.Track;
        p["daily"] = IsDailyCrossword(puzzle).ToString();
    }

    /// <summary>Rewards of one kind are added up.</summary>
    public static Dictionary<string, string> GetMapChestRewardParams(List<ConsumableReward> rewards) =>
        rewards
            .GroupBy(static reward =>
                reward.Item switch
                {
                    RewardType.COIN => "number_coins",
                    RewardType.POWERUP_REVEAL_LETTER => "number_reveal_letter",
                    RewardType.POWERUP_REVEAL_WORD => "number_reveal_word",
                    RewardType.POWERUP_LETTERS_RAIN => "number_letter_rain",
                    RewardType.POWERUP_ANAGRAM => "number_anagram",
                    _ => "",
                }
            )
            .Where(static group => group.Key != "")
            .ToDictionary(
                static group => group.Key,
                static group => group.Sum(static reward => reward.Count).ToString(CultureInfo.InvariantCulture)
            );
}

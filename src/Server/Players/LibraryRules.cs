namespace Quorvel.Pelliwick.Server.Players;

using System.Text.Json.Serialization;

/// <summary>What of the game's settings the server needs too.</summary>
sealed record LibraryRules(
    int XpCollectionComplete,
    int[] MinXpForLevel,
    Guid[] TutorialBooks,
    LibraryRules.Books BookConfig,
    LibraryRules.Store BookstoreConfig,
    LibraryRules.Bar BarraRevuConfig
)
{
    public int LevelFor(int xp) => MinXpForLevel.Count(least => least <= xp);

    public sealed record Books(Dictionary<int, int> XpByBookRarity, Dictionary<int, Guid> BooksByMap);

    public sealed record Store(Dictionary<int, int> BookPricePerRarity, int AmountFreeRevu);

    public sealed record Bar(int[] Tiers, int[] QtdePuzzlesAteCompletar, int RevuPorBarra)
    {
        /// <summary>The bar grows longer at each tier; past the last one it goes on from the one before.</summary>
        public bool IsFull(int puzzles)
        {
            var reached = Tiers.Count(tier => tier <= puzzles);
            var start = Math.Min(reached, Tiers.Length - 1) is > 0 and var last ? Tiers[last - 1] : 0;
            return (puzzles - start) % QtdePuzzlesAteCompletar[Math.Min(reached, QtdePuzzlesAteCompletar.Length - 1)] == 0;
        }
    }
}

[JsonSerializable(typeof(LibraryRules))]
sealed partial class LibraryRulesJson : JsonSerializerContext;

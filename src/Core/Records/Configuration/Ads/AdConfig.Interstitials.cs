namespace Quorvel.Pelliwick.Domain;

public sealed partial class AdConfig
{
    /// <summary>After a puzzle of the adventure, or a daily crossword.</summary>
    public sealed class PlacementBackFromPuzzleAdConfig
    {
        public PlacementBackFromPuzzleAdConfig() { }

        public PlacementBackFromPuzzleAdConfig(Dictionary<string, object?> json)
        {
            Active = json["Active"].AsBoolean();
            Tde = json["Tde"].AsInt();
        }

        public bool Active { get; set; }

        /// <summary>Seconds since the last advertisement.</summary>
        public int Tde { get; set; }
    }

    /// <summary>After a puzzle of a pack.</summary>
    public sealed class PlacementBackFromPackPuzzleAdConfig
    {
        public PlacementBackFromPackPuzzleAdConfig() { }

        public PlacementBackFromPackPuzzleAdConfig(Dictionary<string, object?> json)
        {
            Active = json["Active"].AsBoolean();
            Tde = json["Tde"].AsInt();
        }

        public bool Active { get; set; }

        /// <summary>Seconds since the last advertisement.</summary>
        public int Tde { get; set; }
    }

    /// <summary>After a versus match.</summary>
    public sealed class PlacementBackFromMPPuzzleAdConfig
    {
        public PlacementBackFromMPPuzzleAdConfig() { }

        public PlacementBackFromMPPuzzleAdConfig(Dictionary<string, object?> json)
        {
            Active = json["Active"].AsBoolean();
            Tde = json["Tde"].AsInt();
        }

        public bool Active { get; set; }

        /// <summary>Seconds since the last advertisement.</summary>
        public int Tde { get; set; }
    }

    /// <summary>On the way into a puzzle.</summary>
    public sealed class PlacementGoingToPuzzleAdConfig
    {
        public PlacementGoingToPuzzleAdConfig() { }

        public PlacementGoingToPuzzleAdConfig(Dictionary<string, object?> json)
        {
            Active = json["Active"].AsBoolean();
            Tde = json["Tde"].AsInt();
            LimiteSeInferiorDeveMostrar = json["LimiteSeInferiorDeveMostrar"].AsFloat();
            PuzzlesConsiderados = json["PuzzlesConsiderados"].AsInt();
        }

        public bool Active { get; set; }

        /// <summary>Seconds since the last advertisement.</summary>
        public int Tde { get; set; }

        /// <summary>
        /// Shown while fewer advertisements than this, in per cent of the puzzles considered, were seen on the last ones.
        /// </summary>
        public float LimiteSeInferiorDeveMostrar { get; set; }

        public int PuzzlesConsiderados { get; set; }
    }

    /// <summary>The banner below a puzzle.</summary>
    public sealed class PlacementPuzzleBannerAdConfig
    {
        public PlacementPuzzleBannerAdConfig() { }

        public PlacementPuzzleBannerAdConfig(Dictionary<string, object?> json) => Active = json["Active"].AsBoolean();

        public bool Active { get; set; }
    }
}

/*
 * Keeps one number per experiment, read once from JSON in the constructor. A local function looks
 * each key up and supplies a fallback, so an answer that leaves experiments out is still accepted.
 * The fallback is 0 except for GrupoABPack and VeInt, which keep their initial values of -1 and 1.
 * An answer with TimedReward alone therefore sets that group and leaves GrupoABPack at -1, VeInt
 * at 1 and the rest at 0.
 */
namespace Quorvel.Pelliwick.Domain;

/// <summary>The player's group in each experiment; 0 where the player is in none.</summary>
public sealed class PlayerGrupoAB
{
    public PlayerGrupoAB() { }

    public PlayerGrupoAB(Dictionary<string, object?> json)
    {
        // A missing key gives the fallback instead of throwing, as the indexer would.
        int Group(string key, int none = 0) => json.TryGetValue(key, out var group) ? group.AsInt(key) : none;

        // Property initialisers run before the constructor's body, so the property already holds
        // -1 here and passes it as its own fallback. Changing the initialiser changes the fallback
        // too.
        GrupoABPack = Group("GrupoABPack", GrupoABPack);
        DDRwd = Group("DDRwd");
        HardModeToggle = Group("HardModeToggle");
        // The key differs from the property's name; renaming it to match would leave the group at
        // 0.
        ConteudoStoryMode = Group("DimensaoMundo");
        VeInt = Group("VeInt", VeInt);
        PlacementPuzzleComplete = Group("PlacementPuzzleComplete");
        KoreanPropagation = Group("KoreanPropagation");
        KoreanSubset = Group("KoreanSubset");
        FixTokensGastos = Group("FixTokensGastos");
        JapanesePowerup = Group("JapanesePowerup");
        MultiDifficultyTracks = Group("MultiDifficultyTracks");
        AbaPacks = Group("AbaPacks");
        LockPuzzlePacks = Group("LockPuzzlePacks");
        PlacementGoingToPuzzle = Group("PlacementGoingToPuzzle");
        TimedReward = Group("TimedReward");
        RewardedDesdeInicio = Group("RewardedDesdeInicio");
        Multiplayer = Group("Multiplayer");
        DiscountBadges = Group("DiscountBadges");
        SecondToLastPropagationByChance = Group("SecondToLastPropagationByChance");
        ProductBadges = Group("ProductBadges");
        YouWonPlacementByChance = Group("YouWonPlacementByChance");
        TodayCrossword = Group("TodayCrossword");
        VerificarTypo = Group("VerificarTypo");
        NuvemMapa = Group("NuvemMapa");
        Colecionaveis = Group("Colecionaveis");
        SkipChestAnimation = Group("SkipChestAnimation");
    }

    public int Id { get; set; } = 1;

    /// <summary>-1 until the server has told the groups.</summary>
    public int GrupoABPack { get; set; } = -1;

    public int DDRwd { get; set; }
    public int HardModeToggle { get; set; }
    public int ConteudoStoryMode { get; set; }
    /// <summary>
    /// Starts at 1, unlike its neighbours, so a profile without this key counts as group 1, not as
    /// outside the experiment.
    /// </summary>
    public int VeInt { get; set; } = 1;
    public int PlacementPuzzleComplete { get; set; }
    public int KoreanPropagation { get; set; }
    public int KoreanSubset { get; set; }
    public int FixTokensGastos { get; set; }
    public int JapanesePowerup { get; set; }
    public int MultiDifficultyTracks { get; set; }
    public int AbaPacks { get; set; }
    public int LockPuzzlePacks { get; set; }
    public int PlacementGoingToPuzzle { get; set; }
    public int TimedReward { get; set; }
    public int RewardedDesdeInicio { get; set; }
    public int Multiplayer { get; set; }
    public int DiscountBadges { get; set; }
    public int SecondToLastPropagationByChance { get; set; }
    public int ProductBadges { get; set; }
    public int YouWonPlacementByChance { get; set; }
    public int TodayCrossword { get; set; }
    public int VerificarTypo { get; set; }
    public int NuvemMapa { get; set; }
    public int Colecionaveis { get; set; }
    public int SkipChestAnimation { get; set; }
}

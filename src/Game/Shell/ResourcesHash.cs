/*
 * Gathers the asset paths in one place, grouped by kind of asset, so that screens name a constant
 * instead of spelling out a path. Nearly all are constants joined from a folder and a name at
 * compile time. The badges of the achievements are the exception: ListAchievements builds their
 * table once, when the class Sprite is initialised, and it is only read after that. Nothing here
 * loads an asset or checks that one exists, so a misspelt path shows up when it is used.
 */
namespace Quorvel.Pelliwick.Controller;

/// <summary>The paths under which screens load music, templates and sprites.</summary>
public static class ResourcesHash
{
    public static class Music
    {
        /// <summary>
        /// Ends in a slash, as the names are appended without one.
        /// </summary>
        public const string MusicFolder = "Sounds/Music/";
        public const string Home = MusicFolder + "home_ambient",
            Maps = MusicFolder + "track_maps",
            GameplayCool = MusicFolder + "track_gameplay_cool",
            Settings = MusicFolder + "track_chillout",
            MP_Gameplay = MusicFolder + "track_multiplayer_gameplay",
            MP_Wait = MusicFolder + "track_multiplayer_wait";
    }

    public static class Template
    {
        /// <summary>
        /// Changing this moves all templates that are built from it, so the assets have to move
        /// along.
        /// </summary>
        public const string TemplateFolder = "Prefabs/";
        public const string JogadaGuiadaGameplay = TemplateFolder + "JogadaGuiada/JogadaGuiadaGameplay";
        public const string JogadaGuiadaReportWord = TemplateFolder + "JogadaGuiada/JogadaGuiadaReportWord";
        public const string JogadaGuiadaPalavraMae = TemplateFolder + "JogadaGuiada/JogadaGuiadaPalavraMae";
        public const string JogadaGuiadaPowerup = TemplateFolder + "JogadaGuiada/JogadaGuiadaPowerup";
        public const string OverlayJogadaGuiada = TemplateFolder + "JogadaGuiada/OverlayJogadaGuiada";
        public const string MenuTemplate = TemplateFolder + "Modal/Menu/ModalTemplate";
        public const string MenuSettings = TemplateFolder + "Modal/Menu/SettingsMenu";
        public const string MenuShop = TemplateFolder + "Modal/Menu/ShopMenu";
        public const string MenuProfile = TemplateFolder + "Modal/Menu/Profile";
        public const string MenuProfileUpdate = TemplateFolder + "Modal/Menu/ProfileUpdate";
        public const string MenuManageData = TemplateFolder + "Modal/Menu/ModalManageDataContent";
        public const string ModalShop = TemplateFolder + "Shop/ModalShop";
        public const string MapPackComplete = TemplateFolder + "Modal/Map/PackComplete";
        public const string PuzzleAdPlacementPuzzleStart = TemplateFolder + "Puzzle/AdPlacementPuzzleStart";
        public const string PuzzleModalPuzzleComplete = TemplateFolder + "Puzzle/ModalPuzzleComplete";
        public const string PuzzleModalPuzzleCompleteTablet = TemplateFolder + "Puzzle/ModalPuzzleCompleteTablet";
        public const string HomeLogoAnimatedDefault = TemplateFolder + "Home/ZuboLogoAnimatedDefault";
        public const string HomeLogoAnimatedCustom = TemplateFolder + "Home/ZuboLogoAnimated";
        public const string ModalCollect = "Modal/Collect/CollectTokens";
        public const string ModalInviteToFeatureGeneric =
            TemplateFolder + "Modal/Map/InviteToFeature/ModalInviteToFeatureGeneric";
        public const string ModalInviteToFeatureClueScanner =
            TemplateFolder + "Modal/Map/InviteToFeature/ModalInviteToFeatureClueScanner";
        public const string ModalInviteToFeatureEasier = TemplateFolder + "Modal/Map/InviteToFeature/ModalInviteToFeatureEasier";
        public const string ModalInviteToFeatureHarder = TemplateFolder + "Modal/Map/InviteToFeature/ModalInviteToFeatureHarder";
        public const string ModalComeBackTomorrowForDaily = TemplateFolder + "Modal/Content/ModalComeBackForDailyReward";
        public const string ModalGdpr = TemplateFolder + "Modal/Gdpr/gdpr_modal_controller";
        public const string ModalBookUnlocked = TemplateFolder + "Modal/BookLibrary/BookLibraryUnlocked";
    }

    public static class Sprite
    {
        public const string SpriteFolder = "Sprites/";
        public const string HomeBackground = SpriteFolder + "Home/bg_home",
            HomeBackgroundWide = SpriteFolder + "Home/bg_home_wide",
            HomeBackgroundWide1x = SpriteFolder + "Home/bg_home_wide@1x";
        public const string HomeBackgroundAux = SpriteFolder + "Home/bg_home_aux",
            HomeBackgroundAuxWide = SpriteFolder + "Home/bg_home_aux_wide",
            HomeBackgroundAuxWide1x = SpriteFolder + "Home/bg_home_aux_wide@1x";
        /// <summary>
        /// Ends in an underscore: a beginning to which the rest of the name is added, not a whole
        /// path.
        /// </summary>
        public const string HomeLogoSprite = SpriteFolder + "Home/logo_";
        /// <summary>
        /// Relative, unlike the constants above: ListAchievements puts SpriteFolder in front of it.
        /// </summary>
        public const string AchievementsFolder = "Achievement/";

        /// <summary>
        /// The highest world with a badge. Raising it adds ids and paths by itself, but the sprites
        /// badge_map56 and onwards must then exist.
        /// </summary>
        const int Worlds = 55;

        /// <summary>The badge of each achievement, by its id.</summary>
        public static readonly IReadOnlyDictionary<string, string> Achievements = ListAchievements();

        /// <summary>
        /// Needs constants alone, so it does not matter where in the class the field that calls it
        /// stands. A static readonly field declared below that one would still be unset here.
        /// </summary>
        static Dictionary<string, string> ListAchievements()
        {
            // Keys are ids without their common beginning, values are file names without their
            // folder. The number in brackets is part of the text of the key and has to match
            // exactly.
            var badges = new Dictionary<string, string>
            {
                ["puzzle.[1]"] = "badge_one_done",
                ["puzzle.[5]"] = "badge_beginner",
                ["puzzle.[10]"] = "badge_letter",
                ["puzzle.[50]"] = "badge_word",
                ["puzzle.[150]"] = "badge_brainiac",
                ["puzzle.[500]"] = "badge_summa_zubo",
                ["mp.winstreak.[3]"] = "multiplayer3",
                ["mp.winstreak.[5]"] = "multiplayer5",
                ["mp.winstreak.[10]"] = "multiplayer10",
                ["daily.[7]"] = "badge_wizard",
            };
            // Counts from 1 and includes the last world, so 55 entries join the 10 above and make
            // 65. World 7 gets the key world.[7] and the name badge_map7.
            for (var world = 1; world <= Worlds; world++)
                badges[$"world.[{world}]"] = $"badge_map{world}";
            var paths = new Dictionary<string, string>();
            // Adds what all entries have in common: puzzle.[5] becomes achievement.puzzle.[5] and
            // leads to Sprites/Achievement/badge_beginner.
            foreach (var (id, badge) in badges)
                paths["achievement." + id] = SpriteFolder + AchievementsFolder + badge;
            // Has no entry for other ids, and the indexer throws on a missing key, so use
            // TryGetValue where an id may be unknown.
            return paths;
        }
    }
}

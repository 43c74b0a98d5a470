/*
 * Answers whether versus features, nags and tutorials should appear, from the config, the player's
 * puzzle number and completed tutorials, and counters and flags in UserDefaultsService. Callers
 * ask a Should method and report back through methods such as PlayedMultiplayerMatch or
 * IgnoredEndMatchAddFriend, which change later answers. The config is read from the database once
 * and then served from configCache until UpdateConfig replaces both.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;

// Who sees what of the versus mode, and when it is explained.
public sealed partial class MultiplayerService
{
    /// <summary>
    /// The three strings are storage keys; changing one makes what was saved under it read as
    /// unset.
    /// </summary>
    const string KEY_SENT_EVENT_POWERUP_USE_REVEAL_LETTER_MULTIPLAYER = "a49cc89d-a898-42e4-bb8e-13716b2077c4";
    const string MATCH_END_ADD_IGNORED_TIMES = "117CFCB0-1D43-4F6A-84FC-E44EBE251D79";
    const string MATCH_END_SEEN_TUTORIAL = "8F7120AF-C4BB-447A-A3CC-680C2F15967D";
    const int IGNORE_THRESHOLD = 5;

    static readonly Kept<MultiplayerConfig?> configCache = new();

    /// <summary>
    /// Returned by ref, so that ??= and plain assignment write into configCache itself.
    /// </summary>
    static ref MultiplayerConfig? ConfigCache => ref configCache.Value;

    static int NumeroDoPuzzle => PlayerService.CarregarProgressoLocal(LanguageService.GetLanguage()!.Id).NumeroDoPuzzle;

    public static MultiplayerConfig GetConfig() => ConfigCache ??= GetConfigFromDB();

    public static MultiplayerConfig GetConfigFromDB()
    {
        using var session = new Session();
        // With nothing stored, a config with default values stands in, so callers need no null
        // check.
        return new MultiplayerConfigRepository(session).Get() ?? new();
    }

    public static void UpdateConfig(MultiplayerConfig config)
    {
        using var session = new Session();
        session.ReplaceAll([config]);
        // Cached after the write, so if the database throws, the previous config stays in use.
        ConfigCache = config;
    }

    public static bool CanSeeMultiplayerFeatures() =>
        GetConfig().Enabled && LanguageService.CanSeeMultiplayerFeatures() && GrupoABService.CanSeeMultiplayerFeatures();

    /// <summary>
    /// The comparison is strict: with MinPuzzle 10, puzzle 10 gives false and 11 gives true.
    /// Completing either profile tutorial ends the offer.
    /// </summary>
    public bool ShouldShowProfileOpenTutorial() =>
        TutorialConfigService.GetTutorialConfigs()?.Profile is { Enabled: true } config
        && !PlayerService.CompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_OPEN_PROFILE)
        && !PlayerService.CompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_EDIT_PROFILE)
        && NumeroDoPuzzle > config.MinPuzzle;

    /// <summary>
    /// Completing the nag tutorial counts as much as progress does, so a player who has already
    /// played a match keeps the nag below MinPuzzle.
    /// </summary>
    public bool ShouldShowMultiplayerNag() =>
        CanSeeMultiplayerFeatures()
        && TutorialConfigService.GetTutorialConfigs()?.Multiplayer is { Enabled: true } config
        && (NumeroDoPuzzle > config.MinPuzzle || PlayerService.CompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_NAG_MULTIPLAYER));

    public bool ShouldShowTutorialMultiplayerNag() =>
        ShouldShowMultiplayerNag() && !PlayerService.CompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_NAG_MULTIPLAYER);

    public void PlayedMultiplayerMatch()
    {
        if (!PlayerService.CompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_NAG_MULTIPLAYER))
            PlayerService.SetCompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_NAG_MULTIPLAYER);
    }

    /// <summary>
    /// Strictly above the threshold of 5, so the sixth ignored offer is the first to bring the
    /// tutorial; once seen, it stays away whatever the count.
    /// </summary>
    public bool ShouldShowTutorialAddFriend() =>
        UserDefaultsService.GetInt(MATCH_END_ADD_IGNORED_TIMES, 0) > IGNORE_THRESHOLD
        && !UserDefaultsService.GetBool(MATCH_END_SEEN_TUTORIAL);

    public void IgnoredEndMatchAddFriend() =>
        UserDefaultsService.Save(MATCH_END_ADD_IGNORED_TIMES, UserDefaultsService.GetInt(MATCH_END_ADD_IGNORED_TIMES, 0) + 1);

    public void EndMatchFriendAddedTutorialSeen() => UserDefaultsService.Save(MATCH_END_SEEN_TUTORIAL, true);

    public static bool HasUsedMultiplayerRevealLetterBefore() =>
        UserDefaultsService.GetBool(KEY_SENT_EVENT_POWERUP_USE_REVEAL_LETTER_MULTIPLAYER);

    public static void UsedMultiplayerRevealLetterFirstTime() =>
        UserDefaultsService.Save(KEY_SENT_EVENT_POWERUP_USE_REVEAL_LETTER_MULTIPLAYER, true);
}

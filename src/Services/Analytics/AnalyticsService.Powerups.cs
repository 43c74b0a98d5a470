namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

// Power-ups and the tries to use them.
public sealed partial class AnalyticsService
{
    static readonly string KEY_SENT_EVENT_POWERUP_USE_REVEAL_LETTER = "c1e8adcf-bedf-44c0-8dd2-bd5f2080abd2";
    static readonly string KEY_SENT_EVENT_POWERUP_USE_REVEAL_WORD = "773ba168-9af2-4155-9bb5-3bd3261076d4";
    static readonly string KEY_SENT_EVENT_POWERUP_USE_RAIN = "f4b49c9e-5bfb-432d-8c06-82ac0e0dba7b";
    static readonly string KEY_SENT_EVENT_POWERUP_USE_ANAGRAM = "1cbf1f2a-dd20-4da2-8d89-2b854cf42f07";
    static readonly string KEY_SENT_EVENT_POWERUP_USE_ANAGRAM_SUCCESS = "55efe280-3933-4659-a918-e2fc514a8807";

    /// <summary>The first use of each on this device counts as a trial. It costs nothing, but for the revealed letter.</summary>
    public static void PowerupUtilizado(
        PowerupType powerupType,
        int powerupCost,
        PuzzleType puzzleType,
        Guid packId,
        int indiceDaFase,
        int numeroMundo,
        int indiceGrupo,
        string track,
        Guid cifraId,
        int powerupRevealed
    )
    {
        var firstUse = powerupType switch
        {
            PowerupType.REVEAL_LETTER => KEY_SENT_EVENT_POWERUP_USE_REVEAL_LETTER,
            PowerupType.REVEAL_WORD => KEY_SENT_EVENT_POWERUP_USE_REVEAL_WORD,
            PowerupType.LETTERS_RAIN => KEY_SENT_EVENT_POWERUP_USE_RAIN,
            PowerupType.ANAGRAM => KEY_SENT_EVENT_POWERUP_USE_ANAGRAM,
            _ => null,
        };
        if (firstUse is null)
            return;
        var trial = IsFirst(firstUse);
        if (trial && powerupType != PowerupType.REVEAL_LETTER)
            powerupCost = 0;
        var lang = LanguageService.GetLanguage()!.Locale;
        var ev = OfPuzzle(
            (trial ? "ft_" : "") + GetPowerupEventName(powerupType),
            puzzleType,
            packId,
            indiceDaFase,
            numeroMundo,
            indiceGrupo,
            track
        );
        if (powerupType != PowerupType.ANAGRAM)
            ev.With("qtd", powerupRevealed);
        if (cifraId != Guid.Empty)
            ev.With("cifra_id", cifraId);
        TrackEvent(ev.With("lang", lang).With("custo", powerupCost).ToBackend());
        PowerupUtilizadoTotal(
            powerupType,
            powerupCost,
            trial,
            puzzleType,
            packId,
            indiceDaFase,
            numeroMundo,
            indiceGrupo,
            track,
            cifraId,
            lang
        );
    }

    public static void PowerupUtilizadoTotal(
        PowerupType powerupType,
        int powerupCost,
        bool trial,
        PuzzleType puzzleType,
        Guid packId,
        int indiceDaFase,
        int numeroMundo,
        int indiceGrupo,
        string track,
        Guid cifraId,
        string lang
    )
    {
        var ev = OfPuzzle("powerup_utilizado_total", puzzleType, packId, indiceDaFase, numeroMundo, indiceGrupo, track)
            .With("tipo", (int)powerupType)
            .With("custo", powerupCost)
            .With("trial", trial)
            .With("lang", lang);
        if (cifraId != Guid.Empty)
            ev.With("cifra_id", cifraId);
        TrackEvent(ev.ToBackend());
    }

    public static void PowerupUtilizado(
        IPowerupCrossword powerup,
        IPuzzleCrossword puzzle,
        ICifraCrossword? cifra,
        int powerupRevealed
    )
    {
        var p = new Dictionary<string, string>();
        AddPuzzleParams(p, puzzle);
        AddPowerupParams(p, powerup.Config);
        if (cifra is not null)
            p["cifra_id"] = cifra.Id.ToString();
        TrackEvent(new AnalyticsEvent(GetPowerupEventName(powerup.GetPowerupType()), p).With("qtd", powerupRevealed).ToBackend());
        TrackEvent(new AnalyticsEvent("powerup_utilizado_total", p).ToBackend());
    }

    public static void AddPowerupParams(Dictionary<string, string> p, IPowerupConfig powerupConfig)
    {
        p["tipo"] = ((int)powerupConfig.PowerupType).ToString(CultureInfo.InvariantCulture);
        p["custo"] = powerupConfig.Preco.ToString(CultureInfo.InvariantCulture);
    }

    public static void FirstTimeMultiplayerPowerup(PowerupType powerupType) =>
        TrackEvent(new("ft_mp_" + GetPowerupEventName(powerupType)));

    public static void PowerupUseNoTokens(PowerupType powerupType) =>
        TrackEvent(new AnalyticsEvent(GetPowerupEventName(powerupType) + "_no_tokens").ToBackend());

    public static void PowerupBlocked(PowerupType powerupType) =>
        TrackEvent(new AnalyticsEvent(GetPowerupEventName(powerupType) + "_blocked").ToBackend());

    public static void PowerupAnagramSuccess()
    {
        if (IsFirst(KEY_SENT_EVENT_POWERUP_USE_ANAGRAM_SUCCESS))
            TrackEvent(new AnalyticsEvent("ft_powerup_anagrama_success").ToBackend());
    }

    public static string GetPowerupEventName(PowerupType powerupType) =>
        powerupType switch
        {
            PowerupType.REVEAL_LETTER => "powerup_reveal_letter",
            PowerupType.REVEAL_WORD => "powerup_reveal_word",
            PowerupType.LETTERS_RAIN => "powerup_chuva_letras",
            PowerupType.ANAGRAM => "powerup_anagrama",
            _ => "",
        };
}

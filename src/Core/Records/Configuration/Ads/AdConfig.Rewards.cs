/*
 * Carries the settings of the placements where a video brings the player something, one nested
 * class for each. The JSON constructors copy the keys into properties, while the parameterless
 * ones leave Active false and the numbers at 0. Deciding on an offer is left to the code that
 * reads these values. Several keys are shorter than their properties, so it is the key strings,
 * not the property names, that must match the configuration.
 */
namespace Quorvel.Pelliwick.Domain;

public sealed partial class AdConfig
{
    /// <summary>A video offered when a puzzle begins.</summary>
    public sealed class PlacementPuzzleStartAdConfig
    {
        public PlacementPuzzleStartAdConfig() { }

        /// <summary>
        /// Every key is required, even when Active is false: the indexer throws
        /// KeyNotFoundException on the first one absent. A key added here must therefore be in the
        /// configuration before this code reads it.
        /// </summary>
        public PlacementPuzzleStartAdConfig(Dictionary<string, object?> json)
        {
            Active = json["Active"].AsBoolean();
            Cpv = json["Cpv"].AsInt();
            Rwd = json["Rwd"].AsInt();
            Dnt = json["Dnt"].AsInt();
            TdeMin = json["TdeMin"].AsInt();
            TdeMax = json["TdeMax"].AsInt();
            NrDeVezesParaSkipar = json["NrDeVezesParaSkipar"].AsInt();
            NrDeDiasQueNaoMostra = json["NrDeDiasQueNaoMostra"].AsInt();
            // From here the keys are abbreviations unlike the property names; searching the
            // configuration for the property name finds nothing.
            NrDeVezesParaMostrarCasoZeroCoinsAposSkip = json["NrDVPMCZCAS"].AsInt();
            CooldownCasoZeroCoinsAposSkip = json["CCZCAS"].AsInt();
        }

        public bool Active { get; set; }

        /// <summary>The chance of an offer, in per cent.</summary>
        public int Cpv { get; set; }

        public int Rwd { get; set; }
        public int Dnt { get; set; }

        /// <summary>The offer comes after this many seconds at the earliest.</summary>
        public int TdeMin { get; set; }

        /// <summary>
        /// Read independently of TdeMin and stored as received, so the order of the two is settled
        /// by the configuration.
        /// </summary>
        public int TdeMax { get; set; }

        /// <summary>Refusals after which the offer rests.</summary>
        public int NrDeVezesParaSkipar { get; set; }

        /// <summary>
        /// Belongs with NrDeVezesParaSkipar: that one counts refusals, this one days.
        /// </summary>
        public int NrDeDiasQueNaoMostra { get; set; }

        /// <summary>Offers all the same, to a player without coins, while it rests.</summary>
        public int NrDeVezesParaMostrarCasoZeroCoinsAposSkip { get; set; }

        /// <summary>Days until those begin again.</summary>
        public int CooldownCasoZeroCoinsAposSkip { get; set; }
    }

    /// <summary>A video offered when a puzzle is solved.</summary>
    public sealed class PuzzleCompleteAdValuesConfig
    {
        public PuzzleCompleteAdValuesConfig() { }

        /// <summary>
        /// Here the keys equal the property names, so a renamed property and its key are easily
        /// changed together by mistake; the key has to stay as the configuration has it.
        /// </summary>
        public PuzzleCompleteAdValuesConfig(Dictionary<string, object?> json)
        {
            Active = json["Active"].AsBoolean();
            NdrVistosParaAtingirThr = json["NdrVistosParaAtingirThr"].AsInt();
            CpvAcmDoThr = json["CpvAcmDoThr"].AsInt();
            CpvAbxDoThr = json["CpvAbxDoThr"].AsInt();
            VarValMinGanho = json["VarValMinGanho"].AsInt();
            VarValMaxGanho = json["VarValMaxGanho"].AsInt();
            MinDeSaldoPvaSemGastarPwp = json["MinDeSaldoPvaSemGastarPwp"].AsInt();
            MinRwd = json["MinRwd"].AsInt();
            MaxRwd = json["MaxRwd"].AsInt();
            RwdCasoMinDeSaldo = json["RwdCasoMinDeSaldo"].AsInt();
            CpvCasoMinDeSaldo = json["CpvCasoMinDeSaldo"].AsInt();
        }

        public bool Active { get; set; }
        public int NdrVistosParaAtingirThr { get; set; }
        public int CpvAcmDoThr { get; set; }
        public int CpvAbxDoThr { get; set; }
        public int VarValMinGanho { get; set; }
        public int VarValMaxGanho { get; set; }
        public int MinDeSaldoPvaSemGastarPwp { get; set; }
        public int MinRwd { get; set; }
        public int MaxRwd { get; set; }
        /// <summary>
        /// This and CpvCasoMinDeSaldo are kept apart from MinRwd, MaxRwd and the two Cpv values
        /// around the Thr, so changing those does not touch this case.
        /// </summary>
        public int RwdCasoMinDeSaldo { get; set; }
        public int CpvCasoMinDeSaldo { get; set; }
    }

    /// <summary>A video that doubles the daily reward.</summary>
    public sealed class PlacementDoubleDailyRewardAdConfig
    {
        public PlacementDoubleDailyRewardAdConfig() { }

        /// <summary>
        /// Only Active keeps its name as a key. Nrvs and Nrdnm fill properties that
        /// PlacementPuzzleStartAdConfig also has but reads from the long names, so the two
        /// constructors cannot share their key strings.
        /// </summary>
        public PlacementDoubleDailyRewardAdConfig(Dictionary<string, object?> json)
        {
            Active = json["Active"].AsBoolean();
            NrDeVezesParaSkipar = json["Nrvs"].AsInt();
            NrDeDiasQueNaoMostra = json["Nrdnm"].AsInt();
            NrDeTentativas = json["Nrdt"].AsInt();
        }

        public bool Active { get; set; }

        /// <summary>Refusals after which the offer rests.</summary>
        public int NrDeVezesParaSkipar { get; set; }

        public int NrDeDiasQueNaoMostra { get; set; }

        /// <summary>Seconds to wait for a video.</summary>
        public int NrDeTentativas { get; set; }
    }

    /// <summary>Coins for a video, offered in the shop and by badges.</summary>
    public sealed class PlacementFreeTokensAdConfig
    {
        public PlacementFreeTokensAdConfig() { }

        /// <summary>
        /// Reads thirteen keys, all required. A null value gets past the indexer and is left to the
        /// conversion method, unlike an absent key, which throws here.
        /// </summary>
        public PlacementFreeTokensAdConfig(Dictionary<string, object?> json)
        {
            Active = json["Active"].AsBoolean();
            // Lvd is the limit for a day and Ldvpp, further down, the one for a period; the keys
            // are easily mixed up, and as both are whole numbers the compiler would not notice.
            LimiteDeVideosDiario = json["Lvd"].AsInt();
            BadgeModalOutOfTokensActive = json["Bmoot"].AsBoolean();
            BadgeMenuTopActive = json["Bmt"].AsBoolean();
            NrDeTokens = json["Nrt"].AsInt();
            PuzzleMinParaVerBadgeNoGameplay = json["Pminpvbng"].AsInt();
            MaxDeTokensParaVer = json["Maxtpv"].AsInt();
            NumeroDePuzzlesChangeBadgeMapa = json["Ndpcbm"].AsInt();
            MinDeTokensParaEsconderBadge = json["Mdtpeb"].AsInt();
            NumeroDePuzzlesSemUsarParaEsconderBadge = json["Ndpsupeb"].AsInt();
            TempoDeEsperaCasoNoFill = json["Tdecnf"].AsInt();
            LimiteDeVideosPorPeriodo = json["Ldvpp"].AsInt();
            // The only value here that becomes a TimeSpan; its unit is settled in AsTimeSpan, so
            // it cannot be read as a plain number like the others.
            DuracaoDoPeriodo = json["Ddp"].AsTimeSpan();
        }

        public bool Active { get; set; }
        public int LimiteDeVideosDiario { get; set; }
        public bool BadgeModalOutOfTokensActive { get; set; }
        public bool BadgeMenuTopActive { get; set; }
        public int NrDeTokens { get; set; }
        public int PuzzleMinParaVerBadgeNoGameplay { get; set; }
        public int MaxDeTokensParaVer { get; set; }
        public int NumeroDePuzzlesChangeBadgeMapa { get; set; }
        public int MinDeTokensParaEsconderBadge { get; set; }
        public int NumeroDePuzzlesSemUsarParaEsconderBadge { get; set; }

        /// <summary>Seconds to wait for a video.</summary>
        public int TempoDeEsperaCasoNoFill { get; set; }

        /// <summary>
        /// Counts videos within one DuracaoDoPeriodo, so the two values have to be changed with
        /// each other in mind.
        /// </summary>
        public int LimiteDeVideosPorPeriodo { get; set; }

        /// <summary>A period begins with its first video.</summary>
        public TimeSpan DuracaoDoPeriodo { get; set; }
    }

    /// <summary>A video that saves a broken streak.</summary>
    public sealed class PlacementStreakRecoveryConfig
    {
        public PlacementStreakRecoveryConfig() { }

        /// <summary>
        /// The switch is the only setting, yet its key is still required.
        /// </summary>
        public PlacementStreakRecoveryConfig(Dictionary<string, object?> json) => Active = json["Active"].AsBoolean();

        public bool Active { get; set; }
    }

    /// <summary>A video that opens a crossword of a past day.</summary>
    public sealed class PlacementUnlockCrosswordConfig
    {
        public PlacementUnlockCrosswordConfig() { }

        /// <summary>
        /// Read on its own, so this placement can be switched without touching the streak's.
        /// </summary>
        public PlacementUnlockCrosswordConfig(Dictionary<string, object?> json) => Active = json["Active"].AsBoolean();

        public bool Active { get; set; }
    }
}

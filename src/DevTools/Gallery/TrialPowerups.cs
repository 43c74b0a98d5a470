/*
 * Supplies the power-up rules for a trial board from a sample purse instead of a real player's
 * account. Amounts, affordability and spending are passed on to the Player in the purse, with
 * prices from a fixed config. Revealing a word is blocked until a tour is completed; the tracking
 * methods do nothing. Purse and unlock flag are static, so all instances share them.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain;

/// <summary>A purse with a little of everything, for as long as the page is open.</summary>
sealed class TrialPowerups : IPowerupServices
{
    /// <summary>
    /// The amounts are keyed by the number of the enum value, hence the casts.
    /// </summary>
    static readonly Kept<Player> purse = new(static () =>
        new()
        {
            Coins = 200,
            Powerups = new()
            {
                [(int)PowerupType.REVEAL_LETTER] = 5,
                [(int)PowerupType.LETTERS_RAIN] = 2,
                [(int)PowerupType.ANAGRAM] = 2,
                [(int)PowerupType.REVEAL_WORD] = 1,
            },
        }
    );

    /// <summary>
    /// Set by CompleteTour and read by IsBlocked.
    /// </summary>
    static readonly Kept<bool> wordUnlocked = new();

    /// <summary>
    /// Every type that the purse holds has its entry here, because Consume looks up the config by
    /// type.
    /// </summary>
    readonly PowerupsConfig config = new()
    {
        RevealLetterConfig = new() { PowerupType = PowerupType.REVEAL_LETTER, Preco = 25 },
        RevealWordConfig = new() { PowerupType = PowerupType.REVEAL_WORD, Preco = 90 },
        AnagramConfig = new() { PowerupType = PowerupType.ANAGRAM, Preco = 60 },
        LetterRainConfig = new()
        {
            PowerupType = PowerupType.LETTERS_RAIN,
            Preco = 60,
            QuantidadeLetrasReveladasInicio = 5,
            QuantidadeLestrasReveladasMeioJogo = 5,
            QuantidadeMaximaDeLetrasReveladasParaRevelarUmaCifra = 1,
            ArrayRevelacaoPrimeiraLetra = [1, 2],
        },
    };

    public PowerupsConfig GetConfig() => config;

    public int GetPowerupAmount(PowerupType type) => purse.Value.GetPowerupAmount(type);

    public bool CanUsePowerup(PowerupConfig powerup) => purse.Value.CanUsePowerup(powerup);

    /// <summary>
    /// The other types are never blocked. REVEAL_WORD is, for as long as the flag is false.
    /// </summary>
    public bool IsBlocked(PowerupType type) => type == PowerupType.REVEAL_WORD && !wordUnlocked.Value;

    public int PuzzlesLeftToUnlock(PowerupConfig powerup) => 1;

    public bool KnowsPowerups() => false;

    /// <summary>
    /// Hands the whole config of the type to the player, who adjusts the balance; the puzzle plays
    /// no part in it.
    /// </summary>
    public void Consume(Puzzle puzzle, PowerupType type, Action answered) => purse.Value.AjustarSaldo(config.GetConfig(type));

    public void CountUse(PuzzleController board, PowerupConfig powerup) { }

    public void TrackUse(PuzzleController board, PowerupConfig powerup, Cifra? cifra, int revealed) { }

    public void TrackRevealedLetter(PuzzleController board, Slot slot) { }

    public void TrackPress(PuzzleController board, PowerupType type) { }

    public void TrackBlocked(PowerupType type) { }

    public void TrackNoTokens(PowerupType type) { }

    public void TrackMissedClick(PuzzleController board, PowerupType type) { }

    /// <summary>
    /// Does not look at the type: whichever tour ends, the word power-up is unlocked.
    /// </summary>
    public void CompleteTour(PowerupType type) => wordUnlocked.Value = true;
}

/*
 * Holds the price and settings of the crossword powerups. The base class takes its type as a
 * value, while the two derived classes each fix theirs by overriding PowerupType. The letter rain
 * adds the amounts that PowerupCrosswordLetterRain reads on each use.
 */
namespace Quorvel.Pelliwick.Domain.Crossword;

public class PowerupCrosswordConfig(int preco, PowerupType powerupType = PowerupType.UNKNOWN) : IPowerupCrosswordConfig
{
    public PowerupCrosswordConfig()
        : this(1) { }

    public int Preco { get; set; } = preco;
    public virtual PowerupType PowerupType { get; set; } = powerupType;
}

public sealed class PowerupCrosswordRevealLetterConfig(int preco)
    : PowerupCrosswordConfig(preco),
        IPowerupCrosswordRevealLetterConfig
{
    public PowerupCrosswordRevealLetterConfig()
        : this(1) { }

    public override PowerupType PowerupType
    {
        get => PowerupType.REVEAL_LETTER;
        // Assignments are dropped without an error, so the type stays REVEAL_LETTER whatever is
        // written to it.
        set { }
    }
}

public sealed class PowerupCrosswordLetterRainConfig : PowerupCrosswordConfig, IPowerupCrosswordLetterRainConfig
{
    /// <summary>
    /// Leaves the price at 1, the letter amounts at 0 and the list of first letters empty.
    /// </summary>
    public PowerupCrosswordLetterRainConfig() { }

    public PowerupCrosswordLetterRainConfig(
        int preco,
        float percentualCorteTabuleiro,
        int quantidadeLetrasReveladasInicio,
        int quantidadeLetrasReveladasMeioJogo,
        int quantidadeMaximaDeLetrasReveladasParaRevelarUmaCifra,
        List<int> arrayRevelacaoPrimeiraLetra
    )
        : base(preco)
    {
        PercentualCorteTabuleiro = percentualCorteTabuleiro;
        QuantidadeLetrasReveladasInicio = quantidadeLetrasReveladasInicio;
        QuantidadeLetrasReveladasMeioJogo = quantidadeLetrasReveladasMeioJogo;
        QuantidadeMaximaDeLetrasReveladasParaRevelarUmaCifra = quantidadeMaximaDeLetrasReveladasParaRevelarUmaCifra;
        // The list is kept, not copied, so later changes by the caller show here.
        ArrayRevelacaoPrimeiraLetra = arrayRevelacaoPrimeiraLetra;
    }

    public override PowerupType PowerupType
    {
        get => PowerupType.LETTERS_RAIN;
        set { }
    }
    /// <summary>
    /// With the default of 1, Progress stays below the cut until the whole board is locked, so the
    /// early amount applies throughout play.
    /// </summary>
    public float PercentualCorteTabuleiro { get; private set; } = 1;
    public int QuantidadeLetrasReveladasInicio { get; private set; }
    public int QuantidadeLetrasReveladasMeioJogo { get; private set; }
    public int QuantidadeMaximaDeLetrasReveladasParaRevelarUmaCifra { get; private set; }
    public List<int> ArrayRevelacaoPrimeiraLetra { get; private set; } = [];
}

namespace Quorvel.Pelliwick.Domain.Interface;

public interface IPowerupCrosswordConfig : IPowerupConfig;

public interface IPowerupCrosswordRevealLetterConfig : IPowerupCrosswordConfig;

public interface IPowerupCrosswordLetterRainConfig : IPowerupCrosswordConfig
{
    /// <summary>The share of the board that ends the early game.</summary>
    float PercentualCorteTabuleiro { get; }

    int QuantidadeLetrasReveladasInicio { get; }
    int QuantidadeLetrasReveladasMeioJogo { get; }

    /// <summary>A letter that ends a word falls only while fewer letters than this have fallen.</summary>
    int QuantidadeMaximaDeLetrasReveladasParaRevelarUmaCifra { get; }

    /// <summary>How many letters may begin a word; one amount is drawn for each use.</summary>
    List<int> ArrayRevelacaoPrimeiraLetra { get; }
}

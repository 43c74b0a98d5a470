namespace Quorvel.Pelliwick.Domain;

public sealed class PowerupLetterRainConfig : PowerupConfig
{
    public PowerupLetterRainConfig() { }

    public PowerupLetterRainConfig(Dictionary<string, object?> json)
        : base(json, PowerupType.LETTERS_RAIN)
    {
        PercentualCorteTabuleiro = json["PCT"].AsFloat();
        QuantidadeLetrasReveladasInicio = json["QLRI"].AsInt();
        QuantidadeLestrasReveladasMeioJogo = json["QLRM"].AsInt();
        QuantidadeMaximaDeLetrasReveladasParaRevelarUmaCifra = json["QMDLRPRUC"].AsInt();
        ArrayRevelacaoPrimeiraLetra = json["ARPL"].AsInts();
    }

    /// <summary>The share of the board that ends the early game.</summary>
    public float PercentualCorteTabuleiro { get; set; } = 1;

    public int QuantidadeLetrasReveladasInicio { get; set; }
    public int QuantidadeLestrasReveladasMeioJogo { get; set; }

    /// <summary>A letter that ends a word falls only while fewer letters than this have fallen.</summary>
    public int QuantidadeMaximaDeLetrasReveladasParaRevelarUmaCifra { get; set; }

    public List<int> ArrayRevelacaoPrimeiraLetra { get; set; } = [];

    public int GetQuantidadeDeRevelacaoDaPrimeiraLetra() =>
        ArrayRevelacaoPrimeiraLetra.Count == 0 ? 0 : ArrayRevelacaoPrimeiraLetra.RandomElement();
}

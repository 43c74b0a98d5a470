namespace Quorvel.Pelliwick.Domain;

/// <summary>How many letters a solved answer gives to the other clues, as the server wants it tried out.</summary>
public sealed class TestePropagacao
{
    public const int IdValue = 1;

    public TestePropagacao() { }

    public TestePropagacao(Dictionary<string, object?> json)
    {
        Indice = json["IndiceAlgoritmoDePropagacao"].AsInt();
        Proporcoes = json["AlgoritmosPropagacao"].AsListOf(amounts => amounts.AsInts("AlgoritmosPropagacao"));
        if (json["MinimoSubtraidoDaPropagacao"] is { } lower)
            JapaneseLowerLerpCoeficient = lower.AsInt("MinimoSubtraidoDaPropagacao");
        if (json["MaximoSubtraidoDaPropagacao"] is { } upper)
            JapaneseUpperLerpCoeficient = upper.AsInt("MaximoSubtraidoDaPropagacao");
        if (json["SecondToLastPropagationOdds"] is { } odds)
            SecondToLastPropagationOdds = odds.AsInt("SecondToLastPropagationOdds");
    }

    public int Id { get; set; } = IdValue;

    /// <summary>Which list of <see cref="Proporcoes"/> is in use.</summary>
    public int Indice { get; set; } = 2;

    /// <summary>A main answer with no more empty cells than this is given no letters.</summary>
    public int MinimoDeSlotsDisponiveis { get; set; } = 1;

    /// <summary>Lists of amounts; for each letter of an answer one amount is drawn.</summary>
    public List<List<int>> Proporcoes { get; set; } =
    [
        [0, 1, 1, 2],
        [1, 1, 1, 2],
        [1, 1, 2, 2],
        [1, 1, 2, 3],
    ];

    public int MlIndice { get; set; }
    public string? MlGroup { get; set; }
    public bool MlUsed { get; set; }

    /// <summary>What an amount loses at the start of a Japanese puzzle; it grows to the upper one at the end.</summary>
    public int JapaneseLowerLerpCoeficient { get; set; }

    public int JapaneseUpperLerpCoeficient { get; set; } = 2;

    /// <summary>The chance, in percent, that the last cell but one of a clue may be filled.</summary>
    public int SecondToLastPropagationOdds { get; set; } = 100;

    /// <summary>Empty when the server named none.</summary>
    public List<int> ValoresDePropagacao() => Proporcoes.ElementAtOrDefault(Math.Min(Indice, Proporcoes.Count - 1)) ?? [];

    public void AddMachineLearningInfo(int indice, string group, bool used)
    {
        Indice = MlIndice = indice;
        MlGroup = group;
        MlUsed = used;
    }
}

/*
 * Mirrors the JSON of the daily crossword: its switch and prices, plus two lists with one entry
 * per grid size, for the power-ups and for the letters given away. The constructors read from the
 * outside in, each nested class taking its own object. LiveOpsHelper later turns both lists into
 * maps keyed by Tamanho, so the size must not repeat within a list.
 */
namespace Quorvel.Pelliwick.Service.Model;

public sealed class TodayCrosswordConfigModel
{
    public TodayCrosswordConfigModel() { }

    public TodayCrosswordConfigModel(Dictionary<string, object?> json)
    {
        Enabled = json["Enabled"].AsBoolean();
        UnlockPuzzleCost = json["UnlockPuzzleCost"].AsInt();
        MinPuzzleTodayCrossword = json["MinPuzzleTodayCrossword"].AsInt();
        // One entry here feeds two domain maps, since each holds both power-ups of its size.
        PowerUpConfigs = json["PowerUpConfigs"].AsRecords(size => new PowerupCrosswordConfigsModel(size));
        PropagacaoConfigs = json["PropagacaoConfigs"].AsRecords(size => new PropagacaoCrosswordModel(size));
    }

    public bool Enabled { get; set; }
    public int UnlockPuzzleCost { get; set; }
    public int MinPuzzleTodayCrossword { get; set; }
    public List<PowerupCrosswordConfigsModel> PowerUpConfigs { get; set; } = [];
    public List<PropagacaoCrosswordModel> PropagacaoConfigs { get; set; } = [];
}

/// <summary>The power-ups of one size of grid.</summary>
public sealed class PowerupCrosswordConfigsModel
{
    public PowerupCrosswordConfigsModel() { }

    public PowerupCrosswordConfigsModel(Dictionary<string, object?> json)
    {
        RvlLtr = new(json["RvlLtr"].AsObject());
        LtrRn = new(json["LtrRn"].AsObject());
        // Becomes the map key in LiveOpsHelper.BySize, which throws when two entries of the list
        // share it.
        Tamanho = json["Tamanho"].AsInt();
    }

    public PowerupCrosswordConfigModel RvlLtr { get; set; } = new();
    public PowerupCrosswordLetterRainConfigModel LtrRn { get; set; } = new();
    public int Tamanho { get; set; }
}

/// <summary>
/// Left unsealed because the letter rain model inherits Prc and the reading of it.
/// </summary>
public class PowerupCrosswordConfigModel
{
    public PowerupCrosswordConfigModel() { }

    public PowerupCrosswordConfigModel(Dictionary<string, object?> json) => Prc = json["Prc"].AsInt();

    public int Prc { get; set; }
}

public sealed class PowerupCrosswordLetterRainConfigModel : PowerupCrosswordConfigModel
{
    public PowerupCrosswordLetterRainConfigModel() { }

    /// <summary>
    /// The base constructor runs first and reads Prc from the same object, so that key is required
    /// next to the five below.
    /// </summary>
    public PowerupCrosswordLetterRainConfigModel(Dictionary<string, object?> json)
        : base(json)
    {
        PCT = json["PCT"].AsFloat();
        QLRI = json["QLRI"].AsInt();
        QLRM = json["QLRM"].AsInt();
        QMDLRPRUC = json["QMDLRPRUC"].AsInt();
        ARPL = json["ARPL"].AsInts();
    }

    /// <summary>
    /// The default of 1 holds only without JSON; the JSON constructor requires the key and replaces
    /// it.
    /// </summary>
    public float PCT { get; set; } = 1;
    public int QLRI { get; set; }
    public int QLRM { get; set; }
    public int QMDLRPRUC { get; set; }
    public List<int> ARPL { get; set; } = [];
}

/// <summary>How many letters a solved answer gives away, by the share of the board that is solved.</summary>
public sealed class PropagacaoCrosswordModel
{
    public PropagacaoCrosswordModel() { }

    public PropagacaoCrosswordModel(Dictionary<string, object?> json)
    {
        // Whole numbers, as in 50 for half of the board; LiveOpsHelper divides them into fractions
        // such as 0.5.
        TiersThresholds = json["TiersThresholds"].AsInts();
        QtdParaPropagar = json["QtdParaPropagar"].AsInts();
        Tamanho = json["Tamanho"].AsInt();
    }

    /// <summary>In per cent.</summary>
    public List<int> TiersThresholds { get; set; } = [];

    public List<int> QtdParaPropagar { get; set; } = [];
    /// <summary>
    /// Must be unique within PropagacaoConfigs only; the same size also appearing among the
    /// power-ups is no clash, since each map is built separately.
    /// </summary>
    public int Tamanho { get; set; }
}

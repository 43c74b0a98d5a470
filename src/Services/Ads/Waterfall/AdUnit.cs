namespace Quorvel.Pelliwick.Util.Ad;

/// <summary>One place to ask for an advertisement, with the figures of the last time it was asked.</summary>
public sealed class AdUnit(
    int impression,
    int tier,
    string? server,
    string? value,
    int timeout,
    Dictionary<string, string> settings
)
{
    /// <summary>For the how-manieth advertisement of the day it is asked, from 0.</summary>
    public int Impression { get; } = impression;

    /// <summary>How many are asked before it.</summary>
    public int Tier { get; } = tier;

    public string Server { get; } = server ?? "";
    public string Value { get; } = value ?? "";

    /// <summary>In seconds; below 1 it is waited for without end.</summary>
    public int Timeout { get; } = timeout;

    public Dictionary<string, string> Settings { get; } = settings;
    public Guid RequestId { get; } = Guid.NewGuid();
    public string MediationAdapterClassName { get; private set; } = "";
    public TimeSpan LoadTime { get; set; }
    public TimeSpan ScreenDurationTime { get; set; }
    public double Revenue { get; set; }

    public void SetMediationAdapterClassName(string? className)
    {
        if (!string.IsNullOrEmpty(className))
            MediationAdapterClassName = className;
    }

    public override string ToString()
    {
        var network = MediationAdapterClassName.Length > 0 ? "/" + MediationAdapterClassName : "";
        return $"[{Impression} - {Tier}] ({Server}{network}){Value}, timeout: {Timeout} settings: {{"
            + $"{string.Concat(Settings.Select(static one => $"{one.Key}:{one.Value},"))}}}";
    }
}

/// <summary>Whom to ask for the how-manieth advertisement of the day, in turn.</summary>
public sealed record Impression(List<AdUnit> AdUnits);

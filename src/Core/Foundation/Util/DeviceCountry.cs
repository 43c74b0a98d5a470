namespace Quorvel.Pelliwick.Util;

/// <summary>The upper-case code of the country that the device is set to, such as "FR".</summary>
public static class DeviceCountry
{
    /// <summary>Set by the program, which can ask the device.</summary>
    public static Func<string> Source { get; set; } = () => "US";

    public static string Code => Source();
}

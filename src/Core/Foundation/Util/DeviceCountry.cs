namespace Quorvel.Pelliwick.Util;

/// <summary>The upper-case code of the country that the device is set to, such as "FR".</summary>
public static class DeviceCountry
{
    static readonly Kept<Func<string>> source = new(static () => () => "US");

    /// <summary>Set by the program, which can ask the device.</summary>
    public static ref Func<string> Source => ref source.Value;

    public static string Code => Source();
}

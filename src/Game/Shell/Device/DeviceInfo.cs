namespace Quorvel.Pelliwick.Util;

using System;
using System.Runtime.InteropServices;

/// <summary>Facts that the operating system tells.</summary>
public static class DeviceInfo
{
    const int VersionCode = 150;

    public static string Version { get; } = typeof(DeviceInfo).Assembly.GetName().Version!.ToString(3);

    public static int GetVersionCode() => VersionCode;

    /// <summary>The name by which the server knows this kind of client.</summary>
    public static string GetDeviceType() => "Android";

    public static string GetDeviceModel() => "Desktop";

    public static string GetDeviceModelDetail() => RuntimeInformation.RuntimeIdentifier;

    public static string GetOSVersion() => Environment.OSVersion.Version.ToString();
}

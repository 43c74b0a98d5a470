/*
 * Answers with a constant product name and environment, and takes the version from the platform
 * facts in Facts.
 */
namespace Quorvel.Service.Util;

using Quorvel.Service.Util.Interface;
using Facts = Quorvel.Pelliwick.Util.DeviceInfo;

public sealed class ApplicationInfo : IApplicationInfo
{
    public string ProductName => "Pelliwick";

    public string Version => Facts.Version;
}

public sealed class EnvironmentInfo : IEnvironmentInfo
{
    public string Get() => "UNKNOWN";
}

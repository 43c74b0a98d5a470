namespace Quorvel.Service.Util.Interface;

/// <summary>What the system tells of the device. Language and country are lower-case codes, empty when it tells none.</summary>
public interface IDeviceInfo : Quorvel.Pelliwick.Service.Util.Interface.Device.IDeviceInfo
{
    string OsVersion();
    string Model();
    string ManufacturerModel();
    string Type();
    string HardwareId();

    /// <summary>Tells the identifier for advertising, or an empty text.</summary>
    void Idfa(Action<string> callback);

    /// <summary>One of these two words.</summary>
    string PhoneOrTablet();
}

public interface IApplicationInfo
{
    string ProductName { get; }
    string Version { get; }
}

public interface IEnvironmentInfo
{
    string Get();
}

namespace Quorvel.Pelliwick.Service.Util.Interface.Device;

/// <summary>What the device says of its user: short codes such as "en" and "us".</summary>
public interface IDeviceInfo
{
    string GetLanguage();
    string GetCountry();
}

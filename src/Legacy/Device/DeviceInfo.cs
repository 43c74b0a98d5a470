/*
 * Turns the platform's facts about the device into the strings that services ask for. Language,
 * country and type come in lower case, so codes compared with them must be lower case too.
 */
namespace Quorvel.Service.Util;

using Quorvel.Logging;
using Quorvel.Service.Util.Interface;
using Facts = Quorvel.Pelliwick.Util.DeviceInfo;

public sealed class DeviceInfo : IDeviceInfo
{
    const float SmallestTabletInches = 2.85f;
    const float UnitsPerInch = 160;

    public string GetLanguage() => Ask(static locale => locale.Language);

    public string GetCountry() => Ask(static locale => locale.Country);

    public string OsVersion() => Facts.GetOSVersion();

    public string Model() => Facts.GetDeviceModel();

    public string ManufacturerModel() => Facts.GetDeviceModelDetail();

    public string Type() => Facts.GetDeviceType().ToLowerInvariant();

    public string HardwareId() => Facts.GetIdentifierForVendor();

    public void Idfa(Action<string> callback) => Facts.GetIdfa(callback);

    /// <summary>
    /// Width over 160 gives inches: 455 units fall below 2.85 and make a phone, 456 make a tablet.
    /// </summary>
    public string PhoneOrTablet() => Device.Width / UnitsPerInch < SmallestTabletInches ? "phone" : "tablet";

    /// <summary>
    /// A locale that cannot be read is logged and becomes an empty string, so no exception reaches
    /// the caller.
    /// </summary>
    string Ask(Func<LocaleWrapper, string> question)
    {
        try
        {
            return question(Facts.GetLocale()).ToLowerInvariant();
        }
        catch (Exception fault)
        {
            this.E(fault);
            return "";
        }
    }
}

namespace Quorvel.Pelliwick.Util;

/// <summary>Language and country of the device, such as "en" and "US".</summary>
/// <param name="Code">Both as the system writes them: "en_US".</param>
public sealed record LocaleWrapper(string Code, string Language, string Country);

/*
 * Represents a country by code and name, with a flag for the player's own. The flag is changed in
 * memory alone; saving it is up to the caller.
 */
namespace Quorvel.Pelliwick.Domain;

using System.ComponentModel.DataAnnotations;

public sealed class Country : ICountry
{
    public Country() { }

    public Country(string? countryCode, string? name, bool current)
    {
        // Refuses blank values, so a bad record fails here before it can be stored.
        if (string.IsNullOrWhiteSpace(countryCode))
            throw new ArgumentException("Value cannot be null or whitespace.", nameof(countryCode));
        if (string.IsNullOrWhiteSpace(name))
            throw new ArgumentException("Value cannot be null or whitespace.", nameof(name));
        (Id, CountryCode, Name, Current) = (Guid.NewGuid(), countryCode, name, current);
    }

    public Country(Dictionary<string, object?> json)
    {
        // Accepts either key for the code; if neither is there, the indexer throws.
        CountryCode = json[json.ContainsKey("Code") ? "Code" : "CountryCode"].AsString() ?? "";
        Name = json["Name"].AsString() ?? "";
    }

    public Guid Id { get; private set; }

    /// <summary>
    /// The code is the key, as the constructor above makes a new Id for each object.
    /// </summary>
    [Key]
    public string CountryCode { get; private set; } = "";

    public string Name { get; private set; } = "";

    public bool Current { get; private set; }

    public void SetAsPlayerCountry() => Current = true;

    public void UnsetAsPlayerCountry() => Current = false;

    public override string ToString() => $"[Country: {Name}; Code: {CountryCode}]";
}

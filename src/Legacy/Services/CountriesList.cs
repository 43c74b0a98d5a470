namespace Quorvel.Service.Model;

/// <summary>The countries that the server knows.</summary>
public sealed class CountriesList
{
    public List<Country> Countries { get; set; } = [];

    public sealed class Country
    {
        public string Code { get; set; } = "";
        public string Name { get; set; } = "";
    }
}

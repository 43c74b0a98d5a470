/*
 * Carries a country as the server sends it; both values may be missing.
 */
namespace Quorvel.Pelliwick.Service.Model;

using Quorvel.Service.Model.Interface;

public sealed class CountryModel : IModel
{
    public string? Code { get; set; }
    public string? Name { get; set; }
}

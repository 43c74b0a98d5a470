/*
 * Describes a country with a mark that tells whether it is the player's.
 */
namespace Quorvel.Pelliwick.Domain.Interface;

using Quorvel.DataMapper.Interface;

public interface ICountry : IRoot
{
    string CountryCode { get; }
    string Name { get; }
    bool Current { get; }
    void SetAsPlayerCountry();
    void UnsetAsPlayerCountry();
}

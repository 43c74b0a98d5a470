/*
 * Describes a language, with marks for the default one and the player's.
 */
namespace Quorvel.Pelliwick.Domain.Interface;

using Quorvel.DataMapper.Interface;

public interface ILanguage : IRoot
{
    string Nome { get; }
    string Locale { get; }
    bool Default { get; }
    bool Current { get; }
    void SetAsPlayerLanguage();
    void UnsetAsPlayerLanguage();
}

/*
 * Checks id, name and locale on creation, so that a language built from a faulty server record
 * throws instead of being stored. The mark for the player's language can change later, in memory
 * alone; the caller saves it.
 */
namespace Quorvel.Pelliwick.Domain;

/// <summary>A language with worlds, packs and texts of its own.</summary>
public sealed class Language : ILanguage
{
    public Language() { }

    public Language(Guid id, string? nome, string? locale, bool @default, bool current)
    {
        // An empty id is refused because languages are found and compared by id.
        if (id == Guid.Empty)
            throw new ArgumentException("Value cannot be null or empty.", nameof(id));
        if (string.IsNullOrWhiteSpace(nome))
            throw new ArgumentException("Value cannot be null or whitespace.", nameof(nome));
        if (string.IsNullOrWhiteSpace(locale))
            throw new ArgumentException("Value cannot be null or whitespace.", nameof(locale));
        (Id, Nome, Locale, Default, Current) = (id, nome, locale, @default, current);
    }

    public Guid Id { get; private set; }
    public string Nome { get; private set; } = "";
    public string Locale { get; private set; } = "";
    public bool Default { get; private set; }
    public bool Current { get; private set; }

    public void SetAsPlayerLanguage() => Current = true;

    public void UnsetAsPlayerLanguage() => Current = false;
}

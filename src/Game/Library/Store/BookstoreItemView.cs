namespace Quorvel.Pelliwick.View.BookLibrary;

using Quorvel.Pelliwick.Util.UI;

/// <summary>A card of the store: a book with its price, or the free Revu.</summary>
public sealed class BookstoreItemView : GridLayoutElement
{
    public required BookView BookView { get; init; }

    public required Label Theme { get; init; }

    public required Label Description { get; init; }

    /// <summary>Lies over a card that is done with.</summary>
    public required Element DisabledTint { get; init; }

    public required Element Checkmark { get; init; }

    public required UIScaler UiScaler { get; init; }

    public void Setup(string theme, string description, bool done, bool alreadyBought)
    {
        (Theme.Text, Description.Text) = (theme, description);
        (DisabledTint.Active, Checkmark.Active) = (done, alreadyBought);
    }

    public override IEnumerator<Wait> UpdateLayout()
    {
        UiScaler.Fit();
        yield break;
    }
}

/*
 * Fills one card of the store, either with the free Revu or with a book and its price. Both setup
 * methods hand the texts and marks to BookstoreItemView and then set up the action button.
 * NoRevuButton is on only for a book that is neither bought nor affordable. A book's action button
 * stays locked until its cover has loaded.
 */
namespace Quorvel.Pelliwick.Controller.BookLibrary;

using System.Globalization;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.View.BookLibrary;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;

/// <summary>One thing to get in the store.</summary>
public sealed class BookstoreItemController : Component
{
    public required BookstoreItemView BookstoreItemView { get; init; }

    public required DefaultButtonTemplate ActionButton { get; init; }

    /// <summary>Answers taps while the player cannot pay.</summary>
    public required Button NoRevuButton { get; init; }

    public void SetupFreeRevu(Action onClick, bool canGetFreeRevu)
    {
        NoRevuButton.Element.Active = false;
        BookstoreItemView.Setup(
            Localizable.GetTranslation("bookstore_item_free_revu_title"),
            LibraryService.GetConfig()!.BookstoreConfig.AmountFreeRevu.ToString(CultureInfo.InvariantCulture),
            done: !canGetFreeRevu,
            alreadyBought: false
        );
        ActionButton.Setup(Preset.MainActionTiny, Localizable.GetTranslation("bookstore_item_free_revu_btn"), onClick);
        ActionButton.Interactable = canGetFreeRevu;
    }

    /// <param name="theme">Null where the store does not tell it.</param>
    public void SetupBook(
        IBook book,
        IBookTheme? theme,
        int price,
        bool insufficientRevu,
        bool alreadyBought,
        Action onClick,
        TooltipController tooltip
    )
    {
        // The language cache must be there before this runs, as a null throws here.
        var locale = LanguageService.GetLanguageCache()!.Locale;
        // A bought book gets both the tint and the checkmark, while free Revu that is used up gets
        // the tint alone.
        BookstoreItemView.Setup(theme?.Name(locale) ?? "", book.Name(locale), alreadyBought, alreadyBought);
        NoRevuButton.Element.Active = insufficientRevu && !alreadyBought;
        NoRevuButton.OnClickCallback = () => tooltip.OnElementClick(Localizable.GetTranslation("no_revu_tooltip"));

        ActionButton.Element.Active = !alreadyBought;
        ActionButton.Setup(Preset.RevuTiny, price.ToString(CultureInfo.InvariantCulture), onClick);
        // Locked before the load starts, so that an answer which comes at once is not overwritten.
        ActionButton.Interactable = false;
        if (insufficientRevu)
            ActionButton.Text.Colour = Colour.Wrong;
        // Nobody buys what cannot be seen.
        BookstoreItemView.BookView.LoadCover(book, came => ActionButton.Interactable = came && !insufficientRevu);
    }
}

namespace Quorvel.Pelliwick.Controller.BookLibrary;

using System.Globalization;

/// <summary>The player's library: the building with its level, and the shelves below it.</summary>
public sealed class PlayerLibraryController : Component
{
    /// <summary>Lies over the building.</summary>
    public required Button LibraryButton { get; init; }

    public required TooltipController Tooltip { get; init; }

    public void Setup(int libraryLevel) =>
        LibraryButton.OnClickCallback = () =>
            Tooltip.OnElementClick(
                string.Format(CultureInfo.InvariantCulture, Localizable.GetTranslation("library_level_tooltip"), libraryLevel)
            );

    protected override void Disabled() => Tooltip.InstantHide();
}

/*
 * Looks up a player by code and shows the one found in a single row, which can then add or
 * challenge that player. A search starts from the button or from submitting the field, and ends in
 * either an error or a filled row. The scene sets OnAddFriend and OnClickGoToMatch, which are read
 * only when a result arrives.
 */
namespace Quorvel.Pelliwick.Controller.Social;

using System.Globalization;
using Quorvel.Pelliwick.Controller.Loading;

/// <summary>Tells the player's own code, and finds others by theirs.</summary>
public sealed class FriendSearchController : Component
{
    const string Owner = "FriendSearch";
    const int CodeLength = 7;

    public required Field CodeInput { get; init; }

    public required Button CopyButton { get; init; }

    public required Button SearchButton { get; init; }

    public required TooltipController Tooltip { get; init; }

    public required ProfileListItemController PlayerFound { get; init; }

    public required Label OwnCodeText { get; init; }

    public Action? OnAddFriend { get; set; }

    public Action<Guid>? OnClickGoToMatch { get; set; }

    string? Error
    {
        set => CodeInput.Element.Get<FieldFrame>()!.Error = value is null ? null : Localizable.GetTranslation(value);
    }

    public void Refresh()
    {
        // Without a visible result there is no row worth updating.
        if (PlayerFound.Element.Active)
            PlayerFound.Refresh();
    }

    public void CleanSearchStatus()
    {
        PlayerFound.Element.Active = false;
        Error = null;
        CodeInput.Text = "";
    }

    protected override void Created()
    {
        CleanSearchStatus();
        var code = PlayerProfileService.GetMyLocalProfile()?.Code ?? "";
        OwnCodeText.Text = string.Format(
            CultureInfo.InvariantCulture,
            Localizable.GetTranslation("search_player_your_code"),
            code
        );
        CopyButton.OnClickCallback = () =>
        {
            Clipboard.Text = code;
            Tooltip.OnElementClick(Localizable.GetTranslation("search_player_copied_tooltip"));
        };
        SearchButton.OnClickCallback = () => Search(CodeInput.Text);
        CodeInput.Submitted += Search;
    }

    void Search(string code)
    {
        // An earlier result goes first, so it can't stand beside the error of a new search.
        PlayerFound.Element.Active = false;
        // Only the lower bound is checked here: six characters stop with an error, seven or more
        // go to the backend.
        if (code.Length < CodeLength)
        {
            Error = "search_player_invalid_size";
            CodeInput.Focus();
            return;
        }
        OverlayController.Instance.Show(Owner);
        PlayerProfileService.GetPublicProfileFromBackend(Guid.Empty, null, code.ToUpperInvariant(), (_, player) =>
        {
            // The overlay is shared and outlives this component, so it is hidden before the Exists
            // check; otherwise leaving during a search would keep it up.
            OverlayController.Instance.Hide(Owner);
            if (player is null)
                AnalyticsService.SearchFriendFail();
            if (!Exists)
                return;
            Error = player is null ? "search_player_error_not_found" : null;
            PlayerFound.Element.Active = player is not null;
            if (player is not null)
                PlayerFound.Setup(
                    player,
                    ProfileListItemController.FriendSearch,
                    OnClickGoToMatch,
                    OnAddFriend,
                    mutualAddFriend: true
                );
        });
    }
}

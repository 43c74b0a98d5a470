/*
 * Builds the shop's content for whichever view hosts it. The host calls Init, which sets the
 * margins, shows the spinner and checks the connection; without one the error takes the place of
 * the content. Otherwise the invite data is refreshed and BuildShopItems fills the column: the
 * video card if its placement may be seen, then the social cards, at once or after the Facebook
 * service has initialized. The host is kept in view, through which the FAQ and the overlay are
 * reached.
 */
namespace Quorvel.Pelliwick.Controller.Shop;

/// <summary>What the shop shows: coins for a video, for a login and for friends, and where to read more.</summary>
public sealed partial class ShopController : Component
{
    /// <summary>
    /// A share of the parent's width, taken off at each side.
    /// </summary>
    const float TabletMargin = 0.065f;

    /// <summary>
    /// Null until Init, so Init has to run before the FAQ or invite button can be used.
    /// </summary>
    IShopViewController view = null!;

    /// <summary>The column of the shop; on a tablet it leaves room at its sides.</summary>
    public required Element MainContainer { get; init; }

    public required Element InternetErrorContainer { get; init; }

    public required Group LoadingSpinner { get; init; }

    /// <summary>All that scrolls.</summary>
    public required ColumnLayout ShopItensContainer { get; init; }

    public required RowLayout TokensLineHolder1st { get; init; }

    public required Func<FreeRewardController> FreeTokensShopItemTemplate { get; init; }

    public required ShopFacebookItemController FacebookConnectItemController { get; init; }

    public required ShopFacebookItemController FacebookInviteItemController { get; init; }

    public required Button BtnFaq { get; init; }

    public required Element TermsAndPrivacy { get; init; }

    public required Button BtnTerms { get; init; }

    public required Button BtnPrivacy { get; init; }

    static bool TabletMode => Device.IsTablet && Device.IsWide;

    /// <param name="bottomScrollPadding">What covers the end of the column.</param>
    public void Init(IShopViewController shopView, int bottomScrollPadding)
    {
        view = shopView;
        var padding = ShopItensContainer.Padding with { Bottom = bottomScrollPadding };
        if (TabletMode)
        {
            // A parent 1000 wide gives 0.065 × 1000 = 65: the near offset becomes 65 and the far
            // one -65, so both edges move inwards. MainContainer must already have a parent.
            var margin = TabletMargin * MainContainer.Parent!.Width;
            MainContainer.OffsetMin = MainContainer.OffsetMin with { X = margin };
            MainContainer.OffsetMax = MainContainer.OffsetMax with { X = -margin };
            padding = padding with { Top = 100 };
        }
        ShopItensContainer.Padding = padding;
        // Only the spinner shows until either the error or the content takes over.
        InternetErrorContainer.Active = ShopItensContainer.Element.Active = false;
        LoadingSpinner.Element.Active = true;
        if (!InternetService.Instance.HasInternet())
        {
            ActivateInternetErrorLayout();
            return;
        }
        // The result is not looked at, as SetupCards reads the invite from the cache. The shop may
        // be gone by the time this returns.
        ShareService.AppInviteRefresh(_ =>
        {
            if (Exists)
                BuildShopItems();
        });
    }

    protected override void Created()
    {
        // The lambda reads view at the tap, not here, so this may run before Init has set it.
        BtnFaq.OnClickCallback = () => view.ShowFaq();
        BtnTerms.OnClickCallback = static () => Read("TermsOfService");
        BtnPrivacy.OnClickCallback = static () => Read("PrivacyPolicy");
    }

    static void Read(string page) => Links.Open(BaseService.LinkTo($"Terms/{page}?lang={LanguageService.GetLanguage()?.Locale}"));

    void ActivateInternetErrorLayout()
    {
        InternetErrorContainer.Active = true;
        LoadingSpinner.Element.Active = ShopItensContainer.Element.Active = false;
    }

    void BuildShopItems()
    {
        ShopItensContainer.Element.Active = true;
        if (TabletMode)
            (TokensLineHolder1st.Padding, TokensLineHolder1st.Spacing) = (new(26, 0, 26, 0), 37);
        // With no card to show, the whole line is switched off, so it leaves no empty row in the
        // column.
        TokensLineHolder1st.Element.Active = AdService.Instance.CanShowButtonForPlacementFreeTokens().CanSeePlacement;
        if (TokensLineHolder1st.Element.Active)
            TokensLineHolder1st.Element.Make(FreeTokensShopItemTemplate).Setup();
        if (FacebookService.IsInitialized)
            SetupCards();
        else
            FacebookService.Initialize(() =>
            {
                if (Exists)
                    SetupCards();
            });
        TermsAndPrivacy.Active = LanguageService.PacksPagosDisponiveis();
        // The content is already active beneath while the spinner fades; its element is switched
        // off only at the end, or it would vanish at once.
        LoadingSpinner.FadeTo(0, 0.4).Then(() => LoadingSpinner.Element.Active = false);
    }
}

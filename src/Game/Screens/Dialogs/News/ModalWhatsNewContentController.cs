/*
 * Shows the news as a list of cards, or one item in full in its place. Setup makes a card for each
 * item, prepares the expanded card and decides which of the two is seen first; after that, clicks
 * on a card and the back button switch between them through ChangeContent. Both views share one
 * element, so its position is saved when the list is left and restored on return. Changes of
 * height are passed on through HeightChanged.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Content;

using Quorvel.Pelliwick.Controller.Modal.Content.WhatsNew;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Vfx;

/// <summary>A list of the news, and in its place one of them in full.</summary>
public sealed class ModalWhatsNewContentController : Component
{
    const double FadeTime = 0.3;

    /// <summary>
    /// The list's cards by item id, so that the tag of an item can be removed when it is opened.
    /// </summary>
    readonly Dictionary<Guid, WhatsNewCardController> cards = [];
    readonly WhatsNewService service = new WhatsNewService();
    /// <summary>
    /// Where the list was scrolled to when an item was opened from it.
    /// </summary>
    float previousListPosition;
    /// <summary>
    /// The running switch between the views, kept so that it can be stopped.
    /// </summary>
    Tween? change;

    /// <summary>Hears how high the list, or the item in full, is now.</summary>
    public Action<float>? HeightChanged { get; set; }

    public required Group CardsList { get; init; }

    public required Group ExpandedCardContainer { get; init; }

    public required WhatsNewExpandedCardController ExpandedCard { get; init; }

    public static Element Build()
    {
        var (list, expanded) = (new Group(), new Group());
        var card = WhatsNewExpandedCardController.Build();
        return new("WhatsNew", Place.Top(0, 0))
        {
            new ColumnLayout
            {
                Stretch = true,
                FitHeight = true,
                Padding = new(0, 0, 0, 40),
            },
            new Element("Cards", Place.Top(0, 0))
            {
                new ColumnLayout
                {
                    Stretch = true,
                    FitHeight = true,
                    Spacing = 20,
                },
                list,
            },
            new Element("Expanded", Place.Top(0, 0))
            {
                new ColumnLayout { Stretch = true, FitHeight = true },
                expanded,
                card,
            },
            new ModalWhatsNewContentController
            {
                CardsList = list,
                ExpandedCardContainer = expanded,
                ExpandedCard = card,
            },
        };
    }

    public void Setup(Action closeModal, bool autoOpened, INewsItem? selectedNews)
    {
        AnalyticsService.ModalWhatsNewAppeared();
        var news = service.GetAvailableNews().OrderByDescending(static item => item.CreationDate).ToList();
        foreach (var item in news)
        {
            // Registered before anything is opened, as UpdateExpandedCardContent looks the card up
            // here.
            var card = cards[item.Id] = CardsList.Element.Make(WhatsNewCardController.Build);
            card.Setup(() => OnClickCard(item), item, service);
        }
        // Has to come before an item is shown, because the expanded card takes its service from
        // here. With a single item there is no list worth returning to, so the button for more
        // news is left out.
        ExpandedCard.Setup(service, () => ChangeContent(expandCard: false), closeModal, showMoreNewsButton: news.Count > 1);
        // A dialog that opened by itself goes straight to the only unread item: one unread out of
        // five opens that item, two unread open the list. An item chosen by the caller takes
        // precedence.
        if (autoOpened && service.CountUnreadNews() == 1)
            selectedNews ??= news.Find(static item => item.IsNew);
        if (selectedNews is not null)
            UpdateExpandedCardContent(selectedNews);
        // Comes after the cards and the unread count, which both need to know what was still new.
        SaveNewsAsRead();
        SetupVisibility(showList: selectedNews is null);
    }

    protected override void Resized() => HeightChanged?.Invoke(Element.Height);

    /// <summary>
    /// Stops the fade, whose callback would otherwise reach into destroyed elements.
    /// </summary>
    protected override void Destroyed() => VfxUtils.KillTween(change);

    void OnClickCard(INewsItem news)
    {
        UpdateExpandedCardContent(news);
        ChangeContent(expandCard: true);
    }

    void UpdateExpandedCardContent(INewsItem news)
    {
        AnalyticsService.ModalWhatsNewAppearedOpened(news.PrivateName);
        ExpandedCard.UpdateContent(news);
        // The item may come from the caller and have no card in the list; then there is no tag to
        // remove.
        cards.GetValueOrDefault(news.Id)?.ReadNews();
    }

    void SaveNewsAsRead()
    {
        service.ReadAllNews();
        GameManager.Instance.GetMenuTopController()?.ShowSettingsButtonNotification(false);
    }

    void ChangeContent(bool expandCard)
    {
        var (from, to) = expandCard ? (CardsList, ExpandedCardContainer) : (ExpandedCardContainer, CardsList);
        // A second click during a fade replaces the first switch, so two of them never pull at the
        // same groups.
        VfxUtils.KillTween(change);
        change = new Sequence()
            .Append(from.FadeTo(0, FadeTime))
            .Call(() =>
            {
                // Read only once the list has faded out and before Y is changed below. A list left
                // at 350 opens the item at 0 and comes back to 350.
                if (expandCard)
                    previousListPosition = Element.Y;
                SetupVisibility(!expandCard);
                (to.Alpha, Element.Y) = (0, expandCard ? 0 : previousListPosition);
            })
            .Append(to.FadeTo(1, FadeTime));
    }

    void SetupVisibility(bool showList)
    {
        (CardsList.Element.Active, ExpandedCardContainer.Element.Active) = (showList, !showList);
        // Resets the view that was faded out too. ChangeContent therefore sets the new view's
        // Alpha to 0 after this call, not before.
        CardsList.Alpha = ExpandedCardContainer.Alpha = 1;
    }
}

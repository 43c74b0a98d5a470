/*
 * Puts a label, a rule text and three buttons under Controls, then keeps the label current through
 * an event of AdService. The buttons form a sequence: Init starts the service, Can show? reveals
 * the Show button when the placement allows it, and Show asks for the video. Init subscribes to
 * the event and Destroyed unsubscribes, so the two must stay paired.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using Quorvel.Pelliwick.DevTools.Gallery;
using Quorvel.Pelliwick.Util.Ad;
using Quorvel.UI.Debug;

public sealed class AdServiceTestSceneData() : GameManager.SceneData("AdServiceTest");

/// <summary>Offers the video for free coins by hand, and tells when the advertisement on the way to a puzzle is due.</summary>
public sealed class AdServiceTestSceneController
    : SceneController<AdServiceTestSceneData>,
        AdService.IAdServiceRewardedEventHandler
{
    readonly Label available = Plain.Text("Rewarded available?", 22, Place.Centre(560, 60));
    BtnDebugController show = null!;

    public required Element Controls { get; init; }

    public override void Init(AdServiceTestSceneData data)
    {
        var rule = Plain.Text("", 20, Place.Centre(560, 170));
        rule.Element.Add(new GoingToPuzzlePlcmtListViewerController { Text = rule });
        Controls.Add([available, rule]);
        Add("Init", AdService.Instance.Initialize);
        Add("Can show?", () =>
        {
            // Both conditions must hold: the placement may be seen and its cooldown is over.
            // Otherwise nothing happens, and a Show button revealed earlier stays as it is.
            if (AdService.Instance.CanShowButtonForPlacementFreeTokens() is { CanSeePlacement: true, OnCooldown: false })
                show.Element.Active = true;
        });
        show = Add("Show", () =>
        {
            // Hidden before the request goes out, so each showing needs another press of Can
            // show?.
            show.Element.Active = false;
            AdService.Instance.ShowAdForPlacementFreeTokens(this, static _ => { });
        });
        show.Element.Active = false;
        AdService.Instance.OnRewardedAdAvailabilityChanged += Tell;
        SetReady();
    }

    protected override void Destroyed() => AdService.Instance.OnRewardedAdAvailabilityChanged -= Tell;

    /// <summary>
    /// The scene passes itself as the handler when it asks for the video, hence the interface;
    /// opening, reward and closing cause nothing here.
    /// </summary>
    void AdService.IAdServiceRewardedEventHandler.OnAdOpening(AdUnit adunit) { }

    void AdService.IAdServiceRewardedEventHandler.OnAdRewarded(AdUnit adunit) { }

    void AdService.IAdServiceRewardedEventHandler.OnAdClosed(AdUnit adunit, AdService.RewardedAdStatus rewardedAdStatus) { }

    BtnDebugController Add(string title, System.Action act)
    {
        var button = Controls.Make(WidgetTemplates.Button);
        button.Setup(title, act);
        return button;
    }

    void Tell(object? sender, AdService.RewardedAdAvailabilityChangedEventArgs change) =>
        available.Text = $"Rewarded available? {change.Available}";
}

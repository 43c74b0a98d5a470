/*
 * Shows the time left until the next daily chest and swaps it for a button when the time is up.
 * Present builds the content, gives its controller the way to close the dialog through Setup, and
 * only then presents it. Enabled starts the countdown, whose ticks and end both go to Show. A tap
 * on the button closes this dialog and asks CollectModalManager for the chest.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Content;

using Quorvel.Pelliwick.Controller.Modal.Collect;

/// <summary>Counts down to the next daily chest, and then offers it.</summary>
public sealed class ModalComeBackForDailyRewardController : Component
{
    Action? hideModal;

    public required Label NextRewardText { get; init; }

    public required DefaultButtonTemplate RewardCollectButton { get; init; }

    /// <summary>Opens a dialog around it.</summary>
    public static void Present()
    {
        var modal = AlertModalManager.Instance.BuildContent(
            "Come back every day modal",
            Localizable.GetTranslation("bottom_menu_daily_rewards_title"),
            Build,
            AlertModalController.ModalSize.TALL,
            AlertModalController.ModalBackground.TRANSLUCENT
        );
        // The controller is looked up inside the content that Build made, so Build has to add it
        // there.
        modal.Content!.Get<ModalComeBackForDailyRewardController>()!.Setup(modal.Hide);
        AlertModalManager.Instance.Present(modal);
    }

    public static Element Build()
    {
        // Shared by the picture and the text, which therefore starts at 416, just below the
        // picture.
        const float PictureHeight = 400;
        var text = new Label
        {
            Size = 34,
            Heavy = true,
            AutoSize = true,
            Colour = Colour.Night600,
        }.On("NextReward", Place.Inset(20, PictureHeight + 16, 20, 20));
        var button = Kit.PushButton("Collect", Place.Corner(0.5f, 0, 320, 72, 0, 60));
        return new("ComeBack", Place.Fill)
        {
            DialogPicture.Build(
                PictureHeight,
                new Picture { Sprite = "rays" }.On("Rays", Place.Centre(560, 560)),
                new Picture { Sprite = "chest-premium-closed", KeepAspect = true }.On("Chest", Place.Centre(330, 330))
            ),
            text,
            button,
            new ModalComeBackForDailyRewardController { NextRewardText = text, RewardCollectButton = button },
        };
    }

    public void Setup(Action hideModal)
    {
        this.hideModal = hideModal;
        RewardCollectButton.Setup(
            DefaultButtonTemplate.Preset.MainActionSmall,
            Localizable.GetTranslation("bottom_menu_daily_rewards_collect_tokens"),
            OnClickCollect
        );
    }

    /// <summary>
    /// Without a player or a date, the time left is counted from the default date and so comes out
    /// negative.
    /// </summary>
    protected override void Enabled() =>
        Run(
            Countdown.Run(
                static () => (PlayerService.GetPlayer()?.NextRewardDate ?? default) - DateTimeProvider.Now,
                left => Show(Localizable.GetTranslation("bottom_menu_daily_rewards_free_token_in") + " " + left),
                () => Show(null)
            )
        );

    /// <param name="text">Null once the chest is there.</param>
    void Show(string? text)
    {
        // The two tests below are opposites, so either the text or the button is switched on, not
        // both.
        NextRewardText.Text = text ?? "";
        (RewardCollectButton.Element.Active, NextRewardText.Element.Active) = (text is null, text is not null);
    }

    void OnClickCollect()
    {
        AnalyticsService.BmDailyRewardCollectBt();
        hideModal?.Invoke();
        // ShowDailyReward checks the player's chests itself, so a tap may close this dialog
        // without opening another.
        CollectModalManager.Instance.ShowDailyReward();
    }
}

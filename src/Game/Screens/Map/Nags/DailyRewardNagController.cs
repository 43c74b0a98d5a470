/*
 * Reports its appearance at Setup and starts a fresh countdown at each EnterAnimation, after
 * stopping the previous one. The reward date is read whenever the countdown asks for the time
 * left; without a player it lies far in the past.
 */
namespace Quorvel.Pelliwick.Controller.Map;

/// <summary>Counts down to the next daily chest.</summary>
public sealed class DailyRewardNagController : BaseNagController
{
    public override void Setup(Action<BaseNagController> callback)
    {
        base.Setup(callback);
        AnalyticsService.DailyRewardNagAppeared();
    }

    public override void EnterAnimation()
    {
        base.EnterAnimation();
        StopRoutines();
        Run(
            Countdown.Run(
                static () => (PlayerService.GetPlayer()?.NextRewardDate ?? default) - DateTimeProvider.Now,
                left => Parts.Text.Text = left,
                () => Parts.Text.Text = Localizable.GetTranslation("modal_collect_rewards_button")
            )
        );
    }
}

/*
 * Fills one notice with an achievement and runs its life on the screen. Setup writes the texts and
 * the badge; once started, Live waits for a quiet moment, plays the fanfare, shows the notice,
 * hides it again and destroys it. At the end it reports to the list above, which counts its
 * notices and goes with the last.
 */
namespace Quorvel.Pelliwick.Controller.Achievement;

using System.Globalization;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Vfx;
using Device = Quorvel.Pelliwick.Util.Device;

/// <summary>The notice of one achievement; it stays for a few seconds.</summary>
public sealed class AchievementNotificationController : Component
{
    const double TimeToRead = 5;
    const float WideRewardAnchor = 0.85f;

    static readonly SoundClip Fanfare = SoundManager.Effect("achievement");

    public required Picture Icon { get; init; }

    public required Label Name { get; init; }

    public required Label Description { get; init; }

    public required Label RewardAmount { get; init; }

    /// <summary>Where the reward waits; it stands below the amount.</summary>
    public required Label RewardPlace { get; init; }

    public required AchievementNotificationVfx AchievementNotificationVfx { get; init; }

    public void Setup(Achievement achievement)
    {
        Name.Text = achievement.Nome ?? "";
        Description.Text = achievement.Descricao ?? "";
        RewardAmount.Text = "+" + achievement.CoinsReward.ToString(CultureInfo.InvariantCulture);
        // Both labels get the same right anchor, so amount and place stay in line with each other.
        if (Device.IsTablet && Device.IsWide)
            foreach (var text in (ReadOnlySpan<Label>)[RewardAmount, RewardPlace])
                text.Element.AnchorMax = text.Element.AnchorMax with { X = WideRewardAnchor };
        // The server may know achievements for which there is no badge.
        if (ResourcesHash.Sprite.Achievements.TryGetValue(achievement.Identificador ?? "", out var badge))
            Icon.Sprite = badge;
        else
            Icon.Active = false;
    }

    protected override void Started() => Run(Live());

    IEnumerator<Wait> Live()
    {
        // Looks again every 0.1 seconds, so a notice holds back its sound and animation until the
        // current scene has done celebrating.
        while (SceneController.Current is { Celebrates: true })
            yield return Wait.Seconds(0.1);
        SoundManager.Instance?.PlaySound(Fanfare);
        AchievementNotificationVfx.ShowNotificationAnimation();
        yield return Wait.Seconds(TimeToRead);
        // Hiding returns its own length in seconds; without this wait the notice would vanish
        // before the animation is over.
        yield return Wait.Seconds(AchievementNotificationVfx.HideNotificationAnimation());
        // Looked up before Destroy, while the notice still hangs below the list.
        var list = Element.GetAbove<AchievementNotificationListController>();
        Destroy();
        list?.AchievementNotificationOut();
    }
}

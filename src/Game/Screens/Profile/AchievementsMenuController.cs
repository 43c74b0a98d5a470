/*
 * Fills the achievements part of the profile. SetupAchievements shows the spinner and hides the
 * list while AchievementService updates, and the callback then starts Build. Build makes the rows
 * from the service's local list, whatever the answer was, and fades from spinner to list.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using System.Text.RegularExpressions;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Vfx;
using Group = Quorvel.Engine.Group;

/// <summary>The list of what the player has achieved, and of what there is to achieve.</summary>
public sealed partial class AchievementsMenuController : Component
{
    const string Versus = "achievement.mp";
    const double FadeTime = 0.4;

    Tween? tween;

    public required Group LoadingSpinner { get; init; }

    public required Group AchievementItemHolder { get; init; }

    /// <summary>Shows what the server says, or what was known before when it says nothing.</summary>
    public void SetupAchievements()
    {
        (LoadingSpinner.Alpha, LoadingSpinner.Element.Active, AchievementItemHolder.Alpha) = (1, true, 0);
        AchievementService.Update(
            (_, _) =>
            {
                // The answer can come after the menu has closed, and then no rows are built.
                if (Exists && ModalMenuManager.Instance.Opened)
                    Run(Build());
            }
        );
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    IEnumerator<Wait> Build()
    {
        var list = AchievementItemHolder.Element;
        list.DestroyChildren();
        var shown = AchievementService.ListLocal().Where(IsListed).OrderBy(static achievement => achievement.OrderId).ToList();
        for (var i = 0; i < shown.Count; i++)
        {
            list.Make(ProfileMenuTemplates.Achievement).Setup(shown[i], i, shown.Count);
            // One row is made per frame, so a long list does not hold up a single frame.
            yield return Wait.Frame;
        }
        VfxUtils.KillTween(tween);
        tween = new Sequence()
            .Append(LoadingSpinner.FadeTo(0, FadeTime))
            .Append(AchievementItemHolder.FadeTo(1, FadeTime))
            .Then(() => LoadingSpinner.Element.Active = false);
    }

    /// <summary>
    /// An id needs a sprite first. With 10 worlds, "achievement.world.[12]" is left out and
    /// "achievement.world.[10]" stays. A number too large for an int skips the world rule and is
    /// listed.
    /// </summary>
    static bool IsListed(Achievement achievement)
    {
        var id = achievement.Identificador ?? "";
        if (!ResourcesHash.Sprite.Achievements.ContainsKey(id))
            return false;
        if (World().Match(id) is { Success: true } world && int.TryParse(world.Groups[1].ValueSpan, out var number))
            return number <= LanguageService.GetNumberOfWorlds();
        return !id.StartsWith(Versus, StringComparison.Ordinal) || MultiplayerService.CanSeeMultiplayerFeatures();
    }

    [GeneratedRegex(@"^achievement\.world\.\[([0-9]+)\]\z")]
    private static partial Regex World();
}

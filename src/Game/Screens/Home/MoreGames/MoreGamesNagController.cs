/*
 * Puts a bubble on the right edge of the screen that opens the list of other games. Build
 * assembles the bubble and attaches both the NagView and this controller to it; the caller then
 * has to run Setup, which positions the view for the device and gives the button its action.
 * HomeSceneController does both in one chain.
 */
namespace Quorvel.Pelliwick.Controller.Home;

using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.View;

/// <summary>Invites to the other games of the house.</summary>
public sealed class MoreGamesNagController : Component
{
    public required Button Button { get; init; }

    public required NagView NagView { get; init; }

    public static MoreGamesNagController Build()
    {
        var bubble = NagTemplates.Bubble(
            "MoreGames",
            Place.Corner(1, 1, 0, 0),
            isLeft: false,
            "packs/islands",
            Localizable.GetTranslation("game_play_label_more_games"),
            out var button
        );
        // The anchors keep the bubble at the right edge, at 72% of the height on phones and 62% on
        // tablets.
        var nag = new MoreGamesNagController
        {
            Button = button,
            NagView = new()
            {
                Rect = bubble,
                MobileAnchors = new(new(1, 0.72f), new(1, 0.72f)),
                TabletAnchors = new(new(1, 0.62f), new(1, 0.62f)),
            },
        };
        bubble.Element.Add(nag.NagView);
        bubble.Element.Add(nag);
        return nag;
    }

    public void Setup()
    {
        AnalyticsService.HomeOurGamesAppeared();
        NagView.Setup(Device.IsTablet);
        Button.OnClickCallback = static () =>
        {
            AnalyticsService.HomeOurGamesAppearedClicked();
            MoreGamesController.Setup();
        };
    }
}

/*
 * Builds the six nags with their bubbles and puts them into one holder, hidden until their entry
 * makes them active. Still and Lively each choose a kind of bubble, and Furnish adds the group and
 * view that the controllers need. Build then joins each controller to its bubble and returns the
 * MapNagController, which already sits in the holder.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Figures;
using Quorvel.Pelliwick.View;
using Button = Quorvel.Pelliwick.Controller.UI.Button;

/// <summary>The nags at both sides of the map, below the top bar.</summary>
static class MapNagTemplate
{
    const float First = 96,
        Distance = 140;

    public static MapNagController Build()
    {
        // The rows are counted from the top on each side. Clue scanner and secret message share
        // row 0 on the right, which works only because MapNagController offers one of them at
        // most. Daily reward and crossword start with no text, since their countdowns write it.
        var nags = new MapNagController
        {
            DailyRewardNag = new() { Parts = Still("DailyReward", 0, isLeft: true, "chest-premium-closed", "") },
            AnniversaryNag = new()
            {
                Parts = Still("Anniversary", 1, isLeft: true, "packs/gifts", Localizable.GetTranslation("aniv_btn_collect")),
            },
            ClueScannerNag = new()
            {
                Parts = Still("ClueScanner", 0, isLeft: false, "badges/words", Localizable.GetTranslation("cscan_nag")),
            },
            SecretMessageNag = new LivelyNagController
            {
                Parts = Lively("SecretMessage", 0, NagFigures.SecretMessage, Localizable.GetTranslation("secret_message_nag")),
            },
            CrosswordNag = new() { Parts = Lively("Crossword", 1, NagFigures.Crossword, "") },
            MultiplayerNag = new LivelyNagController
            {
                Parts = Lively("Versus", 2, NagFigures.Versus, Localizable.GetTranslation("versus_mode_modal_tutorial_title")),
            },
        };
        // The controller itself goes into the holder as a component, so the caller reaches the
        // whole tree through it.
        var holder = new Element("Nags", Place.Fill) { nags };
        foreach (
            var nag in (System.ReadOnlySpan<BaseNagController>)
                [
                    nags.DailyRewardNag,
                    nags.AnniversaryNag,
                    nags.ClueScannerNag,
                    nags.SecretMessageNag,
                    nags.CrosswordNag,
                    nags.MultiplayerNag,
                ]
        )
        {
            // The controller has to join the bubble first: its Element is then the bubble, which
            // is what gets hidden here and made active on entry.
            nag.Parts.Vfx.Element.Add(nag);
            holder.Add(nag.Hidden());
        }
        return nags;
    }

    static NagParts Still(string name, int row, bool isLeft, Sprite picture, string text) =>
        Furnish(NagTemplates.Bubble(name, At(row, isLeft), isLeft, picture, text, out var button), button);

    /// <summary>
    /// Takes no side, unlike Still: the lively bubbles all stand on the right.
    /// </summary>
    static NagParts Lively(string name, int row, FigureData figure, string text) =>
        Furnish(
            NagTemplates.LivelyBubble(
                name,
                At(row, isLeft: false),
                isLeft: false,
                figure,
                NagFigures.Sway,
                NagFigures.Leap,
                text,
                out var button
            ),
            button
        );

    /// <summary>
    /// Expects a child named "Text" with a Label in the bubble; without it the build fails here,
    /// not at the first countdown. Phone and tablet get the same anchors, so the side chosen by At
    /// holds on both.
    /// </summary>
    static NagParts Furnish(BaseNagVfx bubble, Button button)
    {
        var (element, group) = (bubble.Element, new Group());
        var view = new NagView
        {
            Rect = element,
            MobileAnchors = new(element.AnchorMin, element.AnchorMax),
            TabletAnchors = new(element.AnchorMin, element.AnchorMax),
        };
        element.Add(group);
        element.Add(view);
        return new(bubble, view, group, button, element.Find("Text")!.Get<Label>()!);
    }

    /// <summary>
    /// Hangs from an upper corner, so further down is more negative: row 0 is at -96, row 2 at -96
    /// - 2 * 140 = -376.
    /// </summary>
    static Place At(int row, bool isLeft) => Place.Corner(isLeft ? 0 : 1, 1, 0, 0, 0, -First - row * Distance);
}

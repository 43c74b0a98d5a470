/*
 * Replays the Revu bar's animation with fixed shares. It runs once from 0.2 to 0.4 at the start,
 * and three buttons repeat it: growing part of the way, filling to 1, and filling with the
 * invitation switched on.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Controller.BookLibrary;

/// <summary>The bar that pays Revu: growing, full, and full with an invitation.</summary>
static class RevuPage
{
    public static Element Build()
    {
        var nag = LibraryTemplates.RevuNag(426, out _);
        return new("Revu", Place.Fill)
        {
            nag,
            new Element("Acts", Place.Bottom(40, 60, 24))
            {
                new GridLayout
                {
                    Cell = new(184, 60),
                    Spacing = 20,
                    Columns = 3,
                    Align = new(0.5f, 0),
                },
                Act("Grow", 0.2f, 0.4f, false),
                Act("Full", 0.8f, 1, false),
                Act("Invite", 0.8f, 1, true),
            },
            new AtStart(() => nag.Animate(0.2f, 0.4f, "+50", false, null)),
        };

        Element Act(string title, float from, float to, bool invite) =>
            Plain.Button(
                title,
                () =>
                {
                    // Switched on before each replay, so the icon is there whatever state the last
                    // run left it in.
                    nag.RevuIcon.Element.Active = true;
                    nag.Animate(from, to, "+50", invite, null);
                },
                184
            );
    }
}

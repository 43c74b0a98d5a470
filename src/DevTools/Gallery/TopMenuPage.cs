/*
 * Builds a page that shows the top menu over a night sky, with buttons that switch its title, back
 * button, badge and feature icon. Menu creates the menu with sample contents, and Build keeps the
 * switches in local variables that the button handlers share. The menu is set up when the page
 * starts, and the free coins animation follows.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.View;

/// <summary>The top menu with everything that can appear in it.</summary>
static class TopMenuPage
{
    public static Element Build()
    {
        var menu = Menu(out var effects);
        var holder = menu.Element.Find("BadgeHolder")!;
        // What is shown at present. A handler flips its flag and passes on the new value in one
        // step, so the first press on "Title" hides the title.
        var (title, back, video) = (true, true, false);
        return new("TopMenu", Place.Fill)
        {
            new Picture { Sprite = "night-sky", Touchable = false }.On("Sky", Place.Centre(852, 1136)),
            menu,
            new Element("Acts", Place.Centre(500, 200))
            {
                new GridLayout
                {
                    Cell = new(240, 60),
                    Spacing = 20,
                    RowSpacing = 16,
                    Columns = 2,
                },
                Plain.Button("Title", () => effects.ShowTitle(title = !title, animated: true), 240),
                Plain.Button("Way back", () => effects.ShowBackButton(back = !back, animated: true), 240),
                Plain.Button("Free coins", Praise, 240),
                Plain.Button("Other badge", () => menu.SelectRewardBadge(video = !video), 240),
                Plain.Button("Secret message", () => menu.ShowFeatureIcon(!menu.FeatureIcon.Active), 240),
            },
            new AtStart(() =>
            {
                // Setup comes first, so that Praise finds a menu that is ready.
                menu.Setup();
                Praise();
            }),
        };

        // Makes the badge holder active before the badge is chosen and animated. It reads the
        // shared flag, so a replay keeps the badge last picked with "Other badge".
        void Praise()
        {
            holder.Active = true;
            menu.SelectRewardBadge(video);
            effects.AnimateFree();
        }
    }

    public static MenuTopView Menu(out MenuTopVfx effects)
    {
        var menu = MenuTemplates.TopMenu(
            static place => Kit.Avatar("Profile", place, "avatars/fox", 46),
            out effects,
            out var coins
        );
        menu.TitleText.Text = "First Light";
        coins.UpdateDisplay(1250);
        return menu;
    }
}

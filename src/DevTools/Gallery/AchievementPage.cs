/*
 * Builds a page with a scrolling grid of all achievement badges, each of which is a button. A
 * click makes up an achievement for that badge and hands it to the local Show, which passes it to
 * the notification list. That list is made on the first click and shared by all buttons.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Achievement;
using Quorvel.Pelliwick.Domain;

/// <summary>The notices of achievements, and all badges.</summary>
static class AchievementPage
{
    public static Element Build()
    {
        AchievementBadges.Register();
        AchievementNotificationListController? list = null;
        var page = new Element("Achievements", Plain.Page);
        var badges = new Element("Badges", Place.Top(0, 0, margin: 20))
        {
            new GridLayout
            {
                Cell = new(88, 88),
                Spacing = 12,
                RowSpacing = 12,
                Columns = 6,
                FitHeight = true,
            },
        };
        foreach (var (id, path) in ResourcesHash.Sprite.Achievements)
        {
            var button = new Clickable();
            // The identifier also serves as the description, so the notice tells which badge was
            // clicked.
            button.Clicked += () =>
                Show(
                    new Achievement
                    {
                        Identificador = id,
                        Nome = "Word collector",
                        Descricao = id,
                        CoinsReward = 50,
                    }
                );
            badges.Add(
                new Element(id)
                {
                    new Picture { Sprite = path },
                    button,
                }
            );
        }
        // The grid is a child of the view and also the content that the ScrollView moves.
        page.Add(
            new Element("View", Place.Fill)
            {
                new Clip(),
                new ScrollView { Content = badges },
                badges,
            }
        );
        return page;

        void Show(Achievement achievement)
        {
            // True before the first click, when list is null, and also when the list no longer
            // exists; either way a new one is made.
            if (list is not { Exists: true })
                list = page.Make(AchievementTemplates.List);
            list.ShowAchievement(achievement);
        }
    }
}

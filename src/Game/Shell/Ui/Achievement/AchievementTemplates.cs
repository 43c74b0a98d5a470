/*
 * Builds the element trees for the notices of achievements and wires them to their controllers.
 * List makes the full-screen holder with a column in it and passes Notification on as the
 * template, which the list calls anew for each achievement. The texts of an achievement are still
 * empty when a notice leaves here; the controller's Setup fills them in.
 */
namespace Quorvel.Pelliwick.Controller.Achievement;

using Quorvel.Pelliwick.Vfx;

public static class AchievementTemplates
{
    /// <summary>
    /// The icon is centred in it: 14 above, 88 for itself and 14 below make 116.
    /// </summary>
    const float Height = 116;

    public static AchievementNotificationListController List()
    {
        var list = new Element("Achievements", Place.Inset(20, 0, 20, 0))
        {
            new ColumnLayout
            {
                Stretch = true,
                Spacing = 14,
                Padding = new(0, 16, 0, 0),
            },
        };
        var controller = new AchievementNotificationListController
        {
            AchievementNotificationTemplate = Notification,
            AchievementList = list,
        };
        // The holder needs no variable, since the controller returned is part of it and leads to
        // it as its Element.
        _ = new Element("AchievementNotifications", Place.Fill) { list, controller };
        return controller;
    }

    public static AchievementNotificationController Notification()
    {
        var name = new Label
        {
            Size = 27,
            Heavy = true,
            Colour = Colour.Ink,
            AutoSize = true,
            Wrap = false,
            Align = new(0, 1),
        };
        var description = new Label
        {
            Size = 21,
            Colour = Colour.InkSoft,
            AutoSize = true,
            Wrap = false,
            Align = new(0, 0),
        };
        var reward = new Label
        {
            Size = 30,
            Heavy = true,
            Colour = Colour.Reward,
            Wrap = false,
            Align = new(1, 1),
        };
        var where = new Label
        {
            // Set here and not in Setup, because it is the same for every achievement.
            Text = Localizable.GetTranslation("achievements_in_profile"),
            Size = 18,
            Colour = Colour.InkSoft,
            AutoSize = true,
            Wrap = false,
            Align = new(1, 0),
        };
        var icon = new Picture { KeepAspect = true }.On("Icon", Place.At(18, 14, 88, 88));
        var coin = new Picture { Sprite = "coin" }
            .On("Coin", Place.Centre(42, 42).About(1, 0.5f))
            .Element;
        // The width of the amount is known only once its text is built, so the coin is moved at
        // each rebuild and keeps 8 units off the digits, be it "+5" or "+500".
        reward.Rebuilt += () => coin.X = reward.WrittenLeft - 8;
        // One and the same group goes into the notice and to the effect, so that the effect acts
        // on the whole notice.
        var group = new Group();
        // Across the width of 600 the icon ends at 18 + 88 = 106, name and description run from
        // 124 to 430, and the place of the reward from 434 to 574. Change one of these insets and
        // its neighbour has to follow.
        var notification = new Element("AchievementNotification", Place.Centre(600, Height).About(0.5f, 1))
        {
            group,
            new Paper
            {
                Fill = Fill.Down("#ffffff", "#f1eeff"),
                Radius = 32,
                Shadows = [new(0, 7, 0, 0, Colour.LipPaper), new(0, 4, 0, 6, Colour.SeatNight)],
            },
            icon,
            name.On("Name", Place.Inset(124, 0, 170, 56)),
            description.On("Description", Place.Inset(124, 62, 170, 0)),
            reward.On("Reward", Place.Inset(0, 0, 26, 54)).Holding(coin),
            where.On("Where", Place.Inset(434, 66, 26, 0)),
        };
        var effect = new AchievementNotificationVfx { AchievementRect = notification, AchievementCanvasGroup = group };
        var controller = new AchievementNotificationController
        {
            Icon = icon,
            Name = name,
            Description = description,
            RewardAmount = reward,
            RewardPlace = where,
            AchievementNotificationVfx = effect,
        };
        // Effect and controller are added last, as the effect takes the finished notice as its
        // rectangle and the controller takes the effect.
        notification.Add(effect);
        notification.Add(controller);
        return controller;
    }
}

namespace Quorvel.Pelliwick.Controller.MenuTop;

using Quorvel.Pelliwick.Util.UI;
using Quorvel.Pelliwick.Vfx.Figures;
using Quorvel.Pelliwick.View;

public static class MenuTopTemplates
{
    /// <summary>The top bar, for screens without tabs; the others have <see cref="MenuBars"/>.</summary>
    public static MenuTopController Bar()
    {
        var picture = new LazyCacheImage();
        var news = Kit.Badge("Notification", Place.Corner(1, 1, 0, 0, -6, -6).About(0.5f, 0.5f));
        var profile = new Button();
        var view = MenuTemplates.TopMenu(
            place =>
            {
                var avatar = Kit.Avatar("Avatar", Place.Default, null, 46);
                avatar.Find("Picture")!.Add(picture);
                var thumbnail = new Element("Profile", place) { avatar, news, profile };
                thumbnail.Size = avatar.Size;
                return thumbnail;
            },
            out var effects,
            out var coins
        );
        news.Element.Scale = new(0.7f);
        var settingsNews = Kit.Badge("Notification", Place.Corner(1, 1, 0, 0, -4, -10).About(0.5f, 0.5f));
        settingsNews.Element.Scale = new(0.7f);
        settingsNews.Hidden();
        view.SettingsButton.Element.Add(settingsNews);
        var bar = new MenuTopController
        {
            MenuTopView = view,
            MenuTopVfx = effects,
            Coins = coins,
            BadgeHolder = view.CoinsRect.Find("BadgeHolder")!,
            SettingsButtonNotification = settingsNews,
            ProfileThumbnail = profile,
            ProfilePicture = picture,
            ProfileNotification = news,
        };
        view.Element.Add(bar);
        return bar;
    }

    /// <summary>The tray into which prizes fly. It lies over the top bar, and comes when it is shown.</summary>
    public static PowerupCollectTrayController CollectTray()
    {
        var items = new Dictionary<RewardType, PowerupCollectTrayItemController>
        {
            [RewardType.POWERUP_REVEAL_LETTER] = Item(RewardType.POWERUP_REVEAL_LETTER, null),
            [RewardType.POWERUP_LETTERS_RAIN] = Item(RewardType.POWERUP_LETTERS_RAIN, null),
            [RewardType.POWERUP_ANAGRAM] = Item(RewardType.POWERUP_ANAGRAM, null),
            [RewardType.POWERUP_REVEAL_WORD] = Item(RewardType.POWERUP_REVEAL_WORD, null),
            [RewardType.COIN] = Item(RewardType.COIN, "coin"),
            [RewardType.Revu] = Item(RewardType.Revu, "revu"),
        };
        var row = new Element("Items", Place.Bottom(0, 88))
        {
            new RowLayout
            {
                Align = new(0.5f, 0),
                Padding = new(12, 0, 12, 0),
                Stretch = true,
            },
        };
        foreach (var item in items.Values)
            row.Add(item);
        var tray = new PowerupCollectTrayController { Items = items };
        _ = new Element("CollectTray", Place.Top(0, 88))
        {
            new Box
            {
                Fill = new([Colour.Night800, Colour.Night700]),
                Corners = new(0, 0, 30, 30),
                Shadows = [Shadow.Inner(0, -4, 0, 0, "#6a3fe0")],
                Touchable = false,
            },
            row,
            tray,
        };
        return tray.Hidden();
    }

    /// <param name="picture">Null shows the creature of the power-up.</param>
    static PowerupCollectTrayItemController Item(RewardType type, string? picture)
    {
        var place = Place.Corner(0.5f, 1, 58, 58, 0, -8);
        var creature = picture is null
            ? new Figure(PowerupFigures.Of(PowerupCollectTrayItemController.RewardToPowerupType(type))) { Touchable = false }.On(
                "Picture",
                place
            )
            : null;
        var light = new Box
        {
            Fill = "#ffffff",
            Radius = 20,
            Alpha = 0,
            Touchable = false,
        }.On("Light", Place.Inset(10, 4, 10, 8));
        var count = new Label
        {
            Text = "0",
            Size = 18,
            Heavy = true,
            Colour = Colour.Night600,
            Wrap = false,
        };
        var stock = new Element("Stock", Place.Corner(0.5f, 0, 36, 25, 0, 8))
        {
            new Box { Fill = Colour.Paper0, Radius = 12.5f },
            count,
            new FitContent { Min = new(36, 25), Padding = new(9, 0, 9, 0) },
        };
        var padlock = Kit.Icon("lock", Colour.Paper0).On("Lock", Place.Corner(0.5f, 0, 26, 26, 0, 8)).Hidden();
        var face = new Element("Face", Place.Fill)
        {
            light,
            creature
                ?? new Picture { Sprite = picture!, KeepAspect = true }
                    .On("Picture", place)
                    .Element,
            stock,
            padlock,
        };
        var item = new PowerupCollectTrayItemController
        {
            Face = face,
            Lock = padlock,
            Stock = stock,
            Counter = count,
            Sprite = creature,
            Background = light,
        };
        _ = new Element(type.ToString(), Place.Centre(102, 88)) { face, item };
        return item;
    }
}

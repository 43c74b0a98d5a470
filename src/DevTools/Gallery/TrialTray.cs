/*
 * Builds a bar of six prize counters and gives out the counter that belongs to a reward type.
 * Build creates one tile per entry in Kinds and files its Item under the type; GetRewardController
 * looks it up there. Whoever delivers a prize calls Increment, which adds to the total, writes it
 * out and makes the tile blink. Prizes makes sample rewards from the same table.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using System.Globalization;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Domain;

/// <summary>Counts the prizes that fly into it.</summary>
sealed class TrialTray : Component, ICollectTray
{
    /// <summary>
    /// Sits on its tile as a component and works on two parts made in Build: the number and the
    /// white box behind the picture.
    /// </summary>
    sealed class Item(Label count, Box light) : Component, ICollectTrayItem
    {
        int amount;

        /// <summary>
        /// Implemented explicitly, so that the interface gives out the light and not the tile on
        /// which this component sits.
        /// </summary>
        Element ICollectTrayItem.Element => light;

        /// <summary>
        /// Jumps to full white and fades out evenly in half a second. Setting Alpha first lets a
        /// new blink start from full strength.
        /// </summary>
        public void BackgroundBlink()
        {
            light.Alpha = 1;
            light.FadeTo(0, 0.5).With(Ease.Linear);
        }

        /// <summary>
        /// Takes the amount to add, not the new total: two calls with 2 leave "4". The sum starts
        /// at 0, which matches the text that Build gives the label.
        /// </summary>
        public void Increment(int more)
        {
            amount += more;
            count.Text = amount.ToString(CultureInfo.InvariantCulture);
            BackgroundBlink();
        }
    }

    /// <summary>
    /// The order counts twice: Build lays the tiles out in it, and Prizes takes from its end.
    /// Prizes(2) gives 2 of Revu and then 150 coins; a count above six still gives six rewards.
    /// </summary>
    static readonly (RewardType Type, string Picture)[] Kinds =
    [
        (RewardType.POWERUP_REVEAL_LETTER, "reveal-letter"),
        (RewardType.POWERUP_REVEAL_WORD, "reveal-word"),
        (RewardType.POWERUP_LETTERS_RAIN, "letter-rain"),
        (RewardType.POWERUP_ANAGRAM, "anagram"),
        (RewardType.COIN, "coin"),
        (RewardType.Revu, "revu"),
    ];

    /// <summary>
    /// Holds one entry for every kind once Build is done.
    /// </summary>
    readonly Dictionary<RewardType, Item> items = [];

    public static TrialTray Build()
    {
        var tray = new TrialTray();
        var row = new Element("Tray", Place.Top(0, 88))
        {
            new Box
            {
                Fill = new([Colour.Night800, Colour.Night700]),
                Corners = new(0, 0, 30, 30),
                Shadows = [Shadow.Inner(0, -4, 0, 0, "#6a3fe0")],
                Touchable = false,
            },
            new RowLayout
            {
                Align = new(0.5f, 0),
                Padding = new(12, 0, 12, 0),
                Stretch = true,
            },
            tray,
        };
        foreach (var (type, picture) in Kinds)
        {
            var count = new Label
            {
                Text = "0",
                Size = 18,
                Heavy = true,
                Colour = Colour.Night600,
                Wrap = false,
            };
            var light = new Box
            {
                Fill = "#ffffff",
                Radius = 20,
                Alpha = 0,
                Touchable = false,
            }.On("Light", Place.Inset(10, 4, 10, 8));
            // The same Item is stored for lookup here and added to its tile below, where it
            // becomes part of the page.
            tray.items[type] = new(count, light);
            row.Add(
                new Element(picture, Place.Centre(102, 88))
                {
                    light,
                    new Picture { Sprite = picture, KeepAspect = true }.On("Picture", Place.Corner(0.5f, 1, 58, 58, 0, -8)),
                    new Element("Count", Place.Corner(0.5f, 0, 36, 25, 0, 8))
                    {
                        new Box { Fill = Colour.Paper0, Radius = 12.5f },
                        count,
                        new FitContent { Min = new(36, 25), Padding = new(9, 0, 9, 0) },
                    },
                    tray.items[type],
                }
            );
        }
        // Returns the component and not the row. The row can still be reached, as the element on
        // which the tray sits.
        return tray;
    }

    public void Setup(List<ConsumableReward>? rewards) { }

    /// <summary>
    /// A type that is missing from Kinds throws, so a new kind of prize needs an entry there first.
    /// </summary>
    public ICollectTrayItem GetRewardController(RewardType reward) =>
        items.TryGetValue(reward, out var item)
            ? item
            : throw new ArgumentException("[PowerupCollectTray] Unexpected reward type");

    /// <summary>Some of each, in the order of their names.</summary>
    public static List<ConsumableReward> Prizes(int count) =>
        [
            .. Kinds
                .Reverse()
                .Take(count)
                .Select(static kind => new ConsumableReward(kind.Type, kind.Type == RewardType.COIN ? 150 : 2)),
        ];
}

/*
 * Builds the fixed contents of dialogs as element trees: a picture from DialogPicture at the top,
 * and below it a translated text or, for the Facebook login, a list of bonuses. Nothing here keeps
 * state or reacts to input, and each call returns a new tree.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

/// <summary>What dialogs hold that has nothing to do but to be seen.</summary>
static class DialogContents
{
    public static Element Update() =>
        new("Update", Place.Fill)
        {
            DialogPicture.Build(
                new Picture { Sprite = "ship", KeepAspect = true }.On("Ship", Place.At(60, 20, 230, 260)),
                new Picture { Sprite = "home/3-planet", KeepAspect = true }.On("Planet", Place.At(320, 40, 170, 150))
            ),
            Text("modal_more_levels_text"),
        };

    public static Element SecretMessageReceived() =>
        new("SecretMessageReceived", Place.Fill)
        {
            DialogPicture.Build(
                new Picture { Sprite = "social/letter", KeepAspect = true }.On("Letter", Place.Centre(270, 250, 0, 6))
            ),
            Text("secret_message_received_text"),
        };

    public static Element FacebookLoginSpecials()
    {
        // The lower picture leaves room for the list, which starts at 250 + 14 = 264; its three
        // rows of 58 with two gaps of 8 take 190.
        var list = new Element("Bonuses", Place.Inset(20, DialogPicture.LowHeight + 14, 20, 0))
        {
            new ColumnLayout
            {
                // The rows are placed with a width of 0, so they depend on the column for their
                // width.
                Stretch = true,
                Spacing = 8,
                Align = new(0, 0.5f),
            },
        };
        // Each key serves as the element's name and as the end of the translation key, as in
        // modal_facebook_connect_bullet_coins. The cast gives the collection expression a type,
        // which foreach cannot infer.
        foreach (
            var (icon, key) in (System.ReadOnlySpan<(string, string)>)
                [("coin", "coins"), ("map/badge-tick", "progress"), ("map/pin-friend", "friends")]
        )
            list.Add(
                new Element(key, Place.Centre(0, 58))
                {
                    new Picture { Sprite = icon, KeepAspect = true }.On("Icon", Place.Corner(0, 0.5f, 50, 50)),
                    Kit.Text(Localizable.GetTranslation("modal_facebook_connect_bullet_" + key), 26, Colour.Ink, align: 0)
                        .Do(static text => text.AutoSize = true)
                        .On("Text", Place.Inset(68, 0, 0, 0)),
                }
            );
        return new("FacebookLoginSpecials", Place.Fill)
        {
            DialogPicture.Build(
                DialogPicture.LowHeight,
                new Picture { Sprite = "social/connect", KeepAspect = true }.On("Friends", Place.Centre(532, 334, 0, -26))
            ),
            list,
        };
    }

    /// <summary>
    /// pictureHeight has to match the height of the picture above, as the text starts 16 below it:
    /// at 306 for the standard 290.
    /// </summary>
    public static Label Text(string key, float pictureHeight = DialogPicture.Height) =>
        Text(pictureHeight).Do(text => text.Text = Localizable.GetTranslation(key));

    /// <summary>The text below the picture.</summary>
    public static Label Text(float pictureHeight = DialogPicture.Height) =>
        new Label
        {
            Size = 27,
            AutoSize = true,
            Balanced = true,
            Colour = Colour.Ink,
        }.On("Text", Place.Inset(20, pictureHeight + 16, 20, 0));
}

namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.Util;

/// <summary>What dialogs hold that has nothing to do but to be seen.</summary>
static class DialogContents
{
    public static Element Update() => new("Update", Place.Fill)
    {
        DialogPicture.Build(new Picture { Sprite = "ship", KeepAspect = true }.On("Ship", Place.At(60, 20, 230, 260)), new Picture { Sprite = "home/3-planet", KeepAspect = true }.On("Planet", Place.At(320, 40, 170, 150))),
        Text("modal_more_levels_text"),
    };

    /// <summary>The text below the picture.</summary>
    public static Label Text(string key, float pictureHeight = DialogPicture.Height) =>
        new Label { Text = Localizable.GetTranslation(key), Size = 27, AutoSize = true, Balanced = true, Colour = Colour.Ink }.On("Text", Place.Inset(20, pictureHeight + 16, 20, 0));

    /// <summary>Three sentences that explain something.</summary>
    public static Element Sentences(string key)
    {
        const int Count = 3;
        var list = new Element("Sentences", Place.Fill) { new ColumnLayout { Stretch = true, Spacing = 24, Align = new(0, 0.5f) } };
        for (var i = 1; i <= Count; i++)
            list.Add(new Element("Sentence", Place.Centre(0, 100)) { Kit.Chip("Star", Place.Corner(0, 0.5f, 0, 0, 16), "star", ButtonPaint.Purple), Kit.Text(Localizable.GetTranslation($"{key}_{i}"), 27, Colour.Ink, align: 0).Do(static text => text.AutoSize = true).On("Text", Place.Inset(88, 0, 12, 0)) });
        return list;
    }
}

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
}

namespace Quorvel.Pelliwick.Controller.Modal;

/// <summary>The picture at the top of a dialog: a hill below a starry sky, and who stands there.</summary>
static class DialogPicture
{
    public const float Height = 290,
        LowHeight = 250,
        SmallHeight = 206;

    const float SkyHeight = 560;

    public static Element Zubo() => Build(new Picture { Sprite = "zubo-thinking" }.On("Zubo", Place.At(154, 10, 214, 262)));

    /// <summary>Leaves room for much below it.</summary>
    public static Element SmallZubo() =>
        Build(SmallHeight, new Picture { Sprite = "zubo-thinking", KeepAspect = true }.On("Zubo", Place.At(186, 8, 156, 190)));

    /// <param name="parts">Placed in 528 × 290 units.</param>
    public static Element Build(params ReadOnlySpan<Element> parts) => Build(Height, parts);

    public static Element Build(float height, params ReadOnlySpan<Element> parts)
    {
        var picture = new Element("Picture", Place.Top(0, height))
        {
            new Clip { Radius = 30 },
            new Box
            {
                Fill = "#4319b4",
                Radius = 30,
                Touchable = false,
            },
            new Picture { Sprite = "dialog-hill", Touchable = false }.On("Hill", Place.Bottom(0, SkyHeight)),
        };
        foreach (var part in parts)
            picture.Add(part);
        return picture;
    }
}

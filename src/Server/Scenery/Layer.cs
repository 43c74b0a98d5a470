namespace Quorvel.Pelliwick.Server.Scenery;

using SkiaSharp;

/// <summary>A picture of a world, and how it moves while the traveller looks around.</summary>
/// <param name="Area">Its place on the map before anything has moved; y grows downwards.</param>
/// <param name="Scroll">1 for what belongs to the ground, less for what is far away, more for what is close.</param>
/// <param name="Draw">Draws it in the map's units.</param>
/// <param name="Density">Pixels a unit.</param>
sealed record Layer(string Name, SKRect Area, float Scroll, Action<SKCanvas> Draw, int Density = 2)
{
    /// <summary>Width of the screen by which games reckon how far a picture has moved.</summary>
    public const float Screen = 640;

    /// <summary>Where it is on the map once the screen begins at an x.</summary>
    public float LeftAt(float x) => Area.Left + (x * (1 - Scroll));

    /// <summary>
    /// For the layout, in which y grows upwards. A game moves the picture from start to end while the screen passes from one to
    /// the other, so that it comes in at the right and leaves at the left.
    /// </summary>
    public JsonObject ToJson()
    {
        var start = (Area.Left - (Screen * (1 - Scroll))) / Scroll;
        var y = WorldPainter.Height - Area.Bottom;
        var texture = new JsonObject
        {
            ["names"] = new JsonArray(Name),
            ["parallaxable"] = Scroll != 1,
            ["startPosition"] = new JsonObject { ["x"] = start, ["y"] = y },
            ["zPosition"] = 0,
        };
        if (Scroll != 1)
            texture["endPosition"] = new JsonObject { ["x"] = start - Screen + ((Screen + Area.Width) / Scroll), ["y"] = y };
        return texture;
    }
}

namespace Quorvel.Engine;

/// <summary>
/// Remembers the size in pixels and the colour at which something was drawn last, to notice when it has come to rest.
/// </summary>
struct Rest
{
    float width,
        height;
    SKColor colour;
    int version;
    bool moves;

    public readonly bool Rests => !moves;

    public bool Note(float newWidth, float newHeight, SKColor newColour, int newVersion)
    {
        var first = width == 0 && height == 0;
        moves =
            !first
            && (
                MathF.Abs(newWidth - width) > 0.01f
                || MathF.Abs(newHeight - height) > 0.01f
                || newColour != colour
                || newVersion != version
            );
        (width, height, colour, version) = (newWidth, newHeight, newColour, newVersion);
        return !moves;
    }
}

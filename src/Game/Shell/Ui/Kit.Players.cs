/*
 * Builds the signs that stand for a player: the picture in its ring, a small round mark and the
 * dot for online or offline. Each is drawn once from its arguments, so a change of selection or
 * presence needs a new part or a new paint by the caller.
 */
namespace Quorvel.Pelliwick.Controller.UI;

public static partial class Kit
{
    /// <summary>A player's picture in its ring.</summary>
    /// <param name="size">Of the picture, without the ring.</param>
    public static Element Avatar(string name, Place place, Sprite? picture, float size = 112, bool selected = false)
    {
        // Grows with the picture: 6 at a size of 112, 3 at 56.
        var ring = size * 6 / 112;
        // The ring and its lip lie outside the size. At 112 the whole is 112 + 2 × 6 = 124 wide
        // and, with the lip, 130 high, so neighbours need that room.
        var avatar = new Element(name, place)
        {
            new Box
            {
                Fill = Fill.Down("#8fe0ff", "#38c6ff"),
                Radius = size / 2,
                Shadows =
                [
                    new(0, 0, 0, ring, selected ? Colour.Yellow : Colour.Paper0),
                    new(0, ring, 0, ring, selected ? Colour.LipYellow : Colour.LipPaper),
                ],
            },
            new Element("Window", Place.Fill)
            {
                new Clip { Radius = size / 2 },
                new Picture { Sprite = picture, KeepAspect = true }.On("Picture", Place.Centre(size * 0.76f, size * 0.76f)),
            },
        };
        // Replaces any size from the place, since the radius and the picture are reckoned from
        // this one.
        avatar.Size = new(size);
        return avatar;
    }

    /// <summary>A small round sign at the edge of a picture.</summary>
    public static Element Mark(string name, Place place, string icon, ButtonPaint paint) =>
        new Element(name, place)
        {
            new Box
            {
                Fill = paint.Face,
                Radius = 22,
                Shadows = [new(0, 0, 0, 4, Colour.Paper0)],
            },
            Icon(icon, paint.Ink).On("Icon", Place.Centre(26, 26)),
        }.Do(static mark => mark.Size = new(44));

    /// <summary>Whether a player is there: green or red.</summary>
    public static Box OnlineDot(bool online) =>
        new()
        {
            Fill = online ? Colour.Online : Colour.Offline,
            Radius = 11,
            Shadows = [new(0, 0, 0, 5, Colour.Paper0)],
        };
}

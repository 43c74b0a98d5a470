/*
 * Lays out an answer as a centred row of tiles with letters above them, and shrinks the row when
 * it is too wide. Tiles and letters are separate groups with the same places and scale. Write
 * replaces the row before.
 */
namespace Quorvel.Pelliwick.Vfx;

/// <summary>Writes an answer on yellow tiles, as large as the screen allows.</summary>
public sealed class AnswerRow : Component
{
    const float TileWidth = 68,
        TileHeight = 76,
        Gap = 24,
        MostWidth = 500,
        RibbonEnds = 88;

    /// <summary>Fades the letters apart from their tiles.</summary>
    public Group Letters { get; } = new Group().On("Letters", Place.Centre(0, 0));

    /// <summary>Lies behind the tiles.</summary>
    public required Element Ribbon { get; init; }

    Element Tiles { get; } = new("Tiles", Place.Centre(0, 0));

    public void Write(string answer)
    {
        Tiles.DestroyChildren();
        Letters.Element.DestroyChildren();
        var width = 0f;
        foreach (var letter in answer)
            width += char.IsWhiteSpace(letter) ? Gap : TileWidth;
        var left = -width / 2;
        foreach (var letter in answer)
        {
            if (char.IsWhiteSpace(letter))
            {
                left += Gap;
                continue;
            }
            // Moves on first, so the middle of the tile lies half a tile back: two letters start
            // at -68 and get their middles at -34 and 34.
            left += TileWidth;
            Tiles.Add(
                new Picture { Sprite = "puzzle/cell-selected", Touchable = false }.On(
                    "Tile",
                    Place.Centre(TileWidth, TileHeight, left - TileWidth / 2)
                )
            );
            Letters.Element.Add(
                Kit.Text(letter.ToString(), 40, Colour.LetterRight, heavy: true)
                    .On("Letter", Place.Centre(TileWidth, TileHeight, left - TileWidth / 2, 3))
            );
        }
        // Eight letters take 544 and shrink to 500 / 544, about 0.92; four fit at full size. An
        // empty answer divides by zero, which gives infinity in floats, so the scale stays 1.
        Tiles.Scale = Letters.Element.Scale = new(MathF.Min(1, MostWidth / width));
        Ribbon.Width = MathF.Min(width, MostWidth) + RibbonEnds;
    }

    protected override void Created() => Element.Add([Tiles, Letters]);
}

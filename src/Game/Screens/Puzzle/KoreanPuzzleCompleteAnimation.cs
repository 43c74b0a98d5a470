/*
 * Runs one timed sequence that carries each cell's letter from the board to its place in a centred
 * row. Show builds the row on the layer, puts a tile over every cell, staggers the flights, then
 * plays glow and burst and destroys the row at the end. The index in the list alone decides a
 * tile's place, so the cells must come in reading order.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>Lets the letters of the main answer fly out of the board into a row of their own, where they can be read.</summary>
public static class KoreanPuzzleCompleteAnimation
{
    const float Step = SlotController.DEFAULT_WIDTH + 6,
        SafeAreaInset = 10,
        Angle = 25,
        Largest = 1.7f;
    const double DistributeTileTime = 1.6,
        FlightTime = 1.4,
        GlowTime = 2.8,
        LeaveTime = 3.8;

    /// <param name="board">Carries the letters until they fly.</param>
    /// <param name="layer">Lies over the board.</param>
    /// <param name="middle">Of the row, on the screen.</param>
    public static void Show(List<SlotController> cells, Element board, Element layer, Vector2 middle)
    {
        var width = cells.Count * Step;
        var (glow, burst, all) = (
            new Picture
            {
                Sprite = "particles/ring",
                Alpha = 0,
                Touchable = false,
            }.On("Glow", Place.Centre(300, 300)),
            SlotTemplates.WordBurst(),
            new Group { Alpha = 0 }
        );
        var tiles = new Element("Tiles", Place.Centre(0, 0));
        var row = new Element("MainWordRow", Place.Centre(0, 0))
        {
            all,
            new Box
            {
                Fill = "#16004ad0",
                Radius = 26,
                Touchable = false,
            }.On("Ground", Place.Centre(width + 30, SlotController.DEFAULT_HEIGHT + 30)),
            glow,
            burst,
            tiles,
        };
        layer.Add(row);
        row.WorldPosition = middle;
        // Fits the row with its ground, which is 30 wider than the letters, into the layer; a
        // short answer stops growing at Largest.
        row.Scale = new(MathF.Min(Largest, (layer.Width - SafeAreaInset) / (width + 30)));
        glow.Element.Scale = Vector2.Zero;

        var show = new Sequence { Target = row }.Append(all.FadeTo(1, 0.3));
        // The starts are spread over 1.6 seconds: four cells leave at 0, 0.4, 0.8 and 1.2, and the
        // last lands at 2.6, before the glow at 2.8.
        for (var i = 0; i < cells.Count; i++)
        {
            var (cell, start) = (cells[i], i * DistributeTileTime / cells.Count);
            var tile = new Element("Tile", Place.Centre(0, 0))
            {
                SlotTemplates.MainLetter(cell.Slot.LetraCorreta, 1, asian: true),
            };
            board.Add(tile);
            (tile.WorldPosition, tile.Scale) = (cell.Element.WorldCentre, new(cell.ScaledX));
            cell.Face.Active = false;
            // The move aims at a place within tiles, so the tile changes parent as its flight
            // starts. With four cells the targets are -1.5, -0.5, 0.5 and 1.5 steps from the
            // middle.
            show.CallAt(start, () => tile.SetParent(tiles, keepPlace: true))
                .Insert(start, tile.MoveTo(new((i - (cells.Count - 1) / 2f) * Step, 0), FlightTime).With(Ease.InOutCubic))
                .Insert(start, tile.TurnTo(i % 2 == 0 ? -Angle : Angle, FlightTime / 3))
                .Insert(start + FlightTime * 2 / 3, tile.TurnTo(0, FlightTime / 3))
                .Insert(start, tile.ScaleTo(1.3f, FlightTime / 2))
                .Insert(start + FlightTime / 2, tile.ScaleTo(1, FlightTime / 2));
        }
        show.Insert(GlowTime, glow.Element.ScaleTo(1, 0.5).With(Ease.OutBack))
            .Insert(GlowTime, glow.FadeTo(0.5f, 0.3))
            .CallAt(GlowTime + 0.3, burst.Play)
            .Insert(LeaveTime - 0.5, glow.Element.ScaleTo(1.5f, 0.5))
            .Insert(LeaveTime - 0.5, glow.FadeTo(0, 0.5))
            .Insert(LeaveTime, all.FadeTo(0, 0.2))
            .Then(row.Destroy);
    }
}

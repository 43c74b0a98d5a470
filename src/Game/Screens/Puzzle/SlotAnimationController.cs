namespace Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>Lights up over a cell once, and goes.</summary>
public sealed class SlotAnimationController : Component
{
    public required Group Tile { get; init; }

    public required Picture Image { get; init; }

    public required Label Letter { get; init; }

    public required Picture Halo { get; init; }

    public required Picture Burst { get; init; }

    public required Particles Sparks { get; init; }

    /// <param name="position">The middle of the cell on the screen.</param>
    public SlotAnimationController Setup(Element parent, Vector2 position, float scaleX, float scaleY, string letter)
    {
        parent.Add(Element);
        Element.Scale = new(scaleX, scaleY);
        Element.WorldPosition = position;
        Letter.Text = letter;
        return this;
    }

    /// <summary>The cell with which an answer became right.</summary>
    public void StartAnimarCorretoBurst()
    {
        const double Length = 1.1;
        Sparks.Play();
        (Tile.Alpha, Halo.Alpha, Burst.Alpha) = (1, 1, 1);
        Burst.Element.Scale = new(0.4f);
        new Sequence()
            .Insert(0, Tile.Element.Progress(0.7, t => Tile.Element.Scale = new(Bounce(t, 0.24f))).With(Ease.Linear))
            .Insert(0, Halo.Element.Progress(0.7, t => Halo.Element.Scale = new(Bounce(t, 0.3f))).With(Ease.Linear))
            .Insert(0, Burst.Element.ScaleTo(1.35f, 0.5).With(Ease.OutQuart))
            .Insert(0, Burst.Element.TurnTo(24, 0.6))
            .Insert(0.25, Burst.FadeTo(0, 0.3))
            .Insert(0.65, Halo.FadeTo(0, 0.4))
            .Insert(0.7, Tile.FadeTo(0, Length - 0.7))
            .Then(Destroy);
    }

    /// <summary>One cell of the wave that runs along a right answer.</summary>
    public void StartAnimarCorretoGlow(Action? onDone = null)
    {
        new Sequence()
            .Insert(0, Tile.FadeTo(1, 0.08))
            .Insert(0, Halo.FadeTo(1, 0.12))
            .Insert(0, Tile.Element.Progress(0.5, t => Tile.Element.Scale = new(Bounce(t, 0.15f))).With(Ease.Linear))
            .Insert(0.35, Halo.FadeTo(0, 0.35))
            .Insert(0.4, Tile.FadeTo(0, 0.35))
            .Then(Destroy);
        onDone?.Invoke();
    }

    /// <summary>One letter of the main answer, as far as that is known.</summary>
    public void StartAnimarRespostaPrincipal()
    {
        (Image.Sprite, Halo.Sprite) = ("puzzle/cell-main", "puzzle/cell-halo-main");
        StartAnimarCorretoGlow();
    }

    /// <summary>One cell of the sweep over a solved board.</summary>
    public void StartAnimarPuzzleComplete()
    {
        Burst.Element.Scale = new(0.5f);
        new Sequence()
            .Insert(0, Tile.FadeTo(1, 0.1))
            .Insert(0, Tile.Element.Progress(0.5, t => Tile.Element.Scale = new(Bounce(t, 0.2f))).With(Ease.Linear))
            .Insert(0.05, Burst.FadeTo(1, 0.1))
            .Insert(0.05, Burst.Element.ScaleTo(1.2f, 0.5))
            .Insert(0.3, Burst.FadeTo(0, 0.3))
            .Insert(0.35, Tile.FadeTo(0, 0.3))
            .Then(Destroy);
    }

    /// <summary>Swells fast, falls a little short of its size and settles.</summary>
    static float Bounce(float t, float strength) =>
        t >= 1 ? 1 : 1 + strength * MathF.Sin(MathF.Pow(t, 0.7f) * 3 * MathF.PI) * (1 - t) * (1 - t);
}

namespace Quorvel.Pelliwick.Controller.Keyboard;

/// <summary>The face of a key on its lip; pressed it sinks and lights up.</summary>
public sealed class KeyFace
{
    const float Sink = 4;

    static readonly Fill Rest = Fill.Down("#6a3fe0", "#5a2bd0"),
        Lit = Fill.Down("#a887ff", "#8a5ff5");
    static readonly Shadow[] Edge = [Shadow.Inner(0, 2, 0, 0, "#ffffff38")];

    readonly Box face = new()
    {
        Fill = Rest,
        Radius = 14,
        Shadows = Edge,
    };

    /// <param name="mark">What is printed on the key.</param>
    public KeyFace(Element mark)
    {
        Top = new("Face", Place.Inset(3, 3, 3, 8)) { face, mark };
        Lip = new("Lip", Place.Inset(3))
        {
            new Box { Fill = "#1a0458", Radius = 14 },
        };
    }

    public Element Lip { get; }

    public Element Top { get; }

    public void Press(bool pressed)
    {
        Top.Y = 2.5f - (pressed ? Sink : 0);
        (face.Fill, face.Shadows) = pressed ? (Lit, []) : (Rest, Edge);
    }
}

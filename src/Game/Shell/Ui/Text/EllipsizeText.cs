namespace Quorvel.Pelliwick.Controller.UI;

/// <summary>One line that is cut and ends in dots where it is wider than its element.</summary>
public sealed class EllipsizeText : Label
{
    const string ELLIPSIS = "...";

    public EllipsizeText()
    {
        Wrap = false;
        Rebuilt += Shorten;
    }

    void Shorten()
    {
        if (Element.Width <= 0 || WrittenSize.X <= Element.Width)
            return;
        var (begin, fitting) = (PlaceOf(0).Left, 0);
        while (PlaceOf(fitting).Right - begin <= Element.Width)
            fitting++;
        var kept = Math.Max(0, fitting - ELLIPSIS.Length);
        if (kept > 0 && char.IsHighSurrogate(Text[kept - 1]))
            kept--;
        Text = Text[..kept] + ELLIPSIS;
    }
}

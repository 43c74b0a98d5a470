namespace Quorvel.Pelliwick.Util.UI;

/// <summary>Scales its element so that it just fits into its parent.</summary>
public sealed class UIScaler : Component
{
    public void Fit()
    {
        var parts = Element.Parent!.Size / Element.Size;
        Element.Scale = new Vector2(float.Min(parts.X, parts.Y));
    }

    protected override void Started() => Fit();
}

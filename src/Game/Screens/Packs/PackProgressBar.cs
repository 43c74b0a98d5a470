namespace Quorvel.Pelliwick.Controller.PuzzlePack;

public static class PackProgressBar
{
    const int Steps = 20;

    /// <summary>Shows what is begun and not done, in steps; the first one from the beginning on.</summary>
    public static void Show(this ProgressBar bar, float done)
    {
        bar.Element.Active = done is > 0 and < 1;
        bar.Value = Math.Max(1, MathF.Truncate(done * Steps + 0.0001f)) / Steps;
    }
}

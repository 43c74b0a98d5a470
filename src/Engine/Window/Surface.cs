namespace Quorvel.Engine;

/// <summary>What a window is drawn on.</summary>
abstract class Surface : IDisposable
{
    /// <summary>
    /// Draws the stage into this part of the window; returns the seconds between two pictures when the screen paces them, else 0.
    /// </summary>
    public abstract double Show(Stage stage, SKRectI view);

    public abstract void Dispose();
}

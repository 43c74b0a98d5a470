namespace Quorvel.Engine;

using System;
using SkiaSharp;

/// <summary>What a window is drawn on.</summary>
abstract class Surface : IDisposable
{
    /// <summary>Draws the stage into this part of the window; returns true when that waited for the screen.</summary>
    public abstract bool Show(Stage stage, SKRectI view);

    public abstract void Dispose();
}

namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Controller.Puzzle;
using SkiaSharp;

/// <summary>The colours of one side of a match.</summary>
/// <param name="SlotColor">Tints the cells that the player has answered.</param>
/// <param name="SlotParticlePropagado">Makes the sparkles around letters that came from the player's answers.</param>
public sealed record PlayerProperties(
    SKColor SlotColor,
    SKColor SlotTextColor,
    Fill FeedbackBackgroundColor,
    SKColor Lip,
    Func<SlotParticlePropagadoController> SlotParticlePropagado
);

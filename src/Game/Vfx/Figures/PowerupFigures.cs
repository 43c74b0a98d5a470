namespace Quorvel.Pelliwick.Vfx.Figures;

using System;
using System.Collections.Generic;
using Quorvel.Engine;
using Quorvel.Pelliwick.Domain.Interface;

/// <summary>The four creatures that help with a puzzle.</summary>
static class PowerupFigures
{
    /// <summary>A small sign of life.</summary>
    public const string Stir = "idle_blink";

    static readonly Dictionary<PowerupType, Lazy<FigureData>> Shared = new()
    {
        [PowerupType.REVEAL_LETTER] = new(static () => new("reveal-letter", null, Flutter())),
        [PowerupType.LETTERS_RAIN] = new(static () => new("letter-rain", null, Drizzle())),
        [PowerupType.ANAGRAM] = new(static () => new("anagram", null, Juggle())),
        [PowerupType.REVEAL_WORD] = new(static () => new("reveal-word", null, Creep())),
    };

    public static FigureData Of(PowerupType type) => Shared[type].Value;

    /// <summary>The lantern bug beats its wings and lifts its letter a little.</summary>
    static Motion Flutter() => new Motion(Stir, 1.6f)
        .Swing("wing-left", Channel.Turn, 18, 14)
        .Swing("wing-right", Channel.Turn, -18, 14)
        .Up("root", (0, 0), (0.15f, -2), (0.5f, 12), (0.8f, 8), (1.1f, 11), (1.4f, 0), (1.6f, 0))
        .Squash("root", (0, 1), (0.14f, 0.94f), (0.4f, 1.04f), (1.2f, 1), (1.42f, 0.94f), (1.6f, 1))
        .Turn("letter", (0.2f, 0), (0.5f, 7), (0.85f, -6), (1.2f, 4), (1.6f, 0))
        .Turn("antennas", (0.1f, 0), (0.4f, -8), (0.8f, 8), (1.2f, -4), (1.6f, 0));

    /// <summary>The cloud shakes itself and its letters bob below it, one after the other.</summary>
    static Motion Drizzle() => new Motion(Stir, 1.6f)
        .Squash("cloud", (0, 1), (0.2f, 0.88f), (0.42f, 1.1f), (0.66f, 0.96f), (0.9f, 1.02f), (1.1f, 1))
        .Up("cloud", (0, 0), (0.2f, -3), (0.45f, 6), (0.9f, 0))
        .Up("drop-1", (0.25f, 0), (0.45f, 8), (0.65f, -6), (0.9f, 2), (1.1f, 0))
        .Up("drop-2", (0.4f, 0), (0.6f, 8), (0.8f, -6), (1.05f, 2), (1.25f, 0))
        .Up("drop-3", (0.55f, 0), (0.75f, 8), (0.95f, -6), (1.2f, 2), (1.4f, 0))
        .Turn("drop-1", (0.25f, 0), (0.5f, -10), (0.8f, 6), (1.1f, 0))
        .Turn("drop-3", (0.55f, 0), (0.8f, 10), (1.1f, -6), (1.4f, 0));

    /// <summary>The octopus tosses its three letters.</summary>
    static Motion Juggle() => new Motion(Stir, 1.6f)
        .Up("tile-1", (0, 0), (0.2f, -5), (0.45f, 12), (0.75f, 0), (0.9f, 2), (1, 0))
        .Up("tile-2", (0.2f, 0), (0.4f, -4), (0.65f, 9), (0.95f, 0), (1.1f, 2), (1.2f, 0))
        .Up("tile-3", (0.4f, 0), (0.6f, -5), (0.85f, 12), (1.15f, 0), (1.3f, 2), (1.4f, 0))
        .Turn("tile-1", (0.2f, 0), (0.48f, 14), (0.8f, 0))
        .Turn("tile-3", (0.6f, 0), (0.88f, -14), (1.2f, 0))
        .Turn("arm-left", (0, 0), (0.2f, 10), (0.42f, -16), (0.75f, 0))
        .Turn("arm-right", (0.4f, 0), (0.6f, -10), (0.82f, 16), (1.15f, 0))
        .Squash("head", (0, 1), (0.2f, 0.93f), (0.45f, 1.05f), (0.7f, 0.98f), (0.9f, 1.03f), (1.2f, 1))
        .Turn("head", (0.2f, 0), (0.5f, 5), (0.9f, -5), (1.3f, 0));

    /// <summary>A wave runs through the caterpillar, and it looks up.</summary>
    static Motion Creep() => new Motion(Stir, 1.6f)
        .Up("segment-3", (0, 0), (0.2f, 7), (0.42f, 0))
        .Up("segment-2", (0.18f, 0), (0.38f, 8), (0.6f, 0))
        .Up("segment-1", (0.36f, 0), (0.56f, 8), (0.78f, 0))
        .Up("head", (0.5f, 0), (0.74f, 9), (1, 0), (1.12f, 2), (1.25f, 0))
        .Turn("head", (0.5f, 0), (0.78f, 9), (1.1f, -6), (1.45f, 0))
        .Right("root", (0, 0), (0.4f, 3), (0.9f, -3), (1.3f, 0));
}

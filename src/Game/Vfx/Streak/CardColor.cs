namespace Quorvel.Pelliwick.View;

using SkiaSharp;

/// <summary>The colours of a day card in one of its states.</summary>
public sealed record CardColor(SKColor CardFront, SKColor CardBack, SKColor DayText, SKColor NumberText, SKColor GlowColor);

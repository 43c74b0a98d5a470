namespace Quorvel.Engine;

/// <summary>How much lives on a stage.</summary>
/// <param name="Pictures">Things that hold pixels, of all stages together.</param>
public readonly record struct Census(int Components, int Routines, int Tweens, int Pictures);

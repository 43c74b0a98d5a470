namespace Quorvel.Pelliwick.DevTools.Gallery;

/// <summary>Has puzzles to try the board with.</summary>
public interface IPuzzleSource
{
    string WorldName(string locale, int world);

    /// <summary>The record of a puzzle as JSON, on any thread; null behind the last one of the world.</summary>
    /// <param name="number">Counts from 0.</param>
    string? Puzzle(string locale, int world, int number);
}

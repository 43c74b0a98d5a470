namespace Quorvel.Pelliwick.Domain.Interface;

/// <summary>A board that a screen can play.</summary>
public interface IPuzzle;

namespace Quorvel.Pelliwick.Service.Interface;

using Quorvel.Pelliwick.Domain;

/// <summary>The place of the puzzle that is being played.</summary>
public interface IPuzzleInPlay
{
    PuzzleType PuzzleType { get; }

    Pack? Pack { get; }

    Mundo? Mundo { get; }

    int IndiceDoGrupo { get; }

    int IndiceDaFase { get; }
}

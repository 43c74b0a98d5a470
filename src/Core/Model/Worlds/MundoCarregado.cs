namespace Quorvel.Pelliwick.Domain;

/// <summary>A world from the server; without success the stored one, which is newer.</summary>
public sealed class MundoCarregado(bool success, Mundo mundo, MundoResumo mundoResumo, List<Puzzle> puzzles)
{
    public bool Success { get; } = success;
    public Mundo Mundo { get; } = mundo;
    public MundoResumo MundoResumo { get; } = mundoResumo;
    public List<Puzzle> Puzzles { get; } = puzzles;
}

namespace Quorvel.Pelliwick.Domain.Interface;

using Quorvel.DataMapper.Interface;

/// <summary>A clue and its answer.</summary>
public interface ICifra : IIdentity
{
    string Dica { get; }
    string Resposta { get; }

    /// <summary>The answer as it is played, one character a cell.</summary>
    string RespostaNormalizada { get; }
}

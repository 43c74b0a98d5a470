namespace Quorvel.Pelliwick.Domain.Interface.Crossword;

public enum CrosswordTamanho
{
    Unknown,
    Small,
    Medium,
}

namespace Quorvel.Pelliwick.Domain.Interface.Crossword;

using System.ComponentModel;

/// <summary>The size of the grid; the descriptions are the keys of its names.</summary>
public enum CrosswordTamanho
{
    Unknown,

    [Description("crossword_size_s")]
    Small,

    [Description("crossword_size_m")]
    Medium,
}

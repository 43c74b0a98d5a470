namespace Quorvel.Pelliwick.Domain.Interface;

public enum EstadoDaResposta
{
    NaoPreenchida,
    Incorreta,
    Correta,

    /// <summary>Wrong by a letter or two.</summary>
    Typo,
}

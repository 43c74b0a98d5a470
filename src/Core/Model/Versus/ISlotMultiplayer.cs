namespace Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

public interface ISlotMultiplayer
{
    int Indice { get; }
    string LetraCorreta { get; }
    string LetraPreenchida { get; }

    /// <summary>Locked with its right letter.</summary>
    bool Validado { get; }

    /// <summary>Whether there was a letter to take out.</summary>
    bool Apagar();

    bool Correto();
    bool Empty();
    void Preencher(string letra);
    void Resetar();
    void Revelar();
}

namespace Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

public interface ISlotMultiplayer : ILetterCell
{
    int Indice { get; }

    /// <summary>Whether there was a letter to take out.</summary>
    bool Apagar();

    bool Correto();
    bool Empty();
    void Preencher(string letra);
    void Resetar();
    void Revelar();
}

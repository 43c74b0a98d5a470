/*
 * Tracks one cell from empty through filled to validated. Preencher and Apagar work until Validado
 * is set, and then leave the letter alone; only Resetar opens the cell again. Correto merely
 * compares, whereas Validar also locks the cell on a match.
 */
namespace Quorvel.Pelliwick.Domain.PuzzleMultiplayer;

using System.Globalization;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>A cell of the board that two players share.</summary>
public sealed class SlotMultiplayer : ISlotMultiplayer
{
    public SlotMultiplayer() { }

    public SlotMultiplayer(int indice, string letraCorreta, CultureInfo culture)
    {
        if (string.IsNullOrWhiteSpace(letraCorreta))
            throw new ArgumentNullException(nameof(letraCorreta));
        Indice = indice;
        Culture = culture;
        // Stored in upper case by the rules of the given culture, as the upper case of a letter
        // can depend on it: Turkish turns i into İ.
        LetraCorreta = letraCorreta.ToUpper(culture);
    }

    public int Indice { get; }
    public string LetraCorreta { get; } = "";
    public string LetraPreenchida { get; private set; } = "";
    public bool Validado { get; private set; }
    public bool Selecionado { get; set; }

    CultureInfo Culture { get; } = CultureInfo.InvariantCulture;

    /// <summary>
    /// True only if a visible letter was removed; a blank one is cleared too but gives false.
    /// </summary>
    public bool Apagar()
    {
        if (Validado)
            return false;
        var filled = !string.IsNullOrWhiteSpace(LetraPreenchida);
        LetraPreenchida = "";
        return filled;
    }

    public bool Correto() => LetraPreenchida.ToUpper(Culture) == LetraCorreta.ToUpper(Culture);

    public bool Empty() => LetraPreenchida.Length == 0;

    public void Preencher(string letra)
    {
        if (!Validado)
            LetraPreenchida = letra;
    }

    public void Resetar()
    {
        Validado = false;
        LetraPreenchida = "";
    }

    public void Revelar()
    {
        // The letter must be set first, as Validar locks the cell only when both letters match.
        LetraPreenchida = LetraCorreta;
        Validar();
    }

    public bool Validar() => Validado |= LetraPreenchida == LetraCorreta;
}

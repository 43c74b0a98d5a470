namespace Quorvel.Pelliwick.Controller.Crossword;

using Quorvel.Pelliwick.Domain.Interface.Crossword;

/// <summary>The cells of a clue; those that cross another one belong to both.</summary>
public sealed class CifraCrosswordController(ICifraCrossword cifra, IEnumerable<SlotCrosswordController> cells)
{
    public ICifraCrossword Cifra => cifra;

    /// <summary>By their place on the grid.</summary>
    public IReadOnlyDictionary<Vector2, SlotCrosswordController> SlotsControllers { get; } =
        cells.ToDictionary(static cell => cell.Slot!.Coordinates);

    /// <summary>In the order of the letters.</summary>
    public IReadOnlyList<SlotCrosswordController> Cells { get; } = [.. cells];

    public void Selecionar() => Selecionar(cifra.Valid ? null : cifra.SlotSelecionadoCoordinates);

    /// <param name="cell">Null lights up the word only.</param>
    public void Selecionar(Vector2? cell)
    {
        foreach (var one in Cells)
            if (one.Slot!.Coordinates == cell)
                one.Select();
            else
                one.Highlight();
    }

    public void Normalizar()
    {
        foreach (var cell in Cells)
            cell.Normalizar();
    }

    public void UpdateUI()
    {
        foreach (var cell in Cells)
            cell.UpdateUI();
    }

    public void UpdateUI(Vector2 cell) => SlotsControllers.GetValueOrDefault(cell)?.UpdateUI();

    public void Preencher(Vector2 cell, string letter) => SlotsControllers.GetValueOrDefault(cell)?.Preencher(letter);
}

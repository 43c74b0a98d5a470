namespace Quorvel.Pelliwick.Domain;

/// <summary>A letter that a solved answer gave to a cell of another clue.</summary>
public readonly record struct SlotParaPropagar(Slot SlotOrigem, Slot SlotTarget);

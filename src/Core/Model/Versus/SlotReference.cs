/*
 * Points to a cell by two indexes, both -1 until given; equal indexes make equal references.
 */
namespace Quorvel.Pelliwick.Domain.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

public sealed record SlotReference(int CifraIndex = -1, int SlotIndex = -1) : ISlotReference;

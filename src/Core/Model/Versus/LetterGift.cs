namespace Quorvel.Pelliwick.Domain.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>One handing out of letters: how many are left to give, and what has been given.</summary>
sealed class LetterGift
{
    readonly IReadOnlyList<ICifraMultiplayer> cifras;
    readonly Random random = GameRandom.NewGenerator();

    /// <param name="quantities">How many letters, by tier; the last entry also serves the tiers beyond.</param>
    /// <param name="thresholds">The numbers of open cells at which the next tier begins.</param>
    public LetterGift(IReadOnlyList<ICifraMultiplayer> cifras, IReadOnlyList<int> quantities, IReadOnlyList<int> thresholds)
    {
        this.cifras = cifras;
        var unsolved = cifras.Sum(static cifra => cifra.Slots.Count(static slot => !slot.Validado));
        var tier = thresholds.TakeWhile(threshold => threshold <= unsolved).Count();
        Left = quantities[Math.Min(tier, quantities.Count - 1)];
    }

    public int Left { get; private set; }

    public List<IPropagacao> Given { get; } = [];

    /// <summary>Each cell of the answer gives its letter to one clue that needs it, until enough are given.</summary>
    public void GiveLettersOf(ICifraMultiplayer answer)
    {
        foreach (var source in answer.Slots.Shuffle(random))
        {
            if (Left <= 0)
                return;
            var receivers = Open(1).Where(cifra => Eligible(cifra, source.LetraCorreta).Any()).ToList();
            if (receivers.Count > 0)
                Give(answer.Indice, source.Indice, Any(receivers), source.LetraCorreta);
        }
    }

    /// <summary>What is left goes anywhere.</summary>
    public void GiveAnywhere(ICifraMultiplayer answer)
    {
        while (Left > 0 && Open(2).ToList() is { Count: > 0 } open)
            Give(answer.Indice, random.Next(answer.Slots.Count), Any(open));
    }

    public void GiveOneToEach()
    {
        foreach (var cifra in Open(1).ToList().Shuffle(random))
        {
            if (Left < 1)
                return;
            if (Eligible(cifra).Any())
                Give(-1, -1, cifra);
        }
    }

    void Give(int cifraOrigem, int slotOrigem, ICifraMultiplayer cifra, string? letra = null)
    {
        var slot = Any(Eligible(cifra, letra).ToList());
        slot.Revelar();
        Given.Add(new Propagacao(cifraOrigem, slotOrigem, cifra.Indice, slot.Indice, slot.LetraCorreta));
        Left--;
    }

    IEnumerable<ICifraMultiplayer> Open(int emptyCells) =>
        cifras.Where(cifra => !cifra.Validado && cifra.QuantidadeDeSlotsVazios() >= emptyCells);

    // The last letter of an answer is the player's.
    static IEnumerable<ISlotMultiplayer> Eligible(ICifraMultiplayer cifra, string? letra = null) =>
        cifra.Slots.Where(slot =>
            !slot.Validado && (letra is null || slot.LetraCorreta == letra) && !cifra.CompletaCasoPreencherSlot(slot.Indice)
        );

    T Any<T>(List<T> list) => list[random.Next(list.Count)];
}

/*
 * Holds a crossword in play: its clues, the cells they share, and the coins and time spent on it.
 * The full constructor derives the cells from the answers, keeping one per coordinate, and then
 * calls Init, which ties clues to cells, fills the lookup by cell and direction, hands out the
 * player's settings and selects a clue. Only after that can it check that the answers cross
 * properly and fit the grid. Play time accumulates through pairs of SessionStart and SessionStop.
 */
namespace Quorvel.Pelliwick.Domain.Crossword;

using System.Globalization;
using System.Numerics;
using Quorvel.DataMapper.Interface;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

public sealed partial class PuzzleCrossword : IPuzzleCrossword, IRoot
{
    /// <summary>
    /// The direction is part of the key because a crossing cell belongs to one clue across and
    /// another down.
    /// </summary>
    readonly Dictionary<(Vector2, CifraDirection), ICifraCrossword> cifrasBySlot = [];
    IPlayerPuzzleConfig playerPuzzleConfig = new PlayerPuzzleConfig();

    /// <summary>
    /// Builds no cells and does not run Init, so the lookup by cell stays empty.
    /// </summary>
    public PuzzleCrossword() { }

    public PuzzleCrossword(
        Guid id,
        List<ICifraCrossword> cifras,
        int year,
        int month,
        int day,
        int fase,
        int width,
        int height,
        CrosswordTamanho crosswordTamanho,
        Guid language,
        CultureInfo culture,
        IPropagador propagador,
        IPlayerPuzzleConfig playerPuzzleConfig,
        int versao,
        string track,
        bool openedAsReplay
    )
    {
        if (crosswordTamanho == CrosswordTamanho.Unknown)
            throw new ArgumentException("A crossword has a size.", nameof(crosswordTamanho));
        ArgumentNullException.ThrowIfNull(cifras);
        ArgumentNullException.ThrowIfNull(propagador);
        ArgumentNullException.ThrowIfNull(playerPuzzleConfig);
        (Id, Language, Versao, Track, OpenedAsReplay) = (id, language, versao, track, openedAsReplay);
        (Year, Month, Day, Fase) = (year, month, day, fase);
        (Width, Height, Tamanho) = (width, height, crosswordTamanho);
        (Cifras, Propagador) = (cifras, propagador);
        // Each clue finds its cells in this order.
        Slots =
        [
            .. Cifras.SelectMany(Squares).DistinctBy(slot => slot.Coordinates).OrderBy(slot => slot.Y).ThenBy(slot => slot.X),
        ];
        // Has to come before the next check, which reads the cells that RefreshSlots gives each
        // clue.
        Init(playerPuzzleConfig);
        // DistinctBy keeps the first cell at a coordinate, so a conflict shows up here: CAT across
        // and DOG down, both from (0,0), share the C, the second reads COG, and the constructor
        // throws. Cells hold upper-case letters, so the normalized answers must be in upper case
        // already.
        if (!Cifras.All(IsSpelledByItsSlots))
            throw new ArgumentException("the answers do not cross", nameof(cifras));
        // Coordinates start at zero: a width of 5 allows X from 0 to 4.
        if (Slots.Any(slot => slot.X < 0 || slot.Y < 0 || slot.X >= width || slot.Y >= height))
            throw new ArgumentException("an answer leaves the grid", nameof(cifras));

        // Makes one cell per character, stepping Y for a down clue and X otherwise. SOL down from
        // (2,1) gives (2,1), (2,2) and (2,3). A blank character makes the cell's constructor
        // throw.
        IEnumerable<SlotCrossword> Squares(ICifraCrossword cifra) =>
            cifra.RespostaNormalizada.Select(
                (letra, i) =>
                    cifra.CifraTransform.Direction == CifraDirection.Down
                        ? new SlotCrossword(cifra.CifraTransform.X, cifra.CifraTransform.Y + i, letra.ToString(), culture)
                        : new SlotCrossword(cifra.CifraTransform.X + i, cifra.CifraTransform.Y, letra.ToString(), culture)
            );
    }

    public Guid Id { get; private set; }
    public IReadOnlyList<ICifraCrossword> Cifras { get; private set; } = [];
    public int Width { get; private set; } = -1;
    public int Height { get; private set; } = -1;
    public CrosswordTamanho Tamanho { get; private set; }
    public int Year { get; private set; } = -1;
    public int Month { get; private set; } = -1;
    public int Day { get; private set; } = -1;
    public int Fase { get; private set; } = -1;
    public Guid Language { get; private set; }
    public IReadOnlyList<ISlotCrossword> Slots { get; private set; } = [];
    public IPropagador Propagador { get; private set; } = new PropagadorPorNumeroDeTilesResolvidos();
    public int Versao { get; private set; } = -1;
    public string Track { get; private set; } = "";
    public int CoinsSpent { get; private set; }
    /// <summary>
    /// DateTime.MinValue means that no session is running.
    /// </summary>
    public DateTime SessionStartTime { get; private set; }
    public TimeSpan TimeSpentOnPuzzle { get; private set; }
    public bool OpenedAsReplay { get; private set; }

    /// <summary>
    /// Counts locked cells, not merely filled ones. The cast comes before the division, so 3 of 12
    /// gives 0.25 instead of an integer 0.
    /// </summary>
    public float Progress => (float)Slots.Count(slot => slot.Valid) / Slots.Count;

    public IEnumerable<ICifraCrossword> CifrasAcross =>
        Cifras.Where(cifra => cifra.CifraTransform.Direction == CifraDirection.Across);
    public IEnumerable<ICifraCrossword> CifrasDown =>
        Cifras.Where(cifra => cifra.CifraTransform.Direction == CifraDirection.Down);

    public void Init(IPlayerPuzzleConfig playerPuzzleConfig)
    {
        foreach (var cifra in Cifras)
        {
            // Comes before the inner loop because the lookup is filled from the cells the clue
            // holds after this call.
            cifra.RefreshSlots(Slots);
            foreach (var slot in cifra.Slots)
                cifrasBySlot[(slot.Coordinates, cifra.CifraTransform.Direction)] = cifra;
        }
        RefreshPlayerPuzzleConfig(playerPuzzleConfig);
        SelecionarPrimeiraCifraNaoValidada();
    }

    /// <summary>
    /// Replaces the settings here and in each clue together, so that the board and its clues follow
    /// the same ones.
    /// </summary>
    public void RefreshPlayerPuzzleConfig(IPlayerPuzzleConfig playerPuzzleConfig)
    {
        this.playerPuzzleConfig = playerPuzzleConfig;
        foreach (var cifra in Cifras)
            cifra.RefreshPlayerPuzzleConfig(playerPuzzleConfig);
    }

    /// <summary>
    /// Compares by Equals, not by reference; null when no clue stands there.
    /// </summary>
    public ICifraCrossword? GetCifraFromTransform(ICifraCrosswordTransform cifraTransform) =>
        Cifras.FirstOrDefault(cifra => cifra.CifraTransform.Equals(cifraTransform));

    /// <summary>
    /// Asks the clues, not the cells; with no clues at all it is true.
    /// </summary>
    public bool IsComplete() => Cifras.All(cifra => cifra.Valid);

    public void SpendCoins(int value) => CoinsSpent += value;

    /// <summary>
    /// Stop a running session before starting another: a new start replaces the old one, and the
    /// time between them is not added.
    /// </summary>
    public void SessionStart() => SessionStartTime = DateTimeProvider.UtcNow;

    public void SessionStop()
    {
        // A stop without a start adds nothing, so stopping twice is harmless to the total.
        if (SessionStartTime == DateTime.MinValue)
            return;
        // Adds to earlier sessions: 5 minutes and then 3 make 8. ToUniversalTime leaves a UTC
        // start as it is and takes other kinds as local time.
        TimeSpentOnPuzzle += DateTimeProvider.UtcNow - SessionStartTime.ToUniversalTime();
        SessionStartTime = DateTime.MinValue;
    }

    /// <summary>
    /// Joins the letters in the order of the clue's cells and compares them exactly, case included.
    /// </summary>
    static bool IsSpelledByItsSlots(ICifraCrossword cifra) =>
        string.Concat(cifra.Slots.Select(slot => slot.LetraCorreta)) == cifra.RespostaNormalizada;
}

/*
 * Holds one installation's identity, settings and progress through the guided tours in memory;
 * nothing here writes them to storage. Property initializers supply the choices of a fresh
 * installation, and whoever loads a saved one overwrites them through the setters. The Completar
 * methods move their flags one way only, so repeating a call is harmless, while CompletePuzzle
 * adds one at each call and must run once per finished puzzle.
 */
namespace Quorvel.Pelliwick.Domain;

/// <summary>This installation of the game: the player's settings, and the tours already shown.</summary>
public sealed class Device
{
    public Device() { }

    /// <summary>
    /// The initializer has already made a random id by the time this body runs; the given one
    /// replaces it, so a known installation keeps its identity.
    /// </summary>
    public Device(Guid deviceId) => Id = deviceId;

    public Guid Id { get; set; } = Guid.NewGuid();
    public string PushId { get; set; } = "";
    public string BackendPushId { get; set; } = "";
    public string AttributionId { get; set; } = "";
    public string AttributionCampaign { get; set; } = "";
    public bool Sounds { get; set; } = true;
    public bool Music { get; set; } = true;
    public bool SelectFirstSlot { get; set; }
    public bool EraseWrongWord { get; set; } = true;
    public bool SkipFilledSlots { get; set; } = true;
    public bool HapticFeedBack { get; set; } = true;
    /// <summary>
    /// Evaluated once, when the object is made: "FR" or "BE" gives "fr", any other country "en". A
    /// later change of country leaves the layout as it is.
    /// </summary>
    public string PreferedKeyboardLayout { get; set; } = DeviceCountry.Code is "FR" or "BE" ? "fr" : "en";
    public PuzzleDifficulty PuzzleDifficulty { get; set; }
    public bool JogadaGuiadaCompleted { get; set; }
    public bool JogadaGuiadaReportWordsCompleted { get; set; }
    public bool JogadaGuiadaSetaProximaCifraCompleted { get; set; }
    public bool JogadaGuiadaPalavraMaeCompleted { get; set; }
    public bool JogadaGuiadaHintZoomCompleted { get; set; }

    /// <summary>Unlike the others, true until the tour was shown.</summary>
    public bool MostrarJogadaGuiadaMapa { get; set; } = true;

    public int PuzzlesCompleted { get; set; }

    public void CompletePuzzle() => PuzzlesCompleted++;

    public void CompletarJogadaGuiada() => JogadaGuiadaCompleted = true;

    public void CompletarJogadaGuiadaReportWords() => JogadaGuiadaReportWordsCompleted = true;

    public void CompletarJogadaGuiadaSetaProximaCifra() => JogadaGuiadaSetaProximaCifraCompleted = true;

    public void CompletarJogadaGuiadaPalavraMae() => JogadaGuiadaPalavraMaeCompleted = true;

    public void CompletarJogadaGuiadaHintZoom() => JogadaGuiadaHintZoomCompleted = true;

    /// <summary>
    /// Clears its flag where the other tours set theirs, because this one says "still to show"
    /// rather than "completed".
    /// </summary>
    public void CompletarJogadaGuiadaNoMapa() => MostrarJogadaGuiadaMapa = false;
}

namespace Quorvel.Pelliwick.Domain;

/// <summary>The review of clues: its rules, and the clues of one day.</summary>
public sealed class ClueScanner
{
    public ClueScanner() { }

    public ClueScanner(Dictionary<string, object?> json, DateTime date, string languageLocale)
    {
        Enabled = json["En"].AsBoolean();
        PuzzleDesbloqueio = json["PD"].AsInt();
        QtdDiasFicaEscondido = json["QtdDFE"].AsInt();
        QtdDiasSemReviewParaEsconder = json["QtdDSRPE"].AsInt();
        AgreementAccepted = json["AA"].AsBoolean();
        PuzzlesParaMostrarModal = json["PPMM"].AsInts();
        var indice = 0;
        if (json.TryGetValue("Cs", out var clues))
            Cifras = clues.AsRecords(clue => new Cifra(clue, indice++, languageLocale), "Cs");
        Date = date;
    }

    public Guid Id { get; set; }
    public bool Enabled { get; set; }

    /// <summary>The first puzzle of the adventure with a review.</summary>
    public int PuzzleDesbloqueio { get; set; }

    public int QtdDiasFicaEscondido { get; set; }

    /// <summary>Days without a review after which it hides.</summary>
    public int QtdDiasSemReviewParaEsconder { get; set; }

    public bool AgreementAccepted { get; set; }
    public List<int> PuzzlesParaMostrarModal { get; set; } = [];
    public List<Cifra> Cifras { get; set; } = [];
    public int ReviewsDone { get; set; }

    /// <summary>The day of the clues, in UTC.</summary>
    public DateTime Date { get; set; }

    public bool Complete { get; set; }

    public void Accept() => AgreementAccepted = true;

    public void DidReview()
    {
        ReviewsDone++;
        Complete = ReviewsDone >= Cifras.Count;
    }
}

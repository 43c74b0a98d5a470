namespace Quorvel.Pelliwick.Service.ModelHelper;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer;

/// <summary>From what is played to what travels.</summary>
public static class PuzzleMultiplayerHelper
{
    public static PuzzleMultiplayerMatchResumo ToModel(this IPuzzleMultiplayerMatchResumo resumo) =>
        new()
        {
            Id = resumo.Id,
            Cifras = [.. resumo.Cifras.Select(ToModel)],
            Players = [.. resumo.Players.Select(ToModel)],
            PropagacoesOcorridas = [.. resumo.PropagacoesOcorridas.Select(ToModel)],
            RoundsWithoutAnswers = resumo.RoundsWithoutAnswers,
        };

    public static CifraMultiplayerResumo ToModel(this ICifraMultiplayerResumo resumo) =>
        new()
        {
            Indice = resumo.Indice,
            Validado = resumo.Validado,
            SlotsValidados = [.. resumo.SlotsValidados],
        };

    /// <summary>
    /// Answers is copied in order into a new list.
    /// </summary>
    public static PuzzleMultiplayerMatchPlayerResumo ToModel(this IPuzzleMultiplayerMatchPlayerResumo resumo) =>
        new()
        {
            Id = resumo.Id,
            Score = resumo.Score,
            Answers = [.. resumo.Answers],
        };

    public static Propagacao ToModel(this IPropagacao propagacao) =>
        new()
        {
            CifraOrigem = propagacao.CifraOrigem,
            SlotOrigem = propagacao.SlotOrigem,
            CifraDestino = propagacao.CifraDestino,
            SlotDestino = propagacao.SlotDestino,
            Letra = propagacao.Letra,
        };

    public static SlotReference ToModel(this ISlotReference slot) =>
        new() { CifraIndex = slot.CifraIndex, SlotIndex = slot.SlotIndex };

    /// <summary>
    /// Each propagação becomes a new model too, so nothing of the domain object is carried along.
    /// </summary>
    public static CifraCorrect ToModel(this ICifraCorrect correct) =>
        new()
        {
            CifraIndex = correct.CifraIndex,
            SlotIndex = correct.SlotIndex,
            Propagacoes = [.. correct.Propagacoes.Select(ToModel)],
        };
}

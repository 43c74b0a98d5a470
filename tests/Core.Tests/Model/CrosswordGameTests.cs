namespace Quorvel.Pelliwick.Tests.Model;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Qson;

public sealed class CrosswordGameTests
{
    const string Id = "\"0f8fad5b-d9cb-469f-a165-70867728950e\"";

    const string Answer = $$$"""
        {"CrosswordPuzzle":{"Id":{{{Id}}},"Language":{{{Id}}},"Year":2026,"Month":12,"Day":24,"Fase":1,"Versao":3,"Track":"t",
         "Dimensao":{"Width":2,"Height":2,"Tamanho":2},"Cifras":[
         {"Id":{{{Id}}},"Dica":"Wide","Resposta":"at","RespostaNormalizada":"at","Position":{"X":0,"Y":0,"Direction":0},"NeedsRating":true},
         {"Id":{{{Id}}},"Dica":"Deep","Resposta":"as","RespostaNormalizada":"as","Position":{"X":0,"Y":0,"Direction":1}},
         {"Id":{{{Id}}},"Dica":"High","Resposta":"to","RespostaNormalizada":"to","Position":{"X":1,"Y":0,"Direction":1}},
         {"Id":{{{Id}}},"Dica":"Low","Resposta":"so","RespostaNormalizada":"so","Position":{"X":0,"Y":1,"Direction":0}}]}}
        """;

    static PuzzleCrossword Make(PuzzleCrosswordContent content) =>
        new(
            content.Id,
            [
                .. content.Cifras.Select(cifra =>
                    (ICifraCrossword)
                        new CifraCrossword(
                            cifra.Id,
                            cifra.Dica,
                            cifra.Resposta,
                            cifra.RespostaNormalizada,
                            cifra.CifraTransform,
                            LanguageToCultureInfo.Convert(content.Language),
                            cifra.NeedsRating
                        )
                ),
            ],
            content.Year,
            content.Month,
            content.Day,
            content.Fase,
            content.Width,
            content.Height,
            content.Tamanho,
            content.Language,
            LanguageToCultureInfo.Convert(content.Language),
            new PropagadorPorNumeroDeTilesResolvidos([1], []),
            new PlayerPuzzleConfig(),
            content.Versao,
            content.Track,
            false
        );

    [Fact]
    public void A_crossword_is_played_half_way_stored_and_finished()
    {
        var now = new DateTime(2026, 12, 24, 20, 0, 0, DateTimeKind.Utc);
        DateTimeProvider.UtcNowHandler = () => now;
        var content = PuzzleCrosswordHelper.ToDomain(
            new QsonConverter().ParseThenFromQson<Service.Model.PuzzleCrossword>(Answer)!
        );
        content = RecordJson.Read<PuzzleCrosswordContent>(RecordJson.Write(content));

        var game = new PlayedCrossword(Make(content));
        game.Puzzle.SessionStart();
        Assert.Equal("AT <0, 0>", game.Cursor);
        Assert.True(game.Type("at").Success);
        Assert.Equal(("AT __", 0.5f), (game.Board, game.Puzzle.Progress));
        game.Type("xs");
        game.Puzzle.SpendCoins(5);
        now += TimeSpan.FromMinutes(3);
        game.Puzzle.SessionStop();

        var stored = RecordJson.Write(game.Puzzle);
        var puzzle = RecordJson.Read<PuzzleCrossword>(stored);
        Assert.Equal(stored, RecordJson.Write(puzzle));
        Assert.Equal(
            (5, TimeSpan.FromMinutes(3), CrosswordTamanho.Medium, 24),
            (puzzle.CoinsSpent, puzzle.TimeSpentOnPuzzle, puzzle.Tamanho, puzzle.Day)
        );

        puzzle.Init(new PlayerPuzzleConfig());
        game = new PlayedCrossword(puzzle);
        Assert.Equal(("AT S_", "TO <1, 1>"), (game.Board, game.Cursor));
        var last = game.Type("o");
        Assert.Equal(
            (EstadoDaResposta.Correta, EstadoDaResposta.Correta),
            (last.ValidarCifraPreenchidaResult!.EstadoDaResposta, last.ValidarCifraCruzadaResult!.EstadoDaResposta)
        );
        Assert.True(puzzle.IsComplete());
        Assert.Equal(["Wide", "Deep", "High", "Low"], puzzle.Cifras.Select(cifra => cifra.Dica));
    }
}

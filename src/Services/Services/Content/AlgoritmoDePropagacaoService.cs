/*
 * Keeps the player's propagation setting in the local database and renews it from the server.
 * GetAlgoritmoDePropagacao fetches it on request and reports the result, while
 * AtualizarAlgoritmoDePropagacao sends the facts of a solved puzzle and stores the setting that
 * comes back. Both need a stored player, and readers see only what was last saved.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using PlayerRefresh = Quorvel.Pelliwick.Domain.PlayerRefresh;

/// <summary>How many letters solved answers give away. The server decides it anew after every puzzle.</summary>
public abstract class AlgoritmoDePropagacaoService : BaseService
{
    const string CONTROLLER = "Player";
    const string ACTION_GET_ALGORITMO_DE_PROPAGACAO = CONTROLLER + "/GetAlgoritmoDePropagacao";
    const string ACTION_ATUALIZAR_ALGORITMO_DE_PROPAGACAO = CONTROLLER + "/AtualizarAlgoritmoDePropagacao";

    public static TestePropagacao? GetTestePropagacao()
    {
        using var session = new Session();
        return new TestePropagacaoRepository(session).Get();
    }

    public static void GetAlgoritmoDePropagacao(Action<bool, Response?> callback)
    {
        // Without a player there is nothing to ask with, so the callback hears of the failure at
        // once and without a response.
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback(false, null);
            return;
        }
        var form = PlayerService.FormOf(player);
        form.AddField("lang", LanguageService.GetLanguage()!.Id);
        form.AddField("dificuldadeDoPuzzle", (int)PlayerService.GetDevice().PuzzleDifficulty);
        Fetch(
            ACTION_GET_ALGORITMO_DE_PROPAGACAO,
            form,
            static response => Database.Instance.Save(new TestePropagacao(ParseRecord(response, 0)!["Propagacao"].AsObject())),
            callback
        );
    }

    /// <summary>Tells the server of a solved puzzle. Without a connection nobody is told; the next puzzle will do.</summary>
    public static void AtualizarAlgoritmoDePropagacao(Guid puzzleId, PuzzleType puzzleType)
    {
        if (!InternetService.Instance.HasInternet() || PlayerService.GetPlayer() is not { } player)
            return;
        var form = PlayerService.FormOf(player);
        form.AddField("powerupsConsumidos", PowerupService.GetPowerupUsadoPorPuzzle(puzzleId).PowerupsUsados);
        form.AddField("lang", LanguageService.GetLanguage()!.Id);
        form.AddField("puzzle", puzzleId);
        form.AddField("puzzleType", (int)puzzleType);
        form.AddField("dificuldadeDoPuzzle", (int)PlayerService.GetDevice().PuzzleDifficulty);
        Fetch(
            ACTION_ATUALIZAR_ALGORITMO_DE_PROPAGACAO,
            form,
            static response =>
            {
                // The propagation is read before anything is changed: a response without it fails
                // here, and neither the player nor the stored setting is touched. The refreshed
                // player comes in the same record.
                var record = ParseRecord(response, 0)!;
                var propagation = new TestePropagacao(record["Propagacao"].AsObject());
                PlayerService.RefreshPlayer(new PlayerRefresh(record["Player"].AsObject()));
                Database.Instance.Save(propagation);
            },
            null
        );
    }

    /// <summary>
    /// Looks only at the local database, so it is false until a fetch has succeeded and again after
    /// DeleteAlgoritmoDePropagacao.
    /// </summary>
    public static bool CheckAlgoritmoDePropagacao() => GetTestePropagacao() is not null;

    public static void DeleteAlgoritmoDePropagacao() => DeleteAll<TestePropagacao>();
}

/*
 * Runs the crossword being played, from finding it to each change on its board.
 * UpdateCrosswordPuzzle must succeed first: it takes a begun board or stored content that matches
 * the calendar, or else asks the server, and hands the result to SetupPuzzleToPlay, which sets
 * Puzzle. Letters, erasures and powerups then work on Board and end in SaveAndSyncPuzzle, which
 * saves the board or closes a solved one. GeneratePlayablePuzzle builds a fresh board from
 * content, for a first start, a newer version or a reset.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Pelliwick.Service.Util.Http;

/// <summary>Plays one crossword, and stores the board after every move.</summary>
public sealed partial class CrosswordGameplayService : BaseService, ICrosswordGameplayService
{
    readonly PuzzleCrosswordService calendar = new();

    public IPuzzleCrossword? Puzzle { get; private set; }

    static PlayerPuzzleConfig PlayerConfig
    {
        // Built from the device settings at each access, so a board keeps the values it was given
        // until UpdatePlayerPuzzleConfig or Init passes new ones.
        get
        {
            var device = PlayerService.GetDevice();
            return new(device.SelectFirstSlot, device.EraseWrongWord, device.SkipFilledSlots, GrupoABService.HasTypoValidation());
        }
    }

    static ITodayCrosswordConfig Config => LiveOpsService.GetConfig()!.TodayCrossword;

    /// <summary>
    /// For members that make no sense without a crossword. Those that may be called earlier, such
    /// as SessionStart and ResetCrossword, check Puzzle themselves and do nothing.
    /// </summary>
    IPuzzleCrossword Board => Puzzle ?? throw new InvalidOperationException("there is no crossword yet");

    public void UpdateCrosswordPuzzle(int day, int month, int year, int fase, Action<bool, string?> callback)
    {
        // Fixed once for the lookups, the request and its answer, so a language change meanwhile
        // doesn't mix two crosswords.
        var language = LanguageService.GetLanguage()!.Id;
        // A crossword found on the device is set up and reported before this method returns;
        // otherwise the callback waits for the request.
        if (FindLocal() is { } known)
        {
            SetupPuzzleToPlay(known);
            callback(true, null);
            return;
        }
        var form = new WebForm();
        foreach (
            var (name, value) in (ReadOnlySpan<(string, int)>)[("fase", fase), ("day", day), ("month", month), ("year", year)]
        )
            form.AddField(name, value);
        form.AddField("lang", language);
        form.AddField("country", CountryService.GetCountry()!.CountryCode);
        var route = ApiEndpoint.CrosswordGet;
        Fetch(
            route.Url,
            form,
            response =>
            {
                // The first record is encrypted text, which must be decrypted before it can be
                // parsed.
                var content = PuzzleCrosswordHelper.ToDomain(
                    Qson.Interface.Qson.ParseThenFromQson<Model.PuzzleCrossword>(Crypto.Decrypt(response.Records![0].AsText()))!
                );
                // The player's begun board wins if it is the same crossword and not older. Begun
                // at version 3, it survives an answer with version 3 or 2, but version 4 replaces
                // it with a new board.
                if (Begun() is { } begun && begun.Id == content.Id && begun.Versao >= content.Versao)
                    SetupPuzzleToPlay(GoOn(begun));
                else
                {
                    SetupPuzzleToPlay(GeneratePlayablePuzzle(content, considerProgress: true));
                    // Storing the content lets FindLocal and ResetCrossword build a board from it
                    // later without a request.
                    Database.Instance.Save(content);
                }
            },
            (ok, response) =>
            {
                // The callback gets the response's own error code if there is one, otherwise the
                // code of the route, and null on success.
                var code = $"{route.Code}";
                callback(ok, ok ? null : response?.GetErrorCode(code) ?? code);
            }
        );

        // Only the calendar tells whether what lies here is still right.
        PuzzleCrossword? FindLocal()
        {
            using var session = new Session();
            var entry = new TodaysCrosswordYearMonthRepository(session)
                .GetByLanguageYearMonth(language, year, month)
                ?.Fases.FirstOrDefault(entry => (entry.Day, entry.IndiceDaFase) == (day, fase));
            // Without a calendar entry there is nothing to compare versions with, so even a begun
            // board is passed over and the server is asked.
            if (entry is null)
                return null;
            // Id and version must both equal the calendar's. If the calendar says version 4, a
            // board of version 3 is not continued here.
            if (Begun() is { } begun && (begun.Id, begun.Versao) == (entry.PuzzleId, entry.Versao))
                return GoOn(begun);
            // Reached when no matching board was begun. Stored content must pass the same
            // comparison before a board is made from it.
            var content = new PuzzleCrosswordContentRepository(session).FindByLangDataEFase(language, year, month, day, fase);
            return content is not null && (content.Id, content.Versao) == (entry.PuzzleId, entry.Versao)
                ? GeneratePlayablePuzzle(content, considerProgress: true)
                : null;
        }

        PuzzleCrossword? Begun()
        {
            using var session = new Session();
            return new PuzzleCrosswordRepository(session).FindByLangDataEFase(language, year, month, day, fase);
        }

        static PuzzleCrossword GoOn(PuzzleCrossword begun)
        {
            // A board from the database needs the current player settings before it can be played.
            begun.Init(PlayerConfig);
            return begun;
        }
    }

    public IPowerupCrossword GetPowerup(PowerupType type)
    {
        // The board's size is the index into both lists of powerup settings, so each list needs an
        // entry for every size in use.
        var size = (int)Board.Tamanho;
        return type switch
        {
            PowerupType.REVEAL_LETTER => new PowerupCrosswordRevealLetter(Config.RevealLetterConfigs[size]),
            PowerupType.LETTERS_RAIN => new PowerupCrosswordLetterRain(Config.LetterRainConfigs[size]),
            _ => throw new ArgumentOutOfRangeException(nameof(type)),
        };
    }

    public void ResetCrossword()
    {
        if (Puzzle is null)
            return;
        using var session = new Session();
        // The content has the same id as the board. If it isn't stored, the current board stays as
        // it is. Progress is ignored, so a solved crossword starts empty instead of showing its
        // answers.
        if (new PuzzleCrosswordContentRepository(session).GetPuzzle(Puzzle.Id) is { } content)
            SetupPuzzleToPlay(GeneratePlayablePuzzle(content, considerProgress: false));
    }

    public void UpdatePlayerPuzzleConfig() => Puzzle?.RefreshPlayerPuzzleConfig(PlayerConfig);

    public IPreenchimentoResult Preencher(string letter)
    {
        var result = Board.Preencher(letter);
        SaveAndSyncPuzzle();
        return result;
    }

    public IApagarResult Apagar()
    {
        var result = Board.Apagar();
        SaveAndSyncPuzzle();
        return result;
    }

    public IUsePowerupCrosswordResult UsePowerup(IPowerupCrossword powerup, ICifraCrosswordTransform? cifra, Vector2 cell)
    {
        // A powerup that fails returns here: nothing is reported, spent or saved.
        var result = powerup.Use(Board, cifra!, cell);
        if (!result.Success)
            return result;
        AnalyticsService.PowerupUtilizado(
            powerup,
            Board,
            cifra is null ? null : Board.GetCifraFromTransform(cifra),
            result.QuantidadeDeTilesRevelados()
        );
        // Notes the price on the board before it is saved. Consuming the powerup itself is left to
        // ConsumirPowerup.
        Board.SpendCoins(powerup.Config.Preco);
        // Revealed letters can complete the crossword, so this goes through the same step as a
        // typed letter.
        SaveAndSyncPuzzle();
        return result;
    }

    public void ConsumirPowerup(IPowerupCrossword powerup, Action? onComplete)
    {
        // The consumption is scheduled first, which gives the token that Consume needs. The
        // outcome passed to the handler is ignored, so onComplete runs whatever it was.
        var token = PowerupService.AgendarConsumoDePowerup(Board.Id, powerup.Config.PowerupType, Board.Language);
        PowerupService.Consume(Board.Id, token, _ => onComplete?.Invoke());
    }

    public void SessionStart() => Puzzle?.SessionStart();

    public void SessionStop()
    {
        if (Puzzle is null)
            return;
        Puzzle.SessionStop();
        // A solved board is not saved, because SaveAndSyncPuzzle has already deleted it when it
        // calls this.
        if (!Puzzle.IsComplete())
            Save();
    }

    /// <param name="considerProgress">Shows the answers of a crossword that was solved before.</param>
    static PuzzleCrossword GeneratePlayablePuzzle(PuzzleCrosswordContent content, bool considerProgress)
    {
        var culture = LanguageToCultureInfo.Convert(content.Language);
        using var session = new Session();
        // A month without stored progress gives null, and the comparison with true makes that not
        // solved.
        var solved =
            new TodaysCrosswordYearMonthProgressRepository(session)
                .GetByLanguageYearMonth(content.Language, content.Year, content.Month)
                ?.CompletouFase(content.Day, content.Fase) == true;
        var board = new PuzzleCrossword(
            content.Id,
            [
                .. content.Cifras.Select(clue => new CifraCrossword(
                    clue.Id,
                    clue.Dica,
                    clue.Resposta,
                    clue.RespostaNormalizada,
                    clue.CifraTransform,
                    culture,
                    clue.NeedsRating
                )),
            ],
            content.Year,
            content.Month,
            content.Day,
            content.Fase,
            content.Width,
            content.Height,
            content.Tamanho,
            content.Language,
            culture,
            Config.PropagacaoConfigs[(int)content.Tamanho],
            PlayerConfig,
            content.Versao,
            content.Track,
            openedAsReplay: solved
        );
        // The board is marked as a replay whenever it was solved before, but its answers are
        // revealed only if the caller wants the progress considered.
        if (solved && considerProgress)
            board.RevelarPuzzle();
        return board;
    }

    /// <summary>Also mends a stored board that has all letters of an answer without knowing that it is solved.</summary>
    void SetupPuzzleToPlay(PuzzleCrossword board)
    {
        // Set first, because SaveAndSyncPuzzle below works on Board, which reads Puzzle.
        Puzzle = board;
        // An answer with five valid slots that is not itself valid is picked here; one with a
        // wrong or empty slot is not.
        var missed = board.Cifras.Where(static clue => !clue.Valid && clue.Slots.All(static slot => slot.Valid)).ToList();
        if (missed.Count == 0)
            return;
        missed.ForEach(static clue => clue.Validar());
        AnalyticsService.BugFix13346();
        if (board.IsComplete())
            board.RevelarPuzzle();
        // Mending the last answer can complete the crossword, which then takes the whole path of a
        // solved board instead of just being saved.
        SaveAndSyncPuzzle();
    }
}

/*
 * Holds one sample reply for each kind of record, paired with the code that turns it into the
 * records the game keeps. ReplyTests picks the samples by name, parses the text into a dictionary
 * and passes that to Read, intact or altered. ByHand gives the dictionary to constructors that
 * look up their own keys, so those samples face the tests for missing, wrong and damaged data.
 * ByName first maps the reply onto a model, and those samples are only read whole, stored and
 * loaded again. The constants are JSON pieces used in more than one place, so editing one changes
 * every sample that includes it.
 */
namespace Quorvel.Pelliwick.Tests.Records;

using Quorvel.Pelliwick.Domain.Tutorial;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Model.TodaysCrossword;
using Quorvel.Qson;
using Achievement = Quorvel.Pelliwick.Domain.Achievement;
using ConsumableReward = Quorvel.Pelliwick.Domain.ConsumableReward;
using LocalNotification = Quorvel.Pelliwick.Domain.LocalNotification;
using PlayerRefresh = Quorvel.Pelliwick.Domain.PlayerRefresh;

/// <param name="Read">Makes the records that the game stores.</param>
/// <param name="Optional">The keys that may be missing, those of maps among them.</param>
/// <param name="Mapped">Its members are mapped by name, so that all of them may be missing.</param>
sealed record Reply(string Json, Func<Dictionary<string, object?>, object[]> Read, string[] Optional, bool Mapped = false);

/// <summary>An answer of the server for each kind of record, with no more in it than the game asks for.</summary>
static class SampleReplies
{
    /// <summary>
    /// The quotation marks belong to the constant, so it goes into a sample as a complete JSON
    /// value, for instance after a colon or as an item of a list; adding quotes around the
    /// placeholder would break the text. It has to remain const, because Clue is a const built by
    /// interpolation, and C# allows that only when each inserted part is itself a constant string.
    /// </summary>
    const string Id = "\"0f8fad5b-d9cb-469f-a165-70867728950e\"";

    /// <summary>
    /// The "advertisements" sample inserts this four times, as Gl and NGl under both PuzzleComplete
    /// and CrosswordPuzzleComplete. Each copy is parsed into a dictionary of its own, so the
    /// removal test takes 11 keys from 4 copies, 44 in all, while the other three stay whole. None
    /// of these keys is optional in that sample: the reader has to miss each one in each copy and
    /// name it. The zeros are values it must accept, since the untouched sample has to be read
    /// without a fault.
    /// </summary>
    const string PuzzleComplete = """
        {"Active":false,"NdrVistosParaAtingirThr":0,"CpvAcmDoThr":0,"CpvAbxDoThr":0,"VarValMinGanho":0,"VarValMaxGanho":0,
         "MinDeSaldoPvaSemGastarPwp":0,"MinRwd":0,"MaxRwd":0,"RwdCasoMinDeSaldo":0,"CpvCasoMinDeSaldo":0}
        """;

    /// <summary>
    /// Stands twice in the "advertisements" sample, under PuzzleStart and CrosswordPuzzleStart, so
    /// its 10 keys give 20 separate removals. A key added here must be one that the reader asks for
    /// in both places; otherwise removing it raises no fault and the test reports that the reply
    /// was "read all the same". A key that may really be missing has to be named in the sample's
    /// optional list instead.
    /// </summary>
    const string PuzzleStart = """
        {"Active":false,"Cpv":0,"Rwd":0,"Dnt":0,"TdeMin":0,"TdeMax":0,"NrDeVezesParaSkipar":0,"NrDeDiasQueNaoMostra":0,"NrDVPMCZCAS":0,"CCZCAS":0}
        """;

    /// <summary>
    /// Serves as the only entry of "Cifras" in the "puzzle" sample and of "Cs" in "clues to
    /// review", so two different readers must accept the same members and demand all of them.
    /// Listing "Cs" as optional excuses the absence of the whole list, not of a key within a clue.
    /// The crossword sample writes its own clue, because there the id is called "Id" and a
    /// "Position" takes the place of the answer's index.
    /// </summary>
    const string Clue = $$"""
        {"Cifra":{{Id}},"Dica":"Cold white flakes","Resposta":"Snow","RespostaNormalizada":"SNOW","IndiceDaRespostaPrincipal":0,"NeedsRating":false}
        """;

    /// <summary>
    /// Read in two ways: "wallet" and "reward" pass it to the constructor of PlayerRefresh, while
    /// "streak" and "redeemed code" map it onto a model and convert that with PlayerRefreshHelper.
    /// Its names and value types therefore have to suit both. "1" and "4" are keys of a map and not
    /// fixed members, which is why the two samples read by hand list them as optional; a new entry
    /// in Powerups must be added to both of those lists. "Powerups" itself, like the other members,
    /// may not be missing there.
    /// </summary>
    const string Refresh = """{"NextReward":86400,"DailyRewardAmount":5,"Coins":50,"Powerups":{"1":3,"4":0},"Buyer":false}""";

    /// <summary>
    /// The names serve as test case names, and because entries are set through the indexer, a
    /// repeated name would silently replace the earlier sample. A sample read by hand may hold only
    /// keys that its reader demands or that are listed as optional, since each remaining key is
    /// removed in turn and has to be missed. Readers run many times on altered data, so they build
    /// everything from their argument. Samples whose JSON has two closing braces in a row use three
    /// dollar signs, so that "}}" stays plain text and only triple braces insert a value.
    /// </summary>
    public static readonly Dictionary<string, Reply> All = new()
    {
        ["login"] = ByHand(
            $$$"""{"Id":{{{Id}}},"Token":{{{Id}}},"FacebookId":"","NextReward":86400,"DailyRewardAmount":5,"Coins":50,"Powerups":{"1":3,"2":1,"3":1,"4":1}}""",
            json => [new Player(json)],
            "1",
            "2",
            "3",
            "4"
        ),
        ["another account"] = ByHand($$"""{"Id":{{Id}},"Progresso":17,"LastAction":"1774747815000","Coins":50}""", json =>
            [new PlayerLoginConflict(json)]
        ),
        ["wallet"] = ByHand(Refresh, json => [new PlayerRefresh(json)], "1", "4"),
        ["consent"] = ByHand("""{"Show":true}""", json => [new GdprConsent(json)]),
        ["invitation"] = ByHand(
            """{"Active":true,"PlayersAccepted":1,"HasInvitedReward":true,"Url":"https://example.org/i"}""",
            json => [new PlayerAppInvite(json)],
            "HasInvitedReward"
        ),
        ["groups"] = ByHand(
            """{"GrupoABPack":1,"Colecionaveis":2,"DimensaoMundo":3}""",
            json => [new PlayerGrupoAB(json)],
            "GrupoABPack",
            "Colecionaveis",
            "DimensaoMundo"
        ),
        ["habits"] = ByHand(
            """{"Gl":false,"Comprador":0,"VeRwd":false,"VeInter":true,"VePlcmtFt":false,"Spdc":true}""",
            json => [new PlayerDna(json)],
            "Spdc"
        ),
        ["text"] = ByHand(
            """{"Identificador":"bookstore_notification_title","Valor":{"en":"Fresh books","pt":5}}""",
            json => [new ServerString(json)],
            "en",
            "pt"
        ),

        ["world"] = ByHand(
            $$$"""
            {"Id":{{{Id}}},"Language":{{{Id}}},"Numero":1,"Nome":"","Versao":1,"ShareUrl":"","ShareThumbUrl":"","ShareMessage":"",
             "GruposDeFases":[{"Numero":1,"Indice":0,"Fases":[{"Puzzle":{{{Id}}},"Indice":0}]}]}
            """,
            json => [new Mundo(json), new MundoResumo(json)]
        ),
        ["puzzle"] = ByHand(
            $$"""{"Id":{{Id}},"Language":{{Id}},"Resposta":"Sun","RespostaNormalizada":"SUN","Versao":1,"Track":"","Cifras":[{{Clue}}]}""",
            json => [new Puzzle(json, "en")]
        ),
        ["letters given away"] = ByHand(
            """
            {"Propagacao":{"IndiceAlgoritmoDePropagacao":2,"AlgoritmosPropagacao":[[0,1,1,2],[1,1,1,2],[1,1,2,2],[1,1,2,3]],
             "MinimoSubtraidoDaPropagacao":0,"MaximoSubtraidoDaPropagacao":2,"SecondToLastPropagationOdds":100}}
            """,
            json => [new TestePropagacao(json["Propagacao"].AsObject())]
        ),
        ["power-ups"] = ByHand(
            """
            {"RvlLtr":{"Prc":1,"DAPDP":0},"RvlWrd":{"Prc":5,"DAPDP":20},"Angrm":{"Prc":2,"DAPDP":15},
             "LtrRn":{"Prc":4,"DAPDP":10,"PCT":0.5,"QLRI":5,"QLRM":3,"QMDLRPRUC":1,"ARPL":[1,2]}}
            """,
            json => [new PowerupsConfig(json)]
        ),
        ["worlds"] = ByHand(
            $$$"""
            {"MundosResumos":[{"Id":{{{Id}}},"Language":{{{Id}}},"Numero":1,"Nome":"","Versao":1}],
             "Countdowns":[{"Language":{{{Id}}},"Seconds":86400,"NovosMundos":false}],"MundosAssets":[{"Numero":1,"Versao":2,"Url":""}]}
            """,
            json =>
                [
                    .. json["MundosResumos"].AsRecords(world => new MundoResumo(world)),
                    .. json["Countdowns"].AsRecords(countdown => new MundoCountdown(countdown, "1.50.0")),
                    .. json["MundosAssets"].AsRecords(asset => new MundoAsset(asset)),
                ]
        ),
        ["progress"] = ByHand($$"""{"Language":{{Id}},"Mundo":2,"GrupoDeFases":3,"Versao":5,"Fases":[4,0]}""", json =>
            [new Progresso(json)]
        ),
        ["map chests"] = ByHand($$"""{"En":true,"RateOfAppearance":3,"LastOpenedGroupIndex":-1,"Language":{{Id}}}""", json =>
            [new MapChest(json)]
        ),

        ["pack summary"] = ByHand(
            $$$"""{"Collections":[{"Id":{{{Id}}},"Versao":3}],"Config":{"CustoPuzzle":3,"Textos":["New packs"],"PuzzleParaLiberarPacks":9}}""",
            json =>
                [
                    .. json["Collections"].AsRecords(collection => new PackCollectionResumo(collection)),
                    new PackConfig(json["Config"].AsObject()),
                ]
        ),
        ["pack collection"] = ByHand(
            $$"""
            {"Id":{{Id}},"Language":{{Id}},"Nome":"Journeys","BadgeUrl":"","Versao":1,
             "Packs":[{"Id":{{Id}},"Nome":"Far away","NomeCurto":"Far","Novo":true,"BadgeUrl":"","IconeUrl":"","IconeGrandeUrl":"","FasesCount":12}]}
            """,
            json => [new PackCollection(json)]
        ),
        ["pack"] = ByHand(
            $$$"""
            {"Pack":{"Id":{{{Id}}},"Nome":"Far away","NomeCurto":"Far","Novo":true,"BadgeUrl":"","IconeUrl":"","IconeGrandeUrl":"",
              "Fases":[{"Puzzle":{{{Id}}},"Indice":0,"Free":true,"Comprada":false}]},
             "Progresso":{"Pack":{{{Id}}},"Comprado":true,"Completo":false,"Fases":[2,0]}}
            """,
            json => [new Pack(json["Pack"].AsObject()), new PackProgresso(json["Progresso"].AsObject())]
        ),
        ["new packs"] = ByHand(
            $$"""{"Versao":2,"Language":{{Id}},"Packs":[{"Nome":"Far away","Icone":"https://example.org/far"}]}""",
            json => [new ModalNovosPacks(json)]
        ),

        ["avatars"] = ByHand(
            $$"""
            {"Config":{"Price":10,"DefaultAvatar":{{Id}}},
             "Avatars":[{"Id":{{Id}},"UnlockMethod":4,"ProgressUnlockWorldNumber":2,"ProgressUnlockGroupIndex":3},{"Id":{{Id}},"UnlockMethod":2}]}
            """,
            json => [new AvatarConfig(json["Config"].AsObject()), .. json["Avatars"].AsRecords(avatar => new Avatar(avatar))]
        ),
        ["own profile"] = ByHand(
            $$"""
            {"Id":{{Id}},"Code":"ZUBO123","Username":"Ada","Avatar":{{Id}},"Online":true,"UseFacebookAvatar":false,"FacebookId":"","FacebookName":"",
             "Progresso":{"Mundo":2,"GrupoDeFases":3,"Fases":4},"VersusAllTimeBestWinStreak":7,"Level":2,"Anonymous":false,"ShowOnlineStatus":true,
             "VersusCurrentWinStreak":1,"VersusWeekBestWinStreak":3,"PurchasedAvatars":[{{Id}}],"BlockList":[{{Id}}]}
            """,
            json => [new MyProfile(json), new PlayerProfile(json)],
            "BlockList"
        ),
        ["achievement"] = ByHand(
            $$"""
            {"Id":{{Id}},"Identificador":"achievement.world.[1]","Nome":"One world","Descricao":"","Progresso":0,"Meta":1,"Claimed":false,
             "DisplayBeforeEarned":true,"ShowNotification":false,"Claimable":false,"CoinsReward":5}
            """,
            json => [new Achievement(json)]
        ),
        ["product"] = ByHand(
            """
            {"Identificador":"coins.small","AppleProductId":"","AndroidProductId":"","Nome":"A handful","Descricao":"","AdFreeTime":1,"AdFreeTimeUnit":2,
             "RewardBundle":[{"Item":1,"Count":50}],"LabelType":1}
            """,
            json => [new Product(json)]
        ),
        ["drawn reward"] = ByHand($$"""{"DrawId":{{Id}},"ChestContents":[{"Item":1,"Count":10},{"Item":9,"Count":2}]}""", json =>
            [new PreSorteio(json, ClaimRewardType.ZUZOZUR)]
        ),
        ["reward"] = ByHand(
            $$"""{"ChestContents":[{"Item":6,"Count":25}],"PlayerRefresh":{{Refresh}}}""",
            json =>
                [
                    .. json["ChestContents"].AsRecords(reward => new ConsumableReward(reward)),
                    new PlayerRefresh(json["PlayerRefresh"].AsObject()),
                ],
            "1",
            "4"
        ),
        ["clues to review"] = ByHand(
            $$"""{"En":true,"PD":30,"QtdDFE":7,"QtdDSRPE":3,"AA":false,"PPMM":[40],"Cs":[{{Clue}}]}""",
            json => [new ClueScanner(json, DateTimeProvider.UtcNow, "en")],
            "Cs"
        ),
        ["secret messages"] = ByHand(
            """{"Enabled":true,"DailyLimit":10,"Remaining":3,"PuzzleNumberModalSecretMessageTutorial":[17]}""",
            json => [new SecretMessageConfig(json)]
        ),

        ["settings"] = ByHand(
            $$$"""
            {"Global":{"FacebookAppInviteCoinsReward":0,"MapPackNagShowDelayInHours":0,"ProgressToShowModalIdade":30,"InternetCheckUrl":"",
              "HardModeEnabledCountries":[{"Language":{{{Id}}},"CountriesEnabled":["US"],"CountriesDisabled":[]}],"MultiDifficultyModeEnabledCountries":[]},
             "Dna":{"Gl":{"TempoMaximoNoBackground":60,"TempoMaximoParaAcertarCifra":20}},
             "Profile":{"SecondsToPing":0,"MinUsernameChars":2,"MaxUsernameChars":16},
             "Modal":{"ModalEnablePush":{"Enabled":false,"NotificationDays":[1]}},
             "Tutorial":{"Profile":{"Enabled":false,"MinPuzzle":0},"Multiplayer":{"Enabled":false,"MinPuzzle":0}},
             "Multiplayer":{"Enabled":false}}
            """,
            json =>
                [
                    new GlobalSettings(json["Global"].AsObject()),
                    new DnaConfig(json["Dna"].AsObject()),
                    new PlayerProfileConfig(json["Profile"].AsObject()),
                    new ModalConfigs(json["Modal"].AsObject()),
                    new TutorialConfigs(json["Tutorial"].AsObject()),
                    new MultiplayerConfig(json["Multiplayer"].AsObject()),
                ],
            "ProgressToShowModalIdade",
            "InternetCheckUrl"
        ),
        ["library settings"] = ByHand(
            $$$"""
            {"Enabled":true,"MinPuzzle":20,"XpCollectionComplete":100,"MinXpForLevel":[0,100,300],"TutorialBooks":[{{{Id}}}],
             "BookConfig":{"XpByBookRarity":{"1":10,"2":25},"BooksByMap":{"4":{{{Id}}}}},
             "BookstoreConfig":{"BookPricePerRarity":{"1":100},"AmountFreeRevu":60,"MapBookPrice":150},
             "BarraRevuConfig":{"Tiers":[10,25],"QtdePuzzlesAteCompletar":[5,10,20],"RevuPorBarra":50}}
            """,
            json => [BookLibraryConfigHelper.ToDomain(new BookLibraryConfigModel(json))],
            "1",
            "2",
            "4"
        ),
        ["advertisements"] = ByHand(
            $$$"""
            {"BackFromPuzzle":{"Active":false,"Tde":0},"BackFromPackPuzzle":{"Active":false,"Tde":0},
             "BackFromMPPuzzle":{"Active":false,"Tde":0},"BackFromCrosswordPuzzle":{"Active":false,"Tde":0},
             "GoingToPuzzle":{"Active":false,"Tde":0,"LimiteSeInferiorDeveMostrar":0.5,"PuzzlesConsiderados":5},
             "PuzzleComplete":{"Gl":{{{PuzzleComplete}}},"NGl":{{{PuzzleComplete}}}},"CrosswordPuzzleComplete":{"Gl":{{{PuzzleComplete}}},"NGl":{{{PuzzleComplete}}}},
             "PuzzleStart":{{{PuzzleStart}}},"CrosswordPuzzleStart":{{{PuzzleStart}}},
             "DoubleDailyReward":{"Active":false,"Nrvs":0,"Nrdnm":0,"Nrdt":0},
             "FreeTokens":{"Active":false,"Lvd":0,"Bmoot":false,"Bmt":false,"Nrt":0,"Pminpvbng":0,"Maxtpv":0,"Ndpcbm":0,"Mdtpeb":0,"Ndpsupeb":0,
              "Tdecnf":0,"Ldvpp":0,"Ddp":"1.00:00:00"},
             "PuzzleBanner":{"Active":false},"StreakRecovery":{"Active":false},"UnlockCrossword":{"Active":false},
             "Banner":{"Impressions":[]},"Interstitial":{"Impressions":[]},
             "Rewarded":{"Impressions":[[{"Server":"house","Value":"a","Timeout":5,"Settings":{"floor":5}}],[]]}}
            """,
            json => [new AdConfig(json)],
            "floor"
        ),

        ["live-ops"] = ByHand(
            """
            {"EventsTab":{"Enabled":true,"MinPuzzleNotification":10},"DailyStreak":{"Enabled":false},
             "TodayCrossword":{"Enabled":true,"UnlockPuzzleCost":5,"MinPuzzleTodayCrossword":10,
              "PowerUpConfigs":[
               {"Tamanho":1,"RvlLtr":{"Prc":1},"LtrRn":{"Prc":4,"PCT":0.5,"QLRI":3,"QLRM":2,"QMDLRPRUC":1,"ARPL":[1]}},
               {"Tamanho":2,"RvlLtr":{"Prc":1},"LtrRn":{"Prc":4,"PCT":0.5,"QLRI":5,"QLRM":3,"QMDLRPRUC":1,"ARPL":[2]}}],
              "PropagacaoConfigs":[
               {"Tamanho":1,"TiersThresholds":[25,50,75],"QtdParaPropagar":[2,1,1,0]},
               {"Tamanho":2,"TiersThresholds":[25,50,75],"QtdParaPropagar":[3,2,1,1]}]}}
            """,
            json => [LiveOpsHelper.ToDomain(new LiveOpsConfigModel(json))],
            "TodayCrossword"
        ),

        ["language"] = ByName<LanguageModel>($$"""{"Id":{{Id}},"Nome":"English","Locale":"en","Default":true}""", language =>
            [new Language(language.Id, language.Nome, language.Locale, language.Default, current: true)]
        ),
        ["country"] = ByName<CountryModel>("""{"Code":"BR","Name":"Brazil"}""", country =>
            [new Country(country.Code, country.Name, current: false)]
        ),
        ["crossword"] = ByName<Service.Model.PuzzleCrossword>(
            $$$"""
            {"CrosswordPuzzle":{"Id":{{{Id}}},"Language":{{{Id}}},"Year":2026,"Month":3,"Day":29,"Fase":1,"Dimensao":{"Width":5,"Height":5,"Tamanho":1},
              "Track":"","Versao":1,"Cifras":[{"Id":{{{Id}}},"Dica":"Cold white flakes","Resposta":"Snow","RespostaNormalizada":"SNOW",
               "Position":{"X":1,"Y":0,"Direction":1},"NeedsRating":false}]}}
            """,
            crossword => [PuzzleCrosswordHelper.ToDomain(crossword)]
        ),
        ["today's crosswords"] = ByName<TodaysCrosswordDailyPuzzles>(
            $$"""
            {"Year":2026,"Month":3,"TodaysPuzzles":[{"PuzzleId":{{Id}},"Year":2026,"Month":3,"Day":29,"Fase":1,"Tamanho":2,"Status":3,"Versao":4}],
             "CrosswordProgressos":[],"TimeUntilExpiration":"05:00:00"}
            """,
            today => [PuzzleCrosswordHelper.ToDomain(today, Guid.NewGuid())]
        ),
        ["archive"] = ByName<TodayCrosswordYearMonthResumoList>(
            $$"""{"TodayCrosswordYearMonth":[{"Language":{{Id}},"Year":2026,"Month":2,"QuantidadeDeFases":56}]}""",
            archive => [.. archive.TodayCrosswordYearMonth!.Select(PuzzleCrosswordHelper.ToDomain)]
        ),
        ["solved crosswords"] = ByName<TodaysCrosswordYearMonthProgresso>(
            """{"Year":2026,"Month":2,"CrosswordProgressos":[{"Day":5,"Fase":1},{"Day":2,"Fase":0}]}""",
            month => [PuzzleCrosswordHelper.ToDomain(month, Guid.NewGuid())]
        ),
        ["streak"] = ByName<PuzzleCompleteStreakResponse>(
            $$$"""
            {"DailyStreakStatus":{"StreakNumber":4,"LastRegisteredDate":"2026-03-28T00:00:00","TimeUntilExpiration":"1.02:00:00",
              "TimeUntilUnrecoverable":"2.00:00:00","RecoveryPrice":9},
             "RewardChest":{"ChestContents":[{"Item":1,"Count":5}],"PlayerRefresh":{{{Refresh}}},"ChestValue":1}}
            """,
            answer =>
                [
                    StreakHelper.ToDomain(answer.DailyStreakStatus!),
                    PlayerRefreshHelper.ToDomain(answer.RewardChest!.PlayerRefresh!),
                    .. answer.RewardChest.ChestContents!.Select(ConsumableRewardHelper.ToDomain),
                ]
        ),
        ["news"] = ByName<NewsFeed>(
            $$"""{"News":[{"Id":{{Id}},"Date":"2026-03-01T08:00:00Z","Action":42,"IsNew":true,"Title":"Hello","PromoCode":"ZUBO"}]}""",
            feed => [.. feed.News.Select(item => WhatsNewHelper.ToDomain(item, Guid.NewGuid()))]
        ),
        ["notification"] = ByName<Service.Model.LocalNotification>(
            """{"Title":"Zubo misses you","Body":"","Action":"","Seconds":86400}""",
            model => [new LocalNotification(model.Title, model.Body, model.Action, model.Seconds)]
        ),
        ["redeemed code"] = ByName<RedeemCode>(
            $$$"""{"PlayerRefresh":{{{Refresh}}},"Reward":{"ChestContents":[{"Item":1,"Count":5}],"ResultType":1}}""",
            code =>
                [
                    PlayerRefreshHelper.ToDomain(code.PlayerRefresh!),
                    .. code.Reward!.ChestContents!.Select(ConsumableRewardHelper.ToDomain),
                ]
        ),
    };

    /// <summary>
    /// Leaves Mapped false, which puts the sample into ReadByHand and so into all of the tests. The
    /// trailing names become Optional and can be left out, in which case every key is required.
    /// They are compared with the bare key at any depth: "1" and "4" in "reward" excuse those
    /// entries of Powerups inside PlayerRefresh without naming the path. The read function gets the
    /// parsed dictionary itself, so a constructor sees exactly the removed or replaced value that a
    /// test has put there.
    /// </summary>
    static Reply ByHand(string json, Func<Dictionary<string, object?>, object[]> read, params string[] optional) =>
        new(json, read, optional);

    /// <summary>
    /// Read has to accept a dictionary for every sample, but the mapper starts from text, so the
    /// dictionary is written out as JSON again and parsed into T before the given function turns
    /// the model into records. This relies on Qsonifier having been set up, which the constructor
    /// of ReplyTests does before each case. Optional stays empty because it is not consulted:
    /// Mapped keeps the sample out of the tests that remove or replace values. The functions can
    /// therefore use nested models such as RewardChest without checking for null, as the sample
    /// supplies them.
    /// </summary>
    static Reply ByName<T>(string json, Func<T, object[]> read) =>
        new(json, whole => read(Quorvel.Qson.Interface.Qson.ParseThenFromQson<T>(JsonText.Write(whole))!), [], Mapped: true);
}

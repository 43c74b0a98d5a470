/*
 * Plays the start of a game against a running server: one new player sends a set of launch
 * requests, each route twice, shuffled and in parallel. The test looks up each route in Checks and
 * hands the records of the answer to the check stored there. A check reads them with the game's
 * own types, so a constructor that throws fails the test just as an assertion does. One unpacks
 * answers that must hold a single record, and Mapped fills the types that are read from JSON text.
 * At the end the consent must have lasted and the server's log must be empty.
 */
namespace Quorvel.Pelliwick.Tests;

using Quorvel.Pelliwick.Domain.Tutorial;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Model.BookLibrary;
using Quorvel.Qson;
using Quorvel.Qson.Interface;
using Achievement = Quorvel.Pelliwick.Domain.Achievement;
using PlayerRefresh = Quorvel.Pelliwick.Domain.PlayerRefresh;

/// <summary>
/// What a game asks when it starts. An answer that it cannot take over, or that leaves something open, would make it ask again
/// without end; so the answers are read here as the game reads them, and put to its own questions.
/// </summary>
public sealed class LaunchTests(RunningServer server) : IClassFixture<RunningServer>
{
    /// <summary>
    /// The key is the route that is posted and the value gets the records of its answer. The test
    /// takes its calls from these keys, so a new entry is asked without further change. Checks run
    /// at the same time and in any order, so one may expect only what holds whichever other routes
    /// came first. That is why Gdpr/Get is merely read here: Gdpr/Accept may or may not have been
    /// answered yet.
    /// </summary>
    static readonly Dictionary<string, Action<List<object?>>> Checks = new()
    {
        ["language/list"] = records =>
        {
            var languages = records
                .ConvertAll(record => Mapped<LanguageModel>(record))
                .ConvertAll(language => new Language(
                    language.Id,
                    language.Nome!,
                    language.Locale!,
                    language.Default,
                    current: false
                ));
            Assert.Equal(11, languages.Count);
            // The locale that the server sends must be the one that the game's built-in table has
            // for the same id.
            Assert.All(languages, language => Assert.Equal(language.Locale, BuiltInLanguages.LocaleOf(language.Id)));
            // Exactly one language may be the default; Assert.Single fails on none or several and
            // returns the one it found.
            Assert.Equal("en", Assert.Single(languages, language => language.Default).Locale);
        },
        ["country/list"] = records =>
        {
            var countries = records
                .ConvertAll(record => Mapped<CountryModel>(record))
                .ConvertAll(country => new Country(country.Code!, country.Name!, current: false));
            // The counts differ as soon as one country code comes twice.
            Assert.Equal(countries.Count, countries.DistinctBy(country => country.CountryCode).Count());
            // The name is German because the test sends "de" as androidLang for this route alone.
            Assert.Contains(countries, country => country is { CountryCode: "BR", Name: "Brasilien" });
        },
        ["Texto/List"] = records =>
        {
            // ToDictionary throws on a repeated key, so this step also proves that the keys are
            // unique.
            var texts = records.ConvertAll(record => new ServerString(record.AsObject())).ToDictionary(text => text.Key);
            // Empty translations are not counted, so each text needs a filled one for all 11
            // languages that language/list must return.
            Assert.All(texts.Values, text =>
                Assert.Equal(11, text.TranslatedValues!.Count(translation => translation.Value.Length > 0))
            );
            Assert.Equal("Willkommen an Bord!", texts["modal_gdpr_title"].TranslatedValues!["de"]);
        },
        ["Gdpr/Get"] = One(record => new GdprConsent(record)),
        ["Gdpr/Accept"] = One(record => Assert.False(new GdprConsent(record).Show)),
        ["GrupoAB/Get"] = One(record => Assert.NotEqual(-1, new PlayerGrupoAB(record).GrupoABPack)),
        ["Config"] = One(record =>
        {
            Assert.NotEqual(-1, new GlobalSettings(record["Global"].AsObject()).ProgressToShowModalIdade);
            // From here on, building the object is the whole check: the result is dropped, and
            // only an exception while reading fails.
            _ = new AdConfig(record["Ad"].AsObject());
            _ = new DnaConfig(record["Dna"].AsObject());
            _ = new PlayerProfileConfig(record["Profile"].AsObject());
            _ = new ModalConfigs(record["Modal"].AsObject());
            _ = new TutorialConfigs(record["Tutorial"].AsObject());
            _ = new MultiplayerConfig(record["Multiplayer"].AsObject());
            // These two sections are read in two steps, first into a model and then into the
            // domain type, and either step can fail.
            _ = LiveOpsHelper.ToDomain(new LiveOpsConfigModel(record["LiveOps"].AsObject()));
            _ = BookLibraryConfigHelper.ToDomain(new BookLibraryConfigModel(record["BookLibraryConfig"].AsObject()));
        }),
        ["Player/GetAlgoritmoDePropagacao"] = One(record =>
            Assert.NotEmpty(new TestePropagacao(record["Propagacao"].AsObject()).ValoresDePropagacao())
        ),
        ["Powerup/Config"] = One(record => new PowerupsConfig(record)),
        ["Puzzle/MundoResumo"] = One(record =>
        {
            var worlds = record["MundosResumos"].AsRecords(world => new MundoResumo(world));
            // Worlds of other languages may be in the list too; only the English ones are counted,
            // while the ids below must be unique across all languages.
            Assert.Equal(55, worlds.Count(world => world.Language == Guid.Parse(RunningServer.English)));
            Assert.All(worlds, world => Assert.False(string.IsNullOrWhiteSpace(world.Nome)));
            Assert.Equal(worlds.Count, worlds.DistinctBy(world => world.Id).Count());
            Assert.Equal(11, record["Countdowns"].AsRecords(countdown => new MundoCountdown(countdown, "1.50.0")).Count);
            // Sequences are compared element by element, so the assets must come as 1, 2, 3 up to
            // 55, without a gap and in this order.
            Assert.Equal(Enumerable.Range(1, 55), record["MundosAssets"].AsRecords(asset => new MundoAsset(asset).Numero));
        }),
        ["Player/GetPuzzleSettings"] = One(record => Assert.NotEqual(0, record["Dificuldade"].AsInt())),
        ["Pack/CollectionResumo"] = One(record =>
        {
            Assert.NotEmpty(record["Collections"].AsRecords(collection => new PackCollectionResumo(collection)));
            _ = new PackConfig(record["Config"].AsObject());
        }),
        ["Dna/Get"] = One(record => new PlayerDna(record)),
        ["Achievement/List"] = records =>
        {
            var achievements = records.ConvertAll(record => new Achievement(record.AsObject()));
            // Distinct ids are counted, 62 in all, so an achievement listed twice does not make up
            // for a missing one.
            Assert.Equal(6 + 55 + 1, achievements.DistinctBy(achievement => achievement.Id).Count());
            // The player is new and none of the launch requests may earn an achievement.
            Assert.DoesNotContain(achievements, achievement => achievement.Claimable);
        },
        ["product/list"] = records => Assert.NotEmpty(records.ConvertAll(record => new Product(record.AsObject()))),
        ["MapChest/Update"] = One(record => new MapChest(record)),
        ["Avatar/Config"] = One(record =>
        {
            var avatars = record["Avatars"].AsRecords(avatar => new Avatar(avatar));
            // The default avatar must be one of those offered, or the game would point to an
            // avatar that it does not have.
            Assert.Contains(avatars, avatar => avatar.Id == new AvatarConfig(record["Config"].AsObject()).DefaultAvatarId);
        }),
        ["Profile/Me"] = One(record => Assert.False(string.IsNullOrWhiteSpace(new MyProfile(record).Username))),
        ["Library/GetPlayerBookLibrary"] = One(record =>
            Assert.Equal(2, Mapped<PlayerBookLibrary>(record["PlayerBookLibrary"]).PlayerBookThemes!.Count)
        ),
        ["Player/AppAberto"] = One(record => Assert.True(new PlayerRefresh(record) is { Coins: > 0, DailyRewardAmount: > 0 })),
        ["Player/Progresso"] = One(record => Assert.Equal(1, new Progresso(record).NumeroDoPuzzle)),
        ["Player/SincronizarJogadaGuiada"] = records => Assert.Empty(records),
        ["Player/GetRespondeuModalIdade"] = One(record => Assert.False(record["Respondeu"].AsBoolean())),
    };

    /// <summary>
    /// Each number is the seed of one shuffle and gives a test case of its own.
    /// </summary>
    public static TheoryData<int> Orders => [.. Enumerable.Range(1, 5)];

    [Theory]
    [MemberData(nameof(Orders))]
    public async Task All_answers_satisfy_the_game_in_any_order(int order)
    {
        // All the calls share this token, so the server handles simultaneous requests for one and
        // the same player.
        var token = await server.LogIn();
        var calls = Checks.Keys.ToArray();
        // The seed makes the list of calls repeatable, though the parallel requests may still
        // overlap differently from run to run.
        new Random(order).Shuffle(calls);

        // At every start some are asked twice, and many at the same time.
        await Parallel.ForEachAsync(calls.Concat(calls), async (route, _) =>
        {
            // Each route gets the same full set of fields, whether it uses them or not; only
            // androidLang depends on the route.
            var answer = await server.Post(
                route,
                ("token", token),
                ("lang", RunningServer.English),
                ("country", "US"),
                ("countryCode", "US"),
                ("mundo", 1),
                ("dificuldadeDoPuzzle", 2),
                ("androidLang", route == "country/list" ? "de" : "en"),
                ("deviceType", "Android"),
                ("appVersion", "1.50.0")
            );
            // The route is put into the message because a failure inside the parallel loop would
            // not show which call it was.
            Assert.True(answer.Ok, $"{route}: {answer.Message}");
            Checks[route](answer.Records!);
        });

        // Gdpr/Accept has been answered by now wherever the shuffle put it, so the consent must no
        // longer be shown.
        Assert.False(new GdprConsent(await server.Ask("Gdpr/Get", ("token", token))).Show);
        Assert.Empty(server.Log);
    }

    /// <summary>
    /// An answer with no record or with more than one fails here, before the check runs.
    /// </summary>
    static Action<List<object?>> One(Action<Dictionary<string, object?>> check) =>
        records => check(Assert.Single(records).AsObject());

    /// <summary>
    /// For a lambda that yields a value, such as one that only builds an object, the compiler
    /// prefers this overload; lambdas that end in an assertion return nothing and take the other
    /// one.
    /// </summary>
    static Action<List<object?>> One(Func<Dictionary<string, object?>, object> read) =>
        One(record =>
        {
            // The braces matter: as a plain expression the lambda would yield a value, bind to
            // this same overload and call itself without end.
            _ = read(record);
        });

    /// <summary>
    /// The record is already parsed, but the mapper takes text, so it is written out as JSON and
    /// parsed again into T.
    /// </summary>
    static T Mapped<T>(object? record) => Qson.ParseThenFromQson<T>(JsonText.Write(record))!;
}

/*
 * Checks how the power-up settings are read from the server's JSON and when a power-up opens. The
 * tests start from one complete record and either read it whole, damage one key, or ask about
 * puzzles around the opening point. Parsing anew for each use keeps damage done in one case out of
 * the others.
 */
namespace Quorvel.Pelliwick.Tests.Model;

using Quorvel.Qson;

public class PowerupConfigTests
{
    const string Answer = """
        {"RvlLtr":{"Prc":1,"DAPDP":0},"RvlWrd":{"Prc":5,"DAPDP":20},"Angrm":{"Prc":2,"DAPDP":10},
         "LtrRn":{"Prc":4,"DAPDP":10,"PCT":0.5,"QLRI":5,"QLRM":3,"QMDLRPRUC":1,"ARPL":[2]}}
        """;

    /// <summary>
    /// Each access parses again, so a test that edits the record must hold on to one result.
    /// </summary>
    static Dictionary<string, object?> Json => JsonText.Read(Answer).AsObject();

    [Fact]
    public void The_answer_of_the_server_fills_every_power_up()
    {
        var config = new PowerupsConfig(Json);
        var rain = config.LetterRainConfig;

        Assert.Equal(
            (5, 20, PowerupType.REVEAL_WORD),
            (
                config.RevealWordConfig.Preco,
                config.RevealWordConfig.DisponivelAPartirDoPuzzle,
                config.RevealWordConfig.PowerupType
            )
        );
        Assert.Equal(
            (0.5f, 5, 3, 1),
            (
                rain.PercentualCorteTabuleiro,
                rain.QuantidadeLetrasReveladasInicio,
                rain.QuantidadeLestrasReveladasMeioJogo,
                rain.QuantidadeMaximaDeLetrasReveladasParaRevelarUmaCifra
            )
        );
        // The single entry 2 is what the method returns; a config without the list gives 0 instead
        // of failing.
        Assert.Equal(2, rain.GetQuantidadeDeRevelacaoDaPrimeiraLetra());
        Assert.Equal(0, new PowerupLetterRainConfig().GetQuantidadeDeRevelacaoDaPrimeiraLetra());
        Assert.Same(rain, config.GetConfig(PowerupType.LETTERS_RAIN));
        // UNKNOWN falls back to the reveal-letter config, while an undefined value such as 9
        // throws.
        Assert.Same(config.RevealLetterConfig, config.GetConfig(PowerupType.UNKNOWN));
        Assert.Throws<InvalidOperationException>(() => config.GetConfig((PowerupType)9));
    }

    [Theory]
    [InlineData("RvlLtr", null)]
    [InlineData("Angrm", "DAPDP")]
    [InlineData("LtrRn", "ARPL")]
    public void A_missing_or_empty_key_refuses_the_record_by_name(string powerup, string? key)
    {
        var json = Json;
        // Without a key the whole power-up is damaged, otherwise one field inside it. The edit
        // must reach the same object that the constructor reads below.
        var damaged = key is null ? json : json[powerup].AsObject();
        var name = key ?? powerup;

        damaged[name] = key == "DAPDP" ? "soon" : null;
        Assert.Contains(name, Assert.ThrowsAny<Exception>(() => new PowerupsConfig(json)).Message);
        damaged.Remove(name);
        // A missing key must raise exactly this exception, while a bad value may raise any, as
        // long as the message names the key.
        Assert.Contains(name, Assert.Throws<KeyNotFoundException>(() => new PowerupsConfig(json)).Message);
    }

    /// <summary>
    /// The anagram opens at puzzle 10, so one is left at puzzle 9. Without a postponement the
    /// offset of 99 changes nothing. Postponed to 25 with offset 10, it opens at 25: one left at
    /// 24, none at 25.
    /// </summary>
    [Theory]
    [InlineData(9, 0, 0, 1)]
    [InlineData(10, 0, 99, 0)]
    [InlineData(24, 25, 10, 1)]
    [InlineData(25, 25, 10, 0)]
    public void Power_ups_open_later_for_who_had_them_postponed(int puzzle, int postponedTo, int offset, int left)
    {
        var config = new PowerupsConfig(Json);

        Assert.Equal(left, config.AnagramConfig.PuzzlesLeftToUnlock(puzzle, postponedTo, offset));
        Assert.Equal(left < 1, config.GetPowerupAvailable(puzzle, postponedTo, PowerupType.ANAGRAM, offset));
        // UNKNOWN is never available here, even in the rows where nothing is left to wait for.
        Assert.False(config.GetPowerupAvailable(puzzle, postponedTo, PowerupType.UNKNOWN, offset));
    }
}

namespace Quorvel.Pelliwick.Tests.Foundation;

using System.ComponentModel;
using System.Globalization;

public sealed class UtilTests
{
    [Fact]
    public void A_seed_repeats_every_shuffle_and_none_loses_an_item()
    {
        var sorted = Enumerable.Range(0, 50).ToList();
        List<List<int>> Play()
        {
            GameRandom.Seed(7);
            var inPlace = sorted.ToList();
            inPlace.Shuffle();
            var other = sorted.ToList();
            other.ShuffleInPlace();
            return [inPlace, other, [.. ListExtensions.Shuffle(sorted)], [.. EnumerableExtensions.Shuffle(sorted)]];
        }

        var first = Play();
        Assert.Equal(first, Play());
        Assert.All(first, shuffled =>
        {
            Assert.NotEqual(sorted, shuffled);
            Assert.Equal(sorted, shuffled.Order());
        });
    }

    [Fact]
    public void The_lazy_shuffle_checks_at_the_call_and_draws_anew_at_each_walk()
    {
        Assert.Throws<ArgumentNullException>("source", () => EnumerableExtensions.Shuffle<int>(null!, new Random()));
        Assert.Throws<ArgumentNullException>("rng", () => new[] { 1 }.Shuffle(null!));

        var source = Enumerable.Range(0, 30).ToList();
        var shuffled = source.Shuffle(new Random(1));
        source.Add(30);
        var first = shuffled.ToList();
        Assert.Equal(source, first.Order());
        Assert.NotEqual(first, shuffled);
    }

    [Fact]
    public void Every_position_can_be_drawn()
    {
        GameRandom.Seed(1);
        Assert.Equal([1, 2, 3], Enumerable.Range(0, 100).Select(_ => new[] { 1, 2, 3 }.RandomElement()).Distinct().Order());
    }

    [Theory]
    [InlineData("tr", "en-US", "iı", "İI")]
    [InlineData("en", "en-US", "i", "I")]
    [InlineData("tr-TR", "en-US", "i", "I")]
    [InlineData("en", "tr-TR", "river", "RIVER")]
    public void Capitals_follow_the_player_s_language_whatever_the_device(
        string playerLocale,
        string device,
        string text,
        string upper
    )
    {
        PlayerLocale.Source = () => playerLocale;
        CultureInfo.CurrentCulture = new CultureInfo(device);
        Assert.Equal(upper, text.ToUpperCurrentLanguage());
    }

    enum Fruit
    {
        [Description("a red one")]
        Apple,
        Pear,
    }

    [Fact]
    public void A_member_without_a_description_has_an_empty_one()
    {
        Assert.Equal("a red one", Fruit.Apple.ToDescriptionString());
        Assert.Equal("", Fruit.Pear.ToDescriptionString());
        Assert.Equal("", ((Fruit)9).ToDescriptionString());
    }

    [Fact]
    public void Seconds_count_from_2010_on_the_local_clock()
    {
        DateTimeProvider.UtcNowHandler = () => new DateTime(2010, 1, 1, 0, 1, 40, 900, DateTimeKind.Local).ToUniversalTime();
        Assert.Equal(100, TimeUtil.GetTimeSinceEpoch());
        Assert.Equal(new DateTime(2010, 1, 1), DateTimeProvider.Today);
    }

    [Theory]
    [InlineData(1_234_567, true, "1.23M")]
    [InlineData(-1_999, false, "1,999")]
    [InlineData(-1_999, true, "-1,999")]
    [InlineData(1_999_999_999, true, "1.99B")]
    [InlineData(999_999, true, "999,999")]
    [InlineData(long.MinValue, true, "-9223372036.85B")]
    public void Large_numbers_are_shortened_and_cut(long value, bool prefix, string shown) =>
        Assert.Equal(shown, NumberUtil.ToDisplayableValue(value, "en-US", prefix));

    [Theory]
    [InlineData("th", 0, 4, 10, 11, 12, 13, 112)]
    [InlineData("st", 1, 21, 101)]
    [InlineData("nd", 2, 22, 102)]
    [InlineData("rd", 3, 33)]
    public void Ordinals_end_by_their_last_two_digits(string suffix, params int[] numbers) =>
        Assert.All(numbers, number => Assert.Equal(suffix, NumberUtil.OrdinalSuffix(number)));

    [Fact]
    public void Check_sums_are_lower_case_hex_of_utf8() =>
        Assert.Equal("ce762a2c8073e0b6ad5d9bc99283af67", MD5Helper.CalculateMD5Hash("ação"));

    class Root
    {
        protected void Kept() { }
    }

    class Child : Root
    {
        void Hidden() { }
    }

    [Fact]
    public void A_forbidden_method_is_found_in_any_class_below_the_root()
    {
        new Child().AssertForbiddenMethods<Root>();
        new Child().AssertForbiddenMethods<Root>("Kept", "Other");
        Assert.Contains(
            "'Hidden'",
            Assert.Throws<InvalidOperationException>(() => new Child().AssertForbiddenMethods<Root>("Hidden")).Message
        );
    }
}

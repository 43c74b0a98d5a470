/*
 * Works the wheel picker as a player would, by taps, drags, Ok and back, and checks which option
 * is chosen and that it rests in the middle. The constructor shows one picker on a page, and Setup
 * fills it and plays half a second before it is touched. The element "Light" marks the middle row,
 * and tap positions and distances are measured from it. The answers of the two callbacks are
 * gathered in heard.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

using System.Numerics;
using Quorvel.Pelliwick.Controller.UI;

public sealed class PickerTests : IDisposable
{
    /// <summary>
    /// Has to match the picker's own row height, because Tap aims by it.
    /// </summary>
    const float RowHeight = 72;

    readonly Player player = new();
    readonly PickerController picker = PickerTemplate.Build("OK", "Cancel");
    readonly List<string> heard = [];

    public PickerTests() => player.Show(new Element("Page", Place.Fill) { picker });

    /// <summary>
    /// Case is ignored and the last match wins: "GREEN" fits options 1 and 3 and gives 3. Without a
    /// match the first option is taken.
    /// </summary>
    [Theory]
    [InlineData("GREEN", 3)]
    [InlineData("blue", 2)]
    [InlineData("none of them", 0)]
    public void The_last_option_that_reads_the_same_is_chosen_at_first(string selected, int expected)
    {
        Setup(["Red", "Green", "Blue", "green"], selected);
        Assert.Equal(expected, picker.ScrollView.CurrentOption);
        Assert.Equal(0, DistanceFromMiddle(expected), 1.5);
    }

    [Fact]
    public void A_tap_chooses_the_row_that_it_hits()
    {
        Setup(Numbers(10), "4");
        Tap(rowsBelow: 1);
        Assert.Equal(5, picker.ScrollView.CurrentOption);
        Assert.Equal(0, DistanceFromMiddle(5), 1.5);
        Tap(rowsBelow: -1);
        Assert.Equal(4, picker.ScrollView.CurrentOption);

        Setup(Numbers(10), "9");
        // Below the last option there is no row, so the choice stays at 9.
        Tap(rowsBelow: 1);
        Assert.Equal(9, picker.ScrollView.CurrentOption);
    }

    [Theory]
    [InlineData(10, 3)]
    [InlineData(150, 8)]
    [InlineData(700, 30)]
    public void The_wheel_comes_to_rest_on_an_option(float way, int frames)
    {
        Setup(Numbers(100), "50");
        var middle = player.Find("Light").WorldCentre;
        // World Y grows upwards, so this drag pushes the rows up and brings later options to the
        // middle. The exact option is left open, from 50 to 99, but it must be centred: even the
        // drag of 10, well under half a row, may not leave the wheel between two options.
        player.Drag(middle, middle + new Vector2(0, way), frames);
        player.Play(4);
        var option = picker.ScrollView.CurrentOption;
        Assert.InRange(option, 50, 99);
        Assert.Equal(0, DistanceFromMiddle(option), 1.5);
    }

    [Fact]
    public void Ok_tells_the_choice_once_and_the_picker_goes()
    {
        Setup(Numbers(3), "1");
        player.Tap("Ok");
        // The second tap comes before the picker has gone, and it must not tell the choice again.
        player.Tap("Ok");
        Assert.Equal(["ok 1"], heard);
        player.Play(0.5);
        Assert.False(picker.Exists);
    }

    [Fact]
    public void Back_cancels()
    {
        Setup(Numbers(3), "1");
        picker.OnBack();
        // Ok is tapped while the cancelled picker may still be in sight; the first answer stands.
        player.Tap("Ok");
        Assert.Equal(["cancelled"], heard);
        player.Play(0.5);
        Assert.False(picker.Exists);
    }

    [Fact]
    public void A_single_option_stays_in_the_middle()
    {
        Setup(["Only"], "Only");
        var middle = player.Find("Light").WorldCentre;
        // The row is pulled more than its own height and has to come back.
        player.Drag(middle, middle + new Vector2(0, 100));
        player.Play(2);
        Assert.Equal(0, DistanceFromMiddle(0), 1.5);
        player.Tap("Ok");
        Assert.Equal(["ok 0"], heard);
    }

    public void Dispose() => player.Dispose();

    static List<string> Numbers(int count) => [.. Enumerable.Range(0, count).Select(static number => $"{number}")];

    void Setup(List<string> options, string selected)
    {
        // The callback gets the index of the option and not its text, as "Only" is answered with
        // "ok 0".
        picker.Setup("Title", options, selected, chosen => heard.Add($"ok {chosen}"), () => heard.Add("cancelled"));
        player.Play(0.5);
    }

    void Tap(int rowsBelow)
    {
        player.Tap(player.Find("Light").WorldCentre - new Vector2(0, rowsBelow * RowHeight));
        player.Play(0.3);
    }

    /// <summary>
    /// Positive when the option stands above the middle, negative when below.
    /// </summary>
    float DistanceFromMiddle(int option) =>
        picker.ScrollView.OptionList.Options[option].Element.WorldCentre.Y - player.Find("Light").WorldCentre.Y;
}

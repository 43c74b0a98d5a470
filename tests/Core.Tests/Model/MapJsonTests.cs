namespace Quorvel.Pelliwick.Tests.Model;

using System.Globalization;
using System.Numerics;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Qson;

public sealed class MapJsonTests
{
    const string Still =
        """{"names":["hill","hill-2"],"parallaxable":false,"startPosition":{"x":12.25,"y":-3},"zPosition":0,"later":"ignored"}""";

    [Fact]
    public void A_layout_is_read_whatever_the_country()
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new("de-DE");
        try
        {
            var map = Read(Layout(Still, width: "2048.5"));
            Assert.Equal((1, 2048, 1136), (map.mapCreatorVersion, map.background.size.width, map.background.size.height));
            Assert.Equal([new Vector2(175, 376.5f)], map.coordinates);
            var hill = Assert.Single(map.texturas);
            Assert.Equal(["hill", "hill-2"], hill.names);
            Assert.Equal((new Vector2(12.25f, -3), Vector2.Zero), (hill.startPosition, hill.endPosition));
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    [Theory]
    [InlineData("\"parallaxable\":false", "\"parallaxable\":1")]
    [InlineData("\"zPosition\":0,", "")]
    public void A_layout_with_a_wrong_or_missing_value_is_refused(string right, string wrong) =>
        Assert.ThrowsAny<Exception>(() => Read(Layout(Still.Replace(right, wrong))));

    static string Layout(string texture, string width = "3200") =>
        $$"""{"pontilhado":["dots"],"background":{"size":{"width":{{width}},"height":1136},"textures":[]},"coordinates":[{"x":175,"y":376.5}],"texturas":[{{texture}}]}""";

    static MapJson Read(string json) => new(JsonText.Read(json).AsObject());
}

/*
 * Checks the components that place elements in relation to something else: their parent, the
 * unsafe strips of the screen, a text, another element or values saved earlier. Most tests build a
 * small tree, show it on the player and compare sizes and offsets. Followers are given one frame
 * to catch up after a change. The safe area is static state and is set before the element that
 * reads it is shown.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

using System.Numerics;
using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.Util.UI;

public sealed class LayoutHelperTests : IDisposable
{
    readonly Player player = new();

    /// <summary>
    /// For 1080 by 1920 the offsets alone decide: 1080 - 10 - 20 = 1050. For 1536 by 2048 they
    /// would leave 1506, so 1153.8 shows that the width is limited on a squatter parent.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 1050)]
    [InlineData(1536, 2048, 1153.8)]
    public void A_screen_is_as_wide_as_a_phone(float width, float height, float expected)
    {
        var column = new Element("Column")
        {
            new ResponsiveContainer { OffsetLeft = 10, OffsetRight = 20 },
        };
        player.Show(new Element("Parent", Place.Centre(width, height)) { column });
        Assert.Equal(expected, column.Width, 0.05);
        Assert.Equal(height, column.Height);
    }

    /// <summary>
    /// The strips are 40 at the top and 30 at the bottom. An influence of 0.5 keeps 20 and 15 free,
    /// and an alignment to one side leaves the other at 0.
    /// </summary>
    [Theory]
    [InlineData(SafeAreaComponent.VerticalOptions.Both, 1, 40, 30)]
    [InlineData(SafeAreaComponent.VerticalOptions.Both, 0.5f, 20, 15)]
    [InlineData(SafeAreaComponent.VerticalOptions.Top, 1, 40, 0)]
    [InlineData(SafeAreaComponent.VerticalOptions.Bottom, 1, 0, 30)]
    public void Unsafe_strips_stay_free(SafeAreaComponent.VerticalOptions align, float influence, float top, float bottom)
    {
        SafeAreaUtility.Setup(40, 30);
        var inside = new Element("Inside", Place.Fill)
        {
            new SafeAreaComponent { VerticalAlign = align, Influence = influence },
        };
        player.Show(inside);
        // The top edge moves inwards by a negative offset and the bottom edge by a positive one.
        Assert.Equal((-top, bottom), (inside.OffsetMax.Y, inside.OffsetMin.Y));
    }

    [Fact]
    public void Backgrounds_scales_and_copies_follow_what_they_belong_to()
    {
        var text = new QuorText { Text = "Short", Wrap = false }.On("Text", Place.Centre(10, 30));
        var (back, scaled, source, copy) = (
            new Element("Back", Place.Centre(0, 40)),
            new Element("Scaled", Place.Centre(200, 100)) { new UIScaler() },
            new Element("Source", Place.Centre(50, 50, 120, 80)),
            new Element("Copy")
        );
        // Added afterwards, because source gets its value in the same assignment as copy and
        // cannot be used inside it.
        copy.Add(new CopyRectTransform { CopyFrom = source });
        player.Show(
            new Element("Parent", Place.Centre(100, 100))
            {
                back,
                text,
                new ResizeTextBackground
                {
                    Background = back,
                    Text = text,
                    BackgroundOffset = 20,
                },
                scaled,
                source,
                copy,
            }
        );
        // The 200 by 100 element must fit a 100 by 100 parent, so the tighter side decides: 100 /
        // 200 = 0.5.
        Assert.Equal(0.5f, scaled.Scale.X);

        text.Text = "Much longer than before";
        source.Size = new(70, 90);
        // A single frame has to be enough for both the background and the copy to follow.
        player.Step();
        Assert.Equal(text.WrittenSize.X + 20, back.Width, 0.01);
        Assert.Equal((source.Size, source.WorldPosition), (copy.Size, copy.WorldPosition));
    }

    [Fact]
    public void Places_are_put_back_as_they_were()
    {
        var element = new Element("Chest", Place.Top(30, 200));
        var assist = new ValuesAssist();
        assist.AddOriginalValues("chest", element);
        (element.AnchorMin, element.AnchorMax, element.AnchoredPosition, element.SizeDelta) = (
            Vector2.Zero,
            Vector2.Zero,
            new(5, 6),
            new(7, 8)
        );
        // This call restores the anchors and the size but leaves the position at (5, 6). Only
        // GetOriginalValues below brings back the position too, which is 30 under the top edge.
        assist.GetOriginalValuesFromSkeleton("chest", element);
        Assert.Equal(
            (Vector2.UnitY, new Vector2(5, 6), new Vector2(0, 200)),
            (element.AnchorMin, element.AnchoredPosition, element.SizeDelta)
        );
        assist.GetOriginalValues("chest", element);
        Assert.Equal(new(0, -30), element.AnchoredPosition);
    }

    public void Dispose() => player.Dispose();
}

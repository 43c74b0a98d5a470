namespace Quorvel.Pelliwick.Tests.Shell;

using System;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.UI;
using Xunit;

public sealed class TextHelperTests : IDisposable
{
    readonly Player player = new();

    [Fact]
    public void A_text_that_is_too_wide_ends_in_dots()
    {
        var text = new EllipsizeText { Text = "This is wider than it may be", Size = 26 }.On("Text", Place.Centre(200, 40));
        player.Show(text);
        Assert.StartsWith("This is", text.Text);
        Assert.EndsWith("...", text.Text);
        Assert.InRange(text.WrittenSize.X, 120, 200);

        text.Text = "Short";
        player.Step();
        Assert.Equal("Short", text.Text);

        text.Element.Width = 12;
        player.Step(3);
        Assert.Equal("...", text.Text);
    }

    [Fact]
    public void Texts_follow_each_other_until_others_come()
    {
        var label = new Label();
        var relay = new AutoRelayTextController { LoadingText = label };
        player.Show(new Element("Relay") { label, relay });
        Assert.Throws<ArgumentException>(() => relay.Init([]));
        relay.Init(["a", "b"]);
        relay.StartRelay();
        var read = "";
        for (var i = 0; i < 4; i++)
        {
            read += label.Text;
            player.Play(3.6);
        }
        Assert.Equal("abab", read);
        relay.Init(["c", "d"]);
        player.Play(8);
        Assert.Equal("c", label.Text);
    }

    public void Dispose() => player.Dispose();
}

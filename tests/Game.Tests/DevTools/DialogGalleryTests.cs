namespace Quorvel.Pelliwick.Tests.DevTools;

using System;
using System.Collections.Generic;
using System.Linq;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.DevTools.Gallery;
using Xunit;

public sealed class DialogGalleryTests : IDisposable
{
    readonly List<string> faults = [];

    public DialogGalleryTests()
    {
        if (!Templates.Has("Gallery")) GalleryScene.Register();
        Log.Written += Note;
    }

    public void Dispose() => Log.Written -= Note;

    [Fact]
    public void Every_dialog_of_the_game_can_be_opened()
    {
        using var game = new RunningGame("AlertModalTemplate");
        var layers = GameManager.Instance.Layers;
        foreach (var button in game.Player.Find("Buttons").GetBelow<Clickable>().Skip(1).ToArray())
        {
            button.Click();
            game.Player.Play(0.3);
            game.Player.Picture().Dispose();
            foreach (var layer in (Element[])[layers.Alerts, layers.Collect, layers.Menus]) layer.DestroyChildren();
            game.Player.Step();
        }
        Assert.Empty(faults);
        Assert.Empty(game.Reports);
    }

    void Note(string text, Exception? fault)
    {
        if (fault is not null) faults.Add($"{text}: {fault}");
    }
}

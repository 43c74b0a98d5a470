/*
 * Opens a window drawn by the graphics card on a virtual X screen and checks from that screen's
 * pixels that the drawing follows two changes of size. A task plays the user with xdotool, while
 * the test's own thread runs the window until the task closes it.
 */
namespace Quorvel.Pelliwick.Tests;

using Quorvel.Engine;
using SDL;
using static SDL.SDL3;

public sealed class GraphicsCardTests
{
    /// <summary>Where there is no card its driver in software takes its place, and without that the processor.</summary>
    [Fact]
    public void A_card_draws_a_window_that_changes_its_size()
    {
        if (!OperatingSystem.IsLinux())
            return;
        const int Red = 0xff0000;
        using var screen = new VirtualScreen();
        SDL_setenv_unsafe("DISPLAY", screen.Display, 1);
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11"u8);
        using var window = new Window("card", 0.5f, graphicsCard: true);
        var stage = new Stage(window.ViewSize.Width, window.ViewSize.Height);
        stage.Root.Add(new Element("corner", Place.Corner(1, 0, 100, 100)) { new Box { Fill = "#ff0000" } });
        var seen = Task.Run(() =>
        {
            try
            {
                var name = screen.Do("search", "--sync", "--name", "card");
                screen.Do("windowmove", name, "0", "0", "windowsize", name, "300", "600");
                // The window lies at 0, 0, so 299, 599 is the last pixel of 300 by 600.
                screen.WaitForColour(299, 599, Red);
                screen.Do("windowsize", name, "500", "1000");
                screen.WaitForColour(499, 999, Red);
            }
            finally
            {
                window.Close();
            }
        });
        window.Run(stage);
        // Rethrows a failure of the task, such as a colour that never came.
        seen.GetAwaiter().GetResult();
    }
}

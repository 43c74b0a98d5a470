/*
 * Keeps where the window was as UTF-8 text in the file "window" of the player's folder; Read gives
 * null while there is none.
 */
namespace Quorvel.Pelliwick.Desktop;

using System.Text;

/// <summary>The window as the player left it.</summary>
static class LastWindow
{
    const string File = "window";

    public static WindowPlace? Read(string folder) =>
        new UserFolder(folder).Read(File) is { } text ? WindowPlace.Read(Encoding.UTF8.GetString(text)) : null;

    public static void Write(string folder, WindowPlace place) =>
        new UserFolder(folder).Write(File, Encoding.UTF8.GetBytes($"{place}"), settle: false);
}

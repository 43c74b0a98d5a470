/*
 * Makes a button for each sound listed in sounds.tsv, and a row of controls for the music. Music
 * and loops go through the one MusicPlayer, which the controls act on, while other effects are
 * played straight on the stage.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

/// <summary>Every effect by click, and the music with all that can be done to it.</summary>
static class SoundPage
{
    public static Element Build()
    {
        var list = new Element("List", Place.Top(0, 0, margin: 24))
        {
            new GridLayout
            {
                Cell = new(286, 60),
                Spacing = 20,
                RowSpacing = 10,
                Columns = 2,
                FitHeight = true,
            },
        };
        var player = new MusicPlayer { Title = Plain.Text("No music") };
        // Skips the heading row. The first column holds the path below "sounds/", and the third
        // marks loops.
        foreach (var row in File.ReadLines(Assets.Find("sounds/sounds.tsv")!).Skip(1).Select(static line => line.Split('\t')))
        {
            var clip = new SoundClip("sounds/" + row[0]);
            // The folder is tested before the loop mark, so a music row marked "loop" still goes
            // to Switch. Plain effects look up the list's stage when clicked, since the list is
            // not yet on a stage while it is being built.
            if (row[0].StartsWith("music/", StringComparison.Ordinal))
                list.Add(Plain.Button("Music: " + clip.Name, () => player.Switch(clip)));
            else if (row[2] == "loop")
                list.Add(Plain.Button("Loop: " + clip.Name, () => player.SwitchLoop(clip)));
            else
                list.Add(Plain.Button(clip.Name, () => list.Stage!.Sound.Play(clip)));
        }
        return new("Sound", Plain.Page)
        {
            player,
            new Element("Music", Place.Top(0, 130))
            {
                new Element("Title", Place.Top(0, 40)) { player.Title },
                new Element("Buttons", Place.Top(50, 60, margin: 24))
                {
                    new GridLayout
                    {
                        Cell = new(136, 60),
                        Spacing = 16,
                        Columns = 4,
                    },
                    Plain.Button("Pause", player.Pause),
                    Plain.Button("Fade", player.Fade),
                    Plain.Button("Skip 10 s", player.Skip),
                    Plain.Button("Stop", player.Stop),
                },
            },
            new Element("View", Place.Inset(0, 130, 0, 0))
            {
                new Clip(),
                new ScrollView { Content = list },
                list,
            },
        };
    }
}

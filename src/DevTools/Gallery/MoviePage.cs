/*
 * Plays one video on a page with buttons that drive the Movie component directly, and a label that
 * its events write to. The film is opened once by AtStart and again by the Open button.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

static class MoviePage
{
    public static Element Build()
    {
        var state = Plain.Text("");
        var movie = new Movie();
        // Both handlers are attached before AtStart can open the film, so an early Ready is not
        // missed. The text stays until the next event.
        movie.Ready += () => state.Text = "Ready";
        movie.Finished += () => state.Text = "Finished";
        return new("Movie", Plain.Page)
        {
            new AtStart(Open),
            new Element("Screen", Place.Centre(450, 800, 0, 50)) { movie },
            new Element("State", Place.Bottom(110, 40)) { state },
            new Element("Buttons", Place.Bottom(24, 60, margin: 24))
            {
                new GridLayout
                {
                    Cell = new(136, 60),
                    Spacing = 16,
                    Columns = 4,
                },
                Plain.Button("Open", Open),
                Plain.Button("Play", movie.Play),
                Plain.Button("Halt", movie.Halt),
                Plain.Button("Close", movie.Close),
            },
        };

        void Open() => movie.Open("videos/intro_movie.webp");
    }
}

/*
 * Builds a list of 200 rows, each with a picture that is asked for by name through a
 * LazyCacheImage once the row starts. The outcome of each request goes to one label above the
 * list: a running count after a success, the error text after a failure. The counter and the label
 * are captured by the callbacks of all rows.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Util.UI;

/// <summary>A long list whose pictures come once it rests. Every seventh is missing.</summary>
static class LazyPicturePage
{
    /// <summary>
    /// Rows take these names in turn, so the last one falls on rows 6, 13 and so on up to 195. That
    /// makes 28 of the 200 rows.
    /// </summary>
    static readonly string[] Names =
    [
        "avatars/fox",
        "avatars/panda",
        "avatars/frog",
        "avatars/tiger",
        "avatars/owl",
        "avatars/bear",
        "avatars/nobody",
    ];

    public static Element Build()
    {
        // Local to Build, so the count begins at 0 each time the page is made.
        var loaded = 0;
        var told = Plain.Text("", place: Place.Top(0, 40));
        var list = new Element("List", Place.Top(0, 0))
        {
            new ColumnLayout
            {
                Spacing = 14,
                FitHeight = true,
                Stretch = true,
                Padding = new(32, 0, 32, 20),
            },
        };
        // Each pass has its own i, which the delayed callback needs. A plain for loop would share
        // one variable, and by then each row would read 200 and ask for the same picture.
        foreach (var i in Enumerable.Range(0, 200))
        {
            // Created ahead of the row because it is both a child of the picture element and the
            // target of the callback.
            var image = new LazyCacheImage();
            list.Add(
                new Element($"{i}", Place.Centre(100, 110))
                {
                    Kit.Card(),
                    new Element("Picture", Place.Corner(0, 0.5f, 84, 84, 16))
                    {
                        new Picture { Sprite = "zubo", KeepAspect = true },
                        image,
                    },
                    Kit.Text(Names[i % Names.Length], 26, Colour.Ink, align: 0).On("Name", Place.Inset(124, 0, 20, 0)),
                    new AtStart(() =>
                        image.Prepare(
                            Names[i % Names.Length],
                            null,
                            error => told.Text = error,
                            _ => told.Text = $"{++loaded} pictures so far",
                            doAnimate: true,
                            enableImageOnLoad: true,
                            disableImageOnFail: true,
                            spriteResource: true
                        )
                    ),
                }
            );
        }
        return new("Lazy pictures", Place.Fill)
        {
            told,
            new Element("View", Place.Inset(0, 50, 0, 0))
            {
                new Clip(),
                new ScrollView { Content = list },
                list,
            },
        };
    }
}

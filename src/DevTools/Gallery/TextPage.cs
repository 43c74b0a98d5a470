/*
 * Builds a scrolling gallery page that puts labels through their settings: automatic size, rich
 * text with a link, outline and shade, and sentences in several scripts. Build makes one column
 * and fills it from top to bottom, taking the letter tiles from Tiles and the text boxes from Box.
 * Box sets common defaults and then lets a callback change the label, so a sample states just what
 * sets it apart. The finished column goes into a clipped page, where a ScrollView moves it.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using SkiaSharp;

/// <summary>What a label can do, in the letters of every language.</summary>
static class TextPage
{
    /// <summary>
    /// Every sentence becomes one box in the loop at the end of Build, so another language needs
    /// nothing but another entry here.
    /// </summary>
    static readonly string[] Languages =
    [
        "The quick brown fox jumps over the lazy dog, and then it rests in the shade.",
        "À noite, vovô Kowalsky vê o ímã cair no pé do pinguim queixoso.",
        "El pingüino Wenceslao hizo kilómetros bajo exhaustiva lluvia y frío.",
        "Quel vituperabile xenofobo zelante assaggia il whisky ed esclama: alleluja!",
        "Falsches Üben von Xylophonmusik quält jeden größeren Zwerg.",
        "Portez ce vieux whisky au juge blond qui fume près de l'île, là-bas.",
        "Pijamalı hasta yağız şoföre çabucak güvendi. IĞDIR, İZMİR.",
        "Pa's wijze lynx bezag vroom het fikse aquaduct op het ĲSSELMEER.",
        "Съешь ещё этих мягких французских булок, да выпей же чаю.",
        "다람쥐 헌 쳇바퀴에 타고파. 낱말을 맞히고 힌트를 얻으세요!",
        "クロスワードを楽しもう！「夜の空」に見える、丸くて明るいもの。",
    ];

    public static Element Build()
    {
        var list = new Element("Texts", Place.Top(0, 0, margin: 20))
        {
            new ColumnLayout
            {
                Spacing = 14,
                FitHeight = true,
                Stretch = true,
                Padding = new(0, 4, 0, 30),
            },
        };
        list.Add(Tiles("SCHÖNĞ"));
        // Both boxes have the same area and the same Size of 60, so the length of the text is what
        // makes their results differ. Two widths of 293 and one gap of 14 fill the row's 600.
        list.Add(
            new Element("Sizes", Place.Centre(600, 110))
            {
                new RowLayout { Spacing = 14 },
                Box("Takes the size at which it fits", 293, 110, static label => (label.AutoSize, label.Size) = (true, 60)),
                Box("Takes the size at which a longer text fits that has more lines to fill", 293, 110, static label =>
                    (label.AutoSize, label.Size) = (true, 60)
                ),
            }
        );
        // A touch replaces the whole text, link markup included. Rich stays on, so the message is
        // read as markup too.
        list.Add(
            Box(
                    "<color=#ffde00>Colour</color>, <size=70%>small</size>, <b>black</b>, "
                        + "<mspace=0.62em>10:11:47</mspace>, <link=terms><color=#38c6ff>a link</color></link>",
                    600,
                    64,
                    static label => label.Rich = true
                )
                .Do(static box => box.With(new LinkArea()).Touched += link => box.Get<Label>()!.Text = $"You touched \"{link}\"")
        );
        // The widths 191, 191 and 190 with two gaps of 14 add up to the row's 600.
        list.Add(
            new Element("Looks", Place.Centre(600, 76))
            {
                new RowLayout { Spacing = 14 },
                Box("Outline", 191, 76, static label =>
                    (label.Size, label.Heavy, label.Outline) = (38, true, (Colours.Parse("#14003f"), 8))
                ),
                Box("Shade", 191, 76, static label =>
                    (label.Size, label.Heavy, label.Shade) = (38, true, (Colours.Parse("#14003f"), 0, 3))
                ),
                Box("Both", 190, 76, static label =>
                    (label.Size, label.Heavy, label.Outline, label.Shade, label.Colour) = (
                        38,
                        true,
                        (Colours.Parse("#14003f"), 7),
                        (Colours.Parse("#14003f"), 0, 4),
                        Colours.Parse("#ffde00")
                    )
                ),
            }
        );
        foreach (var text in Languages)
            list.Add(Box(text, 600, 74, static label => (label.Size, label.LineSpacing, label.Balanced) = (22, -8, true)));
        // The list is named twice because it has two parts to play: Content tells the ScrollView
        // what to move, and the last entry puts that same element on the page.
        return new("View", Plain.Page)
        {
            new Clip(),
            new ScrollView { Content = list },
            list,
        };
    }

    static Element Tiles(string word)
    {
        var row = new Element("Tiles", Place.Centre(600, 84))
        {
            new RowLayout { Spacing = 6, Align = new(0.5f) },
        };
        // Goes through the string by UTF-16 units, so a letter must be a single char to get a tile
        // of its own. The six of this word take 6 × 68 + 5 × 6 = 438 of the row's 600.
        foreach (var letter in word)
        {
            row.Add(
                new Element($"{letter}", Place.Centre(68, 76))
                {
                    new Box { Fill = "#ffffff", Radius = 16 },
                    new Label
                    {
                        Text = $"{letter}",
                        Size = 38,
                        Heavy = true,
                        Colour = Colours.Parse("#3b008a"),
                    },
                }
            );
        }
        return row;
    }

    static Element Box(string text, float width, float height, Action<Label> change)
    {
        var label = new Label
        {
            Text = text,
            Colour = SKColors.White,
            Margin = new(16, 6, 16, 6),
        };
        // Runs after the defaults, so a callback can override them, as the "Both" sample does with
        // the white colour.
        change(label);
        return new("Box", Place.Centre(width, height))
        {
            new Box { Fill = "#2b0a86", Radius = 16 },
            label,
        };
    }
}

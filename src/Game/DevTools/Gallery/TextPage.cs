/*
 * Builds a column of sample labels for judging by eye how text is drawn. Build adds one box for
 * each feature, such as weight, automatic size, rich text, outline and shade, and then one for
 * each sentence in Languages. Every box goes through the Box helper, which gives the label common
 * defaults and lets the caller alter them.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Engine;
using SkiaSharp;

/// <summary>What a label can do, in the letters of every language.</summary>
static class TextPage
{
    static readonly string[] Languages =
    [
        "The quick brown fox jumps over the lazy dog.", "À noite, vovô Kowalsky vê o ímã cair no pé do pinguim.", "El pingüino Wenceslao hizo kilómetros bajo exhaustiva lluvia.",
        "Quel fez sghembo copre davanti.", "Falsches Üben von Xylophonmusik quält jeden größeren Zwerg.", "Portez ce vieux whisky au juge blond qui fume.",
        "Pijamalı hasta yağız şoföre çabucak güvendi.", "Pa's wijze lynx bezag vroom het fikse aquaduct.", "Съешь ещё этих мягких французских булок, да выпей чаю.",
        "다람쥐 헌 쳇바퀴에 타고파. 키스의 고유조건은 입술끼리 만나야 한다.", "いろはにほへと、ちりぬるを。クロスワードを楽しもう！",
    ];

    public static Element Build()
    {
        // The column places the boxes and grows with them, so a new sample needs only another Add.
        var page = new Element("Texts", Place.Top(0, 0, margin: 20)) { new ColumnLayout { Spacing = 10, FitHeight = true, Stretch = true } };
        page.Add(Box("School", 40, 76, static label => label.Heavy = true));
        page.Add(Box("A big heading that takes the size at which it fits", 60, 70, static label => (label.AutoSize, label.Heavy) = (true, true)));
        page.Add(Box("With <color=#ffde00>colour</color>, <size=70%>a small word</size>, <mspace=18>10:11:47</mspace> and a <link=x><color=#38c6ff>link</color></link>", 26, 70, static label => label.Rich = true));
        page.Add(Box("Outline", 48, 66, static label => (label.Heavy, label.Outline) = (true, (Colours.Parse("#1d005e"), 9))));
        page.Add(Box("Shade below", 40, 60, static label => (label.Heavy, label.Shade) = (true, (Colours.Parse("#14003f"), 0, 4))));
        // These sentences differ much in length, so each may change its size from 22 to suit a box
        // 56 high.
        foreach (var text in Languages) page.Add(Box(text, 22, 56, static label => label.AutoSize = true));
        return page;
    }

    static Element Box(string text, float size, float height, System.Action<Label> change)
    {
        // The defaults come before the caller's change, so that change can override any of them.
        var label = new Label { Text = text, Size = size, Colour = SKColors.White, Margin = 8 };
        change(label);
        return new("Box", Place.Centre(600, height)) { new Box { Fill = "#2b0a86", Radius = 12 }, label };
    }
}

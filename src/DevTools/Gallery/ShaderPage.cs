/*
 * Shows the side, cloud and flash shaders on sample pictures while their parameters move without
 * end. Build makes the effects, starts their animations and then places them in the scene. Swing
 * handles the plain numbers; the flash has its own animation because it changes a colour.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Vfx.Shaders;
using SkiaSharp;

/// <summary>Shaders with their numbers in motion.</summary>
static class ShaderPage
{
    public static Element Build()
    {
        var left = SideShader.Make(
            "versus/pattern-left",
            Colours.Parse("#3f97ff"),
            Colours.Parse("#1a5cd4"),
            Colours.Parse("#5fe0ff"),
            0.4f
        );
        var right = SideShader.Make(
            "versus/pattern-right",
            Colours.Parse("#ffa838"),
            Colours.Parse("#f9721a"),
            Colours.Parse("#ffe23d"),
            0.6f
        );
        // Set before Swing, which moves on from the current value: the right glow falls from 1 to
        // 0 while the left one heads for 1.
        right["_GlowAlpha"] = 1;
        Swing(left, "_GlowAlpha", 1);
        Swing(right, "_GlowAlpha", 0);

        var clouds = CloudShader.Make();
        // The starting point of the swing, so the value travels between 0.5 and 5.5.
        clouds["_UV"] = 0.5f;
        Swing(clouds, "_UV", 5.5f);

        // A single effect shared by the creature, the box and its label, so one animation makes
        // them flash in step. It blends "_Black" from black to white and back.
        var flash = FlashShader.Make();
        flash
            .Progress(1.6, share => flash.SetColour("_Black", Colours.Mix(SKColors.Black, SKColors.White, share)))
            .Forever(LoopKind.BackAndForth);

        // The land picture, 852 by 1136, is far larger than the 576 by 360 map, so the Clip is
        // needed to cut it to the rounded frame.
        return new("Shaders", Plain.Page)
        {
            new Picture { Effect = left }.On("Left", Place.At(0, 20, 320, 130)),
            new Picture { Effect = right }.On("Right", Place.At(320, 20, 320, 130)),
            new Element("Map", Place.At(32, 180, 576, 360))
            {
                new Clip { Radius = 32 },
                new Picture { Sprite = "night-sky" }.On("Land", Place.Centre(852, 1136)),
                new Picture { Effect = clouds }.On("Clouds", Place.Fill),
            },
            new Picture { Sprite = "zubo", Effect = flash }.On("Zubo", Place.At(60, 580, 260, 320)),
            new Box
            {
                Fill = Fill.Down("#fff06a", "#ffcf00"),
                Radius = 36,
                Effect = flash,
            }
                .On("Box", Place.At(360, 620, 220, 96))
                .Holding(
                    new Label
                    {
                        Text = "Flash",
                        Size = 34,
                        Heavy = true,
                        Colour = Colours.Parse("#3b008a"),
                        Effect = flash,
                    }.On("Text", Place.Fill)
                ),
        };
    }

    /// <summary>
    /// Reads the start from the effect itself, so a caller sets the number first if the start
    /// matters. The sine easing slows the value near both ends, which softens each turn.
    /// </summary>
    static void Swing(Effect effect, string number, float end) =>
        effect
            .Animate(() => effect[number], value => effect[number] = value, end, 2)
            .With(Ease.InOutSine)
            .Forever(LoopKind.BackAndForth);
}

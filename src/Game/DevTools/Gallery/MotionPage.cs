/*
 * Compares easings by letting one ball per curve run the same way in the same time, each in its
 * own named row. Build makes the rows, a turning wheel and a short film of pictures, and Play
 * sends all balls off together. Play runs once at the start and again with each tap on the button.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.Util;
using Quorvel.Pelliwick.Vfx;

/// <summary>Springs and curves side by side; a tap plays them again.</summary>
static class MotionPage
{
    /// <summary>
    /// Shared by the springs and the movement, because a spring made for another length would not
    /// fit the run.
    /// </summary>
    const double Time = 0.8;

    static readonly (string Name, Ease Ease)[] Eases =
    [
        ("Tick", AnimationUtil.ShowTickSpringFunction(Time)), ("Picture of a pack", AnimationUtil.ShowPackImageSpringFunction(Time)),
        ("Button below it", AnimationUtil.ShowPackCompleteContinueButtonSpringFunction(Time)), ("One bounce", AnimationUtil.BounceActionWithDuration),
        ("Bézier 0, 1", AnimationUtil.CreateBezierCurve(0.5f, 0, 0.5f, 1)), ("Out back", Ease.OutBack), ("Out bounce", Ease.OutBounce),
    ];

    public static Element Build()
    {
        var balls = new Element[Eases.Length];
        var page = new Element("Motions", Place.Fill);
        for (var i = 0; i < balls.Length; i++)
        {
            balls[i] = new("Ball", Place.Corner(0, 0.5f, 56, 56, 40)) { new Box { Fill = ButtonPaint.Yellow.Face, Radius = 28, Shadows = [new(0, -5, 0, 0, Colour.LipYellow, true)] } };
            // Rows are 90 apart and 84 high. The seventh begins at 10 + 90 * 6 = 550 and ends at
            // 634, above the wheels at 660; an eighth would reach into them.
            page.Add(new Element(Eases[i].Name, Place.Top(10 + 90 * i, 84, 20)) { new Box { Fill = "#ffffff14", Radius = 20 }, Kit.Text(Eases[i].Name, 18, Colour.NightSoft).On("Text", Place.Bottom(2, 24)), balls[i] });
        }
        page.Add(new Element("Wheels", Place.Top(660, 120))
        {
            new RowLayout { Align = new(0.5f), Spacing = 40 },
            new Element("Turning", Place.Centre(100, 100)) { new Picture { Sprite = "spinner" }, new Rotator { Speed = -5 } },
            new Element("Film", Place.Centre(100, 100)) { new Picture { KeepAspect = true }, new ScriptedSpriteAnimation { Sprites = ["avatars/fox", "avatars/panda", "avatars/frog", "avatars/tiger"] }.As(out var film) },
        });
        page.Add(Plain.Button("Again", Play).Do(static button => button.Element.AnchoredPosition = new(0, -380)));
        page.Add(new AtStart(Play));
        return page;

        void Play()
        {
            film.GetShowSequence(1);
            for (var i = 0; i < balls.Length; i++)
            {
                // Puts the ball back first, so a tap in the middle of a run starts again from the
                // left.
                balls[i].X = 40;
                balls[i].MoveXTo(420, Time).With(Eases[i].Ease);
            }
        }
    }
}

/*
 * Races one ball per easing curve over the same way and time, above a turning wheel, a film of
 * sprites and a letter with two chained clips. Build makes everything and keeps the balls, the
 * film and the letter's animator for the local Play. Play runs at the start and on each tap of the
 * button, and puts the balls back before it sends them off.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Vfx;

/// <summary>Springs and curves side by side, and clips one after the other; a tap plays them again.</summary>
static class MotionPage
{
    const double Time = 0.8;

    /// <summary>
    /// One row and one ball are made per entry. The first three curves are made for the length
    /// Time, the same that Play gives to the moves, so the two must stay equal.
    /// </summary>
    static readonly (string Name, Ease Ease)[] Eases =
    [
        ("Tick", AnimationUtil.ShowTickSpringFunction(Time)),
        ("Picture of a pack", AnimationUtil.ShowPackImageSpringFunction(Time)),
        ("Button below it", AnimationUtil.ShowPackCompleteContinueButtonSpringFunction(Time)),
        ("One bounce", AnimationUtil.BounceActionWithDuration),
        ("Bézier 0, 1", AnimationUtil.CreateBezierCurve(0.5f, 0, 0.5f, 1)),
        ("Out back", Ease.OutBack),
        ("Out bounce", Ease.OutBounce),
    ];

    public static Element Build()
    {
        var balls = new Element[Eases.Length];
        // Outlives a single Play, so that the next one can end the film sequence that the last one
        // began. It is null until the first.
        Tween? shown = null;
        var page = new Element("Motions", Plain.Page);
        for (var i = 0; i < balls.Length; i++)
        {
            balls[i] = new("Ball", Place.Corner(0, 0.5f, 56, 56, 40))
            {
                new Box
                {
                    Fill = ButtonPaint.Yellow.Face,
                    Radius = 28,
                    Shadows = [new(0, -5, 0, 0, Colour.LipYellow, true)],
                },
            };
            // Rows start every 90 and are 84 high. The seventh runs from 550 to 634, just above
            // the wheels at 660; an eighth would run into them.
            page.Add(
                new Element(Eases[i].Name, Place.Top(10 + 90 * i, 84, 20))
                {
                    new Box { Fill = "#ffffff14", Radius = 20 },
                    Kit.Text(Eases[i].Name, 18, Colour.NightSoft)
                        .Do(static text => text.Align = new(1, 0.5f))
                        .On("Text", Place.Right(20, 170)),
                    balls[i],
                }
            );
        }
        page.Add(
            new Element("Wheels", Place.Top(660, 120))
            {
                new RowLayout { Align = new(0.5f), Spacing = 40 },
                new Element("Turning", Place.Centre(100, 100))
                {
                    new Picture { Sprite = "spinner" },
                    new Rotator { Speed = -5 },
                },
                new Element("Film", Place.Centre(100, 100))
                {
                    new Picture { KeepAspect = true },
                    new ScriptedSpriteAnimation
                    {
                        Sprites = ["avatars/fox", "avatars/panda", "avatars/frog", "avatars/tiger"],
                    }.As(out var film),
                },
                new Element("Clips", Place.Centre(100, 100)) { Tile(out var tile) },
            }
        );
        page.Add(Plain.Button("Again", Play).Do(static button => button.Element.AnchoredPosition = new(0, -380)));
        page.Add(new AtStart(Play));
        return page;

        void Play()
        {
            // Ends the former sequence first, or two of them would set the sprite of the same film
            // after a quick second tap.
            VfxUtils.KillTween(shown);
            shown = film.GetShowSequence(1);
            tile.Play("jump");
            for (var i = 0; i < balls.Length; i++)
            {
                // Back to the left end, the x given in Build. Without this a ball that had arrived
                // would move from 340 to 340 and show nothing of its curve.
                balls[i].X = 40;
                balls[i].MoveXTo(340, Time).With(Eases[i].Ease);
            }
        }
    }

    /// <summary>A letter that jumps and then vanishes, until it is played again.</summary>
    static Element Tile(out Animator animator)
    {
        // One element is the target of both clips, so what one leaves behind is what the next
        // starts from.
        var letter = new Element("Letter", Place.Centre(68, 76))
        {
            new Box { Fill = Colour.Paper0, Radius = 16 },
            Kit.Text("Z", 38, Colour.Ink),
        };
        // The local is needed beside the out parameter, because a lambda may not capture an out
        // parameter and the handler below has to reach the animator. The jump first sets the scale
        // to one, since vanish leaves it at 0 and a second jump would start unseen.
        var clips = animator = new(
            new Sequence()
                .Call(() => letter.Scale = Vector2.One)
                .Append(letter.ScaleTo(new Vector2(1.15f, 0.8f), 0.12))
                .Append(letter.MoveYTo(60, 0.25))
                .Join(letter.ScaleTo(new Vector2(0.9f, 1.1f), 0.25))
                .Append(letter.MoveYTo(0, 0.35).With(Ease.OutBounce))
                .Join(letter.ScaleTo(1, 0.2))
                .Named("jump"),
            new Sequence().Wait(0.6).Append(letter.ScaleTo(0, 0.3).With(Ease.InBack)).Named("vanish")
        );
        // Chains the clips by name: leaving jump starts vanish, and leaving vanish starts nothing,
        // so the letter stays away until Play asks for jump again. The name here must match the
        // one given by Named.
        clips.Left += left =>
        {
            if (left == "jump")
                clips.Play("vanish");
        };
        letter.Add(clips);
        return letter;
    }
}

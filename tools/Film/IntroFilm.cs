/*
 * Builds the elements of a film of thirteen seconds and the script that moves them. Build calls
 * Put for each part, sky first and title last, and that is their order in world; the motions go
 * into script at seconds counted from the start. The camera itself stands still: between Sinks and
 * Arrives the layers slide to their places, which looks like sinking to the ground. Journeys move
 * an element, while Bob and Drift move the picture inside it, so the two add up instead of
 * fighting over one position.
 */
namespace Quorvel.Pelliwick.Film;

using System.Numerics;

/// <summary>
/// Zubo's ship comes out of a portal and sinks to the meadow, where his friends meet him. It ends as the home screen begins.
/// </summary>
sealed class IntroFilm
{
    public const double Length = 13;

    /// <summary>
    /// Half of the width of 852.
    /// </summary>
    const float Middle = 426;
    /// <summary>
    /// In seconds. Most later steps are reckoned from these, but the ship's flight out of the
    /// portal has fixed times: its path ends at 3.5, before the next move at Sinks + 0.2, so an
    /// earlier Sinks would make the two overlap.
    /// </summary>
    const double Sinks = 3.5,
        Arrives = 6.1,
        Friends = 6.9,
        Title = 9.5;

    readonly Sequence script = new();
    readonly Element world = new("World", Place.Centre(852, 1136));

    public Element Build()
    {
        // The camera looks up first: each layer waits below the screen, the near ones deeper.
        var sky = Put("home/1-sky", 0, 0, 852, 2100);
        // Hung by its upper edge at the top of the screen, so that as it shrinks from 2100 to 1136
        // only the lower edge moves.
        sky.Pivot = new(0.5f, 1);
        sky.AnchoredPosition = At(Middle, 0);
        script.Insert(Sinks, sky.SizeTo(new(852, 1136), Arrives - Sinks).With(Ease.InOutSine));
        // The last number is how far below its place a layer starts; a negative one starts above
        // it and comes down. All take the same 2.6 seconds, so the larger the number, the faster
        // the layer goes by and the nearer it seems.
        Layer("home/2-stars", 0, 0, 852, 1136, -60);
        Layer("home/3-planet", 494, 236, 320, 240, -170);
        Layer("home/3-moon", 130, 318, 120, 120, -210);
        Layer("home/4-sun", 234, 286, 760, 760, 700);
        Drift(Layer("home/5-cloud-3", 146, 470, 150, 58, 760), 26);
        Drift(Layer("home/5-cloud-2", 356, 606, 190, 80, 800), -20);
        Layer("home/6-hills-far", 0, 534, 852, 400, 850);
        Layer("home/5-cloud-sea", 0, 640, 852, 300, 900);
        Drift(Layer("home/5-cloud-1", 22, 588, 270, 115, 950), 34);
        Layer("home/7-meadow", 0, 540, 852, 710, 1050);

        var portal = Put("portal", 306, 250, 240, 280);
        portal.Scale = Vector2.Zero;
        // It opens until 1.5, swells until 2.1 and closes from 2.7 to 3.15. The ship sets out at
        // 1.8, while it is open.
        script.Insert(0.8, portal.ScaleTo(1, 0.7).With(Ease.OutBack));
        script.Insert(1.5, portal.ScaleTo(1.07f, 0.6).With(Ease.InOutSine));
        script.Insert(2.7, portal.ScaleTo(0, 0.45).With(Ease.InBack));

        FlyShip();
        Layer("home/8-front", 0, 830, 852, 320, 1250);
        // The friends set out at 6.9, 7.4, 7.9 and 8.4, so the last lands at 9.05, before the
        // title comes at 9.5.
        Meet("letter-rain", 186, 556, 140, new(-120, 420), 0);
        Meet("reveal-letter", 668, 536, 130, new(1000, 300), 0.5);
        Meet("reveal-word", 262, 872, 160, new(230, 1240), 1);
        Meet("anagram", 606, 868, 166, new(640, 1240), 1.5);
        ShowTitle();

        return world;
    }

    void FlyShip()
    {
        var ship = Put("ship", 264, 372, 324, 360);
        // The middle of the portal. The place given to Put, with its middle at 426, 552, is where
        // the ship comes to rest at the end.
        ship.AnchoredPosition = At(Middle, 390);
        ship.Scale = Vector2.Zero;
        ship.Angle = -25;
        // Out of the portal towards us, too far, and back.
        script.Insert(1.8, ship.ScaleTo(0.35f, 0.5).With(Ease.InQuad));
        script.Insert(
            1.8,
            ship.MoveThrough([At(560, 330), At(640, 470), At(470, 640), At(Middle, 560)], 1.7).With(Ease.InOutSine)
        );
        // Each change of size starts as the one before ends: 0.35 at 2.3, 1.12 at 3.2, and 1 at
        // 3.7.
        script.Insert(2.3, ship.ScaleTo(1.12f, 0.9).With(Ease.OutQuad));
        script.Insert(3.2, ship.ScaleTo(1, 0.5).With(Ease.InOutSine));
        script.Insert(2.0, ship.TurnTo(18, 0.7).With(Ease.InOutSine));
        script.Insert(2.7, ship.TurnTo(-8, 0.6).With(Ease.InOutSine));
        script.Insert(3.3, ship.TurnTo(0, 0.5).With(Ease.InOutSine));
        // Sinking, it leans back; arriving, it drops a little and swings up.
        script.Insert(Sinks + 0.2, ship.MoveTo(At(Middle, 470), 1.2).With(Ease.InOutSine));
        // Runs from 5.2 to 6.0, where the ship is flattened for 0.14 seconds; the upswing to 552
        // and the return to full size both begin as that ends, at 6.14.
        script.Insert(Arrives - 0.9, ship.MoveTo(At(Middle, 600), 0.8).With(Ease.InOutQuad));
        script.Insert(Arrives - 0.1, ship.ScaleTo(new Vector2(1.1f, 0.88f), 0.14));
        script.Insert(Arrives + 0.04, ship.ScaleTo(1, 0.5).With(Ease.OutBackBy(3)));
        script.Insert(Arrives + 0.04, ship.MoveTo(At(Middle, 552), 0.7).With(Ease.OutBack));
        // For joy it turns once around itself.
        script.Insert(Title - 0.25, ship.ScaleTo(new Vector2(1.06f, 0.92f), 0.2));
        script.Insert(Title - 0.05, ship.ScaleTo(1, 0.4).With(Ease.OutBackBy(2.5f)));
        // Turned by an amount and not to an angle, since after a full turn the ship stands at 0 as
        // before.
        script.Insert(Title - 0.05, ship.TurnBy(new(0, 0, -360), 0.8).With(Ease.InOutQuad));
        Bob(ship, 9, 1.3);
    }

    /// <summary>A friend hops or flies in, lands softly and stays.</summary>
    void Meet(string picture, float x, float y, float size, Vector2 from, double later)
    {
        // Put wants the upper left corner, while x and y are the middle of the friend.
        var friend = Put(picture, x - size / 2, y - size / 2, size, size);
        // Outside the 852 by 1136 picture for all four: to the left, to the right, or below.
        friend.AnchoredPosition = At(from.X, from.Y);
        var start = Friends + later;
        script.Insert(start, friend.JumpTo(At(x, y), 150, 1, 0.65));
        script.Insert(start, friend.ScaleTo(new Vector2(0.9f, 1.12f), 0.3));
        // Flattened just as the jump of 0.65 seconds ends, and back in shape from 0.72 on.
        script.Insert(start + 0.62, friend.ScaleTo(new Vector2(1.2f, 0.78f), 0.1));
        script.Insert(start + 0.72, friend.ScaleTo(1, 0.45).With(Ease.OutBackBy(3)));
        // They hop again on the spot for the title, each a tenth of a second after the one before,
        // from 9.8 to 10.1.
        script.Insert(Title + 0.3 + later / 5, friend.JumpTo(At(x, y), 46, 2, 0.8));
        // The time differs from friend to friend, so they do not sway in step.
        Bob(friend, 4, 0.9 + later / 5);
    }

    void ShowTitle()
    {
        var title = Put("logo", 146, 76, 560, 184);
        // Its middle is 160 above the screen and half its height is 92, so nothing of it shows
        // before it drops.
        title.AnchoredPosition = At(Middle, -160);
        script.Insert(Title, title.MoveTo(At(Middle, 168), 0.75).With(Ease.OutBackBy(1.4f)));
        script.Insert(Title + 0.42, title.ScaleTo(new Vector2(1.06f, 0.93f), 0.14));
        script.Insert(Title + 0.56, title.ScaleTo(1, 0.5).With(Ease.OutBackBy(3)));
    }

    Element Layer(string picture, float left, float top, float width, float height, float below)
    {
        var layer = Put(picture, left, top, width, height);
        // Read before the layer is moved away, as it is the target of the motion.
        var home = layer.AnchoredPosition;
        layer.AnchoredPosition = home - new Vector2(0, below);
        script.Insert(Sinks, layer.MoveTo(home, Arrives - Sinks).With(Ease.InOutSine));
        return layer;
    }

    // A part's own small motion is that of its picture, below the element that travels.
    static void Bob(Element part, float height, double seconds) =>
        part.Children[0].MoveBy(new(0, height), seconds).With(Ease.InOutSine).Forever(LoopKind.BackAndForth);

    /// <summary>
    /// At an even speed over the whole film: 26 units in 13 seconds are 2 a second.
    /// </summary>
    static void Drift(Element cloud, float way) => cloud.Children[0].MoveBy(new(way, 0), Length).With(Ease.Linear);

    Element Put(string picture, float left, float top, float width, float height)
    {
        // Bob and Drift count on the picture being the first child.
        var element = new Element(picture, Place.At(left, top, width, height))
        {
            new Element("Picture", Place.Fill) { new Picture { Sprite = picture } },
        };
        world.Add(element);
        return element;
    }

    /// <summary>
    /// Places are measured downwards from the top, positions upwards, so 390 from the top becomes
    /// -390.
    /// </summary>
    static Vector2 At(float x, float y) => new(x, -y);
}

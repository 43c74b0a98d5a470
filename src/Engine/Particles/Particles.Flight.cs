/*
 * Emits, moves and draws particles, which fill the first count slots of living. Advance ages and
 * moves them, then lets Emit add new ones by rate and by bursts while emits is set. Add makes each
 * from chance picks and stores it with y downwards, in the space of the element or, with
 * StaysBehind, of the stage's root. Draw reads the same slots and works out size and colour from
 * the share of life that has passed.
 */
namespace Quorvel.Engine;

public sealed partial class Particles
{
    /// <summary>One particle; places are measured from the upper left corner downwards.</summary>
    struct Particle
    {
        public Vector2 At,
            Speed,
            Gained;
        public float Age,
            Life,
            Width,
            Turn,
            Spin;
        public SKColor Colour;
        public int Sprite;
    }

    static readonly Sprite[] Dot = [new("dot", new(32), static () =>
        {
            using var surface = SKSurface.Create(new SKImageInfo(64, 64));
            using var shader = SKShader.CreateRadialGradient(
                new(32, 32),
                32,
                [SKColors.White, new(255, 255, 255, 150), new(255, 255, 255, 0)],
                [0.2f, 0.5f, 1],
                SKShaderTileMode.Clamp
            );
            using var paint = new SKPaint { Shader = shader };
            surface.Canvas.DrawPaint(paint);
            return surface.Snapshot();
        })];

    Particle[] living = new Particle[16];
    int count;

    Sprite[] Shown => Sprites.Length > 0 ? Sprites : Dot;

    protected internal override void Draw(Painter painter, Vector2 size)
    {
        if (count == 0)
            return;
        // Particles that stay behind are stored in the root's coordinates, so the painter has to
        // be there while they are drawn and go back afterwards.
        if (StaysBehind)
            painter.MoveTo(Stage.Root);
        var sprites = Shown;
        for (var i = 0; i < count; i++)
        {
            ref var one = ref living[i];
            var part = one.Age / one.Life;
            var width = one.Width * Over(SizeOverLife, part);
            if (width > 0)
                painter.DrawParticle(sprites[one.Sprite], one.At, width, one.Turn, Light(one.Colour, part), Glows);
        }
        if (StaysBehind)
            painter.MoveTo(Element);
    }

    void Advance(float step)
    {
        // Runs backwards because the last particle fills the slot of a dead one: it has had its
        // step by then, and is neither skipped nor moved twice.
        for (var i = count - 1; i >= 0; i--)
        {
            ref var one = ref living[i];
            one.Age += step;
            if (one.Age >= one.Life)
            {
                living[i] = living[--count];
                continue;
            }
            // Kept apart from Speed so that SpeedOverLife scales only the speed at the start. Up
            // is negative here, hence the sign of Force.Y.
            one.Gained += new Vector2(Force.X, Gravity - Force.Y) * step;
            one.At +=
                (one.Speed * Over(SpeedOverLife, one.Age / one.Life) + one.Gained + new Vector2(Velocity.X, -Velocity.Y)) * step;
            one.Turn += one.Spin * step;
        }
        if (emits)
            Emit(step);
    }

    void Emit(float step)
    {
        var before = time;
        time += step;
        if (time < 0)
            return;
        // The fraction left in due carries over: a Rate of 10 and steps of 0.05 bring one particle
        // every second step. PlayAlone starts due at 1, so the first comes without a wait; at Rate
        // 0 that 1 is used up and adds nothing.
        for (due += Rate * step; due >= 1; due--)
            if (Rate > 0)
                Add();
        Burst(before, time);
        if (time < Duration)
            return;
        if (Loops)
        {
            // The overshoot counts towards the next run: with Duration 1, a step from 0.98 to 1.03
            // leaves time at 0.03, and the second Burst covers 0 to 0.03.
            time -= Duration;
            Burst(0, time);
        }
        else
            emits = false;
    }

    void Burst(double from, double to)
    {
        // The start of the span counts and its end does not, so a burst on the border of two steps
        // comes once.
        foreach (var (at, number) in Bursts)
            if (at >= from && at < Math.Min(to, Duration))
                for (var i = 0; i < number; i++)
                    Add();
    }

    void Add()
    {
        if (count == living.Length)
            Array.Resize(ref living, 2 * count);
        var chance = Stage.Random;
        var (right, up) = (chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f);
        if (Shape == ParticleShape.Oval)
        {
            // The root spreads particles evenly over the area; a plain random radius would crowd
            // the middle. A draw of 0.25 gives 0.25, half of the greatest radius 0.5.
            var away = MathF.Sqrt(right + 0.5f) / 2;
            var (sine, cosine) = MathF.SinCos(up * 2 * MathF.PI);
            (right, up) = (cosine * away, sine * away);
        }
        var offset = new Vector2(right, up) * ShapeScale;
        var (sin, cos) = MathF.SinCos(Direction.Pick(chance) * MathF.PI / 180 + (Outwards ? MathF.Atan2(offset.Y, offset.X) : 0));
        var speed = new Vector2(cos, sin) * Speed.Pick(chance);
        var width = Size.Pick(chance);

        // From the middle of the element, y upwards, to the upper left corner of where they fly, y downwards.
        var space = Element;
        var at = (new Vector2(0.5f) - Element.Pivot) * Element.Size + offset;
        if (StaysBehind)
        {
            space = Stage.Root;
            var world = Element.World;
            at = space.ToLocal(Vector2.Transform(at, world));
            // TransformNormal turns and scales the speed but leaves out the element's position,
            // which must not count as motion.
            speed = Vector2.TransformNormal(speed, world) / Stage.Scale;
            width *= new Vector2(world.M11, world.M12).Length() / Stage.Scale;
        }
        at += space.Pivot * space.Size;
        // Life is kept above zero because Draw and Advance divide by it.
        living[count++] = new()
        {
            At = new(at.X, space.Size.Y - at.Y),
            Speed = new(speed.X, -speed.Y),
            Life = MathF.Max(0.001f, Lifetime.Pick(chance)),
            Width = width,
            Turn = Turn.Pick(chance),
            Spin = Spin.Pick(chance),
            Colour = Colours[chance.Next(Colours.Length)],
            Sprite = chance.Next(Shown.Length),
        };
    }

    SKColor Light(SKColor colour, float part)
    {
        if (ColourOverLife.Length == 1)
            return Filter(colour, ColourOverLife[0]);
        var at = part * (ColourOverLife.Length - 1);
        // With three colours and part 0.75, at is 1.5 and index 1: halfway from the second to the
        // third.
        var index = Math.Min((int)at, ColourOverLife.Length - 2);
        return Filter(colour, Engine.Colours.Mix(ColourOverLife[index], ColourOverLife[index + 1], at - index));
    }

    static SKColor Filter(SKColor colour, SKColor light) =>
        Engine.Colours.Multiply(colour, light).WithAlpha((byte)(colour.Alpha * light.Alpha / 255));

    static float Over(float[] keys, float part)
    {
        if (keys.Length == 1)
            return keys[0];
        var at = part * (keys.Length - 1);
        // Min keeps index + 1 inside the array when at reaches the last key; keys needs at least
        // one entry.
        var index = Math.Min((int)at, keys.Length - 2);
        return keys[index] + (keys[index + 1] - keys[index]) * (at - index);
    }
}

namespace Quorvel.Engine;

/// <summary>What an animation can change about a bone.</summary>
public enum Channel
{
    /// <summary>Degrees counter-clockwise.</summary>
    Turn,

    /// <summary>Units to the right.</summary>
    Right,

    /// <summary>Units upwards.</summary>
    Up,

    /// <summary>Width, 1 as drawn.</summary>
    Wide,

    /// <summary>Height, 1 as drawn.</summary>
    High,

    /// <summary>0 cannot be seen, 1 as drawn.</summary>
    Alpha,
}

/// <summary>
/// A named animation of a figure, written as an outline of its motion. Keys are joined by a curve that rests at its turning
/// points.
/// </summary>
public sealed class Motion(string name, float length)
{
    internal readonly record struct Curve(string Bone, Channel Channel, (float Time, float Value)[] Keys);

    internal readonly record struct Wave(string Bone, Channel Channel, float Amount, int Times, float Phase);

    internal readonly record struct LookKeys(string Bone, (float Time, string Look)[] Keys);

    internal readonly List<Curve> Curves = [];
    internal readonly List<Wave> Waves = [];
    internal readonly List<LookKeys> Looks = [];
    internal readonly List<(float Time, string Event)> Events = [];

    public string Name { get; } = name;

    public float Length { get; } = length;

    public Motion Turn(string bone, params (float Time, float Degrees)[] keys) => Add(bone, Channel.Turn, keys);

    public Motion Right(string bone, params (float Time, float Units)[] keys) => Add(bone, Channel.Right, keys);

    public Motion Up(string bone, params (float Time, float Units)[] keys) => Add(bone, Channel.Up, keys);

    public Motion Wide(string bone, params (float Time, float Part)[] keys) => Add(bone, Channel.Wide, keys);

    public Motion High(string bone, params (float Time, float Part)[] keys) => Add(bone, Channel.High, keys);

    public Motion Fade(string bone, params (float Time, float Alpha)[] keys) => Add(bone, Channel.Alpha, keys);

    /// <summary>Stretches upwards and becomes slimmer by the same measure, or the other way round.</summary>
    public Motion Squash(string bone, params (float Time, float High)[] keys) =>
        Add(bone, Channel.High, keys).Add(bone, Channel.Wide, Array.ConvertAll(keys, static key => (key.Time, 2 - key.High)));

    /// <summary>Shows a part as another drawing of the figure has it, from these times on.</summary>
    public Motion Look(string bone, params (float Time, string Look)[] keys)
    {
        Looks.Add(new(bone, keys));
        return this;
    }

    /// <summary>Swings about the other motion, a whole number of times in the length of the motion.</summary>
    public Motion Swing(string bone, Channel channel, float amount, int times = 1, float phase = 0)
    {
        Waves.Add(new(bone, channel, amount, times, phase));
        return this;
    }

    /// <summary>Raises an event of the figure at this time.</summary>
    public Motion Tell(float time, string name)
    {
        Events.Add((time, name));
        return this;
    }

    /// <summary>Takes over the motion of another motion, moved by a time.</summary>
    public Motion With(Motion other, float from = 0)
    {
        foreach (var curve in other.Curves)
            Curves.Add(curve with { Keys = Array.ConvertAll(curve.Keys, key => (key.Time + from, key.Value)) });
        if (from == 0)
            Waves.AddRange(other.Waves);
        foreach (var look in other.Looks)
            Looks.Add(look with { Keys = Array.ConvertAll(look.Keys, key => (key.Time + from, key.Look)) });
        return this;
    }

    Motion Add(string bone, Channel channel, (float, float)[] keys)
    {
        Curves.Add(new(bone, channel, keys));
        return this;
    }

    internal static float At((float Time, float Value)[] keys, float time)
    {
        if (time <= keys[0].Time)
            return keys[0].Value;
        for (var i = 1; i < keys.Length; i++)
        {
            if (time > keys[i].Time)
                continue;
            var (a, b) = (keys[i - 1], keys[i]);
            var span = b.Time - a.Time;
            if (span <= 0)
                return b.Value;
            var s = (time - a.Time) / span;
            var (s2, s3) = (s * s, s * s * s);
            return (2 * s3 - 3 * s2 + 1) * a.Value
                + (s3 - 2 * s2 + s) * span * Slope(keys, i - 1)
                + (3 * s2 - 2 * s3) * b.Value
                + (s3 - s2) * span * Slope(keys, i);
        }
        return keys[^1].Value;
    }

    static float Slope((float Time, float Value)[] keys, int i)
    {
        if (i == 0 || i == keys.Length - 1)
            return 0;
        var before = (keys[i].Value - keys[i - 1].Value) / (keys[i].Time - keys[i - 1].Time);
        var after = (keys[i + 1].Value - keys[i].Value) / (keys[i + 1].Time - keys[i].Time);
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);
    }
}

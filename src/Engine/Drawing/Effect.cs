namespace Quorvel.Engine;

using System.Collections.Concurrent;
using System.Text.RegularExpressions;

/// <summary>
/// A shader with numbers that can be changed and tweened. Its main function takes a colour, to change what any graphic
/// draws, or a place in canvas units from the upper left, to make a <see cref="Picture"/> anew. It may declare "picture",
/// the picture's own pixels, "size", in canvas units, "scale", pixels a canvas unit, and more pictures, which repeat.
/// </summary>
public sealed partial class Effect
{
    // The processor takes up to 0.1 µs for a pixel of a shader: what moves is made coarser, and the rest is kept.
    const float MostMoving = 20_000,
        MostResting = 400_000;

    static readonly ConcurrentDictionary<string, SKRuntimeEffect?> Compiled = [];

    readonly Dictionary<string, float> numbers = [];
    readonly Dictionary<string, SKColor> colours = [];
    readonly Dictionary<string, Sprite> pictures = [];

    public Effect(string source)
    {
        Source = source;
        ChangesColours = TakesColour().IsMatch(source);
        // A number that is never set would be a random one.
        foreach (Match match in Uniform().Matches(source))
        foreach (var name in match.Groups["names"].Value.Split(',', StringSplitOptions.TrimEntries))
            if (match.Groups["four"].Success)
                colours[name] = SKColors.Empty;
            else
                numbers[name] = 0;
    }

    public string Source { get; }

    /// <summary>Whether it changes colours where they are, and not places.</summary>
    internal bool ChangesColours { get; }

    /// <summary>Counts the changes.</summary>
    internal int Version { get; private set; }

    /// <summary>Null when the source is wrong; then things look as without it.</summary>
    SKRuntimeEffect? Program => Compiled.GetOrAdd(Source, Compile, ChangesColours);

    public float this[string name]
    {
        get => numbers.GetValueOrDefault(name);
        set => Set(numbers, name, value);
    }

    /// <summary>Sets a colour, which the source declares as half4.</summary>
    public void SetColour(string name, SKColor colour) => Set(colours, name, colour);

    /// <summary>Sets a picture, which the source declares as shader and reads in canvas units.</summary>
    public void SetPicture(string name, Sprite picture) => Set(pictures, name, picture);

    /// <summary>The same shader with the same numbers, to be changed apart.</summary>
    public Effect Copy()
    {
        var copy = new Effect(Source);
        foreach (var (name, value) in numbers)
            copy.numbers[name] = value;
        foreach (var (name, colour) in colours)
            copy.colours[name] = colour;
        foreach (var (name, picture) in pictures)
            copy.pictures[name] = picture;
        return copy;
    }

    internal SKColorFilter? Filter()
    {
        if (Program is not { } program)
            return null;
        using var uniforms = Uniforms(program, default, 1);
        return program.ToColorFilter(uniforms);
    }

    /// <summary>Makes a part of the picture anew, in canvas units; null when the source is wrong.</summary>
    internal PixelCopy? Draw(SKImage picture, SKSize size, SKRect part, float scale, bool rests)
    {
        if (Program is not { } program)
            return null;
        var (width, height) = (part.Width * scale, part.Height * scale);
        var coarseness = MathF.Max(1, MathF.Sqrt(width * height / (rests ? MostResting : MostMoving)));
        var unit = scale / coarseness;
        return PixelCopy.Draw(
            Math.Max(1, (int)(width / coarseness)),
            Math.Max(1, (int)(height / coarseness)),
            opaque: false,
            canvas =>
            {
                using var uniforms = Uniforms(program, size, scale);
                using var children = new SKRuntimeEffectChildren(program);
                var parts = new List<SKShader>();
                foreach (var name in program.Children)
                {
                    var part =
                        name == "picture" ? Read(picture, SKShaderTileMode.Clamp, size)
                        : pictures.TryGetValue(name, out var own) && own.Image is { } pixels
                            ? Read(pixels, SKShaderTileMode.Repeat, new(own.Size.X, own.Size.Y))
                        : SKShader.CreateColor(SKColors.Transparent);
                    parts.Add(part);
                    children[name] = part;
                }
                using var shader = program.ToShader(uniforms, children);
                using var paint = new SKPaint { Shader = shader };
                canvas.Scale(unit);
                canvas.Translate(-part.Left, -part.Top);
                canvas.DrawPaint(paint);
                foreach (var part in parts)
                    part.Dispose();
            }
        );

        static SKShader Read(SKImage image, SKShaderTileMode beyond, SKSize size) =>
            image.ToShader(
                beyond,
                beyond,
                new SKSamplingOptions(SKFilterMode.Linear),
                SKMatrix.CreateScale(size.Width / image.Width, size.Height / image.Height)
            );
    }

    void Set<T>(Dictionary<string, T> values, string name, T value)
    {
        if (values.TryGetValue(name, out var old) && EqualityComparer<T>.Default.Equals(old, value))
            return;
        values[name] = value;
        Version++;
        Stage.Current?.Redraw();
    }

    SKRuntimeEffectUniforms Uniforms(SKRuntimeEffect program, SKSize size, float scale)
    {
        var uniforms = new SKRuntimeEffectUniforms(program);
        foreach (var name in program.Uniforms)
        {
            if (name == "size")
                uniforms[name] = size;
            else if (name == "scale")
                uniforms[name] = scale;
            else if (numbers.TryGetValue(name, out var value))
                uniforms[name] = value;
            else if (colours.TryGetValue(name, out var colour))
                uniforms[name] = colour;
        }
        return uniforms;
    }

    static SKRuntimeEffect? Compile(string source, bool changesColours)
    {
        var program = changesColours
            ? SKRuntimeEffect.CreateColorFilter(source, out var errors)
            : SKRuntimeEffect.CreateShader(source, out errors);
        if (program is null)
            Log.Write($"a shader does not compile: {errors.Trim()}");
        return program;
    }

    [GeneratedRegex(@"\bmain\s*\(\s*(half4|float4|vec4)\b")]
    private static partial Regex TakesColour();

    [GeneratedRegex(@"\buniform\s+(float|half)(?<four>4)?\s+(?<names>[\w\s,]+);")]
    private static partial Regex Uniform();
}

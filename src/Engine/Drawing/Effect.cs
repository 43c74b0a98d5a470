namespace Quorvel.Engine;

using System.Collections.Generic;
using SkiaSharp;

/// <summary>A shader with numbers that can be changed and tweened.</summary>
public sealed class Effect(string source)
{
    readonly Dictionary<string, float> numbers = [];

    public string Source { get; } = source;

    public float this[string name]
    {
        get => numbers.GetValueOrDefault(name);
        set
        {
            numbers[name] = value;
            Stage.Current.Redraw();
        }
    }

    public Effect Copy()
    {
        var copy = new Effect(Source);
        foreach (var (name, value) in numbers) copy.numbers[name] = value;
        return copy;
    }
}

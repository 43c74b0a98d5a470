namespace Quorvel.Pelliwick.Vfx.Shaders;

using Quorvel.Engine;
using SkiaSharp;

/// <summary>The patterned face of one side of a match: "_PatternSize" is the pattern's width in pixels, "_GlowAlpha" lights it up.</summary>
static class SideShader
{
    const string Source = """
        uniform shader pattern;
        uniform float2 size;
        uniform float scale, _PatternSize, _GlowAlpha, _GlowAt;
        uniform half4 _Upper, _Lower, _Glow;

        half4 main(float2 at) {
            half3 face = mix(_Upper.rgb, _Lower.rgb, half(at.y / size.y));
            half mark = pattern.eval(at * 72 * scale / _PatternSize).a;
            face = mix(face, half3(1), mark * half(mix(0.13, 0.34, _GlowAlpha)));
            float2 middle = float2(_GlowAt, 0.5) * size;
            float away = length((at - middle) / min(middle, size - middle));
            return half4(mix(face, _Glow.rgb, half(0.62 * _GlowAlpha * saturate(1 - away))), 1);
        }
        """;

    /// <param name="pattern">A picture 72 units wide that repeats.</param>
    /// <param name="glowAt">Where the light stands, from 0 left to 1 right.</param>
    public static Effect Make(Sprite pattern, SKColor upper, SKColor lower, SKColor glow, float glowAt)
    {
        var effect = new Effect(Source) { ["_PatternSize"] = 72, ["_GlowAt"] = glowAt };
        effect.SetPicture("pattern", pattern);
        effect.SetColour("_Upper", upper);
        effect.SetColour("_Lower", lower);
        effect.SetColour("_Glow", glow);
        return effect;
    }
}

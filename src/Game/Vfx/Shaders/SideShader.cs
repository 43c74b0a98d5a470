namespace Quorvel.Pelliwick.Vfx.Shaders;

using SkiaSharp;

/// <summary>
/// The patterned face of one side of a match: "_PatternSize" is the pattern's width in pixels, "_GlowAlpha" lights it up. Where
/// "_Seam" is set, it ends in a leaning white line, that far before its right edge.
/// </summary>
static class SideShader
{
    const string Source = """
        uniform shader pattern;
        uniform float2 size;
        uniform float scale, _PatternSize, _GlowAlpha, _GlowAt, _Seam;
        uniform half4 _Upper, _Lower, _Glow;

        half4 main(float2 at) {
            half3 face = mix(_Upper.rgb, _Lower.rgb, half(at.y / size.y));
            half mark = pattern.eval(at * 72 * scale / _PatternSize).a;
            face = mix(face, half3(1), mark * half(mix(0.13, 0.34, _GlowAlpha)));
            float2 middle = float2(_GlowAt, 0.5) * size;
            float away = length((at - middle) / min(middle, size - middle));
            half4 lit = half4(mix(face, _Glow.rgb, half(0.62 * _GlowAlpha * saturate(1 - away))), 1);
            if (_Seam == 0) return lit;
            float beyond = at.x - (size.x - _Seam + (12 + 0.084 * size.y) * (1 - 2 * at.y / size.y));
            return mix(lit, half4(1), half(saturate((beyond + 4) * scale))) * half(saturate((4 - beyond) * scale));
        }
        """;

    /// <param name="pattern">A picture 72 units wide that repeats.</param>
    /// <param name="glowAt">Where the light stands, from 0 left to 1 right.</param>
    public static Effect Make(Sprite pattern, SKColor upper, SKColor lower, SKColor glow, float glowAt, float seam = 0)
    {
        var effect = new Effect(Source)
        {
            ["_PatternSize"] = 72,
            ["_GlowAt"] = glowAt,
            ["_Seam"] = seam,
        };
        effect.SetPicture("pattern", pattern);
        effect.SetColour("_Upper", upper);
        effect.SetColour("_Lower", lower);
        effect.SetColour("_Glow", glow);
        return effect;
    }
}

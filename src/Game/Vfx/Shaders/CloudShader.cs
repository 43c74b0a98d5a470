namespace Quorvel.Pelliwick.Vfx.Shaders;

/// <summary>
/// Clouds over everything to the right of "_UV". In its measure a width of the picture of clouds is "_UVSize" long and the
/// soft edge is 1 long; "_UVOffset" is the share of the edge that lies left of "_UV".
/// </summary>
static class CloudShader
{
    const string Source = """
        uniform shader clouds;
        uniform float _Width, _UV, _UVSize, _UVOffset;

        half4 main(float2 at) {
            half4 cloud = clouds.eval(at);
            float depth = at.x / _Width * _UVSize - _UV + _UVOffset;
            // The bright tops of the clouds come first.
            float top = (cloud.g - 0.78) * 4.5;
            return cloud * half(smoothstep(0, 0.3, depth * 1.3 - 1 + top));
        }
        """;

    public static Effect Make()
    {
        Sprite clouds = "map/clouds";
        var effect = new Effect(Source)
        {
            ["_Width"] = clouds.Size.X,
            ["_UVSize"] = 4,
            ["_UVOffset"] = 0.5f,
        };
        effect.SetPicture("clouds", clouds);
        return effect;
    }
}

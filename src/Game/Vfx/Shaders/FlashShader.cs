namespace Quorvel.Pelliwick.Vfx.Shaders;

/// <summary>Drowns whatever is drawn in the colour "_Black": black leaves it as it is, white leaves only its shape.</summary>
static class FlashShader
{
    const string Source = """
        uniform half4 _Black;

        half4 main(half4 colour) {
            return half4(colour.rgb + _Black.rgb * (colour.a - colour.rgb), colour.a);
        }
        """;

    public static Effect Make() => new(Source);
}

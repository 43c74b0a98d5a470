/*
 * Plays the intro film on a Player and records what it shows. With two arguments it plays up to
 * the given second and saves one still. Otherwise it takes a picture at even steps, holds them in
 * memory as still WebP files and lets WebpFile.Write join them.
 */
namespace Quorvel.Pelliwick.Film;

using System.Globalization;
using SkiaSharp;

/// <summary>
/// Films the intro: "dotnet run --project tools/Film" in the folder of the repository. With seconds and a file it takes a single
/// picture.
/// </summary>
static class Program
{
    const int Width = 852,
        Height = 1136,
        Milliseconds = 40,
        Quality = 50;

    static void Main(string[] arguments)
    {
        using var player = new Player(Width, Height);
        player.Show(new IntroFilm().Build());
        if (arguments is [var seconds, var still])
        {
            player.Play(double.Parse(seconds, CultureInfo.InvariantCulture));
            player.Save(still);
            return;
        }
        var pictures = new List<byte[]>();
        // The picture is taken before the stage moves on, so the first one shows time 0. Dividing
        // by 1000.0 matters: 40 / 1000 in whole numbers is 0.
        for (var time = 0.0; time < IntroFilm.Length; time += Milliseconds / 1000.0)
        {
            using var picture = player.Picture();
            using var encoded = picture
                .PeekPixels()
                .WithAlphaType(SKAlphaType.Opaque)
                .Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, Quality))!;
            pictures.Add(encoded.ToArray());
            player.Stage.Frame(Milliseconds / 1000.0);
        }
        using var file = File.Create("assets/videos/intro_movie.webp");
        WebpFile.Write(file, Width, Height, Milliseconds, pictures);
        Console.WriteLine($"{pictures.Count} pictures, {file.Length / 1024} KB");
    }
}

/*
 * Registers a picture for each achievement and draws it from the parts of its id. Register picks
 * medal and number and hands Pictures a callback; Draw lays medal, plate and digits over one
 * another, measured in a square of 120 units that Detail turns into 360 pixels a side.
 */
namespace Quorvel.Pelliwick.Controller.Achievement;

using SkiaSharp;

/// <summary>Draws the badges of achievements: a medal of its kind with the number to reach.</summary>
public static class AchievementBadges
{
    const int Size = 120,
        Detail = 3;

    static readonly Lazy<SKTypeface> Digits = new(static () => SKTypeface.FromFile(Assets.Find("fonts/Nunito_900Black.ttf")));

    /// <summary>Makes the badges known by the paths under which screens load them.</summary>
    public static void Register()
    {
        foreach (var (id, path) in ResourcesHash.Sprite.Achievements)
        {
            // An id such as "a.mp.b[25]" yields "25" here and, by its second part, the medal
            // "speed" below.
            var number = id[(id.IndexOf('[') + 1)..^1];
            var medal = id.Split('.')[1] switch
            {
                "world" => "worlds",
                "mp" => "speed",
                "daily" => "streak",
                _ => "words",
            };
            Pictures.Add(new(path, new(Size), () => Draw(medal, number)));
        }
    }

    static SKImage Draw(string medal, string number)
    {
        using var bitmap = new SKBitmap(Size * Detail, Size * Detail);
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { IsAntialias = true };
        using var font = new SKFont(Digits.Value, 27);
        using var picture = SKImage.FromEncodedData(
            Assets.Find($"pictures/badges/{medal}.png") ?? throw new FileNotFoundException(medal)
        );
        canvas.Scale(Detail);
        canvas.DrawImage(picture, new SKRect(0, 0, Size, Size), new SKSamplingOptions(SKFilterMode.Linear));
        // Digits 30 wide give 30 / 2 + 10 = 25, so a plate of 50; short numbers stop at 36.
        var half = MathF.Max(18, font.MeasureText(number) / 2 + 10);
        // Drawn first and 4 units lower, so that it shows as a lip under the paper plate.
        Plate(91, Colour.LipYellow);
        Plate(87, Colour.Paper0);
        paint.Color = Colour.Night600;
        canvas.DrawText(number, Size / 2, 110.5f, SKTextAlign.Center, font, paint);
        canvas.Flush();
        // Comes after the last stroke: Skia can share the pixels of an immutable bitmap with the
        // image instead of copying them.
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);

        void Plate(float top, SKColor colour)
        {
            paint.Color = colour;
            canvas.DrawRoundRect(Size / 2 - half, top, 2 * half, 28, 12, 12, paint);
        }
    }
}

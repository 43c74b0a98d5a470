namespace Quorvel.Engine;

/// <summary>Plays an animated WebP over its whole element, with the Ogg file of the same name as its sound.</summary>
public sealed class Movie : Graphic
{
    Reel? reel;
    Voice? sound;
    SKImage? picture;
    double position,
        since;

    public Movie() => Updates = false;

    /// <summary>Raised when the opened file can be played; never for one that is missing or damaged.</summary>
    public event Action? Ready;

    /// <summary>Raised when it has played to its end.</summary>
    public event Action? Finished;

    public bool Playing => Updates;

    /// <summary>Begins to read a file of the assets, without playing it.</summary>
    public void Open(string path)
    {
        Close();
        var stage = Stage;
        Reel? opened = null;
        opened = reel = new(path, () => stage.Post(() =>
            {
                if (reel != opened || !Exists)
                    return;
                Show(0);
                Ready?.Invoke();
            }));
        var track = Path.ChangeExtension(path, ".ogg");
        if (Assets.Find(track) is not null)
            sound = new(stage.Sound) { Clip = new(track) };
    }

    public void Play()
    {
        if (reel is null || Playing)
            return;
        since = Stage.Sound.Clock;
        Updates = true;
        sound?.Play();
    }

    /// <summary>Stands still until <see cref="Play"/>.</summary>
    public void Halt()
    {
        if (!Playing)
            return;
        position += Stage.Sound.Clock - since;
        Updates = false;
        sound?.Pause();
    }

    /// <summary>Lets go of the file; nothing is shown any more.</summary>
    public void Close()
    {
        Halt();
        sound?.Stop();
        reel?.Dispose();
        picture?.Dispose();
        (reel, sound, picture, position) = (null, null, null, 0);
        Redraw();
    }

    protected internal override void Update()
    {
        var now = position + Stage.Sound.Clock - since;
        Show(now);
        if (now < reel!.Length)
            return;
        Halt();
        Finished?.Invoke();
    }

    protected internal override void Disabled() => Halt();

    protected internal override void Destroyed() => Close();

    protected internal override void Draw(Painter painter, Vector2 size)
    {
        if (picture is null)
            return;
        // One film serves every shape of screen: what is too wide or too high is left out at both ends.
        var seen = new SKRect(0, 0, picture.Width, picture.Height).AspectFit(new(size.X, size.Y));
        painter.Brush.Color = painter.Tint(Colour);
        painter.Canvas.DrawImage(
            picture,
            seen,
            new SKRect(0, 0, size.X, size.Y),
            new SKSamplingOptions(SKFilterMode.Linear),
            painter.Brush
        );
    }

    void Show(double now)
    {
        while (reel!.Next(now) is { } next)
        {
            picture?.Dispose();
            picture = next;
            Redraw();
        }
    }
}

namespace Quorvel.Engine;

/// <summary>Where particles come from, around the middle of the element.</summary>
public enum ParticleShape
{
    Box,
    Oval,
}

/// <summary>Throws out many small pictures, in the drawing order of its element.</summary>
public sealed partial class Particles : Graphic
{
    const float WarmStep = 1 / 30f;

    double time;
    float due;
    bool emits,
        begins;

    public Particles()
    {
        Touchable = false;
        Updates = false;
    }

    /// <summary>Seconds during which new ones come.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>Begins again after <see cref="Duration"/>.</summary>
    public bool Loops { get; set; }

    /// <summary>Seconds until the first one comes.</summary>
    public float Delay { get; set; }

    /// <summary>Plays whenever the component is switched on.</summary>
    public bool PlaysAtOnce { get; set; }

    /// <summary>Begins as if it had played for one duration already.</summary>
    public bool Warm { get; set; }

    /// <summary>Destroys the element when the last one has gone.</summary>
    public bool DestroysWhenDone { get; set; }

    /// <summary>New ones a second.</summary>
    public float Rate { get; set; }

    /// <summary>Many at once, each at its second after the start.</summary>
    public (float At, int Count)[] Bursts { get; set; } = [];

    /// <summary>One of them is chosen by chance; a soft dot where there is none.</summary>
    public Sprite[] Sprites { get; init; } = [];

    public ParticleShape Shape { get; set; }

    /// <summary>Width and height of the shape in canvas units.</summary>
    public Vector2 ShapeScale { get; set; }

    /// <summary>Seconds that one lives.</summary>
    public Between Lifetime { get; set; } = 1;

    /// <summary>Canvas units a second, at the start.</summary>
    public Between Speed { get; set; }

    /// <summary>Where they fly to, in degrees counter-clockwise from the right.</summary>
    public Between Direction { get; set; } = (0, 360);

    /// <summary>Flies away from the middle of the shape, and <see cref="Direction"/> is added to that.</summary>
    public bool Outwards { get; set; }

    /// <summary>Width in canvas units.</summary>
    public Between Size { get; set; } = 20;

    /// <summary>Degrees, at the start.</summary>
    public Between Turn { get; set; }

    /// <summary>Degrees a second.</summary>
    public Between Spin { get; set; }

    /// <summary>One of them is chosen by chance.</summary>
    public SKColor[] Colours { get; set; } = [SKColors.White];

    /// <summary>What the size is multiplied by, from birth to death.</summary>
    public float[] SizeOverLife { get; set; } = [1];

    /// <summary>What the speed at the start is multiplied by, from birth to death.</summary>
    public float[] SpeedOverLife { get; set; } = [1];

    /// <summary>What the colour is multiplied by, from birth to death.</summary>
    public SKColor[] ColourOverLife { get; set; } = [SKColors.White];

    /// <summary>Canvas units a second that are added to the speed, to the right and up.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Canvas units a second by which the speed grows each second, to the right and up.</summary>
    public Vector2 Force { get; set; }

    /// <summary>Canvas units a second by which they fall faster each second.</summary>
    public float Gravity { get; set; }

    /// <summary>Stays on the screen where it is when the element moves on.</summary>
    public bool StaysBehind { get; set; }

    /// <summary>Adds its light to what lies behind.</summary>
    public bool Glows { get; set; }

    /// <summary>Whether new ones come or old ones live.</summary>
    public bool IsPlaying => emits || count > 0;

    protected internal override float Overhang => float.PositiveInfinity;

    /// <summary>Starts from the beginning, with all particles of the elements below.</summary>
    public void Play()
    {
        foreach (var emitter in Element.GetBelow<Particles>(alsoInactive: false))
            emitter.PlayAlone();
    }

    /// <summary>Lets no new ones come; the living ones finish.</summary>
    public void Stop()
    {
        foreach (var emitter in Element.GetBelow<Particles>())
            emitter.emits = false;
    }

    protected internal override void Created()
    {
        foreach (var sprite in Shown)
            Stage.Pixels.Of(sprite).Hold(default);
    }

    protected internal override void Enabled()
    {
        count = 0;
        if (PlaysAtOnce)
            PlayAlone();
    }

    protected internal override void Disabled() => emits = false;

    protected internal override void Destroyed()
    {
        foreach (var sprite in Shown)
            Stage.Pixels.Of(sprite).Release();
    }

    protected internal override void Update()
    {
        if (begins && Warm)
            for (var ahead = 0f; ahead < Duration; ahead += WarmStep)
                Advance(WarmStep);
        begins = false;
        Advance(Stage.Time.Delta);
        Redraw();
        if (IsPlaying)
            return;
        Updates = false;
        if (DestroysWhenDone)
            Destroy();
    }

    void PlayAlone() => (time, due, emits, begins, Updates) = (-Delay, 1, true, true, true);
}

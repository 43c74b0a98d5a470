namespace Quorvel.Pelliwick.Vfx;

/// <summary>Plays what Zubo does at the great moments. On the home screen he also answers taps with something silly.</summary>
public sealed class ZuboSpineAnimation : Component
{
    const string Breathing = "loop_respirar",
        Guiding = "jogada_guiada",
        PuzzleComplete = "modal_puzzle_complete",
        PackComplete = "modal_world_complete2",
        Entrance = "modal_entrada_portal";
    const double FirstBreakdown = 2;

    static readonly string[] Breakdowns =
    [
        "01_holograma_lingua",
        "01_holograma_uou",
        "brincando_de_aviao_MOLE",
        "01_holograma_ON_mundo_01",
    ];

    Tween? tween;
    int idleId;
    bool animating;

    /// <summary>Stands on the home screen and answers taps.</summary>
    public bool HomeAnimation { get; init; }

    public required Figure SkeletonView { get; init; }

    /// <summary>Lies over him on the home screen.</summary>
    public Clickable? Button { get; init; }

    /// <summary>What he does when he is tapped, in turn.</summary>
    public string[] IdleBreakdownAnimations { get; init; } = [.. Breakdowns];

    public void PlayPuzzleComplete()
    {
        Begin(new() { [(PuzzleComplete, Guiding)] = 0.8f });
        SkeletonView.Queue(PuzzleComplete);
        SkeletonView.Queue(Guiding, loop: true);
    }

    public void PlayPackComplete()
    {
        Begin(new() { [(PackComplete, Guiding)] = 0.3f });
        SkeletonView.Play(PackComplete);
        SkeletonView.Queue(Guiding, loop: true);
    }

    /// <summary>Stands still at the beginning of his entrance, until <see cref="PlayJogadaGuiada"/>.</summary>
    public void PrepareJogadaGuiada()
    {
        Begin(new() { [(Entrance, Guiding)] = 0.6f });
        SkeletonView.Play(Entrance);
        SkeletonView.Queue(Guiding, loop: true);
        SkeletonView.TimeScale = 0;
    }

    public void PlayJogadaGuiada() => SkeletonView.TimeScale = 1;

    public void PlayHomeAnimation()
    {
        var mixes = new Dictionary<(string, string), float>();
        foreach (var breakdown in Breakdowns)
            (mixes[(Breathing, breakdown)], mixes[(breakdown, Breathing)]) = (0.1f, 0.2f);
        Begin(mixes);
        SkeletonView.Play(Breathing, loop: true);
        tween = new Sequence { Target = this }
            .Wait(FirstBreakdown)
            .Call(PlayOffsetAnimation);
    }

    /// <summary>Does the next silly thing, unless he is still busy with the last one.</summary>
    public void PlayOffsetAnimation()
    {
        if (animating || IdleBreakdownAnimations.Length == 0)
            return;
        animating = true;
        SkeletonView.Play(IdleBreakdownAnimations[idleId]).Completed += () => animating = false;
        SkeletonView.Queue(Breathing, loop: true);
        idleId = (idleId + 1) % IdleBreakdownAnimations.Length;
    }

    public void ShuffleIdleAnimations()
    {
        var names = IdleBreakdownAnimations;
        for (var i = 0; i < names.Length; i++)
        {
            var other = Stage.Random.Next(names.Length - 1);
            (names[i], names[other]) = (names[other], names[i]);
        }
    }

    protected override void Started()
    {
        if (!HomeAnimation)
            return;
        Button!.Clicked += PlayOffsetAnimation;
        ShuffleIdleAnimations();
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    void Begin(Dictionary<(string From, string To), float> mixes)
    {
        SkeletonView.ClearTracks();
        SkeletonView.Mixes = mixes;
        animating = false;
    }
}

namespace Quorvel.Engine;

/// <summary>Plays one of its named clips at a time, each from how things stand when it begins.</summary>
public sealed class Animator : Component
{
    /// <param name="clips">Tweens with a name, which wait until they are played.</param>
    public Animator(params Tween[] clips)
    {
        Clips = clips;
        foreach (var clip in clips)
            clip.Keep().Then(Leave).Pause();
    }

    public IReadOnlyList<Tween> Clips { get; }

    /// <summary>The clip that plays, or null.</summary>
    public Tween? Now { get; private set; }

    /// <summary>Raised with the name of a clip that has ended or makes room for another one.</summary>
    public event Action<string>? Left;

    /// <summary>Plays the clip of this name from its start.</summary>
    public void Play(string name)
    {
        Leave();
        foreach (var clip in Clips)
            if (clip.Id == name)
                Now = clip;
        if (Now is null)
            throw new KeyNotFoundException($"{Element.Path} has no clip \"{name}\"");
        Now.Forget();
        Now.Play();
    }

    protected internal override void Disabled()
    {
        Now?.Pause();
        Now = null;
    }

    protected internal override void Destroyed()
    {
        foreach (var clip in Clips)
            clip.Kill();
    }

    void Leave()
    {
        if (Now is not { } clip)
            return;
        clip.Pause();
        Now = null;
        Left?.Invoke(clip.Id!);
    }
}

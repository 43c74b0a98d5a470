namespace Quorvel.Pelliwick.Desktop;

/// <summary>Saves one picture of the screen and ends the program.</summary>
sealed class Camera(string file, double at, Loop loop) : Component
{
    /// <summary>Why there is no picture.</summary>
    public IOException? Fault { get; private set; }

    protected override void Started() => Run(Wait());

    IEnumerator<Wait> Wait()
    {
        yield return Engine.Wait.Frame;
        yield return Engine.Wait.RealSeconds(at);
        yield return Engine.Wait.FrameEnd;
        try
        {
            Stage.Save(file);
        }
        catch (IOException fault)
        {
            Fault = fault;
        }
        loop.Close();
    }
}

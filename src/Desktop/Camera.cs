namespace Quorvel.Pelliwick.Desktop;

using System.Collections.Generic;
using Quorvel.Engine;

/// <summary>Saves one picture of the screen and ends the program.</summary>
sealed class Camera(string file, double at, Loop loop) : Component
{
    protected override void Started() => Run(Wait());

    IEnumerator<Wait> Wait()
    {
        yield return Engine.Wait.Frame;
        yield return Engine.Wait.RealSeconds(at);
        yield return Engine.Wait.FrameEnd;
        Stage.Save(file);
        loop.Close();
    }
}

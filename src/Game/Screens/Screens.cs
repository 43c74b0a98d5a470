namespace Quorvel.Pelliwick.Controller;

using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.Home;
using Quorvel.Pelliwick.Controller.Launch;

/// <summary>Every screen and menu under the path by which it is opened.</summary>
public static class Screens
{
    public static void Register()
    {
        Templates.Add("Launch", LaunchScene.Build);
        Templates.Add("Gdpr", GdprScene.Build);
        Templates.Add("MotionComics", MotionComicsScene.Build);
        Templates.Add("AccountConflict", AccountConflictScene.Build);
        Templates.Add("Home", HomeScene.Build);
    }
}

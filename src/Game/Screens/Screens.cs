namespace Quorvel.Pelliwick.Controller;

using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.Home;

/// <summary>Every screen and menu under the path by which it is opened.</summary>
public static class Screens
{
    public static void Register()
    {
        Templates.Add("Home", HomeScene.Build);
    }
}

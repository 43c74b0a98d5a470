namespace Quorvel.Pelliwick.Controller.PuzzlePack;

static class PackPictures
{
    /// <summary>The picture that suits the screen.</summary>
    public static string AddressOf(string? url) => url + (Device.IsTablet ? "@2x~ipad.png" : "@2x.png");
}

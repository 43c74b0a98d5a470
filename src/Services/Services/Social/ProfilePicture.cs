namespace Quorvel.Pelliwick.Util;

/// <summary>Finds the pictures that players have in the social network.</summary>
public static class ProfilePicture
{
    const int Size = 200;

    public static void ImageFor(string facebookUserId, Action<Sprite?, string?> callback)
    {
        if (ImageDownloadService.KeyInCache(KeyOf(facebookUserId)))
            ImageFor(facebookUserId, null, callback);
        else if (FacebookService.GetLocalUser() is { ProfilePictureUrl: { Length: > 0 } url } user && user.Id == facebookUserId)
            ImageFor(facebookUserId, url, callback);
        else
            FetchImageInfo(facebookUserId, callback);
    }

    public static void ImageFor(string fbid, string? url, Action<Sprite?, string?> callback) =>
        ImageDownloadService.LoadImage(KeyOf(fbid), url, callback);

    public static Sprite? Stored(string facebookUserId) => ImageDownloadService.Stored(KeyOf(facebookUserId));

    /// <summary>Asks the network where the picture is.</summary>
    public static void FetchImageInfo(string facebookUserId, Action<Sprite?, string?> callback) =>
        FacebookService.GetUserPicture(
            facebookUserId,
            (success, address) =>
            {
                if (success)
                    ImageFor(facebookUserId, address!.ToString(), callback);
                else
                    callback(null, "the social network has no such picture");
            },
            Size,
            Size
        );

    static string KeyOf(string facebookUserId) => "fb" + facebookUserId;
}

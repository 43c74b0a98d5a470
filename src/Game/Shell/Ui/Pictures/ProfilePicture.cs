namespace Quorvel.Pelliwick.Util;

using System;
using Quorvel.Engine;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service;

/// <summary>Finds the pictures that players have in the social network.</summary>
public static class ProfilePicture
{
    const int Size = 200;

    /// <summary>The social network; until it is set, only pictures that were seen before are found.</summary>
    public static ISocialNetwork? Network { get; set; }

    public static void ImageFor(string facebookUserId, Action<Sprite?, string?> callback)
    {
        if (ImageDownloadService.KeyInCache(KeyOf(facebookUserId))) ImageFor(facebookUserId, null, callback);
        else if (Network?.GetLocalUser() is { ProfilePictureUrl: { Length: > 0 } url } user && user.Id == facebookUserId) ImageFor(facebookUserId, url, callback);
        else FetchImageInfo(facebookUserId, callback);
    }

    public static void ImageFor(string fbid, string? url, Action<Sprite?, string?> callback) => ImageDownloadService.LoadImage(KeyOf(fbid), url, callback);

    /// <summary>Asks the network where the picture is; nobody is called back when it does not know.</summary>
    public static void FetchImageInfo(string facebookUserId, Action<Sprite?, string?> callback) =>
        Network?.GetUserPicture(facebookUserId, (success, address) =>
        {
            if (success) ImageFor(facebookUserId, address?.ToString(), callback);
        }, Size, Size);

    static string KeyOf(string facebookUserId) => "fb" + facebookUserId;
}

/// <summary>What the social network tells of the player and of friends.</summary>
public interface ISocialNetwork
{
    bool IsLoggedIn => false;

    /// <summary>The player is logged in, but may see nobody else's picture.</summary>
    bool IsLimited => false;

    FacebookUser? GetLocalUser();

    void GetUserPicture(string facebookId, Action<bool, Uri?> onPictureRetrieved, int width, int height);
}

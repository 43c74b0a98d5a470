/*
 * Keeps the details of an Apple sign-in as one record with an identity of its own.
 */
namespace Quorvel.Pelliwick.Domain;

using Quorvel.Pelliwick.DataMapper;

public sealed class PlayerAppleSigninInfo
{
    public PlayerAppleSigninInfo() { }

    public PlayerAppleSigninInfo(string userId, string email, string displayName, string idToken, int userDetectionStatus) =>
        (UserId, Email, DisplayName, IdToken, UserDetectionStatus) = (userId, email, displayName, idToken, userDetectionStatus);

    /// <summary>
    /// Made anew for each object and unrelated to UserId, so two records of the same sign-in differ
    /// here.
    /// </summary>
    public Guid Id { get; set; } = Guid.NewGuid();
    public string UserId { get; set; } = "";
    public string Email { get; set; } = "";
    public string DisplayName { get; set; } = "";

    [Secret]
    public string IdToken { get; set; } = "";

    public int UserDetectionStatus { get; set; }
}

/*
 * Carries a Facebook profile as plain strings, which start empty rather than null.
 */
namespace Quorvel.Pelliwick.Domain;

public sealed class FacebookUser
{
    public string Id { get; set; } = "";
    public string Name { get; set; } = "";
    public string FirstName { get; set; } = "";
    public string LastName { get; set; } = "";
    public string ProfilePictureUrl { get; set; } = "";
}

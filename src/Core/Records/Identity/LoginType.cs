/*
 * Gives each way to log in an explicit number, so reordering the members changes no value.
 */
namespace Quorvel.Pelliwick.Domain.Interface;

public enum LoginType
{
    DEFAULT = 0,
    FACEBOOK = 1,
    GOOGLE = 2,
    ICLOUD = 3,
    APPLE_SIGN_IN = 4,
}

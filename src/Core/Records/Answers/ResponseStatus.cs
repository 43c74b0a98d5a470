/*
 * Response casts the answer's Status number to these, so the values must stay.
 */
namespace Quorvel.Service.Model;

public enum ResponseStatus
{
    Ok = 0,
    Error = 1,
    AuthenticationError = 2,
    Maintenance = 3,
    InputError = 4,
    MustUpdate = 5,
}

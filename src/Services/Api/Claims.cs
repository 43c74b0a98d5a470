namespace Quorvel.Pelliwick.Service.Util.Api;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;

/// <summary>
/// Requests that pay, sell or count go under an id, which stays the same until the server has said yes: by it the server knows a
/// second try again, gives the same answer and does nothing twice.
/// </summary>
static class Claims
{
    public const string Field = "claim";

    static DocumentCollection<OpenClaim> Open => Database.Instance.Store.GetCollection<OpenClaim>();

    public static Guid IdOf(string deed)
    {
        if (Open.FindById(deed) is { } known)
            return known.Claim;
        var claim = new OpenClaim { Deed = deed, Claim = Guid.NewGuid() };
        Database.Instance.Save(claim);
        return claim.Claim;
    }

    public static void Settle(string deed) => Open.Delete(deed);
}

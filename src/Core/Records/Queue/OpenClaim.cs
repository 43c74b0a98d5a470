namespace Quorvel.Pelliwick.Domain;

using System.ComponentModel.DataAnnotations;

/// <summary>The id of a request that the server may have heard, though the game has heard no yes.</summary>
public sealed class OpenClaim
{
    /// <summary>What the player wants, such as a certain book.</summary>
    [Key]
    public string Deed { get; set; } = "";

    public Guid Claim { get; set; }
}

namespace Quorvel.Pelliwick.Server;

/// <summary>Who reaches the server, and how. Without more it is the programs on this computer.</summary>
/// <param name="Everybody">Other computers too; what they say and hear is encrypted.</param>
/// <param name="Address">
/// Where others find the server, when it has a name of its own. Without <paramref name="Everybody"/> another web server there
/// passes on what it hears.
/// </param>
/// <param name="Certificate">A PEM file that vouches for that name. Without one the server makes its own.</param>
public sealed record Reach(bool Everybody = false, Uri? Address = null, string? Certificate = null);

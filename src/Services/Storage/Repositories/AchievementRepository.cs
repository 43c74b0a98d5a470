/*
 * Looks up one achievement by its identifier, and counts or lists the others by reading the whole
 * collection and filtering it in memory. WorldPattern takes the number out of identifiers such as
 * achievement.world.[12], and CountClaimable and GetMissingClaimableWorldAchievements compare it
 * with their limit. Both let an identifier through that the pattern does not match.
 */
namespace Quorvel.Pelliwick.DataMapper.Repository;

using System.Globalization;
using System.Text.RegularExpressions;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Logging;

/// <summary>Those for finished worlds carry the world's number in their identifier.</summary>
public sealed partial class AchievementRepository(Session session) : Repository<Achievement>(session)
{
    /// <summary>
    /// Looser than WorldPattern, since it asks for no bracketed number; an identifier with this
    /// text but without the full form ends at the breadcrumb in IsUpTo.
    /// </summary>
    const string WorldPrefix = "achievement.world.";
    const string FacebookConnect = "achievement.facebookconnect";

    public List<Achievement> FindAll() => [.. Collection.FindAll()];

    public Achievement? FindByIdentificador(string identificador) =>
        Collection.FindFirst((nameof(Achievement.Identificador), identificador));

    /// <summary>How many rewards can be taken now, without those of worlds that the player's language does not have.</summary>
    public int CountClaimable(int worldAmountForCurrentLanguage) =>
        Collection
            .FindAll()
            .Where(static achievement =>
                achievement is { Claimable: true, Claimed: false } && achievement.Identificador != FacebookConnect
            )
            .Count(achievement =>
                WorldPattern().Match(achievement.Identificador ?? "") is not { Success: true } world
                || int.TryParse(world.Groups[1].ValueSpan, CultureInfo.InvariantCulture, out var number)
                    && number <= worldAmountForCurrentLanguage
            );

    /// <summary>The rewards up to this world that the server should have offered by now.</summary>
    public List<Achievement> GetMissingClaimableWorldAchievements(int worldBeingCompleted)
    {
        try
        {
            // The list is filled inside the try, so a failure while reading or parsing gives an
            // empty list, never half of one.
            return
            [
                .. Collection
                    .FindAll()
                    .Where(achievement =>
                        !achievement.Claimable
                        && achievement.Identificador?.Contains(WorldPrefix, StringComparison.Ordinal) == true
                        && IsUpTo(achievement.Identificador)
                    ),
            ];
        }
        catch (Exception fault)
        {
            CrashReports.NonFatal("Error getting claimable world complete events", $"{fault.Message}\n{fault.StackTrace}");
            return [];
        }

        bool IsUpTo(string identificador)
        {
            // With worldBeingCompleted 5, achievement.world.[5] passes and achievement.world.[6]
            // does not.
            if (WorldPattern().Match(identificador) is { Success: true } world)
                return int.Parse(world.Groups[1].ValueSpan, CultureInfo.InvariantCulture) <= worldBeingCompleted;
            CrashReports.Breadcrumb("[ACHIEVEMENT] Not yet claimable achievement error for Identificador: " + identificador);
            return true;
        }
    }

    /// <summary>
    /// Only ASCII digits match, so parsing the group can fail only when the number exceeds an int;
    /// CountClaimable then leaves the achievement out, while int.Parse in IsUpTo throws.
    /// </summary>
    [GeneratedRegex(@"^achievement\.world\.\[([0-9]+)\]\z")]
    private static partial Regex WorldPattern();
}

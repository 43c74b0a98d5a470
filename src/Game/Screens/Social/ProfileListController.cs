/*
 * Shows up to a given number of profiles as rows under a title, reusing rows from an earlier
 * Setup. Refresh then updates the rows in place, without changing which players they show.
 */
namespace Quorvel.Pelliwick.Controller.Social;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain;

/// <summary>Players below each other, under a title.</summary>
public sealed class ProfileListController : Component
{
    public required Element ListParent { get; init; }

    public required Label Title { get; init; }

    /// <summary>Without players the list disappears.</summary>
    public void Setup(
        List<PlayerProfile> profiles,
        int limit,
        string location,
        Action<Guid>? onClickGoToMatch,
        string title,
        Action? onAddFriend
    )
    {
        Element.Active = profiles.Count > 0;
        Title.Text = title;
        var shown = Math.Min(limit, profiles.Count);
        // The copy in a list keeps the indexes stable while rows are destroyed or made. With 4
        // rows, 5 profiles and a limit of 3, one row is destroyed and three are filled again.
        var rows = ListParent.GetBelow<ProfileListItemController>().ToList();
        foreach (var row in rows.Skip(shown))
            row.Element.Destroy();
        for (var i = 0; i < shown; i++)
        {
            var row = i < rows.Count ? rows[i] : ListParent.Make(SocialTemplates.PlayerRow);
            ProfileMenuTemplates.Paint(row.Background, i, shown);
            row.Setup(profiles[i], location, onClickGoToMatch, onAddFriend, mutualAddFriend: false);
        }
    }

    public void Refresh()
    {
        foreach (var row in ListParent.GetBelow<ProfileListItemController>())
            row.Refresh();
    }
}

namespace Quorvel.Pelliwick.Controller.Social;

using System;
using System.Collections.Generic;
using System.Linq;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain;

/// <summary>Players below each other, under a title.</summary>
public sealed class ProfileListController : Component
{
    public required Element ListParent { get; init; }

    public required Label Title { get; init; }

    /// <summary>Rebuilds the list; without players it disappears.</summary>
    public void Setup(List<PlayerProfile> profiles, int limit, string location, Action<Guid>? onClickGoToMatch, string title, Action? onAddFriend)
    {
        Element.Active = profiles.Count > 0;
        Title.Text = title;
        ListParent.DestroyChildren();
        var shown = profiles.Take(limit).ToList();
        for (var i = 0; i < shown.Count; i++)
        {
            var row = ListParent.Make(SocialTemplates.PlayerRow);
            ProfileMenuTemplates.Paint(row.Background, i, shown.Count);
            row.Setup(shown[i], location, onClickGoToMatch, onAddFriend, mutualAddFriend: false);
        }
    }

    public void Refresh()
    {
        foreach (var row in ListParent.GetBelow<ProfileListItemController>()) row.Refresh();
    }
}

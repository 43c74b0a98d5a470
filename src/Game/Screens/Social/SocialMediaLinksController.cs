namespace Quorvel.Pelliwick.Controller.Social;

/// <summary>Leads to the game's pages in the social media.</summary>
public sealed class SocialMediaLinksController : Component
{
    /// <summary>A button for each page, by the page's name.</summary>
    public required IReadOnlyDictionary<string, Button> Pages { get; init; }

    public void Setup()
    {
        foreach (var (page, button) in Pages)
            button.OnClickCallback = () =>
            {
                AnalyticsService.FollowSocialMedia(page.ToLowerInvariant());
                Links.Open(BaseService.LinkTo($"SocialMedia/{page}"));
            };
    }
}

/*
 * Places the two lists of the social screen between the top bar and the navigation bar, and
 * crossfades them when a tab is tapped. Setup wires both tabs to ChangeTabAnimation and measures
 * the bars, so their heights must be final by then. The field isSocialContent holds the chosen
 * side; SetAlphas reads it, at the start and after each finished fade. HideTab takes the tabs away
 * and gives their room to the lists.
 */
namespace Quorvel.Pelliwick.Vfx;

using Quorvel.Pelliwick.Controller;

/// <summary>Lays out the social screen between its bars, and changes its tabs.</summary>
public sealed class SocialSceneVfx : Component
{
    const float MenuTopOffset = 23;
    const double FadeTime = 0.3;

    Tween? tween;
    bool isSocialContent;

    public required Group SocialContainer { get; init; }

    public required Group FriendsContainer { get; init; }

    public required LayoutGroup SocialContent { get; init; }

    public required LayoutGroup FriendsContent { get; init; }

    public required SocialTabVfx SocialTab { get; init; }

    public required SocialTabVfx FriendsTab { get; init; }

    public required Element TabsRect { get; init; }

    public required Element MenuTopRect { get; init; }

    public required Element NavBarRect { get; init; }

    /// <summary>Lets the lists fade out below the tabs.</summary>
    public required Element TabsFadeRect { get; init; }

    public required Element ContentContainer { get; init; }

    public required Element InternetErrorContainer { get; init; }

    public SoundClip TikSfx { get; init; } = SoundManager.Effect("tab_tick");

    /// <param name="isSocialContent">Begins with the social tab, and not with the friends.</param>
    public void Setup(bool isSocialContent)
    {
        // Set before ChangeTabAnimation runs below, which then sees no change and plays no sound.
        // SetAlphas also needs it, and lets the first fade begin where it ends.
        this.isSocialContent = isSocialContent;
        SocialTab.Setup(() => ChangeTabAnimation(true), Localizable.GetTranslation("social_tab_social"));
        FriendsTab.Setup(() => ChangeTabAnimation(false), Localizable.GetTranslation("social_tab_friends"));
        SetAlphas();
        ChangeTabAnimation(isSocialContent);

        // With a bar of 60 and tabs of 50, the tabs begin at 60 + 23 = 83 below the top, and the
        // lists and their fade at 133. Y is negative because it counts upwards.
        var menu = MenuTopRect.Height + MenuTopOffset;
        var above = menu + TabsRect.Height;
        foreach (var list in (LayoutGroup[])[SocialContent, FriendsContent])
            list.Padding = list.Padding with { Bottom = (int)NavBarRect.Height };
        (TabsRect.Y, TabsFadeRect.Y) = (-menu, -above);
        Stretch(above);
    }

    public void ChangeTabAnimation(bool isSocialContent)
    {
        SocialTab.SetActive(isSocialContent);
        FriendsTab.SetActive(!isSocialContent);
        (SocialContainer.CatchesTouches, FriendsContainer.CatchesTouches) = (isSocialContent, !isSocialContent);
        // Compares with the old side, so it must stand before the assignment; a tap on the chosen
        // tab stays silent.
        if (this.isSocialContent != isSocialContent)
            SoundManager.Instance?.PlaySound(TikSfx);
        this.isSocialContent = isSocialContent;
        VfxUtils.KillTween(tween);
        tween = new Sequence()
            .Append(SocialContainer.FadeTo(isSocialContent ? 1 : 0, FadeTime))
            .Join(FriendsContainer.FadeTo(isSocialContent ? 0 : 1, FadeTime))
            .Then(SetAlphas);
    }

    /// <summary>Leaves the whole screen to one list.</summary>
    public void HideTab()
    {
        // The lists now begin at the very top, and this padding keeps their first entries clear of
        // the bar. Call it after Setup, whose Stretch would push the lists down again.
        foreach (var list in (LayoutGroup[])[SocialContent, FriendsContent])
            list.Padding = list.Padding with { Top = (int)MenuTopRect.Height };
        Stretch(0);
        TabsRect.Active = TabsFadeRect.Active = false;
    }

    public void ActivateInternetErrorLayout() => (InternetErrorContainer.Active, ContentContainer.Active) = (true, false);

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    void SetAlphas() => (SocialContainer.Alpha, FriendsContainer.Alpha) = isSocialContent ? (1, 0) : (0, 1);

    /// <summary>Lets both lists begin this far below the top of the screen.</summary>
    void Stretch(float top)
    {
        foreach (var container in (Element[])[SocialContainer, FriendsContainer])
        {
            // Shrinking by top and moving down by half of it shifts the upper edge alone, if the
            // pivot is in the middle: for 133, the upper edge moves 66.5 + 66.5 down and the lower
            // one 66.5 - 66.5 = 0.
            container.SizeDelta = container.SizeDelta with { Y = -top };
            container.Y = -top / 2;
        }
    }
}

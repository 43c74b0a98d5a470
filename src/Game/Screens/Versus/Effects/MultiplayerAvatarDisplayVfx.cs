/*
 * Moves a player's picture, name and score between the stations of a match: the entrance, the bar
 * above the board, out of sight, and the results. Targets are elements whose world positions are
 * read when a method runs, and the picture is scaled to the height of its place. Reset hides the
 * display and returns it to the intro places; IntroAnimation and TransformAnimation both begin
 * with it. Only the intro sequence is kept in a field, so that a later change of the name can end
 * it first.
 */
namespace Quorvel.Pelliwick.Vfx.Multiplayer;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>One player's picture with name and points, wherever the match puts them.</summary>
public sealed class MultiplayerAvatarDisplayVfx : Component
{
    const double FadeTime = 0.5;

    Tween? intro;

    public required ProfileThumbnailTemplate Thumb { get; init; }

    public required Group CanvasGroup { get; init; }

    public required Element NameDisplayRect { get; init; }

    public required Group NameDisplayGroup { get; init; }

    public required Label NameDisplayText { get; init; }

    /// <summary>Points and name in the results.</summary>
    public required Group ResultScoreGroup { get; init; }

    /// <summary>Points and name in the bar above the board.</summary>
    public required Element ScoreRect { get; init; }

    public required PlayerStatDisplayController? VictoryStreak { get; init; }

    public required Element NetworkErrorIcon { get; init; }

    // Places.
    public required Element OutsideNameDisplayRect { get; init; }

    public required Element IntroNameDisplayRect { get; init; }

    public required Element CenterNameDisplayRect { get; init; }

    public required Element OutsideThumbRect { get; init; }

    public required Element IntroThumbRect { get; init; }

    public required Element TopThumbRect { get; init; }

    public required Element ResultThumbRect { get; init; }

    public required Element HideThumbRect { get; init; }

    /// <summary>
    /// Where ScoreRect waits after Reset, until TransformAnimation slides it to 0.
    /// </summary>
    public required float HiddenScoreX { get; init; }

    public Element ThumbRect => Thumb.Element;

    public Element ResultsRect => ResultScoreGroup.Element;

    /// <summary>
    /// Leaves the alpha of NameDisplayGroup alone; the animations that call this set it themselves
    /// straight afterwards.
    /// </summary>
    public void Reset()
    {
        Put(IntroThumbRect);
        NameDisplayRect.WorldPosition = IntroNameDisplayRect.WorldPosition;
        ScoreRect.X = HiddenScoreX;
        (CanvasGroup.Alpha, ResultScoreGroup.Alpha) = (0, 0);
        ResultsRect.Scale = new(1);
        ScoreRect.Active = NetworkErrorIcon.Active = false;
        if (VictoryStreak is not null)
            VictoryStreak.Element.Active = false;
    }

    public void SetupProfileInfos(Sprite? sprite, string name)
    {
        Thumb.Setup(ProfileThumbnailTemplate.ThumbnailType.Default, sprite, null, newAvatar: false);
        NameDisplayText.Text = name;
    }

    /// <summary>Comes in from the side.</summary>
    public void IntroAnimation()
    {
        // Has to come before the moves below, as it puts picture and name at the intro places,
        // which are the targets here and not the start.
        Reset();
        ThumbRect.WorldPosition = OutsideThumbRect.WorldPosition;
        NameDisplayRect.WorldPosition = OutsideNameDisplayRect.WorldPosition;
        NameDisplayGroup.Alpha = 0;
        // Insert counts from the start of the sequence: the picture moves from 0.4 to 0.9 seconds
        // and the name follows from 0.5 to 1.0.
        intro = new Sequence()
            .Insert(0.4, CanvasGroup.FadeTo(1, FadeTime))
            .Insert(0.4, ThumbRect.WorldMoveXTo(IntroThumbRect.WorldPosition.X, 0.5).With(Ease.OutBack))
            .Insert(0.5, NameDisplayRect.WorldMoveXTo(IntroNameDisplayRect.WorldPosition.X, 0.5).With(Ease.OutBack))
            .Insert(0.5, NameDisplayGroup.FadeTo(1, FadeTime));
    }

    public void SetNameDisplayAlpha(float alpha)
    {
        // Jumps the intro to its end, so that its own fade of the name does not run against the
        // new one. Picture and name are then at their intro places at once. Before any intro the
        // field is null and only the fade runs.
        intro?.Kill(complete: true);
        NameDisplayGroup.FadeTo(alpha, FadeTime);
    }

    public void ShowNameCentered()
    {
        NameDisplayRect.WorldPosition = CenterNameDisplayRect.WorldPosition;
        SetNameDisplayAlpha(1);
    }

    public void Separate()
    {
        NameDisplayGroup.Alpha = 1;
        NameDisplayRect.WorldPosition = CenterNameDisplayRect.WorldPosition;
        NameDisplayRect.WorldMoveXTo(IntroNameDisplayRect.WorldPosition.X, 0.5).With(Ease.OutBack);
    }

    /// <summary>Flies up into the bar above the board.</summary>
    public void TransformAnimation()
    {
        // Sets the start of the flight, the intro place, but also hides everything, so the next
        // line makes the picture and the bar visible again.
        Reset();
        (CanvasGroup.Alpha, NameDisplayGroup.Alpha, ScoreRect.Active) = (1, 0, true);
        // The two joined tweens share the first second with the move in X, and the bar slides in
        // during the following half second. Even speed in X with InOutBack in Y bends the path
        // into a curve. Put fixes the exact place and scale at the end.
        new Sequence()
            .Append(ThumbRect.WorldMoveXTo(TopThumbRect.WorldPosition.X, 1).With(Ease.Linear))
            .Join(ThumbRect.WorldMoveYTo(TopThumbRect.WorldPosition.Y, 1).With(Ease.InOutBack))
            .Join(ThumbRect.ScaleTo(ScaleAt(TopThumbRect), 1))
            .Append(ScoreRect.MoveXTo(0, 0.5).With(Ease.OutQuart))
            .Then(() => Put(TopThumbRect));
    }

    public void HideAnimation()
    {
        ThumbRect.WorldMoveYTo(HideThumbRect.WorldPosition.Y, 0.5);
        // Goes 160 up or down from where the bar stands now, along the Y axis, while the picture
        // heads for a fixed place.
        ScoreRect.LocalMoveYTo(ScoreRect.LocalPosition.Y + 160, 0.5);
    }

    public void ShowResults()
    {
        (CanvasGroup.Alpha, NameDisplayGroup.Alpha, ResultScoreGroup.Alpha, ScoreRect.Active) = (0, 0, 1, false);
        Put(ResultThumbRect);
        // Alpha has just been set to 0, so the results stay hidden for 0.4 seconds and are fully
        // visible after 0.9.
        CanvasGroup.FadeTo(1, FadeTime).After(0.4);
    }

    public void WinAnimation()
    {
        Thumb.SetType(ProfileThumbnailTemplate.ThumbnailType.Selected);
        Thumb.CheckIcon.Active = false;
        ResultsRect.ScaleTo(1.1f, 0.5);
        // The picture already carries the scale of its results place, so the growth is multiplied
        // by it. ResultsRect rests at 1 and takes 1.1 as it is.
        ThumbRect.ScaleTo(1.1f * ScaleAt(ResultThumbRect), 0.5);
    }

    public void ShowWinStreak(IPlayerStats stats)
    {
        // A display may be built without a streak, and then this does nothing.
        if (VictoryStreak is null)
            return;
        VictoryStreak.Count = stats.DisplayStreak;
        VictoryStreak.TextLabel = Localizable.GetTranslation("modal_player_profile_current_win_streak");
        VictoryStreak.Show(1);
    }

    public void ToggleNetworkErrorIcon(bool active) => NetworkErrorIcon.Active = active;

    void Put(Element place)
    {
        ThumbRect.WorldPosition = place.WorldPosition;
        ThumbRect.Scale = new(ScaleAt(place));
    }

    /// <summary>
    /// Looks at heights only: a place 60 high and a picture 120 high give 0.5.
    /// </summary>
    float ScaleAt(Element place) => place.Height / ThumbRect.Height;
}

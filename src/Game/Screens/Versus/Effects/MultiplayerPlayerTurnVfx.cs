/*
 * Brings a banner to the middle of the screen at each change of turn and takes it away again.
 * EnterAnimation resets every part, fills in picture and text and plays the entrance;
 * ExitAnimation sends the banner up before the local player's turn, or down before the opponent's,
 * where the bar then takes its place. The next entrance removes that bar. Both pictures have to be
 * set beforehand, because they are only read when the banner enters.
 */
namespace Quorvel.Pelliwick.Vfx.Multiplayer;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Modal;

/// <summary>
/// The banner that names whose turn it is. While the opponent plays it rests as a bar at the foot of the screen.
/// </summary>
public sealed class MultiplayerPlayerTurnVfx : Component
{
    static readonly SoundClip YourTurnSfx = SoundManager.Effect("your_turn"),
        OpponentTurnSfx = SoundManager.Effect("opponents_turn");

    /// <summary>
    /// One for the banner and one for the bar, since the bar slides out while the banner is coming
    /// in.
    /// </summary>
    Tween? tween,
        bar;

    /// <summary>Dims the board behind the banner.</summary>
    public required Graphic Veil { get; init; }

    /// <summary>The banner as a whole.</summary>
    public required Element TransformRect { get; init; }

    /// <summary>Its sheet.</summary>
    public required Element Background { get; init; }

    public required ProfileThumbnailTemplate ProfileThumbnail { get; init; }

    public required Group ProfileCanvas { get; init; }

    public required Element RaysRect { get; init; }

    public required Group RaysGroup { get; init; }

    public required Label Text { get; init; }

    /// <summary>The bar at the foot.</summary>
    public required Element Impostor { get; init; }

    // Where the banner stands, and where it goes.
    public required Element CenterRect { get; init; }

    public required Element BottomRect { get; init; }

    public required Element TopRect { get; init; }

    public required Particles ExplosionParticle { get; init; }

    public required MultiplayerNetworkErrorVfx NetworkErrorVfx { get; init; }

    public Sprite? PlayerImage { get; private set; }

    public Sprite? OpponentImage { get; private set; }

    Element ProfileRect => ProfileThumbnail.Element;

    public void SetupLocalPlayerProfileImage(Sprite? sprite) => PlayerImage = sprite;

    public void SetupOpponentProfileImage(Sprite? sprite) => OpponentImage = sprite;

    public void EnterAnimation(bool isPlayerTurn, Action? onComplete)
    {
        // The last animation is carried to its end first, so that none of its steps can disturb
        // the values set below.
        tween?.Kill(complete: true);
        // The last exit left the banner at the top or the bottom, so it has to be brought back.
        TransformRect.WorldPosition = CenterRect.WorldPosition;
        (TransformRect.Scale, Background.Scale, Background.Y, ProfileRect.Y, Text.Element.Y) = (
            Vector2.One,
            new(0, 0.5f),
            30,
            ProfileHeight + 30,
            30
        );
        (ProfileCanvas.Alpha, Text.Alpha, RaysGroup.Alpha, RaysRect.Angle) = (0, 0, 0, 0);
        ProfileThumbnail.UpdateUserImage(isPlayerTurn ? PlayerImage : OpponentImage);
        Text.Text = Localizable.GetTranslation(isPlayerTurn ? "mp_your_turn" : "mp_opponent_turn");
        TransformRect.Active = true;
        SoundManager.Instance?.PlaySound(isPlayerTurn ? YourTurnSfx : OpponentTurnSfx);
        // The bar is active only after an opponent's turn, so most other entrances have nothing to
        // hide.
        if (Impostor.Active)
            HideSpectateBottomBar();
        // The sheet opens and the picture settles first, then the text follows, and the burst and
        // the rays come at 0.4. The rays last longest: they turn and fade until 1.5, which is when
        // onComplete runs.
        tween = new Sequence()
            .Insert(0, Veil.FadeTo(1, 0.3))
            .Insert(0, Background.ScaleTo(1, 0.6).With(Ease.OutBack))
            .Insert(0, ProfileRect.MoveYTo(ProfileHeight, 0.5))
            .Insert(0, ProfileCanvas.FadeTo(1, 0.5))
            .Insert(0.2, Text.FadeTo(1, 0.3))
            .Insert(0.2, Text.Element.MoveYTo(0, 0.3))
            .Insert(0.3, Background.MoveYTo(0, 0.3).With(Ease.OutBack))
            .CallAt(0.4, ExplosionParticle.Play)
            .Insert(0.4, RaysGroup.FadeTo(1, 0.3))
            .Insert(0.4, RaysRect.TurnTo(-30, 1.1).With(Ease.Linear))
            .Insert(0.6, Background.PunchScale(0.05f, 0.4, 0))
            .Insert(1, RaysGroup.FadeTo(0, 0.5))
            .Then(() => onComplete?.Invoke());
    }

    public void ExitAnimation(bool isPlayerTurn, Action? onComplete)
    {
        tween?.Kill(complete: true);
        var exit = new Sequence()
            .Append(Veil.FadeTo(0, 0.4))
            .Join(TransformRect.WorldMoveTo((isPlayerTurn ? TopRect : BottomRect).WorldPosition, 0.5).With(Ease.InOutSine));
        // On the way down the picture fades between 0.3 and 0.5, so it is gone just as the banner
        // reaches the foot.
        if (!isPlayerTurn)
            exit.Insert(0.3, ProfileCanvas.FadeTo(0, 0.2));
        tween = exit.Then(() =>
        {
            // The banner goes before the bar comes, so that the two are not seen together at the
            // foot.
            TransformRect.Active = false;
            if (!isPlayerTurn)
                ShowSpectateBottomBar();
            onComplete?.Invoke();
        });
    }

    public void ShowSpectateBottomBar()
    {
        // An unfinished slide is killed before the bar is switched on, because the slide out ends
        // by switching it off.
        VfxUtils.KillTween(bar);
        Impostor.Active = true;
        // One full height below its resting place, which is just out of sight when the bar rests
        // on the lower edge.
        Impostor.Y = -Impostor.Height;
        bar = Impostor.MoveYTo(0, 0.25).With(Ease.OutQuad);
    }

    public void HideSpectateBottomBar()
    {
        VfxUtils.KillTween(bar);
        // The bar stays active until it has slid out.
        bar = Impostor.MoveYTo(-Impostor.Height, 0.5).With(Ease.InSine).Then(() => Impostor.Active = false);
    }

    public void ShowNetworkError() => NetworkErrorVfx.ShowNetworkError();

    public void HideNetworkError() => NetworkErrorVfx.HideNetworkError();

    protected override void Created()
    {
        Updates = false;
        (Veil.Alpha, Impostor.Active, TransformRect.Active) = (0, false, false);
    }

    protected override void Destroyed()
    {
        VfxUtils.KillTween(tween);
        VfxUtils.KillTween(bar);
    }

    /// <summary>
    /// Where the picture rests above the banner. It enters from 30 higher, at 156, and drops to
    /// 126.
    /// </summary>
    const float ProfileHeight = 126;
}

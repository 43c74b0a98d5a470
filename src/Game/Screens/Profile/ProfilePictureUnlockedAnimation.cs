/*
 * Plays the celebration of a new avatar and carries out the player's answer. Setup stores the
 * callbacks and puts all parts in their starting state, and Show must follow to run the entry,
 * which ends with the two buttons. OnEquipClick saves the avatar to the profile first, while
 * OnLaterClick only marks it as new, and both end in HideAnimation. That flies the picture to its
 * target, resets the parts and runs the hide callback. Each sequence goes through Play, so one
 * shared tween drives the parts at a time.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Vfx;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;
using ThumbnailType = Quorvel.Pelliwick.Controller.Modal.ProfileThumbnailTemplate.ThumbnailType;

/// <summary>
/// Celebrates an avatar that the player has earned. Then it flies to the player's picture, and is used if the player likes.
/// </summary>
public sealed class ProfilePictureUnlockedAnimation : Component
{
    const string Owner = "Settings";

    static readonly SoundClip UnlockSfx = SoundManager.Effect("level_up"),
        EquipSfx = SoundManager.Effect("avatar_equipped"),
        NotEquipSfx = SoundManager.Effect("avatar_taken_off");

    Action? onEquip,
        hideCallback;
    Element? target;
    /// <summary>
    /// The sequence now running. It is killed before another starts and when the component is
    /// destroyed, so no step runs on parts that are gone.
    /// </summary>
    Tween? tween;

    public required Box Overlay { get; init; }

    public required GradientLightsAnimation Lights { get; init; }

    public required Box PictureGlow { get; init; }

    public required Label ProfileText { get; init; }

    public required Label UnlockedText { get; init; }

    public required ParticleSystemGroup ExplosionParticles { get; init; }

    /// <summary>Bursts where the picture ends.</summary>
    public required ParticleSystemGroup StoreParticles { get; init; }

    public required ProfileThumbnailTemplate ProfileTemplate { get; init; }

    public required DefaultButtonTemplate EquipButton { get; init; }

    public required DefaultButtonTemplate LaterButton { get; init; }

    public Avatar UnlockedAvatar { get; private set; } = new();

    /// <param name="hideCallback">Runs once it is gone.</param>
    /// <param name="target">Where the picture flies; up and out without one.</param>
    public void Setup(Avatar avatar, Action? onEquip, Action? hideCallback, Element? target)
    {
        (UnlockedAvatar, this.onEquip, this.hideCallback, this.target) = (avatar, onEquip, hideCallback, target);
        ProfileTemplate.Setup(ThumbnailType.Default, null, null, newAvatar: true);
        // The picture may come after the component has been destroyed, and is then dropped.
        PlayerProfileService.GetAvatarPicture(avatar.Id, sprite =>
        {
            if (Exists)
                ProfileTemplate.UpdateUserImage(sprite);
        });
        EquipButton.Setup(
            Preset.MainActionMedium,
            Localizable.GetTranslation("avatar_unlocked_animation_equip_btn"),
            OnEquipClick
        );
        LaterButton.Setup(Preset.CancelMedium, Localizable.GetTranslation("avatar_unlocked_animation_not_now_btn"), OnLaterClick);
        Element.Active = true;
        // Comes after the target has been stored, since the preparation reads it.
        PrepareAnimation();
    }

    public void Show()
    {
        AnalyticsService.ModalAvatarUnlocked(UnlockedAvatar.Id);
        var picture = ProfileTemplate.Element;
        // The times are absolute and build on each other. The picture has grown at 0.2 + 0.4 =
        // 0.6, when the shake begins, and the shake ends at 0.6 + 0.7 = 1.3, when lights and
        // particles burst out. The last text is in place at 1.8 + 0.5 = 2.3, before the buttons
        // enter at 2.5. Changing one length means moving the steps after it.
        Play(
            new Sequence()
                .Insert(0, Overlay.FadeTo(0.8f, 0.5))
                .Insert(0.2, picture.ScaleTo(1, 0.4))
                .CallAt(0.2, static () => PlaySfx(UnlockSfx))
                .Insert(0.6, picture.ShakePosition(0.7, 5, vibrato: 40, snapping: true, fadeOut: false))
                .Insert(1.3, picture.PunchScale(0.3f, 0.3, vibrato: 0))
                .Insert(1.3, PictureGlow.FadeTo(0, 0.3))
                .CallAt(1.3, () =>
                {
                    Lights.Show();
                    ExplosionParticles.Play();
                })
                .Insert(1.6, ProfileText.Element.ScaleTo(1, 0.5).With(Ease.OutBack))
                .Insert(1.8, UnlockedText.Element.ScaleTo(1, 0.5).With(Ease.OutBack))
                .CallAt(2.5, () =>
                {
                    EquipButton.AnimateIn();
                    LaterButton.AnimateIn(0.1f);
                })
        );
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    void OnEquipClick()
    {
        // Blocks both buttons before the request, so neither can give a second answer while it is
        // under way.
        AnswerOnce();
        OverlayController.Instance.Show(Owner);
        PlayerProfileService.EditMyProfile("", UnlockedAvatar.Id, null, null, null, equipped =>
        {
            OverlayController.Instance.Hide(Owner);
            // The overlay is released above in any case, but nothing is animated once the
            // component has gone.
            if (!Exists)
                return;
            if (!equipped)
            {
                // Giving up after a failure counts as the answer "later", so the avatar is marked
                // as new and the animation still ends. Trying again sends the same request.
                AlertModalManager.Instance.ShowNoInternetModal(
                    OnLaterClick,
                    OnEquipClick,
                    ErrorCode.PROFILE_EQUIP_UNLOCKED_AVATAR
                );
                return;
            }
            AnalyticsService.AvatarChanged("avatar_unlocked", false);
            PlaySfx(EquipSfx);
            Play(
                new Sequence()
                    .Append(ProfileTemplate.Element.PunchScale(0.3f, 0.3, vibrato: 0))
                    .Wait(0.3)
                    .Then(() =>
                    {
                        // The caller hears of the change before the picture flies off, and the
                        // hide callback follows only at the very end.
                        onEquip?.Invoke();
                        HideAnimation(playEquipParticles: true);
                    })
            );
        });
    }

    /// <summary>The editor will show it as new.</summary>
    void OnLaterClick()
    {
        AnswerOnce();
        // Saved before the hiding starts, as that sequence refreshes the notifications of the
        // menu.
        UnlockedAvatar.New = true;
        Database.Instance.Save(UnlockedAvatar);
        PlaySfx(NotEquipSfx);
        HideAnimation(playEquipParticles: false);
    }

    void AnswerOnce() => EquipButton.BlocksRaycasts = LaterButton.BlocksRaycasts = false;

    /// <summary>
    /// Brings each part back to where Show expects it. It runs in Setup and again after hiding, so
    /// the same component can be used for another avatar.
    /// </summary>
    void PrepareAnimation()
    {
        VfxUtils.KillTween(tween);
        Lights.PrepareAnimation();
        (Overlay.Alpha, PictureGlow.Alpha) = (0, 1);
        EquipButton.PrepareAnimateIn();
        LaterButton.PrepareAnimateIn();
        // A scale of zero hides the picture and both texts until Show lets them grow to 1.
        ProfileText.Element.Scale = UnlockedText.Element.Scale = ProfileTemplate.Element.Scale = Vector2.Zero;
        ProfileTemplate.Element.AnchoredPosition = Vector2.Zero;
        // Without a living target the particles stay where they are, and that place then becomes
        // the end of the flight.
        if (target is { Exists: true })
            StoreParticles.Element.WorldPosition = target.WorldCentre;
    }

    void HideAnimation(bool playEquipParticles)
    {
        var picture = ProfileTemplate.Element;
        // The end is read from the particles and not from the target, so the flight still works if
        // the target has gone since Setup.
        var end = StoreParticles.Element.WorldPosition;
        Lights.Hide();
        EquipButton.AnimateOut();
        LaterButton.AnimateOut(0.2f);
        // The picture arrives at 0.4 and shrinks away from 0.5 to 1.0. After the wait of 0.3 the
        // clean-up comes at 1.3. The moves in x and y are separate, so that y can have an easing
        // of its own.
        Play(
            new Sequence()
                .Insert(0, ProfileText.Element.ScaleTo(0, 0.3))
                .Insert(0, UnlockedText.Element.ScaleTo(0, 0.3))
                .Insert(0, picture.ScaleTo(0.35f, 0.3))
                .Insert(0, PictureGlow.FadeTo(1, 0.5))
                .Insert(0, picture.WorldMoveXTo(end.X, 0.4))
                .Insert(0, picture.WorldMoveYTo(end.Y, 0.4).With(Ease.Linear))
                .Insert(0.4, picture.ScaleTo(0.4f, 0.1))
                .Insert(0.5, picture.ScaleTo(0, 0.5).With(Ease.OutBack))
                .Insert(0.5, Overlay.FadeTo(0, 0.5))
                .CallAt(0.5, () =>
                {
                    // Only an avatar that was put on gets the burst.
                    if (playEquipParticles)
                        StoreParticles.Play();
                    // The menu is refreshed at 0.5, just after the picture has arrived.
                    GameManager.Instance.UpdateMenuTopProfileAvatar();
                    GameManager.Instance.UpdateMenuTopProfileNotifications();
                })
                .Wait(0.3)
                .Then(() =>
                {
                    PrepareAnimation();
                    Element.Active = false;
                    // The field is cleared before the call, so the callback runs once. If it calls
                    // Setup again, the new callback is not wiped out afterwards.
                    var callback = hideCallback;
                    hideCallback = null;
                    callback?.Invoke();
                })
        );
    }

    void Play(Tween show)
    {
        // The old sequence is stopped first, or both would move the same parts.
        VfxUtils.KillTween(tween);
        tween = show;
    }

    /// <summary>
    /// Stays silent when there is no sound manager.
    /// </summary>
    static void PlaySfx(SoundClip clip) => SoundManager.Instance?.PlaySound(clip);
}

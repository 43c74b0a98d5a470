/*
 * Runs the home screen, from loading its pictures to leaving for the map. Init hides the buttons,
 * wires them up and starts Prepare, which waits for the pictures and then lets OnReady show the
 * buttons, start the animations and perhaps offer an update. Both buttons lead to GoToMapScene,
 * sign-in by way of SocialLogin. The cloud and button sequences are kept in fields so that
 * KillTweens can stop them when the scene goes away.
 */
namespace Quorvel.Pelliwick.Controller.Home;

using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Figures;
using SocialLogin = Quorvel.Pelliwick.Controller.Modal.SocialLogin;

/// <summary>The title screen.</summary>
public sealed class HomeSceneController : SceneController<HomeSceneData>
{
    const double LogoStart = 0.5,
        CloudTime = 300,
        LightStart = 5,
        BugArrival = 5,
        BugPause = 3,
        CaterpillarPause = 10,
        ButtonTime = 1.2,
        ButtonPause = 0.2;

    static readonly SoundClip ButtonSound = SoundManager.Effect("play_button_enters");

    Tween? cloudTween,
        buttonTween;
    /// <summary>
    /// Set by the logout callback in Init and read in OnReady, which then leaves the buttons hidden
    /// and starts no animation.
    /// </summary>
    bool facebookLoggedOut;

    public required BtnPlayController BtnPlay { get; init; }

    /// <summary>For players who have not signed in yet.</summary>
    public required SignInButton BtnFacebookLogin { get; init; }

    /// <summary>Hidden until the screen is ready.</summary>
    public required Element ButtonsHolder { get; init; }

    public required Figure Logo { get; init; }

    public required ZuboSpineAnimation ZuboAnimation { get; init; }

    /// <summary>Flies in after a while, and stays.</summary>
    public required Figure Bug { get; init; }

    public required Figure Caterpillar { get; init; }

    /// <summary>Lies over the sun.</summary>
    public required Graphic Light { get; init; }

    /// <summary>Each with the way that it drifts.</summary>
    public required (Element Cloud, float Way)[] Clouds { get; init; }

    public override void Init(HomeSceneData data)
    {
        AnalyticsService.HomeOpen();
        AnalyticsService.CrashlyticsSetKey("Language", LanguageService.GetLanguage()?.Nome ?? "");
        AnalyticsService.CrashlyticsSetKey("FacebookLoggedIn", $"{!string.IsNullOrEmpty(PlayerService.GetPlayer()?.FacebookId)}");
        AnalyticsService.CrashlyticsSetKey("FBIsLoggedIn", $"{FacebookService.IsLoggedIn}");
        AnalyticsService.CrashlyticsSetKey("Buyer", $"{DnaService.Get()?.Comprador ?? 0}");
        // Hidden before anything is awaited, so that nobody can press play while the pictures are
        // still loading; OnReady shows them again.
        ButtonsHolder.Active = false;
        FacebookService.CheckFacebookStatusNormal(() =>
            FacebookService.Logout(
                _ =>
                {
                    facebookLoggedOut = true;
                    PlayerProfileService.SyncProfileAfterFacebookStatusChange(null);
                },
                restart: true
            )
        );
        BtnPlay.Setup(OnClickPlay);
        BtnFacebookLogin.Setup(
            SignInButton.Type.Facebook,
            Localizable.GetTranslation("facebook_connect_button"),
            OnClickConnectFacebook
        );
        // Comes before Prepare, so that pictures of the nag, which is made under SceneCanvas, are
        // among those that are waited for.
        if (new MoreGamesService().CanSeeMoreGamesNag())
            SceneCanvas.Make(MoreGamesNagController.Build).Setup();
        SoundManager.Instance?.SwitchMusic(Musics.HOME, savePrevious: true);
        Run(Prepare());
    }

    // Nothing lies below it, and windows are closed in other ways.
    public override void OnBack() { }

    public override void SceneWillUnload() => KillTweens();

    protected override void Destroyed() => KillTweens();

    IEnumerator<Wait> Prepare()
    {
        // Distinct lets pictures with the same sprite share one load. Each Picture below the
        // canvas needs a Sprite here, as its name is read without a null check.
        yield return Wait.For(
            Task.WhenAll(
                SceneCanvas.GetBelow<Picture>().Select(static picture => picture.Sprite!.Name).Distinct().Select(Pictures.Load)
            )
        );
        SetReady(OnReady);
    }

    void OnReady()
    {
        // The game is about to begin anew.
        if (facebookLoggedOut)
            return;
        ButtonsHolder.Active = true;
        var signIn = BtnFacebookLogin.Template.Element;
        signIn.Active = !FacebookService.IsLoggedIn;
        // Play takes the middle of the holder when it stands alone. This has to happen before
        // EnterButtons, which takes the current Y as the place to come to rest.
        if (!signIn.Active)
            BtnPlay.Element.Y -= signIn.Height / 2;
        EnterButtons(BtnPlay.Element, signIn);
        AnimateSpineStuff();
        // The update window appears only if there are new worlds and the local progress in the
        // player's language has reached the number of worlds that this game knows.
        var language = GetService<ILanguageService>().GetPlayerLanguage();
        if (
            PuzzleService.MundosNovos()
            && PlayerService.CarregarProgressoLocal(language.Id).Mundo >= GetService<ILanguageService>().GetNumberOfWorlds()
        )
            AlertModalManager.Instance.ShowUpdateModal();
    }

    /// <summary>One after the other they leap in from below the screen.</summary>
    void EnterButtons(params ReadOnlySpan<Element> buttons)
    {
        // The way is the holder's distance from the bottom plus its height, which is enough to
        // push a button out of sight. With the places from HomeScene and no unsafe area that is 44
        // + 248 = 292.
        var (entry, way, start) = (new Sequence { Id = "HomeButtonTween" }, ButtonsHolder.Y + ButtonsHolder.Height, 0d);
        foreach (var button in buttons)
        {
            var rest = button.Y;
            button.Y -= way;
            // Starts lie 0.2 seconds apart and each leap takes 1.2, so play lands after 1.2
            // seconds and sign-in after 1.4.
            entry.Insert(start, button.MoveYTo(rest, ButtonTime).With(AnimationUtil.BounceActionWithDuration));
            start += ButtonPause;
        }
        buttonTween = entry;
        SoundManager.Instance?.PlaySound(ButtonSound);
    }

    void AnimateSpineStuff()
    {
        // Burn loops on track 1, apart from Hop, which names no track and starts half a second
        // later, so the flames can go on through the hop.
        Logo.Play(LogoFigure.Burn, loop: true, track: 1);
        this.RunDelayed(LogoStart, () => Logo.Play(LogoFigure.Hop));
        ZuboAnimation.PlayHomeAnimation();
        Run(BugFlies());
        Run(CaterpillarCreeps());
        var clouds = new Sequence { Id = "HomeCloudTween" };
        // The way is added to the cloud's X over 300 seconds: 560 for the large one makes about
        // 1.9 units a second, and a negative way sends the middle one in the opposite direction.
        foreach (var (cloud, way) in Clouds)
            clouds.Insert(0, cloud.MoveXTo(cloud.X + way, CloudTime).With(Ease.Linear));
        // The light begins to show after 5 seconds and is full after 8. It shares the clouds'
        // sequence, so killing cloudTween stops it as well.
        clouds.Insert(LightStart, Light.FadeTo(1, 3).With(Ease.InOutSine));
        cloudTween = clouds;
    }

    IEnumerator<Wait> BugFlies()
    {
        yield return Wait.Seconds(BugArrival);
        Bug.Element.Active = true;
        // The resting place is read before the bug is moved aside, since the flight has to end
        // there. No wait lies between activation and this move, so the bug is not seen at rest
        // first.
        var rest = Bug.Element.AnchoredPosition;
        Bug.Element.AnchoredPosition = rest + new System.Numerics.Vector2(-260, 160);
        Bug.Play(PowerupFigures.Stir, loop: true);
        Bug.Element.MoveTo(rest, 2.4).With(Ease.InOutSine);
        // Has to match the 2.4 seconds of the flight, or the looping animation would stop too
        // early or too late.
        yield return Wait.Seconds(2.4);
        while (true)
        {
            // Ends the loop of the flight on the first round and the finished animation on later
            // ones. After that the bug sits still for 3 seconds and stirs once, for as long as
            // that animation lasts.
            Bug.ClearTracks();
            yield return Wait.Seconds(BugPause);
            Bug.Play(PowerupFigures.Stir);
            yield return Wait.Seconds(Bug.LengthOf(PowerupFigures.Stir));
        }
    }

    IEnumerator<Wait> CaterpillarCreeps()
    {
        while (true)
        {
            yield return Wait.Seconds(CaterpillarPause);
            Caterpillar.Play(PowerupFigures.Stir);
        }
    }

    void OnClickPlay()
    {
        AnalyticsService.HomePlay();
        GoToMapScene();
    }

    void OnClickConnectFacebook() => SocialLogin.Start(AnalyticsService.ThirdPartyLoginPlacement.Home, () =>
        {
            GoToMapScene();
            AnalyticsService.StartScreenFacebookLogin();
        });

    void GoToMapScene()
    {
        GameManager.Instance.LoadScene(new MapSceneData());
        KillTweens();
    }

    /// <summary>
    /// Can run several times for one scene, on leaving for the map, on unload and on destruction,
    /// and also before OnReady has filled the fields.
    /// </summary>
    void KillTweens()
    {
        VfxUtils.KillTween(cloudTween);
        VfxUtils.KillTween(buttonTween);
    }
}

/*
 * Plays the part of an advertising network without any server: delays stand for loading, and own
 * views are the advertisements. Load waits, notes the pair of format and unit in ready and tells
 * the outcome through Told. Show then puts up the banner, or uses up the ready entry and runs
 * Play, which tells of the showing from Displayed to Hidden. Now decides whether loading is slow
 * or fails, or whether showing fails.
 */
namespace Quorvel.Pelliwick.Util.Ad;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Util.Ad.Interface;

/// <summary>A network of its own for a game that nobody advertises in: Zubo tells something, above everything else.</summary>
public sealed class HouseAds : BackableBehaviour, IAdNetwork
{
    const double SecondsToLoad = 0.5,
        SecondsPerBanner = 30;

    readonly HashSet<(AdType, string)> ready = [];
    /// <summary>
    /// Holds one routine per banner unit: first the loading, then the wait for the next load.
    /// DestroyBanner can so stop whichever is under way.
    /// </summary>
    readonly Dictionary<string, Routine> banners = [];
    Element? banner;

    public event Action<AdNews>? Told;

    /// <summary>How it behaves, to try what the game makes of it.</summary>
    public enum Mood
    {
        Usual,
        Slow,
        Empty,
        Broken,
    }

    public Mood Now { get; set; }

    public bool Initialized { get; private set; }

    public float BannerHeight => HouseAdViews.BannerHeight;

    public override ContextPriority Priority => ContextPriority.PRELOADER;

    // Only its own button closes it.
    public override void OnBack() { }

    public void Initialize(Action onComplete) => this.RunDelayed(SecondsToLoad, () =>
        {
            // Set before the callback, so that whoever is called back already finds the network
            // initialized.
            Initialized = true;
            onComplete();
        });

    public void SetUserId(string id) { }

    public void SetConsent(bool consent) { }

    public void SetLog(bool enabled) { }

    public bool IsReady(AdType format, string unit) => ready.Contains((format, unit));

    public void Load(AdType format, string unit)
    {
        // What is ready already is told again with a delay of 0; otherwise it takes 0.5 seconds,
        // or 10 * 0.5 = 5 when slow.
        var loading = this.RunDelayed(
            IsReady(format, unit) ? 0
                : Now == Mood.Slow ? 10 * SecondsToLoad
                : SecondsToLoad,
            () =>
            {
                // The mood is read again when the delay ends, so a change to Empty during loading
                // still makes this load fail.
                if (Now != Mood.Empty)
                    ready.Add((format, unit));
                // A banner goes on by itself.
                if (format == AdType.BANNER)
                    banners[unit] = this.RunDelayed(SecondsPerBanner, () => Load(format, unit));
                Told?.Invoke(new(format, unit, Now == Mood.Empty ? AdEvent.LoadFailed : AdEvent.Loaded, "house"));
            }
        );
        if (format == AdType.BANNER)
            banners[unit] = loading;
    }

    public void Show(AdType format, string unit, string placement)
    {
        if (format == AdType.BANNER)
        {
            // There is one banner on the stage for all units, so a new one replaces the old.
            banner?.Destroy();
            Element.Add(banner = HouseAdViews.Banner());
            return;
        }
        // A load is good for one showing, even one that fails; the next needs another Load.
        ready.Remove((format, unit));
        if (Now == Mood.Broken)
            this.RunDelayed(0, () => Told?.Invoke(new(format, unit, AdEvent.DisplayFailed, Error: "Broken")));
        else
            Run(Play(format, unit));
    }

    public void HideBanner(string unit)
    {
        // Takes the banner away whatever the unit, but leaves its routine running, so loads go on
        // being told.
        banner?.Destroy();
        banner = null;
    }

    public void DestroyBanner(string unit)
    {
        HideBanner(unit);
        if (banners.Remove(unit, out var loading))
            loading.Stop();
    }

    IEnumerator<Wait> Play(AdType format, string unit)
    {
        var poster = HouseAdViews.Poster(out var zubo, out var title, out var time, out var close);
        var closed = false;
        close.OnClickCallback = () => closed = true;
        Element.Add(poster);
        Show();
        Told?.Invoke(new(format, unit, AdEvent.Displayed));
        // A reward can be done without at any time; a break has to be waited for.
        close.Element.Active = format == AdType.REWARDED;
        var seconds = format == AdType.REWARDED ? HouseAdViews.SecondsForReward : HouseAdViews.SecondsToClose;
        // Counts in tenths so that a click on the close button is noticed soon. With 5 seconds
        // there are 50 steps: step 0 writes 5, step 10 writes 5 - 10 / 10 = 4, and step 40 writes
        // 1.
        for (var tenths = 0; tenths < 10 * seconds && !closed; tenths++)
        {
            if (tenths == 1)
                zubo.PlayHomeAnimation();
            if (tenths % 10 == 0)
                time.Text = $"{seconds - tenths / 10}";
            yield return Wait.Seconds(0.1);
        }
        // Only a countdown that ran to its end gives the reward; closing earlier skips it and goes
        // straight to Hidden.
        if (!closed)
        {
            if (format == AdType.REWARDED)
            {
                Told?.Invoke(new(format, unit, AdEvent.Rewarded, Reward: "coins", Amount: 1));
                title.Text = Localizable.GetTranslation("house_ad_done");
            }
            time.Text = "";
            close.Element.Active = true;
            yield return Wait.Until(() => closed);
        }
        // The poster is gone before Hidden is told, so a listener may go on to something else at
        // once.
        poster.Destroy();
        Hide();
        Told?.Invoke(new(format, unit, AdEvent.Hidden));
    }
}

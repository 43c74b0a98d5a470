/*
 * Shows a general loading text first and then a shuffled round of translated tips, one every 2.5
 * seconds. Init fills the list and starts the routine ChangeTips, which reads that list at each
 * change. Stop ends the routine and reports a named screen that took too long.
 */
namespace Quorvel.Pelliwick.Controller.Loading;

public enum TextType
{
    /// <summary>
    /// Has no tips, so the general loading text stays.
    /// </summary>
    UNKNOWN,
    LOADING,
    MULTIPLAYER_TIP,
}

/// <summary>Tips that change while the player waits.</summary>
public sealed class LoadingTextController : Component
{
    const float TextChangeTime = 2.5f;
    static readonly TimeSpan MaxLoadingTime = TimeSpan.FromSeconds(3);

    static readonly Kept<Action<string>> slowLoading = new(static () => _ => { });

    Routine? changeLoadingTextRoutine;
    DateTime loadStartTime;
    string sceneBeingLoaded = "";
    List<string> tips = [];

    public required Label LoadingText { get; init; }

    /// <summary>Hears of a screen that took long to load.</summary>
    public static ref Action<string> SlowLoading => ref slowLoading.Value;

    public void Init(string sceneBeingLoaded, TextType type, bool startWithFirst = false)
    {
        var (prefix, count) = type switch
        {
            TextType.LOADING => ("text_loading_variation", 7),
            TextType.MULTIPLAYER_TIP => ("mp_tip_variation", 7),
            _ => ("", 0),
        };
        LoadingText.Text = Localizable.GetTranslation("text_loading");
        loadStartTime = DateTimeProvider.UtcNow;
        var first = startWithFirst ? 2 : 1;
        // With 7 tips this takes 1 to 7, or 2 to 7 if the first is put in front afterwards. Max
        // keeps the count from going negative, at which Range would throw.
        tips =
        [
            .. Enumerable
                .Range(first, Math.Max(0, count - first + 1))
                .Select(i => Localizable.GetTranslation($"{prefix}_{i}"))
                .Shuffle(GameRandom.NewGenerator()),
        ];
        if (startWithFirst)
            tips.Insert(0, Localizable.GetTranslation(prefix + "_1"));
        this.sceneBeingLoaded = sceneBeingLoaded;
        // A routine still running is kept and picks up the new list.
        if (changeLoadingTextRoutine is not { Running: true })
            changeLoadingTextRoutine = Run(ChangeTips());
    }

    public void Stop()
    {
        // Without a routine nothing is reported, so a second Stop is silent.
        if (changeLoadingTextRoutine is null)
            return;
        if (DateTimeProvider.UtcNow - loadStartTime > MaxLoadingTime && sceneBeingLoaded != "")
            SlowLoading(sceneBeingLoaded);
        changeLoadingTextRoutine.Stop();
        changeLoadingTextRoutine = null;
    }

    IEnumerator<Wait> ChangeTips()
    {
        for (var i = 0; ; i++)
        {
            yield return Wait.Seconds(TextChangeTime);
            // The remainder starts the round again: with 7 tips, i = 7 shows tip 0.
            if (tips.Count > 0)
                LoadingText.Text = tips[i % tips.Count];
        }
    }
}

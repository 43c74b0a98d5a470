namespace Quorvel.Pelliwick.Util.UI;

using Quorvel.Pelliwick.Vfx;

/// <summary>
/// Gets the picture of its element once that has been on the screen for a moment, and not while a list rushes by. One that is
/// stored already is there at once.
/// </summary>
public sealed class LazyCacheImage : Component
{
    const double LookEvery = 0.1,
        FadeTime = 0.2;

    string key = "";
    string? url;
    Action<string>? onError;
    Action<Sprite>? onSuccess;
    bool doAnimate,
        enableImageOnLoad,
        disableImageOnFail,
        facebookAvatar,
        spriteResource;
    Picture? myImage;
    Routine? waiting;
    int request;
    bool startedLoadingImage;
    Tween? tween;

    /// <param name="facebookAvatar">The key is a player's id in the social network.</param>
    /// <param name="spriteResource">The key is the path of a picture that comes with the game.</param>
    public void Prepare(
        string key,
        string? url,
        Action<string>? onError,
        Action<Sprite>? onSuccess,
        bool doAnimate,
        bool enableImageOnLoad,
        bool disableImageOnFail,
        bool facebookAvatar = false,
        bool spriteResource = false
    )
    {
        var shown = key == this.key && myImage?.Override is not null;
        (this.key, this.url, this.onError, this.onSuccess) = (key, url, onError, onSuccess);
        (this.doAnimate, this.enableImageOnLoad, this.disableImageOnFail, this.facebookAvatar, this.spriteResource) = (
            doAnimate,
            enableImageOnLoad,
            disableImageOnFail,
            facebookAvatar,
            spriteResource
        );
        myImage ??= Get<Picture>()!;
        if (!shown)
            Recycle();
    }

    /// <summary>Takes the old picture away and looks for the new one.</summary>
    public void Recycle()
    {
        VfxUtils.KillTween(tween);
        waiting?.Stop();
        request++;
        var stored =
            spriteResource ? null
            : facebookAvatar ? ProfilePicture.Stored(key)
            : ImageDownloadService.Stored(key);
        // Without a picture its place would be a white one.
        (myImage!.Override, myImage.Alpha, startedLoadingImage) = (null, myImage.Sprite is null ? 0 : 1, stored is not null);
        if (stored is null)
            StartWaiting();
        else
            OnImageLoaded(stored, null, fades: false);
    }

    /// <summary>Loads a picture that comes with the game; without it the callback gets the reason.</summary>
    public static void LoadSpriteResource(string path, Action<Sprite?, string> callback)
    {
        Load().Forget();

        async Task Load()
        {
            var sprite = await Pictures.Load(path);
            callback(sprite, sprite is null ? "Could not load sprite from memory" : "");
        }
    }

    protected override void Enabled()
    {
        if (myImage is not null && !startedLoadingImage)
            StartWaiting();
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    void StartWaiting()
    {
        waiting?.Stop();
        if (ActiveInTree)
            waiting = Run(LoadWhenAtRest());
    }

    IEnumerator<Wait> LoadWhenAtRest()
    {
        var needed = Device.IsLowMemory() ? 1 : 0.5;
        var since = Stage.Time.Now;
        while (Stage.Time.Now - since < needed - LookEvery / 2)
        {
            yield return Wait.Seconds(LookEvery);
            if (!IsOnScreen())
                since = Stage.Time.Now;
        }
        startedLoadingImage = true;
        var asked = request;
        if (facebookAvatar)
            ProfilePicture.ImageFor(key, Answer);
        else if (spriteResource)
            LoadSpriteResource(key, Answer);
        else
            ImageDownloadService.LoadImage(key, url, Answer);

        // By then a list may show something else in this place.
        void Answer(Sprite? sprite, string? error)
        {
            if (Exists && request == asked)
                OnImageLoaded(sprite, error, doAnimate);
        }
    }

    void OnImageLoaded(Sprite? sprite, string? error, bool fades)
    {
        if (sprite is null || !string.IsNullOrEmpty(error))
        {
            if (disableImageOnFail)
                myImage!.Active = false;
            onError?.Invoke(error ?? "");
            return;
        }
        VfxUtils.KillTween(tween);
        if (fades)
            tween = new Sequence().Append(myImage!.FadeTo(0, FadeTime)).Call(Show).Append(myImage!.FadeTo(1, FadeTime));
        else
        {
            myImage!.Alpha = 1;
            Show();
        }
        onSuccess?.Invoke(sprite);

        void Show()
        {
            myImage!.Override = sprite;
            if (enableImageOnLoad)
                myImage.Active = true;
        }
    }

    bool IsOnScreen()
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        Element.WorldCorners(corners);
        var (low, high) = (Vector2.Min(corners[0], corners[2]), Vector2.Max(corners[0], corners[2]));
        return high.X > 0 && high.Y > 0 && low.X < Stage.PixelSize.X && low.Y < Stage.PixelSize.Y;
    }
}

/*
 * Fills the layers of the map and keeps what later steps need to find again. Dots, textures,
 * buttons and borders are made from the map's data, and LoadComplete then centres the map, sets
 * the pins and the clouds and reports back. LevelButtons is the shared index: progress, clouds,
 * jumps and tutorials look groups up in it, so the buttons must be made before any of these.
 * ClearMap empties the layers and the index together.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using System.Globalization;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Util.UI.Scroll;
using Device = Quorvel.Pelliwick.Util.Device;

// What the map consists of.
public sealed partial class MapSceneController
{
    /// <summary>On tablets buttons and pins are as large as the finger that taps them, and not as the screen.</summary>
    const float TabletScale = 0.75f;

    /// <summary>
    /// Only the textures marked as parallaxable; UpdateParallax moves them as the map scrolls.
    /// </summary>
    readonly List<ParallaxImage> parallaxImages = [];

    public required MapScrollRect MapScroll { get; init; }

    public required MapScrollController MapScrollController { get; init; }

    public required MapCloudController MapCloudController { get; init; }

    /// <summary>As large as the map; it is what scrolls.</summary>
    public required Element MapContentHolder { get; init; }

    public required Element TextureHolder { get; init; }

    public required Element DotsHolder { get; init; }

    public required Element ButtonHolder { get; init; }

    public required Element BorderHolder { get; init; }

    /// <summary>Lies over the clouds: who looks at a world ahead finds home again.</summary>
    public required Element WayBackHolder { get; init; }

    public required Element PinHolder { get; init; }

    public required Element JogadaGuiadaHolder { get; init; }

    /// <summary>By the index of their group.</summary>
    public Dictionary<int, LevelButton> LevelButtons { get; } = [];

    public MapBorder? NextMapBorder { get; private set; }

    public void BuildMapFromJson(MapJson mapJson, AssetBundleCache bundleCache)
    {
        var size = mapJson.background.size;
        MapContentHolder.Size = new(size.width, size.height);
        // Each image starts where the one before ends: widths of 500 and 300 give starts at 0 and
        // 500.
        var x = 0f;
        foreach (var name in mapJson.pontilhado)
            x += CreateImage(DotsHolder, bundleCache, name, new(x, 0)).ImageSize.X;
    }

    public void MakeButtonForGroup(
        GrupoDeFases grupo,
        Vector2 buttonPosition,
        bool isUnlocked,
        bool shouldShowMapChest,
        bool hasAvatar
    )
    {
        var button = ButtonHolder.Make(() => MapParts.Stop(shouldShowMapChest));
        button.Element.LocalPosition = buttonPosition;
        // Assigned and not added, so that a rebuilt button takes the place of the old one under
        // the same index.
        LevelButtons[grupo.Indice] = button;
        button.Init(
            grupo.Indice,
            grupo.Numero.ToString(CultureInfo.InvariantCulture),
            isUnlocked,
            hasAvatar,
            shouldShowMapChest,
            (unlocked, label) => StateManager.OnClickGroupButton(grupo, unlocked, label)
        );
        if (Device.IsTablet)
            button.Element.Scale = new(TabletScale);
    }

    /// <summary>The group has no chest any more.</summary>
    public void RemoveButtonChest(GrupoDeFases grupo)
    {
        var old = LevelButtons[grupo.Indice].Element;
        // Read before the old button is destroyed, since the new one must stand in the same spot.
        var position = old.LocalPosition;
        old.Destroy();
        MakeButtonForGroup(grupo, position, isUnlocked: true, shouldShowMapChest: false, hasAvatar: false);
    }

    public void MakeTextures(AssetBundleCache bundleCache, MapJson mapJson)
    {
        foreach (var texture in mapJson.texturas)
        {
            // The first name makes the image that moves, so the list of names must not be empty.
            var image = CreateImage(TextureHolder, bundleCache, texture.names[0], texture.startPosition);
            if (texture.parallaxable)
            {
                // CreateImage has set only a start; this second Init adds the end position that
                // the movement needs.
                image.Init(texture.startPosition, texture.endPosition);
                image.UpdatePosition(0, Stage.CanvasWidth);
                parallaxImages.Add(image);
            }
            // The other pieces become children of the first, so they move and scale with it. The
            // next position is asked for anew each time, after the piece before has been added.
            foreach (var name in texture.names.Skip(1))
            {
                var at = image.GetNextChildStartPosition();
                image.Element.Add(Piece("ParallaxImageCont", bundleCache.LoadAsset<Sprite>(name), at));
            }
        }
    }

    public void MakeBorder(int currentWorld, bool lastMap)
    {
        const float Gate = 119,
            LeftGate = 50;
        var next = NextMapBorder = BorderHolder.Make(() => MapParts.Border(Gate));
        next.Init(isLeftBorder: false, () => StateManager.OnClickGoToNextMap());
        if (lastMap)
            next.MakeComingSoon();
        // The first world has nothing before it, so it gets no way back.
        if (currentWorld == 1)
            return;
        // The same border as on the right, with its anchors moved to the left edge over the full
        // height. It goes into its own layer, above the clouds.
        var previous = WayBackHolder.Make(() => MapParts.Border(LeftGate));
        (previous.Element.AnchorMin, previous.Element.AnchorMax) = (Vector2.Zero, Vector2.UnitY);
        previous.Init(isLeftBorder: true, () => StateManager.OnClickGoToPrevMap());
    }

    public void ShowGroupProgress(int grupoDeFases, float progresso)
    {
        // The group's button must exist already, or the lookup throws.
        var button = LevelButtons[grupoDeFases];
        button.GroupProgress = progresso;
        button.ShowProgressBar();
    }

    public void LoadComplete(
        int playerGroup,
        int cloudCoverGroup,
        bool cloudCompletelyCoverMap,
        Dictionary<int, List<PlayerProfile>> playerFriendsByGroup,
        int focusedGroup,
        string nome,
        Action loadCompleteCallback
    )
    {
        Run(Complete());

        // Runs as a coroutine that first waits for the end of the frame, so LoadComplete returns
        // before pins and clouds exist. Only loadCompleteCallback tells that they do.
        IEnumerator<Wait> Complete()
        {
            yield return Wait.FrameEnd;
            JumpToGroupIdx(focusedGroup);
            Bars.Top.SetTitle(nome);
            MakePlayerPins(playerFriendsByGroup, playerGroup);
            MakeCloud(cloudCompletelyCoverMap, cloudCoverGroup);
            SetReady(() =>
            {
                Bars.Top.ShowTitle(true, true);
                loadCompleteCallback();
            });
        }
    }

    public void JumpToGroupIdx(int groupIdx)
    {
        MapScroll.Centre(LevelButtons[groupIdx]);
        // Done here as well, so that the textures fit the new position without depending on the
        // scroll's Changed event.
        UpdateParallax();
    }

    public void ClearMap()
    {
        // The lists are emptied along with the layers, or later lookups and parallax updates would
        // reach destroyed elements.
        LevelButtons.Clear();
        MapPins.Clear();
        parallaxImages.Clear();
        foreach (
            var layer in (ReadOnlySpan<Element>)
                [ButtonHolder, DotsHolder, TextureHolder, PinHolder, BorderHolder, WayBackHolder, JogadaGuiadaHolder]
        )
            layer.DestroyChildren();
    }

    public void MakeCloud(bool coverCompletely, int coverGroup)
    {
        if (GrupoABService.SeeNuvemMapa())
            MapCloudController.Setup(MapContentHolder.Size, GetMaxXPinos(coverGroup, coverCompletely));
    }

    /// <summary>The right edge of the groups up to this one.</summary>
    public float GetMaxXPinos(int maxGroup, bool coverCompletely)
    {
        // An edge of 0 falls into section 0, so no part of the map counts as revealed.
        if (coverCompletely)
            return 0;
        // One pivot serves for all the groups, since their buttons come from the same builder.
        var pivot = LevelButtons[maxGroup].Element.Pivot.X;
        // Takes the largest edge and not the last, so the path may turn back. Every index from 0
        // to maxGroup must have a button. A button at 900, 112 wide with a pivot of 0.5, ends at
        // 956; on a map 2000 wide that is section 3 of 5, as 956 / 400 = 2.39 is rounded up.
        return Enumerable
            .Range(0, maxGroup + 1)
            .Max(group => LevelButtons[group].Element is var button ? button.LocalPosition.X + button.Width * (1 - pivot) : 0);
    }

    /// <summary>
    /// The edge is worked out after the 1.5 seconds, from the buttons as they are then. If no new
    /// section is reached, the callback runs without an animation.
    /// </summary>
    public void RetreatClouds(int maxGroup, Action callback) =>
        this.RunDelayed(1.5, () => MapCloudController.RetreatClouds(GetMaxXPinos(maxGroup, false), callback));

    public void UpdateParallax()
    {
        // The content moves left as the view goes right: an X of -300 means that the view starts
        // at 300.
        var left = -MapContentHolder.X;
        foreach (var image in parallaxImages)
            image.UpdatePosition(left, Stage.CanvasWidth);
    }

    protected override void Created() => MapScroll.Changed += UpdateParallax;

    static ParallaxImage CreateImage(Element layer, AssetBundleCache bundleCache, string name, Vector2 position)
    {
        var picture = Piece(name, bundleCache.LoadAsset<Sprite>(name), position);
        picture.Element.Scale = new(ParallaxImage.Shrinking);
        var image = new ParallaxImage();
        picture.Element.Add(image);
        layer.Add(picture);
        image.Init(position);
        return image;
    }

    /// <summary>
    /// Without a sprite the piece gets a size of 0 by 0, so a missing asset leaves a gap and does
    /// not stop the building. Pieces are not touchable, so scenery takes no taps.
    /// </summary>
    static Picture Piece(string name, Sprite? sprite, Vector2 at) =>
        new Picture { Sprite = sprite, Touchable = false }.On(
            name,
            Place.Corner(0, 0, sprite?.Size.X ?? 0, sprite?.Size.Y ?? 0, at.X, at.Y)
        );
}

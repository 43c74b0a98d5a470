/*
 * Loads three server pictures through ImageDownloadService, with buttons to drop each from the
 * screen, from memory or from disk. Each slot has one cache key, used alike for loading and for
 * both removals, so the effect of a removal can be tried by loading again.
 */
namespace Quorvel.Pelliwick.Controller.Test;

public sealed class ImageCacheTestSceneData() : GameManager.SceneData("ImageCacheTest");

/// <summary>Three pictures of the server, which can be forgotten in memory and on the disk.</summary>
public sealed class ImageCacheTestController : TestController<ImageCacheTestSceneData>
{
    const float Size = 180;

    /// <summary>
    /// Slots 0, 1 and 2 are offset by -200, 0 and 200: (slot - 1) times the size of 180 plus a gap
    /// of 20.
    /// </summary>
    readonly Picture[] pictures =
    [
        .. Enumerable
            .Range(0, 3)
            .Select(static slot =>
                new Picture { KeepAspect = true }.On(
                    $"Picture {slot + 1}",
                    Place.Centre(Size, Size, (slot - 1) * (Size + 20), -340)
                )
            ),
    ];

    public override void Init(ImageCacheTestSceneData data)
    {
        foreach (var picture in pictures)
            SceneCanvas.Add(picture);
        Array.ForEach(pictures, Clear);
        base.Init(data);
    }

    protected override (string Title, Action Act)[] List() =>
        [
            .. pictures.SelectMany(static (picture, slot) => ButtonsOf(picture, slot)),
            ("Clear all caches", ImageDownloadService.ClearAll),
            ("Clean old", ImageDownloadService.Clean),
        ];

    static (string Title, Action Act)[] ButtonsOf(Picture picture, int slot)
    {
        // Keys count from 0, titles and categories from 1: slot 0 uses image_cache_test_0, is
        // titled 1 and asks for category 1. A load that yields no sprite hides the picture.
        var key = $"image_cache_test_{slot}";
        return
        [
            ($"Get img {slot + 1}", () =>
                ImageDownloadService.LoadImage(key, $"{BaseService.SERVER}news/bg?category={slot + 1}", (sprite, _) =>
                    (picture.Sprite, picture.Element.Active) = (sprite, sprite is not null)
                )
            ),
            ($"DEL img {slot + 1}", () => Clear(picture)),
            ($"Remove {slot + 1} from memory", () => ImageDownloadService.InvalidateMemoryItem(key)),
            ($"Remove {slot + 1} from disk", () => ImageDownloadService.InvalidateDiskItem(key)),
        ];
    }

    /// <summary>
    /// Empties and hides only the picture on the screen; the caches are not touched.
    /// </summary>
    static void Clear(Picture picture) => (picture.Sprite, picture.Element.Active) = (null, false);
}

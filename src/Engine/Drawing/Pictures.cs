namespace Quorvel.Engine;

using System.Collections.Concurrent;

/// <summary>The pictures of the program by their path, such as "icons/back", and those that come from elsewhere.</summary>
public static class Pictures
{
    static readonly ConcurrentDictionary<string, Sprite> Known = [];
    static readonly Lazy<PictureIndex> Index = new(static () =>
    {
        try
        {
            return new(Assets.Open("pictures/index.tsv"));
        }
        catch (Exception fault) when (fault is IOException or FormatException)
        {
            Log.Write("The pictures of the game are missing or damaged; please install it again.");
            return new(Stream.Null);
        }
    });

    /// <summary>Makes a picture that no file holds known by its name.</summary>
    public static void Add(Sprite picture) => Known[picture.Name] = picture;

    /// <summary>
    /// The picture at this path. Its pixels are read in the background as soon as something on the stage shows it.
    /// </summary>
    public static Sprite Get(string path) => Known.GetOrAdd(path, static path =>
        {
            var (size, border) = Index.Value[path];
            return new(path, size, () => Decode(Read(path)), border);
        });

    /// <summary>The picture at this path with its pixels ready, or null when there is none.</summary>
    public static async Task<Sprite?> Load(string path)
    {
        var sprite = Get(path);
        await sprite.Prepare();
        return sprite.Readable ? sprite : null;
    }

    /// <summary>A picture from the bytes of a PNG, JPEG or WebP file, or null when they are none.</summary>
    /// <param name="size">Width and height in canvas units; a pixel is one where none is given.</param>
    public static Sprite? FromBytes(string name, byte[] bytes, Vector2 size = default)
    {
        using var codec = SKCodec.Create(new MemoryStream(bytes));
        if (codec is null)
            return null;
        return new(name, size == default ? new(codec.Info.Width, codec.Info.Height) : size, () => Decode(bytes));
    }

    /// <summary>Whether all pictures on the stage have been read.</summary>
    public static bool AreReady => !Stage.Current.Pixels.IsReading;

    /// <summary>Frees the pixels of every picture that nothing on the stage shows; call it when a scene has gone.</summary>
    public static void FreeUnused() => Stage.Current.Pixels.FreeUnused();

    internal static SKImage Decode(byte[] bytes)
    {
        using var bitmap = SKBitmap.Decode(bytes) ?? throw new InvalidDataException("it is damaged");
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    static byte[] Read(string path) =>
        File.ReadAllBytes(Assets.Find($"pictures/{path}.png") ?? throw new FileNotFoundException("there is no such file"));
}

namespace Quorvel.Pelliwick.Service.Model;

using System.Numerics;

/// <summary>
/// How the map of a world is laid out, in canvas units from its lower left corner. Its members are named as the keys of the file.
/// </summary>
public sealed class MapJson
{
    public MapJson() { }

    public MapJson(Dictionary<string, object?> json)
    {
        mapCreatorVersion = json.TryGetValue("mapCreatorVersion", out var version) ? version.AsInt("mapCreatorVersion") : 1;
        pontilhado = json["pontilhado"].AsStrings();
        background = new(json["background"].AsObject());
        coordinates = json["coordinates"].AsRecords(ReadPoint);
        texturas = json["texturas"].AsRecords(static texture => new Textura(texture));
    }

    public int mapCreatorVersion { get; set; } = 2;

    /// <summary>The pictures of the dotted path, from left to right.</summary>
    public List<string> pontilhado { get; set; } = [];

    public Background background { get; set; } = new();

    /// <summary>Where the button of each group stands, by the group's index.</summary>
    public List<Vector2> coordinates { get; set; } = [];

    /// <summary>The scenery, the furthest first.</summary>
    public List<Textura> texturas { get; set; } = [];

    static Vector2 ReadPoint(Dictionary<string, object?> json) => new(json["x"].AsFloat(), json["y"].AsFloat());

    public sealed class Background
    {
        public Background() { }

        public Background(Dictionary<string, object?> json)
        {
            size = new(json["size"].AsObject());
            textures = json["textures"].AsList();
        }

        public Size size { get; set; } = new();

        public List<object?>? textures { get; set; }
    }

    public sealed class Size(int width = 0, int height = 0)
    {
        public Size(Dictionary<string, object?> json)
            : this(json["width"].AsInt(), json["height"].AsInt()) { }

        public int width { get; set; } = width;

        public int height { get; set; } = height;
    }

    public sealed class Textura
    {
        public Textura() { }

        public Textura(Dictionary<string, object?> json)
        {
            names = json["names"].AsStrings();
            parallaxable = json["parallaxable"].AsBoolean();
            startPosition = GetSerializedVector2("startPosition", json);
            if (json.ContainsKey("endPosition"))
                endPosition = GetSerializedVector2("endPosition", json);
            if (json.ContainsKey("texSize"))
                texSize = GetSerializedVector2("texSize", json);
            zPosition = json["zPosition"].AsInt();
        }

        /// <summary>The picture, and the pieces that continue it to the right.</summary>
        public List<string> names { get; set; } = [];

        /// <summary>Goes its own way from start to end while the map scrolls.</summary>
        public bool parallaxable { get; set; }

        public Vector2 startPosition { get; set; }

        public Vector2 endPosition { get; set; }

        public Vector2 texSize { get; set; }

        public int zPosition { get; set; }

        static Vector2 GetSerializedVector2(string keyName, Dictionary<string, object?> json) =>
            ReadPoint(json[keyName].AsObject(keyName));
    }
}

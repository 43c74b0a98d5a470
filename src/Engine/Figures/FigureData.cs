namespace Quorvel.Engine;

using System.Text.Json;

/// <summary>The bones, parts and animations of a figure, shared by all its copies.</summary>
public sealed class FigureData
{
    sealed record BoneEntry(string Name, int Parent, float X, float Y, float Angle, float Right, float Down);

    sealed record PieceEntry(int Bone, int Left, int Top, int X, int Y, int Width, int Height, bool Behind);

    sealed record Sheet(float Width, float Height, float Density, BoneEntry[] Bones, PieceEntry[] Pieces);

    internal readonly record struct Bone(string Name, int Parent, Vector2 Joint, float Angle, Vector2 Shift);

    internal readonly record struct Piece(SKImage Sheet, SKRect From, SKRect To);

    /// <summary>A place in the drawing order; which piece stands there depends on the look of its bone.</summary>
    internal sealed record Slot(int Bone, int Number, Piece?[] Pieces);

    internal readonly List<Bone> Bones = [];
    readonly Dictionary<string, int> boneNumbers = [];
    internal readonly List<Slot> Slots = [];
    internal readonly Dictionary<string, Motion> Motions = [];
    internal readonly string[] Looks;
    internal readonly Dictionary<string, int[]> Skins = [];
    readonly bool readable = true;

    /// <summary>
    /// Reads the figure that was cut from a picture, with other drawings of it whose parts it can borrow. One whose files are
    /// damaged cannot be seen, but its animations run their course.
    /// </summary>
    public FigureData(string name, string[]? looks = null, params Motion[] motions)
    {
        Looks = [name, .. looks ?? []];
        foreach (var motion in motions)
            Motions.Add(motion.Name, motion);
        try
        {
            for (var look = 0; look < Looks.Length; look++)
                Read(look);
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException or JsonException)
        {
            Log.Write($"The figure {name} cannot be shown: {fault.Message}");
            readable = false;
            Slots.Clear();
            Bones.Add(new("", -1, default, 0, default));
            Size = Vector2.One;
        }
        Check();
    }

    /// <summary>Adds a skin: which drawings stand in for which others.</summary>
    public FigureData WithSkin(string skin, params (string Drawing, string Instead)[] others)
    {
        var map = new int[Looks.Length];
        for (var i = 0; i < map.Length; i++)
            map[i] = i;
        foreach (var (drawing, instead) in others)
            map[LookIndex(drawing)] = LookIndex(instead);
        Skins.Add(skin, map);
        return this;
    }

    /// <summary>Width and height of the drawing.</summary>
    public Vector2 Size { get; private set; }

    public IEnumerable<string> MotionNames => Motions.Keys;

    internal int BoneIndex(string name) => readable ? boneNumbers.GetValueOrDefault(name, -1) : 0;

    internal int LookIndex(string look)
    {
        var index = Array.IndexOf(Looks, look);
        return index >= 0 ? index : throw new KeyNotFoundException($"the figure {Looks[0]} has no look \"{look}\"");
    }

    void Read(int look)
    {
        var path = "pictures/" + Looks[look] + ".parts";
        using var list = Assets.Open(path + ".json");
        using var pixels = Assets.Open(path + ".png");
        var sheet = JsonSerializer.Deserialize<Sheet>(list)!;
        using var encoded = SKImage.FromEncodedData(pixels) ?? throw new InvalidDataException($"{path}.png is no picture");
        // Left encoded, it would be decoded again whenever other pictures need the room.
        var image = encoded.ToRasterImage(true);
        if (look == 0)
            Size = new(sheet.Width, sheet.Height);

        var bones = new int[sheet.Bones.Length];
        for (var i = 0; i < bones.Length; i++)
        {
            var bone = sheet.Bones[i];
            bones[i] = BoneIndex(bone.Name);
            if (bones[i] >= 0)
                continue;
            bones[i] = boneNumbers[bone.Name] = Bones.Count;
            Bones.Add(
                new(
                    bone.Name,
                    bone.Parent < 0 ? -1 : bones[bone.Parent],
                    new(bone.X, bone.Y),
                    -bone.Angle,
                    new(bone.Right, -bone.Down)
                )
            );
        }
        var numbers = new int[Bones.Count];
        var after = -1;
        foreach (var piece in sheet.Pieces)
        {
            var bone = bones[piece.Bone];
            var number = numbers[bone]++;
            var slot = Slots.FindIndex(slot => slot.Bone == bone && slot.Number == number);
            // What another drawing adds lies on top, unless it follows a known part or belongs behind everything.
            if (slot < 0)
                Slots.Insert(
                    slot =
                        piece.Behind ? 0
                        : after < 0 ? Slots.Count
                        : after + 1,
                    new(bone, number, new Piece?[Looks.Length])
                );
            if (!piece.Behind)
                after = slot;
            var at = new Vector2(piece.Left, piece.Top) / sheet.Density;
            Slots[slot].Pieces[look] = new(
                image,
                SKRect.Create(piece.X, piece.Y, piece.Width, piece.Height),
                SKRect.Create(at.X, at.Y, piece.Width / sheet.Density, piece.Height / sheet.Density)
            );
        }
    }

    /// <summary>A motion that names a bone or look that is not there is a slip of the pen: it is told at once.</summary>
    void Check()
    {
        foreach (var motion in Motions.Values)
        {
            var names = motion
                .Curves.Select(static curve => curve.Bone)
                .Concat(motion.Waves.Select(static wave => wave.Bone))
                .Concat(motion.Looks.Select(static look => look.Bone));
            if (names.FirstOrDefault(bone => BoneIndex(bone) < 0) is { } missing)
                throw new KeyNotFoundException($"motion {motion.Name}: the figure {Looks[0]} has no part \"{missing}\"");
            foreach (var (_, look) in motion.Looks.SelectMany(static look => look.Keys))
                LookIndex(look);
        }
    }
}

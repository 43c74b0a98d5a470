/*
 * Turns named animations into one pose per bone, the poses into matrices, and the matrices into
 * drawn pieces of a picture. Play and Queue put entries on tracks; while Updates is set, Update
 * moves the tracks on through Advance and then lets Show rebuild the poses from the setup pose.
 * PlaceBones makes the matrices that Draw and BonePosition read, so it must run after the poses
 * change. Handlers of Told and Completed run in the middle of Advance and may call back into Play,
 * Queue or ClearTracks.
 */
namespace Quorvel.Engine;

/// <summary>Shows a figure and plays its animations, on tracks of which later ones win.</summary>
public sealed class Figure : Graphic, IMeasured
{
    struct Pose
    {
        public float Turn,
            Right,
            Up,
            Wide,
            High,
            Alpha;
        public int Look;
    }

    sealed class Track
    {
        public FigureEntry? Now;
        public readonly Queue<FigureEntry> Next = new();
        /// <summary>
        /// The whole figure's poses at the moment the present animation began; null until the
        /// track's first cross-fade.
        /// </summary>
        public Pose[]? From;
        public float Mix,
            MixLength;
    }

    readonly FigureData data;
    readonly Pose[] poses;
    readonly Matrix3x2[] bones;
    readonly List<Track> tracks = [];
    /// <summary>
    /// Gives for each look number the one drawn in its place: with [0, 2, 2], look 1 is drawn as
    /// look 2.
    /// </summary>
    int[]? skin;

    public Figure(FigureData data)
    {
        this.data = data;
        poses = new Pose[data.Bones.Count];
        bones = new Matrix3x2[poses.Length];
        // Needs both arrays. Fresh poses hold zeros, which would shrink every bone to nothing.
        ToSetupPose();
        Updates = false;
    }

    /// <summary>How fast it plays; 0 stands still.</summary>
    public float TimeScale
    {
        get;
        set
        {
            field = value;
            Updates = value != 0 && tracks.Exists(static track => track.Now is not null);
        }
    } = 1;

    /// <summary>Seconds of cross-fade from one animation to another, by their names; others change at once.</summary>
    public IReadOnlyDictionary<(string From, string To), float> Mixes { get; set; } = new Dictionary<(string, string), float>();

    /// <summary>The skin that it wears, or null for its own.</summary>
    public string? Skin
    {
        get;
        set
        {
            // An unknown name throws before anything is assigned, so the former skin stays.
            skin =
                value is null ? null
                : data.Skins.TryGetValue(value, out var map) ? map
                : throw new KeyNotFoundException($"the figure {data.Looks[0]} has no skin \"{value}\"");
            field = value;
            Redraw();
        }
    }

    /// <summary>Raised by events inside animations.</summary>
    public event Action<string>? Told;

    /// <summary>What plays on a track, or null.</summary>
    public FigureEntry? Current(int track = 0) => track < tracks.Count ? tracks[track].Now : null;

    /// <summary>Seconds of the animation with this name.</summary>
    public float LengthOf(string name) => data.Motions[name].Length;

    /// <summary>Seconds from the start of an animation to one of its events.</summary>
    public float MomentOf(string name, string told) => data.Motions[name].Events.Find(moment => moment.Event == told).Time;

    /// <summary>Plays an animation now and forgets what was queued.</summary>
    public FigureEntry Play(string name, bool loop = false, int track = 0)
    {
        var on = On(track);
        on.Next.Clear();
        var entry = Entry(name, loop);
        // Must come before Show, because it copies the poses still on display as the start of a
        // cross-fade.
        Begin(on, entry);
        Show();
        return entry;
    }

    /// <summary>Plays an animation behind the last one of the track; a loop before it is left at the end of its round.</summary>
    public FigureEntry Queue(string name, bool loop = false, float delay = 0, int track = 0)
    {
        var on = On(track);
        if (on.Now is null && on.Next.Count == 0 && delay <= 0)
            return Play(name, loop, track);
        var entry = Entry(name, loop);
        entry.Delay = delay;
        on.Next.Enqueue(entry);
        // An empty track needs updates too, so that Advance can count down the delay.
        Updates = TimeScale != 0;
        return entry;
    }

    /// <summary>Stops every track; the figure keeps its pose.</summary>
    public void ClearTracks()
    {
        tracks.Clear();
        Updates = false;
    }

    /// <summary>Stands as it was drawn.</summary>
    public void ToSetupPose()
    {
        Array.Fill(
            poses,
            new()
            {
                Wide = 1,
                High = 1,
                Alpha = 1,
            }
        );
        PlaceBones();
    }

    /// <summary>Where the joint of a bone lies on the screen.</summary>
    public Vector2 BonePosition(string bone)
    {
        var index = data.BoneIndex(bone);
        // A bone's matrix leads from the drawing at rest to the posed drawing, so the resting
        // joint goes in and the moved one comes out.
        var at = Vector2.Transform(data.Bones[index].Joint, bones[index] * ToElement(Element.Size));
        // The drawing counts down from the top, the element up from its pivot: at height 100 and
        // pivot 0.5, a joint 30 below the top lies at 70, which is 20 above the pivot.
        return Vector2.Transform(new Vector2(at.X, Element.Height - at.Y) - Element.Pivot * Element.Size, Element.World);
    }

    public Vector2 NaturalSize(float width) => data.Size;

    protected internal override float Overhang => Math.Max(Element.RawSize.X, Element.RawSize.Y);

    protected internal override void Update()
    {
        var step = Stage.Time.Delta * TimeScale;
        if (step == 0)
            return;
        // Counts by index because a handler may add or clear tracks meanwhile, which would make a
        // foreach throw.
        for (var i = 0; i < tracks.Count; i++)
            Advance(tracks[i], step);
        Show();
        // A finished animation still needs updates while its cross-fade runs: one of 0.2 seconds
        // with a fade of 0.5 goes on until the fade is over.
        Updates =
            TimeScale != 0
            && tracks.Exists(static track =>
                track.Now is { } now && (now.Loop || !now.IsComplete || track.Mix < track.MixLength) || track.Next.Count > 0
            );
    }

    protected internal override void Draw(Painter painter, Vector2 size)
    {
        var canvas = painter.Canvas;
        var paint = painter.Brush;
        // Each piece sets the whole matrix, so every one starts from this and the canvas gets it
        // back at the end.
        var place = canvas.TotalMatrix;
        var toElement = ToElement(size);
        paint.IsAntialias = false;
        foreach (var slot in data.Slots)
        {
            ref var pose = ref poses[slot.Bone];
            // The piece is null where the chosen drawing has none for this slot.
            if (slot.Pieces[skin is null ? pose.Look : skin[pose.Look]] is not { } piece || pose.Alpha <= 0)
                continue;
            var m = bones[slot.Bone] * toElement;
            // Matrix3x2 multiplies row vectors and SKMatrix column vectors, hence the swapped M21
            // and M12. PreConcat applies the bone before the canvas's own matrix.
            canvas.SetMatrix(place.PreConcat(new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1)));
            paint.Color = painter.Tint(Colour.WithAlpha(pose.Alpha * Colour.Alpha / 255));
            canvas.DrawImage(
                piece.Sheet,
                piece.From,
                piece.To,
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest),
                paint
            );
        }
        paint.IsAntialias = true;
        canvas.SetMatrix(place);
    }

    FigureEntry Entry(string name, bool loop) =>
        new(
            data.Motions.TryGetValue(name, out var motion)
                ? motion
                : throw new KeyNotFoundException($"the figure {data.Looks[0]} has no animation \"{name}\""),
            loop
        );

    /// <summary>
    /// Fills gaps with empty tracks: asking for 2 on a fresh figure makes 0, 1 and 2.
    /// </summary>
    Track On(int number)
    {
        while (tracks.Count <= number)
            tracks.Add(new());
        return tracks[number];
    }

    /// <summary>
    /// Looks up the cross-fade by the name of the outgoing animation, so this must happen before
    /// Now is replaced. A pair missing from Mixes gives 0, a change at once.
    /// </summary>
    void Begin(Track track, FigureEntry entry)
    {
        (track.Mix, track.MixLength) = (0, track.Now is null ? 0 : Mixes.GetValueOrDefault((track.Now.Name, entry.Name)));
        if (track.MixLength > 0)
        {
            track.From ??= new Pose[poses.Length];
            // Copies the blended result, so a fade that is interrupted goes on from where it
            // stood.
            poses.CopyTo(track.From, 0);
        }
        track.Now = entry;
        Updates = TimeScale != 0;
    }

    void Advance(Track track, float step)
    {
        if (track.Now is { } now)
        {
            track.Mix += step;
            var before = now.Time;
            now.Time += step;
            // The start is left out and the end included, so an event at 0.5 is told in the step
            // from 0.4 to 0.5 and not again from 0.5 to 0.6.
            TellBetween(now.Motion, before, Math.Min(now.Time, now.Length));
            if (now.Time < now.Length)
                return;
            // A finished animation that stays on its track passes here at each update, but
            // completes only once.
            if (!now.IsComplete || now.Loop)
                now.Complete();
            // The handler may have begun something else.
            if (track.Now != now)
                return;
            if (track.Next.Count == 0)
            {
                if (!now.Loop)
                {
                    // Drops the time past the end. If it piled up, an animation queued seconds
                    // later would start that far in.
                    now.Time = now.Length;
                    return;
                }
                now.Time %= now.Length;
                // A round of 1 second at 1.05 wraps to 0.05; the -1 lets events at time 0 be told
                // again.
                TellBetween(now.Motion, -1, now.Time);
                return;
            }
            // What is left of the step goes to the next animation: with length 1, time 1.05 and no
            // delay, it starts at 0.05.
            step = now.Time - now.Length;
        }
        if (!track.Next.TryPeek(out var next))
            return;
        next.Delay -= step;
        if (next.Delay > 0)
            return;
        track.Next.Dequeue();
        Begin(track, next);
        next.Time = Math.Max(0, step);
        // Comes after Begin, so a handler that asks for Current already finds the new entry.
        TellBetween(next.Motion, -1, next.Time);
    }

    void TellBetween(Motion motion, float after, float until)
    {
        // Events come in the order in which they were added to the motion, not sorted by time.
        foreach (var (time, name) in motion.Events)
            if (time > after && time <= until)
                Told?.Invoke(name);
    }

    /// <summary>Takes the pose of the present moment.</summary>
    void Show()
    {
        if (tracks.Count == 0)
            return;
        // Apply adds to and multiplies what is there, so without a reset each frame would pile
        // onto the last.
        ToSetupPose();
        // Tracks work on the same poses: their turns and shifts add up, their sizes and alphas
        // multiply, and a later look replaces an earlier one.
        foreach (var track in tracks)
        {
            if (track.Now is not { } now)
                continue;
            // Time can lie past the end while a queued animation waits out its delay; the last
            // pose is held then.
            Apply(now.Motion, Math.Min(now.Time, now.Length));
            if (track.Mix < track.MixLength)
                Blend(track.From!, track.Mix / track.MixLength);
        }
        PlaceBones();
        Redraw();
    }

    void Apply(Motion motion, float time)
    {
        foreach (var (bone, channel, keys) in motion.Curves)
        {
            // Several curves of one part work together: places and turns add up, sizes multiply.
            ref var value = ref Value(ref poses[data.BoneIndex(bone)], channel);
            // Relies on the order of Channel: Turn, Right and Up start at 0 and add, while Wide
            // and those after it start at 1 and multiply.
            if (channel >= Channel.Wide)
                value *= Motion.At(keys, time);
            else
                value += Motion.At(keys, time);
        }
        foreach (var (bone, channel, amount, times, phase) in motion.Waves)
        {
            ref var value = ref Value(ref poses[data.BoneIndex(bone)], channel);
            // Phase counts in rounds, so 0.25 starts at the crest. A whole number of times ends
            // where it began, which lets a loop join smoothly.
            value += amount * MathF.Sin((time / motion.Length * times + phase) * 2 * MathF.PI);
        }
        // The last key that has been reached wins, so keys must stand in order of time. Before the
        // first, the look stays as it was.
        foreach (var (bone, keys) in motion.Looks)
        foreach (var (from, look) in keys)
            if (time >= from)
                poses[data.BoneIndex(bone)].Look = data.LookIndex(look);
    }

    void Blend(Pose[] from, float part)
    {
        // Eases in and out: 0.25 becomes about 0.16, and 0.5 stays 0.5.
        part = part * part * (3 - 2 * part);
        for (var i = 0; i < poses.Length; i++)
        {
            ref var to = ref poses[i];
            var old = from[i];
            // Blends the plain degrees, so from 350 to 10 it turns back through 180 and not the
            // short way.
            to.Turn = float.Lerp(old.Turn, to.Turn, part);
            to.Right = float.Lerp(old.Right, to.Right, part);
            to.Up = float.Lerp(old.Up, to.Up, part);
            to.Wide = float.Lerp(old.Wide, to.Wide, part);
            to.High = float.Lerp(old.High, to.High, part);
            to.Alpha = float.Lerp(old.Alpha, to.Alpha, part);
            // Looks cannot be mixed, so they change over halfway.
            if (part < 0.5f)
                to.Look = old.Look;
        }
    }

    void PlaceBones()
    {
        for (var i = 0; i < bones.Length; i++)
        {
            var bone = data.Bones[i];
            var pose = poses[i];
            // Turns count counter-clockwise, but y grows downwards in the drawing, hence the
            // minus.
            var turn = -(bone.Angle + pose.Turn) * MathF.PI / 180;
            // The joint moves to the origin first, so that scaling and turning leave it in place;
            // then it goes back with its shifts.
            bones[i] =
                Matrix3x2.CreateTranslation(-bone.Joint)
                * Matrix3x2.CreateScale(pose.Wide, pose.High)
                * Matrix3x2.CreateRotation(turn)
                * Matrix3x2.CreateTranslation(bone.Joint + new Vector2(bone.Shift.X + pose.Right, -bone.Shift.Y - pose.Up));
            // The parent's matrix must be finished by now, so parents have to stand before their
            // children in the list. Alpha and look are not handed down.
            if (bone.Parent >= 0)
                bones[i] *= bones[bone.Parent];
        }
    }

    /// <summary>Fits the drawing undistorted into the middle of the element.</summary>
    Matrix3x2 ToElement(Vector2 size)
    {
        // A drawing of 100 by 200 in a space of 300 by 300 gets min(3, 1.5) = 1.5 and a margin of
        // 75 on the left and right.
        var scale = Math.Min(size.X / data.Size.X, size.Y / data.Size.Y);
        return Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation((size - data.Size * scale) / 2);
    }

    /// <summary>
    /// Returns a reference into the pose, so that Apply changes the stored value and not a copy.
    /// </summary>
    static ref float Value(ref Pose pose, Channel channel)
    {
        switch (channel)
        {
            case Channel.Turn:
                return ref pose.Turn;
            case Channel.Right:
                return ref pose.Right;
            case Channel.Up:
                return ref pose.Up;
            case Channel.Wide:
                return ref pose.Wide;
            case Channel.High:
                return ref pose.High;
            default:
                return ref pose.Alpha;
        }
    }
}

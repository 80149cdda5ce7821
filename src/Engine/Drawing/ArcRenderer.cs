namespace Vantor.Engine;

/// <summary>How the width of a stroke stands in the world.</summary>
public enum StrokeFacing
{
    /// <summary>The face of the stroke to the camera, as a line has it.</summary>
    Camera,
    /// <summary>Flat on the object's own ground.</summary>
    Flat,
    /// <summary>Along the object's upward axis, as the wall of a tower.</summary>
    Upright,
}

/// <summary>
/// A stroke that an unseen brush draws each time the object is shown, along an arc, a spiral or a coil around the object's
/// upward axis. It dissolves from where it began.
/// </summary>
public sealed class ArcRenderer : QuadRenderer
{
    /// <summary>Seconds before the brush is set down.</summary>
    public float Delay;

    /// <summary>Seconds in which the brush goes from one end to the other, quickly at first.</summary>
    public float Seconds = 0.1f;

    /// <summary>Seconds after which a place of the stroke has dissolved.</summary>
    public float Duration = 0.4f;

    /// <summary>Seconds after which the stroke is drawn anew; 0 for once. The last stroke has dissolved by then.</summary>
    public float Every;

    /// <summary>Degrees at which the arc begins and ends: 0 lies ahead, 90 to the right.</summary>
    public Vector2 Angles = new(-90, 90);

    /// <summary>Metres from the axis at its beginning and end. With equal angles, "-1 1" is a straight line through the axis.</summary>
    public Vector2 Radius = Vector2.One;

    /// <summary>Metres above the object's ground at its beginning and end.</summary>
    public Vector2 Height;

    /// <summary>Metres across the stroke where it is widest.</summary>
    public float Width = 0.3f;

    /// <summary>How much of the stroke is pointed: 0 for an even band, 1 for a blade of grass.</summary>
    public float Taper = 0.7f;

    /// <summary>
    /// Above 0 the picture swims along the way instead of staying where it was drawn, and is as long as this share of it.
    /// </summary>
    public float Length;

    public StrokeFacing Facing = StrokeFacing.Flat;

    public Color StartColor = Color.White;

    public Color EndColor = Color.White.WithAlpha(0);

    /// <summary>Degrees between two sections.</summary>
    const float Fineness = 9;

    const int FewestSections = 8;

    /// <summary>Metres by which a flat stroke is drawn nearer to the camera, so that humps of the ground do not swallow it.</summary>
    const float GroundClearance = 0.3f;

    /// <summary>
    /// Metres from the eye within which nothing is seen of a stroke, and from which on all of it is: one that lies right before it would
    /// cover the view.
    /// </summary>
    const float NearestSeen = 1, NearestClear = 3.4f;

    /// <summary>Seconds in which a fresh place gets its full strength.</summary>
    const float Rise = 0.025f;

    double begin;

    /// <summary>Seconds since the brush was set down: now, and when something new was last allowed to appear.</summary>
    (float Now, float Last) Moments
    {
        get
        {
            var (now, last) = (Clock.Time - begin - Delay, LastMoment - begin - Delay);
            var round = Every > 0 && last > 0 ? Math.Floor(last / Every) * Every : 0;
            return ((float)(now - round), (float)(last - round));
        }
    }

    public override Bounds WorldBounds
    {
        get
        {
            var (now, last) = Moments;
            if (last < 0 || now > Seconds + (Length > 0 ? 0 : Duration) || Presence == 0) return Bounds.Empty;
            var reach = Math.Max(MathF.Abs(Radius.X), MathF.Abs(Radius.Y)) + Width;
            return new Bounds(new(-reach, Math.Min(Height.X, Height.Y) - Width, -reach), new(reach, Math.Max(Height.X, Height.Y) + Width, reach))
                .Transformed(Object.WorldMatrix);
        }
    }

    protected override void Enabled()
    {
        begin = Clock.Time - (Runtime.Current.Steps.HaveClipsMoved ? 0 : Clock.FrameTime);          // as a clip that begins now
        base.Enabled();
    }

    public override void Fill(QuadGeometry geometry, Camera camera)
    {
        var (now, last) = Moments;
        var drawn = Math.Clamp((Length > 0 ? now : last) / Math.Max(Seconds, 1e-3f), 0, 1);
        var head = Length > 0 ? drawn * (1 + Length) : 1 - (1 - drawn) * (1 - drawn);
        var (from, to) = Length > 0 ? (Math.Max(head - Length, 0), Math.Min(head, 1)) : (0, head);
        if (to <= from) return;

        var place = Object.WorldMatrix * Matrix4x4.CreateTranslation(-camera.Object.Position);
        var sections = Math.Max(FewestSections, (int)(MathF.Abs(Angles.Y - Angles.X) * (to - from) / Fineness));
        var (lastInner, lastOuter) = SectionAt(from, head, now, place, camera);
        for (var i = 1; i <= sections; i++)
        {
            var (inner, outer) = SectionAt(from + (to - from) * i / sections, head, now, place, camera);
            geometry.Add(lastInner, lastOuter, outer, inner);
            (lastInner, lastOuter) = (inner, outer);
        }
    }

    /// <summary>Both edges of the stroke at a share of its way.</summary>
    (QuadVertex Inner, QuadVertex Outer) SectionAt(float share, float head, float now, in Matrix4x4 place, Camera camera)
    {
        var (sin, cos) = MathF.SinCos((Angles.X + (Angles.Y - Angles.X) * share) * MathF.PI / 180);
        var (radius, height) = (Radius.X + (Radius.Y - Radius.X) * share, Height.X + (Height.Y - Height.X) * share);
        var outwards = Vector3.TransformNormal(new(sin, 0, cos), place);
        var center = Vector3.Transform(new(sin * radius, height, cos * radius), place);
        var turn = radius * (Angles.Y - Angles.X) * MathF.PI / 180;
        var way = new Vector3(cos, 0, -sin) * turn + new Vector3(sin, 0, cos) * (Radius.Y - Radius.X) + Vector3.UnitY * (Height.Y - Height.X);
        var across = Facing switch
        {
            StrokeFacing.Flat => outwards,
            StrokeFacing.Upright => Vector3.TransformNormal(Vector3.UnitY, place),
            _ => Vector3.Cross(Vector3.TransformNormal(way, place), camera.DirectionTo(center)).Normalized() * outwards.Length(),
        };

        var along = Length > 0 ? (head - share) / Length : share;
        var half = across * (Width / 2 * Strength * MathF.Pow(Math.Max(MathF.Sin(MathF.PI * along), 0), Length > 0 ? 0 : Taper));
        var color = ColorAt(share, now);
        color = color.WithAlpha(color.A * Math.Clamp((center.Length() - NearestSeen) / (NearestClear - NearestSeen), 0, 1));
        if (Facing == StrokeFacing.Upright)
        {
            var face = FaceOf(Vector3.Cross(across, Vector3.TransformNormal(way, place)), center);
            color = color.WithAlpha(color.A * face);
            if (Length > 0) half *= MathF.Sqrt(face);          // what swims around a corner grows thin there
        }
        var packed = color.Packed;
        return (Corner(center - half, 1), Corner(center + half, 0));

        QuadVertex Corner(Vector3 corner, float v)
        {
            if (Facing == StrokeFacing.Flat) corner *= 1 - Math.Min(GroundClearance / Math.Max(corner.Length(), 1e-3f), 0.5f);
            return new(corner, new(along, v), packed);
        }
    }

    /// <summary>How clearly a wall is seen: where it turns its edge to the eye it fades, or it would end there as if cut off.</summary>
    static float FaceOf(Vector3 normal, Vector3 fromEye)
    {
        const float clear = 0.6f;
        var face = Math.Min(1, MathF.Abs(Vector3.Dot(normal.Normalized(), fromEye.Normalized())) / clear);
        return face * face * (3 - 2 * face);
    }

    Color ColorAt(float share, float now)
    {
        if (Length > 0) return StartColor.WithAlpha(StartColor.A * Presence * Math.Clamp(Math.Min(share, 1 - share) * 8, 0, 1));
        var age = now - Seconds * (1 - MathF.Sqrt(1 - share));
        var faded = Math.Clamp(age / (Duration * Strength), 0, 1);
        var color = Color.Lerp(StartColor, EndColor, faded * faded);
        return color.WithAlpha(color.A * Presence * Math.Clamp(age / Rise, 0, 1));
    }
}

namespace Vantor.Engine;

/// <summary>
/// A ribbon that its object leaves behind where it moved: the path of a bolt, with its face to the camera, or the surface that a
/// blade has cut through the air.
/// </summary>
public sealed class TrailRenderer : QuadRenderer
{
    /// <summary>Seconds after which the ribbon has faded.</summary>
    public float Duration = 0.3f;

    public float Width = 1;

    /// <summary>Metres from the object upwards to the tip of a blade: the ribbon lies between both. 0 for what has none.</summary>
    public float Blade;

    /// <summary>Metres per second below which the blade's tip leaves nothing.</summary>
    public float Slowest;

    public Color StartColor = Color.White;

    public Color EndColor = Color.White.WithAlpha(0);

    /// <summary>Metres between two points that are worth remembering.</summary>
    const float Closest = 0.03f;

    /// <summary>Metres in a frame beyond which the object was put somewhere else: nothing flies so far.</summary>
    const float Jump = 10;

    /// <summary>Rectangles between two points: at thirty frames per second a curve is only a few points long.</summary>
    const int Smoothness = 4;

    /// <param name="Half">Half the width, in metres.</param>
    /// <param name="Heel">The way from the tip of a blade to its lower end.</param>
    readonly record struct Point(Vector3 Position, float Half, Vector3 Heel, double Time);

    readonly List<Point> points = [];

    Vector3 latest;

    public override Bounds WorldBounds
    {
        get
        {
            if (points.Count < 2) return Bounds.Empty;
            var bounds = Bounds.Empty;
            foreach (var point in points)
                bounds = bounds.With(point.Position - new Vector3(point.Half)).With(point.Position + new Vector3(point.Half))
                .With(point.Position + point.Heel);
            return bounds;
        }
    }

    protected override void Enabled()
    {
        points.Clear();
        base.Enabled();
    }

    protected override void LateStep()
    {
        var now = Clock.Time;
        var faded = 0;
        while (faded < points.Count && points[faded].Time < now - Duration) faded++;
        points.RemoveRange(0, faded);
        var size = MathF.Abs(Object.Scale.Y);
        var heel = Object.Rotation.Rotate(Vector3.UnitY) * (-Blade * size);
        var place = Object.Position - heel;
        var speed = Vector3.Distance(latest, place) / Math.Max(Clock.FrameTime, 0.001f);
        latest = place;
        if (speed < Slowest) return;
        var way = points.Count == 0 ? Jump : Vector3.Distance(points[^1].Position, place);
        if (way < Closest) return;
        if (way >= Jump) points.Clear();
        points.Add(new(place, Width / 2 * size, heel, now));
    }

    public override void Fill(QuadGeometry geometry, Camera camera)
    {
        if (points.Count < 2) return;
        var (left, right, age) = EdgesAt(0, 0, camera);
        for (var i = 0; i < points.Count - 1; i++)
            for (var step = 1; step <= Smoothness; step++)
            {
                var (nextLeft, nextRight, nextAge) = EdgesAt(i, (float)step / Smoothness, camera);
                geometry.Add(Corner(left, age, 1), Corner(right, age, 0), Corner(nextRight, nextAge, 0), Corner(nextLeft, nextAge, 1));
                (left, right, age) = (nextLeft, nextRight, nextAge);
            }
    }

    QuadVertex Corner(Vector3 position, float age, float v) => new(position, new(age, v), Color.Lerp(StartColor, EndColor, age).Packed);

    /// <summary>Both edges of the ribbon on the smooth curve through the points, and their age from 0 to 1.</summary>
    (Vector3 Left, Vector3 Right, float Age) EdgesAt(int index, float share, Camera camera)
    {
        var (before, from, to, after) =
            (points[Math.Max(index - 1, 0)], points[index], points[index + 1], points[Math.Min(index + 2, points.Count - 1)]);
        var center = SmoothCurve.Through(before.Position, from.Position, to.Position, after.Position, share) - camera.Object.Position;
        var time = from.Time + (to.Time - from.Time) * share;
        var age = Math.Clamp((float)(Clock.Time - time) / Duration, 0, 1);
        if (Blade > 0) return (center, center + Vector3.Lerp(from.Heel, to.Heel, share) * (1 - age * age), age);
        var half = from.Half + (to.Half - from.Half) * share;
        var up = Vector3.Cross(to.Position - from.Position, camera.DirectionTo(center)).Normalized() * half;
        return (center - up, center + up, age);
    }
}

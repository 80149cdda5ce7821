namespace Vantor.Game;

/// <summary>Moves its object over the meadow's ground, around people, trees, walls and water.</summary>
public sealed class MeadowWalker : Component
{
    const int Water = 1 << SceneLayer.Water, Solid = 1 << 9 | 1 << SceneLayer.Obstacle | Water | 1 << 16 | 1 << SceneLayer.Fence;
    const float HighestStep = 0.5f, Patience = 1.5f, Gravity = 16, Gathering = 4f / FrameClock.FramesPerSecond;

    /// <summary>Degrees by which the walker tries to pass an obstacle, the smallest way round first.</summary>
    static readonly float[] detours = [0, 20, -20, 40, -40, 65, -65, 95, -95, 135, -135];

    static readonly List<MeadowWalker> all = [];

    /// <summary>Metres of room that the walker takes, from his middle.</summary>
    public float Radius = 0.55f;

    /// <summary>Degrees per second by which the walker turns at full speed.</summary>
    public float Agility = 420;

    float yaw, wantedYaw, speed, blockedFor;
    Vector3 goal, from, to;
    float leapTime, leapLength, leapHeight;

    public bool IsGoing { get; private set; }

    /// <summary>Whether the walker waits on his way until it is open again.</summary>
    public bool IsBlocked => blockedFor > 0;

    public bool IsLeaping => IsMoved && leapHeight > 0;

    /// <summary>The share of the leap that is over, from 0 to 1; less than 0 while the walker gathers strength.</summary>
    public float LeapShare => leapTime / leapLength;

    bool IsMoved => leapTime < leapLength;

    public Vector3 Position => Object.LocalPosition;

    /// <summary>The place where others must expect the walker.</summary>
    Vector3 Place => IsMoved ? to : Position;

    protected override void Enabled() => all.Add(this);

    protected override void Disabled() => all.Remove(this);

    /// <summary>Finds the ground at a place that is not more than two metres above a height; none where there is water.</summary>
    public static bool FindGround(Vector3 place, out Vector3 ground)
    {
        var isFound = Physics.CastRay(new(place + new Vector3(0, 2, 0), -Vector3.UnitY), out var hit, 30, Solid);
        ground = hit.Point;
        return isFound && !SceneLayer.IsIn(Water, hit.Object.Layer);
    }

    /// <summary>Whether a place is dry, even and out of everything's way.</summary>
    public static bool IsFree(Vector3 place, float radius)
    {
        if (!FindGround(place, out var ground)) return false;
        foreach (var way in (ReadOnlySpan<Vector3>)[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ])
            if (!FindGround(ground + way * radius, out var edge) || !IsClear(ground, edge) || MathF.Abs(edge.Y - ground.Y) > radius * 0.3f)
                return false;
        return true;
    }

    static bool IsClear(Vector3 from, Vector3 to)
    {
        var up = new Vector3(0, 1, 0);
        return !Physics.SweepBall(new(from + up, to - from), 0.45f, Vector3.Distance(from, to), Solid)
            && !Physics.CastLine(from + up, to + up, out _, Solid);
    }

    public void Stand(Vector3 place, float yaw)
    {
        FindGround(place, out var ground);
        Object.LocalPosition = ground;
        this.yaw = wantedYaw = yaw;
        Object.LocalRotation = Geometry.Rotation(0, yaw, 0);
    }

    /// <param name="speed">Metres per second, as the feet of the motion go.</param>
    public void Go(Vector3 goal, float speed)
    {
        (this.goal, this.speed, blockedFor) = (goal, speed, 0);
        IsGoing = true;
    }

    public void Stop()
    {
        IsGoing = false;
        blockedFor = 0;
        wantedYaw = yaw;
    }

    public void Face(Vector3 point) => wantedYaw = YawTo(point);

    public void Leap(Vector3 place, float height)
    {
        if (!FindGround(place, out var ground) || !HasRoom(ground) || !IsClear(Position + Vector3.UnitY, ground + Vector3.UnitY)) ground = Place;
        Begin(ground, height, 2 * MathF.Sqrt(2 * height / Gravity));
        leapTime = -Gathering;
    }

    /// <summary>Pushes the walker over the ground, at first fast, unless something is in the way.</summary>
    public void Slide(Vector3 place, float seconds)
    {
        if (FindGround(place, out var ground) && HasRoom(ground) && IsClear(Position, ground)) Begin(ground, 0, seconds);
    }

    void Begin(Vector3 place, float height, float seconds)
    {
        (from, to, leapHeight, leapTime, leapLength) = (Position, place, height, 0, seconds);
        IsGoing = false;
    }

    protected override void Step()
    {
        if (IsMoved) Move();
        else if (IsGoing) Walk();
        else Turn(wantedYaw, Agility);
    }

    void Move()
    {
        leapTime += Clock.FrameTime;
        var share = Math.Clamp(LeapShare, 0, 1);
        Object.LocalPosition = leapHeight > 0
            ? Vector3.Lerp(from, to, share) + new Vector3(0, 4 * leapHeight * share * (1 - share), 0)
            : Vector3.Lerp(from, to, 1 - (1 - share) * (1 - share));
        Turn(wantedYaw, Agility);
    }

    void Walk()
    {
        var left = Flat(goal - Position).Length();
        var step = speed * Clock.FrameTime;
        if (left <= step || blockedFor > Patience)
        {
            Stop();
            return;
        }

        var way = FindWay(YawTo(goal), Math.Min(left, Radius + speed * 0.5f));
        // Near the goal the walker turns on the spot rather than circling around it.
        if (way is { } found) Turn(found, Math.Max(Agility, 90 * speed / left));
        var next = Position + Geometry.Way(yaw) * step;
        if (way is null || !HasRoom(next) || !FindGround(next, out var ground) || MathF.Abs(ground.Y - Position.Y) > HighestStep)
        {
            blockedFor += Clock.FrameTime;
            return;
        }
        blockedFor = 0;
        Object.LocalPosition = ground;
    }

    /// <summary>Whether nobody is in the way at a place, except those from whom it would lead away.</summary>
    bool HasRoom(Vector3 place)
    {
        foreach (var other in all)
        {
            if (other == this) continue;
            var distance = Flat(other.Place - place).Length();
            if (distance < (Radius + other.Radius) * 0.8f && distance < Flat(other.Place - Position).Length()) return false;
        }
        return true;
    }

    float? FindWay(float wanted, float reach)
    {
        foreach (var detour in detours)
            if (IsOpen(Geometry.Way(wanted + detour), reach)) return wanted + detour;
        return null;
    }

    bool IsOpen(Vector3 direction, float reach)
    {
        foreach (var other in all)
        {
            if (other == this) continue;
            var offset = Flat(other.Place - Position);
            var ahead = Vector3.Dot(offset, direction);
            if (ahead <= 0 || ahead > reach + other.Radius) continue;
            if ((offset - direction * ahead).Length() < Radius + other.Radius) return false;
        }
        return FindGround(Position + direction * reach, out var ground) && IsClear(Position, ground);
    }

    void Turn(float wanted, float degreesPerSecond)
    {
        var angle = Geometry.Turn(wanted - yaw + 180) - 180;
        if (angle == 0) return;
        var most = degreesPerSecond * Clock.FrameTime;
        yaw = Geometry.Turn(yaw + Math.Clamp(angle, -most, most));
        Object.LocalRotation = Geometry.Rotation(0, yaw, 0);
    }

    float YawTo(Vector3 point) => Geometry.Yaw(point - Position);

    static Vector3 Flat(Vector3 way) => way with { Y = 0 };
}

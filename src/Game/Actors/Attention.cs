namespace Vantor.Game;

/// <summary>
/// Has somebody of a town notice the player who comes by: he looks up after a moment, turns to him, greets him once, and goes back to what he did.
/// Whoever is busy only glances.
/// </summary>
public sealed class Attention : Component
{
    const float Notices = 12, Greets = 7, Leaves = 18;                   // metres
    const float TurnsFrom = 38, MostTurn = 85, TurningHaste = 3.5f;      // degrees aside; shares of the way that the body turns in a second
    const float InFront = 115, Behind = 150;                             // degrees aside: up to where he greets somebody, and does not notice him
    const float Friendly = 0.7f;                                         // how many greet; the others look on
    const float Easing = 0.3f;                                           // seconds in which a greeting begins, and ends

    /// <summary>The motion with which the person greets. Whoever has none is busy: his hands must stay where they are.</summary>
    public MotionClip? Greeting;

    /// <summary>Whether the person cannot turn round, for he sits.</summary>
    public bool StaysPut;

    Gaze gaze = null!;
    ClipPlayer? motions;
    Quaternion rest;                                                     // how he stands at his work
    float turned;                                                        // degrees from that
    float next;                                                          // seconds until he looks up, or away again
    bool isLooking, hasGreeted;
    float greeting = float.PositiveInfinity;                             // seconds since it began
    float workedUntil;                                                   // where his work's motion was then

    /// <summary>Whether the person is greeting the player just now.</summary>
    public bool IsGreeting => greeting < Greeting?.Length;

    bool IsBusy => Greeting is null;

    protected override void Enabled()
    {
        gaze = Object.GetOrAdd<Gaze>();
        gaze.Take(Object);
        motions = Object.Get<ClipPlayer>();
        (rest, turned, greeting, hasGreeted) = (Object.LocalRotation, 0, float.PositiveInfinity, false);
    }

    protected override void Step()
    {
        if (InGameManager.Instance?.Players[0] is not { mValidState: true } player) return;
        var way = player.Object.Position - Object.Position;
        var distance = way.LengthSquared();
        if (distance > Leaves * Leaves) hasGreeted = false;
        if (distance > Notices * Notices)
        {
            isLooking = false;
            next = IsBusy ? 0.2f + 0.9f * Moment : 0.1f + 0.7f * Moment;
        }
        else Notice(player, way);
        EndGreeting();
        if (!IsBusy && !StaysPut) TurnTo(way);
    }

    /// <summary>A number from 0 to 1 that differs from place to place in town: heads turn one after the other.</summary>
    float Moment => MathF.Abs(Object.Position.X * 7.3f + Object.Position.Z * 3.1f) % 1;

    void Notice(PlayerActor player, Vector3 way)
    {
        next -= Clock.FrameTime;
        if (next < 0)
        {
            isLooking = !isLooking;
            next = (IsBusy, isLooking) switch
            {
                (true, true) => 2 + 1.5f * Moment,
                (true, false) => 3 + 3 * Moment,
                (_, true) => 5 + 3 * Moment,
                _ => 2 + 2 * Moment,
            };
        }
        if (!isLooking && !IsGreeting) return;
        gaze.LookAt(player.Eyes, withChest: !IsBusy);
        if (CanGreet(way) && player.IsGreetedFrom(gaze.Eyes ?? Object.Position)) BeginGreeting();
    }

    bool CanGreet(Vector3 way) => !hasGreeted && !IsBusy && Moment < Friendly && way.LengthSquared() < Greets * Greets
        && MathF.Abs(Geometry.Aside(Object.Forward, way)) < InFront;

    void BeginGreeting()
    {
        (hasGreeted, greeting) = (true, 0);
        if (motions?.DefaultClip is not { } work) return;
        workedUntil = motions[work.Name]?.Time ?? 0;
        motions.Add(Greeting!);
        motions.CrossFade(Greeting!.Name, Easing);
    }

    /// <summary>Lets the person take up his work where he left it before the greeting.</summary>
    void EndGreeting()
    {
        if (!IsGreeting) return;
        greeting += Clock.FrameTime;
        if (greeting < Greeting!.Length - Easing) return;
        greeting = float.PositiveInfinity;
        if (motions is not { DefaultClip: { } work } || !motions.IsPlaying(Greeting.Name)) return;
        motions.CrossFade(work.Name, Easing);
        motions[work.Name]?.Time = workedUntil;
    }

    /// <summary>Turns the whole body where a neck does not reach, and turns it back later.</summary>
    void TurnTo(Vector3 way)
    {
        var aside = isLooking || IsGreeting ? Geometry.Aside(Geometry.Aside(Object.Forward, way) + turned) : 0;
        var wanted = MathF.Abs(aside) is < TurnsFrom or > Behind ? 0 : Math.Clamp(aside - MathF.CopySign(TurnsFrom / 2, aside), -MostTurn, MostTurn);
        if (wanted == turned) return;
        turned = MathF.Abs(wanted - turned) < 0.3f ? wanted : turned + (wanted - turned) * (1 - MathF.Exp(-TurningHaste * Clock.FrameTime));
        Object.LocalRotation = rest * Geometry.Rotation(0, turned, 0);
    }

    protected override void Disabled()
    {
        if (turned != 0) Object.LocalRotation = rest;
        (turned, isLooking) = (0, false);
    }
}

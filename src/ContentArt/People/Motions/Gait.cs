namespace Vantor.ContentArt.People;

/// <summary>
/// Walking and running on the spot. A foot that carries goes back exactly as fast as the ground passes by, so that it does not slide.
/// </summary>
/// <param name="Speed">Metres per second over the ground.</param>
/// <param name="Frames">Frames for two steps.</param>
/// <param name="Ahead">Metres before the hips at which a foot lands, and <paramref name="Behind"/> behind them at which it leaves.</param>
/// <param name="Kick">Metres that the heel swings up behind.</param>
/// <param name="Lean">Degrees by which the body bows ahead.</param>
/// <param name="Bounce">Metres that the hips rise and fall; <paramref name="Drop"/> how much lower than standing they are.</param>
sealed record Gait(float Speed, int Frames, float Ahead, float Behind, float Kick, float Lean, float Bounce, float Drop)
{
    public static readonly Gait Walk = new(1.4f, 32, 0.30f, 0.34f, 0.10f, 3, 0.030f, 0.032f);
    public static readonly Gait Run = new(5, 20, 0.22f, 0.60f, 0.37f, 21, 0.070f, 0.035f);
    public static readonly Gait FastRun = new(7, 18, 0.26f, 0.68f, 0.42f, 24, 0.095f, 0.084f);

    public float Length => (float)Frames / Motion.FramesPerSecond;

    /// <summary>The share of a round for which a foot carries.</summary>
    float Carrying(float stride) => (Ahead + Behind) * stride / Speed / Length;

    /// <param name="stride">The length of a figure's legs against a grown man's.</param>
    /// <param name="arms">The upper body at a phase from 0 to 1, the left leg farthest ahead at 0.</param>
    public Motion On(float stride, Func<float, Pose, Pose> arms) => new(Length, time =>
    {
        var phase = time / Length % 1;
        var carrying = Carrying(stride);
        var isRunning = Speed > 2;
        // A walker's legs are farthest apart when a foot lands, a runner's in the air before that.
        var apart = isRunning ? phase + (0.5f - carrying) / 2 : phase;
        var cos = MathF.Cos(apart * 2 * MathF.PI);
        // A runner is lowest in the middle of a step, a walker highest.
        var beat = MathF.Cos((phase - carrying / 2) * 4 * MathF.PI) * (isRunning ? 1 : -1);
        // The hip rises over the foot that carries, and the shoulder sinks: that is what one sees of a run from behind.
        var side = MathF.Sin((phase - carrying / 2 + 0.25f) * 2 * MathF.PI);
        var pose = new Pose
        {
            Hips = new(side * (isRunning ? 0.016f : 0.030f), -Drop - Bounce * beat * 0.5f, 0),
            // All of the bow is in the hips: above them the back is straight, the chest open and the head up.
            HipTurn = new(Lean, -cos * (isRunning ? 16 : 10), -side * (isRunning ? 5 : 6)),
            Waist = new(Lean * -0.1f, cos * (isRunning ? 38 : 24), side * (isRunning ? 11 : 9)),
            Look = new(Lean * -0.3f, 0, -side),
            LeftLeg = Foot(phase, carrying),
            RightLeg = Foot((phase + 0.5f) % 1, carrying),
        };
        return arms(apart, pose);
    }) { Wrap = "loop", Speed = Speed };

    /// <summary>A foot that lands at phase 0, carries, and swings back ahead.</summary>
    Leg Foot(float phase, float carrying)
    {
        if (phase < carrying)
        {
            var share = phase / carrying;
            var land = Math.Clamp(1 - share * 5, 0, 1);
            var push = Math.Clamp((share - 0.45f) / 0.55f, 0, 1);
            return new() { Foot = new(-0.035f, 0, Ahead - (Ahead + Behind) * share),
                Heel = -14 * land * land + 46 * push * push, Turn = 4 };
        }
        var swing = (phase - carrying) / (1 - carrying);
        return Speed > 2 ? new()
        {
            // The leg stays stretched far behind until the other one lands, folds below the hips, and the knee leads it ahead.
            Foot = new(-0.045f, Kick * Through(swing, (0, 0), (0.14f, 0.28f), (0.34f, 0.84f), (0.50f, 1), (0.66f, 0.80f), (0.80f, 0.56f),
                (0.92f, 0.26f), (1, 0)),
                Through(swing, (0, -Behind), (0.14f, -Behind - 0.16f), (0.34f, -Behind - 0.08f), (0.50f, -0.30f), (0.66f, 0.14f),
                    (0.80f, Ahead + 0.14f), (0.92f, Ahead + 0.18f), (1, Ahead))),
            Heel = Through(swing, (0, 56), (0.20f, 84), (0.50f, 62), (0.80f, 8), (1, -12)), Turn = 4,
        } : new()
        {
            Foot = new(-0.035f, Through(swing, (0, 0), (0.30f, Kick), (0.58f, Kick * 0.72f), (0.84f, Kick * 0.28f), (1, 0)),
                Through(swing, (0, -Behind), (0.16f, -Behind - 0.05f), (0.5f, -0.02f), (0.86f, Ahead + 0.03f), (1, Ahead))),
            Heel = Through(swing, (0, 46), (0.22f, 52), (0.55f, 10), (0.85f, -14), (1, -14)), Turn = 4,
        };
    }

    /// <summary>A smooth way through points given as (share, value).</summary>
    static float Through(float at, params ReadOnlySpan<(float At, float Value)> points)
    {
        var next = 1;
        while (next < points.Length - 1 && points[next].At < at) next++;
        var (a, b) = (points[next - 1], points[next]);
        float Slope(int i, ReadOnlySpan<(float At, float Value)> points) =>
            i == 0 || i == points.Length - 1 ? 0
                : (points[i + 1].Value - points[i - 1].Value) / (points[i + 1].At - points[i - 1].At);
        var (from, to) = (Slope(next - 1, points), Slope(next, points));
        var span = b.At - a.At;
        var t = Math.Clamp((at - a.At) / span, 0, 1);
        return a.Value * (1 + 2 * t) * (1 - t) * (1 - t) + b.Value * t * t * (3 - 2 * t)
            + span * (from * t * (1 - t) * (1 - t) + to * t * t * (t - 1));
    }
}

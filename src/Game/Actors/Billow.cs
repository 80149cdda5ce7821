namespace Vantor.Game;

/// <summary>
/// Cloth and hair that hang behind a body and lag when it starts, stops or turns, and settle afterwards. Motions only know of bodies that go straight
/// on.
/// </summary>
public sealed class Billow : Component
{
    /// <summary>
    /// The spring that leads the cloth back: how strongly it draws, and how soon it calms. The cloth is still again after a second.
    /// </summary>
    const float Stiffness = 46, Damping = 7;

    // metres from the body's middle to the hem, and from the shoulders down to it
    const float Behind = 0.4f, Length = 1.1f;
    const float Farthest = 0.75f, IntoBody = 0.02f;                      // metres that the hem may lag
    const float Jump = 3, Stillness = 0.004f, LongestStep = 1 / 30f;

    /// <summary>The share of the lag by which each bone bends, on top of those above it.</summary>
    static readonly (string Bone, float Share)[] hanging =
        [("Cape 1", 0.40f), ("Cape 2", 0.40f), ("Cape 3", 0.35f), ("Hair 1", 0.35f), ("Hair 2", 0.40f)];

    readonly Bend[] bends = new Bend[hanging.Length];
    Vector3 place, pace;                                                 // of the hem, if it hung still
    Vector3 lag, swing;                                                  // metres over the ground, and metres per second

    protected override void Enabled()
    {
        var bones = Object.Get<PlayerCharSkeleton>();
        for (var i = 0; i < hanging.Length; i++) bends[i].Bone = bones?.FindBone(hanging[i].Bone);
        (place, pace, lag, swing) = (default, default, default, default);
    }

    /// <summary>Bends the cloth after the clips have posed the body, before it is drawn.</summary>
    protected override void LateStep()
    {
        foreach (ref var bend in bends.AsSpan()) bend.Straighten();
        var seconds = Math.Min(Clock.FrameTime, LongestStep);
        if (seconds <= 0) return;
        Follow(seconds);
        if (lag.Length() < Stillness) return;

        var (axis, angle) = (Vector3.Cross(-Vector3.UnitY, lag.Normalized()), MathF.Atan(lag.Length() / Length));
        for (var i = 0; i < hanging.Length; i++)
            bends[i].Apply(Vector3.Zero, Quaternion.CreateFromAxisAngle(axis, angle * hanging[i].Share));
    }

    /// <summary>Moves the hem, which keeps its pace when the body changes its own, until the cloth pulls it along.</summary>
    void Follow(float seconds)
    {
        var forward = Object.Forward;
        var next = (Object.Position - forward * Behind) with { Y = 0 };
        var way = next - place;
        place = next;
        if (way.Length() > Jump)
        {
            (pace, lag, swing) = (default, default, default);
            return;
        }
        swing += pace - way / seconds;
        pace = way / seconds;
        swing -= (lag * Stiffness + swing * Damping) * seconds;
        lag += swing * seconds;

        var inwards = Vector3.Dot(lag, forward) - IntoBody;
        if (inwards > 0) lag -= forward * inwards;
        if (lag.Length() > Farthest) lag *= Farthest / lag.Length();
    }

    protected override void Disabled()
    {
        foreach (ref var bend in bends.AsSpan()) bend.Straighten();
    }
}

using System.Reflection;

namespace Vantor.Engine;

/// <summary>The frame step: time passes in all clips, one pose comes out of them, and their events are told.</summary>
public sealed partial class ClipPlayer
{
    /// <summary>The weight from which on a clip counts as whole: so little is left to blend that nobody sees the difference.</summary>
    const float Whole = 0.999f;

    const BindingFlags Callable = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    readonly Stack<ClipPose> sparePoses = new();

    bool hasPosed;                       // since it was shown: there is a pose to fade from
    bool isPoseMissed;
    long lastSeen = -1;
    bool isSmall;                        // in all pictures that show it

    internal ClipPose TakePose(MotionClip clip)
    {
        if (!sparePoses.TryPop(out var pose)) pose = new();
        pose.Take(clip, Object);
        return pose;
    }

    internal void GiveBack(ClipPose pose) => sparePoses.Push(pose);

    internal void Take(ClipState state)
    {
        if (!shown.Contains(state)) shown.Add(state);
    }

    protected override void Animate()
    {
        if (shown.Count == 0) return;
        var (before, after) = (0f, 0f);
        for (var i = 0; i < shown.Count; i++)
        {
            before += shown[i].Weight;
            shown[i].Advance(Clock.FrameTime * Pace);
            after += shown[i].Weight;
        }

        if (PosesOnlyWhenSeen && lastSeen < Clock.Frame - 1) isPoseMissed = true;
        // A clip that fades in alone starts from the pose that is there: each step takes its part of what is left.
        // each frame half of the far ones
        else if (!IsFar && !isSmall || !hasPosed || isPoseMissed || ((Clock.Frame ^ GetHashCode()) & 1) == 0)
            Pose(before >= Whole || after >= Whole || isPoseMissed ? 1 : (after - before) / (1 - before));

        for (var i = 0; i < shown.Count; i++) shown[i].TellEvents();
        Forget();
    }

    /// <summary>Shows at once how things stand, on hidden objects too.</summary>
    public void Sample()
    {
        Pose(1);
        Forget();
    }

    /// <param name="share">How much of the new pose to take.</param>
    void Pose(float share)
    {
        hasPosed = true;
        isPoseMissed = false;
        var (total, isFading) = (0f, false);
        for (var i = 0; i < shown.Count; i++)                        // a pose may hide the player itself, which empties the list
        {
            var state = shown[i];
            total += state.Weight;
            isFading |= state.IsFading;
            if (state is not { IsAwaited: true, Weight: 0 }) continue;
            state.IsAwaited = false;
            state.Show(1);
        }
        if (share <= 0 || total <= 0) return;

        var counted = total * (1 - share) / share;
        for (var i = 0; i < shown.Count; i++)
        {
            var state = shown[i];
            if (state.Weight <= 0) continue;
            counted += state.Weight;
            if (!isFading) state.IsAwaited = false;
            state.Show(state.Weight / counted);
        }
    }

    /// <summary>Lets go of what has ended or faded out and was shown for the last time.</summary>
    void Forget()
    {
        for (var i = shown.Count - 1; i >= 0; i--)
        {
            var state = shown[i];
            if (state is { Weight: 0, IsFading: false, IsPlaying: true }) state.Stop();
            if (state.IsPlaying || state.IsAwaited) continue;
            state.Leave();
            shown.RemoveAt(i);
        }
    }

    /// <summary>Called when a camera sees something that the clips move.</summary>
    internal void See(bool isSmall)
    {
        if (isPoseMissed && lastSeen < Clock.Frame) Stage.AddLatecomer(this);
        this.isSmall = isSmall && (this.isSmall || lastSeen < Clock.Frame);
        lastSeen = Clock.Frame;
    }

    /// <summary>Shows the pose that was left out, just before it is drawn.</summary>
    internal void CatchUp()
    {
        if (isPoseMissed) Pose(1);
    }

    internal Callback? Find(ClipEvent happening)
    {
        if (ListenerFor(happening) is { } listener)
            return new() { Target = listener, Method = happening.Call, Constant = happening.With == "" ? null : happening.With };
        Log.Warning($"{this}: a clip calls {happening.Call}, which no component here has");
        return null;
    }

    internal Component? ListenerFor(ClipEvent happening) => Object.Components.FirstOrDefault(component =>
        component.GetType().GetMethods(Callable).Any(method => method.Name == happening.Call && method.GetParameters().Length <= 1));
}

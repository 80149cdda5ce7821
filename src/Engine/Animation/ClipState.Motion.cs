namespace Vantor.Engine;

/// <summary>What the player does with a clip in a frame: time passes, the pose is shown, events are told.</summary>
public sealed partial class ClipState
{
    const float Instant = 1e-5f;

    ClipPose? pose;
    Callback?[]? calls;
    float fadeSpeed;
    float toldUntil;
    (float From, float To) passed;

    /// <summary>How much the clip counts among those that play, and what a cross-fade makes of that.</summary>
    internal float Weight { get; private set; }

    internal float WantedWeight { get; private set; }

    internal bool IsFading => Weight != WantedWeight;

    /// <summary>Whether the clip stands still at a moment that was not shown yet.</summary>
    internal bool IsAwaited { get; set; }

    /// <summary>How long a round takes until everything repeats; 0 for a clip that has one round only.</summary>
    float Period => Wrap switch { ClipWrap.Loop => Length, ClipWrap.PingPong => Length * 2, _ => 0 };

    internal void Fade(float weight, float seconds) => (WantedWeight, fadeSpeed) = (weight, 1 / seconds);

    internal void Advance(float seconds)
    {
        if (IsFading)
        {
            var step = seconds * fadeSpeed;
            Weight = Math.Clamp(WantedWeight, Weight - step, Weight + step);
        }
        if (!isPlaying) return;

        time += seconds * Speed;
        if (Wrap == ClipWrap.Once && (Speed > 0 && time >= Length || Speed < 0 && time <= 0))
        {
            time = Math.Clamp(time, 0, Length);
            isPlaying = false;
            IsAwaited = true;                                        // the last pose is still to be shown
        }
        passed = (toldUntil, time);
        if (Period > 0) time -= MathF.Floor(time / Period) * Period;
        toldUntil = time;
    }

    /// <param name="share">How much of the clip's pose to take; the rest stays as it is.</param>
    internal void Show(float share)
    {
        pose ??= player.TakePose(Clip);
        pose.Apply(Wrap == ClipWrap.PingPong && time > Length ? 2 * Length - time : Math.Clamp(time, 0, Length), share);
    }

    /// <summary>Calls what lay on the way in this step.</summary>
    internal void TellEvents()
    {
        var (from, to) = passed;
        passed = default;
        if (from == to) return;
        calls ??= new Callback?[Clip.Events.Count];
        for (var i = 0; i < calls.Length; i++)
        {
            var happening = Clip.Events[i];
            if (!IsPassed(happening.At, from, to) && !(Wrap == ClipWrap.PingPong && IsPassed(2 * Length - happening.At, from, to))) continue;
            calls[i] ??= player.Find(happening);
            calls[i]?.Run();
        }
    }

    bool IsPassed(float moment, float from, float to)
    {
        if (to < from) (moment, from, to) = (Period - moment, Period - from, Period - to);       // backwards is forwards, mirrored
        if (Period <= 0) return from < moment && moment <= to;
        return Rounds(to) > Rounds(from);

        float Rounds(float time) => Math.Max(MathF.Floor((time - moment) / Period) + 1, 0);
    }
}

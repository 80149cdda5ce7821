namespace Vantor.Engine;

/// <summary>How far one player is in one clip. All of it can be changed while the clip plays.</summary>
public sealed partial class ClipState
{
    readonly ClipPlayer player;
    float time;
    bool isPlaying;

    internal ClipState(ClipPlayer player, MotionClip clip) => (this.player, Clip) = (player, clip);

    public MotionClip Clip { get; }
    public string Name => Clip.Name;
    public float Length => Clip.Length;
    public ClipWrap Wrap => Clip.Wrap;

    /// <summary>
    /// Seconds from the beginning. Loops count each round anew; one that turns round counts there and back. A clip that
    /// does not play shows the moment that is set here in the next animation step.
    /// </summary>
    public float Time
    {
        get => time;
        set
        {
            GoTo(value);
            if (isPlaying) return;
            IsAwaited = true;
            player.Take(this);
        }
    }

    /// <summary>How far the clip has played, in lengths of it: 1 is its end.</summary>
    public float NormalizedTime { get => Length > 0 ? time / Length : 0; set => Time = value * Length; }

    /// <summary>How fast the clip plays: 1 as it was made, 0 stands still, -1 runs backwards.</summary>
    public float Speed { get; set; } = 1;

    public bool IsPlaying
    {
        get => isPlaying;
        set
        {
            if (isPlaying == value) return;
            isPlaying = value;
            IsAwaited = false;
            Weight = WantedWeight = value ? 1 : 0;
            if (value) player.Take(this);
        }
    }

    /// <summary>Begins anew, or at the end when it runs backwards.</summary>
    internal void Start(float weight)
    {
        pose?.Bind(player.Object);
        GoTo(Speed < 0 ? Length : 0);
        IsPlaying = true;
        Weight = WantedWeight = weight;
    }

    internal void Stop()
    {
        isPlaying = IsAwaited = false;
        time = 0;
        Leave();
    }

    /// <summary>Takes no part any more, but remembers where it ended.</summary>
    internal void Leave()
    {
        Weight = WantedWeight = 0;
        if (pose is not { IsPlacingOnly: true }) return;
        player.GiveBack(pose);
        pose = null;
    }

    void GoTo(float moment)
    {
        passed = default;
        time = float.IsFinite(moment) ? moment : 0;
        toldUntil = time - MathF.CopySign(Instant, Speed);       // what happens at that very moment is still to be told
    }
}

namespace Vantor.Game;

/// <summary>Destroys an effect once it has played. Whoever holds it sees it as missing from then on.</summary>
public sealed class EffectDestroy : Component
{
    /// <summary>The particle systems of the effect.</summary>
    public ParticleSystem[] EffectInterval = [];

    /// <summary>Seconds until the end; 0 takes the longest duration of the particle systems.</summary>
    public float Lifttime;

    protected override void FirstRun() => TimeSetting();

    public void TimeSetting()
    {
        EffectInterval = [.. Object.GetAllBelow<ParticleSystem>()];
        if (Lifttime == 0)
            foreach (var system in EffectInterval) Lifttime = Math.Max(Lifttime, system.Duration);
        ResetDestroy();
    }

    /// <summary>Begins the wait anew.</summary>
    public void ResetDestroy()
    {
        CancelCalls(CallDestroy);
        CallAfter(Lifttime, CallDestroy);
    }

    public void CallDestroy() => Object.Destroy();
}

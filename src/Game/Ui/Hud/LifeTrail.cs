namespace Vantor.Game;

/// <summary>What a blow took from a bar of life stays dull for a moment before it goes. A heavy blow shakes the whole plate.</summary>
public sealed class LifeTrail : Component
{
    const float SecondsHeld = 0.15f, Speed = 1.8f;               // the latter in bars per second
    const float Heavy = 0.12f;                                   // share of the bar that a blow must take to shake the plate
    const float Width = 7, Pace = 70, Calming = 4;               // pixels; of the shaking

    public ProgressBar? Life, Trail;

    float last, held, shaking;

    protected override void Step()
    {
        if (Life is null || Trail is null) return;
        Trail.Object.IsActive = Life.Object.IsActive;            // of other players nobody sees the life
        if (Life.Value < last)
        {
            held = SecondsHeld;
            if (last - Life.Value > Heavy) shaking = 1;
        }
        last = Life.Value;
        if (Trail.Value <= last) Trail.Value = last;
        else if ((held -= Clock.FrameTime) <= 0) Trail.Value = Math.Max(last, Trail.Value - Speed * Clock.FrameTime);
        Shake();
    }

    void Shake()
    {
        if (shaking == 0) return;
        shaking = Math.Max(0, shaking - Calming * Clock.FrameTime);
        Object.LocalPosition = Object.LocalPosition with { X = Width * shaking * shaking * MathF.Sin(shaking * Pace / Calming) };
    }
}

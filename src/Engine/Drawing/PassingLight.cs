namespace Vantor.Engine;

/// <summary>Light that an effect throws on people and ground around it: it leaps up and fades, or burns as long as it is there.</summary>
public sealed class PassingLight : Component
{
    public Color Color = Color.White;

    /// <summary>Metres within which the light is seen.</summary>
    public float Reach = 8;

    /// <summary>Seconds until the light leaps up, and for which it burns; 0 for a fire that does not go out.</summary>
    public float Delay, Seconds = 1;

    /// <summary>From 0 to 1: how much of the day around is gone while it shines, as if it outshone the sun.</summary>
    public float Outshines;

    double begin;

    /// <summary>How strong the light is at its brightest, from 0 to 1.</summary>
    public float Strength
    {
        get
        {
            var age = (float)(Clock.Time - begin - Delay);
            if (Seconds == 0) return 0.6f + 0.07f * MathF.Sin(age * 9) + 0.05f * MathF.Sin(age * 23);
            var share = age / Seconds;
            return share is < 0 or > 1 ? 0 : Math.Min(share * 8, 1) * (1 - share * share);
        }
    }

    protected override void Enabled()
    {
        begin = Clock.Time;
        Stage.Add(this);
    }

    protected override void Disabled() => Stage.Remove(this);
}

namespace Vantor.Engine;

/// <summary>Light that an effect throws on people and ground around it: it leaps up and fades.</summary>
public sealed class PassingLight : Component
{
    public Color Color = Color.White;

    /// <summary>Metres.</summary>
    public float Reach = 8;

    public float Delay, Seconds = 1;

    double begin;

    /// <summary>From 0 to 1 at its brightest.</summary>
    public float Strength
    {
        get
        {
            var share = (float)(Clock.ExactTime - begin - Delay) / Seconds;
            return share is < 0 or > 1 ? 0 : Math.Min(share * 8, 1) * (1 - share * share);
        }
    }

    protected override void Enabled()
    {
        begin = Clock.ExactTime;
        Stage.Add(this);
    }

    protected override void Disabled() => Stage.Remove(this);
}

namespace Vantor.Game;

/// <summary>How long frames take, smoothed so that one can read it.</summary>
public sealed class FrameMeter(string pattern = "{0:0.0} ms ({1:0.} fps)")
{
    const float Softness = 0.1f;

    (float Tenths, float Rate) written = (float.NaN, float.NaN);

    public float Seconds { get; private set; }

    /// <summary>The time as text, written anew only when it reads differently.</summary>
    public string Text { get; private set; } = "";

    public void Add(float frameTime)
    {
        Seconds += (frameTime - Seconds) * Softness;
        var reading = (MathF.Round(Seconds * 10000), MathF.Round(1 / Seconds));
        if (reading == written) return;
        written = reading;
        Text = Format.Text(pattern, Seconds * 1000, 1 / Seconds);
    }
}

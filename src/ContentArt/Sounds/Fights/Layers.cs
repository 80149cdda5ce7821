namespace Vantor.ContentArt.Sounds;

/// <summary>
/// Puts sounds over each other by how loud ears find them. What one of them is made of may then change without the others
/// drowning in it.
/// </summary>
static class Layers
{
    /// <param name="decibels">How much louder than a sound of the game usually is.</param>
    /// <param name="at">The second where it begins.</param>
    public static Wave With(this Wave wave, float decibels, Wave layer, float at = 0) => layer.Samples.Length == 0 ? wave
        : wave.Add(layer, at, MathF.Pow(10, (NamedSound.Level + decibels - Loudness.OfLoudestMoment(layer)) / 20));

    /// <summary>Played from its end: it is drawn in and gone.</summary>
    public static Wave Backwards(this Wave wave)
    {
        Array.Reverse(wave.Samples);
        return wave;
    }
}

namespace Vantor.ContentArt.Sounds;

/// <summary>Mixes sounds by how loud ears find them, so that one may change without drowning the others.</summary>
static class Layers
{
    /// <param name="decibels">The layer's loudness against the usual one of a sound of the game.</param>
    /// <param name="at">The second at which the layer begins.</param>
    public static Wave With(this Wave wave, float decibels, Wave layer, float at = 0) => layer.Samples.Length == 0 ? wave
        : wave.Add(layer, at, MathF.Pow(10, (NamedSound.Level + decibels - Loudness.OfLoudestMoment(layer)) / 20));

    /// <summary>The sound played from its end, so that it swells and is gone.</summary>
    public static Wave Backwards(this Wave wave)
    {
        Array.Reverse(wave.Samples);
        return wave;
    }
}

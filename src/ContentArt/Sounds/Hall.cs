namespace Vantor.ContentArt.Sounds;

/// <summary>
/// The sound of a room. Echoes run through eight ways of different length that feed each other, and lose their highs.
/// </summary>
sealed class Hall(float seconds, float size = 1, float highs = 5500)
{
    static readonly int[] ways = [1103, 1327, 1559, 1811, 2081, 2351, 2633, 2909];

    public static readonly Hall
        Room = new(0.5f, 0.45f, 6000), Yard = new(1.1f, 0.8f, 4500), Valley = new(3.2f, 1.6f, 4200), Cave = new(2.2f, 1.3f, 2800);

    /// <summary>The echo from the walls, left and right, without the sound itself.</summary>
    public (Wave Left, Wave Right) Answer(Wave wave)
    {
        var length = wave.Samples.Length + (int)(seconds * Wave.Rate);
        var (left, right) = (new Wave(length), new Wave(length));
        var lines = ways.Select(way => new float[(int)(way * size)]).ToArray();
        var kept = lines.Select(line => MathF.Pow(0.001f, line.Length / (seconds * Wave.Rate))).ToArray();
        var (dull, echoes) = (new float[lines.Length], new float[lines.Length]);
        var dampening = MathF.Exp(-MathF.Tau * highs / Wave.Rate);
        for (var i = 0; i < length; i++)
        {
            var sum = 0f;
            for (var n = 0; n < lines.Length; n++)
            {
                var echo = lines[n][i % lines[n].Length];
                dull[n] = echo + (dull[n] - echo) * dampening;
                sum += echoes[n] = dull[n] * kept[n];
            }
            var sample = i < wave.Samples.Length ? wave.Samples[i] : 0;
            for (var n = 0; n < lines.Length; n++) lines[n][i % lines[n].Length] = sample + echoes[n] - sum * 2 / lines.Length;
            left.Samples[i] = echoes[0] - echoes[2] + echoes[4] - echoes[6];
            right.Samples[i] = echoes[1] - echoes[3] + echoes[5] - echoes[7];
        }
        return (left.Times(0.35f), right.Times(0.35f));
    }

    /// <summary>The sound as it is heard in the room, with one ear.</summary>
    public Wave Around(Wave wave, float volume) => wave.Copy().Add(Answer(wave).Left, volume: volume);
}

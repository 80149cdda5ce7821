namespace Vantor.ContentArt.Sounds;

/// <summary>A sound of the game and the names that it is asked for by, each with its bundle: "extrasound/E_003".</summary>
/// <param name="Volume">Decibels by which it differs from the others.</param>
sealed record NamedSound(IReadOnlyList<string> Assets, float Volume, Func<Wave> Make)
{
    /// <summary>The loudness of a sound's loudest moment.</summary>
    public const float Level = -20;

    public Wave Finish() => Make().Finish(Level + Volume);

    public void Write(ContentOutput output)
    {
        var file = VorbisFile.Write(Finish());
        foreach (var asset in Assets) output.Add(Path.GetDirectoryName(asset)!, Path.GetFileName(asset) + ".ogg", file);
    }
}

namespace Vantor.ContentArt.Sounds;

/// <summary>A sound of the game and the names under which the game asks for it, each with its bundle: "extrasound/E_003".</summary>
/// <param name="Volume">Decibels by which its level differs from <see cref="Level"/>.</param>
sealed record NamedSound(IReadOnlyList<string> Assets, float Volume, Func<Wave> Make)
{
    /// <summary>The usual loudness of a sound's loudest moment, in decibels.</summary>
    public const float Level = -20;

    public Wave Finish() => Make().Finish(Level + Volume);

    public void Write(ContentOutput output)
    {
        var file = VorbisFile.Write(Finish());
        foreach (var asset in Assets) output.Add(Path.GetDirectoryName(asset)!, Path.GetFileName(asset) + ".ogg", file);
    }
}

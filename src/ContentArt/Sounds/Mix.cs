namespace Vantor.ContentArt.Sounds;

/// <summary>
/// The loudness of each sort of sound, in decibels against <see cref="NamedSound.Level"/>, that of the interface and of voices. Music lies 3 below
/// it, and all sounds that a player answers to must be heard over it.
/// </summary>
static class Mix
{
    public const float
        Skills = -1,                                         // of the first skill; the tenth is 3 louder
        Hits = 0,                                            // of the first skill, likewise; a critical blow adds an accent
        Swings = -6,
        Clothes = -9, Steps = -11,
        Places = -6;                                         // in the middle of the market or at the river's bank
}

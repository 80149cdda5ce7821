namespace Vantor.Game;

/// <summary>The motions of soul animals, each learnt when it is first needed.</summary>
static class AnimalMotions
{
    /// <typeparam name="TAnimal">Who needs it, for the log.</typeparam>
    /// <returns>The clip of this number, or null when the animal has none.</returns>
    public static ClipState? Learn<TAnimal>(ClipPlayer player, int type, int level, int motion)
    {
        var name = WorldActor.MotionToString(motion);
        if (player[name] is { } known) return known;
        if (AssetLoad.AnimalAnimationLoad(type, level, motion) is { } clip) player.Add(clip, name);
        else Log.Warning($"{typeof(TAnimal).Name}.PlayAnim> Failed to LoadAnimalAnimation({type}, {level}, {motion})!!");
        return player[name];
    }

    /// <summary>Loads an animal and all that it does, for reading it ahead.</summary>
    public static IEnumerable<Action> LoadsOf(int type, int level)
    {
        const int ofYoung = 7, ofGrown = 3;
        return Enumerable.Range(1, level == 1 ? ofYoung : ofGrown)
            .Select(motion => (Action)(() => AssetLoad.AnimalAnimationLoad(type, level, motion)))
            .Prepend(() => AssetLoad.AnimalSkinLoad(type, level));
    }
}

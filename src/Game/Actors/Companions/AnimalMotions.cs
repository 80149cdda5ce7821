namespace Vantor.Game;

/// <summary>Soul animals learn a motion when they first need it.</summary>
static class AnimalMotions
{
    /// <returns>The clip of this number, or null when the animal has none.</returns>
    public static ClipState? Learn(ClipPlayer player, int type, int level, int motion)
    {
        var name = WorldActor.MotionToString(motion);
        if (player[name] is { } known) return known;
        if (AssetLoad.AnimalAnimationLoad(type, level, motion) is { } clip) player.Add(clip, name);
        else Log.Warning($"AnimalMotions: Failed to LoadAnimalAnimation({type}, {level}, {motion})!!");
        return player[name];
    }

    /// <summary>Reads an animal with all that it does, on any thread, so that it holds up nobody when it appears.</summary>
    public static void ReadAnimal(int type, int level)
    {
        const int ofYoung = 7, ofGrown = 3;
        AssetLoad.AnimalSkinLoad(type, level);
        for (var motion = 1; motion <= (level == 1 ? ofYoung : ofGrown); motion++) AssetLoad.AnimalAnimationLoad(type, level, motion);
    }
}

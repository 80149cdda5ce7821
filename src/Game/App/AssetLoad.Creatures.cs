namespace Vantor.Game;

/// <summary>Monsters, townspeople, pets and animals.</summary>
public static partial class AssetLoad
{
    /// <summary>The number with which every saddle's name begins.</summary>
    public const int ANIMAL_EQUIP_SADDLE = 2;

    public static MotionClip? MonsterAnimationLoad(int mobIndex, int motionIndex) =>
        LoadDownloaded<MotionClip>($"m{mobIndex:D3}", $"A_{motionIndex:D3}.anim");

    /// <summary>How many ways those of a pack have to wait, strike and fall.</summary>
    const int Ways = 4;

    /// <summary>Some kinds of monsters do a thing in their own way. Of the others, those who are together do it each in another one.</summary>
    /// <param name="number">Any of the monster's own.</param>
    public static MotionClip? MonsterAnimationLoad(int mobIndex, int motionIndex, int kind, int number = 0) =>
        LoadDownloaded<MotionClip>($"m{mobIndex:D3}", $"A_{motionIndex:D3}_{kind:D3}.anim")
        ?? (number % Ways is > 0 and var way ? LoadDownloaded<MotionClip>($"m{mobIndex:D3}", $"A_{motionIndex:D3}_000_{way}.anim") : null)
        ?? MonsterAnimationLoad(mobIndex, motionIndex);

    /// <summary>What is seen of a monster's blow, in the way in which it strikes.</summary>
    public static SceneObject? CreateMonsterBlowLoad(int mobIndex, int effect, int number) =>
        number % Ways is > 0 and var way && LoadAsset<SceneObject>($"m{mobIndex:D3}",
            $"M_{mobIndex:D3}_{effect:D3}_fx_{way}.prefab") is { } own ? own.Copy() : CreateMonsterEffectLoad(mobIndex, effect);

    public static MotionClip? NPCAnimationLoad(int npcIndex, int motionIndex) =>
        LoadDownloaded<MotionClip>($"n{npcIndex:D3}", $"A_{motionIndex:D3}.anim");

    public static MotionClip? AnimalAnimationLoad(int animalIndex, int animalLevel, int motionIndex) =>
        LoadDownloaded<MotionClip>(AnimalBundle(animalIndex, animalLevel), $"A_{motionIndex:D3}.anim");

    /// <summary>The bundle of an animal. Ten kinds share a level.</summary>
    static string AnimalBundle(int type, int level) => $"b{type + level * 10 - 10:D2}";

    /// <summary>How many of a pack look different.</summary>
    public const int Fellows = 3;

    /// <summary>
    /// The model of a monster. Kinds share motions; some have a look of their own, and those of some differ among themselves as well; all others look
    /// like number 0.
    /// </summary>
    /// <param name="number">Any of the monster's own; the same one always gets the same look.</param>
    public static SceneObject? MonsterSkinLoad(int Data, int kind = 0, int number = 0)
    {
        var fellow = number % Fellows;
        return Look(kind, $"_{fellow}") ?? Look(kind) ?? Look(0, $"_{fellow}") ?? Look(0);

        SceneObject? Look(int kind, string fellow = "") => LoadAsset<SceneObject>($"m{Data:D3}", $"M_{Data:D3}_{kind:D3}_OBJECT{fellow}.prefab");
    }

    public static SceneObject? NPCSkinLoad(int Data) => LoadAsset<SceneObject>($"n{Data:D3}", $"N_{Data:D3}_000_OBJECT.prefab");

    /// <summary>Somebody of a town, with the motions in which he stands there and greets.</summary>
    static SceneObject? NPCWithMotionsLoad(int Data)
    {
        for (var motion = 1; motion <= 2; motion++) NPCAnimationLoad(Data, motion);
        return NPCSkinLoad(Data);
    }

    public static SceneObject? PetSkinLoad(int PetType, int Data) => LoadAsset<SceneObject>("spiritualbeing", $"P_{PetType:D3}_G_{Data:D3}.prefab");

    public static SceneObject? AnimalSkinLoad(int AnimalType, int AnimalLevel) =>
        LoadAsset<SceneObject>(AnimalBundle(AnimalType, AnimalLevel), $"B_{AnimalType:D3}_G_{AnimalLevel:D3}.prefab");

    public static SceneObject? AnimalItemSkinLoad(int AnimalType, int AnimalLevel, int itemType) =>
        LoadAsset<SceneObject>(AnimalBundle(AnimalType, AnimalLevel), $"B_{AnimalType:D3}_G_{AnimalLevel:D3}_{itemType:D2}.prefab");

    public static SceneObject? AnimalSaddleSkinLoad(int animalType, int animalLv, int tribeType) =>
        LoadAsset<SceneObject>(AnimalBundle(animalType, animalLv), $"{ANIMAL_EQUIP_SADDLE:D2}_{animalType:D2}_{tribeType:D2}");

    public static SceneObject? CreateMonsterSkinLoad(int Data) => Copy(MonsterSkinLoad(Data), "Monster", Data);

    public static SceneObject? CreateMonsterSkinLoad(int Data, int kind, int number = 0) =>
        Copy(MonsterSkinLoad(Data, kind, number), "Monster", Data, kind);

    public static SceneObject? CreateNPCSkinLoad(int Data) => Copy(NPCSkinLoad(Data), "Townsperson", Data);

    public static SceneObject? CreatePetSkinLoad(int PetType, int Data) => Copy(PetSkinLoad(PetType, Data), "Pet", PetType, Data);

    public static SceneObject? CreateAnimalSkinLoad(int AnimalType, int AnimalLevel) =>
        Copy(AnimalSkinLoad(AnimalType, AnimalLevel), "Animal", AnimalType, AnimalLevel);

    public static SceneObject? CreateAnimalItemSkinLoad(int AnimalType, int AnimalLevel, int itemType) =>
        Copy(AnimalItemSkinLoad(AnimalType, AnimalLevel, itemType), "Animal's gear", AnimalType, AnimalLevel, itemType);

    public static SceneObject? CreateAnimalSaddleSkinLoad(int animalType, int animalLv, int tribeType) =>
        Copy(AnimalSaddleSkinLoad(animalType, animalLv, tribeType), "Saddle", ANIMAL_EQUIP_SADDLE, animalType, tribeType);
}

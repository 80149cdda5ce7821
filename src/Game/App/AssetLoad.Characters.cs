namespace Vantor.Game;

/// <summary>Players' characters: the parts of their bodies and their motions.</summary>
public static partial class AssetLoad
{
    public static MotionClip? CharacterAnimationLoad(int tribe, int gender, int motionIndex, int weaponIndex, int vehicleType) =>
        LoadDownloaded<MotionClip>($"c_{tribe:D3}_{gender:D3}_motion",
            PlayerActor.GetMotionName(tribe, gender, motionIndex, weaponIndex, vehicleType) + ".anim");

    /// <summary>Reads motions of people on foot beside the frames, so that loading them takes no time. Null: there are none.</summary>
    public static IOperation? PrepareCharacterAnimations(int tribe, int gender, IEnumerable<int> motions)
    {
        var bundle = $"c_{tribe:D3}_{gender:D3}_motion";
        var clips = motions.Select(motion => PlayerActor.GetMotionName(tribe, gender, motion, 0, 0) + ".anim");
        return S00_APP_DEF.ASSET_BUNDLE_MODE ? (FindBundle(bundle) ?? Resources.Neighbour(bundle))?.Prepare<MotionClip>(clips) : null;
    }

    /// <summary>A motion of the room in which costumes are combined.</summary>
    public static MotionClip? LoadCostumeCombineAnimation(string name) => LoadDownloaded<MotionClip>("common_effect", name + ".anim");

    /// <param name="Part">0 skeleton, 1 hair, 2 face, 3 armour, 4 legs, 5 to 7 weapons, 10 cape, 15 decoration, 16 costume.</param>
    public static SceneObject? CharacterSkinLoad(int Tribe, int Gender, int Part, int Data) =>
        LoadAsset<SceneObject>($"c_{Tribe:D3}_{Gender:D3}_skin", $"C_{Tribe:D3}_{Gender:D3}_{Part:D3}_{Data:D3}.prefab");

    /// <summary>Vagabonds wear what is made for them, and where there is nothing, what all wear.</summary>
    public static SceneObject? CharacterSkinLoad(int Tribe, int Gender, int Vagabond, int Part, int Data)
    {
        var own = Vagabond == 1
            ? LoadAsset<SceneObject>($"c_{Tribe:D3}_{Gender:D3}_001_skin", $"C_{Tribe:D3}_{Gender:D3}_001_{Part:D3}_{Data:D3}.prefab")
            : null;
        return own ?? CharacterSkinLoad(Tribe, Gender, Part, Data);
    }

    /// <summary>The game master's own character.</summary>
    public static SceneObject? RidazEvCharacterSkinLoad(int Part) => LoadAsset<SceneObject>("c_rovudaraz", $"C_rovudaraz_{Part:D3}");

    /// <summary>The dress of the autumn festival, the only one of its kind.</summary>
    public static SceneObject? CharacterEventSkinLoad(int Tribe, int Gender, int Part, int Data) =>
        Data == 4 ? LoadAsset<SceneObject>("2019_09_chuseok", $"C{Tribe:D3}_{Gender:D3}_017_004_deungjangsig_04.prefab") : null;

    public static SceneObject? CreateCharacterSkinLoad(int Tribe, int Gender, int Part, int Data) =>
        Copy(CharacterSkinLoad(Tribe, Gender, Part, Data), "Character part", Tribe, Gender, Part, Data);

    public static SceneObject? CreateCharacterSkinLoad(int Tribe, int Gender, int Vagabond, int Part, int Data) =>
        Copy(CharacterSkinLoad(Tribe, Gender, Vagabond, Part, Data), "Character part", Tribe, Gender, Vagabond, Part, Data);

    public static SceneObject? CreateRidazEvCharacterSkinLoad(int Part) => Copy(RidazEvCharacterSkinLoad(Part), "Game master's part", Part);

    public static SceneObject? CreateCharacterEventSkinLoad(int Tribe, int Gender, int Part, int Data) =>
        Copy(CharacterEventSkinLoad(Tribe, Gender, Part, Data), "Festival dress", Tribe, Gender, Part, Data);
}

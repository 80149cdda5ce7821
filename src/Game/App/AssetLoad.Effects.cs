/*
 * Turns numbers and names into the bundle and asset names of effects, then loads them through
 * LoadAsset or LoadDownloaded. A Create method takes what its Load counterpart returns and passes
 * it to Copy, with a description and details of what was asked for. Characters, monsters and
 * townspeople have numbered bundles, while named effects and dropped items come from shared ones.
 * The formats must match the names inside the bundles, so changing the padding or order of numbers
 * makes assets unfindable.
 */
namespace Vantor.Game;

/// <summary>What glows, flies and bursts.</summary>
public static partial class AssetLoad
{
    /// <summary>
    /// Shared by the named effects and the weapon materials, so a change moves both;
    /// LoadCostumeCombineAnimation spells the same name out itself.
    /// </summary>
    const string CommonEffects = "common_effect";

    /// <summary>An effect of a character. A vagabond's has no stand-in.</summary>
    public static SceneObject? CharacterEffectLoad(int Tribe, int Gender, int Data, bool isVagabond) =>
        LoadAsset<SceneObject>($"c_{Tribe:D3}_{Gender:D3}_effect", isVagabond ? $"{Data:D3}_1.prefab" : $"{Data:D3}.prefab");

    /// <summary>
    /// The name has Data before Type, against the order of the parameters: Tribe 1, Gender 2, Type
    /// 3, Data 45 gives C_001_002_045_03_fx.prefab.
    /// </summary>
    public static SceneObject? CharacterBulletEffectLoad(int Tribe, int Gender, int Type, int Data) =>
        LoadAsset<SceneObject>($"c_{Tribe:D3}_{Gender:D3}_effect", $"C_{Tribe:D3}_{Gender:D3}_{Data:D3}_{Type:D2}_fx.prefab");

    /// <summary>
    /// Data 7 and EffectIndex 12 give M_007_012_fx.prefab in bundle m007.
    /// </summary>
    public static SceneObject? MonsterEffectLoad(int Data, int EffectIndex) =>
        LoadAsset<SceneObject>($"m{Data:D3}", $"M_{Data:D3}_{EffectIndex:D3}_fx.prefab");

    /// <summary>
    /// The sub-index adds two digits, as in M_007_012_01_fx.prefab. Sub-index 0 adds _00, so it
    /// names another asset than the overload without one.
    /// </summary>
    public static SceneObject? MonsterEffectLoad(int Data, int EffectIndex, int EffectSubIndex) =>
        LoadAsset<SceneObject>($"m{Data:D3}", $"M_{Data:D3}_{EffectIndex:D3}_{EffectSubIndex:D2}_fx.prefab");

    /// <summary>What a monster throws, on its way.</summary>
    public static SceneObject? MonsterBullet_01_EffectLoad(int Data, int EffectIndex) => MonsterEffectLoad(Data, EffectIndex, 1);

    /// <summary>What a monster throws, where it lands.</summary>
    public static SceneObject? MonsterBullet_02_EffectLoad(int Data, int EffectIndex) => MonsterEffectLoad(Data, EffectIndex, 2);

    /// <summary>What a monster throws, on whom it hits.</summary>
    public static SceneObject? MonsterBulletDamageEffectLoad(int Data, int EffectIndex) => MonsterEffectLoad(Data, EffectIndex, 2);

    /// <summary>
    /// The effect has three digits and the sub-index two: 5, 1, 2 gives N_005_001_02_fx.prefab in
    /// n005.
    /// </summary>
    public static SceneObject? NPCEffectLoad(int Data, int EffectIndex, int subIndex) =>
        LoadAsset<SceneObject>($"n{Data:D3}", $"N_{Data:D3}_{EffectIndex:D3}_{subIndex:D2}_fx.prefab");

    /// <summary>
    /// Name comes without its ending, which is added here.
    /// </summary>
    public static SceneObject? CommonEffectLoad(string Name) => LoadAsset<SceneObject>(CommonEffects, Name + ".prefab");

    /// <summary>
    /// Builds the same request as CommonEffectLoad, so a change to the bundle or ending concerns
    /// both.
    /// </summary>
    public static SceneObject? CommonNameEffectLoad(string Name) => LoadAsset<SceneObject>(CommonEffects, Name + ".prefab");

    /// <summary>An effect of a portal, or of what lies in the air.</summary>
    public static SceneObject? EffectBGLoad_New(string Name) => LoadAsset<SceneObject>("extraeffect", Name + ".prefab");

    public static SceneObject? DropItemPrefabLoad(string Name) => LoadAsset<SceneObject>("dropitems", Name + ".prefab");

    /// <summary>How an enhanced weapon shines.</summary>
    public static Material? GetEnhanceMaterialLoad(string assetName) => LoadDownloaded<Material>(CommonEffects, assetName);

    /// <summary>
    /// Unlike the prefab methods, this adds no ending: assetName is used as it stands.
    /// </summary>
    public static Material? GetEnhanceMaterialLoad_New(string assetName) => LoadDownloaded<Material>(CommonEffects, assetName);

    /// <summary>
    /// isVagabond chooses the asset but is not handed to Copy, so both variants carry the same
    /// details.
    /// </summary>
    public static SceneObject? CreateCharacterEffectLoad(int Tribe, int Gender, int Data, bool isVagabond) =>
        Copy(CharacterEffectLoad(Tribe, Gender, Data, isVagabond), "Character's effect", Tribe, Gender, Data);

    /// <summary>
    /// Type takes part in the choice of the asset only; Copy gets Tribe, Gender and Data.
    /// </summary>
    public static SceneObject? CreateCharacterBulletEffectLoad(int Tribe, int Gender, int Type, int Data) =>
        Copy(CharacterBulletEffectLoad(Tribe, Gender, Type, Data), "Character's shot", Tribe, Gender, Data);

    /// <summary>
    /// CreateMonsterBlowLoad falls back on this when the monster's number is a multiple of 4, such
    /// as 8, or its own variant is missing.
    /// </summary>
    public static SceneObject? CreateMonsterEffectLoad(int Data, int EffectIndex) =>
        Copy(MonsterEffectLoad(Data, EffectIndex), "Monster's effect", Data, EffectIndex);

    public static SceneObject? CreateMonsterEffectLoad(int Data, int EffectIndex, int EffectSubIndex) =>
        Copy(MonsterEffectLoad(Data, EffectIndex, EffectSubIndex), "Monster's effect", Data, EffectIndex, EffectSubIndex);

    /// <summary>
    /// The sub-index 1 is fixed by the Load method and not among the details for Copy.
    /// </summary>
    public static SceneObject? CreateMonsterBullet_01_EffectLoad(int Data, int EffectIndex) =>
        Copy(MonsterBullet_01_EffectLoad(Data, EffectIndex), "Monster's shot", Data, EffectIndex);

    public static SceneObject? CreateMonsterBullet_02_EffectLoad(int Data, int EffectIndex) =>
        Copy(MonsterBullet_02_EffectLoad(Data, EffectIndex), "Monster's shot", Data, EffectIndex);

    /// <summary>
    /// Loads the same asset as CreateMonsterBullet_02_EffectLoad, since both use sub-index 2; only
    /// the description differs.
    /// </summary>
    public static SceneObject? CreateMonsterBulletDamageEffectLoad(int Data, int EffectIndex) =>
        Copy(MonsterBulletDamageEffectLoad(Data, EffectIndex), "Monster's hit", Data, EffectIndex);

    public static SceneObject? CreateNPCEffectLoad(int Data, int EffectIndex, int subIndex) =>
        Copy(NPCEffectLoad(Data, EffectIndex, subIndex), "Townsperson's effect", Data, EffectIndex, subIndex);

    public static SceneObject? CreateCommonEffect(string Name) => Copy(CommonEffectLoad(Name), "Effect", Name);

    public static SceneObject? CreateCommonNameEffect(string Name) => Copy(CommonNameEffectLoad(Name), "Effect", Name);

    /// <summary>An effect that only the program's own content has. Content that others made does without it, and nobody need hear of that.</summary>
    public static SceneObject? CreateOwnEffect(string name) => S00_APP_DEF.ASSET_BUNDLE_MODE ? CommonEffectLoad(name)?.Copy() : null;

    /// <summary>
    /// Searches extraeffect, not the bundle of CreateCommonEffect, so the names of the two are not
    /// interchangeable.
    /// </summary>
    public static SceneObject? CreateEffectBG_New(string Name) => Copy(EffectBGLoad_New(Name), "Effect", Name);

    public static SceneObject? CreateDropItem(string Name) => Copy(DropItemPrefabLoad(Name), "Dropped item", Name);
}

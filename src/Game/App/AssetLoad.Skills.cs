namespace Vantor.Game;

/// <summary>Effects whose names depend on the weapon in hand.</summary>
public static partial class AssetLoad
{
    public static SceneObject? RidingCharSkillEffectLoad(int AnimIndex, int Tribe, int Weapon, int SkillIndex) =>
        GetRidingCharSkillEffectName(AnimIndex, Tribe, Weapon, SkillIndex) is { Length: > 0 } name
            ? LoadAsset<SceneObject>($"c_{Tribe:D3}_001_effect", name)
            : null;

    public static SceneObject? CreateRidingCharSkillEffectLoad(int AnimIndex, int Tribe, int Weapon, int SkillIndex) =>
        Copy(RidingCharSkillEffectLoad(AnimIndex, Tribe, Weapon, SkillIndex), "Rider's effect", AnimIndex, Tribe, Weapon, SkillIndex);

    /// <summary>The name of a rider's effect; empty for a motion that shows nothing.</summary>
    static string GetRidingCharSkillEffectName(int AnimIndex, int Tribe, int Weapon, int SkillIndex)
    {
        return AnimIndex switch
        {
            105 => $"105_{Tribe:D3}_{Weapon:D3}.prefab",
            106 => $"106_{Tribe:D3}_{Weapon:D3}_{Grade():D3}.prefab",
            117 => $"107_{Tribe:D3}_000_001.prefab",
            118 or 119 or 120 or 121 => $"107_{Tribe:D3}_000_002.prefab",
            123 => $"105_{Tribe:D3}_{Weapon:D3}_{Grade():D3}.prefab",
            _ => "",
        };

        int Grade() => S03_DATA_OBJECT.Instance.GetSkillGradeBySkillIndex(Tribe, Weapon, SkillIndex);
    }

    /// <summary>The shine of a weapon. Vagabonds have their own; where there is none, that of all.</summary>
    public static SceneObject? WeaponEffectLoad(int tribe, int weaponType, int weaponID, int weaponEffectID, int vagabond, int attachParts)
    {
        var name = $"Weapon_FX_C{tribe:D3}_{weaponType:D3}_{weaponEffectID:D3}";
        var own = vagabond == 1 ? Load(name + "_001") : null;
        return own ?? Load(name);

        SceneObject? Load(string path) =>
            LoadAsset<SceneObject>(CommonEffects, GetAdjustWeaponEffectName(path, tribe, weaponType, weaponID, attachParts) + ".prefab");
    }

    /// <summary>Takes the effect before the weapon, other than <see cref="WeaponEffectLoad"/>.</summary>
    public static SceneObject? CreateWeaponEffect(int tribe, int weaponType, int weaponEffectID, int weaponID, int vagabond, int attachParts) =>
        Copy(WeaponEffectLoad(tribe, weaponType, weaponID, weaponEffectID, vagabond, attachParts), "Weapon's effect", tribe, weaponType,
            weaponEffectID);

    /// <summary>The name of a weapon's effect. The great lutes of the Sapa are longer than others.</summary>
    static string GetAdjustWeaponEffectName(string path, int tribe, int weaponType, int weaponID, int attachParts) =>
        weaponType == 3 && tribe == 2 && attachParts == 3 && S03_DATA_OBJECT.Instance.GET_STEP_WITH_ITEM_DATA(weaponID) is 3 or 4
            ? path + "_L" : path;
}

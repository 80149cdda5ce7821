/*
 * Keeps one or two glows on a weapon in step with its type, its improvement and the set it belongs
 * to. WeaponEffect gets an effect index, compares it with the values stored by the last call, and
 * then builds new glows, renews only their materials, or leaves them alone. PointsOf maps tribe
 * and weapon type to entries of AttachTrans; both the glows and SetWeaponTransform go by it, so
 * they agree on the places.
 */
namespace Vantor.Game;

/// <summary>
/// The points at which an improved weapon glows. They hang on the hands of a skeleton; each weapon brings its own, to say where
/// they belong.
/// </summary>
public sealed class WeaponEnhanceEffectPosition : Component
{
    const int TwoHanded = 2, None = -1;                                  // the people whose weapons can glow in two places

    public SceneObject?[] AttachTrans = [];

    EnhanceMaterials? WeaponEnhance_1, WeaponEnhance_2;

    // The weapon that glows, or glowed last.
    public int WeaponID { get; private set; }
    public int WeaponImprove { get; private set; }
    public int WeaponType { get; private set; }
    public int WeaponTribe { get; private set; }
    public int WeaponEffectIndex { get; private set; }

    /// <summary>Shows the glow of the weapon among somebody's equipment.</summary>
    public void WeaponEffect(int[] tribe, int weapontype, ref ITEM_FACTOR[] equipment)
    {
        ref readonly var weapon = ref equipment[EquipSlot.Weapon];
        WeaponEffect(tribe[0], weapontype, weapon.mIndex, weapon.mImprove, UtilitySetting.IsActiveSuperPower(ref equipment), tribe[1]);
    }

    /// <summary>Shows, changes or removes the glow.</summary>
    /// <param name="isSet">The weapon belongs to a complete set.</param>
    public void WeaponEffect(int tribe, int weapontype, int weaponid, int improve, bool isSet, int vagabond)
    {
        // A tribe or type outside 1 to 3 gives None without a lookup, which removes the glow.
        var isKnown = tribe is >= 1 and <= 3 && weapontype is >= 1 and <= 3;
        var effect = isKnown ? UtilitySetting.GetImproveEffectIndex(improve, weaponid, isSet) : None;
        if (effect < 0)
        {
            DestroyAllWeaponEfffect();
            return;
        }
        // Must be worked out before the stored values are overwritten. If only the improvement
        // differs and the effect stays the same, the glows are kept and get new materials. A
        // missing first glow counts as other, so a failed load is tried again at the next call.
        var isOther = !WeaponEnhance_1.Exists() || (weapontype, tribe, effect) != (WeaponType, WeaponTribe, WeaponEffectIndex);
        var isChanged = isOther || improve != WeaponImprove;
        (WeaponID, WeaponImprove, WeaponType, WeaponTribe, WeaponEffectIndex) = (weaponid, improve, weapontype, tribe, effect);
        // Reads the tribe, type and effect index just stored, so it has to follow the assignment.
        if (isOther) CreateEnhanceEffect(weaponid, vagabond);
        if (!isChanged) return;
        WeaponEnhance_1.OrNull()?.SetMaterials_New(improve, isSet, weaponid);
        WeaponEnhance_2.OrNull()?.SetMaterials_New(improve, isSet, weaponid);
    }

    void CreateEnhanceEffect(int weaponID, int vagabond)
    {
        DestroyAllWeaponEfffect();
        var (first, second) = PointsOf(WeaponTribe, WeaponType);
        WeaponEnhance_1 = Glow(first);
        // Type 3 needs an item of step 3 or 4 for its second glow: for tribe 2, step 2 lights
        // point 2 alone, step 3 also point 3.
        var hasSecond = WeaponType != 3 || S03_DATA_OBJECT.Instance.GET_STEP_WITH_ITEM_DATA(weaponID) is 3 or 4;
        if (second != None && hasSecond) WeaponEnhance_2 = Glow(second);

        EnhanceMaterials? Glow(int point)
        {
            if (AssetLoad.CreateWeaponEffect(WeaponTribe, WeaponType, WeaponEffectIndex, weaponID, vagabond, point) is not { } glow) return null;
            UtilitySetting.AttachObj(glow, AttachTrans.ElementAtOrDefault(point));
            glow.Show();
            return glow.Get<EnhanceMaterials>();
        }
    }

    static (int First, int Second) PointsOf(int tribe, int weapon) => (tribe, weapon) switch
    {
        (TwoHanded, 1) => (0, 1),
        (TwoHanded, 3) => (2, 3),
        (TwoHanded, _) => (2, None),
        (_, 3) => (1, None),
        _ => (0, None),
    };

    /// <summary>Moves the points to where a weapon has them.</summary>
    public void SetWeaponTransform(WeaponEnhanceEffectPosition origin, int tribe, int weapontype)
    {
        // The origin numbers its own points from 0: for tribe 2 and type 3, its 0 and 1 go to 2
        // and 3 here.
        var (first, second) = PointsOf(tribe, weapontype);
        CopyValueAttachTran(origin.AttachTrans.ElementAtOrDefault(0), first);
        CopyValueAttachTran(origin.AttachTrans.ElementAtOrDefault(1), second);
    }

    void CopyValueAttachTran(SceneObject? copyTran, int attachIndex)
    {
        if (copyTran is not null && attachIndex >= 0)
            AttachTrans.ElementAtOrDefault(attachIndex)?.SetLocal(copyTran.LocalPosition, copyTran.LocalRotation, copyTran.LocalScale);
    }

    public void ActivateAttachTrans(bool val)
    {
        foreach (var point in AttachTrans) point?.IsActive = val;
    }

    public void DestroyAllWeaponEfffect()
    {
        WeaponEnhance_1.OrNull()?.Object.SafeDestroy();
        WeaponEnhance_2.OrNull()?.Object.SafeDestroy();
        // Cleared so that the next WeaponEffect finds no first glow and builds anew.
        WeaponEnhance_1 = WeaponEnhance_2 = null;
    }
}

/*
 * Reads a cap's options from its sockets, and turns the hat's move speed option into a fraction
 * for either kind of avatar record.
 */
namespace Vantor.Game;

/// <summary>What caps give whoever wears them.</summary>
public sealed partial class S03_DATA_OBJECT
{
    const int MoveSpeedOption = 4;

    public float GetCapSocketStat(ref ITEM_FACTOR itemFactor, int nOption) =>
        UtilitySetting.Check_CanCapUpgradeItem(ref itemFactor) ? UtilitySetting.GetCapAbility(itemFactor.mSocketInfo, nOption) : 0;

    /// <summary>
    /// The option is in percent: 5 becomes 0.05, and no upgradable cap gives 0.
    /// </summary>
    public float GetEquipMoveSpeed(ref G_AVATAR_INFO tG_AVATAR_INFO) =>
        GetCapSocketStat(ref tG_AVATAR_INFO.mEquipInfo[EquipSlot.Hat], MoveSpeedOption) / 100;

    public float GetEquipMoveSpeed(ref G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR) =>
        GetCapSocketStat(ref tG_OBJECT_FOR_AVATAR.mEquipInfo[EquipSlot.Hat], MoveSpeedOption) / 100;
}

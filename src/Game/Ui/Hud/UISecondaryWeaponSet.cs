/*
 * Shows the weapon held in mWeaponInfo, or a sign when its index is below 1, and lets a tap ask
 * the server to exchange it with the one in hand. The tap itself redraws nothing: the icon follows
 * the avatar's data when UpdateSlot or Reset is called.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Takes the second weapon into the hand.</summary>
public sealed class UISecondaryWeaponSet : Component
{
    public Sprite? itemIconSpr;

    /// <summary>The sign in the place of the weapon while there is none.</summary>
    public SceneObject? EmptySign;

    public Atlas? weaponAtlas;

    public void Initialize() => initialize();

    public void initialize() => reset();

    public void UpdateSlot() => reset();

    /// <summary>
    /// Also resets the skill buttons, which UpdateSlot and initialize leave alone.
    /// </summary>
    public void Reset()
    {
        UIInGame.Instance?.UISkillBtns?.Reset();
        reset();
    }

    void reset()
    {
        ref readonly var weapon = ref CurrentAvatar.mWeaponInfo;
        EmptySign?.IsActive = weapon.mIndex < 1;
        if (itemIconSpr is null) return;
        itemIconSpr.Object.IsActive = weapon.mIndex > 0;
        if (weapon.mIndex > 0) (itemIconSpr.Atlas, itemIconSpr.SpriteName) = (weaponAtlas ?? itemIconSpr.Atlas, weapon.Get_ItemSpriteName());
    }

    public void OnClickSecondaryWeaponSet()
    {
        ref readonly var avatar = ref CurrentAvatar;
        // The empty slot is ruled out first, because the level lookup needs an item's index. A
        // player who is missing or not in a valid state ends the tap without a message.
        if (avatar.mWeaponInfo.mIndex < 1) S01_GLOBAL_OBJECT.Instance.Refuse(10742);                                // there is none
        else if (avatar.mLevel < S03_DATA_OBJECT.Instance.GET_LEVEL_WITH_ITEM_DATA(avatar.mWeaponInfo.mIndex))
            S01_GLOBAL_OBJECT.Instance.Refuse(100389);
        else if (InGameManager.Instance?.Players[0] is not { mValidState: true }) return;
        else if (!isCheckAnimationIdle()) S01_GLOBAL_OBJECT.Instance.Refuse(100568);                                // not while he moves
        else S02_NETWORK_OBJECT.Instance.T_EQUIP_TO_INVENTORY(EquipSlot.Weapon, EquipSlot.WeaponSwap);
    }
}

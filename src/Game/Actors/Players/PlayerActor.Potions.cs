using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>The two potions at hand are drunk by themselves, when life or mana falls below what the player has chosen.</summary>
public sealed partial class PlayerActor
{
    // What a potion restores, as the table of items has it. Mana comes in points or in percent.
    const int Life = 2, ManaPoints = 3, Mana = 4, LifeAndMana = 5;

    /// <summary>The item at one of the two hot keys. A key keeps its potion when the last one is drunk, and has none then.</summary>
    static int AtHand(int slot) =>
        UtilitySetting.CurrentAvatar.mItemHotkeyInfo[slot] is > 0 and var item && UtilitySetting.Get_inventoryItemTotalAmount(item) > 0 ? item : 0;

    public void CheckLifeAutoDrinkPotion()
    {
        const int lifeSound = 88, manaSound = 89;
        if (!IsLocal || !IsAlive || IsLJumping() || IsHeld) return;
        ref readonly var own = ref UtilitySetting.CurrentAvatar;
        if (mPostTimeForLifeCoolTime <= 0 && ActionInfo.mIndex is not (Held or HeldMounted)
            && IsBelow(own.mAutoRecoveryLifeRatio, AvatarInfo.mLifeInfo) && AtHand(0) > 0)
            Drink(GetUseLifePotionSlotIndex(), lifeSound);
        if (IsBelow(own.mAutoRecoveryManaRatio, AvatarInfo.mManaInfo) && AtHand(1) > 0) Drink(GetUseManaPotionSlotIndex(), manaSound);
    }

    /// <param name="amounts">The most there can be, then what there is.</param>
    static bool IsBelow(int percent, int[] amounts) => amounts[0] > 0 && (int)((float)amounts[1] / amounts[0] * 100) < percent;

    static bool Drink(int slot, int sound)
    {
        if (slot < 0 || !Network.T_USE_ITEM_HOTKEY(slot + 1)) return false;
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(sound);
        return true;
    }

    /// <summary>The hot key with a potion for life, from 0; -1 when there is none.</summary>
    public int GetUseLifePotionSlotIndex()
    {
        if (!IsLocal) return -1;
        for (var slot = 0; slot < 2; slot++)
            if (EffectOf(slot) is Life or LifeAndMana) return slot;
        return -1;
    }

    /// <summary>The hot key with a potion for mana, from 0; -1 when there is none. Of two, the cheaper one.</summary>
    public int GetUseManaPotionSlotIndex()
    {
        if (!IsLocal) return -1;
        return (IsForMana(0), IsForMana(1)) switch
        {
            (true, true) => Price(1) < Price(0) ? 1 : 0,
            (true, _) => 0,
            (_, true) => 1,
            _ => -1,
        };

        static bool IsForMana(int slot) => EffectOf(slot) is ManaPoints or Mana;
        static int Price(int slot) => Tables.GET_BUY_COST_WITH_ITEM_DATA(AtHand(slot));
    }

    static int EffectOf(int slot) => Tables.GET_POTION_TYPE_1_WITH_ITEM_DATA(AtHand(slot));

    /// <summary>The mana that the character has once the potion of a hot key is drunk.</summary>
    public int GetNextManaSize(int tSlotIndex)
    {
        if (!IsLocal) return 0;
        var (most, mana) = (AvatarInfo.mManaInfo[0], AvatarInfo.mManaInfo[1]);
        var amount = Tables.GET_POTION_TYPE_2_WITH_ITEM_DATA(AtHand(tSlotIndex));
        return EffectOf(tSlotIndex) switch
        {
            Mana => Math.Min(most, mana + (int)(most * amount * 0.01f)),
            ManaPoints => Math.Min(most, mana + amount),
            _ => mana,
        };
    }
}

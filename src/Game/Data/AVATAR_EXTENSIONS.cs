namespace Vantor.Game;

/// <summary>
/// Who a character is. Its first tribe number is where it comes from, the second is 1 for a vagabond. Vagabonds look like a
/// fourth tribe.
/// </summary>
public static class AVATAR_EXTENSIONS
{
    public static int GetTribe(ref int[] mTribe, int WantVagabond) => mTribe[WantVagabond];

    public static int GetTribe0(this in G_AVATAR_INFO avatar) => avatar.mTribe[0];

    public static int GetTribe0(this in G_OBJECT_FOR_AVATAR avatar) => avatar.mTribe[0];

    public static int GetTribe_Origin(this in G_AVATAR_INFO avatar) => avatar.mTribe[0];

    public static int GetTribe_Origin(this in G_OBJECT_FOR_AVATAR avatar) => avatar.mTribe[0];

    public static int GetTribe1(this in G_AVATAR_INFO avatar) => avatar.mTribe[1];

    public static int GetTribe1(this in G_OBJECT_FOR_AVATAR avatar) => avatar.mTribe[1];

    public static int GetTribe_Look(int tribe0, int tribe1) => tribe1 == 1 ? S15_GAME_DEF.Vagabond : tribe0;

    public static int GetTribe_Look(this in G_AVATAR_INFO avatar) => GetTribe_Look(avatar.mTribe[0], avatar.mTribe[1]);

    public static int GetTribe_Look(this in G_OBJECT_FOR_AVATAR avatar) => GetTribe_Look(avatar.mTribe[0], avatar.mTribe[1]);

    public static bool CheckVagabond(this in G_AVATAR_INFO avatar) => GetTribe_Look(avatar) == S15_GAME_DEF.Vagabond;

    public static bool CheckVagabond(this in G_OBJECT_FOR_AVATAR avatar) => GetTribe_Look(avatar) == S15_GAME_DEF.Vagabond;

    /// <summary>Puts something on, or takes off what is worn in a place, with all that follows from it.</summary>
    public static void Wear(this ref G_AVATAR_INFO avatar, int slot, in ITEM_FACTOR item)
    {
        avatar.mEquipInfo[slot].Assign(item);
        if (slot == EquipSlot.Weapon) avatar.mWeapon = UtilitySetting.GetWeaponKind(item.mIndex);
        if (slot == EquipSlot.Mask) avatar.mMaskDecoState = item.mIndex;
        if (slot == EquipSlot.Ornament) avatar.mOtherDecoState = item.mIndex;
    }

    /// <summary>Whether the quest that makes vagabonds is open for the character's tribe.</summary>
    public static bool IsVagobondQuestEnable() =>
        S01_GLOBAL_OBJECT.Instance.mEnableVagabond.ElementAtOrDefault(UtilitySetting.GetMyTribe() - 1) > 0;

    /// <summary>Whether the player may know who somebody is: vagabonds are known only to themselves and to each other.</summary>
    public static bool CanViewVagabondUserInfo(PlayerActor targetActor)
    {
        ref readonly var me = ref UtilitySetting.CurrentAvatar;
        return targetActor.AvatarInfo.mAvatarName == me.mAvatarName
            || GetTribe1(me) == 1
            || GetTribe1(me) == 0 && !CheckVagabond(targetActor.AvatarInfo);
    }

    /// <summary>The colour of a tribe, as mark-up names it.</summary>
    public static string GetTribeHexColorCode(int tribe0, int tribe1) => GetTribe_Look(tribe0, tribe1) switch
    {
        S15_GAME_DEF.Sapa => UtilitySetting.TRIBE_HEX_COLOR_S,
        S15_GAME_DEF.MaGyo => UtilitySetting.TRIBE_HEX_COLOR_M,
        S15_GAME_DEF.Vagabond => UtilitySetting.TRIBE_HEX_COLOR_V,
        _ => UtilitySetting.TRIBE_HEX_COLOR_J,
    };

    /// <summary>The item whose model is on the head. Vagabonds wear a hat of their own, a better one with armour of the fourth step.</summary>
    public static int GetDeco1HatModel(bool vagabond, ref ITEM_FACTOR[] mEquipInfo)
    {
        if (!vagabond) return mEquipInfo[EquipSlot.Hat].mIndex;
        return UtilitySetting.Get_SinLevelState(mEquipInfo[EquipSlot.Clothes].mIndex) == 4 ? 4028 : 4027;
    }

    public static int GetDeco1HatModel(ref G_AVATAR_INFO avatar) => GetDeco1HatModel(CheckVagabond(avatar), ref avatar.mEquipInfo);

    public static int GetDeco1HatModel(ref G_OBJECT_FOR_AVATAR avatar) => GetDeco1HatModel(CheckVagabond(avatar), ref avatar.mEquipInfo);

    public static bool Check_EnoughGold(this in G_AVATAR_INFO avatar, int requireGold) => avatar.mGoldMoney >= requireGold;

    public static bool Check_LevelLimit(this in G_AVATAR_INFO avatar, int levelLimit) => avatar.mLevel >= levelLimit;

    public static int Get_GuildRole(this in G_AVATAR_INFO avatar) => avatar.mGuildMemberRole;

    /// <summary>How many nests are open. The server cannot open more than there are.</summary>
    public static int Get_SoulAnimalHatchingSlotLength(this in G_AVATAR_INFO avatar) =>
        Math.Clamp(avatar.mEggInfoSize, 0, avatar.mEggInfo.GetLength(0));

    /// <summary>The egg in a nest; 0 when it is empty or does not exist.</summary>
    public static int Get_SoulAnimalHatchingEggIndex(this in G_AVATAR_INFO avatar, int slotIndex) => Egg(avatar, slotIndex, 0);

    public static int Get_SoulAnimalHatchingTime(this in G_AVATAR_INFO avatar, int slotIndex) => Egg(avatar, slotIndex, 1);

    static int Egg(in G_AVATAR_INFO avatar, int slot, int column) =>
        slot >= 0 && slot < avatar.mEggInfo.GetLength(0) ? avatar.mEggInfo[slot, column] : 0;
}

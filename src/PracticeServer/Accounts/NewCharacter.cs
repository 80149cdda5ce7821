/*
 * Builds the starting state of a character and works out the item numbers of gear by tribe, weapon
 * and rank. The login visitor asks IsPossible first and only then calls Make, which fills a fresh
 * Avatar, dresses it in pieces of rank 1 and teaches it its skills. Nothing is stored here: the
 * caller puts the result into the account. Finery uses the same number formulas to choose a whole
 * outfit for a level.
 */
namespace Vantor.PracticeServer;

/// <summary>What somebody has who has just come into the world.</summary>
static class NewCharacter
{
    public const int NameScroll = 1117, LookScroll = 1116;

    /// <summary>Points that a newcomer has in each of the four values.</summary>
    public const int FirstPoints = 10;

    public const int LifePotion = 23, ManaPotion = 30;

    const int Hairs = 7, Faces = 3, Weapons = 3;
    /// <summary>
    /// Item numbers run in steps: ranks by 1, tribes by 100 for clothes and shoes, kinds of weapon
    /// by 1000.
    /// </summary>
    const int FirstCloth = 9001, FirstShoes = 12001, FirstSword = 13001, NextKind = 1000, NextTribe = 100;

    /// <summary>
    /// Make does not check its wish again, and the weapon becomes an array index there, so this has
    /// to hold beforehand.
    /// </summary>
    public static bool IsPossible(in CreateAvatarRequest wish) =>
        wish.Tribe is >= 1 and <= S01_GLOBAL_OBJECT.TRIBE && wish.Weapon is >= 1 and <= Weapons && IsLook(wish.Gender, wish.Head, wish.Face);

    /// <summary>
    /// Also checked when an existing character changes its look, before the scroll is used up.
    /// </summary>
    public static bool IsLook(int gender, int head, int face) => gender is 1 or 2 && head is >= 1 and <= Hairs && face is >= 1 and <= Faces;

    public static Avatar Make(in CreateAvatarRequest wish, string name)
    {
        var avatar = new Avatar();
        ref var info = ref avatar.Info;
        info.mAvatarName = name;
        (info.mTribe[0], info.mGender, info.mHead, info.mFace, info.mWeapon) = (wish.Tribe, wish.Gender, wish.Head, wish.Face, wish.Weapon);
        info.mLevel = 1;
        info.mVitality = info.mKi = info.mStrength = info.mWisdom = FirstPoints;
        info.mCostumeViewState = 1;
        // Has to be set before anything is put into the bag: Items.Put sees only the open slots,
        // and its -1 for a full bag is ignored below.
        info.mInventoryInfoSize = 60;
        info.mInventorySilverMoney = 500;
        info.mCommunityOptionInfo.AsSpan().Fill(1);

        info.mEquipInfo[EquipSlot.Clothes] = Items.New(Clothes(wish.Tribe));
        info.mEquipInfo[EquipSlot.Boots] = Items.New(Shoes(wish.Tribe));
        info.mEquipInfo[EquipSlot.Weapon] = Items.New(WeaponOf(wish.Tribe, wish.Weapon));
        Items.Put(ref info, Items.New(LifePotion, 20));
        Items.Put(ref info, Items.New(ManaPotion, 20));
        Items.Put(ref info, Items.New(BoxNumber.Bamboo));
        (info.mItemHotkeyInfo[0], info.mItemHotkeyInfo[1]) = (LifePotion, ManaPotion);
        (info.mAutoRecoveryLifeRatio, info.mAutoRecoveryManaRatio) = (50, 30);
        // Reads tribe and weapon back from the info, so both must be set by now.
        LearnFirstSkills(ref info);
        avatar.Zone = UtilitySetting.GetHomeTownZoneNumber(wish.Tribe);
        return avatar;
    }

    // Numbers of the plainest pieces, by tribe and weapon.
    public static int Clothes(int tribe, int rank = 1) => FirstCloth + NextTribe * (tribe - 1) + rank - 1;

    public static int Shoes(int tribe, int rank = 1) => FirstShoes + NextTribe * (tribe - 1) + rank - 1;

    /// <summary>
    /// Each tribe has three kinds in a row: tribe 2 with weapon 3 gives 13001 + 1000 * 5 = 18001 at
    /// rank 1.
    /// </summary>
    public static int WeaponOf(int tribe, int weapon, int rank = 1) => FirstSword + NextKind * (3 * (tribe - 1) + weapon - 1) + rank - 1;

    /// <summary>The things that somebody of a level can wear, from head to foot.</summary>
    public static IEnumerable<int> Finery(int tribe, int gender, int weapon, int level)
    {
        const int ranks = 13, firstNecklace = 7001, firstCloak = 8001, firstGloves = 10001, firstRing = 11001, firstPet = 1002;

        // Hats: of straw at first; then each people shows its hair or hides it in a way of its own.
        int[] hats = (tribe, gender) switch
        {
            (1, 1) => [4017, 4017, 4018, 4018, 4021, 4021, 4021, 4026],
            (2, 1) => [4017, 4017, 4001, 4001, 4001, 4001, 4021, 4026],
            (3, 1) => [4017, 4017, 4020, 4019, 4019, 4024],
            (1, _) => [4017, 4017, 4001, 4021, 4021, 4025],
            (2, _) => [4017, 4017, 4001, 4001, 4021, 4021, 4025],
            _ => [4017, 4017, 4020, 4020, 4021, 4024, 4024, 4025],
        };
        // The highest rank whose clothes the level allows decides all pieces. Rank 1 passes at any
        // level, so Last finds something even for the lowest.
        var rank = Enumerable.Range(1, ranks).Last(rank => rank == 1 || Tables.GET_LEVEL_WITH_ITEM_DATA(Clothes(tribe, rank)) <= level);
        // The lists of hats are shorter than the ranks, so higher ranks keep the last hat.
        // Necklace, cloak, pet and ring do not depend on the tribe.
        return
        [
            hats[Math.Min(rank, hats.Length) - 1], firstNecklace + rank - 1, firstCloak + rank - 1, Clothes(tribe, rank),
            firstPet + rank - 1, firstGloves + NextTribe * (tribe - 1) + rank - 1, firstRing + rank - 1, Shoes(tribe, rank),
            WeaponOf(tribe, weapon, rank),
        ];
    }

    /// <summary>Teaches the first skills: to rest, to run, to leap, and the first blow, which lies at hand.</summary>
    static void LearnFirstSkills(ref G_AVATAR_INFO info)
    {
        var (tribe, weapon) = (info.mTribe[0], info.mWeapon);
        var attack = Tables.GetAttack01SkillIndex(tribe, weapon);
        int[] skills = [Tables.GetRecoverySkillIndex(tribe), Tables.GetRunSkillIndex(tribe), Tables.GetJumpSkillIndex(tribe), attack];
        for (var i = 0; i < skills.Length; i++)
            (info.mSkillInfo[i, 0], info.mSkillInfo[i, 1]) = (skills[i], Tables.mSKILL_INFO[skills[i]].mNeedLearnPoint);

        const int keysOfWeapon = 4;
        // Each weapon has four keys of its own: weapon 3 begins at index 8.
        info.mSkillHotkeyInfo[keysOfWeapon * (weapon - 1)] = attack;
        info.mAutoHuntInfo[2 * (weapon - 1)] = attack;
        // Starts behind the attacks, which lie at 0, 2 or 4, so it overwrites none.
        info.mAutoHuntInfo.AsSpan(8).Fill(1);                                // pick up whatever lies there
    }
}

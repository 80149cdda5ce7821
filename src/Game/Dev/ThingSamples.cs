/*
 * Holds a fixed set of items and skills and writes them into the current character, with level,
 * values and guild. New builds each item once, when the class is first used, and Give assigns them
 * to equipment or bag. ThingSheet calls Give before it shows its first page, and reads All itself
 * for the details.
 */
namespace Vantor.Game;

/// <summary>A thing of every kind, as a character might have it.</summary>
static class ThingSamples
{
    /// <param name="WornAt">The place of the equipment; null for what lies in the bag.</param>
    public readonly record struct Sample(ITEM_FACTOR Item, int? WornAt = null);

    /// <summary>
    /// The order matters: an item that is not worn lies in the bag at its index here. Worn ones
    /// leave their bag place untouched, so the first bag item is at place 2. Two samples with the
    /// same WornAt would overwrite each other.
    /// </summary>
    public static readonly Sample[] All =
    [
        new(New(13012, improve: 12, melt: 6, sockets: [40107, 41107]), WornAt: 5),
        new(New(2603, improve: 2, experience: 90_000, safeDate: 62_000, sockets: [3506, 3611]), WornAt: 7),
        new(New(6181, improve: 10, experience: 11120011)),
        new(New(1016, experience: 400_000, sockets: [2085]), WornAt: 0),
        new(New(16011, improve: 55, sockets: [40105])),
        new(New(23, count: 40)),
        new(New(2003)),
        new(New(1030, count: 3)),
        new(New(40104, count: 2)),
        new(New(5004)),
        new(New(4018, sockets: [4, 9])),
        new(New(3512)),
        new(New(1601)),
        new(New(2079)),
        new(New(11009, improve: 4)),
        new(New(9109, improve: 20, sockets: [40205])),
        new(New(9009), WornAt: 2),
        new(New(12009), WornAt: 6),
    ];

    /// <summary>A skill of every kind with its grade: new, half learnt, mastered.</summary>
    static readonly (int, int)[] skills =
        [(1, 12), (2, 30), (3, 4), (4, 5), (8, 23), (9, 7), (85, 6), (112, 20), (6, 8), (11, 12), (79, 10), (82, 15)];

    static ITEM_FACTOR New(int index, int count = 1, int improve = 0, int melt = 0, int experience = 0, int safeDate = 0, int[]? sockets = null)
    {
        var item = new ITEM_FACTOR();
        item.Initialize();
        (item.mIndex, item.mDuplication, item.mImprove, item.mMelt, item.mExperience, item.mImproveSafeDate) =
            (index, count, improve, melt, experience, safeDate);
        // Null sockets become an empty span, so nothing is copied. Two sockets fill places 0 and
        // 1; more than mSocketInfo holds would throw.
        sockets.AsSpan().CopyTo(item.mSocketInfo);
        return item;
    }

    /// <summary>Gives all samples to the character in play.</summary>
    public static void Give()
    {
        // By reference, so that the writes below reach the character itself and not a copy.
        ref var avatar = ref UtilitySetting.CurrentAvatar;
        (avatar.mLevel, avatar.mTribe[0], avatar.mInventoryInfoSize) = (95, 1, 60);
        avatar.mGender = avatar.mHead = avatar.mFace = avatar.mWeapon = 1;
        // The conditional picks the target by reference as well: the sample with WornAt 5 goes to
        // mEquipInfo[5], the one at index 2 without it to mInventoryInfo[2].
        for (var i = 0; i < All.Length; i++)
            (All[i].WornAt is { } place ? ref avatar.mEquipInfo[place] : ref avatar.mInventoryInfo[i]).Assign(All[i].Item);
        (avatar.mAvatarName, avatar.mGuildName, avatar.mGuildMemberCallName) = ("Baram", "Cranes", "Swift Foot");
        (avatar.mGuildMarkSort, avatar.mGuildMarkColor) = (4, 250_210_120);
        avatar.mVitality = avatar.mKi = avatar.mStrength = avatar.mWisdom = 60;
        (avatar.mStatPoint, avatar.mSkillPoint, avatar.mLifePotion, avatar.mContributionPoint) = (124, 12, 3, 1250);
        // Column 0 takes the skill's number and column 1 its grade, so (8, 23) at index 4 fills
        // [4, 0] and [4, 1].
        for (var i = 0; i < skills.Length; i++) (avatar.mSkillInfo[i, 0], avatar.mSkillInfo[i, 1]) = skills[i];
        avatar.mSkillHotkeyInfo[0] = 8;
    }
}

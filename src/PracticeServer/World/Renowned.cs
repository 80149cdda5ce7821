namespace Vantor.PracticeServer;

/// <summary>
/// Those in the ranking who are not in the world: players' other characters, members of guilds, and people whom everybody has heard of
/// and nobody has ever met.
/// </summary>
static class Renowned
{
    const int HighestLevel = 142;

    static readonly string[] wanderers =
    [
        .. from last in (string[])["bin", "chan", "dal", "ho", "jun", "mok", "rim", "san", "seok", "won", "yul", "hwi"]
           from first in (string[])["Ara", "Beo", "Cha", "Da", "Eun", "Ga", "Hae", "In", "Jae", "Ki", "Mi", "Na", "Sae", "Yu"] select first + last,
    ];

    /// <summary>An entry for one as he would be if he were here.</summary>
    sealed class Likeness : Person
    {
        readonly Avatar avatar;

        public Likeness(Avatar avatar)
        {
            this.avatar = avatar;
            Resemble(ref avatar.Info);
        }

        public override ref G_AVATAR_INFO Info => ref avatar.Info;
    }

    public static RANK_AVATAR_INFO_FACTOR Entry(Person person) => new()
    {
        mTribe_1 = person.Look.mTribe[0], mTribe_2 = person.Look.mTribe[1], mGuildName = person.Look.mGuildName,
        mMarkSort = person.Look.mGuildMarkSort, mMarkColor = person.Look.mGuildMarkColor, mAvatarName = person.Name,
        mLevel = person.Look.mLevel, mFightingPower = S03_DATA_OBJECT.Instance.GET_CHARACTER_FIGHTING_POWER(ref person.Info, ref person.Look),
    };

    public static RANK_AVATAR_INFO_FACTOR Entry(Avatar character) => Entry(new Likeness(character));

    /// <summary>Entries of those whom nobody has ever met. They change only with the program.</summary>
    public static readonly Lazy<IReadOnlyList<RANK_AVATAR_INFO_FACTOR>> Wanderers = new(static () =>
    {
        const int vagabonds = 13, stride = 37;                           // one of so many; names that resemble each other stand apart
        return [.. wanderers.Select(static (_, number) =>
            Imagine(wanderers[number * stride % wanderers.Length], number % 3 + 1, number % vagabonds == 4, HighestLevel - number * 3 / 4))];
    });

    /// <summary>Entries of members whom nobody ever meets.</summary>
    public static IEnumerable<RANK_AVATAR_INFO_FACTOR> MembersOf(Guild guild) => guild.Members.Select(name =>
        Imagine(name, guild.Info.mTribe, isVagabond: false, guild.Info.mMemberLevel[guild.SlotOf(name)]) with
        {
            mGuildName = guild.Name, mMarkSort = guild.Info.mMarkSort, mMarkColor = guild.Info.mMarkColor,
        });

    /// <summary>The entry of somebody with the gear of his level, which he has made a little better than others.</summary>
    static RANK_AVATAR_INFO_FACTOR Imagine(string name, int tribe, bool isVagabond, int level)
    {
        var avatar = new Avatar();
        ref var info = ref avatar.Info;
        var taste = name.Sum(static letter => letter);
        (info.mAvatarName, info.mLevel, info.mTribe[0], info.mTribe[1]) = (name, level, tribe, isVagabond ? 1 : 0);
        info.mVitality = info.mKi = info.mStrength = info.mWisdom = NewCharacter.FirstPoints + level * 3 / 4;             // as if shared out evenly
        (info.mWeapon, info.mGender) = (taste % 3 + 1, taste % 2 + 1);
        foreach (var piece in NewCharacter.Finery(tribe, info.mGender, info.mWeapon, level))
            info.mEquipInfo[UtilitySetting.GetItemEquipmentSlotIndex(piece)] = Items.New(piece);
        info.mEquipInfo[EquipSlot.Weapon].mImprove = taste % (1 + level / 4);
        return Entry(avatar);
    }
}

namespace Vantor.Game;

/// <summary>The best guilds and characters: list 0 over all tribes, then one for each.</summary>
[Record]
public partial struct G_RANK_INFO
{
    public int mWorldNumber;
    [Length(100)] public RANK_GUILD_INFO_FACTOR[] mRANK_TRIBE_0_GUILD_INFO, mRANK_TRIBE_1_GUILD_INFO,
        mRANK_TRIBE_2_GUILD_INFO, mRANK_TRIBE_3_GUILD_INFO, mRANK_TRIBE_4_GUILD_INFO;
    [Length(300)] public RANK_AVATAR_INFO_FACTOR[] mRANK_TRIBE_0_AVATAR_INFO, mRANK_TRIBE_1_AVATAR_INFO,
        mRANK_TRIBE_2_AVATAR_INFO, mRANK_TRIBE_3_AVATAR_INFO, mRANK_TRIBE_4_AVATAR_INFO;
}

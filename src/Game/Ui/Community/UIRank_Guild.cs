/*
 * Lists the guilds of one people, or of all, out of the ranking that the owning UIRank_New holds.
 * Set_GuildDetail first picks the array and counts its entries, then has the rows shown; Fill
 * answers for a single row by its index. The answers to an application and to its withdrawal run
 * the same path again for the tab selected in the owner.
 */
using static Vantor.Game.UIRank_New;

namespace Vantor.Game;

/// <summary>The most renowned guilds. From here the player looks at one, or applies to it.</summary>
public sealed class UIRank_Guild : RankPanel
{
    RANK_GUILD_INFO_FACTOR[] rank_info = [];

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_GUILD_JOINPERMIT, Sever_JoinPermit);
        Listen(BCMsgID.SERVER_R_GUILD_JOINPERMIT_CANCEL, Sever_JoinPermitCancel);
    }

    public void ActivateUI()
    {
        Object.Show();
        Set_GuildDetail(E_TRIBE_TYPE.TOTAL);
    }

    public void Set_GuildDetail(E_TRIBE_TYPE type)
    {
        Set_RankGuildInfo(type);
        Set_RankUI();
    }

    public void Set_RankUI() => ShowRows(datacount);

    public void Set_RankGuildInfo(E_TRIBE_TYPE type)
    {
        // Without an owner the earlier list and its count both stay, so they still fit each other.
        if (owner is null) return;
        ref readonly var all = ref owner.Rank_info;
        rank_info = type switch
        {
            E_TRIBE_TYPE.TOTAL => all.mRANK_TRIBE_0_GUILD_INFO,
            E_TRIBE_TYPE.JEONGPA => all.mRANK_TRIBE_1_GUILD_INFO,
            E_TRIBE_TYPE.SAPA => all.mRANK_TRIBE_2_GUILD_INFO,
            E_TRIBE_TYPE.MAGYO => all.mRANK_TRIBE_3_GUILD_INFO,
            E_TRIBE_TYPE.NANGIN => all.mRANK_TRIBE_4_GUILD_INFO,
            _ => rank_info,
        };
        // Fill reads the places from 0 to datacount - 1, so the named entries must stand at the
        // front: three names there give the indexes 0 to 2.
        datacount = rank_info.Count(static one => one.mGuildName != "");
    }

    protected override bool Fill(SceneObject row, int index)
    {
        // Refuses a row beyond the named entries. Index 0 is rank 1.
        if (index < 0 || index >= datacount) return false;
        row.Get<UIRankGuildItem>()?.Set_GuildItem(rank_info[index], index + 1);
        return true;
    }

    /// <summary>Shows the guild anew after an application: whatever came of it, the character's record says it now.</summary>
    void Sever_JoinPermit(int result) => Sever_JoinPermitCancel();

    /// <summary>
    /// The cover is lifted last, and even without an owner, so that the screen does not stay
    /// blocked.
    /// </summary>
    void Sever_JoinPermitCancel()
    {
        if (owner is not null) Set_GuildDetail(owner.SelectDetailMenu);
        GuildScreen.Cover(false);
    }
}

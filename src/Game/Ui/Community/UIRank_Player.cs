/*
 * Shows the characters of one people, or of all, page by page, out of the data in the owning
 * UIRank_New. Set_PlayerDetail picks the array, works out datacount and totalPage, and goes to
 * page 1. Each change of page runs through Turn, which keeps the page label, arrows and rows in
 * step.
 */
using static Vantor.Game.UIRank_New;

namespace Vantor.Game;

/// <summary>The strongest characters, a hundred on a page, and what the player's own can do.</summary>
public sealed class UIRank_Player : RankPanel
{
    const int PageSize = 100;

    public Label? Lb_Page, Lb_MyPower;
    public Sprite? Sp_PrevPage, Sp_NextPage;

    RANK_AVATAR_INFO_FACTOR[] rank_info = [];
    int currPage = 1, totalPage = 1;

    /// <summary>
    /// With 250 entries pages 1 and 2 have 100 rows, and page 3 has 250 - 200 = 50. An empty list
    /// gives 0.
    /// </summary>
    int RowsOfPage => Math.Min(PageSize, datacount - (currPage - 1) * PageSize);

    public void ActivateUI()
    {
        Object.Show();
        Set_PlayerDetail(E_TRIBE_TYPE.TOTAL);
        // The power is worked out from the first player in the game. Without one the label keeps
        // its text, though the list is already shown.
        if (InGameManager.Instance?.Players is not [{ } own, ..]) return;
        Lb_MyPower?.Text = Format.Text("{0:n0}",
            S03_DATA_OBJECT.Instance.GET_CHARACTER_FIGHTING_POWER(ref UtilitySetting.CurrentAvatar, ref own.AvatarInfo));
    }

    public void Set_PlayerDetail(E_TRIBE_TYPE type)
    {
        Set_RankInfo(type);
        Set_RankUI();
    }

    public void Set_RankUI() => Turn(1);

    public void Set_RankInfo(E_TRIBE_TYPE type)
    {
        if (owner is null) return;
        ref readonly var all = ref owner.Rank_info;
        rank_info = type switch
        {
            E_TRIBE_TYPE.TOTAL => all.mRANK_TRIBE_0_AVATAR_INFO,
            E_TRIBE_TYPE.JEONGPA => all.mRANK_TRIBE_1_AVATAR_INFO,
            E_TRIBE_TYPE.SAPA => all.mRANK_TRIBE_2_AVATAR_INFO,
            E_TRIBE_TYPE.MAGYO => all.mRANK_TRIBE_3_AVATAR_INFO,
            E_TRIBE_TYPE.NANGIN => all.mRANK_TRIBE_4_AVATAR_INFO,
            _ => rank_info,
        };
        datacount = rank_info.Count(static one => one.mAvatarName != "");
        // Rounds up: 250 entries give 349 / 100 = 3 pages, 200 give 2. An empty list still has one
        // page, so that the label says 1/1.
        totalPage = Math.Max(1, (datacount + PageSize - 1) / PageSize);
    }

    public void Onclick_PrevPage()
    {
        if (currPage > 1) Turn(currPage - 1);
    }

    public void Onclick_NextPage()
    {
        if (currPage < totalPage) Turn(currPage + 1);
    }

    /// <summary>
    /// Does not check the page: callers must pass one from 1 to totalPage.
    /// </summary>
    void Turn(int page)
    {
        currPage = page;
        Lb_Page?.Text = $"{currPage}/{totalPage}";
        UtilitySetting.ShowPageArrows(Sp_PrevPage, Sp_NextPage, hasPrevious: currPage > 1, hasNext: currPage < totalPage);
        ShowRows(RowsOfPage);
    }

    protected override bool Fill(SceneObject row, int index)
    {
        if (index < 0 || index >= RowsOfPage) return false;
        // Row 4 of page 3 is entry 204, shown as rank 205.
        var entry = (currPage - 1) * PageSize + index;
        row.Get<UIRankPlayerItem>()?.Set_PlayerItem(rank_info[entry], entry + 1);
        return true;
    }
}

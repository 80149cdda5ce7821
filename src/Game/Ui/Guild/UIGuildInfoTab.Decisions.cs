using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What cannot be taken back: leaving the guild, and paying for a higher grade.</summary>
public sealed partial class UIGuildInfoTab
{
    const int Grade = 1, Shop = 2;

    /// <summary>The points that the next step of the shop costs, by the one that it has.</summary>
    public int[] ShopStepPointArr = GuildShopStepPoints;

    static void Ask(GUILD_POPUP_TYPE question, string about, Action yes) => UIController.Instance?.GuildPopup(question, about, yes, Close);

    static void Close() => UIController.Instance?.ClearPopup();

    // ---- leaving ----

    public void OnClick_GuildLeave()
    {
        if (ReasonToStay() is not 0 and var reason) Global.SHOW_MESSAGE_1(VynStringTable.Get(reason));
        else Ask(GUILD_POPUP_TYPE.GUILD_LEAVE, Guild.mGuildName, OnClick_GuildLeave_Yes);
    }

    /// <summary>Why the player cannot leave the guild.</summary>
    /// <returns>A text, or 0.</returns>
    static int ReasonToStay()
    {
        var members = CountNames(Guild.mMemberName);
        if (members == 1 && ReasonToGoOn() is not 0 and var reason) return reason;
        if (!Check_IsGuildMaster()) return 0;
        if (members > 1) return 10600;                                                   // somebody else must lead it first
        return CountNames(Guild.mRecvAllianceName) > 0 ? 12101 : 0;
    }

    /// <summary>Why a guild cannot end with its last member: others must not wait for it in vain.</summary>
    static int ReasonToGoOn()
    {
        ref readonly var castles = ref Global.mG_CASTLE_INFO;
        string[] masters = [castles.mCastle_1_Master_GuildName, castles.mCastle_2_Master_GuildName, castles.mCastle_3_Master_GuildName];
        string[] attackers = [castles.mCastle_1_Attack_GuildName, castles.mCastle_2_Attack_GuildName, castles.mCastle_3_Attack_GuildName];
        return CountNames(Guild.mPermitNameInfo) > 0 ? 10592
            : CountNames(Guild.mSendWarName) > 0 ? 10593
            : CountNames(Guild.mSendAllianceName) > 0 ? 10594
            : CountNames(Guild.mWarName) > 0 ? 10595
            : CountNames(Guild.mRecvWarName) > 0 ? 10596
            : Guild.mAllianceName[0] != "" ? 10597
            : masters.Contains(Guild.mGuildName) ? 10598
            : attackers.Contains(Guild.mGuildName) ? 10599 : 0;
    }

    /// <summary>Leaves the guild. The answer lifts the cover.</summary>
    static void OnClick_GuildLeave_Yes()
    {
        GuildScreen.Cover(true);
        if (!Network.T_GUILD_LEAVE()) GuildScreen.Cover(false);
        Close();
    }

    // ---- growing ----

    public void OnClick_GuildExtend() => Ask(GUILD_POPUP_TYPE.EXPANSION_GUILD, Get_GuildGradeName(Guild.mGrade), OnClick_GuildExtend_Yes);

    /// <summary>Pays for a higher grade. After a refusal that the player can do nothing about here, the question stays.</summary>
    static void OnClick_GuildExtend_Yes()
    {
        var (score, silver) = Guild.mGrade == 1 ? (GUILD_TO_HOE_SCORE, GUILD_TO_HOE_SILVER) : (GUILD_TO_MOON_SCORE, GUILD_TO_MOON_SILVER);
        if (!MayForGuild(GuildPower.Enlarge)) Global.SHOW_MESSAGE_1(10226);
        else if (Guild.mScore[1] < score) Global.SHOW_MESSAGE_1(10601);
        else if (CurrentAvatar.mInventorySilverMoney < silver)
        {
            Global.SHOW_MESSAGE_1(10602);
            Close();
        }
        else Extend(Grade);
    }

    public void OnClick_GuildShopExtend() =>
        Ask(GUILD_POPUP_TYPE.EXPANSION_GUILD_SHOP, Get_GuildGradeName(Guild.mGrade), OnClick_GuildShopExtend_Yes);

    void OnClick_GuildShopExtend_Yes()
    {
        if (!MayForGuild(GuildPower.EnlargeShop)) Global.SHOW_MESSAGE_1(10226);
        else if (Guild.mShopStep < 0 || Guild.mShopStep >= ShopStepPointArr.Length) Close();             // there is no next one
        else if (Guild.mScore[1] < ShopStepPointArr[Guild.mShopStep]) Global.SHOW_MESSAGE_1(10601);
        else Extend(Shop);
    }

    static void Extend(int what)
    {
        if (Network.T_GUILD_EXPAND(what)) Close();
        else Global.SHOW_MESSAGE_1(10603);
    }

    void Sever_Extend()
    {
        Set_GuildInfo();
        Global.SHOW_MESSAGE_1(10607);
    }

    static void Server_GuildShopExtend() => Global.SHOW_MESSAGE_1(10608);
}

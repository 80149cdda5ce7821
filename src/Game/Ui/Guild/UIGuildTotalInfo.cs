using static Vantor.Game.UIGuildTotalInfo.GUILD_TABTYPE;

namespace Vantor.Game;

/// <summary>The player's guild: tabs over one page each. A tab without a button in the layout does not exist.</summary>
public sealed class UIGuildTotalInfo : GuildPage
{
    public enum GUILD_TABTYPE { INFO, MEMBER, ALLIANCE, WAR, SHOP, SIEGE, RAID }

    public UIGuildInfoTab? GuildInfoTab;
    public UIGuildMemberTab? MemberTab;
    public GuildTab? AllianceTab, WarTab, GuildShopTab, SiegeTab;

    /// <summary>The objects that light up the tabs, which they stand in.</summary>
    public SceneObject?[] Arr_SelectObj = [];

    /// <summary>The window of another guild, which covers the tabs. Its close button ends it.</summary>
    public UIOtherGuild? OtherDetailInfo;

    /// <summary>The parent of tabs that are made later.</summary>
    public SceneObject? Tab_Root;

    public GUILD_TABTYPE tabType { get; private set; }

    /// <summary>The tabs in the order of their numbers.</summary>
    GuildTab?[] Tabs => [GuildInfoTab, MemberTab, AllianceTab, WarTab, GuildShopTab, SiegeTab];

    public override void Init(UIGuild_New owner)
    {
        foreach (var tab in Tabs) tab?.Init();
    }

    protected override void Enabled() => Listen(BCMsgID.UI_CLICK_OTHER_GUILD_INFO, SetActive_OtherGuildInfo);

    public override void ActivateUI()
    {
        Object.Show();
        Show(INFO);
        ShowButton(SHOP, S14_CONTENTS_KEY.CONTENTS_KEY_11);
        ShowButton(SIEGE, S14_CONTENTS_KEY.CONTENTS_KEY_304);
    }

    void ShowButton(GUILD_TABTYPE type, int content) =>
        Arr_SelectObj.ElementAtOrDefault((int)type)?.Parent?.IsActive = S03_DATA_OBJECT.Instance.GET_CONTENTS_ACTIVE_DATA(content);

    public void OnClick_InfoTab() => Turn(INFO);
    public void OnClick_MemberTab() => Turn(MEMBER);
    public void OnClick_AllianceTab() => Turn(ALLIANCE);

    public void OnClick_WarTab()
    {
        if (!WarTab.Exists()) WarTab = Make<UIGuildWarTab>("UIGuildWarTab");
        Turn(WAR);
    }

    public void OnClick_ShopTab() => Turn(SHOP);
    public void OnClick_SeigeTab() => Turn(SIEGE);

    /// <summary>Tells that a hunt has no page here: it begins where the boss is.</summary>
    public void OnClick_RaidTab()
    {
        S01_GLOBAL_OBJECT.Instance.Click();
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_2(VynStringTable.Get(10682), Color.White);
    }

    /// <summary>Makes a tab that few look at, when it is first wanted.</summary>
    T? Make<T>(string layout) where T : GuildTab
    {
        var tab = loadObj(layout)?.Get<T>();
        tab?.Init();
        return tab;
    }

    /// <summary>A new copy of a layout among the tabs.</summary>
    public SceneObject? loadObj(string objName) => Load(objName, Tab_Root);

    static SceneObject? Load(string layout, SceneObject? place)
    {
        var loaded = AssetLoad.CreateUIPrefabLoad(layout);
        if (loaded is not null) UtilitySetting.AttachObj(loaded, place);
        return loaded;
    }

    void Turn(GUILD_TABTYPE type)
    {
        S01_GLOBAL_OBJECT.Instance.Click();
        if (Tabs[(int)type]?.MayOpen() == true) Show(type);
    }

    void Show(GUILD_TABTYPE type)
    {
        SelectTab(type);
        foreach (var other in Tabs)
            if (other != Tabs[(int)type]) other?.Object.Hide();
        Tabs[(int)type]?.ActivateUI();
    }

    public void SelectTab(GUILD_TABTYPE type)
    {
        tabType = type;
        for (var i = 0; i < Arr_SelectObj.Length; i++) Arr_SelectObj[i]?.IsActive = i == (int)type;
    }

    /// <summary>Shows another guild. It goes with the page when the player loses his own guild meanwhile.</summary>
    public void SetActive_OtherGuildInfo(G_GUILD_INFO info)
    {
        if (!OtherDetailInfo.Exists())
        {
            OtherDetailInfo = Load("UIOtherGuildInfo", Object)?.Get<UIOtherGuild>();
            OtherDetailInfo?.Init();
        }
        OtherDetailInfo?.ActivateUI(info);
    }
}

/// <summary>What a tab of the guild leads to.</summary>
public abstract class GuildTab : Component
{
    /// <summary>Prepares the tab, once.</summary>
    public virtual void Init() { }

    /// <summary>Whether the player may look at the tab now; if not, he is told why.</summary>
    public virtual bool MayOpen() => true;

    /// <summary>Shows the tab and brings it up to date.</summary>
    public abstract void ActivateUI();
}

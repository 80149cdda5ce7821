using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Who has which rank in the guild. From here the master makes deputies and names a successor, and whoever leads gives rights.</summary>
public sealed class UIGuildAuthorityPopup : UISubPopupBase
{
    const int Rows = 6, RowsInView = 4;

    /// <summary>Where rows have their content, from the middle: members without the master's buttons have it farther right.</summary>
    public const float ShiftForDeputies = 126.3f;

    /// <summary>The captions over the rows.</summary>
    public SceneObject? InfoTrans;

    public ScrollView? scrollView;
    public WrapList? wrapContent;

    readonly List<DragHandle?> GuildAuthorityItems = [];
    List<GuildPlayerAuthorityInfo> GuildPlayerAuthorityInfos = [];

    protected override void Enabled()
    {
        base.Enabled();
        Listen(BCMsgID.SERVER_R_GUILD_CONNECT_MEMBER, UpdateLoginMembers);
        Listen(BCMsgID.SERVER_R_GUILD_MEMBER_ROLE_SUCCESS, ServerGuildMemberRoleSuccess);
        Listen(BCMsgID.SERVER_R_GUILD_MEMBER_POWER_SUCCESS, SetGuildAuthorityInfos);
        Listen(BCMsgID.SERVER_R_GUILD_MASTER_DELEGATION_SUCCESS, Close);
        Listen(BCMsgID.SERVER_R_GUILD_EXPEL, Close);
    }

    public void Init()
    {
        if (wrapContent is null) return;
        wrapContent.FillRow = OnInitializeMailItem;
        for (var i = 0; i < Rows; i++)
        {
            if (AssetLoad.CreateUIPrefabLoad("UIGuildAuthorityItem") is not { } row) return;
            row.Name = $"{i}";
            AttachObj(row, wrapContent.Object);
            row.LocalPosition = new(0, -i * wrapContent.RowSize, 0);
            GuildAuthorityItems.Add(row.Get<DragHandle>());
        }
        SetGuildAuthorityInfos();
        StartRoutine(GuildMemberData.AskWhoIsHere());
    }

    /// <summary>Of who is here, the new list knows what the old one did.</summary>
    void SetGuildAuthorityInfos()
    {
        var here = GuildPlayerAuthorityInfos.Where(static member => member.IsConnect).Select(static member => member.Nickname).ToHashSet();
        GuildPlayerAuthorityInfos = GuildMemberData.Of<GuildPlayerAuthorityInfo>(S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO);
        foreach (var member in GuildPlayerAuthorityInfos) member.IsConnect = here.Contains(member.Nickname);
        UpdateUI();
    }

    void UpdateUI()
    {
        if (wrapContent is null) return;
        (wrapContent.LowestIndex, wrapContent.HighestIndex) = (1 - GuildPlayerAuthorityInfos.Count, 0);
        InfoTrans?.LocalPosition = InfoTrans.LocalPosition with { X = CurrentAvatar.mGuildMemberRole == GuildRole.Master ? 0 : ShiftForDeputies };
        foreach (var row in GuildAuthorityItems) row?.IsEnabled = GuildPlayerAuthorityInfos.Count > RowsInView;
        scrollView?.Rewind();
        wrapContent.SortByNameAndWrap();
    }

    /// <param name="realIndex">0 is the first member, -1 the next.</param>
    void OnInitializeMailItem(SceneObject row, int wrapIndex, int realIndex)
    {
        var member = GuildPlayerAuthorityInfos.ElementAtOrDefault(-realIndex);
        row.IsActive = member is not null;
        if (member is not null) row.Get<UIGuildAuthorityItem>()?.SetIteminfo(member);
    }

    void UpdateLoginMembers(string guildName, string charName)
    {
        foreach (var member in GuildPlayerAuthorityInfos)
            if (member.Nickname == charName) member.IsConnect = true;
        for (var row = 0; row < GuildAuthorityItems.Count; row++) GuildAuthorityItems[row]?.Object.Get<UIGuildAuthorityItem>()?.UpdateUI();
    }

    void ServerGuildMemberRoleSuccess()
    {
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10582);
        SetGuildAuthorityInfos();
        StartRoutine(GuildMemberData.AskWhoIsHere());
    }

    public void OnClickCloseButton() => Close();
}

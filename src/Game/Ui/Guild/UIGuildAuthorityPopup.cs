using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Who has which rank in the guild. From here the master makes deputies and names a successor, and whoever leads gives rights.</summary>
public sealed class UIGuildAuthorityPopup() : GuildMemberPopup<GuildPlayerAuthorityInfo>("UIGuildAuthorityItem")
{
    /// <summary>Units from the middle at which rows have their content: members without the master's buttons have it farther right.</summary>
    public const float ShiftForDeputies = 126.3f;

    /// <summary>The object with the captions over the rows.</summary>
    public SceneObject? InfoTrans;

    protected override void Enabled()
    {
        base.Enabled();
        Listen(BCMsgID.SERVER_R_GUILD_CONNECT_MEMBER, UpdateLoginMembers);
        Listen(BCMsgID.SERVER_R_GUILD_MEMBER_ROLE_SUCCESS, ServerGuildMemberRoleSuccess);
        Listen(BCMsgID.SERVER_R_GUILD_MEMBER_POWER_SUCCESS, ReadMembers);
        Listen(BCMsgID.SERVER_R_GUILD_MASTER_DELEGATION_SUCCESS, Close);
    }

    /// <summary>Reads the members anew. Of who is here, the new list knows what the old one did.</summary>
    protected override void ReadMembers()
    {
        var here = Members.Where(static member => member.IsConnect).Select(static member => member.Nickname).ToHashSet();
        base.ReadMembers();
        foreach (var member in Members) member.IsConnect = here.Contains(member.Nickname);
        InfoTrans?.LocalPosition = InfoTrans.LocalPosition with { X = CurrentAvatar.mGuildMemberRole == GuildRole.Master ? 0 : ShiftForDeputies };
        UpdateRows();
    }

    protected override void Fill(SceneObject row, GuildPlayerAuthorityInfo member) => row.Get<UIGuildAuthorityItem>()?.SetIteminfo(member);

    protected override void Redraw(SceneObject row) => row.Get<UIGuildAuthorityItem>()?.UpdateUI();

    void UpdateLoginMembers(string guildName, string charName)
    {
        foreach (var member in Members)
            if (member.Nickname == charName) member.IsConnect = true;
        UpdateRows();
    }

    void ServerGuildMemberRoleSuccess()
    {
        Global.SHOW_MESSAGE_1(10582);
        ReadMembers();
        StartRoutine(GuildMemberData.AskWhoIsHere());
    }
}

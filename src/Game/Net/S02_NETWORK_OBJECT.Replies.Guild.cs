/*
 * Keeps the record of the player's own guild and the guild badges on all player actors up to date.
 * R_OBJECT_GUILD_INFO sorts changes into four ways: a search result, the dates of a membership, a
 * player's badge, or a new record of the own guild. If the badge is the local player's,
 * ChangeOwnGuild also updates his avatar and the guild's record. The smaller messages write single
 * fields of that same record. Screens are mostly told by Announce, after the values have been
 * stored.
 */
using static Vantor.Game.GuildChange;

namespace Vantor.Game;

/// <summary>Who belongs to which guild, and how the own one stands.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    /// <summary>
    /// Returned by ref: assignments through it change the one shared record.
    /// </summary>
    static ref G_GUILD_INFO OwnGuild => ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;

    partial void R_OBJECT_GUILD_INFO(in ObjectGuildMessage message)
    {
        var change = message.Change;
        switch (change)
        {
            case FoundBySearch:
                // A guild that was searched for gets a record of its own, so that the player's
                // guild is not overwritten.
                var found = new G_GUILD_INFO();
                found.Initialize();
                found.Assign(message.Guild);
                Announce(BCMsgID.SERVER_R_GUILD_SEARCH_RESULT_ITEM, found);
                break;
            case Applied or ApplicationEnded or Refused: TakeMembership(message); break;
            case Founded or Joined or Stays or Left or Expelled or RoleChanged or TitleChanged or MasterNoMore or MasterNow:
                // If that player has no actor here, the change is dropped.
                if (Actor<PlayerActor>(ObjectSort.Player, message.ObjectIndex, message.UniqueNumber) is { } player) ChangeBadge(player, message);
                break;
            // Catches what is left of the numbers 1 to 43, so it has to stay behind the cases
            // above. Numbers outside are ignored.
            case >= 1 and <= 43:
                TakeOwnGuild(message.Guild);
                // NewsOf gives 0 where no screen needs to hear of the change; the record has been
                // renewed all the same.
                if (NewsOf(change) is not 0 and var news) Announce(news);
                break;
        }
    }

    /// <summary>
    /// Several changes share one piece of news, because the same screens have to be refreshed for
    /// them.
    /// </summary>
    static int NewsOf(int change) => change switch
    {
        NewApplicant or ApplicantGone or ApplicantRefused or NewMember or MemberExpelled => BCMsgID.UI_GUILD_PERMITLIST_NEW,
        Enlarged or MemberChanged => BCMsgID.SERVER_R_GUILD_MONEY_SAFE_INFO,             // it has paid, or somebody has other rights
        MasterChanged => BCMsgID.SERVER_R_GUILD_MASTER_DELEGATION_SUCCESS,
        WarDeclared or WarWithdrawn => BCMsgID.SERVER_R_GUILD_WAR_DECLARE_SUCCESS,
        WarReceived => BCMsgID.SERVER_R_GUILD_WAR_BE_DECLARED,
        WarAccepted => BCMsgID.SERVER_R_GUILD_WAR_ACCEPT,
        Surrendered => BCMsgID.SERVER_R_GUILD_SURRENDER,
        OtherSurrendered => BCMsgID.SERVER_R_OTHER_GUILD_SURRENDER,
        _ => 0,
    };

    void ChangeBadge(PlayerActor player, in ObjectGuildMessage message)
    {
        ref readonly var guild = ref message.Guild;
        var (change, slot, badge) = (message.Change, message.MemberSlot, GuildBadge.Of(player.AvatarInfo));
        // Each change begins with the badge the player wears and replaces only what is different.
        // Stays looks for him by name instead of by slot, and takes the badge away if he is not in
        // the list. Left and Expelled end in the last arm, with no badge.
        badge = change switch
        {
            Founded or Joined => GuildBadge.Of(guild, Within(guild.mMemberRole, slot)),
            Stays => Array.IndexOf(guild.mMemberName, player.AvatarInfo.mAvatarName) is >= 0 and var place
                ? GuildBadge.Of(guild, place) with { Guild = badge.Guild } : GuildBadge.None,
            RoleChanged => badge with { Role = guild.mMemberRole[Within(guild.mMemberRole, slot)] },
            TitleChanged => badge with { CallName = guild.mMemberCallName[Within(guild.mMemberCallName, slot)] },
            MasterNoMore => badge with { Role = GuildRole.Member },
            MasterNow => badge with { Role = GuildRole.Master },
            _ => GuildBadge.None,
        };
        // Saved before ChangeOwnGuild clears the name, as the notice about the expulsion still
        // needs it.
        var before = UtilitySetting.CurrentAvatar.mGuildName;
        if (player.IsLocal) ChangeOwnGuild(badge, message);
        badge.PinTo(ref player.AvatarInfo);
        // Relies on the numbering: changes up to Expelled touch the guild itself, while later
        // ones, such as a role or a title, need no new icon.
        if (change <= Expelled) player.Set_GuildIcon();
        // What follows concerns only the player himself; for others the badge is enough.
        if (!player.IsLocal) return;
        if (change == Joined) Announce(BCMsgID.SERVER_R_GUILD_CREATE_SUCCESS);           // for the window it is as if he had founded it
        if (change == Expelled)
        {
            Announce(BCMsgID.SERVER_R_GUILD_EXPEL);
            S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10313, Label.Escape(before));
        }
        if (change is MasterNoMore or MasterNow) T_CASTLE_COSTUME_STATE(0);   // the master's is not for others
    }

    static void ChangeOwnGuild(in GuildBadge badge, in ObjectGuildMessage message)
    {
        // Only joining or leaving brings new dates; a new role or title leaves them alone.
        if (message.Change is Founded or Joined or Left or Expelled) TakeMembership(message);
        badge.PinTo(ref UtilitySetting.CurrentAvatar);
        // Without a guild only the name in the record is emptied; the other fields keep their last
        // values until another guild is taken.
        if (badge == GuildBadge.None) OwnGuild.mGuildName = "";
        else TakeOwnGuild(message.Guild);
    }

    /// <summary>
    /// Takes the record of the player's guild, with the longer notice: the plain one lacks whatever letter Korean systems do not have.
    /// </summary>
    static void TakeOwnGuild(in G_GUILD_INFO guild)
    {
        // The order matters: Assign brings the plain notice, which the longer one then replaces.
        // If the longer one is empty, the plain one stays.
        OwnGuild.Assign(guild);
        if (guild.mNoticeUnicode != "") OwnGuild.SetNoticeInfo(guild.mNoticeUnicode);
    }

    /// <summary>Notes since when the character belongs to a guild, or waits for one.</summary>
    static void TakeMembership(in ObjectGuildMessage message)
    {
        // Overwrites all five values at once. Besides ChangeOwnGuild, the changes on applications
        // come here directly.
        ref var own = ref UtilitySetting.CurrentAvatar;
        (own.mGuildCreateTime, own.mGuildPermitTime, own.mGuildNameForPermit) = (message.CreateTime, message.PermitTime, message.PermitGuild);
        (own.mGuildEnterTime, own.mGuildLeaveTime) = (message.EnterTime, message.LeaveTime);
    }

    partial void R_OBJECT_GUILD_FLAG_STATE(in ObjectGuildFlagStateMessage message)
    {
        if (Actor<PlayerActor>(ObjectSort.Player, message.ObjectIndex, message.UniqueNumber) is not { } player) return;
        player.AvatarInfo.mGuildFlagState = message.State;
        // The avatar record is kept apart from the actor, so for the local player both have to be
        // set.
        if (player.IsLocal) UtilitySetting.CurrentAvatar.mGuildFlagState = message.State;
    }

    partial void R_GUILD_MEMBER_INFO(in GuildMemberMessage message) =>
        Announce(BCMsgID.SERVER_R_GUILD_CONNECT_MEMBER, message.Guild, message.Member);

    /// <summary>
    /// The second score is also written by R_GUILD_MONEY_SAFE_INFO, so whichever message comes last
    /// counts.
    /// </summary>
    partial void R_GUILD_SCORE_INFO(in GuildScoreMessage message)
    {
        (OwnGuild.mScore[0], OwnGuild.mScore[1]) = (message.Score1, message.Score2);
        Announce(BCMsgID.SERVER_R_GUILD_SCORE);
    }

    /// <summary>
    /// This and the login time are only stored; no screen is told.
    /// </summary>
    partial void R_GUILD_MEMBER_LEVEL_INFO(in GuildMemberLevelMessage message) =>
        OwnGuild.mMemberLevel[Within(OwnGuild.mMemberLevel, message.MemberSlot)] = message.Level;

    partial void R_GUILD_MEMBER_LOGIN_TIME_INFO(in GuildMemberLoginTimeMessage message) =>
        OwnGuild.mMemberLoginTime[Within(OwnGuild.mMemberLoginTime, message.MemberSlot)] = message.Time;

    partial void R_GUILD_WAR_POINT_INFO(in GuildWarPointMessage message)
    {
        var points = OwnGuild.mWarPoint;
        // The war picks the row and the side the column, each fitted to its own dimension; the 1
        // stands for the second.
        points[Within(points, message.War), Within(points, message.Side, 1)] = message.Points;
        Announce(BCMsgID.SERVER_R_GUILD_CHANGE_WAR_POINT);
    }

    partial void R_GUILD_MONEY_SAFE_INFO(in GuildMoneySafeMessage message)
    {
        // One reference serves all the assignments below, so everything is in the shared record
        // before the screens are told.
        ref var guild = ref OwnGuild;
        guild.mMemberBidMoney[Within(guild.mMemberBidMoney, message.MemberSlot)] = message.MemberBidMoney;
        (guild.mScore[1], guild.mMoneySafe[0], guild.mMoneySafe[1]) = (message.Score, message.Money1, message.Money2);
        (guild.mGoldSafe, guild.mBidMoney) = (message.Gold, message.BidMoney);
        Announce(BCMsgID.SERVER_R_GUILD_MONEY_SAFE_INFO);
    }

    /// <summary>
    /// Both forms of the notice end in TakeNotice and write the same field, so the later one
    /// replaces the earlier.
    /// </summary>
    partial void R_GUILD_NOTICE_INFO(in GuildNoticeMessage message) => TakeNotice(message.Notice);

    partial void R_GUILD_NOTICE_INFO_UNICODE(in GuildNoticeUnicodeMessage message) => TakeNotice(message.Notice);

    static void TakeNotice(string notice)
    {
        OwnGuild.SetNoticeInfo(notice);
        Announce(BCMsgID.SERVER_R_CHANGE_NOTICE_INFO);
    }

    partial void R_CONTRIBUTION_INFO(in ContributionMessage message)
    {
        UtilitySetting.CurrentAvatar.mContributionPoint = message.Points;
        Announce(BCMsgID.SERVER_R_GUILD_CONTRIBUTION_INFO);
    }

    /// <summary>
    /// Only passes the zone on; no answer is sent from here.
    /// </summary>
    partial void R_GUILD_SUMMON_ASK(in GuildSummonAskMessage message) => Announce(BCMsgID.SERVER_R_GUILD_GUILD_SUMMON_ASK, message.Zone);
}

/*
 * Keeps the party names of players and the player's own party record up to date, and carries news
 * and answers about parties to the panel, chat and map. R_OBJECT_PARTY_INFO is the centre: it
 * sorts a change into one about a single player or one about the whole party, updates the records
 * through TakeParty or directly, and only then lets Show refresh the panel. Most answers go
 * through TellResult, where 0 means done and any other result refused. Rankings and auction
 * answers are passed on here too.
 */
namespace Vantor.Game;

/// <summary>Who is in which party, and how its members are.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    /// <summary>
    /// Null as soon as one link of the screen chain is missing; panel updates are then left out,
    /// while records are still written.
    /// </summary>
    UIPartyMatching? PartyPanel => UI_InGame?.LeftTopMenu?.partyMachInfo;

    partial void R_OBJECT_PARTY_INFO(in ObjectPartyMessage message)
    {
        var change = message.Change;
        var party = new G_PARTY_INFO();
        party.Initialize();
        party.Assign(message.Party);                                     // screens may keep it
        // These five changes concern one player, named by index and unique number. The others
        // concern a party as a whole and need no actor.
        var isAboutSomebody = change is PartyChange.Founded or PartyChange.Joined or PartyChange.Stays or PartyChange.Left or PartyChange.Banished;
        if (isAboutSomebody)
        {
            // If that player is not in view the whole message is dropped, panel included.
            if (Actor<PlayerActor>(ObjectSort.Player, message.ObjectIndex, message.UniqueNumber) is not { } player) return;
            // Null stands for having no party any more, and makes TakeParty empty the names.
            TakeParty(player, change is PartyChange.Left or PartyChange.Banished ? null : party);
            // Somebody else's change only alters the names he carries; the record and panel below
            // belong to the player himself.
            if (!player.IsLocal) return;
        }
        else if (change is PartyChange.RulesChanged or PartyChange.NewMember or PartyChange.MemberBanished)
            S01_GLOBAL_OBJECT.Instance.mG_PARTY_INFO.Assign(party);

        // A call for members goes to the chat alone. Neither it nor FoundBySearch touches the
        // player's own party record, as the party may be a stranger's.
        if (change == PartyChange.SeeksMembers)
            Tell(() => UI_InGame?.UIIngameChat?.ReceieveChat(2, party.mPartyName ?? "", VynStringTable.Get(10236)));
        else if (PartyPanel is { } panel) Tell(() => Show(panel, change, party));
    }

    /// <summary>Writes a party's names to one of its people; without a party, to one who has left it.</summary>
    static void TakeParty(PlayerActor player, G_PARTY_INFO? party)
    {
        var (name, union) = (party?.mPartyName ?? "", party?.mUniteName ?? "");
        if (player.IsLocal)
        {
            ref var own = ref UtilitySetting.CurrentAvatar;
            (own.mPartyName, own.mUniteName) = (name, union);
            // On leaving, only the name in this record is emptied. Its other fields keep the last
            // party's values, so an empty name is what marks them as out of use.
            ref var record = ref S01_GLOBAL_OBJECT.Instance.mG_PARTY_INFO;
            if (party is { } known) record.Assign(known);
            else record.mPartyName = "";
        }
        (player.AvatarInfo.mPartyName, player.AvatarInfo.mUniteName) = (name, union);
    }

    static void Show(UIPartyMatching panel, int change, G_PARTY_INFO party)
    {
        // Runs before the switch, so Founded and RulesChanged make two calls on the panel, the
        // general one first. FoundBySearch has no case below and gets only this one.
        if (change is PartyChange.Founded or PartyChange.RulesChanged or PartyChange.FoundBySearch) panel.UpdatePartyInfo(party);
        switch (change)
        {
            case PartyChange.Founded: panel.UpdatePartyCreate(party); break;
            case PartyChange.RulesChanged: panel.UpdatePartyOption(party); break;
            // The same panel call serves the member who joins and those who were there before him;
            // banishing below is paired in the same way.
            case PartyChange.NewMember or PartyChange.Joined: panel.UpdatePartyMemberJoin(party); break;
            case PartyChange.Stays or PartyChange.Left: panel.UpdatePartyMemberLeave(party); break;
            case PartyChange.MemberBanished or PartyChange.Banished: panel.UpdatePartyMemberKickOff(party); break;
        }
    }

    partial void R_PARTY_MEMBER_INFO(in PartyMemberMessage message)
    {
        // A lambda cannot capture an in parameter, hence the copy.
        var news = message;
        Tell(() => PartyPanel?.UpdatePartyMemberInfo(news.Party, news.Member, news.Tribe1, news.Tribe2, news.Level, news.Zone,
            news.Place, news.MostLife, news.Life));
        // The player's own position is not sent to the map as that of a party member, though the
        // panel above does get his values.
        if (news.Member == UtilitySetting.CurrentAvatar.mAvatarName) return;
        // The first vector is no place but three numbers packed together: x is Tribe1, y is
        // Tribe2, z is the level. The place itself comes last.
        Tell(() => BroadCastMessenger<string, string, Vector3, int, Vector3>.Broadcast(
            BCMsgID.UI_MAP_PARTY_POSITION, news.Party, news.Member, new(news.Tribe1, news.Tribe2, news.Level), news.Zone, news.Place));
    }

    partial void R_GATHER_TIME_INFO(in GatherTimeMessage message)
    {
        UtilitySetting.CurrentAvatar.mPartyGatherTime = message.Time;
        // With less than 1 left of the gather time, the panel's call for members becomes active
        // again.
        if (message.Time < 1) Tell(() => PartyPanel?.uiExistPartyState?.SetActiveGatherPartyMember());
    }

    /// <summary>
    /// Result 0 shows the first text; any other number, negative ones included, shows the second.
    /// </summary>
    static void TellResult(int result, [TextId] int done, [TextId] int refused)
    {
        if (result == 0) S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(done);
        else S01_GLOBAL_OBJECT.Instance.Refuse(refused);
    }

    partial void R_PARTY_CREATE_OK(in PartyCreateAnswer message)
    {
        TellResult(message.Result, 10237, 10238);
        if (message.Result == 0) Tell(() => PartyPanel?.OnConfirmPartyCreate());
    }

    partial void R_PARTY_OPTION_OK(in PartyOptionAnswer message)
    {
        TellResult(message.Result, 10239, 10240);
        if (message.Result == 0) Tell(() => PartyPanel?.OnConfirmPartyOptionChange());
    }

    /// <summary>Shows what came of a call for members. Who was refused can try again.</summary>
    partial void R_PARTY_GATHER_OK(in PartyGatherAnswer message)
    {
        if (message.Result != 0) Tell(() => PartyPanel?.uiExistPartyState?.SetActiveGatherPartyMember());
    }

    partial void R_PARTY_SEARCH_OK(in PartySearchAnswer message) => TellResult(message.Result, 10241, 10242);

    partial void R_PARTY_ENTER_OK(in PartyEnterAnswer message) => Join(message.Result);

    partial void R_PARTY_INSERT_OK(in PartyInsertAnswer message) => Join(message.Result);

    /// <summary>Shows whether the player has joined a party, and then asks how the others are.</summary>
    void Join(int result)
    {
        TellResult(result, 10243, 10244);
        // Asked only after success. A refusal of this request comes back to R_PARTY_MEMBER_OK,
        // which for that reason speaks only of failure.
        if (result == 0) T_PARTY_MEMBER();
    }

    partial void R_PARTY_MEMBER_OK(in PartyMemberAnswer message)
    {
        if (message.Result != 0) S01_GLOBAL_OBJECT.Instance.Refuse(10246);
    }

    partial void R_PARTY_LEAVE_OK(in PartyLeaveAnswer message)
    {
        TellResult(message.Result, 10247, 10248);
        if (message.Result != 0) return;
        // Leaving makes the same panel call as a confirmed change of options.
        Tell(() => PartyPanel?.OnConfirmPartyOptionChange());
        // A character still in the party stance is put back to his weapon idle; during other
        // actions he is left alone.
        if (Own is { ActionInfo.mIndex: ActionKind.PartyStance } own) Tell(own.SetChangeWEAPONIDLE);
    }

    partial void R_PARTY_BANISH_OK(in PartyBanishAnswer message) => TellResult(message.Result, 10249, 10250);

    /// <summary>Hands on the rankings, whose lists are read in place: whoever keeps them copies them.</summary>
    partial void R_RANK_INFO_OK(in RankAnswer message)
    {
        if (message.Result == 0) Announce(BCMsgID.SERVER_R_RANK_INFO_OK, message.Rank);
    }

    partial void R_AUCTION_OK(in AuctionAnswer message)
    {
        // Results 1 and 2 share one text, which takes the number as its argument. The rest go to
        // Say, with true only for 3.
        if (message.Result is 1 or 2) S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10302, message.Result);
        else Say(message.Result == 3, 10303);
    }
}

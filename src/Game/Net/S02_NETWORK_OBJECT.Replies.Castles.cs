/*
 * Follows the castle war: takes over the castle records, announces their state and turns single
 * events into news and popups. R_CASTLE_INFO stores the records first, as TellCastles and
 * TellNewMasters judge the player's part in the war by the global state. Those two run inside
 * Tell, so a failing screen is logged and the announcements after it still go out. Guild colours
 * come from the last ranking received, which is kept in the record for packets.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Who bids for a castle, attacks it, defends it and takes it.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    partial void R_CASTLE_INFO(in CastleMessage message)
    {
        ref var castles = ref S01_GLOBAL_OBJECT.Instance.mG_CASTLE_INFO;
        // Copied out because a lambda cannot capture an "in" parameter such as message.
        var (sort, value) = (message.Sort, message.Value);
        // Any other sort leaves the stored castles alone, and the two announcements below then
        // repeat the state already known.
        if (sort is >= 1 and <= 12)
        {
            castles.Assign(message.Castles);
            Tell(() => TellCastles(sort, value));
        }
        Announce(BCMsgID.SERVER_R_SIEGE_WAR_STATE, castles.mCastleWarState);
        Announce(BCMsgID.SERVER_SIEGE_BIDDING_UPDATE);
    }

    void TellCastles(int sort, int value)
    {
        // Sorts 4, 5, 11 and 12 have no case: their castles are stored and announced, and nothing
        // more happens.
        switch (sort)
        {
            case 1: Array.Clear(OwnGuild.mMemberBidMoney); break;
            case 2: BroadCastMessenger.Broadcast(BCMsgID.SERVER_SIEGE_BIDDING_SUCCESS); break;
            case 3: BroadCastMessenger.Broadcast(BCMsgID.SERVER_SIEGE_BIDDING_CANCEL_SUCCESS); break;
            case 6 or 7:
                // Each castle is checked by itself, so the news appears once for every one of the
                // three that concerns the player's guild.
                for (var castle = 65; castle <= 67; castle++)
                    if (Check_SiegeDefenseRelatedGuild(castle)) ShowNews(sort == 6 ? 10304 : 10305);
                break;
            case 8:
                if (Check_SiegeAttack()) Own?.RefreshSiegeHUDUI();
                if (SiegeGuildIsMyGuild()) ShowNews(10306, value);
                break;
            case 9:
                if (SiegeGuildIsMyGuild()) ShowNews(10307);
                // The news above goes to the guild wherever the player is; the menu and the siege
                // display are only for those in the siege zone.
                if (!Check_SiegeZone()) return;
                OpenMenu(eMainMenu_TYPE.eCombat, E_COMBAT_TYPE.SIEGE_COMBAT);
                Own?.RefreshSiegeHUDUI();
                break;
            case 10: TellNewMasters(); break;
        }
    }

    /// <summary>Tells who holds the castles now: whoever is there sees how it ended for him, the others read it.</summary>
    void TellNewMasters()
    {
        const int won = 5, lost = 6;
        // Whoever is in the zone gets the popup and returns here, so the news lines below are for
        // players elsewhere.
        if (Check_SiegeZone())
        {
            UIController.Screen<UIMainMenu>()?.OpenSiegePopup(Check_SiegeDefenseRelatedGuild() ? won : lost, 0, 0);
            BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_SIEGE_CAPTURE_STATE, 0);
            return;
        }
        ref readonly var castles = ref S01_GLOBAL_OBJECT.Instance.mG_CASTLE_INFO;
        ShowMaster(10308, castles.mCastle_1_Master_GuildName);
        ShowMaster(10309, castles.mCastle_2_Master_GuildName);
        ShowMaster(10310, castles.mCastle_3_Master_GuildName);

        void ShowMaster([TextId] int text, string guild)
        {
            // An empty name means that there is no master to name, so that castle gets no line.
            if (guild != "") ShowNews(text, ColorOf(guild), Label.Escape(guild));
        }
    }

    /// <summary>The colour of a guild's tribe, as far as the last ranking tells; else black.</summary>
    string ColorOf(string guild)
    {
        ref readonly var ranks = ref mG_RANK_INFO_FOR_PACKET;
        ReadOnlySpan<RANK_GUILD_INFO_FACTOR[]> lists =
            [ranks.mRANK_TRIBE_0_GUILD_INFO, ranks.mRANK_TRIBE_1_GUILD_INFO, ranks.mRANK_TRIBE_2_GUILD_INFO];
        // The first entry with the name decides, and its own mTribe gives the colour, not the list
        // it stands in: tribe 1 found in the second list still gives "[006BFF]".
        foreach (var list in lists)
            foreach (ref readonly var one in list.AsSpan())
                if (one.mGuildName == guild) return one.mTribe switch { 1 => "[006BFF]", 2 => "[6500FF]", 3 => "[9A0000]", _ => "[000000]" };
        // Reached when no list has the guild, for example before any ranking has arrived.
        return "[000000]";
    }

    partial void R_WAR_DAMAGE_POINT_INFO(in WarDamagePointMessage message) => CurrentAvatar.mWarDamagePoint = message.Points;

    partial void R_WAR_DAMAGE_POINT_INFO_ZONE_046_TYPE_OK(in AnimalBossDamageMessage message) =>
        Announce(BCMsgID.SERVER_R_ANIMAL_SOUL_BOSS_DAMAGE_CHECK, message.Value);

    partial void R_CASTLE_PRISON_INFO(in CastlePrisonMessage message)
    {
        // Stored before the announcement, so that a listener reading the global state sees the
        // same values as its arguments.
        var global = S01_GLOBAL_OBJECT.Instance;
        (global.mCASTLE_PRISON_STATE, global.mCASTLE_PRISON_TIME) = (message.State, message.Time);
        Announce(BCMsgID.SERVER_R_SIEGE_PRISON_STATE, message.State, message.Time);
    }

    partial void R_CASTLE_FIX_OK(in CastleFixAnswer message) => Say(message.Result == 0, 10311);
}

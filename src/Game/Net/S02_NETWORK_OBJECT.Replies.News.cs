/*
 * Turns the server's news into lines of text, broadcasts and screen updates, with one overload of
 * R_NEWS_INFO for each kind of message. Where a message has a Sort, it usually picks the text or
 * the broadcast. Several overloads first drop what does not concern the player, by tribe, guild or
 * zone. A Place packs two numbers as channel * 1000 + zone, and ShowNews and Announce carry most
 * results on.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What everybody hears of: rare finds, fallen guards, wars of guilds, auctions and castles.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    const int RareItem = 4;

    /// <summary>Somebody won, improved or found a rare thing.</summary>
    partial void R_NEWS_INFO(in PersonItemNews message)
    {
        var (item, tables) = (message.Item, S03_DATA_OBJECT.Instance);
        // The name is escaped because it goes into a text that also takes colour codes in
        // brackets.
        var (who, color, name) = (Label.Escape(message.Name), GetItemGradeColor_Hex(item.mIndex), tables.GET_NAME_WITH_ITEM_DATA(item.mIndex));
        var isRare = tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(item.mIndex) == RareItem;
        var isSingle = tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(item.mIndex) != 1;
        switch (message.Sort)
        {
            case 1:
                if (isRare) ShowNews(Check_Jewel(item.mIndex) ? 10276 : 10277, who, color, name);
                // Independent of the test above, so a rare thing with three or more options gives
                // two lines.
                if (tables.GET_MAX_COSTUME_OptionCount(item.mIndex, item.mExperience, item.mImproveSafeDate) >= 3)
                    ShowNews(10277, who, "[E300C5]", name);
                break;
            // The && binds before the ||, so an improvement of 1 is enough even for a thing that
            // is not rare. A rare thing that stacks must be on the list below.
            case 2 when item.mImprove == 1 || isRare && (isSingle || IsKnownEverywhere(item.mIndex)): ShowNews(10278, who, color, name); break;
            case 3 when isRare && (isSingle || IsGreatOrb(item.mIndex)):
                S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_4(VynStringTable.Get(10279, who, color, name));
                break;
        }

        static bool IsKnownEverywhere(int item) =>
            item is 2078 or 3516 or 3616 or 3716 or 40208 or 40308 or 40408 or 40508 or 40680 or 40708 or 40808;
    }

    /// <summary>Whether an item is one of the best of those that come in stacks.</summary>
    static bool IsGreatOrb(int item) => item is 5008 or 5108 or 5208 or 5308 or 5408 or 5508 or 5608 or 5708 or 5808;

    partial void R_NEWS_INFO(in TwoNamesNews message)
    {
        var isOwn = message.Second == S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO.mGuildName;
        // Sort 7 has two texts, depending on whether the second name is the own guild. Sorts
        // without a text give 0 and show nothing.
        var text = message.Sort switch { 4 => 10280, 6 => 10281, 7 => isOwn ? 10283 : 10282, 8 => 10284, _ => 0 };
        if (text != 0) ShowNews(text, Label.Escape(message.First), Label.Escape(message.Second));
    }

    /// <summary>A blow in a war of guilds. Between two foes of the own guild it counts twice.</summary>
    partial void R_NEWS_INFO(in GuildWarNews message)
    {
        var (guild, killer, otherGuild, victim) = (message.KillerGuild, message.Killer, message.VictimGuild, message.Victim);
        // Empty entries are skipped, otherwise a fighter without a guild would match them.
        foreach (var foe in S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO.mWarName)
            if (foe != "" && (foe == guild || foe == otherGuild))
                Tell(() => UI_InGame?.UIIngameChat?.Chat_GuildWar(guild, killer, otherGuild, victim));
    }

    /// <summary>A guard or a holy stone was attacked or has fallen. Only its own tribe hears of it.</summary>
    partial void R_NEWS_INFO(in KillNews message)
    {
        var monster = message.Monster;
        // Picks the range of monster numbers that a sort may speak of and whether the monster fell
        // or was attacked. Sort 15 with monster 660 lies within 653 to 685 and tells of an attack;
        // the same monster with sort 25 lies below 670 and is dropped.
        var (first, last, hasFallen) = message.Sort switch
        {
            10 => (653, 668, true),
            14 or 15 => (653, 685, message.Sort == 14),
            25 or 26 => (670, 685, message.Sort == 25),
            _ => (804, 807, message.Sort == 27),
        };
        var tribe = MONSTER_EXTENSIONS.GetMonsterTribe(monster);
        if (monster < first || monster > last || tribe != CurrentAvatar.GetTribe_Look()) return;

        // Place 3012 is channel 3 and zone 12.
        var (channel, map) = (message.Place / 1000, FindMapName(message.Place % 1000));
        var (own, theirs) = ($"[{AVATAR_EXTENSIONS.GetTribeHexColorCode(tribe, 0)}]",
            $"[{AVATAR_EXTENSIONS.GetTribeHexColorCode(message.Tribe, message.IsVagabond)}]");
        var (name, guild, who) = (S03_DATA_OBJECT.Instance.GetMonsterName(monster), Label.Escape(message.Guild), Label.Escape(message.Name));
        // The texts without a guild take one argument fewer, so text number and argument list must
        // be changed together.
        if (guild == "") ShowNews(hasFallen ? 10286 : 10288, channel, map, own, name, theirs, who);
        else ShowNews(hasFallen ? 10285 : 10287, channel, map, own, name, theirs, guild, who);
    }

    partial void R_NEWS_INFO(in KickNews message) => Announce(BCMsgID.SERVER_R_USER_KICK, message.Name);

    partial void R_NEWS_INFO(in LevelCombatNews message)
    {
        if (UIController.Screen<UICombat>() is not { LevelCombatRankInfo: { } ranks } screen) return;
        foreach (var (i, one) in message.Best.Index())
        {
            // Row i takes entry i, so there must be at least as many rows as entries. The rows are
            // filled before the screen is told to show them.
            var shown = ranks[i];
            (shown.Tribe_1, shown.Tribe_2, shown.GuildName, shown.NickName, shown.Point) =
                (one.Tribe_1, one.Tribe_2, one.GuildName, one.NickName, one.Point);
        }
        var points = message.OwnPoints;
        Tell(() => screen.Set_LevelCombat_Rank(points));
    }

    partial void R_NEWS_INFO(in SignalNews message)
    {
        var sort = message.Sort;
        Tell(() =>
        {
            // Sort 16 opens the auction page, 18 ends the receiving, and any other sort shows the
            // items of the raid step.
            if (sort == 16) OpenMenu(eMainMenu_TYPE.eRaidAuction);
            else BroadCastMessenger.Broadcast(sort == 18 ? BCMsgID.UI_AUCTION_RECEIVE_END : BCMsgID.SERVER_R_HIGH_RAID_STEP_ITEMS_SHOW);
        });
    }

    static void OpenMenu(eMainMenu_TYPE page, E_COMBAT_TYPE? combat = null)
    {
        if (UIController.Screen<UIMainMenu>() is not { } menu) return;
        // The menu is closed first, and the kind of combat is set before its page opens. Without a
        // kind, the menu keeps the one it has.
        menu.SetMenuClose();
        if (combat is { } kind) menu.SetUICombatType(kind);
        menu.SetMenuPage((int)page, 0, 0, 0, 0);
    }

    partial void R_NEWS_INFO(in ItemNews message) =>
        Announce(message.Sort == 17 ? BCMsgID.UI_AUCTION_RECEIVE_ITEM_INFO : BCMsgID.SERVER_R_HIGH_RAID_ITEMS_SHOW_START, message.Item);

    partial void R_NEWS_INFO(in AuctionNews message)
    {
        var news = message;
        // Sorts 19 to 22 have messages of their own; any other counts as a success.
        var what = message.Sort switch
        {
            19 => BCMsgID.UI_AUCTION_START,
            20 => BCMsgID.UI_AUCTION_TIMER,
            21 => BCMsgID.UI_AUCTION_BID,
            22 => BCMsgID.UI_AUCTION_CANCEL,
            _ => BCMsgID.UI_AUCTION_SUCCESS,
        };
        Tell(() => BroadCastMessenger<ITEM_FACTOR, string, int, int>.Broadcast(what, news.Item, news.Name, news.First, news.Second));
    }

    partial void R_NEWS_INFO(in AuctionRestartNews message)
    {
        var news = message;
        Tell(() => BroadCastMessenger<ITEM_FACTOR, string, int, int,
            int>.Broadcast(BCMsgID.UI_AUCTION_RESTART, news.Item, news.Name, news.First, news.Second, news.Third));
    }

    /// <summary>
    /// An empty name never matches, so a player without a guild does not take news without a guild
    /// for his own.
    /// </summary>
    static bool IsOwnGuild(string guild) => guild != "" && guild == S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO.mGuildName;

    /// <summary>The own guild hunts a boss that it has called.</summary>
    partial void R_NEWS_INFO(in GuildRaidNews message)
    {
        if (!IsOwnGuild(message.Guild)) return;
        const int begun = 29, won = 32;
        var (boss, map) = (S03_DATA_OBJECT.Instance.GetMonsterName(message.Monster), FindMapName(message.Place % 1000));
        // Sort 29 alone sets the flag. Any other sort ends the hunt and also switches the timer
        // off.
        S01_GLOBAL_OBJECT.Instance.IsGuildRaidPlaying = message.Sort == begun;
        if (message.Sort != begun) Announce(BCMsgID.SERVER_R_GUILD_RAID_TIME_DISABLE, false);
        // The argument order differs: the text for the start takes the boss first, the last two
        // take the map first.
        if (message.Sort == begun) ShowNews(10289, boss, map);
        else if (message.Sort == won) ShowNews(10291, boss);
        else ShowNews(message.Sort == 33 ? 10292 : 10293, map, boss);
    }

    /// <summary>Tells how long a guild still has for its boss. Everybody hears once where that is.</summary>
    partial void R_NEWS_INFO(in GuildRaidTimeNews message)
    {
        const int told = 3000;
        var (global, time) = (S01_GLOBAL_OBJECT.Instance, message.Time);
        if (IsOwnGuild(message.Guild))
        {
            // Set here too, so that the flag is right even for a player who did not get the news
            // of the start.
            global.IsGuildRaidPlaying = true;
            // On channel 2 in zone 45 the place must be 2045. Elsewhere the timer is switched off,
            // though the hunt goes on.
            var isThere = message.Place == global.mCHANNEL_NUMBER * 1000 + global.mZONE_NUMBER;
            // Value is passed on while the time is above 3000. At 3000 the timer gets 0 instead,
            // and the line below is shown.
            if (isThere) Announce(BCMsgID.SERVER_R_GUILD_RAID_REFRESH_TIMER, time, time > told ? message.Value : 0);
            else Announce(BCMsgID.SERVER_R_GUILD_RAID_TIME_DISABLE, false);
        }
        if (time == told) ShowNews(10290, FindMapName(message.Place % 1000), S03_DATA_OBJECT.Instance.GetMonsterName(message.Monster));
    }

    partial void R_NEWS_INFO(in AnimalBossNews message)
    {
        // The text is for these two zones, while the broadcast goes out in every zone.
        if (ZoneNumber is Game.ZoneNumber.ForestOfAnimals or Game.ZoneNumber.ForestBosses) ShowNews(10294);
        Announce(BCMsgID.SERVER_R_ANIMAL_SOUL_BOSS_IS_HERE);
    }

    /// <summary>Somebody takes a castle, or has taken it.</summary>
    partial void R_NEWS_INFO(in CastleCaptureNews message)
    {
        const int begun = 36, done = 39;
        // Compares the zone alone, so the news counts whatever channel it names.
        if (message.Place % 1000 != ZoneNumber) return;
        var sort = message.Sort;
        if (sort == done)
        {
            var own = CurrentAvatar.mTribe;
            ShowNews(10296, AVATAR_EXTENSIONS.GetTribeHexColorCode(own[0], own[1]), Label.Escape(message.Guild), Label.Escape(message.Name));
        }
        // State 1 means that a capture is under way, 0 that none is.
        Announce(BCMsgID.SERVER_R_SIEGE_CAPTURE_STATE, sort == done ? 0 : 1);
        if (sort == done)
        {
            Announce(BCMsgID.SERVER_R_SIEGE_CAPTURE_FINISH);
            Tell(() => Own?.RefreshSiegeHUDUI());
            return;
        }
        Announce(BCMsgID.SERVER_R_SIEGE_CAPTURE_TIME, message.Time);
        // Sort 36 alone opens the siege page. A later sort such as 37 updates state and time
        // without opening it again.
        if (sort == begun) Tell(static () => OpenMenu(eMainMenu_TYPE.eCombat, E_COMBAT_TYPE.SIEGE_COMBAT));
    }

    partial void R_NEWS_INFO(in CastleCaptureEndNews message)
    {
        if (message.Place % 1000 != ZoneNumber) return;
        ShowNews(10295);
        // Resets the state as a finished capture does, but sends no finish broadcast and leaves
        // the siege display alone.
        Announce(BCMsgID.SERVER_R_SIEGE_CAPTURE_STATE, 0);
    }

    partial void R_NEWS_INFO(in PersonNews message) => ShowNews(message.Sort switch { 40 => 11978, 41 => 11979, _ => 11980 },
        AVATAR_EXTENSIONS.GetTribeHexColorCode(message.Tribe, message.IsVagabond), Label.Escape(message.Name));

    /// <summary>
    /// The spread copies the states into a new array, so listeners hold nothing of the message
    /// itself.
    /// </summary>
    partial void R_NEWS_INFO(in GimmickNews message) => Announce<int[]>(BCMsgID.SERVER_R_HIGH_RAID_MAP_GIMMICK_STATE, [.. message.States]);

    partial void R_NEWS_INFO(in VagabondsNews message) => TakeVagabonds([message.Tribe1, message.Tribe2, message.Tribe3]);

    partial void R_NEWS_INFO(in ImproveEventNews message)
    {
        // Stored before the two calls below, which pass no time along.
        S01_GLOBAL_OBJECT.Instance.mSuperImproveEventTime = message.Time;
        Tell(static () => UI_InGame?.Check_SuperImproveEvent());
        Announce(BCMsgID.SUPER_IMPROVE_EVENT);
    }
}

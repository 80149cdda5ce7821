/*
 * Lets a player set the events of the world by number and spreads the news of them. World and
 * Castles write the server's shared state first and tell the players afterwards, while News sends
 * invented messages and touches the server for 47 and 48 alone. WorldNews builds a world message
 * from one player's view, with the battle of his level and the raid that RaidAt finds. A running
 * Raid reports through the same path, by TellWorld and TellRaidTime.
 */
namespace Vantor.PracticeServer;

/// <summary>What happens to the whole world, called up by a word.</summary>
sealed partial class Player
{
    [Command("changes the world: 1 to 7 the combat of your level, 8 to 17 the battle for the dragon, 18 to 29 your tribe's raid, 30 to "
        + "36 the monster stone, 37 to 41 the stones of the tribes, 43 to 62 the high raid")]
    public static void World(Player player, int sort, int value = 5)
    {
        const int over = 0, announced = 1, open = 2, mostInRaid = 40, warLasts = 30 * 60, holdingLasts = 10 * 60;
        ref var world = ref player.Server.World;
        var (tribe, channel, step) = player.RaidAt(sort);
        switch (sort)
        {
            // Sort 1 announces with value as the time, 6 ends, and the others open with the time
            // at 0. Only the battle of the caller's level changes.
            case >= 1 and <= 7:
                (world.mTribeLevelBattleState[player.LevelCombat], world.mTribeLevelBattleTime[player.LevelCombat]) =
                    sort switch { 1 => (announced, value), 6 => (over, 0), _ => (open, 0) };
                break;
            case >= 8 and <= 17:
                (world.mTribeOccupationBattleState, world.mTribeOccupationBattleTime) =
                    sort switch { 8 => (announced, value), 12 or 16 => (over, 0), _ => (open, 0) };
                Array.Fill(world.mTribeOccupationBattleMaxPerson, mostInRaid);
                // Only 16 names a winner, the caller's tribe, and dates its reward; 12 ends the
                // battle without either.
                if (sort == 16)
                    (world.mTribeOccupationBattleWinTribe, world.mTribeOccupationBattleRewardTime) =
                        (player.Info.GetTribe_Look(), player.Server.Now + GameServer.RewardTime);
                break;
            case >= 30 and <= 36:
                // 34 and 35 end the war and date the reward. A value from 1 to 3 names the holder
                // of the stone, any other means the caller's tribe: RaidAt counts from 0, so
                // mTribe[0] at 2 comes back as 1, and 1 + 1 is stored.
                var isWar = sort is not (34 or 35);
                // Both clocks are set only when war follows the state over, so further news of a
                // running war does not start them again.
                if (isWar && world.mMonsterStoneWarState == over)
                    (world.mMonsterStoneWarTime_1, world.mMonsterStoneWarTime_2) = (warLasts, holdingLasts);
                if (!isWar) world.mMonsterStoneWarRewardTime = player.Server.KoreanNow + GameServer.RewardTime;
                (world.mMonsterStoneWarState, world.mMonsterStone) = (isWar ? announced : over, value is >= 1 and <= 3 ? value : tribe + 1);
                break;
            case >= 37 and <= 42:
                var state = sort switch { 37 => announced, 41 => over, _ => open };
                // Set only on the step into open: 39 after 38 leaves this clock as it is.
                if (state == open && world.mTribeStoneWarState != open) world.mTribeStoneWarTime_2 = warLasts;
                if (state == over) world.mTribeStoneWarRewardTime = player.Server.KoreanNow + GameServer.RewardTime;
                (world.mTribeStoneWarState, world.mTribeStoneWarTime_1) = (state, value);
                break;
            // Takes 18 to 29 and 43 to 62, because the cases above have already caught 30 to 42.
            // It has to stay below them.
            case >= 18 and <= 62:
                world.mDungeonRaidState[tribe, channel, step] = sort switch { 18 or 44 => announced, 19 or 20 or 43 or 45 => open, _ => over };
                (world.mDungeonRaidMaxPerson[tribe, channel, step], world.mDungeonRaidNowPerson[tribe, channel, step]) = (mostInRaid, value);
                world.mDungeonRaidRemainTime[tribe, channel, step] = value;
                break;
        }
        // Everybody gets the news as the caller sees it, with his battle and his raid. A sort
        // without a case changes nothing but is still told.
        foreach (var other in player.Server.Players.ToList()) other.Tell(player.WorldNews(sort, value));
    }

    [Command("opens the raid of your tribe that begins in this dungeon, or the first one, and gives you tickets")]
    public static void Open(Player player)
    {
        // World turns 19 into the state open. As it is below 43, RaidAt picks a raid of the tribe,
        // not the high one.
        const int opens = 19;
        foreach (var ticket in new[] { 1514, 1518 }) player.Give(Items.New(ticket));
        World(player, opens, value: 0);
    }

    /// <summary>Tells this player alone how his raid goes on.</summary>
    public void TellWorld(int sort, int value = 0) => Tell(WorldNews(sort, value));

    /// <summary>Tells the player how long his raid may still take.</summary>
    public void TellRaidTime(int sort, int seconds)
    {
        // The time goes into the shared state first, since the message carries Server.World, while
        // its Value stays 0. The sort decides which raid is meant.
        var (tribe, channel, step) = RaidAt(sort);
        Server.World.mDungeonRaidRemainTime[tribe, channel, step] = seconds;
        TellWorld(sort);
    }

    /// <summary>Tells the player of a battle among those of some level, which need not be his.</summary>
    public void TellBattle(int sort, int battle, int value = 0) => Tell(WorldNews(sort, value) with { Battle = battle });

    WorldMessage WorldNews(int sort, int value)
    {
        var (tribe, channel, step) = RaidAt(sort);
        return new() { Sort = sort, Value = value, Battle = LevelCombat, World = Server.World, RaidTribe = tribe, RaidChannel = channel,
            RaidStep = step };
    }

    /// <summary>
    /// Never below 0, as World uses it as an index into the battles.
    /// </summary>
    int LevelCombat => Math.Max(0, UtilitySetting.Get_LevelCombatIndex(Info.mLevel));

    /// <summary>The raid of the player's tribe that he is in or stands before, else its first one; or the high raid, which is everybody's.</summary>
    (int Tribe, int Channel, int Step) RaidAt(int sort)
    {
        // Step 2 belongs to the high raid, steps 0 and 1 to the raids of the tribes.
        const int firstOfHighRaid = 43;
        if (sort >= firstOfHighRaid) return (0, 0, 2);
        // The clamp keeps the index between 0 and 2. A character of tribe 2 in or before the
        // second raid of his tribe gets (1, 0, 1), and anywhere else without a raid of his (1, 0,
        // 0). He must be in a zone, as its number is read.
        var (tribe, zone) = (Math.Clamp(Info.mTribe[0], 1, 3), Zone.Number);
        for (var step = 0; step < 2; step++)
            if (UtilitySetting.IsZoneIndexRaid(tribe, step, tribe, zone) || UtilitySetting.IsZoneIndexDungeonEnterRaid(tribe, step, zone))
                return (tribe - 1, 0, step);
        return (tribe - 1, 0, 0);
    }

    [Command("tells everybody a piece of news, by its number: 1 to 3 about an item, 4 to 9 about guilds, 10 to 28 about a monster, 29 to "
        + "34 about your guild's hunt, 36 to 39 about a castle")]
    public static void News(Player player, int sort, int about = 0)
    {
        const int rareSword = 2078, guard = 665, huntedBoss = MonsterNumber.LakeSerpent, someMinutes = 3000;
        var (server, name, tribe, freedom) = (player.Server, player.Self.Name, player.Info.mTribe[0], player.Info.mTribe[1]);
        // A place is told as 1000 plus the zone, so zone 70 becomes 1070. Who has no guild gets an
        // invented one.
        var (here, guild, other) =
            (1000 + player.Zone.Number, player.Info.mGuildName == "" ? "Nine Lanterns" : player.Info.mGuildName, "Jade Cranes");
        var item = Items.New(about > 0 ? about : rareSword);
        switch (sort)
        {
            case >= 1 and <= 3:
                server.TellAll(new PersonItemNews { Sort = sort, Tribe = tribe, IsVagabond = freedom, Guild = guild, Name = name, Item = item });
                break;
            case >= 4 and <= 8: server.TellAll(new TwoNamesNews { Sort = sort, First = other, Second = guild }); break;
            case 9:
                server.TellAll(new GuildWarNews { Sort = sort, KillerGuild = guild, Killer = name, VictimGuild = other, Victim = "Hyang" });
                break;
            case 10 or 14 or 15 or >= 25 and <= 28:
                server.TellAll(new KillNews
                    { Sort = sort, Tribe = tribe, IsVagabond = freedom, Guild = guild, Name = name, Place = here,
                        Monster = about > 0 ? about : guard });
                break;
            case 11:
                // One message for each portal of this zone, and none where the table has no
                // portals.
                foreach (var portal in Tables.GET_PORTAL_FOR_ZONE(player.Zone.Number) ?? [])
                    server.TellAll(new PortalGuardNews { Sort = sort, Portal = portal.mIndex, GuardCount = about });
                break;
            case 12: server.TellAll(new KickNews { Sort = sort, Name = name }); break;
            case 13:
                // Three places that all bear the caller's name; whole division gives them 100, 50
                // and 33 points.
                LevelCombatRank[] best = [.. new[] { 1, 2, 3 }
                    .Select(place => new LevelCombatRank { Tribe_1 = place, GuildName = guild, NickName = name, Point = 100 / place })];
                server.TellAll(new LevelCombatNews { Sort = sort, Best = best, OwnPoints = about });
                break;
            case 16 or 18 or 43: server.TellAll(new SignalNews { Sort = sort }); break;
            case 17 or 44: server.TellAll(new ItemNews { Sort = sort, Item = item }); break;
            case >= 19 and <= 22 or 24: server.TellAll(new AuctionNews { Sort = sort, Item = item, Name = name, First = 100, Second = 30 }); break;
            case 23: server.TellAll(new AuctionRestartNews { Sort = sort, Item = item, Name = name, First = 100, Second = 30 }); break;
            case 29 or >= 32 and <= 34:
                server.TellAll(new GuildRaidNews { Sort = sort, Guild = guild, Place = here, Monster = about > 0 ? about : huntedBoss });
                break;
            case 30:
                server.TellAll(new GuildRaidTimeNews
                    { Sort = sort, Guild = guild, Place = here, Monster = huntedBoss, Time = about > 0 ? about : someMinutes });
                break;
            case 35: server.TellAll(new AnimalBossNews { Sort = sort }); break;
            case 36 or 37 or 39:
                server.TellAll(new CastleCaptureNews
                    { Sort = sort, Tribe = tribe, IsVagabond = freedom, Guild = guild, Name = name, Place = here, Time = 60 });
                break;
            case 38: server.TellAll(new CastleCaptureEndNews { Sort = sort, Place = here }); break;
            case >= 40 and <= 42:
                server.TellAll(new PersonNews { Sort = sort, Tribe = tribe, IsVagabond = freedom, Guild = guild, Name = name });
                break;
            case 46: server.TellAll(new GimmickNews { Sort = sort, States = [.. Enumerable.Repeat(about, 8)] }); break;
            case 47:
                server.Vagabonds = new() { Tribe1 = about, Tribe2 = about, Tribe3 = about };
                server.TellAll(new VagabondsNews { Sort = sort, Tribe1 = about, Tribe2 = about, Tribe3 = about });
                break;
            case 48:
                // TellLuckOfSmiths is handed nothing, so the time is stored on the server before
                // the call.
                server.ImproveEventTime = about;
                server.TellLuckOfSmiths();
                break;
            // Numbers without a case, such as 45, end here, and the caller alone hears of it.
            default: player.Hear("There is no such news"); break;
        }
    }

    [Command("changes the castles, by a number from 1 to 12: 6 and 7 announce the siege, 8 ends the bidding and counts down, 9 begins "
        + "it, with your guild as the attacker where nobody bid, 10 ends it, with your guild as the master of this castle, or the first "
        + "one")]
    public static void Castles(Player player, int sort, int value = 5)
    {
        var (castles, guild) = (player.Server.Castles, player.Info.mGuildName);
        // The bidding ends before BestBid is asked below who attacks.
        if (sort is CastleNews.GuardsCanBeHired or CastleNews.SiegeIsNear or CastleNews.SiegeBeginsInMinutes or CastleNews.SiegeBegins)
            player.Server.EndBidding();
        castles.Info.mCastleWarState = sort switch
        {
            CastleNews.GuardsCanBeHired => CastleWar.HiringGuards,
            CastleNews.SiegeIsNear => CastleWar.Imminent,
            CastleNews.SiegeBeginsInMinutes => CastleWar.Gathering,
            CastleNews.SiegeBegins => CastleWar.Storm,
            _ => CastleWar.Bidding,
        };
        // A castle with tickets bid on it keeps its attacker; the caller's guild takes the rest.
        if (sort is CastleNews.SiegeBeginsInMinutes or CastleNews.SiegeBegins)
            for (var castle = 0; castle < CastleList.Count; castle++)
                if (castles.BestBid(castle).Tickets == 0) castles.Attacker(castle) = guild;
        // A negative answer from CastleList.Of becomes castle 0.
        if (sort == CastleNews.SiegeEnds) player.Server.Enthrone(Math.Max(0, CastleList.Of(player.Zone.Number)), guild);
        castles.IsByCalendar = false;
        // Value counts minutes, so 5 gives 300 seconds. The storm gets its set length, and the
        // other stages 0.
        castles.TimeLeft = sort == CastleNews.SiegeBeginsInMinutes ? value * 60
            : sort == CastleNews.SiegeBegins ? GameServer.SecondsOf(CastleWar.Storm) : 0;
        player.Server.TellCastles(sort, value);
        // Comes after the news, so that players hear of the end before the next bidding begins.
        if (sort is CastleNews.BiddingBegins or CastleNews.SiegeEnds) player.Server.BeginBidding();
    }
}

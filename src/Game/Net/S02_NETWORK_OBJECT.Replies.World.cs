/*
 * Takes the server's world message, whose sort decides which part of the stored world is replaced
 * and which method tells the player. R_WORLD_INFO stores that part first and then passes the
 * telling on through Tell, so the tellers work on a world already up to date. Sorts that a teller
 * does not list are stored in silence. The tellers use ShowNews for texts on the scroll and
 * BroadCastMessenger for the screens, and some news is held back from players who are in another
 * zone.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// What goes on in the world: battles of the peoples, raids, and the wars for their stones. Each message brings the state of
/// everything and says by its sort what has changed. Only that is taken over, whomever it concerns.
/// </summary>
public sealed partial class S02_NETWORK_OBJECT
{
    const int Dragon = 22;                                               // the zone of the battle for the dragon's place

    partial void R_WORLD_INFO(in WorldMessage message)
    {
        ref var world = ref S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO;
        // The tellers run in lambdas, which cannot capture an "in" parameter, so the parts they
        // need are copied into locals.
        var (sort, value, battle, news) = (message.Sort, message.Value, message.Battle, message.World);
        // Notes in the log what happens, not how it stands each second.
        if (sort is 1 or 3 or 5 or 6 or 9 or 12 or 13 or 14 or 16) Log.Detail($"R_WORLD_INFO: {sort}, battle {battle}, value {value}");
        // The order of the cases matters. The last range, 18 to 62, also spans the stone wars of
        // 30 to 42, so it must stay below them; what is left for it is 18 to 29 and 43 to 62.
        switch (sort)
        {
            // Replaces the whole world and tells nobody.
            case 0: world.Assign(news); break;
            case >= 1 and <= 7:
                world.AssignLevelBattle(news, Within(news.mTribeLevelBattleState, battle));
                // The state of any battle is stored, but only the one of the player's own level is
                // told.
                if (battle == Get_LevelCombatIndex()) Tell(() => TellLevelBattle(sort, battle, value));
                break;
            case >= 8 and <= 17:
                world.AssignOccupation(news);
                Tell(() => TellOccupation(sort, value));
                break;
            case >= 30 and <= 36:
                world.AssignMonsterStone(news);
                // The value handed on is the stone's holder, which the teller turns into a name.
                Tell(() => TellMonsterStone(sort, news.mMonsterStone));
                break;
            case >= 37 and <= 42:
                world.AssignTribeStones(news);
                Tell(() => TellTribeStones(sort, news.mTribeStoneWarTime_1));
                break;
            case >= 18 and <= 62:
                var raid = new RaidPlace(message.RaidTribe, message.RaidChannel, message.RaidStep);
                // The raid states have three dimensions: tribe, channel and step. Each index is
                // checked against its own, which is what the 1 and 2 stand for.
                world.AssignRaid(news, Within(news.mDungeonRaidState, raid.Tribe), Within(news.mDungeonRaidState, raid.Channel, 1),
                    Within(news.mDungeonRaidState, raid.Step, 2));
                // Below 30 only a raid of the player's own on his channel is logged; above that
                // only sorts 44, 60 and 61 are. Sort 20 for another tribe, say, is stored and told
                // but not logged.
                if (sort < 30 ? raid.IsOwn && raid.IsOnChannel : sort is 44 or 60 or 61) Log.Detail($"R_WORLD_INFO: {sort}, {raid.Describe()}");
                if (sort < 30) Tell(() => TellRaid(sort, raid));
                else Tell(() => TellHighRaid(sort, raid));
                break;
        }
    }

    /// <summary>News on the scroll.</summary>
    static void ShowNews([TextId] int text, params ReadOnlySpan<object?> args) =>
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_3(args.IsEmpty ? VynStringTable.Get(text) : VynStringTable.Get(text, args));

    /// <summary>
    /// Null while there is no UIController, which is why callers use "?.".
    /// </summary>
    static UIInputTimer? InputTimer => UIController.Instance?.InputTimer;

    static int ZoneNumber => S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER;

    /// <summary>Tells of a battle among those of the player's own level.</summary>
    static void TellLevelBattle(int sort, int battle, int value)
    {
        // Comes before the zone check, so this news reaches the player wherever he is. A value of
        // 5 picks text 10259, while a value of 3 gives 10258; both receive the value.
        if (sort == 1) ShowNews(value == 5 ? 10259 : 10258, value);
        if (!S01_GLOBAL_OBJECT.Instance.CheckTribeWarZone()) return;
        switch (sort)
        {
            case 3:
                BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_LEVEL_COMBAT_START, battle);
                // Started with the battle in sort 3 and stopped at its end in sort 6. Both lie
                // behind the zone check.
                InputTimer?.StartInputTimer();
                break;
            // Sort 4 passes on the value, the seconds left, whereas sort 5 passes the number of
            // the battle.
            case 4: BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_LEVEL_COMBAT_END_TIME_SECOND, value); break;
            case 5: BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_LEVEL_COMBAT_POINT, battle); break;
            case 6:
                BroadCastMessenger<int, int>.Broadcast(BCMsgID.SERVER_R_LEVEL_COMBAT_END, battle, value);
                InputTimer?.StopInputTimer();
                break;
        }
    }

    /// <summary>Tells of the battle for the dragon's place.</summary>
    void TellOccupation(int sort, int value)
    {
        var isThere = ZoneNumber == Dragon;
        if (sort is 8 or 9 or 17) InGameManager?.CheckDragonCombatPortal();
        // "12 or 16" is one pattern, so being there is required for both numbers.
        if (isThere && sort is 12 or 16) ShowTargetAnew();
        switch (sort)
        {
            case 8: ShowNews(10261, value); break;
            case 9:
                ShowNews(10262);
                // Game.InGameManager names the type, so this is a static call. The bare name used
                // above is this class's property, which may be null.
                if (isThere) Game.InGameManager.JoinDragonBattle();
                break;
            // With "when isThere" the message is ignored in other zones. Sorts 13, 14 and 15 work
            // the same way.
            case 11 when isThere: BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_DRAGON_COMBAT_END_TIME_SECOND, value); break;
            case 12:
                // Only the broadcast depends on the zone; the news that follows is shown
                // everywhere.
                if (isThere) BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_DRAGON_COMBAT_TIMEOUT_END);
                ShowNews(10263);
                break;
            case 13 when isThere: BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_DRAGON_COMBAT_OCCUPATION_START); break;
            case 14 when isThere: BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_DRAGON_COMBAT_OCCUPATION_FAIL); break;
            case 15 when isThere: BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_DRAGON_COMBAT_OCCUPATION_PROGRESS, value); break;
            case 16: BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_DRAGON_COMBAT_OCCUPATION_SUCESS); break;
        }
    }

    /// <summary>Shows the names anew: who is a foe has changed with the battle's end.</summary>
    static void ShowTargetAnew()
    {
        // Both the world and the actor panel are needed. If either is missing, not even the labels
        // are reset.
        if (InGameManager is not { } world || UI_InGame?.UIActorInfo is not { } panel) return;
        world.ResetVagabondNicknameLabel();
        // Picking the current target again makes the panel show it anew. Without a target the
        // panel is left alone.
        if (world.GetCurrentPlayerActorTarget() is { } target) panel.SetActive_PICK_PlayerActor(target, 0);
    }

    /// <summary>
    /// What holder means to the text depends on the sort: 32 looks it up as a zone name, 35 as a
    /// tribe name. Sorts 31, 33 and 36 tell nothing.
    /// </summary>
    static void TellMonsterStone(int sort, int holder)
    {
        switch (sort)
        {
            case 30:
                ShowNews(10267);
                BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_MONSTER_STONE_WAR_START);
                break;
            case 32:
                ShowNews(10268, GetTransferMonsterStoneZoneName(holder));
                ShowNews(10269);
                break;
            // Both sorts end the war with the same broadcast. Only 35 names a tribe, so 34 must
            // not look the holder up.
            case 34 or 35:
                if (sort == 34) ShowNews(10270);
                else ShowNews(10271, GetTribeName(holder));
                BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_MONSTER_STONE_WAR_END);
                break;
        }
    }

    /// <summary>
    /// The time matters only to sort 37, which puts it into the text as it came. Sorts 39, 40 and
    /// 42 tell nothing.
    /// </summary>
    static void TellTribeStones(int sort, int time)
    {
        switch (sort)
        {
            case 37: ShowNews(10272, time); break;
            case 38:
                ShowNews(10273);
                BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_TRIBE_STONE_WAR_START);
                break;
            case 41:
                ShowNews(10274);
                BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_TRIBE_STONE_WAR_END);
                break;
        }
    }
}

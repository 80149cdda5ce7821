/*
 * Turns the numbered steps of a raid into texts, broadcasts, the input timer and the boss bar.
 * TellRaid takes 18 to 28 for the raids of a tribe, TellHighRaid 44 to 61 for the common one;
 * numbers without a case do nothing. RaidPlace says how the player stands to the raid, and that
 * decides what he gets to see. Steps that start a fight start the input timer, and those that end
 * it stop the timer, often through EndRaid.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>How raids go: those of each tribe in its own dungeon, and the high one, whose three bosses all tribes fight.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    static void TellRaid(int sort, RaidPlace raid)
    {
        // News for the tribe needs both its own raid and the right channel; being a member is a
        // separate question and governs the steps of the fight.
        var (isOwn, isMember) = (raid.IsOwn && raid.IsOnChannel, raid.IsMember);
        // The raid's channel 0 goes with channel number 1. Only this pair lets the two entry
        // broadcasts out.
        var isFirstChannel = raid.Channel == 0 && S01_GLOBAL_OBJECT.Instance.mCHANNEL_NUMBER == 1;
        switch (sort)
        {
            case 18 when isOwn: ShowNews(10264, raid.Name); break;
            case 19:
                // The portal is checked on every channel for those standing before it, while the
                // broadcast is for the first channel only.
                if (raid.IsBeforeIt)
                {
                    if (isFirstChannel) BroadCastMessenger.Broadcast(BCMsgID.SERVER_NOTI_START_RAIDENTER);
                    InGameManager?.CheckDungeonRaidPortal();
                }
                if (isOwn) ShowNews(10265, raid.Name, GET_LEVEL_STRING(raid.LeastLevel));
                break;
            case 21:
                if (raid.IsBeforeIt)
                {
                    if (isFirstChannel) BroadCastMessenger.Broadcast(BCMsgID.SERVER_NOTI_END_RAIDENTER);
                    InGameManager?.CheckDungeonRaidPortal();
                }
                // Those already inside are spared this text.
                if (isOwn && !raid.IsInside) ShowNews(10266);
                break;
            case 22 when isMember:
                BroadCastMessenger.Broadcast(BCMsgID.SERVER_START_RAIDE);
                InputTimer?.StartInputTimer();
                break;
            case 23 when isMember: ShowTimeLeft(raid); break;
            case 24 or 27 when isMember: EndRaid(); break;
            case 25 when isMember:
                BroadCastMessenger.Broadcast(BCMsgID.SERVER_START_RAIDE_2);
                // The broadcast above goes out regardless, but without a boss bar the timer is not
                // started either.
                if (UI_InGame?.UIRaidBossStatus is not { } bar) return;
                InputTimer?.StartInputTimer();
                bar.Reset();
                break;
            case 26 when isMember:
                // Only step 26 looks at the player's damage; 24 and 27 end the raid without this
                // popup.
                if (raid.IsOwnDamageTooSmall) UIController.Instance?.SetActiveKickRaidPopup();
                EndRaid();
                break;
            case 28 when isMember: BroadCastMessenger.Broadcast(BCMsgID.UI_AUCTION_END); break;
        }
    }

    static void ShowTimeLeft(RaidPlace raid) => UI_InGame?.UIRaidBossStatus?.SetActiveRaidRemainTimer(true, raid.SecondsLeft);

    static void EndRaid()
    {
        // Without a boss bar nothing happens here, and the timer is left as it is.
        if (UI_InGame?.UIRaidBossStatus is not { } bar) return;
        InputTimer?.StopInputTimer();
        bar.Reset();
    }

    /// <summary>
    /// Tells how the raid of all tribes goes. Each step has a gate that opens when it begins and one that opens when it ends; the events carry its
    /// number.
    /// </summary>
    static void TellHighRaid(int sort, RaidPlace raid)
    {
        ref readonly var world = ref S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO;
        switch (sort)
        {
            case 44: ShowNewsInBlack(VynStringTable.Get(12050)); break;
            case 45:
                var (most, now) = (world.mDungeonRaidMaxPerson[0, 0, 2], world.mDungeonRaidNowPerson[0, 0, 2]);
                // The share of places taken, with 0 for a raid without places so that nothing is
                // divided by zero. The cast applies to now before the division: 15 of 60 gives
                // 0.25, where whole numbers would give 0.
                BroadCastMessenger<int, float>.Broadcast(BCMsgID.SERVER_R_HIGH_RAID_PLAYER_COUNT, 2, most == 0 ? 0 : (float)now / most);
                break;
            case 46: ShowNews(10266); break;
            case 49: InputTimer?.StopInputTimer(); break;
        }
        // The steps above are for everybody, those below only for members of the high raid. No
        // number has a case in both switches.
        if (!RaidPlace.IsHighMember) return;
        switch (sort)
        {
            case 47:
                // Step n opens gate 2n - 2 at its start and 2n - 1 at its end: step 1 sends 0 and
                // 1, step 2 sends 2 and 3. Step 3 sends only 4, as the raid is over after it.
                BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_HIGH_RAID_STEP1_START, 0);
                InputTimer?.StartInputTimer();
                ShowNewsInBlack(VynStringTable.Get(12053));
                break;
            case 48: ShowTimeLeft(raid); break;
            case 50:
                BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_HIGH_RAID_STEP1_SUCCESS);
                // Stops what the start of the step set going; the next step starts the timer anew.
                InputTimer?.StopInputTimer();
                ShowNews(12061);
                ShowStepClear(1);
                break;
            case 52:
                ShowNews(12062);
                BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_HIGH_RAID_STEP1_END, 1);
                BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_HIGH_RAID_ITEMS_SHOW_END);
                break;
            case 53:
                BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_HIGH_RAID_STEP2_START, 2);
                InputTimer?.StartInputTimer();
                // Steps 2 and 3 announce their boss by name, whereas step 1 has a fixed text.
                ShowBoss(MonsterNumber.SecondGuardian);
                break;
            case 54:
                BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_HIGH_RAID_STEP2_SUCCESS);
                InputTimer?.StopInputTimer();
                ShowNews(12063);
                ShowStepClear(2);
                break;
            case 56:
                BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_HIGH_RAID_STEP2_END, 3);
                BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_HIGH_RAID_ITEMS_SHOW_END);
                ShowNews(12064);
                break;
            case 57:
                BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_HIGH_RAID_STEP3_START, 4);
                InputTimer?.StartInputTimer();
                ShowBoss(MonsterNumber.MasterOfArts);
                break;
            case 58:
                BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_HIGH_RAID_STEP3_SUCCESS);
                InputTimer?.StopInputTimer();
                ShowNews(12065);
                // Whoever did too little damage gets the popup in place of the notice about what
                // the boss leaves.
                if (raid.IsOwnDamageTooSmall) UIController.Instance?.SetActiveKickRaidPopup();
                else ShowStepClear(3);
                // Sent to both groups, so that the boss's special skill is switched off whichever
                // popup was shown.
                BroadCastMessenger<bool>.Broadcast(BCMsgID.SERVER_R_HIGH_RAID_BOSS_SPECIAL_SKILL, false);
                break;
            case 60:
                BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_HIGH_RAID_ITEMS_SHOW_END);
                // The timer was already stopped at success; what this adds is the reset of the
                // boss bar.
                EndRaid();
                break;
            case 61: BroadCastMessenger.Broadcast(BCMsgID.UI_AUCTION_END); break;
        }
    }

    static void ShowNewsInBlack(string text) => S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_3($"[000000]{text}[-]");

    /// <summary>
    /// The name looked up for the monster's number is filled into text 12055.
    /// </summary>
    static void ShowBoss(int boss) => ShowNewsInBlack(VynStringTable.Get(12055, S03_DATA_OBJECT.Instance.GetMonsterName(boss)));

    /// <summary>Shows what the boss of a step leaves to be bid for.</summary>
    static void ShowStepClear(int step)
    {
        // The controller is tested first, so no popup is created when there is nothing to attach
        // it to.
        if (UIController.Instance is not { } controller || AssetLoad.CreateUIPrefabLoad("UIRaidStepClearNoticePopup") is not { } popup) return;
        AttachObj(popup, controller.Object);
        popup.Get<UIRaidStepClearNoticePopup>()?.SetStep(step);
    }
}

/*
 * Copies quest progress and remaining paid times from the server into CurrentAvatar, then tells
 * the screens. The order matters throughout, because most announcements carry no value and
 * listeners have to find the new one already stored. Quest arrays are filled in place rather than
 * replaced.
 */
namespace Vantor.Game;

/// <summary>How far quests and missions are, and how long what was paid for still lasts.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    partial void R_QUEST_INFO(in QuestMessage message)
    {
        const int daily = 19;                                            // which quest it is: that of the day's missions
        if (message.Result != 0) return;
        var (quest, work) = (UtilitySetting.CurrentAvatar.mQuestInfo, message.Work);
        message.Quest.CopyTo(quest, 0);
        Tell(() => UI_InGame?.LeftTopMenu?.questInfo?.UpdateData(work));
        // The first value tells which quest it is; only the daily one also concerns the mission
        // and vagabond screens.
        if (quest[0] != daily) return;
        Announce(BCMsgID.UI_DAILY_MISSION_UPDATE, true);
        Announce(BCMsgID.UI_VAGABOND_QUEST_UPDATE, true);
    }

    /// <summary>The missions of the day, and the quest of those who want to be vagabonds.</summary>
    partial void R_DAY_QUEST_INFO(in DayQuestMessage message)
    {
        const int firstDeclared = 10;
        if (message.Result != 0)
        {
            S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10232);        // not now
            return;
        }
        var work = message.Work;
        ref readonly var own = ref UtilitySetting.CurrentAvatar;
        // Work below 10 belongs to the day's missions, 10 and above to the declared quest: 9 fills
        // mDayQuestInfo, 10 fills mDeclareQuestInfo. The readonly reference guards the record, not
        // the contents of its arrays.
        message.Quest.CopyTo(work < firstDeclared ? own.mDayQuestInfo : own.mDeclareQuestInfo, 0);
        if (work >= firstDeclared)
        {
            Tell(() => UI_InGame?.LeftTopMenu?.declareQuestInfo?.CheckVagabondQuestUpdate(work));
            return;
        }
        Announce(BCMsgID.UI_DAILY_MISSION_UPDATE, true);
        Announce(BCMsgID.UI_DAILY_MISSION_CHECK, work);
    }

    partial void R_PEACE_CHANNEL_TIME(in PeaceChannelTimeMessage message) => UtilitySetting.CurrentAvatar.mPeaceChannelTime = message.Time;

    partial void R_PREMIUM_DUNGEON_TIME(in PremiumDungeonTimeMessage message)
    {
        UtilitySetting.CurrentAvatar.mPremiumDungeonTime = message.Time;
        Announce(BCMsgID.SERVER_R_PREMIUMDUNGEONTIME);
    }

    partial void R_LOW_LEVEL_DOUBLE_TIME_INFO(in LowLevelDoubleTimeMessage message)
    {
        ref var own = ref UtilitySetting.CurrentAvatar;
        // Each sort from 1 to 4 has a time of its own; other numbers change nothing.
        switch (message.Sort)
        {
            case 1: own.mLowLevelDoubleTime = message.Time; break;
            case 2: own.mLowLevelDoubleTime_2 = message.Time; break;
            case 3: own.mLowLevelDoubleTime_3 = message.Time; break;
            case 4: own.mLowLevelDoubleTime_4 = message.Time; break;
        }
    }

    partial void R_LEVEL_EVENT_POINT_INFO(in LevelEventPointMessage message)
    {
        UtilitySetting.CurrentAvatar.mLevelEventPoint = message.Points;
        Announce(BCMsgID.UI_REFRESH_AMOUNT_EVENT_POINT);
    }
}

/*
 * Fills the shared mission panel from the avatar's mDayQuestInfo, with subject, goal and rewards
 * looked up by the mission's number. Apart from that, a timer begun in Created rewrites the
 * remaining time by itself, without going through UpdateUI or UpdateLabels.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The mission of the day within the quests' note, and how long it lasts.</summary>
public sealed class UIMission : MissionPanel
{
    public Label? RemainTimeLabel;
    public string remainTimeStr = "", remainTimeFmt = "";

    protected override QuestProgress Progress => new(CurrentAvatar.mDayQuestInfo);

    protected override string Subject => Tables.GET_SUBJECT_WITH_DAILY_MISSION_DATA(Progress.Number);

    protected override int Goal => Tables.GET_SOLUTION_WITH_DAILY_MISSION_DATA(Progress.Number, 1);

    protected override string Heading => VynStringTable.Get(IsMissionClear() ? 10910 : 10911);

    protected override string RewardHeading => VynStringTable.Get(10912);

    protected override (int Type, int Reward, int Count) RewardAt(int index) => (Reward(1, index), Reward(2, index), Reward(3, index));

    int Reward(int value, int index) => Tables.GET_REWARD_WITH_DAILY_MISSION_DATA(Progress.Number, value, index);

    protected override void Created()
    {
        // Read before the timer starts, as each tick formats its text with it.
        remainTimeFmt = VynStringTable.Get(10913);
        CallAfter(0, SetMissionRemaintime, every: 1);
    }

    /// <summary>Shows the hours and minutes until midnight, when there is a new mission.</summary>
    void SetMissionRemaintime()
    {
        var now = Clock.Local;
        // At 21:15:30 this is 2:44:30, written as 2 and 44; the seconds are dropped, not rounded.
        var left = now.Date.AddDays(1) - now;
        remainTimeStr = Format.Text(remainTimeFmt, left.Hours, left.Minutes);
        SET_LABEL_FIXCOLOR(RemainTimeLabel, remainTimeStr);
    }
}

using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The mission of the day within the quests' note: what is to be done, how far it is, what it pays and how long it lasts.</summary>
public sealed class UIMission : Component
{
    const int ToStart = 0, ToComplete = 1, GoesOn = 2;

    public SceneObject? MissionStartButtonObj, MissionInfoObj;
    public Label? MissionClearLabel, TitleLabel, CountLabel, RemainTimeLabel, RewardLabel;
    public SceneObject? MissionCompleteButtonObj;
    public UIQuestReward?[] Rewards = new UIQuestReward?[5];
    public string remainTimeStr = "", remainTimeFmt = "";

    static S03_DATA_OBJECT Tables => S03_DATA_OBJECT.Instance;

    static QuestProgress Mission => new(CurrentAvatar.mDayQuestInfo);

    protected override void Created()
    {
        remainTimeFmt = VynStringTable.Get(10913);
        CallAfter(0, SetMissionRemaintime, every: 1);
    }

    public void UpdateUI(int state)
    {
        if (state is ToStart or ToComplete or GoesOn)
        {
            MissionStartButtonObj?.IsActive = state == ToStart;
            MissionInfoObj?.IsActive = state != ToStart;
            MissionCompleteButtonObj?.IsActive = state == ToComplete;
        }
        UpdateLabels();
    }

    public void UpdateLabels()
    {
        var mission = Mission.Number;
        SET_LABEL_FIXCOLOR(MissionClearLabel, VynStringTable.Get(IsMissionClear() ? 10910 : 10911));
        SET_LABEL_FIXCOLOR(TitleLabel, Tables.GET_SUBJECT_WITH_DAILY_MISSION_DATA(mission));
        SET_LABEL_FIXCOLOR(CountLabel, $"{Mission.Count} / {Tables.GET_SOLUTION_WITH_DAILY_MISSION_DATA(mission, 1)}");
        SET_LABEL_FIXCOLOR(RewardLabel, VynStringTable.Get(10912));
        for (var i = 0; i < Rewards.Length; i++)
            SetReward(i, Tables.GET_REWARD_WITH_DAILY_MISSION_DATA(mission, 1, i), Tables.GET_REWARD_WITH_DAILY_MISSION_DATA(mission, 2, i), Tables.GET_REWARD_WITH_DAILY_MISSION_DATA(mission, 3, i));
    }

    public bool IsMissionClear() => Mission.Count >= Tables.GET_SOLUTION_WITH_DAILY_MISSION_DATA(Mission.Number, 1);

    public void SetReward(int index, int type, int reward, int count) => Rewards[index]?.Initialize(type, reward, count);

    /// <summary>At midnight there is a new one.</summary>
    void SetMissionRemaintime()
    {
        var now = Clock.Local;
        var left = now.Date.AddDays(1) - now;
        remainTimeStr = Format.Text(remainTimeFmt, left.Hours, left.Minutes);
        SET_LABEL_FIXCOLOR(RemainTimeLabel, remainTimeStr);
    }
}

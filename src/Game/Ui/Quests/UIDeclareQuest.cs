using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A mission on the way of the vagabonds.</summary>
public sealed class UIDeclareQuest : Component
{
    const int ToStart = 0, ToComplete = 1, GoesOn = 2;

    public SceneObject? MissionStartButtonObj, MissionInfoObj;
    public Label? MissionClearLabel, TitleLabel, CountLabel, RewardLabel;
    public SceneObject? DecoSprite, MissionCompleteButtonObj;
    public UIQuestReward?[] Rewards = new UIQuestReward?[5];

    static S03_DATA_OBJECT Tables => S03_DATA_OBJECT.Instance;

    static QuestProgress Way => new(CurrentAvatar.mDeclareQuestInfo);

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
        var mission = Way.Number;
        SET_LABEL_FIXCOLOR(MissionClearLabel, VynStringTable.Get(IsMissionClear() ? 12216 : 12215));
        SET_LABEL_FIXCOLOR(TitleLabel, Tables.GET_SUBJECT_WITH_DECLARE_DATA(mission));
        SET_LABEL_FIXCOLOR(CountLabel, $"{Way.Count} / {Tables.GET_SOLUTION_WITH_DECLARE_QUEST_DATA(mission, 1)}");
        SET_LABEL_FIXCOLOR(RewardLabel, VynStringTable.Get(12218));
        var isPaid = false;
        for (var i = 0; i < Rewards.Length; i++)
        {
            var kind = Tables.GET_REWARD_WITH_DECLARE_QUEST_DATA(mission, 1, i);
            SetReward(i, kind, Tables.GET_REWARD_WITH_DECLARE_QUEST_DATA(mission, 2, i), Tables.GET_REWARD_WITH_DECLARE_QUEST_DATA(mission, 3, i));
            isPaid |= kind > 0;
        }
        RewardLabel?.Object.IsActive = isPaid;
        DecoSprite?.IsActive = isPaid;
    }

    public bool IsMissionClear() => Way.Count >= Tables.GET_SOLUTION_WITH_DECLARE_QUEST_DATA(Way.Number, 1);

    public void SetReward(int index, int type, int reward, int count) => Rewards[index]?.Initialize(type, reward, count);
}

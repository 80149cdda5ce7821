using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What a mission asks for, how far it is and what it pays. Which missions these are, the panels of each kind know.</summary>
public abstract class MissionPanel : Component
{
    const int ToStart = 0, ToComplete = 1, GoesOn = 2;

    public SceneObject? MissionStartButtonObj, MissionInfoObj, MissionCompleteButtonObj;
    public Label? MissionClearLabel, TitleLabel, CountLabel, RewardLabel;
    public UIQuestReward?[] Rewards = new UIQuestReward?[5];

    protected abstract QuestProgress Progress { get; }

    protected abstract string Subject { get; }

    /// <summary>How many monsters or things the mission asks for.</summary>
    protected abstract int Goal { get; }

    /// <summary>What stands over a mission that is fulfilled, or is not yet.</summary>
    protected abstract string Heading { get; }

    protected abstract string RewardHeading { get; }

    protected abstract (int Type, int Reward, int Count) RewardAt(int index);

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

    public virtual void UpdateLabels()
    {
        SET_LABEL_FIXCOLOR(MissionClearLabel, Heading);
        SET_LABEL_FIXCOLOR(TitleLabel, Subject);
        SET_LABEL_FIXCOLOR(CountLabel, $"{Progress.Count} / {Goal}");
        SET_LABEL_FIXCOLOR(RewardLabel, RewardHeading);
        for (var i = 0; i < Rewards.Length; i++)
        {
            var (type, reward, count) = RewardAt(i);
            SetReward(i, type, reward, count);
        }
    }

    public bool IsMissionClear() => Progress.Count >= Goal;

    public void SetReward(int index, int type, int reward, int count) => Rewards[index]?.Initialize(type, reward, count);
}

/*
 * Fills the shared mission panel from the avatar's mDeclareQuestInfo: the record gives the
 * mission's number and count, and the tables give subject, goal and rewards for that number.
 * UpdateUI of the base calls UpdateLabels, which writes the texts before it decides whether the
 * reward heading is seen.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A mission on the way of the vagabonds.</summary>
public sealed class UIDeclareQuest : MissionPanel
{
    public SceneObject? DecoSprite;

    protected override QuestProgress Progress => new(CurrentAvatar.mDeclareQuestInfo);

    protected override string Subject => Tables.GET_SUBJECT_WITH_DECLARE_DATA(Progress.Number);

    protected override int Goal => Tables.GET_SOLUTION_WITH_DECLARE_QUEST_DATA(Progress.Number, 1);

    protected override string Heading => VynStringTable.Get(IsMissionClear() ? 12216 : 12215);

    protected override string RewardHeading => VynStringTable.Get(12218);

    protected override (int Type, int Reward, int Count) RewardAt(int index) => (Reward(1, index), Reward(2, index), Reward(3, index));

    int Reward(int value, int index) => Tables.GET_REWARD_WITH_DECLARE_QUEST_DATA(Progress.Number, value, index);

    /// <summary>Writes the mission's texts. Some missions pay nothing, and so have no heading for rewards.</summary>
    public override void UpdateLabels()
    {
        base.UpdateLabels();
        // A row pays when its first value, the type, is above 0; one such row is enough to keep
        // heading and decoration.
        var isPaid = Enumerable.Range(0, Rewards.Length).Any(index => Reward(1, index) > 0);
        RewardLabel?.Object.IsActive = isPaid;
        DecoSprite?.IsActive = isPaid;
    }
}

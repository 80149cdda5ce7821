namespace Vantor.Game;

/// <summary>A row in a list of quests.</summary>
public sealed class UIQuestItem : Component
{
    public Label? LBQuestTitle, LBRewardName_1, LBRewardName_2, LBRewardCount_1, LBRewardCount_2;
    public Sprite? USReward_1, USReward_2;
    public SceneObject? ReciveBtn;
}

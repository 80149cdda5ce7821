namespace Vantor.Game;

/// <summary>The notes at the left edge: quests, the party, declared quests.</summary>
public sealed partial class UI_LEFT_MENU : Component
{
    public UIPartyMatching? partyMachInfo;
    public UIQuestInfo? questInfo;
    public UIDeclareQuestInfo? declareQuestInfo;

    public void SetActiveTab(int activeTabIndex) { }

    public void QuestInfoSetActiveDetail(bool isActive) { }
}

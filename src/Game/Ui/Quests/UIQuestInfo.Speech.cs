using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Somebody speaks to the character. The first page has six lines of the speech, the second the next six if there are more; on the
/// last one stand the rest, the rewards and what can be answered.
/// </summary>
public sealed partial class UIQuestInfo
{
    const int LastPage = 2, LinesOfPage = 6;

    public SceneObject? SpeechInfoRoot, AcceptingBtnObj, CompleteBtnObj, ContinueSpeechBtnObj, ExitBtnObj;
    public SceneObject? SpeechBand;              // its origin is the upper edge
    public Widget? SpeechGround;
    public Label? NPCNameLabel;
    public SceneObject?[] DescRoots = [];
    public Label?[] NPCDescriptionLabel = [];
    public UIQuestReward?[] questReward = [];

    public int currDescPageIndex;

    NPCActor? speaker;

    /// <summary>The person who speaks at the moment.</summary>
    public SceneObject? Speaker => SpeechInfoRoot is { IsActive: true } && speaker is { mValidState: true } ? speaker.Object : null;

    /// <summary>Lines of the speech that have words.</summary>
    public int currDescPageLimit;

    /// <summary>Opens the speech, as the character has arrived at the one whom the quest is about, or closes it.</summary>
    public void SetActiveDetaileInfo(bool isActive)
    {
        var isErrand = currQuestingType is QuestType.Carry or QuestType.Talk;
        if (currQuestInfoStep == Accepted || isErrand && currQuestInfoStep != NotAccepted) currQuestInfoStep = Fulfilled;
        if (currQuestingType is >= QuestType.Hunt and <= QuestType.Talk && currQuestInfoStep is >= NotAccepted and <= Fulfilled)
            setDetaileQuestInfo();
        SpeechInfoRoot?.IsActive = isActive;
        if (isActive) UIController.ShownScreen<UIGuideWindow>()?.DeActivateUI();         // a newcomer may still have it open
        setActive(isActive);
    }

    void setDetaileQuestInfo()
    {
        if (currQuestingStartIndex < 0) return;
        var (quest, isLast) = (currQuestingStartIndex, currDescPageIndex == LastPage);
        var (isRunning, isMet) = (Story.IsRunning, IsGoalMet());
        var isOnWay = isRunning && !isMet;
        AcceptingBtnObj?.IsActive = !isRunning && isLast;
        CompleteBtnObj?.IsActive = isRunning && isMet && isLast;
        ContinueSpeechBtnObj?.IsActive = !isLast || isOnWay;
        ExitBtnObj?.IsActive = isLast;
        if (isLast && !isOnWay) ShowRewards(quest);
        if (isLast && isOnWay) Network.SendSoon(HandOver);

        if (!isRunning) Speak(Tables.GET_START_NPC_NUMBER_WITH_QUEST_DATA(quest), Tables.GET_START_SPEECH_WITH_QUEST_DATA);
        else if (isMet) Speak(Tables.GET_END_NPC_NUMBER_WITH_QUEST_DATA(quest), Tables.GET_SUCCESS_SPEECH_WITH_QUEST_DATA);
        else Speak(Tables.GET_PROCESS_NPC_NUMBER_WITH_QUEST_DATA(quest), Tables.GET_PROCESS_SPEECH_WITH_QUEST_DATA);
    }

    /// <summary>Tells the server that the player has heard somebody to the end whom the quest only leads past.</summary>
    /// <returns>Whether the server knows it.</returns>
    bool HandOver() => IsGoalMet() || Network.T_QUEST(2);

    void Speak(int person, Func<int, int, string> lineOf)
    {
        currDescPageLimit = 0;
        for (var i = 0; i < NPCDescriptionLabel.Length; i++)
        {
            var line = lineOf(currQuestingStartIndex, i + 1);
            if (line != "") currDescPageLimit++;
            SET_LABEL(NPCDescriptionLabel[i], line, Color.White);
        }
        for (var i = 0; i < DescRoots.Length; i++) DescRoots[i]?.IsActive = i == currDescPageIndex;
        currDescPageIndex = Math.Clamp(currDescPageIndex, 0, Math.Max(0, DescRoots.Length - 1));
        FitBand();

        speaker = Array.Find(InGameManager.Instance?.Npcs ?? [], npc => npc is { mValidState: true } && npc.NpcInfo.mIndex == person);
        var name = Tables.GET_NAME_WITH_NPC_DATA(person);
        SET_LABEL(NPCNameLabel, name, Color.White);
        var tribe = Tables.GET_TRIBE_WITH_NPC_DATA(Tables.GET_START_NPC_NUMBER_WITH_QUEST_DATA(currQuestingStartIndex));
        UIInGame.Instance?.UIActorInfo?.SetActive_PICK_QuestNPCActor(tribe, name, destinationPos);
    }

    /// <summary>Makes the band as high as the page needs, so that the most is seen of those who talk.</summary>
    void FitBand()
    {
        const int margins = 58, line = 27, least = 118, withRewards = 134, aboveEdge = 10;
        var lines = Math.Clamp(currDescPageLimit - currDescPageIndex * LinesOfPage, 0, LinesOfPage);
        var height = currDescPageIndex == LastPage ? withRewards : Math.Max(margins + lines * line, least);
        SpeechGround?.Height = height;
        SpeechBand?.LocalPosition = new(0, height + aboveEdge, 0);
    }

    void ShowRewards(int quest)
    {
        ReadOnlySpan<Func<int, int, int>> rows =
        [
            Tables.GET_REWARD_1_WITH_QUEST_DATA, Tables.GET_REWARD_2_WITH_QUEST_DATA, Tables.GET_REWARD_3_WITH_QUEST_DATA,
            Tables.GET_REWARD_4_WITH_QUEST_DATA, Tables.GET_REWARD_5_WITH_QUEST_DATA,
        ];
        for (var i = 0; i < Math.Min(rows.Length, questReward.Length); i++)
        {
            var (kind, value, count) = (rows[i](quest, 1), rows[i](quest, 2), rows[i](quest, 3) is >= 1 and var number ? number : -1);
            if (kind == RewardKind.Item) questReward[i]?.Initialize(kind, value, count);
            else questReward[i]?.Initialize(kind, count, value);
        }
    }

    public void OnClickSetNextPage()
    {
        currDescPageIndex = currDescPageIndex switch
        {
            0 when currDescPageLimit > LinesOfPage => 1,
            0 or 1 => LastPage,
            var page => page,
        };
        setDetaileQuestInfo();
        Pointer.GoOn();                                      // people tap through a talk
    }

    public void OnClickQuestAccepting()
    {
        if (CurrentAvatar.mLevel < Tables.GET_LEVEL_WITH_QUEST_DATA(currQuestingStartIndex)) RefuseWeak(11076);
        else Network.SendSoon(Accept);
    }

    bool Accept()
    {
        if (Story.IsRunning) return true;                    // he has tapped again before the answer came
        if (!Network.T_QUEST(1)) return false;
        currQuestInfoStep = Accepted;
        return true;
    }

    public void OnClickCompleteQuest() => Network.SendSoon(Complete);

    bool Complete()
    {
        if (!Network.T_QUEST(3)) return false;
        (currQuestInfoStep, currQuestingStartIndex, currQuestingType) = (NotAccepted, 0, 0);
        Reset();
        return true;
    }

    public void OnClickQuestExit() => reset();

    /// <summary>Ends the speech.</summary>
    void reset()
    {
        currDescPageIndex = 0;
        foreach (var page in DescRoots) page?.Hide();
        foreach (var reward in questReward) reward?.Initialize(0, 0, 0);
        destinationPos = Vector3.Zero;
        AcceptingBtnObj?.Hide();
        CompleteBtnObj?.Hide();
        SpeechInfoRoot?.Hide();
        Global.IsCurrQuestPurpose = false;
    }
}

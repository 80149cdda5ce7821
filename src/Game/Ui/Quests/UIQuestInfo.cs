using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// The note at the left edge: which quest the character has or can have, and how far it is. A touch on it leads there. Whoever has
/// finished the story finds the missions of the day here.
/// </summary>
public sealed partial class UIQuestInfo : Component
{
    const int MissionsKey = 310;                         // the switch of the missions of the day

    // What the panel takes the quest for
    const int NotAccepted = 0, Accepted = 1, Fulfilled = 2;

    public Label? TitleLabel, DescriptionLabel;

    /// <summary>The ground of title and description, which ends below the last line.</summary>
    public Widget? QuestNote;
    public SceneObject? ShortcutInfoRoot;
    public Sprite? questInfoIconSpr;
    public UIMission? missionUI;

    /// <summary>The finger that points at the note until the first quest is accepted.</summary>
    public SceneObject? QuestGuideFinger;

    public int currQuestInfoStep;

    /// <summary>The quest that the character has, else the next one; 0 until it is known.</summary>
    public int currQuestingStartIndex;

    public int currQuestingType;

    (int Quest, int Type, int Count, bool Has) written;  // what the goal was written for
    int toGrow;                                          // the text that says so, while the note does

    static QuestProgress Story => new(CurrentAvatar.mQuestInfo);

    static QuestProgress Mission => new(CurrentAvatar.mDayQuestInfo);

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_DAILY_MISSION_UPDATE, SetActiveVisible);
        Listen(BCMsgID.UI_DAILY_MISSION_CHECK, CheckDayMissionUpdated);
        if (toGrow != 0 && findPossibleToProceedQuest()) SetActiveVisible(true);       // the level came while a page lay over the note
    }

    /// <summary>Called when the character has come into a zone, perhaps on its way to the quest.</summary>
    public void Initialize()
    {
        SetNote("", "");
        CallAfter(1, NameGate);
        foreach (var reward in questReward) reward?.Reset();
        if (Story.IsRunning)
        {
            ResumeQuest();
            return;
        }
        var isOnWay = Global.IsCurrQuestPurpose;
        Reset();
        Global.IsCurrQuestPurpose = isOnWay;
    }

    /// <summary>Takes up the quest that the record says.</summary>
    void ResumeQuest()
    {
        if (CurrentAvatar.mTribe[0] is >= 1 and <= 3) Follow(Story.Number);
        currQuestInfoStep = Story.State + (IsGoalMet() ? 1 : 0);
    }

    void Follow(int step)
    {
        currQuestingStartIndex = Tables.GET_INDEX_WITH_QUEST_DATA(CurrentAvatar.mTribe[0], step);
        currQuestingType = Tables.GET_TYPE_WITH_QUEST_DATA(currQuestingStartIndex);
    }

    /// <summary>Looks for the next quest.</summary>
    public void Reset()
    {
        if (findPossibleToProceedQuest()) Follow(Story.Number + 1);
        else SetToGrow(VynStringTable.Get(100448), 100449);
        reset();
    }

    /// <summary>Called when the server has told how the quest goes on. The record has changed already.</summary>
    public void UpdateData(int tWorkSort)
    {
        switch (tWorkSort)
        {
            case QuestNews.NotAccepted:
                Global.Refuse(100452);
                if (!Story.IsRunning) currQuestInfoStep = NotAccepted;
                break;
            case QuestNews.Accepted:
                Tell(100453);
                QuestGuideFinger?.Hide();
                currQuestInfoStep = Accepted;
                reset();
                SetActivate(true);
                break;
            case QuestNews.NotHandedOver:
                Global.Refuse(100456);
                break;
            case QuestNews.HandedOver:
                Tell(100455);
                SetActivate(true);
                break;
            case QuestNews.NotCompleted:
                Global.Refuse(100457);
                if (Story.IsRunning) ResumeQuest();
                break;
            case QuestNews.Completed:
                Tell(100454);
                QuestGuideFinger?.Hide();
                currQuestingStartIndex = 0;
                Reset();
                UpdateQuestInfoIconState();
                if (findPossibleToProceedQuest()) SetActivate(true);     // else the news would be lost at once
                break;
            case QuestNews.Fulfilled or 8:
                currQuestInfoStep = Story.State + 1;
                break;
        }

        static void Tell([TextId] int news) => Global.SHOW_MESSAGE_2(VynStringTable.Get(news), Color.Black);
    }

    void SetActivate(bool isActive)
    {
        if (!(Story.IsRunning || findPossibleToProceedQuest()) || currQuestingStartIndex == 0)
        {
            if (findPossibleToProceedQuest()) Global.Refuse(11077);
            else RefuseWeak(11076);
            reset();
            return;
        }
        currDescPageIndex = 0;
        WriteQuest();
        if (SpeechInfoRoot is { IsActive: true }) reset();
        ShortcutInfoRoot?.IsActive = isActive;
        setActive(isActive);
    }

    /// <summary>Brings the note up to date and shows it, or hides it for another tab.</summary>
    public void SetActiveVisible(bool isACtive)
    {
        ShortcutInfoRoot?.Show();
        if (Story.IsRunning || findPossibleToProceedQuest()) WriteQuest();
        else
        {
            SetToGrow("", 11076);
            if (!IsLastQuestComplete(S15_GAME_DEF.MAX_SEONG_LV)) missionUI?.Object.Hide();
            else if (Tables.GET_CONTENTS_ACTIVE_DATA(MissionsKey)) ShowMission();
            else SetNote("", VynStringTable.Get(11077));
        }
        TitleLabel?.Object.IsActive = isACtive;
        DescriptionLabel?.Object.IsActive = isACtive;
        UpdateQuestInfoIconState();
        setActive(isACtive);
    }

    void WriteQuest()
    {
        var goal = Story.IsRunning ? GoalOf(Story.Type) : Tables.GET_CALL_SPEECH_WITH_QUEST_DATA(currQuestingStartIndex, 1);
        SetNote(Tables.GET_SUBJECT_WITH_QUEST_DATA(currQuestingStartIndex), goal);
        missionUI?.Object.Hide();
    }

    void ShowMission()
    {
        const int start = 0, complete = 1, goesOn = 2;
        var isOver = Mission.State == QuestProgress.Over;
        SetNote(isOver ? VynStringTable.Get(11082) : "", isOver ? VynStringTable.Get(11083) : "");
        missionUI?.Object.IsActive = !isOver;
        ShortcutInfoRoot?.IsActive = isOver;
        if (!isOver) missionUI?.UpdateUI(Mission.State == QuestProgress.Waiting ? start : IsDayQuestClear() ? complete : goesOn);
    }

    static bool IsDayQuestClear() => Mission.Count >= Tables.GET_SOLUTION_WITH_DAILY_MISSION_DATA(Mission.Number, 1);

    public void CheckDayMissionUpdated(int tWorkSort)
    {
        if (tWorkSort == MissionNews.Completed) Global.SHOW_MESSAGE_1(11097);
    }

    /// <summary>Writes the note anew as soon as another monster has fallen, or something was found.</summary>
    protected override void Step()
    {
        if (!Story.IsRunning || ShortcutInfoRoot is not { IsActive: true }
            || Tables.GET_STEP_WITH_QUEST_DATA(currQuestingStartIndex) != Story.Number)
            return;
        var now = (currQuestingStartIndex, Story.Type, Story.Count, IsGoalMet());
        if (now == written) return;
        var isHuntOver = QuestType.IsHunt(Story.Type) && IsGoalMet() && !written.Has && written.Quest == currQuestingStartIndex;
        written = now;
        WriteQuest();
        if (isHuntOver) Global.SHOW_MESSAGE_2(Report, Color.Black);       // or he would hunt on, by himself, for nothing
    }

    void SetToGrow(string title, [TextId] int text)
    {
        SetNote(title, ToGrow(text));
        toGrow = text;
    }

    /// <summary>Names the gate that leads out of the town. It is known once the townspeople are there, a moment after the player.</summary>
    void NameGate()
    {
        if (toGrow != 0) SetToGrow(TitleLabel?.Text ?? "", toGrow);
    }

    void SetNote(string title, string goal)
    {
        toGrow = 0;
        SET_LABEL_FIXCOLOR(TitleLabel, title);
        SET_LABEL(DescriptionLabel, goal, Color.White);
        const int heading = 48;                                   // units, with the room above and below
        QuestNote?.Height = heading + (int)(DescriptionLabel?.TextHeight ?? 0);
    }

    /// <summary>Shows or hides the note, but only once the left menu, which shows one of its panels at a time, has chosen one.</summary>
    void setActive(bool isActive)
    {
        if (UIInGame.Instance?.LeftTopMenu is { questInfo: not null, defaultActiveTabMenuIndex: not 0 }) Object.IsActive = isActive;
    }

    public void UpdateQuestInfoIconState() => questInfoIconSpr?.Object.IsActive = IsPossibleToQuestProceed();

    public void setTitleLabel(string message) => SET_LABEL_FIXCOLOR(TitleLabel, message);
}

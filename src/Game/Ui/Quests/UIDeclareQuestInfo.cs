/*
 * Shows one of two things by the state of the avatar's mDeclareQuestInfo: a title with advice
 * while the way waits or is over, or the mission panel while it runs. Initialize sets the start,
 * SetActiveVisible redraws on the update message, and CheckVagabondQuestUpdate applies one piece
 * of news at a time. A click on the quest action runs through the checks here and only then sends
 * the request; the record itself is only read here.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The way of those who want to belong to no people: where it begins, which mission is at hand, and where it ends.</summary>
public sealed class UIDeclareQuestInfo : Component
{
    /// <summary>
    /// UpdateUI of the mission panel has its own constants with these values, so both must change
    /// together.
    /// </summary>
    const int ToComplete = 1, GoesOn = 2;                // states of the mission

    public Label? m_TitleLabel, m_DescriptionLabel;
    public SceneObject? m_ShortcutInfoRoot;
    public UIDeclareQuest? m_QuestUI;
    public int m_nCurrQuestingStartIndex;

    static QuestProgress Way => new(CurrentAvatar.mDeclareQuestInfo);

    protected override void Enabled() => Listen(BCMsgID.UI_VAGABOND_QUEST_UPDATE, SetActiveVisible);

    public void Initialize()
    {
        SetTitleLabel("");
        SetDescLabel("");
        // The index is looked up here only for a way already begun; while waiting it stays as it
        // is, and IsPossibleToQuestProceed takes 0 as not yet looked up.
        if (Way.State == QuestProgress.Waiting) Reset();
        else m_nCurrQuestingStartIndex = Tables.GET_INDEX_WITH_DECLARE_DATA(Way.Number);
    }

    /// <summary>Explains how to begin or to end; while the character is on the way, shows its mission.</summary>
    public void Reset()
    {
        if (Way.State is not (QuestProgress.Waiting or QuestProgress.Over))
        {
            SetShortcutQuestInfo(false);
            return;
        }
        var isWaiting = Way.State == QuestProgress.Waiting;
        SetTitleLabel(VynStringTable.Get(isWaiting ? 12190 : 12217));
        // The first obstacle that applies is the one told, so the order matters. With none left,
        // the tribe decides: tribe 2 reads 12203 while waiting and 12194 at the end, and a tribe
        // outside 1 to 3 keeps the description it had.
        if (isWaiting && !AVATAR_EXTENSIONS.IsVagobondQuestEnable()) Explain(12231);
        else if (!isWaiting && CurrentAvatar.mTribe[1] == 1) Explain(12205);
        else if (!IsLastQuestComplete(S15_GAME_DEF.MAX_SEONG_LV)) Explain(12229);
        else if (CurrentAvatar.mLevel < S15_GAME_DEF.VAGABOND_LV) Explain(12201);
        else
            switch (CurrentAvatar.mTribe[0])
            {
                case 1: Explain(isWaiting ? 12202 : 12193); break;
                case 2: Explain(isWaiting ? 12203 : 12194); break;
                case 3: Explain(isWaiting ? 12204 : 12195); break;
            }
        SetShortcutQuestInfo(true);

        void Explain([TextId] int text) => SetDescLabel(VynStringTable.Get(text));
    }

    public void SetActiveVisible(bool isActive)
    {
        switch (Way.State)
        {
            case QuestProgress.Waiting:
                m_QuestUI?.Object.Hide();
                Reset();
                break;
            case QuestProgress.Running:
                SetShortcutQuestInfo(false);
                ShowMission(IsCurrentQuestClear(Way.Number) ? ToComplete : GoesOn);
                break;
            case QuestProgress.Over:
                m_QuestUI?.Object.Hide();
                Reset();
                break;
        }
        m_TitleLabel?.Object.IsActive = isActive;
        m_DescriptionLabel?.Object.IsActive = isActive;
        // The two labels follow isActive in any case, but the whole note does so only when the
        // menu knows it and stands on a tab other than 0.
        if (UIInGame.Instance?.LeftTopMenu is { declareQuestInfo: not null, defaultActiveTabMenuIndex: not 0 }) Object.IsActive = isActive;
    }

    void ShowMission(int state)
    {
        m_QuestUI?.Object.Show();
        m_QuestUI?.UpdateUI(state);
    }

    /// <summary>Called when the server has told how the way goes on. The record has changed already.</summary>
    public void CheckVagabondQuestUpdate(int tWorkSort)
    {
        switch (tWorkSort)
        {
            case 10:
                m_QuestUI?.Object.Show();
                SetShortcutQuestInfo(false);
                break;
            case MissionNews.WayBegun or MissionNews.NextOnWay:
                ShowMission(GoesOn);
                SetShortcutQuestInfo(false);
                if (tWorkSort == MissionNews.WayBegun) UIInGame.Instance?.LeftTopMenu?.ShowWay();      // or a closed note would hide what to do
                break;
            case MissionNews.WayCounted:
                m_QuestUI?.UpdateUI(IsCurrentQuestClear(Way.Number) ? ToComplete : GoesOn);
                break;
            case MissionNews.WayEnded:
                m_QuestUI?.Object.Hide();
                SetShortcutQuestInfo(true);
                // Reads the state again: for a way that is over it runs Reset, which writes the
                // closing title and advice.
                SetActiveVisible(true);
                break;
            case 15:
                m_QuestUI?.UpdateUI(GoesOn);
                break;
            default:
                Log.Detail($"No Declare tworksort:{tWorkSort}");
                break;
        }
    }

    public void OnClickQuestAction()
    {
        var mission = Way.Number;
        // These checks end the click without a message, while missing room for the rewards is
        // answered with 11080.
        if (!IsPossibleToQuestProceed() || !IsLastQuestComplete(S15_GAME_DEF.MAX_SEONG_LV) || !Way.IsRunning || !IsCurrentQuestClear(mission)) return;
        if (CurrentAvatar.mLevel < Tables.GET_MIN_LEVEL_WITH_DECLARE_QUEST_DATA(mission)) S01_GLOBAL_OBJECT.Instance.Refuse(11079);
        else if (!HasRoomForRewards((value, row) => Tables.GET_REWARD_WITH_DECLARE_QUEST_DATA(mission, value, row)))
            S01_GLOBAL_OBJECT.Instance.Refuse(11080);
        else S02_NETWORK_OBJECT.Instance.T_DAY_QUEST(4);
    }

    public bool IsPossibleToQuestProceed()
    {
        if (!GetpossibleNextQuest()) return false;
        if (m_nCurrQuestingStartIndex == 0) m_nCurrQuestingStartIndex = Tables.GET_INDEX_WITH_DECLARE_DATA(Way.Number + 1);
        // Before the first mission the number is 0, so Max takes the level of mission 1 instead.
        return CurrentAvatar.mLevel >= Tables.GET_MIN_LEVEL_WITH_DECLARE_QUEST_DATA(Math.Max(Way.Number, 1));
    }

    public bool GetpossibleNextQuest() => Way.IsRunning || CurrentAvatar.mLevel >= Tables.GET_MIN_LEVEL_WITH_DECLARE_QUEST_DATA(Way.Number + 1);

    /// <summary>
    /// The argument only picks the goal; the count is that of the mission at hand, so callers pass
    /// its number. With a goal of 10, a count of 9 is not clear, but 10 or more is.
    /// </summary>
    public bool IsCurrentQuestClear(int nQuestIndex) => Way.Count >= Tables.GET_SOLUTION_WITH_DECLARE_QUEST_DATA(nQuestIndex, 1);

    public void SetTitleLabel(string title) => SET_LABEL_FIXCOLOR(m_TitleLabel, title);

    public void SetDescLabel(string text) => SET_LABEL(m_DescriptionLabel, text, Color.White);

    public void SetShortcutQuestInfo(bool isActive) => m_ShortcutInfoRoot?.IsActive = isActive;
}

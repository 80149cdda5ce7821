/*
 * Leads the player through the declaration by the state of the avatar's declare quest. ActivateUI
 * chooses the text for that state, and OnClickOK the request: 3 to begin while it waits, 5 to
 * finish once it is over, none while it runs. The state is read from the avatar at each use and is
 * not changed here. The two checks tell the player themselves why they say no.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Asks whether the character wants to leave its people: first at the board, to begin, then before the old vagabond, for good.</summary>
public sealed class UIVagabondDeclarePopup : UIObj
{
    public Label? m_lbDescription;

    static int State => new QuestProgress(CurrentAvatar.mDeclareQuestInfo).State;

    public override void ActivateUI()
    {
        Object.Show();
        SET_LABEL_FIXCOLOR(m_lbDescription, VynStringTable.Get(State switch
        {
            QuestProgress.Waiting => 12191,
            QuestProgress.Running => 12197,
            QuestProgress.Over => 12196,
            _ => 12186,
        }));
    }

    public override void DeActivateUI() => Object.Hide();

    public void OnClickOK()
    {
        // With mTribe[1] at 1 nothing is sent and the popup stays open.
        if (CurrentAvatar.mTribe[1] == 1) return;
        switch (State)
        {
            // If the check fails, no other case matches: nothing is sent, but the popup still
            // closes.
            case QuestProgress.Waiting when CanVagabondQuest():
                Network.T_DAY_QUEST(3);
                Log.Detail("낭인 선언 퀘스트 시작");
                break;
            case QuestProgress.Running:
                Log.Detail("낭인 선언 진행중");
                break;
            // Has to stand before the plain case; a refusal here keeps the popup open.
            case QuestProgress.Over when !MayDeclare():
                return;
            case QuestProgress.Over:
                Network.T_DAY_QUEST(5);
                break;
        }
        Object.Hide();
    }

    public void OnClickCancel() => Object.Hide();

    /// <summary>Whether the player may become a vagabond: he must have the level, and neither party, guild nor friends.</summary>
    static bool MayDeclare()
    {
        ref readonly var own = ref CurrentAvatar;
        if (own.mLevel < S15_GAME_DEF.VAGABOND_LV) return Refuse(12189);
        var isAlone = own.mPartyName == "" && own.mGuildName == "" && own.mGuildNameForPermit == ""
            && Array.TrueForAll(own.mFriendInfo, static friend => friend == "");
        return isAlone || Refuse(12187);
    }

    /// <summary>
    /// Not a silent question: the first check that fails shows its message.
    /// </summary>
    public static bool CanVagabondQuest()
    {
        if (!IsLastQuestComplete(S15_GAME_DEF.MAX_SEONG_LV)) return Refuse(12232);
        if (CurrentAvatar.mLevel < S15_GAME_DEF.VAGABOND_LV) return Refuse(12189);
        return CurrentAvatar.mTribe[1] != 1 && AVATAR_EXTENSIONS.IsVagobondQuestEnable() || Refuse(12186);
    }

    static bool Refuse([TextId] int reason)
    {
        S01_GLOBAL_OBJECT.Instance.Refuse(reason);
        return false;
    }
}

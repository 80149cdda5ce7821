using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Takes the title for some members, who get it one after the other. An empty one takes theirs away.</summary>
public sealed class UIGuildSubTitleInputPopup : UISubPopupBase
{
    const int MostBytes = 12;                    // in Korean writing: six syllables

    public TextInput? Input;

    /// <summary>The members who still wait for their title.</summary>
    List<string> SelectedList = [];

    string title = "";
    bool isChanging;

    protected override void Enabled()
    {
        base.Enabled();
        Listen(BCMsgID.SERVER_R_GUILD_MEMBER_CALLNAME_SUCCESS, RequestChangeSubTitle);
        Listen(BCMsgID.SERVER_R_GUILD_MEMBER_CALLNAME_FAIL, FailChangeSubTitle);
        Listen(BCMsgID.SERVER_R_GUILD_EXPEL, Close);
    }

    public void Init(List<string> selectedList)
    {
        SelectedList = selectedList;
        Input?.Invite();
    }

    public void OnClickInputButton()
    {
        if (isChanging) return;
        title = Input?.Value ?? "";
        if (title == VynStringTable.Get(10672)) title = "";                              // the words for none
        if (title == "" || CheckStringValue(title)) RequestChangeSubTitle();
    }

    /// <summary>Gives the next member his title, or ends when all have it.</summary>
    void RequestChangeSubTitle()
    {
        isChanging = SelectedList.Count > 0;
        if (isChanging)
        {
            StartRoutine(Change(SelectedList[0]));
            return;
        }
        Global.SHOW_MESSAGE_1(10671);
        Close();
    }

    /// <summary>Gives a member his title. Whoever could not be asked for stays on the list, until the player tries again.</summary>
    IEnumerator<Wait> Change(string member)
    {
        yield return Wait.Until(static () => !Network.mWaitForPacketResult);
        isChanging = Network.T_GUILD_MEMBER_CALLNAME(member, title);
        if (isChanging) SelectedList.Remove(member);
    }

    void FailChangeSubTitle()
    {
        Global.SHOW_MESSAGE_1(10673);
        Close();
    }

    static bool CheckStringValue(string inputValue)
    {
        if (Encodings.EucKr.GetByteCount(inputValue) > MostBytes) Global.SHOW_MESSAGE_1(CheckContainHangul(inputValue) ? 10675 : 10679);
        else if (inputValue.Any(static letter => !IsAllowed(letter))) Global.SHOW_MESSAGE_1(10677);
        else if (S03_DATA_OBJECT.Instance.CheckBadLANGUAGE(inputValue)) Global.SHOW_MESSAGE_1(10676);
        else return true;
        return false;
    }

    static bool IsAllowed(char letter) => char.IsAsciiLetterOrDigit(letter) || letter is >= '가' and <= '힣' or >= '一' and <= '龥';

    public void OnClickCloseButton() => Close();
}

/*
 * Keeps chat lines in a list, oldest first, and feeds them to the rows of a UIListView. Initialize
 * has to run before lines arrive: it creates the list and sets the callbacks that give the view
 * its count and fill a row. ReceiveChat and ClearChatList change the list and its separately
 * stored count together, then update the view.
 */
using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>A chat as a list of rows. It keeps the newest lines, and shows the last one.</summary>
public sealed class UIChatScrollView : Component
{
    public UIListView ListView = new() { E_UI_DetilType = E_UI_DETAIL_TYPE.E_CHAT_SYSTEM };
    public int maxChatItemIndex = 100;

    int currChatItemMaxIndex;
    List<chat>? chatList;

    public void Initialize()
    {
        chatList = [];
        (ListView.OnUpdateItem, ListView.OnGetItemCount) = (OnUpdateItem, OnGetItemCount);
        ListView.Init(0);
    }

    /// <summary>Adds a line that the player says. His own whispers don't come back from the server.</summary>
    public void AddListViewItem(int type, string nickName, string message)
    {
        // The whisper is listed before T_CHAT is called, so it stands there whatever comes of the
        // sending.
        if (type == ChatType.Whisper) ReceiveChat(type, nickName, message);
        S02_NETWORK_OBJECT.Instance.T_CHAT(type, message, nickName);
    }

    public void ReceiveChat(int chatType, string userNickName, string message)
    {
        // Lines that come before Initialize are dropped.
        if (chatList is null) return;
        chatList.Add(new(chatType, userNickName, message));
        // One line is added per call, so one removal keeps the limit: at 100, the next line makes
        // 101 and the oldest goes. The remaining entries each move down one index, so rows already
        // filled must be filled anew.
        if (chatList.Count > maxChatItemIndex) chatList.RemoveAt(0);
        currChatItemMaxIndex = chatList.Count;
        ListView.SetFocus(chatList.Count - 1);
        ListView.Refresh(0);
    }

    public void OnUpdateItem(int index, SceneObject row)
    {
        if (ListView.E_UI_DetilType is < E_UI_DETAIL_TYPE.E_CHAT_SYSTEM or > E_UI_DETAIL_TYPE.E_CHAT_SHOUT
            || GetChatData(index) is not { } line)
            return;
        row.Get<UIChatItem>()?.SetChatData(index, line.Nick, line.Message, line.Type, isSmallChat: false);
    }

    public int OnGetItemCount() => currChatItemMaxIndex;

    public List<chat>? GetChatList() => chatList;

    /// <summary>
    /// Null for a negative index or before Initialize; OnUpdateItem then leaves the row as it was.
    /// </summary>
    public chat? GetChatData(int idx) => idx < 0 ? null : chatList?.ElementAtOrDefault(idx);

    public void ClearChatList()
    {
        chatList?.Clear();
        currChatItemMaxIndex = 0;
        ListView.Reset();
    }

    public void ResetFresh() => ListView.Refresh(0);
}

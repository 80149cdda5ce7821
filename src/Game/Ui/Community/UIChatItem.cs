/*
 * Fills one chat row with a speaker's name and text, both in the colour of the channel, and
 * answers a touch on it. SetChatData stores the entry's index, its type and whether the row lies
 * over the world; OnClickSelectChat later reads these to choose between answering a whisper and
 * opening the detailed chat. Reset brings index and type back to -1 and blanks both labels.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A row of a <see cref="UIChatScrollView"/>: who speaks, and what he says.</summary>
public sealed class UIChatItem : Component
{
    public Label? UserChatNickNameLabel, UserChatContentLabel;
    public BoxCollider? UserNickNameCollider;

    Color chatColor;
    bool isCurrSmallChatITem;
    string responNick = "";

    /// <summary>The place of the entry that the row shows; -1 for an empty row.</summary>
    public int CurrItemIndex { get; private set; } = -1;

    public int currChatType { get; private set; } = -1;

    /// <param name="isSmallChat">The row lies over the world.</param>
    public void SetChatData(int itemIndex, string userNickName, string userChat, int chatType, bool isSmallChat)
    {
        (CurrItemIndex, currChatType, isCurrSmallChatITem) = (itemIndex, chatType, isSmallChat);
        // Other types leave the name alone, so a reused row may still hold an earlier whisperer.
        // OnClickSelectChat reads it only while currChatType is Whisper.
        if (chatType == ChatType.Whisper) responNick = userNickName;
        setUserNickName(userNickName, chatType);
        setUserChat(userChat, chatType);
    }

    public void setUserNickName(string userNickName, int chatType)
    {
        chatColor = getCurrChatTypeColor(chatType);
        // The name "Ann" becomes " [Ann]"; a null or empty name gives an empty label without
        // brackets.
        SET_LABEL(UserChatNickNameLabel, string.IsNullOrEmpty(userNickName) ? "" : $" [{Label.Escape(userNickName)}]", chatColor);
    }

    public void setUserChat(string userChat, int chatType) =>
        SET_LABEL(UserChatContentLabel, Label.Escape(userChat ?? ""), chatColor = getCurrChatTypeColor(chatType));

    /// <summary>
    /// Negative types, such as the -1 that Reset passes, are caught first and give a clear colour;
    /// a type without an arm of its own is white.
    /// </summary>
    public static Color getCurrChatTypeColor(int chatType) => chatType switch
    {
        < 0 => Color.Clear,
        ChatType.System or ChatType.Alarm => Color.Yellow,
        ChatType.Whisper => Color.FromBytes(255, 84, 148),
        ChatType.Party => Color.FromBytes(65, 226, 116),
        ChatType.Guild => Color.FromBytes(159, 255, 116),
        ChatType.Notice => Color.FromBytes(255, 0, 255),
        ChatType.WhisperRefused => Color.FromBytes(255, 84, 148),
        ChatType.Traders => Color.FromBytes(255, 173, 49),
        ChatType.Tribe => Color.FromBytes(208, 101, 255),
        ChatType.Alliance => Color.FromBytes(47, 190, 70),
        _ => Color.White,
    };

    /// <summary>Called when the row is touched: a whisper is answered, any other line opens the chat.</summary>
    public void OnClickSelectChat()
    {
        if (UIInGame.Instance?.UIIngameChat is not { } chat) return;
        // Both conditions must hold: a whisper in a row filled with isSmallChat false, as
        // UIChatScrollView does, opens the detailed chat instead.
        if (isCurrSmallChatITem && currChatType == ChatType.Whisper) chat.OnChatWisper(responNick);
        else chat.OnClickChatDetaile();
    }

    public void Reset()
    {
        (CurrItemIndex, currChatType) = (-1, -1);
        setUserNickName("", -1);
        setUserChat("", -1);
    }

    public void setEnableUserNickNameCollider(bool isEnable) => SET_ENABLE_BOXCOLLIDER(isEnable, UserNickNameCollider);
}

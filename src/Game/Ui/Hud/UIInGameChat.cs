using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// The last lines of the chat, over the world. All that is said arrives here, and goes from here to the chat window as well. Both
/// have a list for each channel, and one for all of them.
/// </summary>
public sealed partial class UIInGameChat : Component
{
    const int All = 0, Normal = 1, Party = 2, Guild = 3, Whisper = 4, Trade = 5, Tribe = 6, Alliance = 7;

    public TextList?[] SmallChatTextList = [];

    /// <summary>The sprite on which the lines stand, as large as they are. More of the world is seen through it while nobody says anything.</summary>
    public Sprite? Ground;

    /// <summary>Whether a channel's lines stand in the list of all lines, too.</summary>
    public bool IsCheckNormal = true, IsCheckWhisper = true, IsCheckParty = true, IsCheckGuild = true, IsCheckTrade = true,
        IsCheckTribe = true, isCheckAllience = true;

    UIChat? uiChat;
    int shownList;

    /// <summary>Begins to listen, also while a page of the menu covers the lines: the chat window can be opened from there.</summary>
    protected override void Created()
    {
        BroadCastMessenger<int>.AddListener(BCMsgID.UI_ClickChatTap, OnClickChatTap);
        BroadCastMessenger<int, string, string>.AddListener(BCMsgID.UI_Send_Chat_Whisper, ReceieveChat);
        BroadCastMessenger.AddListener(BCMsgID.UI_AUCTION_CHAT_CLICK, OnClickChatDetaile);
        BroadCastMessenger<string>.AddListener(BCMsgID.SERVER_R_USER_KICK, OnServer_User_Kick);
    }

    protected override void Destroyed()
    {
        BroadCastMessenger<int>.RemoveListener(BCMsgID.UI_ClickChatTap, OnClickChatTap);
        BroadCastMessenger<int, string, string>.RemoveListener(BCMsgID.UI_Send_Chat_Whisper, ReceieveChat);
        BroadCastMessenger.RemoveListener(BCMsgID.UI_AUCTION_CHAT_CLICK, OnClickChatDetaile);
        BroadCastMessenger<string>.RemoveListener(BCMsgID.SERVER_R_USER_KICK, OnServer_User_Kick);
    }

    protected override void Enabled() => StartRoutine(FallSilent());

    IEnumerator<Wait> FallSilent()
    {
        const float spoken = 1, silent = 0.85f, seconds = 5, fading = 1.5f;
        if (Ground is null) yield break;
        FitGround();
        Ground.Alpha = spoken;
        yield return Wait.Seconds(seconds);
        while (Ground.Alpha > silent)
        {
            Ground.Alpha = Math.Max(silent, Ground.Alpha - Clock.FrameTime * (spoken - silent) / fading);
            yield return Wait.Frame;
        }
    }

    void FitGround()
    {
        const int edge = 28, sides = 50;
        var shown = SmallChatTextList.ElementAtOrDefault(shownList);
        Ground?.Object.IsActive = shown is { Paragraphs.Count: > 0 };
        if (shown?.Label is not { } label) return;
        Ground?.Height = (int)label.TextHeight + edge;
        Ground?.Width = (int)label.TextWidth + sides;
    }

    public void Initialize()
    {
        uiChat = UIController.Load<UIChat>("UIChatting");
        OnClickEmotionClose();
        UIChatOption.ShowTo(this);
    }

    public UIChat? GetChat() => uiChat;

    public bool IsOpenUIChat() => uiChat is { Object.IsActive: true };

    public void SetActiveUIChat(bool active) => uiChat?.Setactivate(active);

    /// <summary>Called when the player has chosen a channel in the chat window.</summary>
    public void OnClickChatTap(int index)
    {
        if (index < 0 || index >= SmallChatTextList.Length) return;
        shownList = index;
        for (var i = 0; i < SmallChatTextList.Length; i++) SmallChatTextList[i]?.Object.IsActive = i == index;
        FitGround();
    }

    public void OnClickChatDetaile() => uiChat?.ActivateUI();

    public void OnChatWisper(string targetUserName) => uiChat?.SetWisper(targetUserName);

    /// <summary>Called when the lines are touched: a name is the beginning of a whisper, any other place opens the chat.</summary>
    public void OnClickLines()
    {
        if (SmallChatTextList.ElementAtOrDefault(shownList)?.Label?.LinkAt(Pointer.Position) is { } name
            && name != CurrentAvatar.mAvatarName) OnChatWisper(name);
        else OnClickChatDetaile();
    }

    public void OnServer_User_Kick(string nickName)
    {
        foreach (var list in SmallChatTextList.Concat(uiChat?.ChatTextList ?? [])) list?.RemoveChat_UserKick(nickName);
    }
}

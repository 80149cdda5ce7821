using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// The chat: what is said on each channel, and a line to answer in. It is made with the screen over the world, which fills its lists
/// also while it is hidden.
/// </summary>
public sealed partial class UIChat : UIObj
{
    const int WhisperTab = 4;

    /// <summary>For each tab, the type and the colour of what the player says there.</summary>
    static readonly (int Type, string Color)[] tabs =
    [
        (ChatType.Normal, CHAT_NORMAL_CLOLOR), (ChatType.Normal, CHAT_NORMAL_CLOLOR), (ChatType.Party, CHAT_PARTY_CLOLOR),
        (ChatType.Guild, CHAT_GUILD_CLOLOR),
        (ChatType.Whisper, CHAT_WISPER_CLOLOR), (ChatType.Traders, CHAT_TRADE_CLOLOR), (ChatType.Tribe, CHAT_TRIBE_CLOLOR),
        (ChatType.Alliance, CHAT_ALLIENCE_CLOLOR),
    ];

    public Sprite?[] ChatMenuSelectBgSpr = [];

    /// <summary>The lists of the tabs: everything, normal talk, party, guild, whispers, trade, tribe and alliance.</summary>
    public TextList?[] ChatTextList = [];

    public TextInput? InputNickName, InputChat;
    public Label? ChatTitleLabel, ChatNickNameLabel;
    public SceneObject? ChatOptionBtn;
    public UIChatOption? ChatOptionObj;

    /// <summary>The object with the name of whom the player whispers to.</summary>
    public SceneObject? WhisperTarget;

    int currChattingType, currChatNetType;
    string tempNickName = "";

    public override void Initialize(int depth)
    {
        reset();
        SET_LABEL_FIXCOLOR(ChatNickNameLabel, VynStringTable.Get(11253));
        OnClickAllChatting();
        Tint(InputNickName, CHAT_WISPER_CLOLOR);
        SetBatChatInfo();
        base.Initialize(depth);
    }

    public void reset()
    {
        currChatNetType = ChatType.Nearby;
        setMenuSelectBgActive(0);
        setMenuUILabel(0);
        Setactivate(false);
    }

    public override void ActivateUI()
    {
        Setactivate(true);
        TypeOn();
        base.ActivateUI();
    }

    /// <summary>Whoever touched something else meanwhile types on after the key that opens the chat.</summary>
    protected override void Step()
    {
        if (Input.WasKeyPressed(Key.Enter)) TypeOn();
    }

    /// <summary>
    /// Lets the player type where something is missing, after everything that he touches here: else his letters would move him about.
    /// </summary>
    public void TypeOn()
    {
        if (!Object.IsActive) return;
        var isNameless = currChattingType == WhisperTab && InputNickName is { Value: "" };
        (isNameless ? InputNickName : InputChat)?.Invite();
    }

    public override void DeActivateUI()
    {
        Setactivate(false);
        base.DeActivateUI();
    }

    public void OnClickBtnExit()
    {
        ChatOptionObj?.Object.Hide();
        DeActivateUI();
    }

    public void OnClickBtnOption() => ChatOptionObj?.Object.IsActive = !ChatOptionObj.Object.IsActive;

    public void OnClickAllChatting() => Open(0);
    public void OnClickNormalChatting() => Open(1);
    public void OnClickPartyChatting() => Open(2);
    public void OnClickGuildChatting() => Open(3);
    public void OnClickWisperChatting() => Open(WhisperTab);
    public void OnClickTradeChatting() => Open(5);
    public void OnClickTribeChatting() => Open(6);
    public void OnClickAllienceChatting() => Open(7);

    void Open(int tab)
    {
        setMenuSelectBgActive(tab);
        setActiveTextList(tab);
        Tint(InputChat, tabs[tab].Color);
        ChatOptionBtn?.IsActive = tab == 0;
        if (tab != 0) ChatOptionObj?.Object.Hide();
        WhisperTarget?.IsActive = tab == WhisperTab;
        TypeOn();
        BroadCastMessenger<int>.Broadcast(BCMsgID.UI_ClickChatTap, tab);
    }

    static void Tint(TextInput? input, string code)
    {
        if (input is null || !Color.TryParse(code, out var color)) return;
        (input.TypedColor, input.PlaceholderColor) = (color, color.WithAlpha(0.5f));
    }

    public void setMenuSelectBgActive(int index)
    {
        currChattingType = index;
        if (index >= 0 && index < tabs.Length) currChatNetType = tabs[index].Type;
        for (var i = 0; i < ChatMenuSelectBgSpr.Length; i++)
            ChatMenuSelectBgSpr[i]?.SpriteName = i == index ? "UI_BTN_CHAT_TAP_ON" : "UI_BTN_CHAT_TAP_OFF";
    }

    /// <summary>Shows a list from its end.</summary>
    public void setActiveTextList(int index)
    {
        if (index >= ChatTextList.Length) return;
        for (var i = 0; i < ChatTextList.Length; i++)
        {
            if (i == index) ChatTextList[i]?.ScrollValue = 1;
            ChatTextList[i]?.Object.IsActive = i == index;
        }
    }

    public void setMenuUILabel(int index) => SET_LABEL(ChatTitleLabel, VynStringTable.Get(100262), Color.White);

    public void AddTextList(int textIndex, string msg) => ChatTextList.ElementAtOrDefault(textIndex)?.Add(msg);

    public void InitTextList()
    {
        foreach (var list in ChatTextList) list?.Clear();
    }

    /// <summary>Opens the chat for a whisper to somebody.</summary>
    public void SetWisper(string userNickName)
    {
        if (userNickName == CurrentAvatar.mAvatarName) return;
        InputNickName?.Value = userNickName;
        OnClickWisperChatting();
        ActivateUI();
    }

    public void OnOpenFromTrade(string nickName) => SetWisper(nickName);

    /// <summary>Called when a speaker's name was touched: that is the beginning of a whisper to him.</summary>
    /// <param name="list">Its number is in its name.</param>
    public void OnClickNickName(SceneObject list)
    {
        for (var i = 0; i < ChatTextList.Length; i++)
        {
            if (!list.Name.Contains($"{i}", StringComparison.Ordinal)) continue;
            if (ChatTextList[i]?.Label?.LinkAt(Pointer.Position) is { } name) SetWisper(name);
            return;
        }
    }

    /// <summary>Checks the name to whisper to. Too long a name is no name: the last one stays.</summary>
    public void OnChangeNickName()
    {
        const int longest = 19;                  // bytes
        if (InputNickName is not { } input) return;
        if (Encodings.Utf8.GetByteCount(input.Value) > longest) input.Value = tempNickName;
        else tempNickName = input.Value;
    }
}

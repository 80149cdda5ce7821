using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>From what is typed to what is sent.</summary>
public sealed partial class UIChat
{
    /// <summary>Cuts what is typed to what the servers have room for.</summary>
    public void OnChangeChat()
    {
        const int longest = 101;                 // bytes
        if (InputChat is not { Value: var text } input) return;
        while (Encodings.Utf8.GetByteCount(text) > longest) text = text[..^(char.IsLowSurrogate(text[^1]) ? 2 : 1)];
        input.Value = text;
    }

    /// <summary>Sends the line. Without one, the key leads back to the game.</summary>
    public void OnPressEnter()
    {
        if (InputChat?.Value == "") OnClickBtnExit();
        else OnClickSendChatting();
    }

    public void OnClickSendChatting()
    {
        TypeOn();
        if (InputChat is not { Value: not "" and var text } input) return;
        var (own, target) = (CurrentAvatar.mAvatarName, InputNickName?.Value ?? "");
        var isCommand = S00_APP_DEF.Settings.TakesCommands && text.StartsWith("//", StringComparison.Ordinal);
        if (!isCommand)
        {
            if (!HasHearers(target)) return;
            if (S00_APP_DEF.CDN_LIVE_ADDRESS_CHECK && S03_DATA_OBJECT.Instance.SwapBadLANGUAGE(text) is not "" and var clean) text = clean;
            if (currChatNetType == ChatType.Whisper && target == own) return;
            if (currChatNetType is ChatType.Nearby or ChatType.Normal && !MaySay(text)) return;
        }
        if (!S02_NETWORK_OBJECT.Instance.T_CHAT(currChatNetType, text, target)) return;
        if (!isCommand && currChatNetType is ChatType.Nearby or ChatType.Normal) Remember(text);
        input.Value = "";
        if (currChatNetType == ChatType.Whisper && !isCommand)
            BroadCastMessenger<int, string, string>.Broadcast(BCMsgID.UI_Send_Chat_Whisper, ChatType.Whisper, own, text);
    }

    /// <summary>Whether there is anybody on the channel.</summary>
    bool HasHearers(string target)
    {
        int? reason = currChatNetType switch
        {
            ChatType.Guild when CurrentAvatar.mGuildName == "" => 10509,                 // no guild
            ChatType.Party when CurrentAvatar.mPartyName == "" => 10508,                 // no party
            ChatType.Whisper when target == "" => 10507,                                 // whisper to whom?
            _ => null,
        };
        if (reason is { } text) S01_GLOBAL_OBJECT.Instance.Refuse(text);
        return reason is null;
    }

    /// <summary>Shows whether the player can talk on a channel. What the server says is answered by the strongest alone.</summary>
    public void decidecanChatCurrType(int chatType)
    {
        const int strongest = 123;               // levels up to this one only listen
        var isAllowed = chatType is >= ChatType.Nearby and <= ChatType.Alarm || chatType == ChatType.System && CurrentAvatar.mLevel > strongest;
        InputChat?.Placeholder = VynStringTable.Get(isAllowed ? 10516 : 10515);          // say something; nobody can talk here
        InputChat?.Object.IsActive = isAllowed;
    }
}

namespace Vantor.Game;

/// <summary>What others say. The same lines come in two forms, because the older one lacks many letters.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    const int RefuseWhispers = 2;                                        // of the option

    partial void R_CHAT_INFO(in ChatMessage message)
    {
        if (!ReceiveLine(message.Type, message.Sender, message.Line)) T_CHAT(ChatType.WhisperRefused, "", message.Sender);
    }

    partial void R_CHAT_INFO_UNICODE(in ChatUnicodeMessage message)
    {
        if (!ReceiveLine(message.Type, message.Sender, message.Line)) T_CHAT_UNICODE(ChatType.WhisperRefused, "", message.Sender);
    }

    /// <returns>False for a whisper that the player does not want to hear; the answer goes back as the line came.</returns>
    bool ReceiveLine(int type, string sender, string line)
    {
        if (type == ChatType.Whisper && OptionData.Instance.OptionSetting.GetEnableWisperRequest() == RefuseWhispers) return false;
        if (type == ChatType.Notice) S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_3($"[000000]{line}[-]");
        else Tell(() => UI_InGame?.UIIngameChat?.ReceieveChat(type, sender, line));
        return true;
    }
}

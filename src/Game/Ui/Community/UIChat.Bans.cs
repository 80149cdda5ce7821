using System.Globalization;

namespace Vantor.Game;

/// <summary>Whoever says the same again and again must be silent for a while, each time for twice as long. A ban outlasts the program.</summary>
public sealed partial class UIChat
{
    const int RepeatsUntilBan = 3, LongestBan = 3600;            // the latter in seconds
    const string StoredTime = "CHAT_BAN_TIME", StoredCount = "CHAT_BAN_COUNT", StoredLength = "CHAT_BAN_FOR_SECOND", StoredForm = "s";

    DateTime prevChatTime, chatBanTime;
    string prevChatMsg = "";
    int sameChatCount, currBanCount, chatBanForSecond;
    bool isChatBan;

    static string KeyOf(string word) => $"{word}_{UtilitySetting.CurrentAvatar.mAvatarName}";

    /// <summary>Takes up a ban from before. Older versions stored its beginning as the device writes a time.</summary>
    public void SetBatChatInfo()
    {
        var stored = Preferences.GetText(KeyOf(StoredTime));
        if (DateTime.TryParseExact(stored, StoredForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var began)
            || DateTime.TryParse(stored, out began))
            chatBanTime = began;
        if (Preferences.GetInt(KeyOf(StoredCount)) is > 0 and var count) currBanCount = count;
        if (Preferences.GetInt(KeyOf(StoredLength)) is > 0 and var length) chatBanForSecond = length;
        isChatBan = LeftOfBan is not null;
    }

    /// <summary>Seconds that a ban still lasts, or null when none is in force. One that begins in the future is none: the clock was wrong.</summary>
    double? LeftOfBan =>
        (Clock.Local - chatBanTime).TotalSeconds is >= 0 and var passed && passed <= chatBanForSecond ? chatBanForSecond - passed : null;

    bool MaySay(string text)
    {
        if (isChatBan && LeftOfBan is { } left)
        {
            TellBan(left);
            return false;
        }
        if (isChatBan) (isChatBan, prevChatMsg) = (false, "");
        if (text != prevChatMsg) return true;
        Repeat();
        return false;
    }

    /// <summary>Remembers a line as said. It counts once it is on its way.</summary>
    void Remember(string text) => (sameChatCount, prevChatTime, prevChatMsg) = (0, Clock.Local, text);

    static void TellBan(double seconds)
    {
        const int minute = 60;
        var time = seconds >= minute ? VynStringTable.Get(10510, (int)seconds / minute, (int)seconds % minute)
            : VynStringTable.Get(10347, (int)seconds);
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10511, time);                          // be silent for so long
    }

    /// <summary>Refuses a line that was just said. At once it only counts as impatience.</summary>
    void Repeat()
    {
        const int atOnce = 10;                   // seconds
        var global = S01_GLOBAL_OBJECT.Instance;
        InputChat?.Value = "";
        if ((Clock.Local - prevChatTime).TotalSeconds <= atOnce)
        {
            global.SHOW_MESSAGE_1(10512);                                                // you have just said that
            return;
        }
        prevChatTime = Clock.Local;
        sameChatCount++;
        global.SHOW_MESSAGE_1(sameChatCount < RepeatsUntilBan ? 10514 : 10513, sameChatCount);
        if (sameChatCount == RepeatsUntilBan) Ban();
    }

    void Ban()
    {
        const int shortest = 30, mostDoublings = 7;
        (isChatBan, chatBanTime, sameChatCount) = (true, Clock.Local, 0);
        chatBanForSecond = shortest << Math.Min(currBanCount++, mostDoublings);
        if (chatBanForSecond >= LongestBan) (chatBanForSecond, currBanCount) = (LongestBan, 0);
        Preferences.Set(KeyOf(StoredTime), chatBanTime.ToString(StoredForm, CultureInfo.InvariantCulture));
        Preferences.Set(KeyOf(StoredCount), currBanCount);
        Preferences.Set(KeyOf(StoredLength), chatBanForSecond);
    }
}

using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>How a line looks, and which lists it stands in.</summary>
public sealed partial class UIInGameChat
{
    public void ReceieveChat(int chatType, string userNickName, string message)
    {
        var (list, color, isForAll) = chatType switch
        {
            ChatType.System => (All, CHAT_SYSTEN_CLOLOR, false),
            ChatType.Alarm => (All, CHAT_ALARM_CLOLOR, false),
            ChatType.Nearby or ChatType.Normal => (Normal, CHAT_NORMAL_CLOLOR, IsCheckNormal),
            ChatType.Whisper or ChatType.WhisperRefused => (Whisper, CHAT_WISPER_CLOLOR, IsCheckWhisper),
            ChatType.Party => (Party, CHAT_PARTY_CLOLOR, IsCheckParty),
            ChatType.Guild => (Guild, CHAT_GUILD_CLOLOR, IsCheckGuild),
            ChatType.Traders => (Trade, CHAT_TRADE_CLOLOR, IsCheckTrade),
            ChatType.Tribe => (Tribe, CHAT_TRIBE_CLOLOR, IsCheckTribe),
            ChatType.Alliance => (Alliance, CHAT_ALLIENCE_CLOLOR, isCheckAllience),
            _ => (-1, "", false),
        };
        if (list < 0) return;
        if (list == All)
        {
            Add(All, $"[{color}]{userNickName}>  {message}[-]");                     // the server's own words: nobody can whisper to it
            return;
        }
        var text = chatType switch
        {
            ChatType.Whisper => $"{Label.Escape(message)} [{Clock.Local.Hour:D2}:{Clock.Local.Minute:D2}]",
            ChatType.WhisperRefused => VynStringTable.Get(10736),                    // does not hear you
            _ => Label.Escape(message),
        };
        if (isForAll) AddTextList(All, color, userNickName, text);
        AddTextList(list, color, userNickName, text);
    }

    /// <param name="nickName">Whoever touches it whispers to its owner. Without a text it is the whole line, and nobody's name.</param>
    /// <param name="text">May have mark-up.</param>
    public void AddTextList(int textIndex, string color, string nickName, string text)
    {
        var name = Label.Escape(nickName);
        Add(textIndex, text == "" ? $"[{color}]{name}[-]" : $"[{color}][url={name}]{name}[/url]>  {text}[-]");
    }

    void Add(int list, string line)
    {
        SmallChatTextList.ElementAtOrDefault(list)?.Add(line);
        uiChat?.AddTextList(list, line);
        StopRoutine(nameof(FallSilent));
        if (IsRunning) StartRoutine(FallSilent());
    }

    /// <summary>Empties both lists and those of the chat window.</summary>
    public void InitTextList()
    {
        foreach (var list in SmallChatTextList) list?.Clear();
        FitGround();
        uiChat?.InitTextList();
    }

    /// <summary>Says that somebody has fallen in a war of the player's guild.</summary>
    public void Chat_GuildWar(string killGuild, string killNick, string deathGuild, string deathNick)
    {
        var own = Global.mG_GUILD_INFO.mGuildName;
        if (own == "" || own != killGuild && own != deathGuild) return;
        var (killer, fallen, foes) = (Label.Escape(killNick), Label.Escape(deathNick), Label.Escape(own == killGuild ? deathGuild : killGuild));
        var line = own == killGuild ? VynStringTable.Get(10734, CHAT_GUILD_CLOLOR, killer, foes, fallen)
            : VynStringTable.Get(10735, CHAT_GUILD_CLOLOR, fallen, foes, killer);
        if (IsCheckGuild) Add(All, line);
        Add(Guild, line);
    }
}

namespace Vantor.Game;

/// <summary>The last lines of the chat, over the world.</summary>
public sealed partial class UIInGameChat : Component
{
    const int FirstRaid = 70, LastRaid = 76;

    /// <summary>The panel of greetings.</summary>
    public SceneObject? EmotionRoot;

    public void OnClickEmotionIcon()
    {
        var global = S01_GLOBAL_OBJECT.Instance;
        if (global.mZONE_NUMBER is >= FirstRaid and <= LastRaid) global.SHOW_MESSAGE_1(10037);       // no time for that
        else if (EmotionRoot is not null && !global.IsDragonBattleNear)
        {
            var opens = !EmotionRoot.IsActive;
            UIInGame.Instance?.CloseAllMinimapMenu();
            EmotionRoot.IsActive = opens;
        }
    }

    public void OnClickEmotionClose() => EmotionRoot?.Hide();

    public void InitTextList() { }
    public void AddTextList(int textIndex, string color, string nickName, string text) { }
    public void OnChatWisper(string targetUserName) { }
    public void Chat_GuildWar(string killGuild, string killNick, string deathGuild, string deathNick) { }

    /// <summary>What the server answers to a command can be read on the console as long as there is no window for it.</summary>
    public void ReceieveChat(int chatType, string userNickName, string message)
    {
        const int fromServer = 0;
        if (chatType == fromServer) Log.Info(message);
    }
}

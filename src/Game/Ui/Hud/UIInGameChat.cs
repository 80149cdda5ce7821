namespace Vantor.Game;

/// <summary>The last lines of the chat, over the world.</summary>
public sealed partial class UIInGameChat : Component
{
    public void ReceieveChat(int chatType, string userNickName, string message) { }
}

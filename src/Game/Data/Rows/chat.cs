namespace Vantor.Game;

/// <summary>One line of the chat.</summary>
public sealed class chat(int type, string nick, string message)
{
    public int Type { get; set; } = type;
    public string Nick { get; set; } = nick;
    public string Message { get; set; } = message;
}

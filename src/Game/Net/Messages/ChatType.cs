namespace Vantor.Game;

/// <summary>To whom a line of the chat goes; from the server also what it is.</summary>
public static class ChatType
{
    public const int Nearby = 1, Whisper = 3, Party = 4, Guild = 5, Notice = 7, WhisperRefused = 9, Traders = 10, Tribe = 11, Alliance = 12;
}

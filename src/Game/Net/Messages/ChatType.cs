namespace Vantor.Game;

/// <summary>To whom a line of the chat goes; from the server also what it is.</summary>
public static class ChatType
{
    public const int System = 0, Nearby = 1, Normal = 2, Whisper = 3, Party = 4, Guild = 5, Alarm = 6, Notice = 7, WhisperRefused = 9,
        Traders = 10, Tribe = 11, Alliance = 12;
}

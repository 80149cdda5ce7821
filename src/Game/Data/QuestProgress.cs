namespace Vantor.Game;

/// <summary>
/// How far a character is with its story, with the mission of the day or on the way of the vagabonds: what the five numbers mean
/// that its record and messages have for each.
/// </summary>
public readonly struct QuestProgress(int[] numbers)
{
    public const int Waiting = 0, Running = 1, Over = 2;

    /// <summary>The step of the story that was accepted last, or the number of the mission.</summary>
    public ref int Number => ref numbers[0];

    public ref int State => ref numbers[1];

    public ref int Type => ref numbers[2];

    /// <summary>The day of a mission; for vagabonds when they became one, in seconds since 1970.</summary>
    public ref int Time => ref numbers[3];

    /// <summary>How many monsters have fallen.</summary>
    public ref int Count => ref numbers[4];

    public bool IsRunning => State == Running;

    public void Set(int number, int state = Waiting, int type = 0, int time = 0) =>
        (Number, State, Type, Time, Count) = (number, state, type, time, 0);
}

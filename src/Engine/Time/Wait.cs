namespace Vantor.Engine;

/// <summary>
/// What a routine waits for. A routine is a method that returns <c>IEnumerator&lt;Wait&gt;</c> and yields one of these
/// wherever it lets the frame go on.
/// </summary>
public readonly struct Wait
{
    internal enum Kind : byte { Frame, Seconds, EndOfFrame, Condition, Routine }

    Wait(Kind kind, float seconds = 0, object? subject = null) => (What, Duration, Subject) = (kind, seconds, subject);

    internal Kind What { get; }
    internal float Duration { get; }
    internal object? Subject { get; }

    public static Wait Frame => default;

    /// <summary>Until everything of this frame was drawn.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);

    /// <summary>At least until the next frame, also for 0 seconds.</summary>
    public static Wait Seconds(float seconds) => new(Kind.Seconds, seconds);

    /// <summary>Until the condition holds. It is tested at once and then each frame.</summary>
    public static Wait Until(Func<bool> condition) => new(Kind.Condition, 0, condition);

    /// <summary>Until a load, a request or another piece of background work is done.</summary>
    public static Wait For(IOperation operation) => new(Kind.Condition, 0, operation);

    /// <summary>Until another routine ran to its end, as a part of this one.</summary>
    public static Wait For(IEnumerator<Wait> routine) => new(Kind.Routine, 0, routine);

    internal bool IsOver => Subject is IOperation operation ? operation.IsDone : Subject is not Func<bool> condition || condition();
}

/// <summary>Work that goes on while frames pass.</summary>
public interface IOperation
{
    bool IsDone { get; }
}

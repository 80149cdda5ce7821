/*
 * Records component callbacks in one static list shared by all instances, so that a test can
 * compare their order across objects as a single text. The list outlives a test and has to be
 * cleared before the next one.
 */
namespace Vantor.Engine.Tests;

/// <summary>Writes down each callback that a component gets, as "name callback".</summary>
public class Diary : Component
{
    public static readonly List<string> Lines = [];

    public string Title = "";
    public Action? WhenCreated, WhenEnabled, WhenStepped, WhenDisabled;

    protected override void Created() => Write("created", WhenCreated);
    protected override void Enabled() => Write("enabled", WhenEnabled);
    protected override void FirstRun() => Write("first run");
    protected override void Step() => Write("step", WhenStepped);
    protected override void LateStep() => Write("late step");
    protected override void Disabled() => Write("disabled", WhenDisabled);
    protected override void Destroyed() => Write("destroyed");

    void Write(string callback, Action? action = null)
    {
        // The line is written before the action runs, so whatever the action sets off is listed
        // after it, and an action that throws still leaves its line.
        Lines.Add($"{(Title == "" ? Object.Name : Title)} {callback}");
        action?.Invoke();
    }

    /// <summary>The lines since the last call, joined by commas.</summary>
    public static string Read()
    {
        var text = string.Join(", ", Lines);
        Lines.Clear();
        return text;
    }
}

using System.Globalization;
using System.Reflection;

namespace Vantor.Engine;

/// <summary>
/// A method that an event calls, given by its name so that layouts can write it down. The method has no argument or
/// one: a subject, the value that one of the subject's fields has at that moment, a constant, or else the object that
/// sent the event.
/// </summary>
[LayoutData]
public sealed class Callback
{
    const BindingFlags Reach = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>The component that has the method. While it is missing, nothing is called.</summary>
    public Component? Target;

    public string Method = "";

    /// <summary>Whether the callback leaves its list after it ran.</summary>
    public bool IsOneShot;

    /// <summary>An object or component to call the method with.</summary>
    public IMortal? Subject;

    /// <summary>A field or property of the subject whose value is the argument.</summary>
    public string Field = "";

    /// <summary>A number or text to call the method with.</summary>
    public string? Constant;

    Action? action;                      // the method as a delegate, while Target and Method are those it was made of

    public Callback() { }

    public Callback(Action action)
    {
        this.action = action;
        Target = action.Target as Component;
        Method = action.Method.Name;
    }

    public Callback(Action<int> function) => Function = function;

    /// <summary>Takes a number and has no name. Who runs the list decides which number.</summary>
    public Action<int>? Function { get; }

    /// <summary>Calls the method. What it throws is logged.</summary>
    /// <returns>Whether it ran to its end.</returns>
    public bool Run()
    {
        try
        {
            if (IsPlain) action!();
            else if (Target.Exists() && Method != "") CallByName(Target);
            return true;
        }
        catch (Exception e)
        {
            Log.Failure((e as TargetInvocationException)?.InnerException ?? e, $"{Target}, callback {Method}");
            return false;
        }
    }

    internal bool IsSameAs(Callback other) =>
        Function is not null || other.Function is not null ? Function == other.Function
        : Target is null && other.Target is null ? action == other.action
        : Target == other.Target && Method == other.Method;

    /// <summary>Whether the delegate still says what the fields say. A delegate of no component always does.</summary>
    bool IsPlain => action is not null
        && (Target is null || Target.Exists() && action.Target == Target && action.Method.Name == Method);

    bool HasArgument => Subject is not null || Constant is not null;

    void CallByName(Component target)
    {
        var arguments = HasArgument ? 1 : 0;
        var method = target.GetType().GetMethods(Reach)
            .Where(method => method.Name == Method && method.GetParameters().Length <= 1)
            .MinBy(method => Math.Abs(method.GetParameters().Length - arguments))
            ?? throw new MissingMethodException(target.GetType().Name, Method);
        if (method.GetParameters() is [var parameter]) method.Invoke(target, [Argument(parameter.ParameterType)]);
        else if (method.ReturnType != typeof(void)) method.Invoke(target, null);
        else (action = method.CreateDelegate<Action>(target))();
    }

    object? Argument(Type type)
    {
        var value = Field != "" ? FieldValue() : Constant is not null ? Constant : Subject ?? Runtime.Pointer.Sender;
        return value switch
        {
            null => null,
            SceneObject subject when typeof(Component).IsAssignableFrom(type) =>
                subject.Components.FirstOrDefault(type.IsInstanceOfType),
            Component subject when type == typeof(SceneObject) => subject.Object,
            string text when type.IsEnum => Enum.Parse(type, text),
            _ when type.IsInstanceOfType(value) => value,
            _ => Convert.ChangeType(value, type, CultureInfo.InvariantCulture),
        };
    }

    object? FieldValue()
    {
        if (Subject is null) return null;
        var type = Subject.GetType();
        if (type.GetField(Field, Reach) is { } field) return field.GetValue(Subject);
        return (type.GetProperty(Field, Reach) ?? throw new MissingFieldException(type.Name, Field)).GetValue(Subject);
    }
}

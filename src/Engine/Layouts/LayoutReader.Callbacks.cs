/*
 * Turns the text of an event into a CallbackList. ReadCallbacks cuts the text into calls with the
 * Call pattern, and ReadCallback finds the target component, picks a method by its number of
 * arguments and lets ReadArgument interpret an unquoted argument. A call that fails is reported
 * through Mistake and left out, while the others are still read.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Vantor.Engine;

/// <summary>
/// What events call, written as calls: "Close; Shop.Buy(this.ItemIndex)". The method belongs to the nearest component
/// above that has it, or to the object or class named before it.
/// </summary>
sealed partial class LayoutReader
{
    const string Sender = "this";

    /// <summary>
    /// \G ties a match to the end of the one before, so unreadable text stops the matching instead
    /// of being skipped. "Shop.Buy(this.ItemIndex)" gives owner Shop, method Buy and value
    /// this.ItemIndex.
    /// </summary>
    [GeneratedRegex("""
        \G \s* (?: (?<owner>[^().;']+) \. )? (?<method>\w+) \s*
        (?: \( \s* (?: '(?<text>[^']*)' | (?<value>[^')]*?) ) \s* \) \s* )?
        (?: ; | $ )
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Call();

    CallbackList ReadCallbacks(string text, SceneObject from, XObject place)
    {
        var list = new CallbackList();
        var end = 0;
        foreach (Match call in Call().Matches(text))
        {
            // Counts a call that is then dropped too, so that it is not reported again below as
            // unreadable.
            end = call.Index + call.Length;
            if (ReadCallback(call, from, place) is { } callback) list.Entries.Add(callback);
        }
        // "Close; Buy(" stops at 6 of 11 characters and is reported, though Close stays in the
        // list. Empty text would pass the comparison as 0 and 0, hence its own test.
        if (end != text.Length || text == "") Mistake(place, $"\"{text}\" is no call such as Close or Select(this)");
        return list;
    }

    Callback? ReadCallback(Match call, SceneObject from, XObject place)
    {
        var name = call.Groups["method"].Value;
        if (FindTarget(call.Groups["owner"], name, from, place) is not { } target) return null;

        var callback = new Callback { Target = target, Method = name };
        var (written, text) = (call.Groups["value"].Value, call.Groups["text"]);
        // Close() has no argument, but Close('') has one, an empty text.
        var hasArgument = written != "" || text.Success;
        var parameters = MethodsOf(target, name).Select(static method => method.GetParameters());
        if (parameters.FirstOrDefault(list => list.Length == (hasArgument ? 1 : 0)) is not { } wanted)
        {
            // FindTarget has made sure of a method with one parameter or none, so if the wanted
            // number is missing, the other exists.
            var advice = hasArgument ? "no argument" : $"an argument, such as {name}({Sender})";
            Mistake(place, $"{target.GetType().Name}.{name} takes {advice}");
            return null;
        }
        if (text.Success) callback.Constant = text.Value;
        else if (hasArgument && !ReadArgument(callback, written, wanted[0].ParameterType, from, place)) return null;
        return callback;
    }

    /// <summary>The component whose method is called.</summary>
    Component? FindTarget(Group owner, string method, SceneObject from, XObject place)
    {
        var target = owner.Success
            ? FindOwner(owner.Value, from, place, HasMethod)
            : Above(from).Prepend(from).SelectMany(static around => around.Components).FirstOrDefault(HasMethod);
        if (target is null)
        {
            var searched = owner.Success ? $"{owner.Value} has no" : "no component here or above has a";
            Mistake(place, $"{searched} public method {method} with one argument or none");
        }
        return target;

        bool HasMethod(Component component) => MethodsOf(component, method).Any();
    }

    /// <summary>A component on the object of a name, or else the nearest one above of a class.</summary>
    Component? FindOwner(string name, SceneObject from, XObject place, Func<Component, bool> fits)
    {
        var named = name == Sender ? from : FindObject(name, from, place, out _);
        // An object of that name settles the search: if none of its components fits, the result is
        // null and no class of the same name is tried.
        if (named is not null) return named.Components.FirstOrDefault(fits);
        return Above(from).Prepend(from).Select(around => ComponentOf(around, name))
            .FirstOrDefault(found => found is not null && fits(found));
    }

    static IEnumerable<MethodInfo> MethodsOf(Component component, string name) => component.GetType().GetMethods()
        .Where(method => method.Name == name && !method.IsGenericMethod && method.GetParameters().Length <= 1);

    /// <returns>Whether the argument is something that the method can be called with.</returns>
    bool ReadArgument(Callback callback, string written, Type type, SceneObject from, XObject place)
    {
        // A string parameter skips this step, so an unquoted word is looked up as an object or
        // member; literal text needs quotes.
        if (type != typeof(string) && LayoutValue.Read(type, written) is not null)
        {
            callback.Constant = written;
            return true;
        }
        if ((written == Sender ? from : FindObject(written, from, place, out _)) is { } subject)
        {
            callback.Subject = subject;
            if (type == typeof(SceneObject) || subject.Components.Any(type.IsInstanceOfType)) return true;
            Mistake(place, $"{callback.Method} wants {LayoutValue.FormOf(type)} and not the object {written}");
            return false;
        }
        if (written.LastIndexOf('.') is > 0 and var dot)
        {
            // Must be set before FindOwner runs, as HasField reads it. "this.ItemIndex" is cut at
            // its last dot into owner this and field ItemIndex.
            callback.Field = written[(dot + 1)..];
            callback.Subject = FindOwner(written[..dot], from, place, HasField);
            if (callback.Subject is not null) return true;
        }
        Mistake(place, $"{callback.Method}({written}): there is no such object, field or value");
        return false;

        bool HasField(Component component) =>
            component.GetType().GetField(callback.Field) is not null
            || component.GetType().GetProperty(callback.Field) is { CanRead: true };
    }
}

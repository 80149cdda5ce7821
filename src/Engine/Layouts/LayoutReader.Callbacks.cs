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

    [GeneratedRegex(@"\G\s*(?:(?<owner>[^().;']+)\.)?(?<method>\w+)\s*(?<arguments>\(\s*(?:'(?<text>[^']*)'|(?<value>[^')]*?))\s*\))?\s*(?:;|$)")]
    private static partial Regex Call();

    CallbackList ReadCallbacks(string text, SceneObject from, XObject place)
    {
        var list = new CallbackList();
        var end = 0;
        foreach (Match call in Call().Matches(text))
        {
            end = call.Index + call.Length;
            if (ReadCallback(call, from, place) is { } callback) list.Entries.Add(callback);
        }
        if (end != text.Length || text == "") Mistake(place, $"\"{text}\" is no call such as Close or Select(this)");
        return list;
    }

    Callback? ReadCallback(Match call, SceneObject from, XObject place)
    {
        var name = call.Groups["method"].Value;
        if (FindTarget(call.Groups["owner"], name, from, place) is not { } target) return null;

        var (written, constant) = (call.Groups["value"].Value, call.Groups["text"]);
        var hasArgument = written != "" || constant.Success;
        var parameters = MethodsOf(target, name).Select(static method => method.GetParameters());
        if (parameters.FirstOrDefault(list => list.Length == (hasArgument ? 1 : 0)) is not { } matching)
        {
            Mistake(place, hasArgument ? $"{target.GetType().Name}.{name} takes no argument" : $"{target.GetType().Name}.{name} takes an argument, such as {name}({Sender})");
            return null;
        }
        var callback = new Callback { Target = target, Method = name };
        if (constant.Success) callback.Constant = constant.Value;
        else if (hasArgument && !ReadArgument(callback, written, matching[0].ParameterType, from, place)) return null;
        return callback;
    }

    Component? FindTarget(Group owner, string method, SceneObject from, XObject place)
    {
        if (!owner.Success)
        {
            for (var around = from; around is not null; around = around.Parent)
                if (around.Components.FirstOrDefault(component => MethodsOf(component, method).Any()) is { } found) return found;
            Mistake(place, $"no component here or above has a public method {method} with one argument or none");
            return null;
        }

        var named = FindOwner(owner.Value, from, place, component => MethodsOf(component, method).Any());
        if (named is null) Mistake(place, $"{owner.Value} has no public method {method} with one argument or none");
        return named;
    }

    /// <summary>A component on the object of a name, or else the nearest one above of a class.</summary>
    Component? FindOwner(string name, SceneObject from, XObject place, Func<Component, bool> fits)
    {
        var named = name == Sender ? from : FindObject(name, from, place, out _);
        if (named is not null) return named.Components.FirstOrDefault(fits);
        for (var around = from; around is not null; around = around.Parent)
            if (ComponentOf(around, name) is { } found && fits(found)) return found;
        return null;
    }

    static bool HasValue(Type type, string name) => type.GetField(name) is not null || type.GetProperty(name) is { CanRead: true };

    static IEnumerable<MethodInfo> MethodsOf(Component component, string name) => component.GetType().GetMethods()
        .Where(method => method.Name == name && !method.IsGenericMethod && method.GetParameters().Length <= 1);

    bool ReadArgument(Callback callback, string written, Type type, SceneObject from, XObject place)
    {
        if (LayoutValue.TryRead(type, written, out _, out var expected) && type != typeof(string))
        {
            callback.Constant = written;
            return true;
        }
        if (written == Sender || FindObject(written, from, place, out _) is not null)
        {
            callback.Subject = written == Sender ? from : FindObject(written, from, place, out _);
            if (type == typeof(SceneObject) || ((SceneObject)callback.Subject!).Components.Any(type.IsInstanceOfType)) return true;
            Mistake(place, $"{callback.Method} wants {(expected == "" ? "a text" : expected)} and not the object {written}");
            return false;
        }
        if (written.LastIndexOf('.') is > 0 and var dot)
        {
            callback.Field = written[(dot + 1)..];
            callback.Subject = FindOwner(written[..dot], from, place, component => HasValue(component.GetType(), callback.Field));
            if (callback.Subject is not null) return true;
        }
        Mistake(place, $"{callback.Method}({written}): there is no such object, field or value");
        return false;
    }
}

namespace Vantor.Game;

/// <summary>Brings listeners of any form to the engine's bus, which knows them by their arguments.</summary>
public static class BroadCastMessengerInternal
{
    static readonly Type[] forms =
    [
        typeof(Action), typeof(Action<>), typeof(Action<,>), typeof(Action<,,>), typeof(Action<,,,>), typeof(Action<,,,,>), typeof(Action<,,,,,>),
    ];

    public static void AddListener(int eventType, Delegate? listener)
    {
        if (listener is not null) Events.Add(eventType, Formed(listener));
    }

    public static void RemoveListener(int eventType, Delegate? listener)
    {
        if (listener is not null) Events.Remove(eventType, Formed(listener));
    }

    /// <summary>Makes an <see cref="Action"/> of a listener: its method on its target.</summary>
    static Delegate Formed(Delegate listener)
    {
        var arguments = listener.GetType().GenericTypeArguments;
        var form = arguments.Length == 0 ? forms[0] : forms[arguments.Length].MakeGenericType(arguments);
        return listener.Method.CreateDelegate(form, listener.Target);
    }
}

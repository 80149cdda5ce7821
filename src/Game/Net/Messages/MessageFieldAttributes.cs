namespace Vantor.Game;

/// <summary>The bytes that a text takes in a reply which is UTF-8, unlike the others.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class Utf8TextAttribute(int width) : Attribute
{
    public int Width => width;
}

/// <summary>Marks an array that is usually as long as declared, but whoever writes or reads it may give it another length.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FlexibleAttribute : Attribute;

/// <summary>
/// Marks a large record. <see cref="S02_NETWORK_OBJECT"/> keeps one of its kind and reads it in place, so the message shares its arrays; whoever
/// wants to keep it assigns it to a record of his own.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ScratchAttribute : Attribute;

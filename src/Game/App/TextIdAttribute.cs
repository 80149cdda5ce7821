namespace Vantor.Game;

/// <summary>
/// Marks a parameter that takes the number of a text. The content build fails when code gives one that no text has.
/// </summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class TextIdAttribute : Attribute;

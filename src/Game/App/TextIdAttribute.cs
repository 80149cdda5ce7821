namespace Vantor.Game;

/// <summary>
/// Marks a parameter or a table's column that takes the number of a text. The build fails when one is given that no text has.
/// </summary>
[AttributeUsage(AttributeTargets.Parameter | AttributeTargets.Field)]
public sealed class TextIdAttribute : Attribute;

namespace Vantor.Engine;

/// <summary>
/// Marks a field that is no public one but belongs to what a layout sets, so that copies take it along. On a property
/// write <c>[field: Saved]</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SavedAttribute : Attribute;

/// <summary>Marks a plain class whose values a layout can fill inside a component. Each copy gets its own.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class LayoutDataAttribute : Attribute;

namespace Vantor.Engine;

/// <summary>Marks a field that every layout must fill. All others may be left out.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class RequiredAttribute : Attribute;

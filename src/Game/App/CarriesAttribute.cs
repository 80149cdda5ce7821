namespace Vantor.Game;

/// <summary>
/// Says which arguments an event carries. One that is told in several forms has several; without any it carries nothing.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CarriesAttribute : Attribute;

/// <inheritdoc cref="CarriesAttribute"/>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CarriesAttribute<T> : Attribute;

/// <inheritdoc cref="CarriesAttribute"/>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CarriesAttribute<T, U> : Attribute;

/// <inheritdoc cref="CarriesAttribute"/>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CarriesAttribute<T, U, V> : Attribute;

/// <inheritdoc cref="CarriesAttribute"/>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CarriesAttribute<T, U, V, W> : Attribute;

/// <inheritdoc cref="CarriesAttribute"/>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CarriesAttribute<T, U, V, W, X> : Attribute;

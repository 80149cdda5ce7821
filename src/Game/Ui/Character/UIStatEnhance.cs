namespace Vantor.Game;

/// <summary>Marks where the page of values will show improvements.</summary>
public sealed class UIStatEnhance : Component;

namespace Vantor.Game;

/// <summary>Marks the part of a layout where equipment is improved.</summary>
public sealed class UIEquipmentEnhance : Component;

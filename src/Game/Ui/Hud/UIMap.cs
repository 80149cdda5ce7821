namespace Vantor.Game;

/// <summary>The land around the player, and the world.</summary>
public sealed partial class UIMap : UIObj;

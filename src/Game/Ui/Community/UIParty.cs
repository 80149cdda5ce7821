namespace Vantor.Game;

/// <summary>The parties that the player can join, and his own.</summary>
public sealed partial class UIParty : UIObj;

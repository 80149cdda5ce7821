namespace Vantor.Game;

/// <summary>The shop of a castle's owners.</summary>
public sealed partial class UICastle : UIObj;

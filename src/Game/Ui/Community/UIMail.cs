namespace Vantor.Game;

/// <summary>Letters to the character, and what lies in them.</summary>
public sealed partial class UIMail : UIObj;

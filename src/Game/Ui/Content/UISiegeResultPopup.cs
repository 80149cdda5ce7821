namespace Vantor.Game;

/// <summary>Who holds the castle now.</summary>
public sealed partial class UISiegeResultPopup : UIObj;

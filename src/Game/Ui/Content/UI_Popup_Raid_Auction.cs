namespace Vantor.Game;

/// <summary>What a raid's boss left goes to the highest bidder.</summary>
public sealed partial class UI_Popup_Raid_Auction : UIObj;

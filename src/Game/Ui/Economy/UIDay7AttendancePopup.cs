namespace Vantor.Game;

/// <summary>The seven days of a gold pass.</summary>
public sealed partial class UIDay7AttendancePopup : UIObj;

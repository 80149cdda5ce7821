namespace Vantor.Game;

/// <summary>The twenty days of a gold pass.</summary>
public sealed partial class UIDayAttendance : UIObj;

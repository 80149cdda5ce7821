namespace Vantor.Game;

/// <summary>All that the player was asked to do.</summary>
public sealed partial class UIQuest : UIObj;

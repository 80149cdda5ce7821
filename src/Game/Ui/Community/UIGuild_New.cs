namespace Vantor.Game;

/// <summary>The player's guild, or the way to one.</summary>
public sealed partial class UIGuild_New : UIObj;

namespace Vantor.Game;

/// <summary>Where a guild calls its boss.</summary>
public sealed partial class UIGuildRaidSummoner : UIObj;

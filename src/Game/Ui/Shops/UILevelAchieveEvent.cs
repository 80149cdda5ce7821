namespace Vantor.Game;

/// <summary>Rewards for those who rise in level.</summary>
public sealed partial class UILevelAchieveEvent : UIObj;

namespace Vantor.Game;

/// <summary>Holds the place of a panel that could not be loaded.</summary>
sealed class AbsentPanelUI : UIObj;

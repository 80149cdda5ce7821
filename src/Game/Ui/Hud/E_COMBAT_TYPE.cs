namespace Vantor.Game;

/// <summary>Whose scores the combat page shows.</summary>
public enum E_COMBAT_TYPE { LEVEL_COMBAT = 1, DRAGON_COMBAT = 2, SIEGE_COMBAT = 3 }

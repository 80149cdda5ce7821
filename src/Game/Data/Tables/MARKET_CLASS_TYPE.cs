namespace Vantor.Game;

/// <summary>What the market sorts its goods by first.</summary>
public enum MARKET_CLASS_TYPE { WEAPON = 1, ARMOR, JEWELRY, CONSUMABLE, SKILL, MATERIAL, STATPOTION, ETC, MAKE_MATERIAL, RECIPE }

namespace Vantor.Game;

/// <summary>What a shop row is paid with; PAY_ITEM is real money.</summary>
public enum SHOP_ITEM_TYPE { SILVER_ITEM, GOLD_ITEM, PAY_ITEM }

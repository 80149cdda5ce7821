namespace Vantor.Game;

/// <summary>Who opened the market: the menu, the merchant of one's own people, or another people's.</summary>
public enum MARKET_OPENTYPE { MAINMENU = 1, NPC = 2, OTHERTRIBENPC = 3 }

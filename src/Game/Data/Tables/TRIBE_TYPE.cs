namespace Vantor.Game;

/// <summary>Whom goods of the market are for.</summary>
public enum TRIBE_TYPE { COMMON = 1, JEONGPA, SAPA, MAGYO, VAGABOND }

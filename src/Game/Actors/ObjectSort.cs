namespace Vantor.Game;

/// <summary>The four sorts of objects in the world, as messages and targets number them.</summary>
public static class ObjectSort
{
    public const int None = 0, Player = 1, Npc = 2, Monster = 3, Item = 4;
}

namespace Vantor.Game;

/// <summary>Who of a party gets what is found: the numbers of <see cref="G_PARTY_INFO.mItemRule"/>.</summary>
public static class ItemRule
{
    public const int ToFinder = 1, InTurn = 2;
}

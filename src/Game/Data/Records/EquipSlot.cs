namespace Vantor.Game;

/// <summary>Places of what a character wears, in its record and in messages.</summary>
public static class EquipSlot
{
    public const int Pet = 0, Cloak = 1, Clothes = 2, Necklace = 3, Gloves = 4, Weapon = 5, Boots = 6, Animal = 7, Ring = 8, Costume = 9, Hat = 10,
        BackOrnament = 11, Mask = 13, Ornament = 14;

    /// <summary>The place of the weapon that is not in the hand. The record keeps it in a field of its own.</summary>
    public const int SecondWeapon = 12;

    /// <summary>A number in place of a slot of the bag: the two weapons change places.</summary>
    public const int WeaponSwap = 300;
}

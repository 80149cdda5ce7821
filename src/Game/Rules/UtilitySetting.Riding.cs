namespace Vantor.Game;

/// <summary>Who rides, and on what. Of the soul animals only the second ten can be ridden.</summary>
public static partial class UtilitySetting
{
    const int FirstVehicle = 2611, LastVehicle = 2620;

    public static bool IsRidingAnimal() => IsRidingAnimal(ref CurrentAvatar);

    public static bool IsRidingAnimal(ref G_AVATAR_INFO avatar) =>
        IsRidingAnimal(ref avatar.mEquipInfo[EquipSlot.Animal], avatar.mAnimalSummonState);

    public static bool IsRidingAnimal(ref G_OBJECT_FOR_AVATAR avatar) =>
        IsRidingAnimal(ref avatar.mEquipInfo[EquipSlot.Animal], avatar.mAnimalSummonState);

    public static bool IsRidingAnimal(ref ITEM_FACTOR animal, int summonState) => animal.mIndex >= FirstVehicle && summonState != 0;

    /// <summary>The model of an animal that walks beside its owner, from 1, or -1.</summary>
    public static int GetAnimalModelType(int itemIndex) => itemIndex is > 2600 and < FirstVehicle ? itemIndex - 2600 : -1;

    public static int GetVehicleModelType(int itemIndex) => itemIndex is >= FirstVehicle and <= LastVehicle ? itemIndex - FirstVehicle + 1 : -1;

    /// <summary>A time in hours and minutes. The minutes decide: a whole number of hours also reads as less than a minute.</summary>
    public static string Get_RemainTimeString(int seconds) => seconds % 3600 > 59
        ? VynStringTable.Get(10178, seconds / 3600, seconds % 3600 / 60)
        : VynStringTable.Get(10177);

    public static string Get_RemainTimeStringD2(int seconds) => $"{seconds / 3600:D2}:{seconds % 3600 / 60:D2}:{seconds % 60:D2}";
}

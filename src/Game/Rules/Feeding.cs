using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>Pets eat pets, soul animals eat soul animals, and learn by it what the others knew.</summary>
public static class Feeding
{
    /// <summary>The silver for each animal that is eaten.</summary>
    public const int Price = 1_000_000;

    /// <summary>How far an animal grows by food, in percent of all that it can learn. Text 11998 calls it "halfway".</summary>
    public const int MostGrowth = 50;

    const int LastAnimal = 2620, MostExperience = 1_000_000_000;
    const float Digested = 0.8f;

    /// <param name="place">Where the animal that eats is worn.</param>
    public static bool IsFoodFor(int place, int item) => item <= LastAnimal
        && KindOf(item) == (place == EquipSlot.Pet ? E_ITEM_TYPE.E_MYSTIC : E_ITEM_TYPE.E_SOUL_ANIMAL);

    /// <summary>What an animal gives the one that eats it: most of the experience that it has, and something for its grade.</summary>
    public static (int Experience, int Digested, int Bonus) ValueOf(in ITEM_FACTOR food)
    {
        var experience = food.mExperience
            + (KindOf(food.mIndex) == E_ITEM_TYPE.E_SOUL_ANIMAL ? Tables.GetAnimalConsumeImproveModifier(food.mIndex, food.mImprove) : 0);
        return (experience, (int)MathF.Round(experience * Digested), GetConsumeExp(food.mIndex));
    }

    /// <summary>The experience that food gives for its grade alone.</summary>
    static int GetConsumeExp(int itemIndex) => (KindOf(itemIndex), Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(itemIndex)) switch
    {
        (E_ITEM_TYPE.E_SOUL_ANIMAL, 3) => 625_000,
        (E_ITEM_TYPE.E_SOUL_ANIMAL, 4) => 937_500,
        (E_ITEM_TYPE.E_MYSTIC, 3) => 200_000,
        (E_ITEM_TYPE.E_MYSTIC, 4) => 300_000,
        _ => 0,
    };

    /// <summary>The experience of a whole meal. What ten grown pets know together is more than a number holds.</summary>
    public static int ExperienceOf(IEnumerable<ITEM_FACTOR> meal)
    {
        var sum = 0L;
        foreach (var food in meal)
        {
            var (_, digested, bonus) = ValueOf(food);
            sum += digested + bonus;
        }
        return (int)Math.Min(sum, MostExperience);
    }

    /// <summary>The experience up to which food makes an animal grow.</summary>
    /// <param name="most">All that it can learn.</param>
    public static int LimitOf(int most) => (int)((long)most * MostGrowth / 100);

    static E_ITEM_TYPE KindOf(int item) => (E_ITEM_TYPE)Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(item);
}

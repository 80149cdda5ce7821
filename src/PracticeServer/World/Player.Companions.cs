/*
 * Keeps the pet and the soul animal, each in its own slot of Info.mEquipInfo. A pet learns up to
 * the limit of its kind, and a soul animal is fed to its full measure; both are written first and
 * told afterwards, so that messages carry the new value. The command fills the animal's slot
 * itself, then wears and summons it.
 */
namespace Vantor.PracticeServer;

/// <summary>The pet and the soul animal that the character has, and animals for those who want to see one at once.</summary>
sealed partial class Player
{
    /// <summary>Teaches the pet. Everybody sees how it grows up.</summary>
    void TeachPet(int experience)
    {
        ref var pet = ref Info.mEquipInfo[EquipSlot.Pet];
        var most = Tables.GetMaxPetExperience(pet.mIndex);
        if (pet.mExperience >= most) return;
        // Info and the Look that others see are both set; 90 of 100 and a lesson of 30 end at 100.
        Self.Look.mEquipInfo[EquipSlot.Pet].mExperience = pet.mExperience = Math.Min(most, pet.mExperience + experience);
        Zone.Tell(Self, new ObjectPetExperienceMessage
        {
            ObjectSort = Self.Sort, ObjectIndex = Self.Index, UniqueNumber = Self.Unique, Experience = pet.mExperience,
        });
    }

    /// <summary>
    /// mImproveSafeDate measures food here, and an empty slot is never hungry.
    /// </summary>
    bool IsAnimalHungry => Info.mEquipInfo[EquipSlot.Animal] is { mIndex: not 0, mImproveSafeDate: < UtilitySetting.SOUL_ANIMAL_MAX_HUNGRY };

    void FeedAnimal()
    {
        ref var animal = ref Info.mEquipInfo[EquipSlot.Animal];
        animal.mImproveSafeDate = UtilitySetting.SOUL_ANIMAL_MAX_HUNGRY;
        TellAnimal();
        TellHealth();                                                        // a fed one makes its master stronger
    }

    [Command("gives you a soul animal, named by its number from 1 to 20, with gear that is so far enhanced, and calls it")]
    public static void Animal(Player player, int animal = 11, int gear = -1)
    {
        const int first = 2601, most = 20, bestGear = 15;
        ref var worn = ref player.Info.mEquipInfo[EquipSlot.Animal];
        // The default 11 gives 2611; 0 becomes 1, and 99 becomes 20, which is 2620.
        worn = Items.New(first + Math.Clamp(animal, 1, most) - 1);
        // A negative number leaves the sockets as they are; 99 counts as 15.
        if (gear >= 0)
        {
            var enhanced = Math.Min(gear, bestGear);
            (worn.mSocketInfo[0], worn.mSocketInfo[1], worn.mSocketInfo[2]) =
                (UtilitySetting.HELMET_BASE_INDEX + enhanced, UtilitySetting.SADDLE_BASE_INDEX + enhanced,
                    UtilitySetting.GLOVE_BASE_INDEX + enhanced);
        }
        player.Wear(EquipSlot.Animal, EquipChange.PutOn);
        player.Handle(new AnimalSummonStateRequest { State = 1 });
    }
}

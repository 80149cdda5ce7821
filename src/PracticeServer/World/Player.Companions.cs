namespace Vantor.PracticeServer;

/// <summary>Animals for those who want to see one at once.</summary>
sealed partial class Player
{
    [Command("gives you a soul animal, named by its number from 1 to 20, with gear that is so far enhanced, and calls it")]
    public static void Animal(Player player, int animal = 11, int gear = -1)
    {
        const int first = 2601, most = 20, bestGear = 15;
        ref var worn = ref player.Info.mEquipInfo[AnimalSlot];
        worn = Items.New(first + Math.Clamp(animal, 1, most) - 1);
        if (gear >= 0)
        {
            var enhanced = Math.Min(gear, bestGear);
            (worn.mSocketInfo[0], worn.mSocketInfo[1], worn.mSocketInfo[2]) =
                (UtilitySetting.HELMET_BASE_INDEX + enhanced, UtilitySetting.SADDLE_BASE_INDEX + enhanced, UtilitySetting.GLOVE_BASE_INDEX + enhanced);
        }
        player.Wear(AnimalSlot, Changes.PutOn);
        player.Handle(new AnimalSummonStateRequest { State = 1 });
    }
}

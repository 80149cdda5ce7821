/*
 * Takes the server's answers about the player's animals, pets and eggs, stores what changed and
 * then tells the screens. Answers to the player's own requests are first checked against a success
 * number that differs by method: -1 for evolving, 1 for feeding, 0 for wearing gear, and zero or
 * more for improving it. Messages about players in view look the actor up by index and unique
 * number and go no further when there is none. The local player's equipment is held twice, in
 * UtilitySetting.CurrentAvatar and in the actor's AvatarInfo, so Wear, Grow's caller and the
 * evolving answer write both.
 */
using static Vantor.Game.ObjectSort;

namespace Vantor.Game;

/// <summary>How soul animals and pets grow, what they wear, and what hatches. Results differ: each answer has its own number for "done".</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    /// <summary>
    /// Sort picks the one time to replace. A number other than 1 or 2 leaves both as they were.
    /// </summary>
    partial void R_PET_DOUBLE_TIME_INFO(in PetDoubleTimeMessage message)
    {
        ref var own = ref UtilitySetting.CurrentAvatar;
        if (message.Sort == 1) own.mPetDoubleTime = message.Time;
        else if (message.Sort == 2) own.mPetDoubleTime_2 = message.Time;
    }

    partial void R_ANIMAL_DOUBLE_TIME_INFO(in AnimalDoubleTimeMessage message)
    {
        ref var own = ref UtilitySetting.CurrentAvatar;
        switch (message.Sort)
        {
            case 1: own.mAnimalDoubleTime_1 = message.Time; break;
            case 2: own.mAnimalDoubleTime_2 = message.Time; break;
            case 3: own.mAnimalDoubleTime_3 = message.Time; break;
        }
    }

    partial void R_OBJECT_ANIMAL_EXPERIENCE_INFO(in ObjectAnimalExperienceMessage message)
    {
        if (message.ObjectSort != Player || Actor<PlayerActor>(Player, message.ObjectIndex, message.UniqueNumber) is not { } player) return;
        // An index of 0 counts as no animal, so figures for an empty slot are dropped rather than
        // written into it.
        if (player.AvatarInfo.mEquipInfo[EquipSlot.Animal].mIndex == 0) return;
        if (player.IsLocal)
        {
            // The array element goes in by ref, so Grow changes the stored item itself. The global
            // record is written before the refresh is announced, so that listeners reading it find
            // the new figures.
            Grow(ref UtilitySetting.CurrentAvatar.mEquipInfo[EquipSlot.Animal], message);
            Announce(BCMsgID.UI_REFRESH_ANIMALINFO);
        }
        Grow(ref player.AvatarInfo.mEquipInfo[EquipSlot.Animal], message);

        // An animal keeps its hunger in mImproveSafeDate, whatever that field's name says. Code
        // that reads the field from the animal slot must treat it as hunger.
        static void Grow(ref ITEM_FACTOR animal, in ObjectAnimalExperienceMessage message) =>
            (animal.mImprove, animal.mImproveSafeDate, animal.mExperience) = (message.Improve, message.Hunger, message.Experience);
    }

    partial void R_EGG_INFO(in EggMessage message)
    {
        ref var own = ref UtilitySetting.CurrentAvatar;
        // The slot number comes from the message, so it goes through Within before it serves as an
        // index. Column 0 of the row holds the egg and column 1 its time.
        var slot = Within(own.mEggInfo, message.Slot);
        own.mEggInfoSize = message.SlotCount;
        (own.mEggInfo[slot, 0], own.mEggInfo[slot, 1]) = (message.Egg, message.Time);
        Announce(BCMsgID.SERVER_R_REFRESH_EGGINFO);
    }

    partial void R_EGG_INFO_SIZE_OK(in EggInfoSizeAnswer message) => TellIfDone(message.Result, BCMsgID.SERVER_R_OPEN_NEW_EGG_SLOT);

    partial void R_ANIMAL_EVO_OK(in AnimalEvoAnswer message)
    {
        // Success is -1 here, so a result of 0 or 1 is a refusal and is dropped without a word.
        const int done = -1;
        if (message.Result != done) return;
        UtilitySetting.CurrentAvatar.mEquipInfo[EquipSlot.Animal].Assign(message.Animal);
        // Own is null when there are no player actors, as outside the play scene. The global
        // record has been updated by then in either case.
        if (Own is { } player) player.AvatarInfo.mEquipInfo[EquipSlot.Animal].Assign(message.Animal);
        ShowNews(10312);
    }

    partial void R_PET_ANIMAL_EXTRA_ADD_EXP(in FeedAnswer message)
    {
        const int done = 1;
        // A refusal only informs the popup. Neither the item nor the silver is touched.
        if (message.Result != done)
        {
            Tell(static () => Scenes.Find<UIConsumePetAndAnimalPopup>()?.OnRefused());
            return;
        }
        ref var own = ref UtilitySetting.CurrentAvatar;
        own.mEquipInfo[Within(own.mEquipInfo, message.EquipSlot)].Assign(message.Item);
        // The message brings the new total of silver, not the amount spent, so it replaces the old
        // value instead of being subtracted.
        own.mInventorySilverMoney = message.Silver;
        Announce(BCMsgID.UI_CONSUME_PET_OR_ANIMAL_OK);
    }

    partial void R_ANIMAL_ITEM_EQUIP(in AnimalItemEquipAnswer message)
    {
        // This answer only refreshes screens. The animal with its changed gear is stored by
        // R_OBJECT_ANIMAL_ITEM_EQUIP when that message names the local player.
        if (message.Result != 0) return;
        Tell(static () => UIController.Screen<UICharacterPanel>()?.AnimalEquipPanel?.OnEquipEnd(0));
        Tell(static () => UIController.Screen<UICharacterPanel>()?.Equipment?.RefreshBottomStatUpdate());
    }

    /// <summary>Takes an attempt to improve an animal's gear. One that failed costs as much as one that did not.</summary>
    partial void R_ANIMAL_ITEM_REINFORCE(in AnimalItemReinforceAnswer message)
    {
        // An "in" parameter cannot be captured by a lambda, so the values the screens need are
        // copied into locals first.
        var (result, animal, slot, item) = (message.Result, message.AnimalSlot, message.EquipSlot, message.Item);
        // Only a negative result leaves before the silver is written: -1 ends here, while 0 and
        // above go on and take over the new total.
        if (result < 0)
        {
            Tell(() => UIController.Screen<UISoulAnimalEquipEnhance>()?.OnEnhanceResult(result, animal, slot, item));
            return;
        }
        UtilitySetting.CurrentAvatar.mInventorySilverMoney = message.Silver;
        Tell(static () => UIController.Screen<UICharacterPanel>()?.Equipment?.RefreshBottomStatUpdate());
        Tell(() => UIController.Screen<UICharacterPanel>()?.AnimalEquipEnhance?.OnEnhanceResult(result, animal, slot, item));
        Tell(static () => UIController.Screen<UITopMenu>()?.UpdateTopMenu());
    }

    partial void R_OBJECT_ANIMAL_ITEM_EQUIP(in ObjectAnimalItemEquipMessage message) =>
        DressAnimal(Actor<PlayerActor>(Player, message.ObjectIndex, message.UniqueNumber), message.Animal);

    partial void R_OBJECT_ANIMAL_ITEM_REINFORCE(in ObjectAnimalItemReinforceMessage message) =>
        DressAnimal(Actor<PlayerActor>(Player, message.ObjectIndex, message.UniqueNumber), message.Animal);

    /// <summary>
    /// Shared by the wearing and the improving of an animal's gear. The animal is stored before the
    /// saddle and the improvement effect are loaded, so that both find the new item in the actor's
    /// data.
    /// </summary>
    static void DressAnimal(PlayerActor? player, in ITEM_FACTOR animal)
    {
        if (player is null) return;
        Wear(player, EquipSlot.Animal, animal);
        Tell(player.LoadVehicle_Saddle);
        Tell(player.LoadVehicle_EquipImproveEffect);
    }

    partial void R_OBJECT_PET_ITEM_EQUIP(in ObjectPetItemEquipMessage message)
    {
        if (Actor<PlayerActor>(Player, message.ObjectIndex, message.UniqueNumber) is not { } player) return;
        Wear(player, EquipSlot.Pet, message.Pet);
        // The lambda captures the player found above and not the message, which as an "in"
        // parameter could not be captured.
        Tell(() => player.ResetForceEquipment(EquipSlot.Pet));
    }

    /// <summary>
    /// Keeps both copies of the local player's equipment in step, while other players have only the
    /// actor's copy. The slot is not checked here: callers pass the constants EquipSlot.Animal or
    /// EquipSlot.Pet.
    /// </summary>
    static void Wear(PlayerActor player, int slot, in ITEM_FACTOR companion)
    {
        if (player.IsLocal) UtilitySetting.CurrentAvatar.mEquipInfo[slot].Assign(companion);
        player.AvatarInfo.mEquipInfo[slot].Assign(companion);
    }
}

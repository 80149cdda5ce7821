/*
 * Runs a client and a practice server together in one TestGame and checks how pets and riding
 * animals learn, leave, return and eat. xUnit builds the class anew for each test, so each starts
 * with a fresh game in which the mouse and the hay have been asked for by chat command. A test
 * acts by chat, HUD button or network call, or directly on game.Server, and then steps frames
 * until the client's own state shows the outcome. That stepping is needed because a request has no
 * effect until both sides have run.
 */
using static Vantor.Game.ActionKind;

namespace Vantor.Game.Tests.Server;

/// <summary>The player's own pet and soul animal.</summary>
public sealed class CompanionTests : IDisposable
{
    const int Wolf = 2612, Hay = 1145, Mouse = 1002, PetPlace = 0, AnimalPlace = 7;

    readonly TestGame game = TestGame.InTown(says: $"//level 30; //item {Mouse}; //item {Hay}");

    public void Dispose() => game.Dispose();

    void Ride()
    {
        S02_NETWORK_OBJECT.Instance.T_CHAT(2, "//animal 12", "");
        game.StepUntil(static () => TestGame.Player.IsRiding);
        game.Step(2);
    }

    /// <summary>Fells a strong monster.</summary>
    void Win()
    {
        game.Server.Player.Learn(S03_DATA_OBJECT.Instance.mMONSTER_INFO[601], share: 0.01f);
        game.Step(5);
    }

    /// <summary>
    /// Returns a reference into the client's avatar, so each use reads the slot as it is at that
    /// moment, also inside the StepUntil conditions.
    /// </summary>
    static ref ITEM_FACTOR Worn => ref UtilitySetting.CurrentAvatar.mEquipInfo[AnimalPlace];

    [Fact]
    public void A_pet_learns_before_everybodys_eyes()
    {
        S02_NETWORK_OBJECT.Instance.T_INVENTORY_TO_EQUIP(UtilitySetting.Get_InventoryInfoSlotIndex(Mouse), PetPlace);
        game.StepUntil(static () => TestGame.Player.AvatarInfo.mEquipInfo[PetPlace].mIndex == Mouse);
        Win();
        // The copy on the player's figure must have gained something. It may lag behind the
        // avatar's own count but not run ahead of it.
        Assert.InRange(TestGame.Player.AvatarInfo.mEquipInfo[PetPlace].mExperience, 1, UtilitySetting.CurrentAvatar.mEquipInfo[PetPlace].mExperience);
    }

    [Fact]
    public void An_animal_carries_its_rider_and_goes_and_comes_when_it_is_told()
    {
        Ride();
        Assert.Equal(Wolf, Worn.mIndex);
        Assert.True(UIInGame.Instance!.soulAnimalSprite!.Object.IsActive);
        Win();
        Assert.True(TestGame.Player.IsRiding);
        game.PressHud("Animal");
        game.StepUntil(static () => !TestGame.Player.IsRiding);
        Assert.False(UIInGame.Instance.Object.Find("AnimalLight")!.IsActive);
        game.PressHud("Animal");
        game.StepUntil(static () => TestGame.Player.IsRiding);
        game.Step();
        Assert.True(UIInGame.Instance.Object.Find("AnimalLight")!.IsActive);
    }

    [Fact]
    public void A_young_animal_that_has_learned_everything_goes_and_comes_back_to_carry_its_master()
    {
        // 2612 - 10 = 2602, which "//animal 2" puts into the slot just as "//animal 12" puts 2612.
        const int cub = Wolf - 10;
        S02_NETWORK_OBJECT.Instance.T_CHAT(2, "//animal 2", "");
        game.StepUntil(static () => (Worn.mIndex, UtilitySetting.CurrentAvatar.mAnimalSummonState) == (cub, 1));
        S02_NETWORK_OBJECT.Instance.T_CHAT(2, "//teach", "");
        // Index and summon state are awaited as a pair: the grown animal must be in the slot and
        // no longer summoned, so that the button press below calls it rather than sends it away.
        game.StepUntil(static () => (Worn.mIndex, UtilitySetting.CurrentAvatar.mAnimalSummonState) == (Wolf, 0));
        game.PressHud("Animal");
        game.StepUntil(static () => TestGame.Player.IsRiding);
    }

    /// <summary>Sitting is a loop of four seconds, which nobody should have to wait for.</summary>
    [Theory]
    [InlineData(102)]                                                            // arrives, or is revived
    [InlineData(39)]                                                             // picks something up
    public void Riders_ride_on_as_soon_as_others_would_walk(int action)
    {
        Ride();
        game.Server.Player.Self.Act(action);
        game.StepUntil(() => TestGame.Player.ActionInfo.mIndex == action);
        var began = Clock.Time;
        game.StepUntil(static () => TestGame.Player.ActionInfo.mIndex == ActionKind.SitsMounted);
        Assert.InRange(Clock.Time - began, 0.9f, 1.5f);
    }

    [Fact]
    public void The_dead_do_not_stand_up_when_their_animal_leaves()
    {
        Ride();
        // Death comes before the animal is sent off, so dismounting meets a rider who already lies
        // dead and must leave his action alone.
        game.Server.Player.Self.Act(ActionKind.DiesMounted);
        game.Server.Player.Self.CallAnimal(0);
        game.StepUntil(static () => !TestGame.Player.IsRiding);
        Assert.Equal(ActionKind.DiesMounted, TestGame.Player.ActionInfo.mIndex);
    }

    [Fact]
    public void Hay_makes_a_hungry_animal_fit_again()
    {
        Ride();
        var hungry = UIInGame.Instance!.soulAnimalHungrySprite!;
        // For the animal this field holds its hunger, compared below with SOUL_ANIMAL_MAX_HUNGRY.
        // Setting it to 1 on the server leaves almost nothing to use up.
        game.Server.Player.Info.mEquipInfo[AnimalPlace].mImproveSafeDate = 1;
        S02_NETWORK_OBJECT.Instance.T_CHAT(2, "//teach 1", "");              // what it learns makes it hungry
        game.StepUntil(() => hungry.IsActive);
        S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(UtilitySetting.Get_InventoryInfoSlotIndex(Hay), -1, -1);
        game.StepUntil(() => !hungry.IsActive);
        // Slot -1 means that no hay is found any more: the one piece was eaten.
        Assert.Equal((UtilitySetting.SOUL_ANIMAL_MAX_HUNGRY, -1), (Worn.mImproveSafeDate, UtilitySetting.Get_InventoryInfoSlotIndex(Hay)));
    }
}

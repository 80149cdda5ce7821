/*
 * Gives a player in town a soul animal by chat command, then rides, dismisses and feeds it. The
 * constructor returns only when he is riding, so both tests start from there. The client and the
 * server hold separate records of the animal, and the tests compare or change them accordingly.
 */
namespace Vantor.Game.Tests.Server;

/// <summary>A soul animal of the player's own.</summary>
public sealed class SoulAnimalTests : IDisposable
{
    const int Horse = 2612, Hay = 1145, Place = 7;

    readonly TestGame game = TestGame.InTown(says: $"//level 30; //item {Hay}");

    public SoulAnimalTests()
    {
        S02_NETWORK_OBJECT.Instance.T_CHAT(2, "//animal 12", "");
        game.StepUntil(static () => TestGame.Player.IsRiding);
        game.Step(2);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Returns a reference into the client's record, so that assigning through it changes the worn
    /// animal itself and not a copy.
    /// </summary>
    static ref ITEM_FACTOR Worn => ref UtilitySetting.CurrentAvatar.mEquipInfo[Place];

    [Fact]
    public void It_carries_its_rider_and_goes_and_comes_when_it_is_told()
    {
        Assert.Equal(Horse, Worn.mIndex);
        Assert.True(UIInGame.Instance!.soulAnimalSprite!.Object.IsActive);
        game.Server.Player.Learn(S03_DATA_OBJECT.Instance.mMONSTER_INFO[601], share: 0.01f);      // news that the animal hears, too
        game.Step(5);
        Assert.True(TestGame.Player.IsRiding);
        game.PressHud("Animal");
        game.StepUntil(static () => !TestGame.Player.IsRiding);
        game.PressHud("Animal");
        game.StepUntil(static () => TestGame.Player.IsRiding);
    }

    [Fact]
    public void Hay_makes_a_hungry_one_fit_again()
    {
        var hungry = UIInGame.Instance!.soulAnimalHungrySprite!;
        // Emptied on both sides, since feeding is decided on the server and the sign is drawn from
        // the client's record.
        Worn.mImproveSafeDate = game.Server.Player.Info.mEquipInfo[Place].mImproveSafeDate = 0;
        // Changing the record alone redraws nothing, so the message makes the display look at it
        // again.
        BroadCastMessenger.Broadcast(BCMsgID.UI_REFRESH_ANIMALINFO);
        Assert.True(hungry.IsActive);
        S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(UtilitySetting.Get_InventoryInfoSlotIndex(Hay), -1, -1);
        game.StepUntil(() => !hungry.IsActive);
        // An index of -1 means that no hay is left: the single one was used up.
        Assert.Equal((UtilitySetting.SOUL_ANIMAL_MAX_HUNGRY, -1), (Worn.mImproveSafeDate, UtilitySetting.Get_InventoryInfoSlotIndex(Hay)));
    }
}

/*
 * Plays server replies into a running game scene and checks what they leave in the player's own
 * record, in the actors of the world and in the bytes sent back. The constructor loads the data
 * tables and the scene, lets Baram and then Hyang appear, and only then sets the level and
 * experience from which the tests start. A test feeds messages through the wire and reads the
 * results from static game state. Dispose turns any complaint the wire gathered into a failure.
 */
namespace Vantor.Game.Tests;

/// <summary>Baram, of level 20, stands in the world beside Hyang, and the server says how they grow and what he owns.</summary>
public sealed class GrowthReplyTests : IDisposable
{
    const int Neighbour = 800, Potion = 1, Sword = 5001;

    readonly TestWire wire = new();

    public GrowthReplyTests()
    {
        S05_PATCH_LOGIC.LoadData();
        S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER = 1;
        Scenes.Load("M07_GAME_PLAY");
        wire.Step(3);
        wire.Receive(new ZoneEntryAnswer { ObjectIndex = 5, UniqueNumber = 1, Object = Person("Baram") });
        wire.Receive(new InsertAvatarObjectMessage { ObjectIndex = Neighbour, UniqueNumber = 1, Object = Person("Hyang") });
        // The entry is worked off before level 20 and experience 77 are written, so these are the
        // values a test starts from, whatever the entry did.
        wire.Settle();
        (Own.mLevel, Own.mExperience) = (20, 77);

        static G_OBJECT_FOR_AVATAR Person(string name)
        {
            var person = TestGame.Person(name, action: 2, new(0, 10, 0));
            person.mLevel = 20;
            return person;
        }
    }

    public void Dispose()
    {
        Assert.Empty(wire.Complaints);
        wire.Dispose();
    }

    /// <summary>
    /// Returned by reference, so an assignment through it changes the shared record itself and the
    /// game code sees it.
    /// </summary>
    static ref G_AVATAR_INFO Own => ref UtilitySetting.CurrentAvatar;

    [Theory]
    [InlineData(5, 21, 21, 0)]                                               // a new level begins with nothing
    [InlineData(5, 19, 19, -1)]                                              // the lower one ends with all of the higher one
    [InlineData(Neighbour, 21, 20, 77)]
    public void A_level_changes_the_experience_of_whom_it_is(int who, int level, int ownLevel, int experience)
    {
        wire.Receive(new ObjectLevelMessage { ObjectSort = ObjectSort.Player, ObjectIndex = who, UniqueNumber = 1, Level = level });
        // The rows cannot name this sum, since it comes from the loaded tables, so -1 stands in
        // for it. Falling from 20 to 19 leaves the full experience of level 20, the level that was
        // lost.
        if (experience < 0) experience = S03_DATA_OBJECT.Instance.GET_LEVEL_UP_EXPERIENCE_WITH_LEVEL_DATA(20);
        Assert.Equal((ownLevel, experience), (Own.mLevel, Own.mExperience));
        // The actor named by the message takes the level in each row. With Hyang at 21 the own
        // record stays at 20 and 77.
        Assert.Equal(level, ((PlayerActor)InGameManager.Instance!.Find(ObjectSort.Player, who, 1)!).AvatarInfo.mLevel);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(0, 0)]                                                       // it is at home already
    public void A_full_grown_animal_is_sent_home(int isOut, int requests)
    {
        const int bear = 2601;
        (Own.mEquipInfo[7].mIndex, Own.mAnimalSummonState) = (bear, isOut);
        // The player's 100 is stored, but the animal's slot must still show 0 after 2,000,000,000
        // was sent for it.
        wire.Receive(new ExperienceMessage { Experience = 100, AnimalImprove = 100, AnimalExperience = 2_000_000_000 });
        Assert.Equal((100, 0), (Own.mExperience, Own.mEquipInfo[7].mExperience));
        // The expected request is 8 bytes long, its number and one int, so the quotient is 1;
        // nothing sent gives 0.
        Assert.Equal(requests, wire.Sent().Length / 8);
    }

    [Theory]
    [InlineData(1, -1, 500, 500, 2)]                                         // silver
    [InlineData(67, -1, 500, 1, 500)]                                        // gold
    [InlineData(100, -1, 500, 500, 500)]                                     // both
    [InlineData(100, 0, 500, 1, 500)]
    [InlineData(112, -1, 500, 1, 2)]                                         // neither
    [InlineData(107, -1, 500, 500, 2)]                                       // reasons that mean a slot, without one
    [InlineData(109, -1, 0, 0, 2)]
    [InlineData(35, -1, 0, 0, 2)]
    public void Money_comes_as_a_total(int reason, int slot, int sum, int silver, int gold)
    {
        (Own.mInventorySilverMoney, Own.mGoldMoney) = (1, 2);
        // The sum travels in the count of an item with index 0. It replaces the purse: from 1
        // silver, reason 1 with 500 gives 500 and not 501, while the 2 gold stay.
        wire.Receive(new InventoryMessage { Change = reason, InventorySlot = slot, Item = Item(0, sum) });
        Assert.Equal((silver, gold), (Own.mInventorySilverMoney, Own.mGoldMoney));
        // Reason 35 is a loss only when it names a slot. Here it comes with -1 and must leave no
        // entry.
        Assert.Empty(Network.LoseItemFactors);
    }

    [Fact]
    public void What_was_lost_is_remembered_as_it_was()
    {
        var sword = Item(Sword, 1);
        sword.mSocketInfo[0] = 9;
        Own.mInventoryInfo[3].Assign(sword);
        Own.mWeaponInfo.Assign(sword);
        wire.Receive(new InventoryMessage { Change = 35, InventorySlot = 3, Item = Item(0, 0) });
        wire.Receive(new EquipMessage { Change = 10, EquipSlot = 12, Item = Item(0, 0) });
        wire.Receive(new EquipMessage { Change = 10, EquipSlot = 2, Item = Item(0, 0) });        // which was empty
        // The two swords keep their socket value 9, so they were recorded before the empty item
        // overwrote them. Equip slot 12 is the one that clears mWeaponInfo, and the empty slot 2
        // adds no third entry.
        Assert.Equal([(Sword, 9), (Sword, 9)], Network.LoseItemFactors.Select(static item => (item.mIndex, item.mSocketInfo[0])));
        Assert.Equal((0, 0), (Own.mInventoryInfo[3].mIndex, Own.mWeaponInfo.mIndex));
    }

    /// <summary>
    /// The message carries the new total of the stack, and listeners hear the difference: from 10
    /// to 15 they are told 5.
    /// </summary>
    [Theory]
    [InlineData(48, BCMsgID.SERVER_R_GET_GACHA_ITEM)]                        // out of a box
    [InlineData(107, BCMsgID.SERVER_R_OBTAIN_ANIMAL_EXTRA)]
    public void What_comes_to_a_stack_is_told_without_the_rest(int reason, int news)
    {
        var told = 0;
        // Kept in a variable because the messenger is static and the same delegate must be taken
        // off again, or later tests would still call it.
        PCallback<ITEM_FACTOR> tell = item => told = item.mDuplication;
        BroadCastMessenger<ITEM_FACTOR>.AddListener(news, tell);
        Own.mInventoryInfo[0].Assign(Item(Potion, 10));
        wire.Receive(new InventoryMessage { Change = reason, InventorySlot = 0, Item = Item(Potion, 15) });
        BroadCastMessenger<ITEM_FACTOR>.RemoveListener(news, tell);
        Assert.Equal((5, 15), (told, Own.mInventoryInfo[0].mDuplication));
    }

    /// <summary>
    /// The count goes into mDuplication, which the money messages use for their sum. Index 0 with
    /// count 0 is the empty item that clears a slot.
    /// </summary>
    static ITEM_FACTOR Item(int index, int count)
    {
        var item = TestGame.New<ITEM_FACTOR>();
        (item.mIndex, item.mDuplication) = (index, count);
        return item;
    }
}

/*
 * Calls and dismisses an animal on a bare Person, without server or client, and checks the action
 * he is left in and the one that newcomers are shown. Both must change together and return
 * together.
 */
using static Vantor.Game.ActionKind;
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

public sealed class RiderTests
{
    sealed class Somebody : Person
    {
        G_AVATAR_INFO info;

        public override ref G_AVATAR_INFO Info => ref info;
    }

    /// <summary>Young animals walk beside their masters, and game masters have none.</summary>
    [Theory]
    [InlineData(2612, 0, 103, 102)]
    [InlineData(2602, 0, 2, 1)]
    [InlineData(2612, 1, 2, 1)]
    public void Who_comes_later_sees_somebody_sit_only_as_long_as_he_rides(int animal, int masterState, int seen, int arrives)
    {
        var person = new Somebody { Life = 1 };
        (person.Action.mIndex, person.Look.mGMState, person.Look.mEquipInfo[EquipSlot.Animal].mIndex) = (ActionKind.Stands, masterState, animal);
        person.CallAnimal(1);
        Assert.Equal((seen, arrives), (person.Action.mIndex, person.Appears));
        person.CallAnimal(0);
        Assert.Equal((ActionKind.Stands, 1), (person.Action.mIndex, person.Appears));
    }
}

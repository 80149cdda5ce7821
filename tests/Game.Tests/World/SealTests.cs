/*
 * Breaks a seal twice in one game: the first time the work is interrupted and must cost nothing,
 * the second time it runs to its end and calls a demon. The server's zone tells whether he has
 * come, the client's inventory whether the seal is spent, and the client's list of enemies how he
 * appears there.
 */
using static Vantor.Game.ActionKind;
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>Who breaks a seal waits for what comes, and has it for himself.</summary>
public sealed class SealTests
{
    [Fact]
    public void A_demon_comes_after_half_a_minute_for_the_one_who_called_it()
    {
        const int seal = 1801;
        using var game = TestGame.InTown(says: $"//level 30; //item {seal}");
        var own = game.Server.Player;
        own.GoTo(new(0, own.Self.Place.Y, 0));                                   // into the middle of the square
        game.StepUntil(() => own.Zone.Ground is not null && TestGame.Player.ActionInfo.mIndex == ActionKind.Stands);
        int Seals() => UtilitySetting.Get_inventoryItemTotalAmount(seal);
        void Break() => S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(Array.FindIndex(UtilitySetting.CurrentAvatar.mInventoryInfo,
            static item => item.mIndex == seal), -1, -1);

        Break();
        game.StepUntil(static () => TestGame.Player.ActionInfo.mIndex == ActionKind.Works);
        game.Reads("Calling something wild");
        own.Self.Slide(31, away: own.Self, speed: 0);                            // somebody throws him down
        // These 1050 frames are more than a whole breaking needs, so the interrupted one is not
        // merely late.
        game.Step(35 * 30);
        Assert.Equal((1, false), (Seals(), own.Zone.Objects.OfType<Demon>().Any()));

        Break();
        // After 750 frames the seal is still there; it is spent only once the work is done.
        game.Step(25 * 30);
        Assert.Equal(1, Seals());
        game.StepUntil(() => own.Zone.Objects.OfType<Demon>().Any());
        Assert.Equal(2, own.Self.Action.mIndex);
        game.StepUntil(() => Seals() == 0);
        EnemyActor? demon = null;
        game.StepUntil(() => (demon = Array.Find(InGameManager.Instance!.Enemys,
            static one => one is { mValidState: true, MonsterInfo.mItemSummonType: 1 })) is not null);
        game.Reads("Baram’s ");
        Assert.True(UtilitySetting.CheckAttackTypeInSummonMonster(demon!.MonsterInfo));
    }
}

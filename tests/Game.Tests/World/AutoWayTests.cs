namespace Vantor.Game.Tests;

/// <summary>A character goes somewhere by itself.</summary>
public sealed class AutoWayTests : IDisposable
{
    const int ToPerson = 1, ToPlace = 2;

    readonly TestGame game = TestGame.InTown();

    public void Dispose() => game.Dispose();

    static S01_GLOBAL_OBJECT Global => S01_GLOBAL_OBJECT.Instance;

    static NPCActor? Person(int number) => InGameManager.Instance?.Npcs.FirstOrDefault(person => person is { mValidState: true } && person.NpcInfo.mIndex == number);

    [Fact]
    public void It_changes_the_zone_and_walks_up_to_somebody_there()
    {
        const int lanternfall = 2, someone = 206;
        Global.SET_AUTO_MOVE_INFO(true, ToPerson, lanternfall, someone, 0, 0, 0);
        game.StepUntil(static () => Global.mZONE_NUMBER == lanternfall && !Global.mAUTO_MOVE_STATE);
        Assert.InRange(Vector3.Distance(Person(someone)!.GetCoord1(), TestGame.Player.GetCoord1()), 0, 1.5f);
        Assert.Equal(4, game.Server.LastRequest<ZoneMoveRequest>().Slot);
    }
}

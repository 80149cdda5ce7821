namespace Vantor.Game.Tests;

/// <summary>The gates between the lands.</summary>
public sealed class PortalTests : IDisposable
{
    const int North = 1, Fields = 4, NeededLevel = 20;                           // of the first town

    readonly TestGame game = TestGame.InTown();

    public void Dispose() => game.Dispose();

    static void StandIn(int portal)
    {
        var gate = InGameManager.Instance!.PORTAL!.First(row => row.mIndex == portal);
        new Vector3(gate.mPos_X, gate.mPos_Y, gate.mPos_Z).CopyTo(TestGame.Player.ActionInfo.mCoord_1);
    }

    [Fact]
    public void A_gate_shines_refuses_the_weak_and_carries_the_strong_to_the_next_land()
    {
        static string? light() => InGameManager.Instance!.Object.Children.FirstOrDefault(static child => child.Name.Contains("potal_fx"))?.Name;
        game.StepUntil(static () => light() is not null);
        StandIn(North);
        game.Reads(VynStringTable.Get(100615));                                  // too weak
        Assert.DoesNotContain(game.Server.Requests<ZoneMoveRequest>(), static request => request.Zone == Fields);

        UtilitySetting.CurrentAvatar.mLevel = TestGame.Player.AvatarInfo.mLevel = NeededLevel;
        game.Server.Player.SetLevel(NeededLevel);
        StandIn(North);
        game.StepUntil(static () => S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER == Fields && InGameManager.Instance?.Players[0] is { mValidState: true });
        game.Step(30);
        Assert.Equal(Fields, S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER);           // and he is not sent back at once
        Assert.Equal(2, game.Server.LastRequest<ZoneMoveRequest>().Slot);
    }
}

namespace Vantor.Game.Tests.World;

public class SiegeObjectManagerTests
{
    [Fact]
    public void Attackers_wait_behind_their_fence_until_the_storm_and_only_leaders_see_where_standards_go()
    {
        using var game = new TestGame();
        var siege = Resources.Load<SceneObject>("z005/Siege.prefab")!.Copy();
        var (fence, flags) = (siege.Find("Stakes")!, siege.Find("flagAreaObj")!);

        Assert.InRange(HeightAfter(state: null), -5, -4);
        Assert.InRange(HeightAfter(state: 6), -0.1f, 0.1f);
        Assert.InRange(HeightAfter(state: 6), -0.1f, 0.1f);
        Assert.InRange(HeightAfter(state: 7), -5, -4);

        S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER = 65;
        foreach (var (role, isShown) in new[] { (2, false), (1, true) })
        {
            UtilitySetting.CurrentAvatar.mGuildMemberRole = role;
            BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_SIEGE_CAPTURE_FINISH);
            Assert.Equal(isShown, flags.IsActive);
        }
        Assert.Empty(game.Complaints);

        float HeightAfter(int? state)
        {
            if (state is { } now) BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_SIEGE_WAR_STATE, now);
            game.Step(4 * FrameClock.FramesPerSecond);
            return fence.LocalPosition.Y;
        }
    }
}

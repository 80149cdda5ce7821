/*
 * Copies siege scenes from their prefabs, without entering a town, and checks what they show. The
 * first test keeps one scene through all its steps: HeightAfter broadcasts a state, if there is
 * one, lets four seconds pass and reads the fence's height, so each call starts where the last one
 * ended. The second looks at where a crowd stands after two seconds.
 */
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
        // The same state again must leave the fence at its height and not lift it further.
        Assert.InRange(HeightAfter(state: 6), -0.1f, 0.1f);
        Assert.InRange(HeightAfter(state: 7), -5, -4);

        S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER = 65;
        foreach (var (role, isShown) in new[] { (2, false), (1, true) })
        {
            // The role must be set before the broadcast, as the flags are judged when the message
            // comes.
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

    [Fact]
    public void The_crowd_of_a_storm_leaves_the_way_to_the_gate_to_those_who_fight()
    {
        using var game = new TestGame();
        var storm = Resources.Load<SceneObject>("z005/Storm 3 1.prefab")!.Copy();
        game.Step(2 * FrameClock.FramesPerSecond);                           // riders are on their way
        var crowd = storm.GetAllBelow<ClipPlayer>().ConvertAll(static one => one.Object.Position);
        Assert.InRange(crowd.Count, 100, 400);
        // Only places below 5 in height count, so figures higher up may stand above the way.
        Assert.DoesNotContain(crowd, static place => place is { X: > -13 and < 13, Y: < 5, Z: > -175 and < -95 });
    }
}

namespace Vantor.Game.Tests;

public sealed class LeapTests
{
    /// <summary>A zone whose halls have steep walls full of ledges.</summary>
    const int PineRootHalls = 26;

    [Fact]
    public void A_leap_ends_where_one_can_run_on()
    {
        using var game = TestGame.InTown(says: "//level 113");
        game.Travel(PineRootHalls);
        var (own, ground, places) = (TestGame.Player, S04_UTILITY_OBJECT.Instance, S01_GLOBAL_OBJECT.Instance.mWAY_POINT_INFO);
        for (var point = 0; point < 30; point += 6)
            for (var way = 0; way < 360; way += 60)
            {
                var start = new Vector3(places[point, 0], places[point, 1], places[point, 2]);
                start.CopyTo(own.ActionInfo.mCoord_1);
                ground.Ground(own.ActionInfo.mCoord_1);
                own.mAUTO_HUNT_POST_COORD = own.GetCoord1();
                (own.ActionInfo.mFront, own.ActionInfo.mSpeed) = (way, 13);
                own.CHANGE_ACTION(ActionKind.LongJumpStarts, false, false, false, false, 0);
                for (var frame = 0; frame < 300 && own.IsLJumping(); frame++) own.Logic(1 / 30f);
                Assert.True(!own.IsLJumping() && Enumerable.Range(0, 16).Any(CanRun), $"from {start} at {way} degrees to {own.GetCoord1()}");
            }

        bool CanRun(int way)
        {
            const float step = 5 / 30f;
            ground.SET_MOVEMENT_VARIABLES(own.GetCoord1(), own.GetCoord1() + Geometry.Way(way * 22.5f) * step);
            return ground.mIS_MOVABLE;
        }
    }
}

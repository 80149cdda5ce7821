/*
 * Checks on the client's own player that leaps and short jumps end where they should. The first
 * test sets him on many places of a zone and runs his logic by hand, without stepping the game;
 * the second plays with keys and the jump button.
 */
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
        // Five way points (0, 6, 12, 18 and 24) with six directions each make 30 leaps.
        for (var point = 0; point < 30; point += 6)
            for (var way = 0; way < 360; way += 60)
            {
                var start = new Vector3(places[point, 0], places[point, 1], places[point, 2]);
                start.CopyTo(own.ActionInfo.mCoord_1);
                // He is put onto the ground before his place is read again, so that the leap
                // begins at the height where he really stands.
                ground.Ground(own.ActionInfo.mCoord_1);
                own.mAUTO_HUNT_POST_COORD = own.GetCoord1();
                (own.ActionInfo.mFront, own.ActionInfo.mSpeed) = (way, 13);
                own.CHANGE_ACTION(ActionKind.LongJumpStarts, false, false, false, false, 0);
                // A leap gets 300 frames of a thirtieth of a second, 10 s in all; one that still
                // lasts then fails below instead of hanging the test.
                for (var frame = 0; frame < 300 && own.IsLJumping(); frame++) own.Logic(1 / 30f);
                // One free direction out of 16, each 22.5 degrees from the next, is enough.
                Assert.True(!own.IsLJumping() && Enumerable.Range(0, 16).Any(CanRun), $"from {start} at {way} degrees to {own.GetCoord1()}");
            }

        bool CanRun(int way)
        {
            // The way covered in one frame at 5 m a second, about 0.17 m.
            const float step = 5 / 30f;
            ground.SET_MOVEMENT_VARIABLES(own.GetCoord1(), own.GetCoord1() + Geometry.Way(way * 22.5f) * step);
            return ground.mIS_MOVABLE;
        }
    }

    [Fact]
    public void Whoever_runs_against_something_low_still_jumps_onto_it()
    {
        using var game = TestGame.InTown(tribe: 3);
        var own = TestGame.Player;
        game.Server.Player.GoTo(new(-7, own.GetCoord1().Y, 102));                // before the casting bed
        game.Step(10);
        InGameManager.Instance!.MainCamObj!._angle.X = 0;
        Input.SetKey(Key.W, true);
        game.Step(30);
        // Half a metre would not do as a jump: he has run against the edge for 30 frames, and only
        // the gain from here on is measured.
        var before = own.GetCoord1();
        game.PressHud("ShortJump");
        game.StepUntil(() => own.ActionInfo.mIndex == ActionKind.ShortJumpLands);
        Assert.Equal(0.9f, own.GetCoord1().Y - before.Y, 0.1f);
        Assert.InRange(own.GetCoord1().Z - before.Z, 2, 5);
    }
}

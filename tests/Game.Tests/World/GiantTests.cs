/*
 * Checks that the camera keeps a huge lord and the player in the picture during a fight, and that
 * it neither loses the player nor jerks when he is thrown against a wall. Both tests travel to the
 * same hall, put a boss on the server and measure frame by frame through the client's world
 * camera. Heights and sides are viewport fractions, so the bounds hold for any size of picture.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.World;

public sealed class GiantTests
{
    const int HallOfWhispers = 71;

    static InGameManager World => InGameManager.Instance!;

    /// <summary>Where something is seen: from 0 at the picture's lower end to 1 at its upper one.</summary>
    static float HeightInPicture(Vector3 place)
    {
        // The height alone would mislead, since a point behind the eye or off to the side also
        // gets one; hence both are ruled out first.
        var seen = World.WorldCam!.ToViewport(place);
        Assert.True(seen.Z > 0 && seen.X is > 0 and < 1, $"{place} is beside the picture or behind the eye: {seen}");
        return seen.Y;
    }

    [Theory]
    [InlineData(MonsterNumber.LordOfWhispers, 0)]
    [InlineData(MonsterNumber.LakeSerpent, 80)]                              // the player looks past him
    [InlineData(MonsterNumber.LakeSerpent, -80)]
    public void Who_fights_a_lord_sees_him_from_head_to_foot_and_himself_and_then_all_is_as_he_had_set_it(int lord, float aside)
    {
        using var game = TestGame.InTown(says: "//level 160");
        game.Travel(HallOfWhispers);
        var (view, self) = (World.MainCamObj!, game.Server.Player.Self);
        game.Step(60);
        // What the player had set and what the camera made of it are kept apart: the former must
        // hold even during the fight, the latter only has to come back afterwards.
        var (set, rise, away) = ((view.distance, view._angle.Y), World.WorldCam!.Rise, Away());

        Summons.Boss(game.Server.Player, lord);
        EnemyActor? giant = null;
        game.StepUntil(() => (giant = Array.Find(World.Enemys, one => one is { mValidState: true } && one.MonsterInfo.mIndex == lord
            && Vector3.Distance(one.GetCoord1(), TestGame.Player.GetCoord1()) < 5)) is not null);
        World.SetMenuTarget();
        view._angle.X += aside;
        game.Step(60);
        // Only frames in which the giant has action 2 are counted, so the loop runs until 30 of
        // them have been looked at, however many others lie between.
        for (var looks = 0; looks < 30;)
        {
            game.Step();
            // Life is filled up in each frame, before any frame is skipped, so that the player
            // outlasts the fight.
            self.Life = self.Look.mLifeInfo[0];
            if (giant!.ActionInfo.mIndex != 2) continue;                     // his leaps lead him above any picture
            looks++;
            Assert.InRange(HeightInPicture(giant.Object.Find("Head")!.Position), 0.3f, 0.92f);
            Assert.InRange(HeightInPicture(TestGame.Player.Object.Position), 0.02f, 0.6f);
            Assert.InRange(World.WorldCam!.ToViewport(TestGame.Player.Object.Position).X, 0.38f, 0.62f);          // farther to the right are buttons
        }
        Assert.Equal(set, (view.distance, view._angle.Y));

        // The bosses are copied to an array first, because the zone's objects change while the
        // loop removes them.
        foreach (var boss in self.Zone!.Objects.OfType<Boss>().ToArray()) self.Zone.Remove(boss);
        game.Step(300);
        Assert.Equal(set, (view.distance, view._angle.Y));
        Assert.Equal(rise, World.WorldCam.Rise, 0.01f);
        Assert.Equal(away, Away(), 0.05f);

        float Away() => Vector3.Distance(World.WorldCam!.Object.Position, TestGame.Player.Object.Position);
    }

    [Fact]
    public void Whoever_a_lord_throws_to_a_wall_sees_himself_lie_there()
    {
        const float flight = 4, quickest = 4;                                // metres; degrees by which the view may rise or sink in a frame
        using var game = TestGame.InTown(says: "//level 160");
        game.Travel(HallOfWhispers);
        var (view, self) = (World.MainCamObj!, game.Server.Player.Self);
        var ground = self.Zone!.Ground!;
        var middle = ground.Below(default, reach: 20)!.Value;
        // He walks up to 60 m towards negative x from the middle of the hall and is then set 4 m
        // back, which leaves him room to fly.
        game.Server.Player.GoTo(ground.Walk(middle, middle - Vector3.UnitX * 60) + Vector3.UnitX * flight);
        game.Step(10);
        view._angle.X = 90;                                                  // the wall is behind him
        // The lord stands 6 m away on the side of positive x, so the player is between him and the
        // wall.
        var lord = new Boss(MonsterNumber.LordOfWhispers, self.Place + Vector3.UnitX * 6, ground, 1) { IsSummoned = true };
        self.Zone.Add(lord);
        game.Step(90);

        var pitch = Pitch();
        for (var frame = 0; frame < 120; frame++)
        {
            // He is thrown twice, at frames 0 and 60, the second time from wherever the first
            // throw left him.
            if (frame % 60 == 0) self.BeThrown(lord);
            game.Step();
            self.Life = self.Look.mLifeInfo[0];
            Assert.InRange(HeightInPicture(TestGame.Player.Object.Position), -0.1f, 0.5f);            // in flight his feet may just leave it
            // The pitch is compared with that of the frame before, so the view may turn by more
            // than 4 degrees in all, but not at once.
            Assert.InRange(Pitch() - pitch, -quickest, quickest);
            pitch = Pitch();
        }

        static float Pitch() => Geometry.Pitch(World.WorldCam!.Direction.Rotate(Vector3.UnitZ));
    }
}

/*
 * Checks how far a head turns against the chest when Gaze lets it follow somebody. GiveNeck builds
 * the chain of bones that the gaze works on, and Turn measures the angle between its ends. The
 * target is named anew before each step of the host, through LookAt or LookAround.
 */
namespace Vantor.Game.Tests;

public class GazeTests
{
    /// <summary>Degrees by which the head is turned against the chest.</summary>
    static float Turn(SceneObject body) => Geometry.Aside(body.Find("Chest")!.Forward, body.Find("Head")!.Forward);

    /// <summary>
    /// Each bone becomes the parent of the next, so that turning the neck carries the head along.
    /// </summary>
    static void GiveNeck(SceneObject body)
    {
        foreach (var bone in (ReadOnlySpan<string>)["Chest", "Neck", "Head"])
        {
            var next = new SceneObject(bone) { Position = body.Position + Vector3.UnitY * 0.5f };
            next.SetParent(body);
            body = next;
        }
    }

    [Fact]
    public void A_head_follows_who_walks_around_but_never_turns_backwards_even_under_blows()
    {
        using var host = new TestHost();
        var body = new SceneObject("Body");
        GiveNeck(body);
        var (motions, recoil, gaze) = (body.Add<ClipPlayer>(), body.Add<Recoil>(), body.Add<Gaze>());         // no clip poses the body anew
        gaze.Take(body);
        // The target circles twice, one degree a frame. Blows fall in the first round only; in the
        // second the head must be within 12 degrees of the target while that is in front.
        for (var frame = 0; frame < 720; frame++)
        {
            if (frame % 40 == 0 && frame < 360) recoil.Take(motions, skin: null, Vector3.UnitX, force: 1);
            gaze.LookAt(Geometry.Way(frame) * 3 + Vector3.UnitY * 1.6f);
            host.Step();
            Assert.InRange(Turn(body), -95, 95);
            if (frame % 360 is > 10 and < 50 && frame > 360) Assert.Equal(frame % 360, Geometry.Yaw(body.Find("Head")!.Forward), 12f);
        }
    }

    [Fact]
    public void Who_is_dead_looks_at_nobody()
    {
        const int dying = 7;
        using var game = new TestMonsters();
        var robber = game.Show(TestMonsters.Robber, action: 2, at: TestMonsters.At(-3, -3));
        var body = robber.Object.GetBelow<ClipPlayer>()!.Object;
        GiveNeck(body);
        Live(40);
        // The player stands at 45 degrees from the robber's front.
        Assert.InRange(Turn(body), 20, 60);

        robber.MonsterInfo.mLifeInfo[1] = 0;
        TestMonsters.Tell(robber, dying);
        Live(60);
        Assert.Equal(0, Turn(body), 1f);

        void Live(int frames)
        {
            game.Player.Place();
            robber.Place();
            for (; frames > 0; frames--)
            {
                robber.LookAround();
                game.Wire.Step();
            }
        }
    }
}

/*
 * Feeds blows, halts and throws to a Recoil on a chain of body, trunk and head, and measures where
 * the trunk goes and how far the head tilts. Each test calls Take, Halt or Throw and then
 * host.Step(), which runs the frame whose result is read. The throwing tests also place box
 * colliders as ground or wall.
 */
namespace Vantor.Game.Tests;

public sealed class RecoilTests : IDisposable
{
    readonly TestHost host = new();
    readonly SceneObject body = new("Body"), trunk = new("Trunk"), head = new("Head");
    readonly ClipPlayer motions;
    readonly Recoil recoil;

    public RecoilTests()
    {
        trunk.SetParent(body);
        head.SetParent(trunk);
        (motions, recoil) = (body.Add<ClipPlayer>(), body.Add<Recoil>());
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Whoever_is_brought_elsewhere_in_the_middle_of_a_blow_is_there_at_once()
    {
        body.Position = new(3, 0, 4);
        recoil.Take(motions, skin: null, Vector3.UnitX, force: 1);
        recoil.Halt(motions, seconds: 0.1f);
        host.Step();
        body.Position = new(200, 0, 0);
        host.Step();
        // A trunk still held at the old place would be about 197 units away.
        Assert.InRange(Vector3.Distance(trunk.Position, body.Position), 0, 1);
    }

    [Fact]
    public void A_body_that_a_crowd_strikes_bends_like_under_one_heavy_blow()
    {
        var (farthest, widest) = (0f, 0f);
        for (var frame = 0; frame < 60; frame++)
        {
            // Ten blows in each of the first 15 frames make 150; the other 45 frames let the trunk
            // come back to exactly zero.
            for (var blow = 0; blow < 10 && frame < 15; blow++) recoil.Take(motions, skin: null, Vector3.UnitX, force: 1.7f);
            host.Step();
            farthest = MathF.Max(farthest, trunk.Position.Length());
            // The angle between the head's up axis and the world's, in degrees. Rounding can lift
            // the dot product above 1, where Acos would give NaN, hence the clamp.
            widest = MathF.Max(widest,
                MathF.Acos(Math.Clamp(Vector3.Dot(head.Rotation.Rotate(Vector3.UnitY), Vector3.UnitY), -1, 1)) * 180 / MathF.PI);
        }
        Assert.InRange(farthest, 0.3f, 1.5f);
        Assert.InRange(widest, 5, 70);
        Assert.Equal(Vector3.Zero, trunk.Position);
    }

    [Fact]
    public void Whoever_is_struck_without_a_pause_comes_up_again_between_the_blows()
    {
        var bent = new List<float>();
        for (var frame = 0; frame < 90; frame++)
        {
            if (frame % 3 == 0) recoil.Take(motions, skin: null, Vector3.UnitX, force: 1);
            host.Step();
            bent.Add(1 - head.Rotation.Rotate(Vector3.UnitY).Y);
        }
        // The bend is 0 when upright and grows with the tilt. After 30 frames of lead-in, its
        // smallest value may be at most a quarter of its largest.
        Assert.InRange(bent[30..].Min(), 0, bent[30..].Max() / 4);
    }

    /// <summary>From a bridge only the dead fall: the others have to be back at once.</summary>
    [Theory]
    [InlineData(1.5f, false, true)]
    [InlineData(8, false, false)]
    [InlineData(8, true, true)]
    public void Whoever_is_thrown_beyond_an_edge_comes_down_on_the_ground_below(float lower, bool isDead, bool falls)
    {
        // The box is 2 high, so its top lies at -lower: for 1.5 the centre is at -2.5, the top at
        // -1.5, and the trunk comes to rest at -1.3.
        new SceneObject("Ground") { Position = new(3, -lower - 1, 0), Layer = 16 }.Add<BoxCollider>().Size = new(4, 2, 4);
        trunk.Position = new(3, 0.2f, 0);
        for (var frame = 0; frame < 60; frame++)
        {
            recoil.Throw(motions, isDead);
            host.Step();
        }
        Assert.Equal(falls ? 0.2f - lower : 0.2f, trunk.Position.Y, 0.02f);
        // The trunk was put at x = 3, so whoever does not fall must have been drawn back towards
        // the body.
        Assert.Equal(falls, trunk.Position.X > 2.5f);
    }

    [Fact]
    public void Whoever_is_thrown_against_a_wall_lies_before_it_and_not_on_top()
    {
        const float wall = 2, thrown = 4;
        new SceneObject("Ground") { Position = new(0, -1, 0), Layer = 16 }.Add<BoxCollider>().Size = new(20, 2, 4);
        // The near face is at x = 2 and the top at y = 3. The motion leads to x = 4, the middle of
        // the wall, and crosses the face in frame 8.
        new SceneObject("Wall") { Position = new(wall + 2, 1.5f, 0), Layer = 16 }.Add<BoxCollider>().Size = new(4, 3, 4);
        for (var frame = 0; frame < 60; frame++)
        {
            trunk.Position = new(thrown * Math.Min(frame / 15f, 1), 0.2f, 0);            // as a motion does
            recoil.Throw(motions);
            host.Step();
        }
        Assert.InRange(trunk.Position.X, 1, wall - 0.3f);
        Assert.Equal(0.2f, trunk.Position.Y, 0.02f);
    }
}

/*
 * Eight camera positions round a caller are tried in turn, and each must show the summoned
 * creature well. The main camera is set up first, then the effect is loaded and attached to the
 * caller, and the game runs until the creature has hung there for a while. Only then are the
 * head's place in the picture and its facing measured.
 */
namespace Vantor.Game.Tests;

public sealed class BestSideTests : IDisposable
{
    readonly TestGame game = new();

    public BestSideTests() => Assert.True(S05_PATCH_LOGIC.LoadData());

    public void Dispose() => game.Dispose();

    [Theory]                                        // where the camera is: degrees round the caller and above him, and metres away
    [InlineData(0, 8, 6)]
    [InlineData(45, 5, 5)]
    [InlineData(70, 15, 7)]
    [InlineData(95, -3, 3.5f)]
    [InlineData(-40, 0, 4)]
    [InlineData(-80, 20, 10)]
    [InlineData(-100, -6, 3)]
    [InlineData(120, 25, 5)]
    public void A_great_dragon_looms_whole_beside_its_caller_and_shows_its_profile(float round, float above, float away)
    {
        const int heavensGate = 88;
        const float looms = 0.75f;                  // seconds after it has come
        var caller = new SceneObject("Caller");
        var eye = new SceneObject("Eye") { LocalRotation = Geometry.Rotation(above, round, 0) };
        // Going back along its own forward axis keeps the eye looking at a point 1.2 m above the
        // caller's origin, whatever the angles.
        eye.Position = new Vector3(0, 1.2f, 0) - eye.Forward * away;
        var camera = eye.Add<Camera>();
        camera.IsMain = true;

        var art = AssetLoad.CreateCharacterEffectLoad(1, 1, heavensGate, false)!;
        VynGlue.AttachChild(art, caller);
        var body = art.GetBelow<SwimAlong>()!;
        game.Step((int)((body.Delay + looms) * 30));
        var head = body.Object.Find("Head")!;

        // Points in the head's own space, before, above and below it, so that the whole head has
        // to be in the picture and not just its centre.
        foreach (var point in new Vector3[] { new(0, 0, 1.9f), new(0, 1, -0.5f), new(0, -0.8f, 1.2f) })
        {
            var seen = camera.ToViewport(head.ToWorld(point));
            Assert.InRange(seen.X, 0, 1);
            Assert.InRange(seen.Y, 0, 1);
        }
        // A cosine: 0.85 is about 32 degrees off the camera and -0.4 about 114, so the head
        // neither stares into the lens nor turns its back.
        Assert.InRange(Vector3.Dot(head.Forward, (eye.Position - head.Position).Normalized()), -0.4f, 0.85f);
        Assert.True(Vector3.Dot(head.Forward, caller.Position + caller.Forward * 2 - head.Position) > 0);
    }
}

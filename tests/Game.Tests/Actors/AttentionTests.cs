/*
 * Watches the head of one townsman for 300 frames and measures its angle to the player. It must
 * come close to facing him and also turn well away.
 */
namespace Vantor.Game.Tests;

public class AttentionTests
{
    [Fact]
    public void An_elder_looks_at_who_stands_beside_him_and_again_at_the_town()
    {
        const int elder = 101;
        using var game = TestGame.InTown(says: "//go 5 29");
        NPCActor? person = null;
        game.StepUntil(() => (person = Array.Find(InGameManager.Instance!.Npcs,
            static one => one is { mValidState: true, NpcInfo.mIndex: elder })) is not null);
        game.Step(60);
        person!.Object.GetBelow<ClipPlayer>()!.PosesOnlyWhenSeen = false;
        var head = person.Object.Find("Head")!;
        // Both start at the wrong end of the range, so the first angle replaces them.
        var (least, most) = (180f, 0f);
        for (var i = 0; i < 300; i++)
        {
            game.Step();
            var aside = MathF.Abs(Geometry.Aside(head.Forward, TestGame.Player.GetCoord1() - head.Position));
            (least, most) = (Math.Min(least, aside), Math.Max(most, aside));
        }
        Assert.InRange(least, 0, 12);
        Assert.InRange(most, 40, 180);
    }
}

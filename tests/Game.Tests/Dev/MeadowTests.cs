/*
 * Loads the meadow and follows its walkers for forty seconds of game time. Once a second each must
 * have ground at its feet and keep its distance from the others.
 */
namespace Vantor.Game.Tests.Dev;

public class MeadowTests
{
    [Fact]
    public void The_people_of_the_meadow_keep_to_dry_ground_and_out_of_each_other()
    {
        using var game = new TestGame();
        Scenes.Load("MEADOW");
        game.Step(2);
        var people = Scenes.Current.Roots.SelectMany(static root => root.GetAllBelow<MeadowWalker>()).ToList();
        Assert.InRange(people.Count, 40, 60);

        for (var second = 0; second < 40; second++)
        {
            game.Step(FrameClock.FramesPerSecond);
            foreach (var person in people)
            {
                Assert.True(MeadowWalker.FindGround(person.Position, out var ground), $"{person} stands in water or on nothing");
                // Only someone who leaps may be higher than a tenth above the ground.
                Assert.InRange(person.Position.Y - ground.Y, -0.1f, person.IsLeaping ? 3 : 0.1f);
            }
            // Skipping i + 1 compares each pair once and nobody with themselves, whose distance of
            // 0 would fail.
            foreach (var (i, person) in people.Index())
                foreach (var other in people.Skip(i + 1)) Assert.InRange(Vector3.Distance(person.Position, other.Position), 0.5f, 200);
        }
        Assert.Empty(game.Complaints);
    }
}

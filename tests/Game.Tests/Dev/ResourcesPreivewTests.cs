/*
 * Presses the preview's buttons in and out of order and judges the result by two signs: the "ANI :
 * " entries of the overlay and the number of clip players below the preview. A person has to be
 * chosen first, then a weapon, and only then does the list of motions open.
 */
namespace Vantor.Game.Tests.Dev;

public sealed class ResourcesPreivewTests : IDisposable
{
    readonly TestGame game = new();

    public ResourcesPreivewTests()
    {
        Assert.True(S05_PATCH_LOGIC.LoadData());
        Scenes.Load("RESOURCES");
        game.Step(2);
    }

    public void Dispose() => game.Dispose();

    static bool ShowsMotions => Overlay.Items.Any(static item => item.Text?.Text.StartsWith("ANI : ", StringComparison.Ordinal) == true);

    static int Parts => Scenes.Find<ResourcesPreivew>()!.Object.GetAllBelow<ClipPlayer>().Count;

    [Fact]
    public void A_person_comes_before_the_weapon_and_the_weapon_before_the_motions()
    {
        game.PressOverlay(" 검 ");
        game.PressOverlay(" ANI ");
        game.Step();
        Assert.Equal(0, Parts);

        game.PressOverlay(" 사파여 ");
        game.PressOverlay(" ANI ");
        game.Step();
        Assert.Equal(5, Parts);
        Assert.False(ShowsMotions);

        // Three weapons in a row still leave six parts, the person's five and one weapon, so each
        // choice replaces the one before.
        foreach (var weapon in new[] { " 검 ", " 도 ", " 투옥 " }) game.PressOverlay(weapon);
        game.Step();
        Assert.Equal(6, Parts);
        game.PressOverlay(" ANI ");
        game.Step();
        Assert.True(ShowsMotions);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void Each_motion_ends_with_its_effect_and_the_list_returns()
    {
        game.PressOverlay(" 마교남 ");
        game.PressOverlay(" 도 ");
        game.PressOverlay(" ANI ");
        var preview = Scenes.Find<ResourcesPreivew>()!;
        var person = preview.Object.Children[^1];
        // The key is not always the motion's number less one: motion 109 has key 101. A running
        // effect is one more child of the person, 7 instead of 6, and must be gone when the list
        // returns.
        foreach (var (motion, key, hasEffect) in new[] { (2, 1, false), (16, 15, true), (73, 72, true), (109, 101, true), (112, 104, false) })
        {
            preview.playAnimation($"A_{motion:D3}", key);
            game.Step();
            Assert.False(ShowsMotions);
            Assert.Equal(hasEffect ? 7 : 6, person.Children.Count);

            game.StepUntil(() => ShowsMotions);
            Assert.Equal(6, person.Children.Count);
        }

        preview.playAnimation("A_016", 15);
        game.PressOverlay(" 검 ");                       // the weapon's change stops it
        game.PressOverlay(" ANI ");
        game.Step();
        Assert.True(ShowsMotions);
        Assert.Empty(game.Complaints);
    }
}

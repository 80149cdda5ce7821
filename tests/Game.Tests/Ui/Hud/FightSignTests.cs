/*
 * The signs of a fight are laid out by the running game, and their rectangles are then compared
 * with each other or with the buttons. Each test starts its own town, brings up the signs through
 * the world or a chat command, and steps the game so that they find their places. Only active
 * signs are compared, so the tests also make sure that enough of them are there.
 */
namespace Vantor.Game.Tests.Ui.Hud;

/// <summary>What hangs in the air over a fight can be read.</summary>
public sealed class FightSignTests
{
    [Fact]
    public void Numbers_of_one_moment_do_not_lie_on_each_other()
    {
        using var game = TestGame.InTown();
        var world = InGameManager.Instance!;
        for (var blow = 0; blow < 8; blow++)
        {
            // The kinds are mixed: blows 3 and 7 have type 0, and blows 0, 3 and 6 are critical.
            world.SetBattleHudsObject(1234 * (blow + 1), TestGame.Player.Object, type: blow % 4 == 3 ? 0 : 1, isCritical: blow % 3 == 0 ? 1 : 0);
            game.Step();
        }
        var numbers = world.BattleHitHuds.Concat(world.BattleDmgHuds).Where(static number => number is { isActive: true })
            .Select(static number => number!.Area).ToList();
        // A number that had vanished could overlap nothing, so all eight must still be there.
        Assert.Equal(8, numbers.Count);
        // Areas hold their lower edges in X and Y and their upper ones in Z and W. Two overlap
        // when they cross on both axes; touching edges do not count.
        Assert.DoesNotContain(numbers,
            one => numbers.Exists(other => one != other && one.X < other.Z && other.X < one.Z && one.Y < other.W && other.Y < one.W));
    }

    [Fact]
    public void What_a_fight_has_taught_lies_on_no_button()
    {
        using var game = TestGame.InTown();
        InGameManager.Instance!.SetBattleExpHudObject(5575);
        var text = Assert.Single(InGameManager.Instance.BattleExpHuds, static text => text is { isActive: true })!;
        game.Step();
        foreach (var button in UIInGame.Instance!.UIUseItem!.Object.GetAllBelow<BoxCollider>(includeHidden: false))
        {
            // The button's centre is brought into the space of the text's parent, where the text's
            // area is measured.
            var place = text.Object.Parent!.ToLocal(button.Object.Position);
            Assert.False(text.Area.X < place.X + button.Size.X / 2 && place.X - button.Size.X / 2 < text.Area.Z
                && text.Area.Y < place.Y + button.Size.Y / 2 && place.Y - button.Size.Y / 2 < text.Area.W, $"{button.Object.Name} lies under it");
        }
    }

    [Fact]
    public void Of_a_crowd_only_those_names_are_shown_that_can_be_read()
    {
        using var game = TestGame.InTown(says: "//parade 30");
        game.Step(60);
        var plates = UIController.Instance!.MonsterUIInfo!.GetAllBelow<MonsterUIInfo>(includeHidden: false);
        var shown = plates.Where(static plate => plate.Panel!.Alpha == 1).Select(static plate => plate.NameLabel!).ToList();
        // At least five names must be shown and at least five hidden, or the comparison below
        // would prove little.
        Assert.InRange(shown.Count, 5, plates.Count - 5);
        foreach (var name in shown) Assert.DoesNotContain(shown, other => other != name && Overlap(other, name));

        static bool Overlap(Label one, Label other)
        {
            // Dividing by the scale gives the distance in the labels' own units. One unit of
            // overlap is forgiven: widths of 100 and 80 collide below 89.
            var way = (one.Object.Position - other.Object.Position) / one.Object.Scale.X;
            return MathF.Abs(way.X) < (one.Width + other.Width) / 2 - 1 && MathF.Abs(way.Y) < (one.Height + other.Height) / 2 - 1;
        }
    }
}

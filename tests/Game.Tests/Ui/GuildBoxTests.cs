/*
 * Opens guild boxes from the bag window and checks the panel of finds and the details beside it.
 * Two raid boxes are used up one after the other, then one event box shows the effect that the
 * raid boxes must not show.
 */
namespace Vantor.Game.Tests;

/// <summary>What was in a guild's box is seen at once.</summary>
public sealed class GuildBoxTests : WindowTest
{
    const int Others = 3, RaidBox = 2032, EventBox = 2056;

    static UIGuildGacha Finds => Scenes.Find<UIGuildGacha>()!;

    [Fact]
    public void The_last_box_of_its_slot_also_closes_what_was_told_about_it()
    {
        OpenWindow($"{RaidBox}x2 {EventBox}");
        OpenTab(Others);
        foreach (var isLast in new[] { false, true })
        {
            // In the second round the details still stand open from the first, so Use can be
            // pressed without touching the box again.
            if (!isLast) Touch(RaidBox);
            game.Press(Use);
            game.StepUntil(static () => Window.Check_ActiveSubPanel());
            Assert.Equal((3, false), (Finds.grid!.Object.Children.Count(static cell => cell.IsActive), Finds.EventEffect!.IsActive));
            game.Press("Done");
            game.Step(2);
            // With one box left the details stay, expected (false, true); after the last one they
            // close too, expected (false, false).
            Assert.Equal((false, !isLast), (Window.Check_ActiveSubPanel(), Details.Object.IsActiveInTree));
        }
        Touch(EventBox);
        game.Press(Use);
        game.StepUntil(static () => Window.Check_ActiveSubPanel());
        Assert.True(Finds.EventEffect!.IsActive);
        Assert.Empty(game.Complaints);
    }
}

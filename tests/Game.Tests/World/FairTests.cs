/*
 * A player is raised in level, led to the fair by the crier's dialogue, and then sent to two
 * portals there, of which only the one to his own town may change the zone.
 */
namespace Vantor.Game.Tests;

/// <summary>The fair under the moon: somebody in each town calls people there.</summary>
public sealed class FairTests
{
    [Fact]
    public void The_crier_leads_to_the_fair_and_ones_own_portal_leads_home()
    {
        const int home = 1, neighbours = 2, crier = 425, fair = 77, mayEnter = 12032;
        using var game = TestGame.InTown(says: "//level 130");
        game.Meet(crier);
        game.Reads(VynStringTable.Get(mayEnter));
        game.Press("OK");
        // Waits for the player as well as the zone number, since the number alone does not show
        // that he has arrived and can be moved.
        game.StepUntil(static () => S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER == fair
            && InGameManager.Instance?.Players[0] is { mValidState: true, ActionInfo.mIndex: 100 });

        game.Server.Player.GoTo(Array.Find(InGameManager.Instance!.PORTAL!, static portal => portal.mToZoneIndex == neighbours).Place);
        // Gives the wrong portal time to act, as a check right after GoTo would pass in any case.
        game.Step(60);
        Assert.Equal(fair, S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER);             // the neighbours' one lets nobody else through
        game.Server.Player.GoTo(Array.Find(InGameManager.Instance.PORTAL!, static portal => portal.mToZoneIndex == home).Place);
        game.StepUntil(static () => S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER == home);
    }
}

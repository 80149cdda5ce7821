/*
 * Checks in a running game that the toggle for going unseen does nothing until the server has
 * granted the chat word //master, and that from then on each toggle flips whether the player's own
 * model is drawn.
 */
namespace Vantor.Game.Tests.Server;

public sealed class GameMasterTests
{
    [Fact]
    public void A_game_master_goes_unseen_when_the_server_allows_it()
    {
        using var game = TestGame.InTown();
        InGameManager.Instance!.YJ_ToggleRidazEvVisible();
        game.Step(5);
        Assert.False(TestGame.Player.IsRidazEv);                                 // anybody could ask

        S02_NETWORK_OBJECT.Instance.T_CHAT(2, "//master", "");
        game.StepUntil(static () => InGameManager.Instance?.Players[0] is { mValidState: true, IsRidazEvVisible: true });
        game.Step(10);                                                           // what is asked on arrival is answered first
        // The first toggle must hide the model and the second bring it back, so the order matters.
        foreach (var isSeen in new[] { false, true })
        {
            InGameManager.Instance!.YJ_ToggleRidazEvVisible();
            game.StepUntil(() => TestGame.Player.CheckModelVisible() == isSeen);
        }
    }
}

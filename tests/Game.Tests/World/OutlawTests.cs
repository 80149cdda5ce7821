/*
 * Follows the colour of the player's name through an attack, a killing and his own death. Deeds
 * are sent to the practice server as the client would send them, and the colour is read from the
 * client's label, so each check covers the way there and back.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>Who goes for his own people is known by the colour of his name.</summary>
public sealed class OutlawTests
{
    [Fact]
    public void An_outlaw_is_marked_for_a_while_and_a_killer_until_he_dies_himself()
    {
        using var game = TestGame.InTown(says: "//level 30");
        game.Travel(4);
        S02_NETWORK_OBJECT.Instance.T_OUTLAW_STATE(1);
        var own = game.Server.Player;
        game.StepUntil(() => own.Zone.Ground is not null && own.Info.mOutlawState == 1);
        Reads("[ffffff]");

        var other = new Hunter(own.Self.Place, own.Zone.Ground!, 0);
        // The victim gets the player's own tribe, without which striking him would not be an
        // attack on his own people.
        own.Info.mTribe.CopyTo(other.Look.mTribe, 0);
        own.Zone.Add(other);
        // The server must have the other in the player's view before the first blow is sent.
        game.StepUntil(() => own.InView.Contains(other));
        Strike();
        Reads("[ff00ff]");
        // After 660 frames the mark of an attack is gone.
        game.Step(22 * 30);
        Reads("[ffffff]");

        other.Life = 1;
        while (other.Life > 0) Strike();
        Reads("[ff0000]");
        own.Self.Life = 0;
        Commands.Heal(own);                                                        // he rises
        game.Step(22 * 30);
        Reads("[ffffff]");

        void Strike()
        {
            // The other is brought back to the player before each blow, so that distance never
            // decides.
            other.Place = own.Self.Place;
            S02_NETWORK_OBJECT.Instance.T_HIT(1, other.Place.X, other.Place.Y, other.Place.Z, ObjectSort.Player, other.Index, other.Unique, 16, 0);
            game.Step(5);
        }

        static void Reads(string color) => Assert.StartsWith(color, TestGame.Player.mUIInfo!.NameLabel!.Text);
    }
}

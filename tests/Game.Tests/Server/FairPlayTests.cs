/*
 * Plays out two honest but unusual courses that the server's checks must let through: a very deep
 * leap, and leaving a raid before being sent away. The first runs a whole TestGame and compares
 * the client's place with the server's. The second uses a bare TestClient, which has to enter each
 * zone itself with EnterAt after a ZoneMoveAnswer.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>What keeps tricks out holds up nobody who plays as the game lets him.</summary>
public sealed class FairPlayTests
{
    [Fact]
    public void Who_leaps_down_from_the_highest_rock_stays_where_he_has_landed()
    {
        const int craterOfDusk = 31, highEnough = 30;
        using var game = TestGame.InTown(says: "//level 124");
        game.Travel(craterOfDusk);
        game.StepUntil(() => game.Server.Player.Zone.Ground is not null);
        var rock = new Vector3(-257.5f, 52, 122.7f);
        game.Server.Player.GoTo(rock);
        // The server moved him, so the test waits until the client's figure stands up there too,
        // above height 50 (52 - 2).
        game.StepUntil(() => TestGame.Player.GetCoord1().Y > rock.Y - 2 && ActionKind.IsStanding(TestGame.Player.ActionInfo.mIndex));

        InGameManager.Instance!.MainCamObj!._angle.X = 135;
        UIInGame.Instance!.OnClickLJump();
        game.StepUntil(static () => TestGame.Player.IsLJumping());
        game.StepUntil(static () => ActionKind.IsStanding(TestGame.Player.ActionInfo.mIndex));
        var valley = TestGame.Player.GetCoord1();
        // He must land below a height of 22 (52 - 30), or the leap was not deep enough to test
        // anything.
        Assert.True(rock.Y - valley.Y > highEnough, $"{valley}");
        // The greeting is a fresh action after landing. Thirty frames later neither side may have
        // put him elsewhere.
        TestGame.Player.DO_GREET();
        game.Step(30);
        Assert.Equal((valley, valley), (TestGame.Player.GetCoord1(), game.Server.Player.Self.Place));
    }

    /// <summary>He reads that he must go, and does not wait for it.</summary>
    [Fact]
    public void Who_did_too_little_in_a_raid_and_went_home_by_himself_may_take_part_in_the_next()
    {
        const int raid = 70, scroll = 1030;
        using var client = new TestClient();
        client.Play("Baram");
        Player Player() => client.Server.Player;
        Player().SetLevel(113);
        var session = client.SignIn("baram").GameID;
        client.Enter(session);
        Come();
        Boss? boss = null;
        client.Game.StepUntil(() => (boss = Player().Zone.Objects.OfType<Boss>().FirstOrDefault()) is not null);
        // Somebody else strikes the boss, so the player himself has contributed nothing to the
        // fight.
        boss!.Suffer(Player().Zone.Objects.OfType<Hunter>().First(), action: 1, art: 1e5f);
        client.Game.Step(2);
        Player().Give(Items.New(scroll));
        // The scroll takes him home before the raid dismisses him, which leaves that dismissal
        // unfinished when he returns.
        Network.T_USE_INVENTORY_ITEM(Items.Find(ref Player().Info, scroll), -1, -1);
        client.EnterAt(client.Answer<ZoneMoveAnswer>(), session);
        Come();
        // Ten seconds give a dismissal left over from the first visit time to strike; he must
        // still be in the raid afterwards.
        client.Game.Step(10, seconds: 1);
        Assert.Equal(raid, client.Server.Game.FindAvatar("Baram")!.Zone);

        void Come()
        {
            // Drops earlier zone answers, so that the one awaited below belongs to this journey.
            client.Forget();
            Network.T_CHAT(2, $"//travel {raid}", "");
            client.EnterAt(client.Answer<ZoneMoveAnswer>(), session);
            client.Game.StepUntil(() => Player().Zone.Ground is not null);
        }
    }
}

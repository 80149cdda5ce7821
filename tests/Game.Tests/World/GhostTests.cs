/*
 * Calls one monster to a player in the field and checks on the client where it stands in the
 * picture and where its shots begin. The server summons it, and the test then follows the client's
 * own lists of enemies and bullets.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.World;

public sealed class GhostTests
{
    const int ReedBanks = 4, LanternGhost = 8;

    static InGameManager World => InGameManager.Instance!;

    static int Bolts => World.Bullets.Count(static bolt => bolt is { mValidState: true });

    static float AcrossPicture(SceneObject body) => World.WorldCam!.ToViewport(body.Position).X;

    [Fact]
    public void A_ghost_that_strikes_from_afar_is_seen_beside_the_name_of_the_player()
    {
        const float halfOfName = 0.035f;                                         // of the picture's width
        using var game = TestGame.InTown(says: "//level 60");
        game.Travel(ReedBanks);
        game.Step(60);
        Summons.Monsters(game.Server.Player, count: 1, LanternGhost);            // it comes from right ahead, where the camera looks to
        EnemyActor? ghost = null;
        game.StepUntil(() => World.IsFighting && (ghost = Array.Find(World.Enemys, static one => one is { mValidState: true }
            && one.MonsterInfo.mIndex == LanternGhost && Vector3.Distance(one.GetCoord1(), TestGame.Player.GetCoord1()) < 12)) is not null);
        game.Step(45);
        // The lower bound keeps the ghost clear of half the name's width, on whichever side it
        // stands.
        Assert.InRange(MathF.Abs(AcrossPicture(ghost!.Object) - AcrossPicture(TestGame.Player.Object)), halfOfName, 0.5f);

        var bolts = Bolts;
        // The old count is read before the new one replaces it, so each frame is compared with the
        // last: 2, 1, 2 ends the wait at the second 2.
        game.StepUntil(() => bolts < (bolts = Bolts));
        Assert.InRange(World.Bullets.Min(bolt => Vector3.Distance(bolt!.Object.Position, ghost.Object.Position)), 0, 2);     // it comes from there
    }
}

/*
 * Common ground for the HUD tests: a character in town with level, skills and items, and short
 * ways to the client's and the server's view of him. MeetMonster comes before Foe or Die is used,
 * because both need a monster in the zone.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>What lies over the world, in the hands of a character who has something to show there.</summary>
public abstract class HudTest : IDisposable
{
    /// <summary>
    /// Set up before the constructor runs, so the global object is there when the channel is
    /// written.
    /// </summary>
    protected readonly TestGame game = TestGame.InTown(says: "//level 12;//skills;//item 1106;//item 1107;//item 34");

    protected HudTest() => S01_GLOBAL_OBJECT.Instance.mCHANNEL_NUMBER = 6;         // where players leave each other alone

    public void Dispose()
    {
        game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static UIInGame Hud => UIInGame.Instance!;
    protected static PlayerActor Own => TestGame.Player;

    private protected Vantor.PracticeServer.Player Served => game.Server.Player;

    protected static int Life => Own.AvatarInfo.mLifeInfo[1];

    /// <summary>
    /// Looked up anew at each reading and null without a targeted monster, so a test that outlasts
    /// the target keeps its own reference.
    /// </summary>
    protected static EnemyActor? Foe => InGameManager.Instance!.TargetForActorObjectSort == ObjectSort.Monster
        ? (EnemyActor?)InGameManager.Instance.Find(ObjectSort.Monster, InGameManager.Instance.TargetForActorObjectIndex,
            InGameManager.Instance.TargetForActorObjectUniqNumber)
        : null;

    protected static void Say(string line) => Assert.True(S02_NETWORK_OBJECT.Instance.T_CHAT(1, line, ""));

    protected void MeetMonster()
    {
        Say("//monsters 1");
        game.StepUntil(static () => InGameManager.Instance!.Enemys.Any(static monster => monster is { mValidState: true }));
        game.PressHud("NextTarget");
        game.StepUntil(static () => Foe is not null);
    }

    protected void Die()
    {
        const int bite = 5;
        // The blow is dealt on the server; the client learns of it by message.
        Served.Self.Suffer(Served.Zone.Objects.OfType<Vantor.PracticeServer.Monster>().First(), bite, default, damage: 1_000_000);
        game.Reads(VynStringTable.Get(100508));                                              // he has fallen
    }
}

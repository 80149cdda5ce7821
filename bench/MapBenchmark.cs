/*
 * Sets up the game's screen with a player, a camera and the monsters, and measures the same frame
 * with the small map hidden and then shown. The difference is the map's cost, including the calls
 * that place its markers. Both measurements share the turn counter, which drives all movement.
 */
using Vantor.Game;

namespace Vantor.Bench;

/// <summary>What the small map costs each frame while 300 monsters run about, a third of them near enough to have a marker.</summary>
public sealed class MapBenchmark : Benchmark
{
    const int Monsters = S01_GLOBAL_OBJECT.MAX_MONSTER_OBJECT_NUM;

    public override void Run()
    {
        using var runtime = StartRuntime();
        S05_PATCH_LOGIC.LoadData();
        new SceneObject("screens").Add<UIController>();
        var own = new SceneObject("player").Add<PlayerActor>();
        own.AvatarInfo.Initialize();
        var world = new SceneObject("World").Add<InGameManager>();
        world.Players[0] = own;
        world.WorldCam = new SceneObject("camera").Add<Camera>();
        // The monsters exist in both measurements, so their own cost cancels out.
        for (var i = 0; i < Monsters; i++) (world.Enemys[i] = new SceneObject("monster").Add<EnemyActor>()).mValidState = true;
        var hud = AssetLoad.CreateUIPrefabLoad("InGameMainUIFourth")?.Get<UIInGame>() ?? throw new FileNotFoundException("Build the content first");
        VynGlue.AttachChild(hud.Object, UIController.Instance!.Object);
        hud.Initialize();
        var map = hud.UIMiniMap!;
        map.ResetPosition(new(600, 60, 600));
        runtime.Frame(draw: static () => { });

        var turn = 0;
        map.Object.Hide();                                               // showing it anew in each turn would cost more than all else
        var without = Measure(() => Frame(isShown: false), 1000);
        map.Object.Show();
        var with = Measure(() => Frame(isShown: true), 1000);
        Print("small map among 300 monsters", with.Microseconds - without.Microseconds, "µs");
        Print("bytes", with.Bytes - without.Bytes, "B");

        // Player and camera move whether or not the map is shown; otherwise the difference would
        // include their movement.
        void Frame(bool isShown)
        {
            turn++;
            own.Object.LocalPosition = new(turn % 100, 0, turn % 70);
            world.WorldCam!.Object.LocalAngles = new(0, turn % 360, 0);
            if (isShown) Tell(turn);
            runtime.Frame(draw: static () => { });
        }

        // Plays the game's part in telling the map who is near.
        void Tell(int turn)
        {
            for (var slot = 0; slot < Monsters; slot++)
            {
                // A third of the slots is near at a time, and the third changes every 50 turns:
                // slots 0, 3, 6 in turns 0 to 49, then 2, 5, 8. This way markers are also given up
                // and taken anew. In turn 10, slot 25 would be placed at (26, 0, 5).
                if ((slot + turn / 50) % 3 != 0) map.ResetEnemyPoint(slot);
                else if (map.GetEmptyEnemyPoint(slot)) map.UpdateEnemyPoint(slot, new(slot % 20 * 5 + turn % 9, 0, slot / 20 * 5));
                else map.SetActiveEnemyPoint(slot);
            }
        }
    }
}

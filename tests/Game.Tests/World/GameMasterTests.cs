/*
 * Plays a whole game against the practice server to check what a game master may do that other
 * players may not: vanish, fly and steer without the screen. Each test makes the player a master
 * on the server and waits until the client has entered the world anew. It then presses keys
 * through Input and reads the outcome from the client's own player, camera and cursor.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>Game masters watch over the world without being seen.</summary>
public sealed class GameMasterTests : IDisposable
{
    readonly TestGame game = TestGame.InTown();

    public void Dispose() => game.Dispose();

    static PlayerActor Own => TestGame.Player;

    static bool IsSeen => Own.Object.GetBelow<SkinnedRenderer>() is { Object.IsActiveInTree: true };

    /// <summary>
    /// Holds the key for one frame and lets it go for three, so that the next tap of the same key
    /// counts as a new press.
    /// </summary>
    void Tap(Key key)
    {
        Input.SetKey(key, true);
        game.Step();
        Input.SetKey(key, false);
        game.Step(3);
    }

    [Fact]
    public void An_unseen_game_master_flies_and_comes_back_to_the_ground()
    {
        Tap(Key.Home);
        Assert.True(IsSeen);                                                     // nobody else can hide

        Player.Master(game.Server.Player);
        game.StepUntil(static () => Scenes.Current.Name != "M07_GAME_PLAY");
        // The scene has to change first, or the player from before the change could already meet
        // this condition.
        game.StepUntil(static () => InGameManager.Instance?.Players[0] is { mValidState: true, IsRidazEvVisible: true, ActionInfo.mIndex: 2 });
        game.StepUntil(static () => IsSeen);
        Tap(Key.Home);
        Assert.False(IsSeen);

        var start = Own.GetCoord1();
        Input.SetKey(Key.E, true);
        Input.SetKey(Key.W, true);
        // The climb is taken out before the length is measured, so he must get 40 m across the
        // land besides 10 m up.
        game.StepUntil(() => Own.GetCoord1() - start is { Y: > 10 } way && (way with { Y = 0 }).Length() > 40);
        var height = Own.GetCoord1().Y;
        Input.SetKey(Key.E, false);
        Input.SetKey(Key.W, false);
        game.Step(30);
        Assert.Equal(height, Own.GetCoord1().Y, 1f);                             // and stays up there

        Tap(Key.Home);
        Assert.True(IsSeen);
        var place = Own.GetCoord1();
        // The ground is asked for at the very place where he came down, as he has flown far from
        // his start.
        Assert.Equal(S04_UTILITY_OBJECT.Instance.GET_Y_COORD(place.X, place.Y, place.Z), place.Y, 0.1f);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void Without_the_screen_the_mouse_alone_turns_an_unseen_master()
    {
        Player.Master(game.Server.Player);
        game.StepUntil(static () => Scenes.Current.Name != "M07_GAME_PLAY");
        game.StepUntil(static () => InGameManager.Instance?.Players[0] is { mValidState: true, IsRidazEvVisible: true, ActionInfo.mIndex: 2 });
        Tap(Key.Home);
        Tap(Key.End);
        Assert.Equal(CursorMode.Locked, App.Cursor);
        var yaw = InGameManager.Instance!.MainCamObj!._angle.X;
        Input.MoveMouse(Input.MousePosition + new Vector2(40, 0));
        game.Step();
        Assert.NotEqual(yaw, InGameManager.Instance.MainCamObj._angle.X);
        game.Travel(1);
        Assert.Equal(CursorMode.Shown, App.Cursor);
    }
}

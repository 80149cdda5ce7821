/*
 * Wars and raids change the HUD and set a limit to idleness. The zone number is written into the
 * client's global object, as the rules depend on it, and the HUD's checks or a chat command then
 * begin the event. The second test moves the clock to just before and just after each border, and
 * reads the warning from the common message label and the way home from the last zone request.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>What changes over the world in a war, and in a raid.</summary>
public sealed class HudWarTests : HudTest
{
    [Fact]
    public void In_a_war_of_the_peoples_the_bag_stays_and_the_ways_out_go_when_it_begins()
    {
        S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER = 82;
        Hud.CheckActiveMiniMap();
        Hud.ActiveAutoButton(false);
        // Both must be gone: either one alone would make the condition true.
        Assert.False(Hud.Object.Find("MainMenu")!.IsActiveInTree || Hud.AutoCombat!.Object.IsActive);
        Assert.True(Hud.Object.Find("LeaveWar")!.IsActiveInTree);
        Hud.CheckStartLevelBattle();
        Assert.False(Hud.Object.Find("LeaveWar")!.IsActiveInTree);
        game.PressHud("TribeWarCharacterButton");
        game.Screen<UICharacterPanel>();
    }

    /// <summary>Whoever does something has the whole time again before he is warned.</summary>
    [Theory]
    [InlineData("//world 3", 80, 60, 12084, false)]                                          // a war of the peoples begins
    [InlineData("//world 22", 70, 300, 12088, false)]                                        // a raid
    [InlineData("//world 22", 70, 300, 12088, true)]
    public void Who_does_nothing_in_a_war_or_a_raid_is_warned_and_sent_home(string begin, int zone, int seconds, int warning, bool strikes)
    {
        const int second = FrameClock.FramesPerSecond, home = 4;
        Say("//level 30");
        game.StepUntil(static () => UtilitySetting.CurrentAvatar.mLevel == 30);
        (S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER, S01_GLOBAL_OBJECT.Instance.mCHANNEL_NUMBER) = (zone, 1);
        Say(begin);
        // This stops 31 seconds before the limit, one second before the first warning: 29 of 60,
        // or 269 of 300.
        Idle(seconds - 31);
        if (strikes)
        {
            Say("//monsters 1 1");
            EnemyActor? monster = null;
            game.StepUntil(() => (monster = Array.Find(InGameManager.Instance!.Enemys, static one => one is { mValidState: true })) is not null);
            InGameManager.Instance!.SetPickingTarget(ObjectSort.Monster, monster!.Object);
            game.PressHud("Strike");
            game.StepUntil(static () => ActionKind.IsBlow(TestGame.Player.ActionInfo.mIndex));
        }
        else
        {
            // Walking counts as doing something, just as the strike does. Had it not, the time so
            // far and the next wait would together pass the warning.
            Input.SetKey(Key.W, true);
            game.Step(3 * second);
            Input.SetKey(Key.W, false);
        }

        var toast = UIController.Instance!.PopUpCommonMsg!.LBMsg!;
        Idle(seconds - 31);
        Assert.NotEqual(VynStringTable.Get(warning, 30), toast.Text);
        // Idle time goes from 31 seconds before the limit to 29, across the warning at 30. The
        // next 28.5 seconds leave half a second, shown as 1, and the last two pass the limit.
        game.Step(2 * second);
        Assert.Equal(VynStringTable.Get(warning, 30), toast.Text);
        game.Step(28 * second + second / 2);
        Assert.Equal(VynStringTable.Get(warning, 1), toast.Text);
        Assert.NotEqual(home, game.Server.LastRequest<ZoneMoveRequest>().Slot);
        game.Step(2 * second);
        Assert.Equal((home, 1), (game.Server.LastRequest<ZoneMoveRequest>().Slot, game.Server.LastRequest<ZoneMoveRequest>().Zone));

        // Quarter-second steps keep the long waits short: 269 seconds take 1076 steps.
        void Idle(int seconds) => game.Step(4 * seconds, seconds: 0.25);
    }
}

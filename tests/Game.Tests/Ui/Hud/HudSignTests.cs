using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>Icons tell what goes on in the world, a touch explains it, and time takes them away again.</summary>
public sealed class HudSignTests : IDisposable
{
    const int Second = FrameClock.FramesPerSecond, Minute = 60 * Second;

    readonly TestGame game = TestGame.InTown(says: "//level 30");

    public void Dispose() => game.Dispose();

    static UIInGame Hud => UIInGame.Instance!;

    void Say(string line)
    {
        Assert.True(S02_NETWORK_OBJECT.Instance.T_CHAT(1, line, ""));
        game.Step(2 * Second);
    }

    [Fact]
    public void The_gates_of_a_battle_can_be_entered_until_it_begins()
    {
        Say("//world 1 2");
        Assert.True(Hud.LevelCombatIcon!.IsActive);
        game.PressHud("LevelCombatIcon");
        Assert.Equal(ZoneMove.ToLevelBattle, game.Server.LastRequest<ZoneMoveRequest>().Slot);
    }

    [Fact]
    public void Bonuses_are_counted_and_listed_and_run_out()
    {
        Say("//bonus 2");
        Assert.Equal("9", Hud.EtcBuffCountLbl!.Text);
        game.PressHud("DragonCombatBuffIcon");
        game.Reads(VynStringTable.Get(12060, "\n" + UtilitySetting.GetStrHourMinutebyRemainTime(120)));        // "You learn much more"
        game.Reads(VynStringTable.Get(12182).Split('\n')[0]);                                                   // that of masters does not help yet
        game.Step(2 * Minute);
        Assert.False(Hud.DragonCombatBuffIcon!.IsActive || Hud.CombatBuffToolTip!.IsActive);
    }
}

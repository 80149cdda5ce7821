/*
 * Signs on the HUD are brought up either by chat commands to the practice server or by writing the
 * shared global objects and calling the HUD's check by hand. The first way also tests the
 * messages; the second reaches states without waiting for the server. Each test has its own game
 * at level 30, which is disposed afterwards. Time is stepped in frames, with Second and Minute as
 * the units.
 */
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
        // The chat must accept the line, and two seconds give the answer time to reach the HUD.
        // Tests that read a clock have to allow for them.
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
        // The tooltip is still open when the time runs out, so it has to go together with the
        // icon.
        game.Step(2 * Minute);
        Assert.False(Hud.DragonCombatBuffIcon!.IsActive || Hud.CombatBuffToolTip!.IsActive);
    }

    /// <summary>The icon says which raid it leads to, also when another one opens meanwhile.</summary>
    [Fact]
    public void The_raids_icon_follows_what_is_open()
    {
        // Taken by reference, so that the states below are written into the shared info itself.
        // Nothing tells the HUD of them, hence the call after each change.
        ref var world = ref S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO;
        // Tribes count from one, the array from zero.
        world.mDungeonRaidState[UtilitySetting.GetMyTribe() - 1, 0, 0] = 1;
        Hud.CheckRaidIcon();
        Assert.Equal((true, "UI_ICON_RAID"), (Hud.ObjRaidIcon!.IsActive, Hud.sp_guideButton!.SpriteName));
        world.mDungeonRaidState[0, 0, 2] = 2;
        Hud.CheckRaidIcon();
        Assert.Equal((true, "UI_ICON_RAID_Lv23"), (Hud.ObjRaidIcon.IsActive, Hud.sp_guideButton.SpriteName));
        // The icon goes although the first raid's state was not touched again: 1 at the last index
        // does not show it, while 2 did.
        world.mDungeonRaidState[0, 0, 2] = 1;
        Hud.CheckRaidIcon();
        Assert.False(Hud.ObjRaidIcon.IsActive);
    }

    [Fact]
    public void A_war_shows_its_time_and_a_storm_its_minutes_until_eleven()
    {
        Say("//world 30");
        // Say has already used about two of the thirty minutes' seconds, so the clock stands a
        // little below 29:59.
        Assert.Matches("^29:5[0-9]$", Hud.Lb_StoneWarRemainTime!.Text);
        S01_GLOBAL_OBJECT.Instance.mG_CASTLE_INFO.mCastleWarState = 7;
        S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER = 65;
        // From 22:30 it is 30 minutes until eleven, the number expected in the text.
        game.Time.Now = new(2024, 3, 1, 22, 30, 0, TimeSpan.Zero);
        Hud.CheckStoneWarStatus();
        Assert.Equal(VynStringTable.Get(10346, 30), Hud.Lb_StoneWarRemainTime.Text);
    }

    /// <summary>Everybody reads of the smiths' luck when it begins, then every ten minutes, and again when it comes back.</summary>
    [Theory]
    [InlineData(40, 38, false)]
    [InlineData(40, 30, true)]
    [InlineData(1, 38, true)]
    public void The_luck_of_smiths_is_told_now_and_then(int before, int minutes, bool isTold)
    {
        // The popup time keeps the minutes at which the luck was last told. After 40, a fall to 38
        // is too small and leaves 40; a fall to 30 is told. After 1, the rise to 38 means that the
        // luck has come back, so it is told at once.
        var global = S01_GLOBAL_OBJECT.Instance;
        foreach (var time in new[] { 40, before, minutes })
        {
            global.mSuperImproveEventTime = time;
            Hud.Check_SuperImproveEvent();
        }
        Assert.Equal(isTold ? minutes : 40, global.mSuperImprovePopupTime);
        Assert.True(Hud.Obj_SuperImprove!.IsActive);
    }
}

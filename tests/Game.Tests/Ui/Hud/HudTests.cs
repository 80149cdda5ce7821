/*
 * The HUD is used as a player would use it in a fight, and its bars, labels and popups are
 * compared with the client's data. Where a state is hard to reach by play, the test sets it on one
 * side only: on the server, to see the client follow, or on the client, to see what the HUD makes
 * of it. MeetMonster from the base class gives the fights their target.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>A fight, played with what lies over the world alone.</summary>
public sealed class HudTests : HudTest
{
    [Fact]
    public void The_player_sees_strikes_and_fells_a_monster_and_drinks()
    {
        MeetMonster();
        game.Reads(S03_DATA_OBJECT.Instance.GetMonsterName(Foe!.MonsterInfo.mIndex));
        // Kept because Foe turns null when the target is lost, while the fallen monster is still
        // asked about below.
        var foe = Foe;
        var whole = foe.MonsterInfo.mLifeInfo[1];
        game.PressHud("Strike");
        game.StepUntil(() => foe.MonsterInfo.mLifeInfo[1] < whole);
        // Life holds the present value at 1 and the full one at 0: 60 of 80 fills the bar to 0.75.
        Assert.Equal((float)foe.MonsterInfo.mLifeInfo[1] / foe.MonsterInfo.mLifeInfo[0], Hud.UIActorInfo!.ProgressHP!.Value, 0.001f);

        game.PressHud("SkillHotBtn0");
        game.StepUntil(static () => Own.ActionInfo.mSkillIndex == UtilitySetting.CurrentAvatar.mSkillHotkeyInfo[0]);
        Assert.True(Hud.UISkillBtns!.SkillHotBtn[0]!.SkillDeActiveBgSpr!.Object.IsActive);   // it rests

        // The potion waits until the monster has hurt him, so that there is something to heal.
        game.StepUntil(static () => Life < Own.AvatarInfo.mLifeInfo[0]);
        var potions = UtilitySetting.Get_inventoryItemTotalAmount(UtilitySetting.CurrentAvatar.mItemHotkeyInfo[0]);
        game.PressHud("ItemHotkeyBtns0");
        game.StepUntil(() => UtilitySetting.Get_inventoryItemTotalAmount(UtilitySetting.CurrentAvatar.mItemHotkeyInfo[0]) == potions - 1);
        Assert.True(Hud.UIUseItem!.ItemHotkeyBtns[0]!.bgSpr!.Object.IsActive);               // a moment, please

        game.PressHud("AutoHunt");
        Assert.True(InGameManager.Instance!.mAUTO_COMBAT_STATE);
        game.Press(Scenes.Find<UIPopUpCommon>()!.CancelBtn);                                 // no explanations now
        // A felled monster may already have been taken away, so its invalid state counts as its
        // end too.
        game.StepUntil(() => foe.MonsterInfo.mLifeInfo[1] == 0 || !foe.mValidState);
        game.PressHud("AutoHunt");
        Assert.False(InGameManager.Instance.mAUTO_COMBAT_STATE);
    }

    [Fact]
    public void A_new_level_begins_with_an_empty_bar()
    {
        var level = Own.AvatarInfo.mLevel;
        // One point short of the next level, so that the smallest gain crosses the border.
        Served.Info.mExperience = S03_DATA_OBJECT.Instance.GET_LEVEL_UP_EXPERIENCE_WITH_LEVEL_DATA(level) - 1;
        Served.Learn(S03_DATA_OBJECT.Instance.mMONSTER_INFO[1], share: 1);
        game.StepUntil(() => Own.AvatarInfo.mLevel == level + 1);
        game.Step();
        // The gain may reach a little beyond the border, hence the tolerance of a tenth.
        Assert.Equal(0, Hud.UIExp!.UPExp!.Value, 0.1f);
    }

    [Fact]
    public void Name_and_life_of_a_monster_that_is_far_stronger_stand_in_red()
    {
        MeetMonster();
        // The player is put six levels below the monster. The box was filled when the target was
        // chosen, so it has to be filled again to see the new level.
        UtilitySetting.CurrentAvatar.mLevel = S03_DATA_OBJECT.Instance.GetMonsterLevel(Foe!.MonsterInfo.mIndex) - 6;
        Hud.UIActorInfo!.SetActive_PICK_EnemyActor(Foe);
        var life = Foe.MonsterInfo.mLifeInfo;
        Assert.Equal((Color.Red, Color.Red, $"{life[1]}/{life[0]}"),
            (Hud.UIActorInfo.LBName!.Color, Hud.UIActorInfo.LBHP!.Color, Hud.UIActorInfo.LBHP.Text));
    }

    [Fact]
    public void Who_is_refused_by_another_player_reads_so_and_goes_on()
    {
        var other = InGameManager.Instance!.Players.Skip(1).First(static player => player is { mValidState: true, IsAlive: true })!;
        (S01_GLOBAL_OBJECT.Instance.tTargetAvatarObjectIndex, S01_GLOBAL_OBJECT.Instance.tTargetAvatarObjectUniqIndex) =
            (other.ObjectIndex, other.UniqueNumber);
        Hud.UIActorInfo!.OnClickFriend();
        Assert.True(UIController.Instance!.IsActiveCommunityRequestPopup());
        ((Person)game.Server.Player.Zone.Find(ObjectSort.Player, other.ObjectIndex, other.UniqueNumber)!).Life = 0;       // he falls at that moment
        // The other one has fallen on the server only, after the question was opened. The client
        // still lets the request go, and it is the server's refusal that has to be read and to
        // close the popup.
        Hud.UIActorInfo.onFriendConfirmCallback();
        game.Reads(VynStringTable.Get(100461));
        Assert.False(UIController.Instance.IsActiveCommunityRequestPopup());
    }

    [Fact]
    public void A_game_master_who_hides_vanishes_when_the_server_says_so()
    {
        // The state alone hides nobody; the body goes when the server's answer has been handled.
        Own.AvatarInfo.mGMState = 2;
        game.Server.Tell(new GmStateAnswer());
        game.StepUntil(static () => !Own.Object.GetBelow<SkinnedRenderer>()!.Object.IsActiveInTree);
    }

    [Fact]
    public void A_level_whose_text_is_broken_is_read_as_the_text_stands()
    {
        // The open brace makes this an invalid format, on which string.Format throws. The label
        // must then show the raw text. It is set before Initialize, which puts it into the box.
        VynStringTable.Set(10180, "rank {0");
        var box = Hud.UIActorInfo!.Object.Copy(Hud.Object).Get<UIInGameActorInfo>()!;
        box.Initialize();
        Assert.Equal("rank {0", box.LBLv!.Text);
    }
}

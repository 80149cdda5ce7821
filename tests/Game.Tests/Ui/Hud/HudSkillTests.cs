/*
 * The skill buttons, the signs of common skills and the second weapon are worked through the HUD,
 * and the avatar's hotkeys and the last requests show what came of it. Most steps wait for an
 * answer of the server before the next one, since a button acts on the state that has arrived. A
 * few further steps then let the icons follow the data.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The buttons for skills and weapons.</summary>
public sealed class HudSkillTests : HudTest
{
    [Fact]
    public void A_button_that_is_held_offers_other_skills_and_keeps_the_chosen_one()
    {
        Assert.False(Hud.UISkillBtns!.Obj_BuffSkillLock!.IsActive);                          // it was learned after the screen was made
        var button = Hud.UISkillBtns.SkillHotBtn[2]!;
        game.Hold(button.Object, 1.2);
        game.Step(2);
        Assert.False(button.SkillDeActiveBgSpr!.Object.IsActive);                             // letting go used no skill
        // The offer is remembered before the press, because choosing closes the list.
        var offered = Hud.UISkillBtns.WeaponSkillLists!.GetSkillDataIndex(0);
        game.Press(Scenes.Find<UIWeaponSkillItem>()!.Object);
        game.StepUntil(() => UtilitySetting.CurrentAvatar.mSkillHotkeyInfo.Contains(offered));
        game.Step(2);
        // The server counts hotkeys from one, so the button at index 2 is slot 3.
        Assert.Equal(3, game.Server.LastRequest<SetSkillHotkeyRequest>().Slot);
        Assert.False(Hud.UISkillBtns.WeaponSkillLists.IsActiveState());
        Assert.True(button.SkillSpr!.Object.IsActive);
    }

    [Fact]
    public void What_ends_behind_a_page_is_over_when_the_player_comes_back()
    {
        Say("//animal 12");
        game.StepUntil(static () => Own.IsRiding);
        game.PressHud("AutoHunt");
        game.Press(Scenes.Find<UIPopUpCommon>()!.CancelBtn);
        InGameManager.Instance!.OnLJumpCoolTime(0);
        game.Step();
        // All three signs must be on first, or finding them off later would prove nothing.
        Assert.Equal((true, true, true), Signs());

        // The bag covers the HUD while hunting, riding and the rest after the jump end one after
        // another. Eleven seconds outlast that rest, and one step after the return the signs must
        // be right.
        game.PressHud("Bag");
        InputManager.Instance!.ACT_AUTOCOMBAT();
        S02_NETWORK_OBJECT.Instance.T_ANIMAL_SUMMON_STATE(0);
        game.Step(11 * FrameClock.FramesPerSecond);
        game.Press(game.Screen<UITopMenu>().exitBtn);
        game.Step();
        Assert.Equal((false, false, false), Signs());

        // The signs are read from the HUD's objects, not from the state behind them, as the
        // picture is what could be out of date.
        static (bool Hunts, bool IsBlocked, bool IsTired) Signs() => (Hud.AutoCombat!.TRAutoCombat!.IsEnabled,
            Hud.UICommonSKills!.CommonSkillBlocks[1]!.IsActive, Hud.UICommonSKills.SpLJumpCoolTime!.Object.IsActive);
    }

    [Fact]
    public void The_second_weapon_comes_into_the_hand_with_its_own_skills()
    {
        const int place = 12, Sabre = 14001;
        var first = UtilitySetting.CurrentAvatar.mSkillHotkeyInfo[0];
        Say($"//item {Sabre}");
        // The sabre has no slot, and its index is negative, until the server's answer arrives;
        // only then can it be equipped.
        game.StepUntil(static () => UtilitySetting.Get_InventoryInfoSlotIndex(Sabre) >= 0);
        S02_NETWORK_OBJECT.Instance.T_INVENTORY_TO_EQUIP(UtilitySetting.Get_InventoryInfoSlotIndex(Sabre), place);
        game.StepUntil(static () => UtilitySetting.CurrentAvatar.mWeaponInfo.mIndex == Sabre);
        // The change of weapon is asked for only when the character stands idle.
        game.StepUntil(static () => UtilitySetting.isCheckAnimationIdle());

        game.Press(Hud.UIUseItem!.uiSecondaryWeaponSet!.Object.GetBelow<BoxCollider>()!.Object);
        game.StepUntil(static () => UtilitySetting.CurrentAvatar.mWeapon == 2);
        game.Step(2);
        // Hotkeys from index 4 on belong to the second weapon, so the first button now shows
        // number 4. Its icon is lit only if a skill lies there.
        Assert.NotEqual(first, UtilitySetting.CurrentAvatar.mSkillHotkeyInfo[4]);
        Assert.Equal(UtilitySetting.CurrentAvatar.mSkillHotkeyInfo[4] > 0, Hud.UISkillBtns!.SkillHotBtn[0]!.SkillSpr!.Object.IsActive);
        Assert.True(Hud.UIUseItem.uiSecondaryWeaponSet.itemIconSpr!.Object.IsActive);
    }
}

/*
 * The potion buttons are checked from both ends: what the player sets has to reach the server, and
 * what the server changes has to show on the button. Tests change the served inventory or send
 * requests, then step the game until the avatar or the label has followed. Blinking buff icons are
 * tested here too, with rows written straight into the player's own data.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The buttons for potions, and the signs of what works.</summary>
public sealed class HudPotionTests : HudTest
{
    /// <summary>Looking at the choice changes nothing: the share of life at which a potion is drunk is computed as finely as it was stored.</summary>
    [Fact]
    public void Who_holds_a_potion_chooses_another_one()
    {
        // A share of 57 betrays coarse rounding: in steps of five it would come back as 55.
        const int other = 34, share = 57;
        ref readonly var avatar = ref UtilitySetting.CurrentAvatar;
        S02_NETWORK_OBJECT.Instance.T_AUTO_RECOVERY_RATIO(share, avatar.mAutoRecoveryManaRatio);
        game.StepUntil(static () => UtilitySetting.CurrentAvatar.mAutoRecoveryLifeRatio == share);

        var button = Hud.UIUseItem!.ItemHotkeyBtns[0]!;
        game.Hold(button.Object, 0.6);
        game.Press(button.PotionOption!.Object.Find("Kind1"));
        game.StepUntil(() => button.CurrHotKeyItemIndex == other);
        game.Press(button.PotionOption.Object.Find("Close"));
        Assert.False(button.PotionOption.Object.IsActive);
        // Closing the choice must not have sent another share, and holding the button must not
        // have drunk the potion.
        Assert.Equal(share, game.Server.LastRequest<AutoRecoveryRatioRequest>().Life);
        Assert.Empty(game.Server.Requests<UseItemHotkeyRequest>());
    }

    [Fact]
    public void How_low_life_may_sink_is_kept_although_the_world_closes_the_choice_and_another_answer_is_due()
    {
        var button = Hud.UIUseItem!.ItemHotkeyBtns[0]!;
        game.Hold(button.Object, 0.6);
        button.PotionOption!.Slider_AutoGuage!.Value = 0.5f;
        // With an answer still due, the new share cannot go out at once. It has to outlive the
        // closed popup and be sent when the flag falls; 0.5 on the slider becomes 50.
        S02_NETWORK_OBJECT.Instance.mWaitForItemPacket = true;
        button.PotionOption.Close();
        game.Step(5);
        S02_NETWORK_OBJECT.Instance.mWaitForItemPacket = false;
        game.StepUntil(static () => UtilitySetting.CurrentAvatar.mAutoRecoveryLifeRatio == 50);
    }

    /// <summary>The server numbers its reasons. Only what is drunk from the button is told in another way.</summary>
    [Fact]
    public void A_button_shows_how_many_potions_are_left_for_whatever_reason_there_are_more_or_none()
    {
        // The loop ends at this reason, so one that is numbered higher is not tested until this
        // constant follows.
        const int lastReason = ItemChange.NewJewel;
        var potion = UtilitySetting.CurrentAvatar.mItemHotkeyInfo[0];
        // The slot is looked up before the loop, because the loop empties it and the potion could
        // not be found then.
        var slot = UtilitySetting.Get_InventoryInfoSlotIndex(potion);
        for (var reason = 1; reason <= lastReason; reason++)
        {
            if (reason == ItemChange.UsedFromKey) continue;
            // The count equals the reason, so it differs each time and an old label cannot pass:
            // reason 7 must show "7", then nothing.
            foreach (var count in (int[])[reason, 0])
            {
                Served.Info.mInventoryInfo[slot] = count == 0 ? Items.None() : Items.New(potion, count);
                Served.TellSlot(reason, slot);
                game.Step(2);
                // The reason stands on both sides only to be named when the test fails.
                Assert.Equal((reason, count == 0 ? "" : $"{count}"), (reason, Hud.UIUseItem!.ItemHotkeyBtns[0]!.ItemCntLabel!.Text));
            }
        }
    }

    [Fact]
    public void Potions_that_were_cooked_are_gone_from_their_button()
    {
        const int recipe = 1604, elixir = 31, honeyWater = 3;
        Served.Give(Items.New(recipe));
        Served.Give(Items.New(elixir, 9));
        Served.Give(Items.New(honeyWater, 3));
        // The request is itself the condition, so it is tried again on each step until it returns
        // true. Key 2 belongs to the button at index 1.
        game.StepUntil(static () => S02_NETWORK_OBJECT.Instance.T_SET_ITEM_HOTKEY(2, elixir));
        game.StepUntil(() => Shown() == "9");
        game.StepUntil(static () => S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(UtilitySetting.Get_InventoryInfoSlotIndex(recipe), -1, -1));
        // Cooking takes five of the nine elixirs, and the button has to notice although nobody
        // drank.
        game.StepUntil(() => Shown() == "4");

        static string Shown() => Hud.UIUseItem!.ItemHotkeyBtns[1]!.ItemCntLabel!.Text;
    }

    [Fact]
    public void A_buff_that_ends_blinks_beside_one_that_lasts()
    {
        // The two buffs differ only in their second value: 5 is close enough to the end to blink,
        // 100 is not. The blinking icon is nearly gone after one second and back after two, while
        // the other keeps its full alpha.
        var rows = Own.AvatarInfo.mSkillBuffInfo;
        (rows[1, 0], rows[1, 1], rows[2, 0], rows[2, 1]) = (1, 5, 1, 100);
        var info = Hud.UICharacterInfo!;
        info.UpdateCharacterBuffInfo();
        game.Step(FrameClock.FramesPerSecond);
        Assert.InRange(info.buffSkillIConSpr[0]!.Alpha, 0, 0.1f);
        game.Step(FrameClock.FramesPerSecond);
        Assert.InRange(info.buffSkillIConSpr[0]!.Alpha, 0.9f, 1);
        Assert.Equal(1, info.buffSkillIConSpr[1]!.Alpha);
    }
}

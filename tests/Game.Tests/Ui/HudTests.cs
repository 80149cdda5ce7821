/*
 * Plays fights, deaths, wars and shortcuts through the buttons of the in-game screen while a
 * practice server answers. Chat commands and direct changes to the server's player set the stage,
 * a button is pressed, and StepUntil lets frames pass until the effect has come back. The checks
 * then compare what the screen shows with the client's records and with the requests the server
 * received. MeetMonster brings a monster and makes it the target. Die needs a monster in the
 * server's zone and therefore comes after it.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>A fight, played with what lies over the world alone.</summary>
public sealed class HudTests : IDisposable
{
    /// <summary>
    /// The tests rely on these things: 1106 and 1107 are what two of the ways to return use up, and
    /// 34 is the potion put on a hotkey. The price test expects none to be left, so one use has to
    /// exhaust the stock.
    /// </summary>
    readonly TestGame game = TestGame.InTown(says: "//level 12;//skills;//item 1106;//item 1107;//item 34");

    /// <summary>
    /// The field initialiser has run by now, so the game already stands in town when the channel
    /// changes.
    /// </summary>
    public HudTests() => S01_GLOBAL_OBJECT.Instance.mCHANNEL_NUMBER = 6;         // where players leave each other alone

    public void Dispose() => game.Dispose();

    static UIInGame Hud => UIInGame.Instance!;
    static PlayerActor Own => TestGame.Player;

    /// <summary>
    /// The server's own record of the player, apart from UtilitySetting.CurrentAvatar on the
    /// client. A test that writes only here leaves the client with its old knowledge, which some
    /// tests below need.
    /// </summary>
    Vantor.PracticeServer.Player Served => game.Server.Player;

    /// <summary>
    /// Entry 1 is the life he has now and entry 0 the full amount, so 0 here means that he is dead.
    /// </summary>
    static int Life => Own.AvatarInfo.mLifeInfo[1];

    /// <summary>
    /// The target is kept as sort, index and unique number, so each read looks the actor up again.
    /// A target of another sort gives null before the cast to EnemyActor is reached.
    /// </summary>
    static EnemyActor? Foe => InGameManager.Instance!.TargetForActorObjectSort == ObjectSort.Monster
        ? (EnemyActor?)InGameManager.Instance.Find(ObjectSort.Monster, InGameManager.Instance.TargetForActorObjectIndex, InGameManager.Instance.TargetForActorObjectUniqNumber)
        : null;

    /// <summary>
    /// The assertion covers only what T_CHAT returns. What the command does shows in later frames,
    /// so callers let frames pass before they rely on it.
    /// </summary>
    static void Say(string line) => Assert.True(S02_NETWORK_OBJECT.Instance.T_CHAT(1, line, ""));

    void MeetMonster()
    {
        Say("//monsters 1");
        // NextTarget chooses on the client, so the monster has to be in the client's own list, and
        // valid, before the button is pressed.
        game.StepUntil(static () => InGameManager.Instance!.Enemys.Any(static monster => monster is { mValidState: true }));
        game.PressHud("NextTarget");
        game.StepUntil(static () => Foe is not null);
    }

    /// <summary>
    /// Kills him on the server with far more damage than he has life, as if the first monster of
    /// the zone had bitten him. First() throws when the zone has no monster. The text read at the
    /// end shows that the client knows of his death.
    /// </summary>
    void Die()
    {
        const int bite = 5;
        Served.Self.Suffer(Served.Zone.Objects.OfType<Vantor.PracticeServer.Monster>().First(), bite, default, damage: 1_000_000);
        game.Reads(VynStringTable.Get(100508));                                              // he has fallen
    }

    [Fact]
    public void The_player_sees_strikes_and_fells_a_monster_and_drinks()
    {
        MeetMonster();
        game.Reads(S03_DATA_OBJECT.Instance.GetMonsterName(Foe!.MonsterInfo.mIndex));
        // Kept in a local because Foe follows the present target, which may be another or none
        // once this monster has fallen.
        var foe = Foe;
        var whole = foe.MonsterInfo.mLifeInfo[1];
        game.PressHud("Strike");
        game.StepUntil(() => foe.MonsterInfo.mLifeInfo[1] < whole);
        // The cast to float comes before the division. Between integers a wounded monster with 150
        // of 200 would give 0 instead of 0.75.
        Assert.Equal((float)foe.MonsterInfo.mLifeInfo[1] / foe.MonsterInfo.mLifeInfo[0], Hud.UIActorInfo!.ProgressHP!.Value, 0.001f);

        game.PressHud("SkillHotBtn0");
        // Button 0 plays whatever the first entry of the hotkeys holds, so the expected art is
        // read from there and not written down as a number.
        game.StepUntil(static () => Own.ActionInfo.mSkillIndex == UtilitySetting.CurrentAvatar.mSkillHotkeyInfo[0]);
        Assert.True(Hud.UISkillBtns!.SkillHotBtn[0]!.SkillDeActiveBgSpr!.Object.IsActive);   // it rests

        // The monster has to wound him first, so that the potion has something to restore.
        game.StepUntil(static () => Life < Own.AvatarInfo.mLifeInfo[0]);
        var potions = UtilitySetting.Get_inventoryItemTotalAmount(UtilitySetting.CurrentAvatar.mItemHotkeyInfo[0]);
        game.PressHud("ItemHotkeyBtns0");
        game.StepUntil(() => UtilitySetting.Get_inventoryItemTotalAmount(UtilitySetting.CurrentAvatar.mItemHotkeyInfo[0]) == potions - 1);
        Assert.True(Hud.UIUseItem!.ItemHotkeyBtns[0]!.bgSpr!.Object.IsActive);               // a moment, please

        game.PressHud("AutoHunt");
        Assert.True(InGameManager.Instance!.mAUTO_COMBAT_STATE);
        game.Press(Scenes.Find<UIPopUpCommon>()!.CancelBtn);                                 // no explanations now
        // Either sign of death ends the wait, since the actor may be taken away before a look at
        // its life finds 0.
        game.StepUntil(() => foe.MonsterInfo.mLifeInfo[1] == 0 || !foe.mValidState);
        game.PressHud("AutoHunt");
        Assert.False(InGameManager.Instance.mAUTO_COMBAT_STATE);
    }

    [Fact]
    public void A_new_level_begins_with_an_empty_bar()
    {
        var level = Own.AvatarInfo.mLevel;
        Served.Learn(S03_DATA_OBJECT.Instance.mMONSTER_INFO[1], share: 100_000);
        game.StepUntil(() => Own.AvatarInfo.mLevel == level + 1);
        // The level in the record has changed; one more frame lets the bar follow it.
        game.Step();
        Assert.Equal(0, Hud.UIExp!.UPExp!.Value);
    }

    /// <summary>Each kind takes what it costs; nobody rises before his time.</summary>
    [Theory]
    [InlineData("Normal", 0, 0)]
    [InlineData("Expert", 1, 1106)]
    [InlineData("Perfect", 2, 1107)]
    public void The_dead_choose_how_to_return(string button, int kind, int price)
    {
        // The two records are separate, so both get the same experience. With only one of them
        // set, client and server would disagree about what he has to lose.
        UtilitySetting.CurrentAvatar.mExperience = Served.Info.mExperience = 1_000_000;
        MeetMonster();
        Die();
        var popup = Scenes.Find<UIDeadPopup>()!;
        // This press comes before the buttons are enabled and must do nothing. The five steps
        // after it leave time for a wrong revival to show.
        game.Press(popup.Object.Find(button));
        game.Step(5);
        Assert.Equal(0, Life);
        // The wait watches the collider of the Normal button, also when Expert or Perfect is
        // pressed next.
        game.StepUntil(() => popup.normalReviveBtnCollider!.IsEnabled);
        game.Press(popup.Object.Find(button));
        game.StepUntil(static () => Life > 0);
        Assert.False(popup.Object.IsActive);
        Assert.Equal(kind, game.Server.LastRequest<ReviveRequest>().Kind);
        // The price is the number of a thing and not an amount: for Expert the bag must hold no
        // 1106 any more. Normal has 0 and costs no thing, so there is nothing to count.
        if (price != 0) Assert.Equal(0, UtilitySetting.Get_inventoryItemTotalAmount(price));
    }

    [Fact]
    public void An_outlaw_who_lost_his_potions_sees_it()
    {
        const int potion = 34;
        // The request counts hotkeys from 1 and the buttons from 0, so hotkey 1 is
        // ItemHotkeyBtns[0].
        S02_NETWORK_OBJECT.Instance.T_SET_ITEM_HOTKEY(1, potion);
        var button = Hud.UIUseItem!.ItemHotkeyBtns[0]!;
        game.StepUntil(() => button.CurrHotKeyItemIndex == potion);
        Assert.NotEqual("", button.ItemCntLabel!.Text);
        // The loop variable is a ref, so the server's bag itself is changed. With only potions
        // left, whatever he loses at his death has to be potions.
        foreach (ref var slot in Served.Info.mInventoryInfo.AsSpan())
            if (slot.mIndex != potion) slot.mIndex = 0;                                      // he has nothing else to lose
        // Has to be set before Die, because the loss is settled when he falls.
        Served.Info.mOutlawPoint = 1;
        MeetMonster();
        Die();
        // With no potion left the label is empty; it does not say "0".
        Assert.Equal("", button.ItemCntLabel.Text);
    }

    [Fact]
    public void Who_is_not_revived_can_choose_again()
    {
        MeetMonster();
        Die();
        var popup = Scenes.Find<UIDeadPopup>()!;
        game.StepUntil(() => popup.expertReviveBtnCollider!.IsEnabled);
        // The client is not told, so its own bag still holds the thing and the request goes out.
        // The refusal then has to come from the server.
        foreach (ref var slot in Served.Info.mInventoryInfo.AsSpan()) slot.mIndex = 0;       // the server knows of no such thing
        game.Press(popup.Object.Find("Expert"));
        game.StepUntil(() => game.Server.Requests<ReviveRequest>().Any());
        // After the refusal the popup must be there to choose from again, and Normal must still
        // work.
        game.StepUntil(() => popup.Object.IsActive);
        game.Press(popup.Object.Find("Normal"));
        game.StepUntil(static () => Life > 0);

        Die();
        Served.Rise(isHere: true);                                                           // somebody else brings him back
        game.StepUntil(() => !popup.Object.IsActive);
    }

    /// <summary>Looking alone changes nothing: the share of life is computed as finely as it was stored.</summary>
    [Fact]
    public void Who_holds_a_potion_chooses_another_one()
    {
        // 57 is no round number on purpose: an option panel that kept only steps of ten would turn
        // it into 60.
        const int other = 34, share = 57;
        ref readonly var avatar = ref UtilitySetting.CurrentAvatar;
        // One request carries both shares, so the one for mana is sent back as it stands.
        S02_NETWORK_OBJECT.Instance.T_AUTO_RECOVERY_RATIO(share, avatar.mAutoRecoveryManaRatio);
        game.StepUntil(static () => UtilitySetting.CurrentAvatar.mAutoRecoveryLifeRatio == share);

        var button = Hud.UIUseItem!.ItemHotkeyBtns[0]!;
        // A press this long opens the choice of potions and must not drink one as well, which the
        // empty list of requests at the end checks.
        game.Hold(button.Object, 0.6);
        game.Press(button.PotionOption!.Object.Find("Kind1"));
        game.StepUntil(() => button.CurrHotKeyItemIndex == other);
        game.Press(button.PotionOption.Object.Find("Close"));
        Assert.False(button.PotionOption.Object.IsActive);
        // The test itself has sent one such request with 57. This holds whether closing the choice
        // sends nothing or 57 again, and fails only if the share was altered.
        Assert.Equal(share, game.Server.LastRequest<AutoRecoveryRatioRequest>().Life);
        Assert.Empty(game.Server.Requests<UseItemHotkeyRequest>());
    }

    [Fact]
    public void Who_holds_the_button_for_hunting_becomes_an_outlaw_and_a_tap_leads_back()
    {
        var world = InGameManager.Instance!;
        game.Hold(Hud.AutoCombat!.Object, 1.5);
        // Holding the button opens the choice of modes and must not start the hunt as a tap would.
        Assert.False(world.mAUTO_COMBAT_STATE);
        game.Press(Hud.AutoCombat.Obj_Cao);
        game.Press(Scenes.Find<UIPopUpCommon>()!.OKBtn);
        game.StepUntil(() => world.pvpMode == InGameManager.PVPMODE.CAO);
        // In the mode CAO the tap that otherwise starts the hunt leads back to PEACE, so the hunt
        // stays off.
        game.PressHud("AutoHunt");
        game.StepUntil(() => world.pvpMode == InGameManager.PVPMODE.PEACE);
        Assert.False(world.mAUTO_COMBAT_STATE);
    }

    [Fact]
    public void A_button_that_is_held_offers_other_skills_and_keeps_the_chosen_one()
    {
        Assert.False(Hud.UISkillBtns!.Obj_BuffSkillLock!.IsActive);                          // it was learned after the screen was made
        var button = Hud.UISkillBtns.SkillHotBtn[2]!;
        Hud.UISkillBtns.SetActiveWeaponSkillLists(2);
        game.Step(2);
        // Noted before the press, because the list closes once an art is chosen.
        var offered = Hud.UISkillBtns.WeaponSkillLists!.GetSkillDataIndex(0);
        game.Press(Scenes.Find<UIWeaponSkillItem>()!.Object);
        game.StepUntil(() => UtilitySetting.CurrentAvatar.mSkillHotkeyInfo.Contains(offered));
        game.Step(2);
        // Button 2 is slot 3 in the request, which counts from 1.
        Assert.Equal(3, game.Server.LastRequest<SetSkillHotkeyRequest>().Slot);
        Assert.False(Hud.UISkillBtns.WeaponSkillLists.IsActiveState());
        Assert.True(button.SkillSpr!.Object.IsActive);
    }

    [Fact]
    public void The_second_weapon_comes_into_the_hand_with_its_own_skills()
    {
        const int place = 12, Sabre = 14001;
        var first = UtilitySetting.CurrentAvatar.mSkillHotkeyInfo[0];
        Say($"//item {Sabre}");
        // The index is negative while the thing is not in the bag, so this waits until the server
        // has handed it over.
        game.StepUntil(static () => UtilitySetting.Get_InventoryInfoSlotIndex(Sabre) >= 0);
        S02_NETWORK_OBJECT.Instance.T_INVENTORY_TO_EQUIP(UtilitySetting.Get_InventoryInfoSlotIndex(Sabre), place);
        game.StepUntil(static () => UtilitySetting.CurrentAvatar.mWeaponInfo.mIndex == Sabre);
        game.StepUntil(static () => UtilitySetting.isCheckAnimationIdle());

        game.Press(Hud.UIUseItem!.uiSecondaryWeaponSet!.Object.GetBelow<BoxCollider>()!.Object);
        game.StepUntil(static () => UtilitySetting.CurrentAvatar.mWeapon == 2);
        game.Step(2);
        // The hotkeys of the second weapon begin at entry 4. With mWeapon at 2 the first button
        // shows that entry and no longer entry 0.
        Assert.NotEqual(first, UtilitySetting.CurrentAvatar.mSkillHotkeyInfo[4]);
        // An entry of 0 means that no art is set, and the button must then show no picture; both
        // outcomes are right as long as they agree.
        Assert.Equal(UtilitySetting.CurrentAvatar.mSkillHotkeyInfo[4] > 0, Hud.UISkillBtns!.SkillHotBtn[0]!.SkillSpr!.Object.IsActive);
        // The weapons change places, so the button for the other weapon still has something to
        // show.
        Assert.True(Hud.UIUseItem.uiSecondaryWeaponSet.itemIconSpr!.Object.IsActive);
    }

    [Fact]
    public void Who_is_refused_by_another_player_reads_so_and_goes_on()
    {
        var other = InGameManager.Instance!.Players.Skip(1).First(static player => player is { mValidState: true, IsAlive: true })!;
        (S01_GLOBAL_OBJECT.Instance.tTargetAvatarObjectIndex, S01_GLOBAL_OBJECT.Instance.tTargetAvatarObjectUniqIndex) = (other.ObjectIndex, other.UniqueNumber);
        // The request concerns whoever the global target numbers name. They were set by hand just
        // before, in place of a touch on the other player.
        Hud.UIActorInfo!.OnClickFriend();
        Assert.True(UIController.Instance!.IsActiveCommunityRequestPopup());
        ((Person)game.Server.Player.Zone.Find(ObjectSort.Player, other.ObjectIndex, other.UniqueNumber)!).Life = 0;       // he falls at that moment
        // No frame has passed since he fell on the server, so the client still takes him for alive
        // and the refusal has to come from the server.
        Hud.UIActorInfo.onFriendConfirmCallback();
        game.Reads(VynStringTable.Get(100461));
        Assert.False(UIController.Instance.IsActiveCommunityRequestPopup());
    }

    [Fact]
    public void Who_hunts_automatically_for_the_first_time_can_have_it_explained()
    {
        game.PressHud("AutoHunt");
        game.Press(Scenes.Find<UIPopUpCommon>()!.OKBtn);
        // Four presses lead from "1 / 5" to the fifth page, which is closed by another button.
        for (var page = 1; page < 5; page++)
        {
            game.Reads($"{page} / 5");
            game.Press(600927);                                                              // "Next"
        }
        game.Press(600931);
        game.Step();
        Assert.Null(Scenes.Find<UIAutoCombatTutorialPopup>());

        // The very first tap had already started the hunt. These two stop it and start it again,
        // so it has to end switched on, this time without a question.
        game.PressHud("AutoHunt");
        game.PressHud("AutoHunt");
        Assert.True(InGameManager.Instance!.mAUTO_COMBAT_STATE);
        Assert.Null(Scenes.Find<UIPopUpCommon>());                                           // it was explained
    }

    [Fact]
    public void In_a_war_of_the_peoples_the_bag_stays_and_the_ways_out_go_when_it_begins()
    {
        // Only the number changes and no zone is loaded, so the methods that fit the screen to a
        // zone are called by hand.
        S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER = 82;
        Hud.CheckActiveMiniMap();
        Hud.ActiveAutoButton(false);
        Assert.False(Hud.Object.Find("LogOut")!.IsActiveInTree || Hud.AutoCombat!.Object.IsActive);
        Assert.True(Hud.Object.Find("LeaveWar")!.IsActiveInTree);
        Hud.CheckStartLevelBattle();
        Assert.False(Hud.Object.Find("LeaveWar")!.IsActiveInTree);
        game.PressHud("TribeWarCharacterButton");
        game.Screen<UICharacterPanel>();
    }

    /// <summary>Whoever does something has the whole time again.</summary>
    [Theory]
    [InlineData("//world 3", 80, 60, 12084)]                                                 // a war of the peoples begins
    [InlineData("//world 22", 70, 300, 12088)]                                               // a raid
    public void Who_does_nothing_in_a_war_or_a_raid_is_warned_and_sent_home(string begin, int zone, int seconds, int warning)
    {
        const int second = FrameClock.FramesPerSecond, home = 4;
        Say("//level 30");
        game.StepUntil(static () => UtilitySetting.CurrentAvatar.mLevel == 30);
        (S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER, S01_GLOBAL_OBJECT.Instance.mCHANNEL_NUMBER) = (zone, 1);
        // Zone and channel are in place before the world begins; the constructor had chosen
        // channel 6.
        Say(begin);
        // With a limit of 60 seconds he idles for 29, walks for 3 and idles for 29 again. Had
        // walking not restarted the clock, 61 seconds would be over and he would be gone.
        game.Step((seconds - 31) * second);
        Input.SetKey(Key.W, true);
        game.Step(3 * second);
        Input.SetKey(Key.W, false);

        var toast = UIController.Instance!.PopUpCommonMsg!.LBMsg!;
        game.Step((seconds - 31) * second);
        Assert.NotEqual(VynStringTable.Get(warning, 30), toast.Text);
        // Now 31 seconds have passed since the key was released, just over the mark at which 30
        // remain. In the raid with its 300 seconds it is 271.
        game.Step(2 * second);
        Assert.Equal(VynStringTable.Get(warning, 30), toast.Text);
        // Half a second before the end: 59.5 of 60, or 299.5 of 300. The last warning stands and
        // he is not yet sent away; two seconds later he is.
        game.Step(28 * second + second / 2);
        Assert.Equal(VynStringTable.Get(warning, 1), toast.Text);
        Assert.NotEqual(home, game.Server.LastRequest<ZoneMoveRequest>().Slot);
        game.Step(2 * second);
        Assert.Equal((home, 1), (game.Server.LastRequest<ZoneMoveRequest>().Slot, game.Server.LastRequest<ZoneMoveRequest>().Zone));
    }

    [Fact]
    public void A_buff_that_ends_blinks_beside_one_that_lasts()
    {
        // The second column tells the two apart: the buff with 5 blinks, the one with 100 does
        // not. Rows 1 and 2 appear as icons 0 and 1.
        var rows = Own.AvatarInfo.mSkillBuffInfo;
        (rows[1, 0], rows[1, 1], rows[2, 0], rows[2, 1]) = (1, 5, 1, 100);
        var info = Hud.UICharacterInfo!;
        info.UpdateCharacterBuffInfo();
        // The icon fades out during one second and comes back during the next, so it is looked at
        // once near 0 and once near 1.
        game.Step(FrameClock.FramesPerSecond);
        Assert.InRange(info.buffSkillIConSpr[0]!.Alpha, 0, 0.1f);
        game.Step(FrameClock.FramesPerSecond);
        Assert.InRange(info.buffSkillIConSpr[0]!.Alpha, 0.9f, 1);
        Assert.Equal(1, info.buffSkillIConSpr[1]!.Alpha);
    }

    [Fact]
    public void A_level_whose_text_is_broken_is_read_as_the_text_stands()
    {
        // The brace is never closed, and string.Format throws on such a text. The label has to
        // show it unchanged instead.
        VynStringTable.Set(10180, "rank {0");
        // A fresh copy is initialised, so that its label is filled while the broken text is in the
        // table.
        var box = Hud.UIActorInfo!.Object.Copy(Hud.Object).Get<UIInGameActorInfo>()!;
        box.Initialize();
        Assert.Equal("rank {0", box.LBLv!.Text);
    }

    [Fact]
    public void A_game_master_who_hides_vanishes_when_the_server_says_so()
    {
        // The answer goes out with nothing filled in, so the 2 already in the record is what tells
        // that he hides.
        Own.AvatarInfo.mGMState = 2;
        game.Server.Tell(new GmStateAnswer());
        game.StepUntil(static () => !Own.Object.GetBelow<SkinnedRenderer>()!.Object.IsActiveInTree);
    }
}

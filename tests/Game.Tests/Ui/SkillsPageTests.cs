/*
 * Drives the skills page of the character window: learning, improving, laying skills on keys, and
 * the texts that describe them. The constructor opens tab 1; Rows and Row find the visible skills,
 * and Touch presses one and gives the page a step to react. Results are read from the client's
 * avatar through Own, from the page itself, and from the requests that the practice server has
 * received. Since the server answers later, a test waits for the changed avatar before it looks at
 * the page.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>A swordsman of level 30 has 29 skill points.</summary>
public sealed class SkillsPageTests : IDisposable
{
    const int FallingLeaf = 9, RisingCrane = 8, Shield = 82, Scripture = 5904;

    readonly TestGame game = TestGame.InTown(says: "//level 30");

    public SkillsPageTests() => Open(tab: 1);

    public void Dispose() => game.Dispose();

    static UISkill Page => UIController.Screen<UICharacterPanel>()!.Skill!;

    /// <summary>
    /// A reference to the avatar itself: reads see the present state, and writes change what the
    /// client believes without telling the server.
    /// </summary>
    static ref G_AVATAR_INFO Own => ref UtilitySetting.CurrentAvatar;

    /// <summary>
    /// Also serves to come back to the page later. The two steps give the rows time to fill before
    /// Rows is asked.
    /// </summary>
    void Open(int tab)
    {
        UIController.Open<UICharacterPanel>("UICharacter")!.TurnTo(2);
        Page.changeStep(tab);
        game.Step(2);
    }

    /// <summary>
    /// Hidden rows are left out, and the rest is sorted by place in the list, as the order in the
    /// tree need not be the order on the screen.
    /// </summary>
    static UISkillItem_New[] Rows =>
        [.. Page.Object.GetAllBelow<UISkillItem_New>().Where(static row => row.Object.IsActiveInTree).OrderBy(static row => row.CurrItemIndex)];

    /// <summary>
    /// Throws when the skill has no visible row or more than one.
    /// </summary>
    static UISkillItem_New Row(int skill) => Rows.Single(row => row.CurrSkillIndex == skill);

    void Touch(SceneObject? widget)
    {
        game.Press(widget!);
        game.Step();
    }

    [Fact]
    public void A_skill_is_learnt_laid_on_the_third_key_and_strikes()
    {
        // The first lesson takes 2 points and gives grade 2, so one constant serves for both: 29 -
        // 2 = 27 points remain. The improvement after it raises the grade by just one, to 3.
        const int cost = 2;
        Assert.Equal([RisingCrane, 4, 5, FallingLeaf, 10], Rows.Select(static row => row.CurrSkillIndex));       // the one at hand first
        Touch(Row(FallingLeaf).LearnButton!.Object);
        game.StepUntil(static () => UtilitySetting.GetCurrSkillLv(FallingLeaf) == cost);
        game.Step(2);
        Assert.Equal($"{29 - cost}", Page.SkillPointLabel!.Text);
        // Keys count from 0 here: the skill has gone to the second key, and the third is still
        // empty for the rest of the test.
        Assert.Equal((FallingLeaf, 0), (Own.mSkillHotkeyInfo[1], Own.mSkillHotkeyInfo[2]));                      // a free key takes it at once

        Touch(Page.UiSkillInfoSet!.UseSkillPointBtnCollider!.Object);
        game.StepUntil(static () => UtilitySetting.GetCurrSkillLv(FallingLeaf) == cost + 1);
        Page.QuickSlotManager!.Reset();

        Touch(Row(RisingCrane).Object);
        // Asks for a key for the skill. The key panel then takes the place of the details, and
        // exactly one of the two is visible at a time.
        Page.SetRegistrationCurrSkill(FallingLeaf, 3);
        game.Step();
        Assert.Equal((true, false), (Page.QuickSlotManager.Object.IsActive, Page.UiSkillInfoSet.Object.IsActive));
        Touch(Row(RisingCrane).Object);                                  // he looks at another one, which ends the question
        Assert.Equal((false, true), (Page.QuickSlotManager.Object.IsActive, Page.UiSkillInfoSet.Object.IsActive));
        Page.SetRegistrationCurrSkill(FallingLeaf, 3);
        game.Step();
        Touch(Page.QuickSlotManager.QuickSlots[2]!.Object);
        game.StepUntil(static () => Own.mSkillHotkeyInfo[2] == FallingLeaf);
        game.Step(2);
        // The details return to the skill that was laid on the key, not to the one touched last.
        Assert.Equal((false, true, FallingLeaf),
            (Page.QuickSlotManager.Object.IsActive, Page.UiSkillInfoSet.Object.IsActive, Page.UiSkillInfoSet.currSelectSkillIndex));

        UIController.Screen<UICharacterPanel>()!.DeActivateUI();
        Assert.True(S02_NETWORK_OBJECT.Instance.T_CHAT(1, "//monsters 1", ""));
        game.StepUntil(static () => InGameManager.Instance!.Enemys.Any(static monster => monster is { mValidState: true }));
        game.PressHud("NextTarget");
        // The HUD counts from 0 as well, so button 2 is the third key. The hit that reaches the
        // server must name the skill.
        game.PressHud("SkillHotBtn2");
        game.StepUntil(() => game.Server.Requests<HitRequest>().Any(static hit => hit.HitSkill == FallingLeaf));
    }

    /// <summary>The button that improves a skill takes the place of the one that has taught it.</summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 0)]
    [InlineData(true, 5)]
    public void A_double_tap_learns_a_skill_and_improves_nothing(bool isInList, int delay)
    {
        // With a delay the second tap comes just as the grade has arrived; without one it comes
        // four steps after the first.
        game.Server.Delay = delay;
        Touch(Row(FallingLeaf).Object);
        var button = isInList ? Row(FallingLeaf).LearnButton!.Object : Page.UiSkillInfoSet!.UseSkillPointBtnCollider!.Object;
        Touch(button);
        if (delay == 0) game.Step(4);
        else game.StepUntil(static () => UtilitySetting.GetCurrSkillLv(FallingLeaf) > 0);                       // he has just touched it again
        // Taps the place on the screen and not the button, because by now another button may lie
        // under the finger.
        game.Tap(Sight.PointOf(button));
        // Long enough for a second request to reach the server, if the tap had caused one.
        game.Step(10 + delay);
        Assert.Single(game.Server.Requests<UseSkillPointRequest>());
    }

    [Fact]
    public void Each_weapon_has_its_own_arts_and_keys()
    {
        const int sabre = 14001, firstOfSabre = 12;
        Assert.True(S02_NETWORK_OBJECT.Instance.T_CHAT(1, $"//item {sabre}", ""));
        // A slot below 0 means that the item is not in the bag yet.
        game.StepUntil(static () => UtilitySetting.Get_InventoryInfoSlotIndex(sabre) >= 0);
        S02_NETWORK_OBJECT.Instance.T_INVENTORY_TO_EQUIP(UtilitySetting.Get_InventoryInfoSlotIndex(sabre), EquipSlot.Weapon);
        game.StepUntil(static () => Own.mWeapon == 2);
        // Tab 1 has been open since the constructor, so the test turns away and back before it
        // looks for the sabre's skills.
        Open(tab: 0);
        Open(tab: 1);
        // Weapon 2 has mark 1, since the marks count from 0.
        Assert.True(Page.WeaponPreset!.CheckMarkSpr[1]!.Object.IsActive);
        Touch(Row(firstOfSabre).LearnButton!.Object);
        // The keys of both weapons lie in one array. The sabre's first skill goes to place 4, and
        // place 0 keeps the sword's skill.
        game.StepUntil(static () => Own.mSkillHotkeyInfo[4] == firstOfSabre);
        Assert.Equal(RisingCrane, Own.mSkillHotkeyInfo[0]);
    }

    [Fact]
    public void The_shield_comes_from_a_scripture_and_lies_on_one_key_only()
    {
        Assert.True(S02_NETWORK_OBJECT.Instance.T_CHAT(1, $"//item {Scripture}", ""));
        game.StepUntil(static () => UtilitySetting.Get_InventoryInfoSlotIndex(Scripture) >= 0);
        S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(UtilitySetting.Get_InventoryInfoSlotIndex(Scripture), -1, -1);
        game.StepUntil(static () => UtilitySetting.GetCurrSkillLv(Shield) > 0);
        Open(tab: 2);
        Touch(Row(Shield).RegistrationBtn);
        Touch(Page.QuickSlotManager!.QuickSlots[1]!.Object);
        game.StepUntil(static () => Own.mSkillHotkeyInfo[1] == Shield);
        game.Step(2);

        // Asks for a key once more, though the shield already lies on the second. The third key
        // must then refuse it and stay empty.
        BroadCastMessenger<int, int>.Broadcast(BCMsgID.UI_SET_REGISTRAT_SKILL, Shield, 0);
        game.Step();
        Touch(Page.QuickSlotManager.QuickSlots[2]!.Object);
        game.Reads(VynStringTable.Get(100339));
        Assert.Equal(0, Own.mSkillHotkeyInfo[2]);
    }

    [Theory]
    [InlineData(0, 1, 100335)]                                           // no points
    [InlineData(9, 23, 100336)]                                          // the highest grade
    public void Whoever_cannot_learn_reads_why(int points, int grade, int refusal)
    {
        // Only the client's copy is changed. The refusal therefore has to come from the page,
        // before anything is sent.
        Own.mSkillPoint = points;
        // A row holds the skill in column 0 and its grade in column 1; the skill's row is searched
        // for, as its place is not fixed here.
        for (var row = 0; row < 10; row++)
            if (Own.mSkillInfo[row, 0] == RisingCrane) Own.mSkillInfo[row, 1] = grade;
        Page.Learn(RisingCrane, 0);
        game.Reads(VynStringTable.Get(refusal));
        Assert.Empty(game.Server.Requests<UseSkillPointRequest>());
    }

    /// <summary>The first two lines for the present grade and for the next one; a line without a value is gone, whatever it said before.</summary>
    [Theory]
    [InlineData(4, "50(%) 3(s) 20(M)", "50(%) 3(s) 20(M)")]
    [InlineData(5, "50(%) 20(M)", "50(%) 20(M)")]
    [InlineData(8, "114.0(%) 2.6(M)", "120.0(%) 2.6(M)")]
    [InlineData(1, "20(s) 20(s) Yourself", "19(s) 19(s) Yourself")]
    [InlineData(2, "7 m/s Yourself", "7.1 m/s Yourself")]
    [InlineData(3, "15(M) Yourself", "15.7(M) Yourself")]
    [InlineData(82, "500(%) 10(s) Yourself", "500(%) 10(s) Yourself")]
    [InlineData(7, "10(%) 300(s) Yourself", "10(%) 300(s) Yourself")]
    public void The_details_tell_what_a_skill_does_and_what_the_next_grade_brings(int skill, string now, string next)
    {
        var details = Page.UiSkillInfoSet!;
        details.SetSkillInfoData(skill);
        // Labels 0 to 2 belong to the present grade and 3 to 5 to the next. Skill 8, for example,
        // goes from 114.0(%) to 120.0(%) while its 2.6(M) stays.
        Assert.Equal((now, next), (Lines(0), Lines(3)));

        // Joins the visible ones of three labels and strips the colour marks. Skill 5 yields two
        // values because one of its labels is hidden.
        string Lines(int first) => string.Join(' ', details.SelectedSkillOptionValueLabels[first..(first + 3)]
            .Where(static label => label!.Object.IsActive).Select(static label => label!.Text.Replace("[84D8FE]", "").Replace("[-]", "")));
    }
}

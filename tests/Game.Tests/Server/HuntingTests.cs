/*
 * Plays hunts, skills, jumps and river crossings in a running game and checks them frame by frame.
 * Player is the character as the server keeps him and Own the same character as the client moves
 * him, so a test can change one side and watch the other follow. GoHunting, FindRiver and Become
 * bring about a situation, while Hunt and Use play it through and check on the way. Each test gets
 * its own game, which begins in town and ends with Dispose.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>A player fights monsters with the whole game between him and them.</summary>
public sealed class HuntingTests : IDisposable
{
    /// <summary>
    /// Turns seconds into frames for Step: 6 * Fps is 180 frames, or six seconds.
    /// </summary>
    const int Fps = 30;

    readonly TestGame game = TestGame.InTown();

    public void Dispose() => game.Dispose();

    Player Player => game.Server.Player;

    static PlayerActor Own => TestGame.Player;

    /// <summary>A newcomer knows no more than what the buttons tell him.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void The_first_monster_falls_within_a_minute_to_who_runs_ahead(int town)
    {
        // The tribe is kept in three places, the server's record, the look it shows and the
        // client's avatar, and all three are changed together before he travels.
        Player.Info.mTribe[0] = Player.Self.Look.mTribe[0] = UtilitySetting.CurrentAvatar.mTribe[0] = town;      // at home nobody fights him
        if (town != Player.Zone.Number) game.Travel(town);
        var (start, before) = (Clock.Time, Player.Info.mExperience);
        Input.SetKey(Key.W, true);
        // He runs until a living monster is within 15 of where the client has him, with no help
        // from automatic hunting.
        game.StepUntil(() => Player.Zone.Objects.OfType<Monster>()
            .Any(static one => one.Life > 0 && Vector3.Distance(one.Place, Own.GetCoord1()) < 15));
        Input.SetKey(Key.W, false);
        game.Step(5);
        // This condition also acts each time it is asked. It presses the target button until a
        // monster is chosen, then the attack button while his action has no target, and otherwise
        // just waits for the experience to rise.
        game.StepUntil(() =>
        {
            if (InGameManager.Instance!.TargetForActorObjectSort != ObjectSort.Monster) UIInGame.Instance!.Onclick_ChangeTarget();
            else if (Own.ActionInfo.mTargetObjectSort == 0) UIInGame.Instance!.OnClickNormalATTACK();
            return Player.Info.mExperience > before;
        });
        // The lower bound counts too: a monster that falls in under 10 seconds stands too close to
        // the start.
        Assert.InRange(Clock.Time - start, 10, 60);
    }

    [Fact]
    public void Blows_land_however_long_a_frame_takes()
    {
        const int craneHeights = 6;
        game.Travel(craneHeights);
        Assert.True(S02_NETWORK_OBJECT.Instance.T_CHAT(ChatType.Nearby, "//monsters 3 24", ""));                 // ogres, too strong for him
        // Forty frames of the greatest length must be enough for the three to kill him. Blows lost
        // within a long frame would leave him alive.
        game.Step(40, FrameClock.LongestFrame);
        Assert.Equal(0, Player.Self.Life);
    }

    [Fact]
    public void The_character_hunts_alone_for_ten_minutes_dies_rises_and_hunts_again()
    {
        GoHunting();
        Hunt(minutes: 8);
        Assert.InRange(Player.Info.mLevel, 3, 8);
        Assert.True(Player.Info.mInventorySilverMoney > 700);
        Assert.InRange(UtilitySetting.Get_inventoryItemTotalAmount(UtilitySetting.CurrentAvatar.mItemHotkeyInfo[1]), 0, 19);     // potions for mana

        game.StepUntil(() =>
        {
            // Repeated each frame, so that no healing saves him from the next blow. Math.Min
            // leaves a life of 0 alone, so his death isn't undone.
            Player.Self.Life = Math.Min(Player.Self.Life, 1);                                    // which the character doesn't know
            return Own.ActionInfo.mIndex == ActionKind.Dies;
        });
        game.Step(6 * Fps);
        // Death has to switch automatic hunting off. GoHunting presses the same button again
        // later, which would otherwise stop the hunt instead of starting it.
        Assert.False(InGameManager.Instance!.mAUTO_COMBAT_STATE);
        Assert.True(S02_NETWORK_OBJECT.Instance.T_REVIVE(0));
        game.StepUntil(static () => Own.ActionInfo.mIndex == ActionKind.Stands);

        Player.Info.mInventoryInfo[1] = Items.None();                                            // without potions, plain blows do
        // The slot was emptied on the server only. This tells the client, which would otherwise
        // still count on the potions.
        Player.TellSlot(0, 1);
        GoHunting();
        Hunt(minutes: 2);
    }

    [Theory]
    [InlineData(0.49f, 20, 1)]
    [InlineData(0.5f, 20, 0)]                                                                    // half is what the player has chosen
    [InlineData(0.1f, 0, 0)]                                                                     // the key is there, the potion is gone
    public void A_potion_is_drunk_when_life_runs_low(float life, int potions, int drunk)
    {
        ref readonly var own = ref UtilitySetting.CurrentAvatar;
        // Finds the slot through the first hotkey and changes only the number in it, so that with
        // 0 the key stays set but has nothing behind it.
        own.mInventoryInfo[UtilitySetting.Get_InventoryInfoSlotIndex(own.mItemHotkeyInfo[0])].mDuplication = potions;
        (Own.AvatarInfo.mLifeInfo[0], Own.AvatarInfo.mLifeInfo[1]) = (1000, (int)(1000 * life));
        game.Step(5);
        // At 490 of 1000 exactly one request goes out in five frames, at 500 none, and at 100 with
        // an empty slot none either. Asking anew each frame would give more than one.
        Assert.Equal(drunk, game.Server.Requests<UseItemHotkeyRequest>().Count());
    }

    [Fact]
    public void A_long_jump_goes_where_the_camera_looks_and_the_next_one_has_to_wait()
    {
        var start = Own.GetCoord1();
        // With the camera at 90 the jump has to lead along X: more than 1 that way, and less than
        // 1 to either side along Z.
        InGameManager.Instance!.MainCamObj!._angle.X = 90;
        UIInGame.Instance!.OnClickLJump();
        game.StepUntil(static () => Own.ActionInfo.mIndex == ActionKind.LongJumpRises);
        game.Step(5);
        game.PressHud("CommonSkills2");                                                          // again in the air: straight down
        Assert.Equal(ActionKind.LongJumpFalls, Own.ActionInfo.mIndex);
        game.StepUntil(static () => ActionKind.IsStanding(Own.ActionInfo.mIndex));
        var way = Own.GetCoord1() - start;
        Assert.True(way.X > 1 && Math.Abs(way.Z) < 1, $"{way}");

        var jumps = game.Server.Requests<ActionRequest>().Count(static request => request.Action.mIndex == 51);
        UIInGame.Instance.OnClickLJump();
        game.Step(11 * Fps);
        Assert.Equal(1, jumps);
        // After eleven seconds the wait must be over, so this press has to start action 51, the
        // one counted in the requests above.
        UIInGame.Instance.OnClickLJump();
        game.Step(2);
        Assert.Equal(51, Own.ActionInfo.mIndex);
    }

    /// <summary>Falls into the river beside the first town.</summary>
    /// <returns>A place on each bank.</returns>
    (Vector3 Here, Vector3 There) FindRiver()
    {
        var river = new Vector3(-106, 0, 62);
        S02_NETWORK_OBJECT.Instance.T_CHAT(1, FormattableString.Invariant($"//go {river.X} {river.Z}"), "");
        game.StepUntil(static () => Own.ActionInfo.mIndex == ActionKind.TreadsWater);
        // From here on the place where he really floats is the middle, not the rough one he was
        // sent to.
        river = Own.GetCoord1();
        var ground = S04_UTILITY_OBJECT.Instance;
        // Eighteen directions in steps of 10 are enough, because -way covers the other half of the
        // circle. Of those whose two banks pass CHECK_PATH_TEST, the narrowest crossing wins.
        var across = Enumerable.Range(0, 18).Select(static way => Geometry.Way(way * 10))
            .Where(way => ground.CHECK_PATH_TEST(Bank(way), Bank(-way), 0)).MinBy(way => WidthTo(way) + WidthTo(-way));
        return (Bank(across), Bank(-across));

        // Walks outwards one unit at a time until there is no water. If the first dry step is 7,
        // the result is 7. At 60 it gives up, so First always finds a number.
        float WidthTo(Vector3 way) => Enumerable.Range(1, 60).First(width => width == 60 || !ground.IsCurrCheckOnWater(river + way * width, 2));

        Vector3 Bank(Vector3 way)
        {
            // Two units past the water's edge, so that he stands clear of it: a width of 7 puts
            // the bank 9 from the middle.
            var place = river + way * (WidthTo(way) + 2);
            return place with { Y = ground.GET_Y_COORD(place.X, place.Y + 2, place.Z) };
        }
    }

    [Fact]
    public void Who_hunts_alone_leaves_alone_what_lives_beyond_the_river()
    {
        const int standard = 409;                                                                // stays where it is
        var (here, there) = FindRiver();
        // The monster must be near enough to tempt him, or leaving it alone would prove nothing.
        Assert.InRange(Vector3.Distance(here, there), 4, 29);
        Player.GoTo(here);
        game.StepUntil(static () => Own.ActionInfo.mIndex == ActionKind.Stands);
        // ToList makes a copy first, because Remove changes the collection being walked. With the
        // others gone, the monster across the river is the only prey.
        foreach (var monster in Player.Zone.Objects.OfType<Monster>().ToList()) Player.Zone.Remove(monster);
        Player.Zone.Add(new Monster(standard, there, Player.Zone.Ground!, seed: 1));
        game.Step(5);
        UIInGame.Instance!.OnClickAutoCombat();
        for (var frame = 0; frame < 10 * Fps; frame++)
        {
            game.Step();
            // Checked in each of the 300 frames, since a short swim could be over by the end.
            Assert.True(Own.ActionInfo.mIndex is not (ActionKind.TreadsWater or ActionKind.Swims));
        }
        UIInGame.Instance.OnClickAutoCombat();
        UIInGame.Instance.Onclick_ChangeTarget();                                                // the player himself may swim there
        // The monster could be chosen all along, so it was automatic hunting that passed it over.
        Assert.Equal(ObjectSort.Monster, InGameManager.Instance!.TargetForActorObjectSort);
    }

    [Fact]
    public void Who_hunts_alone_and_fell_into_the_river_swims_ashore()
    {
        // The banks don't matter here. What counts is that FindRiver leaves him in the water.
        FindRiver();
        UIInGame.Instance!.OnClickAutoCombat();
        var since = Clock.Time;
        game.StepUntil(static () => ActionKind.IsStanding(Own.ActionInfo.mIndex));
        // The lower bound shows that he really had to swim and wasn't standing from the start.
        Assert.InRange(Clock.Time - since, 1, 20);
        Assert.False(S04_UTILITY_OBJECT.Instance.IsCurrCheckOnWater(Own.GetCoord1(), 2));
    }

    [Theory]
    [InlineData(true)]                                                                           // his hunting ground lies behind him
    [InlineData(false)]                                                                          // what he meant is beyond the river
    public void Who_hunts_alone_strikes_back(bool isFarFromPost)
    {
        const int standard = 409, wild = 2;
        var (here, there) = FindRiver();
        Player.GoTo(here);
        game.StepUntil(static () => Own.ActionInfo.mIndex == ActionKind.Stands);
        foreach (var monster in Player.Zone.Objects.OfType<Monster>().ToList()) Player.Zone.Remove(monster);
        var beyond = new Monster(standard, there, Player.Zone.Ground!, seed: 1);
        Player.Zone.Add(beyond);
        game.Step(5);
        UIInGame.Instance!.OnClickAutoCombat();
        // Either his post is moved 28 away from the bank, on the side turned from the river, or
        // his current action is aimed at the monster on the other bank. In both cases he has a
        // reason to overlook the one that comes next.
        if (isFarFromPost) Own.mAUTO_HUNT_POST_COORD = here + (here - there).Normalized() * 28;
        else
            (Own.ActionInfo.mTargetObjectSort, Own.ActionInfo.mTargetObjectServerIndex, Own.ActionInfo.mTargetObjectUniqueNumber) =
                (beyond.Sort, beyond.Index, beyond.Unique);
        Assert.True(S02_NETWORK_OBJECT.Instance.T_CHAT(ChatType.Nearby, $"//monsters 1 {wild}", ""));
        var before = Player.Info.mExperience;
        // The experience has to come from fighting back, since no button is pressed for him any
        // more.
        game.StepUntil(() => Player.Info.mExperience > before);
    }

    void Hunt(int minutes)
    {
        const int longestRest = 25;                                                              // seconds; new monsters come after 20
        var (before, since) = (default((int, Vector3, int)), 0);
        for (var frame = 0; frame < minutes * 60 * Fps; frame++)
        {
            game.Step();
            // A change in action, place or mana counts as a sign of life and starts the rest anew.
            // Standing still with the same mana for 25 * 30 = 750 frames fails the test.
            var now = (Own.ActionInfo.mIndex, Own.GetCoord1(), Own.AvatarInfo.mManaInfo[1]);
            if (now != before) (before, since) = (now, frame);
            Assert.True(frame - since < longestRest * Fps, $"nothing happened for {longestRest} s: {now}");
            Assert.True(Player.Self.Life > 0);
        }
    }

    void GoHunting()
    {
        game.StepUntil(() => Player.Zone.Objects.OfType<Monster>().Any());
        // Puts him 2 beside a monster that is present, so that the hunt doesn't begin with a
        // search.
        Player.GoTo(Player.Zone.Objects.OfType<Monster>().First(static one => one.IsPresent).Place + new Vector3(2, 0, 0));
        game.StepUntil(static () => Own.ActionInfo.mIndex == ActionKind.Stands);
        // The button switches back and forth, so automatic hunting has to be off when this method
        // is called.
        UIInGame.Instance!.OnClickAutoCombat();
    }

    public static TheoryData<int, int> Weapons =>
        [.. from tribe in Enumerable.Range(1, 3) from weapon in Enumerable.Range(1, 3) select (tribe, weapon)];

    [Theory, MemberData(nameof(Weapons))]
    public void Every_skill_begins_works_and_ends(int tribe, int weapon)
    {
        const int hitInfo = 21, standard = 409;                                                  // which never strikes back
        var tables = S03_DATA_OBJECT.Instance;
        Become(tribe, weapon);
        game.StepUntil(() => Player.Zone.Objects.OfType<Monster>().Any());
        var target = new Monster(standard, Player.Self.Place + new Vector3(1.5f, 0, 0), Player.Zone.Ground!, seed: 1);
        Player.Zone.Add(target);
        game.Step(10);
        var world = InGameManager.Instance!;
        (world.TargetForActorObjectSort, world.TargetForActorObjectIndex, world.TargetForActorObjectUniqNumber) =
            (target.Sort, target.Index, target.Unique);

        var wounds = 0;
        // Counts the messages with opcode 21, one for each wound. The count is set back to 0
        // before each attack.
        S02_NETWORK_OBJECT.Instance.Arrived = (opcode, _) => wounds += opcode == hitInfo ? 1 : 0;
        // The wounds expected of attacks 1 to 10 on a single target, with attack 1 at index 0: the
        // second skill must strike three times.
        int[] blows = [1, 3, 1, 1, 3, 1, 3, 1, 1, 3];
        // Sorts the skills by their grade for this tribe and weapon. Single below then demands
        // exactly one skill for each grade from 1 to 10.
        var skills = Enumerable.Range(1, 138).ToLookup(skill => tables.GetSkillGradeBySkillIndex(tribe, weapon, skill));
        for (var attack = 1; attack <= blows.Length; attack++)
        {
            var skill = skills[attack].Single();
            wounds = 0;
            Use(skill, attack is 3 or 8 ? Own.DO_REGION_ATTACK_SKILL : Do);
            // The skill stands on both sides only so that a failure names it.
            Assert.Equal((skill, blows[attack - 1]), (skill, wounds));
        }

        foreach (var skill in (int[])[tables.GetDamageSkillIndex(tribe), tables.GetWeaponBuffSkillIndex(tribe, weapon), 82, 83])
        {
            var buffs = Buffs();
            Use(skill, Do);
            // Each of these skills must fill a row that was empty. Renewing a buff that already
            // runs would not raise the count.
            Assert.True(Buffs() > buffs, $"{skill} does nothing");
        }
        var (hold, free) = (tables.GetLockSkillIndex(tribe), tables.GetFreeSkillIndex(tribe));
        // Holding may fail, so it gets up to eight tries and stops as soon as the monster shows
        // action 9, that of one held fast. Freeing it is tried the same way.
        for (var attempt = 0; attempt < 8 && target.Action.mIndex != 9; attempt++) Use(hold, Do);               // luck decides
        Assert.Equal(9, target.Action.mIndex);
        for (var attempt = 0; attempt < 8 && target.Action.mIndex == 9; attempt++) Use(free, Do);
        Assert.NotEqual(9, target.Action.mIndex);

        static int Buffs() => Enumerable.Range(0, 11).Count(static row => Own.AvatarInfo.mSkillBuffInfo[row, 0] > 0);
        static bool Do(int skill) => Own.DO_SKILL(skill, tCheckMessageState: true, tCheckPresentTarget: false, tLimitAttackObjectNum: 1);
    }

    [Fact]
    public void Who_holds_one_enemy_fast_and_means_another_one_holds_both_once()
    {
        const int standard = 409;
        Become(tribe: 1, weapon: 1);
        var targets = new[] { 1.5f, -1.5f }.Select(aside =>
            new Monster(standard, Player.Self.Place + new Vector3(aside, 0, 0), Player.Zone.Ground!, seed: 1)).ToArray();
        foreach (var target in targets) Player.Zone.Add(target);
        game.Step(10);
        var (world, hold) = (InGameManager.Instance!, S03_DATA_OBJECT.Instance.GetLockSkillIndex(1));
        foreach (var target in targets)
        {
            (world.TargetForActorObjectSort, world.TargetForActorObjectIndex, world.TargetForActorObjectUniqNumber) =
                (target.Sort, target.Index, target.Unique);
            // The second tap comes eight frames after the first and must not lead to a second
            // request. Four taps in all may give only two.
            for (var taps = 0; taps < 2; taps++)
            {
                InputManager.Instance!.ACT_SKILL(hold);
                game.Step(8);
            }
        }
        // Leaves time for a hold that was tapped while another was still under way.
        game.Step(3 * Fps);
        // Compares the order as well: first the one, then the other, each once.
        Assert.Equal(targets.Select(static target => target.Index), game.Server.Requests<ActionRequest>()
            .Where(static request => request.Action.mIndex == ActionKind.HoldsFast).Select(static request => request.Action.mTargetObjectServerIndex));
    }

    /// <summary>Makes another one of the player's character, on both ends of the line.</summary>
    void Become(int tribe, int weapon)
    {
        (Player.Info.mTribe[0], Player.Info.mWeapon) = (tribe, weapon);
        (Own.AvatarInfo.mTribe[0], Own.AvatarInfo.mWeapon) = (tribe, weapon);
        (UtilitySetting.CurrentAvatar.mTribe[0], UtilitySetting.CurrentAvatar.mWeapon) = (tribe, weapon);
        // Level and skills are given on the server's side, so callers have to step the game before
        // they use a skill.
        Player.SetLevel(100);
        Player.LearnAll();
    }

    void Use(int skill, Func<int, bool> use)
    {
        // Restores him first, so that what earlier skills used up can't be the reason for a
        // refusal.
        Player.Heal();
        game.Step(2);
        var action = Own.GetSkillMotionIndex(skill);
        Assert.True(use(skill), $"{skill} is refused");
        game.Step(2);
        Assert.Equal((skill, action), (skill, Own.ActionInfo.mIndex));
        // Runs until the motion ends, for 90 frames at most. A skill still in its motion by then
        // fails the check below, and so does one that ends in anything but standing.
        for (var frame = 0; frame < 3 * Fps && Own.ActionInfo.mIndex == action; frame++) game.Step();
        Assert.True(ActionKind.IsStanding(Own.ActionInfo.mIndex), $"{skill} ends in {Own.ActionInfo.mIndex}");
    }
}

/*
 * Checks the practice server's fighting rules from a client's side: walking, biting, dying, loot,
 * skills, potions, outlaws and a raid boss. A test sets the scene by writing to the server's
 * state, such as Player.Self.Place or Life, and then claims blows through Hit, which the server
 * may believe or ignore. Claim, steps and check must follow in that order, since messages travel
 * only while client.Game steps, and thirty frames make a second. Deeds and Next read the monsters'
 * actions out of the messages heard so far, whereas Answer waits for a message and uses it up.
 */
using static Vantor.Game.ActionKind;
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>Fights monsters by hand, as a client does: it sees the blows land and says so.</summary>
public sealed class FightTests : IDisposable
{
    /// <summary>
    /// Action numbers as monsters use them. In the test about dying, the name Die means the local
    /// function there and not this number.
    /// </summary>
    const int Walk = 3, Run = 4, Bite = 5, Die = 7;

    readonly TestClient client = new();

    public void Dispose() => client.Dispose();

    Player Player => client.Server.Player;

    IEnumerable<Monster> Monsters => Player.Zone.Objects.OfType<Monster>();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void The_first_monster_lives_a_minutes_walk_away_and_falls_to_a_newcomer(int tribe)
    {
        // The distance a character runs in sixty seconds at default speed, to be compared with the
        // length of a way.
        const float minute = 60 * S01_GLOBAL_OBJECT.DEFAULT_CHARACTER_RUN_SPEED;
        client.Play(tribe: tribe);
        client.Game.StepUntil(() => Monsters.Any());
        var land = Player.Zone.Ground!.LandAround(Towns.Arrival(tribe).Place);
        // Each monster is given the Way of the walkable spot nearest to it, so the first one is
        // the nearest on foot from the arrival point and not as the crow flies.
        var first = Monsters.OrderBy(monster => land.MinBy(spot => Vector3.Distance(spot.Place, monster.Place)).Way).First();
        Assert.InRange(land.MinBy(spot => Vector3.Distance(spot.Place, first.Place)).Way, 20, minute);

        var blows = 0;
        Player.Self.Place = first.Place + Vector3.UnitX;
        client.Game.Step(10);
        // The limit ends the loop if blows have no effect; the range below then reports the
        // failure.
        while (first.Life > 0 && blows < 100)
        {
            Hit(first);
            blows++;
            client.Game.Step(20);
        }
        Assert.InRange(blows, 2, 12);
        Assert.InRange(Player.Self.Life, Player.Self.Look.mLifeInfo[0] / 2, Player.Self.Look.mLifeInfo[0]);
    }

    [Fact]
    public void A_monster_wanders_notices_bites_dies_leaves_something_and_comes_back()
    {
        client.Play();
        client.Game.StepUntil(() => Monsters.Any());
        var monster = Monsters.First();
        // Only this monster is left, so each monster action heard later is its own. The list is
        // copied first because Remove changes what is being walked through.
        foreach (var other in Player.Zone.Objects.Where(one => one is Hunter or Monster && one != monster).ToList()) Player.Zone.Remove(other);
        var home = monster.Place;
        Player.Self.Place = home + new Vector3(40, 0, 0);
        client.Game.Step(30 * 30);
        Assert.NotEqual(home, monster.Place);
        var walks = Deeds(Walk);
        Assert.NotEmpty(walks);
        // A walking monster must look where it goes: its front is the bearing from the first to
        // the second coordinate, within 0.1.
        Assert.All(walks, static walk => Assert.Equal(
            Bearing.Of(new Vector3(walk.Action.mCoord_2) - new Vector3(walk.Action.mCoord_1)), walk.Action.mFront, 0.1f));

        // At 40 units it merely wandered; at 8 it must notice him, run and then bite.
        Player.Self.Place = monster.Place + new Vector3(8, 0, 0);
        var chase = Next(Run);
        Assert.InRange(chase.Action.mSpeed, 5, 10);
        var bite = Next(Bite);
        Assert.Equal((ObjectSort.Player, Player.Self.Unique), (bite.Action.mTargetObjectSort, bite.Action.mTargetObjectUniqueNumber));
        var health = Player.Self.Life;
        // The client claims the same bite three times. Only the first claim may cost life, so one
        // HitMessage is taken below, and none is left after five more frames.
        for (var i = 0; i < 3; i++) Hit(monster, Bite, state: 2);                    // it was one bite
        var bitten = client.Answer<HitMessage>();
        client.Game.Step(5);
        Assert.Equal((ObjectSort.Player, ObjectSort.Monster, health - bitten.Damage), (bitten.VictimSort, bitten.AttackerSort, Player.Self.Life));
        Assert.Empty(client.Heard<HitMessage>());

        // Kept because the monster comes back as the same object under another unique number,
        // which the last check relies on.
        var unique = monster.Unique;
        while (monster.Life > 0)
        {
            Hit(monster);
            client.Game.Step(20);
        }
        Next(Die);
        Assert.True(client.Answer<ExperienceMessage>().Experience > 0);
        client.Game.Step(30 * 6);
        Assert.Contains(client.Heard<DeleteMonsterObjectMessage>(), one => one.UniqueNumber == unique);

        var silver = Player.Info.mInventorySilverMoney;
        var loot = new DroppedItem(Items.New(Items.Silver, 7), Player.Self.Name, Player.Self.Place);
        Player.Zone.Add(loot);
        // Waits until the client has been told of the item before reaching for it.
        client.Answer<InsertItemObjectMessage>();
        client.Game.Step(10);
        // Picking up is claimed like a blow, with the reaching action and the item as its target.
        // The answer carries the new total of silver, not the 7 gained.
        Hit(loot, ActionKind.Reaches);
        Assert.Equal(silver + 7, client.Answer<InventoryMessage>().Item.mDuplication);
        Assert.Equal(loot.Unique, client.Answer<DeleteItemObjectMessage>().UniqueNumber);

        client.Game.Step(30 * 16);
        Assert.True(monster is { Life: > 0, IsPresent: true } && monster.Unique != unique);
    }

    /// <summary>A changed client can say what it likes.</summary>
    [Fact]
    public void Blows_from_afar_too_fast_or_with_unknown_skills_do_nothing()
    {
        client.Play();
        client.Game.StepUntil(() => Monsters.Any());
        var monster = Monsters.First(static one => one.Kind == 3);
        Player.SetLevel(1);
        Hit(monster);
        client.Game.Step(2);
        Assert.Equal(monster.Data.mLife, monster.Life);

        // He now stands on the monster, so distance can no longer be the reason why the next blow
        // fails.
        Player.Self.Place = monster.Place;
        client.Game.Step(10);
        Network.T_HIT(1, monster.Place.X, monster.Place.Y, monster.Place.Z, monster.Sort, monster.Index, monster.Unique, 75, 122);
        client.Game.Step(2);
        Assert.Equal(monster.Data.mLife, monster.Life);
        // Fifty claims without a step between them arrive as a burst, of which at most eight may
        // count.
        for (var i = 0; i < 50; i++) Hit(monster);
        client.Game.Step(2);
        Assert.InRange(client.Heard<HitMessage>().Count, 1, 8);
    }

    [Fact]
    public void Nobody_does_what_others_could_not_show()
    {
        client.Play();
        client.Game.Step(5);
        var (place, before) = (Player.Self.Place, Player.Self.Action.mIndex);
        foreach (var unknown in new[] { -1, 0, 126 })
        {
            Network.T_G_ACTION_INFO_1(unknown, 0, place.X, place.Y, place.Z, 0, 0, 0, 0, 0, 0, 0, 0);
            client.Answer<ActionRefusedMessage>();
            // The second message of an action is tried too, as it could otherwise slip in an
            // action whose beginning was refused.
            Network.T_G_ACTION_INFO_2(unknown, 0, place.X, place.Y, place.Z);
            client.Game.Step(2);
            Assert.Equal(before, Player.Self.Action.mIndex);
        }
    }

    [Fact]
    public void A_skill_costs_mana_when_it_begins_and_a_buff_when_it_works()
    {
        client.Play();
        var (attack, buff) = (8, 11);
        // Too little for the skill, so its beginning is refused.
        Player.Self.Mana = 5;
        Do(66, attack);
        Assert.Single(client.Heard<ActionRefusedMessage>());

        Player.Heal();
        var mana = Player.Self.Mana;
        Do(66, attack);
        Assert.Equal(mana - Player.Self.Mana, S03_DATA_OBJECT.Instance.GetManaSize(attack, 1));
        Do(67, 9);                                                               // never learned
        // Heard still includes the refusal for lack of mana, so the unlearned skill brings the
        // count to two.
        Assert.Equal(2, client.Heard<ActionRefusedMessage>().Count);

        Player.LearnAll();
        Player.SetLevel(30);
        // Read again, since learning and the new level may have changed it.
        mana = Player.Self.Mana;
        Do(63, 0);
        Assert.Equal(mana, Player.Self.Mana);
        // Beginning the buffs cost nothing. This second message says that they take effect, and
        // only now are 120 + 90 = 210 mana taken.
        Network.T_G_ACTION_INFO_2(ActionKind.StrengthensWeapon, 0, Player.Self.Place.X, Player.Self.Place.Y, Player.Self.Place.Z);
        client.Game.Step(2);
        Assert.Equal(mana - 120 - 90, Player.Self.Mana);
        Network.T_G_ACTION_INFO_2(ActionKind.StrengthensWeapon, 0, Player.Self.Place.X, Player.Self.Place.Y, Player.Self.Place.Z);
        client.Game.Step(2);
        Assert.Equal(mana - 120 - 90, Player.Self.Mana);                         // it works once
        Assert.True(client.Heard<ObjectSkillBuffMessage>().Exists(message => message is { Buff: 1, Value1: 30, Value2: > 10 }));
        // One second more than ten minutes, after which the buff must have been reported again
        // with the value 0.
        client.Game.Step(30 * 601);
        Assert.True(client.Heard<ObjectSkillBuffMessage>().Exists(message => message is { Buff: 1, Value1: 0 }));

        void Do(int action, int skill)
        {
            var place = Player.Self.Place;
            Network.T_G_ACTION_INFO_1(action, 0, place.X, place.Y, place.Z, place.X, place.Y, place.Z, 0, skill, 0, 0, 0);
            client.Game.Step(2);
        }
    }

    [Fact]
    public void Who_dies_lies_for_five_seconds_and_rises_as_he_chooses()
    {
        client.Play();
        client.Game.StepUntil(() => Monsters.Any());
        Player.SetLevel(20);
        Player.Info.mExperience = 100_000;
        var place = Player.Self.Place;

        Die();
        // Six messages count down from 5 to 0 inclusive, all within the six seconds that Die lets
        // pass.
        Assert.Equal([5, 4, 3, 2, 1, 0], client.Heard<ReviveTimeMessage>().Select(static message => message.Time));
        var penalty = Player.Info.mExperiencePenalty;
        // What death takes is remembered as a penalty, so the two always add up to the former
        // 100,000 here; the scroll can then give it back.
        Assert.Equal(100_000, Player.Info.mExperience + penalty);
        Assert.True(penalty > 0);

        Network.T_REVIVE(2);                                                     // without the scroll
        client.Answer<ActionRefusedMessage>();
        Player.Give(Items.New(1037));
        Network.T_REVIVE(2);
        client.Game.Step(2);
        Assert.Contains(client.Heard<ActionMessage>(), message => message.UniqueNumber == Player.Self.Unique && message.Action.mIndex == 1);
        // The scroll restores experience and full life and is used up, hence slot -1.
        Assert.Equal((100_000, Player.Self.Look.mLifeInfo[0], -1), (Player.Info.mExperience, Player.Self.Life, Items.Find(ref Player.Info, 1037)));
        Assert.InRange(Vector3.Distance(place, Player.Self.Place), 0, 3);

        Die();
        Player.SetLevel(21);                                                     // others have slain what he had wounded
        // A new level usually brings fresh life, but it must not raise the dead.
        Assert.Equal(0, Player.Self.Life);
        Network.T_REVIVE(0);
        client.Game.Step(2);
        Assert.Equal(Towns.Arrival(1).Place, Player.Self.Place);

        void Die()
        {
            var bandit = Monsters.First(static monster => monster.Kind == 3);
            client.Heard<ActionMessage>();
            // Also stores the place in the test's own variable, so that rising on the spot can be
            // measured from where he really fell.
            Player.Self.Place = place = bandit.Place + new Vector3(1, 0, 0);
            Player.Self.Life = 1;
            // With one life left the first bite that counts is fatal. It is claimed once per frame
            // until the server accepts one.
            while (Player.Self.Life > 0)
            {
                client.Game.Step();
                Hit(bandit, Bite, state: 2);
            }
            client.Game.Step(30 * 6);
        }
    }

    [Fact]
    public void Potions_from_the_keys_heal_and_run_out()
    {
        client.Play();
        const int potion = 23, worth = 35;                                       // percent
        var (most, slot) = (Player.Self.Look.mLifeInfo[0], Items.Find(ref Player.Info, potion));
        // Exactly two potions: one for the first drink and one for the last, after which the key
        // finds nothing.
        Player.Info.mInventoryInfo[slot].mDuplication = 2;
        Player.Self.Life = 1;
        Network.T_USE_ITEM_HOTKEY(1);
        Assert.Equal(1, client.Answer<InventoryMessage>().Item.mDuplication);
        // The pattern binds a single answer to drunk, so that result and slot come from the same
        // message instead of waiting for a second one.
        Assert.Equal((0, 1), (client.Answer<UseItemHotkeyAnswer>() is var drunk ? drunk.Result : -1, drunk.Slot));
        // Healing is a share of full life added to the 1 he had: with 200 at most, 1 + 200 * 35 /
        // 100 = 71.
        Assert.Equal(1 + most * worth / 100, client.Answer<ObjectLifeMessage>().Life);
        Network.T_USE_ITEM_HOTKEY(1);                                            // at once again
        Assert.NotEqual(0, client.Answer<UseItemHotkeyAnswer>().Result);
        // Ninety frames are three seconds, enough for the next potion to be allowed.
        client.Game.Step(90);
        Network.T_USE_ITEM_HOTKEY(1);
        Assert.Equal(0, client.Answer<InventoryMessage>().Item.mIndex);
        Assert.Equal(0, client.Answer<UseItemHotkeyAnswer>().Result);
        client.Game.Step(90);
        Network.T_USE_ITEM_HOTKEY(1);
        // The waiting time is over again, so this refusal comes from the empty slot.
        Assert.NotEqual(0, client.Answer<UseItemHotkeyAnswer>().Result);
    }

    [Fact]
    public void Outlaws_fight_people_but_not_where_there_is_peace()
    {
        var session = client.SignIn().GameID;
        client.Create("Baramsae");
        client.Enter(session);
        Network.T_OUTLAW_STATE(1);
        client.Game.StepUntil(() => Player.Zone.Ground is not null);
        // He is an outlaw already, yet nobody can be wounded in the starting zone.
        Assert.Equal(0, Wound());

        Player.SetLevel(30);
        // The journey to zone 22 goes through a portal, so he is placed at the one that leads
        // there.
        Player.Self.Place = S03_DATA_OBJECT.Instance.GET_PORTAL_FOR_ZONE(1)!.Single(static portal => portal.mToZoneIndex == 22).Place;
        Network.T_ZONE_1(2, 22, 0);
        client.EnterAt(client.Answer<ZoneMoveAnswer>(), session);
        client.Game.StepUntil(() => Player.Zone.Ground is not null);
        Assert.True(Wound() > 0);

        // Same zone and same outlaw as before; only the battle state differs, and it must protect
        // people of his own tribe.
        client.Server.Game.World.mTribeOccupationBattleState = GameServer.Begun;     // his people fight for the ford
        Assert.Equal(0, Wound());
        Player.SetLevel(60);
        Player.Info.mPremiumDungeonTime = 10;
        Network.T_ZONE_1(ZoneMove.OverMap, 50, 0);
        client.EnterAt(client.Answer<ZoneMoveAnswer>(), session);
        client.Game.StepUntil(() => Player.Zone.Ground is not null);
        Assert.Equal(0, Wound());

        int Wound()
        {
            // The victim is a new Hunter on the player's own spot with the player's tribe copied
            // to it, so neither distance nor a foreign tribe decides the outcome. The result is
            // the life it has lost, 0 where peace holds.
            var other = new Hunter(Player.Self.Place, Player.Zone.Ground!, 0);
            Player.Info.mTribe.CopyTo(other.Look.mTribe);
            Player.Zone.Add(other);
            client.Game.Step(10);
            for (var i = 0; i < 20; i++)                                         // some blows miss
            {
                Hit(other);
                client.Game.Step(5);
            }
            return other.Look.mLifeInfo[0] - other.Life;
        }
    }

    /// <summary>The player stands in the boss's way and bears what it does.</summary>
    [Fact]
    public void A_raid_boss_shows_all_he_can_and_turns_at_half_his_life()
    {
        // Action numbers the boss must show while calm, and those he may show only once he is
        // furious.
        int[] calm = [302, 301, 501, 542, 543, 551, 552], furious = [202, 401, 521, 544, 561, 562, 563, 564, 746, 747, 748, 749];
        client.Play();
        Player.SetLevel(169);
        Player.Self.Place = new(4, 7, 185);
        client.Game.StepUntil(() => Monsters.Any());
        // Clears the zone so that Single below can find nobody but the boss.
        foreach (var monster in Monsters.ToList()) Player.Zone.Remove(monster);
        Network.T_CHAT(2, "//boss", "");
        client.Game.StepUntil(() => Monsters.Any());
        var boss = Monsters.Single();

        Watch(seconds: 90);
        Assert.Superset(calm.ToHashSet(), Done());
        Assert.Empty(Done().Intersect(furious));
        Assert.All(client.Heard<RaidAttackMessage>(), static message => Assert.InRange(message.Count, 2, 8));

        // Beaten down to a third, he is well past the half at which he changes.
        while (boss.Life > boss.Data.mLife / 3)
        {
            Hit(boss);
            Watch(seconds: 1);
        }
        Watch(seconds: 120);
        Assert.Superset(furious.ToHashSet(), Done());
        var marked = client.Heard<RaidAttackMessage>().SelectMany(static message => message.Places).ToList();
        // Each storm that moves must end within half a unit of a place that a RaidAttackMessage
        // has marked, so that players were warned of it.
        Assert.All(client.Heard<ActionMessage>().Where(static message => message.Action is { mIndex: 564, mSpeed: > 0 }),
            storm => Assert.Contains(marked, place => Vector3.Distance(place, new(storm.Action.mCoord_2)) < 0.5f));

        while (boss.Life > 0)
        {
            Hit(boss);
            Watch(seconds: 1);
        }
        client.Game.Step(30 * 8);
        Assert.Empty(Monsters);

        // Collects from all messages heard so far, which is why the calm actions are still among
        // them later and the checks ask for supersets, not equality.
        HashSet<int> Done() => [.. client.Heard<ActionMessage>().Where(message => message.ObjectSort == ObjectSort.Monster)
            .Select(static message => message.Action.mIndex)];

        void Watch(int seconds)
        {
            for (var i = 0; i < seconds; i++)
            {
                client.Game.Step(30);
                // Healed once a second, or the boss would kill the player before he has shown
                // everything.
                Player.Heal();
            }
        }
    }

    [Fact]
    public void Others_hunt_around_the_town_and_sometimes_fall()
    {
        client.Play();
        client.Game.StepUntil(() => Monsters.Any());
        var hunters = Player.Zone.Objects.OfType<Hunter>().ToList();
        Assert.Equal(4, hunters.Count);
        // The command is given from where a hunter stands, and only then does the player step 35
        // units aside, leaving the ogres to the hunters.
        Player.Self.Place = hunters[0].Place;
        Network.T_CHAT(2, "//monsters 3 9", "");                            // ogres: the wolves here often fall before they strike back
        client.Game.Step();
        Player.Self.Place += new Vector3(0, 0, 35);                         // and he only watches
        // Four minutes of fighting, enough for blows in both directions and for at least one
        // monster to die.
        client.Game.Step(30 * 240);
        var blows = client.Heard<HitMessage>();
        Assert.Contains(blows, static blow => blow is { AttackerSort: ObjectSort.Player, VictimSort: ObjectSort.Monster });
        Assert.Contains(blows, static blow => blow is { AttackerSort: ObjectSort.Monster, VictimSort: ObjectSort.Player });
        Assert.NotEmpty(Deeds(Die));
        Assert.All(hunters, static hunter => Assert.InRange(hunter.Life, 0, hunter.Look.mLifeInfo[0]));
    }

    List<ActionMessage> Deeds(int action) =>
        [.. client.Heard<ActionMessage>().Where(message => message.ObjectSort == ObjectSort.Monster && message.Action.mIndex == action)];

    ActionMessage Next(int action)
    {
        // Looks at all messages heard so far, so it returns at once, without stepping, if such an
        // action is already among them. The newest one is returned.
        client.Game.StepUntil(() => Deeds(action).Count > 0);
        return Deeds(action)[^1];
    }

    /// <summary>
    /// Reports the player's own place as the server knows it, along with the target. State 1 claims
    /// his own blow; state 2 with Bite claims that the named monster has hit him. Nothing is
    /// returned, so callers step and then look at life or messages.
    /// </summary>
    void Hit(WorldObject other, int action = ActionKind.FirstBlow, int state = 1) =>
        Network.T_HIT(state, Player.Self.Place.X, Player.Self.Place.Y, Player.Self.Place.Z, other.Sort, other.Index, other.Unique, action, 0);
}

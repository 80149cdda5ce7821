/*
 * Holds numbers that are written into rules against the game's own tables, so that a change to
 * either side shows up here. The constructor starts a game, loads the texts and then the tables,
 * and the tests only read from them. Some tests go through fixed lists of numbers, others walk
 * whole tables and compare rows with each other or with the texts that players see.
 */
using static Vantor.Game.Tests.TestTables;

namespace Vantor.Game.Tests;

/// <summary>The real tables have what rules ask for by number.</summary>
public sealed class WorldTests : IDisposable
{
    readonly TestGame game = new();

    public WorldTests()
    {
        // Texts are loaded before the tables, because cells may name a text by its number.
        VynStringTable.RESetup();
        Assert.True(Data.Setup());
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Each case gives item numbers, then the second type value and the second equip value that all
    /// of them must have. Ranges include both ends.
    /// </summary>
    [Theory]
    [InlineData("22-36 ", 2, 1)]
    [InlineData("506-521 1019-1021 1031-1034 1042 1048 1051-1053 1551 1552 1115-1117 1122 1127 1147", 3, 1)]
    [InlineData("1030 1036 1037 1041 1043 1045 1050 1106 1107 1145 1146 1514 1518 1524 1528-1537 1556", 3, 1)]
    [InlineData("1002-1017", 22, 10)]
    [InlineData("2003-2026 2032-2034 2042-2047 2051-2059 2064 2065 2070-2072 2076 2077 2079 2081 2401 2501-2503", 31, 1)]
    [InlineData("2078 2080 2082-2088", 45, 1)]
    [InlineData("2601-2620", 27, 8)]
    [InlineData("3501-3517", 40, 1)]
    [InlineData("3601-3617", 41, 1)]
    [InlineData("3701-3717", 42, 1)]
    [InlineData("4017-4028", 6, 11)]
    [InlineData("1553", 43, 13)]
    [InlineData("6181-6204 1538-1543", 29, 15)]
    [InlineData("1544-1546", 3, 16)]
    [InlineData("5008 5108 5208 5308 5408 5508 5608 5708 5808", 5, 1)]
    [InlineData("40108", 32, 1)]
    [InlineData("40808", 39, 1)]
    [InlineData("41108", 46, 1)]
    public void Items_that_rules_name_are_of_their_kind(string numbers, int kind, int part)
    {
        // A single number splits into one part, so range[0] and range[^1] are the same and the
        // loop runs once: 1042 is checked as 1042 to 1042. The item is part of the compared tuple
        // only so that a failure names it.
        foreach (var range in numbers.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static range => range.Split('-')))
            for (var item = int.Parse(range[0]); item <= int.Parse(range[^1]); item++)
                Assert.Equal((item, kind, part), (item, Data.GET_TYPE_INFO_2_WITH_ITEM_DATA(item), Data.GET_EQUIP_INFO_2_WITH_ITEM_DATA(item)));
    }

    [Fact]
    public void What_is_called_bound_is_not_traded()
    {
        var bound = Data.mITEM_INFO.Rows.ToArray()
            .Where(static item => Data.GET_NAME_WITH_ITEM_DATA(item.mIndex).StartsWith("Bound ", StringComparison.Ordinal)).ToList();
        // Assert.All passes on an empty list, so without this line the test would prove nothing if
        // no name began with "Bound ".
        Assert.NotEmpty(bound);
        Assert.All(bound, static item => Assert.Equal(1, item.mCheckLock));
    }

    [Fact]
    public void Every_tribe_has_its_skills_manuals_and_story()
    {
        for (var tribe = 1; tribe <= 3; tribe++)
        {
            Assert.Equal(1, Data.GET_TYPE_INFO_1_WITH_SKILL_DATA(Data.GetRunSkillIndex(tribe)));
            for (var weapon = 1; weapon <= 3; weapon++)
            {
                // A grade above 0 marks a skill as an attack of this tribe and weapon.
                var attacks = Data.mSKILL_INFO.Rows.ToArray()
                    .Where(skill => Data.GetSkillGradeBySkillIndex(tribe, weapon, skill.mIndex) > 0).ToList();
                // Names are counted and not rows, since several rows may share one name.
                Assert.Equal(10, attacks.Select(skill => Data.GET_NAME_WITH_SKILL_DATA(skill.mIndex)).Distinct().Count());
                // The skill table counts tribes one higher than the loop does: tribe 1 is stored
                // as 2.
                Assert.All(attacks, skill => Assert.Equal((2, tribe + 1), (skill.mTypeInfo[0], skill.mTribeInfo[0])));
                // Manuals lie 100 apart, three weapons to a tribe: tribe 2 with weapon 3 gives
                // 5000 + 100 * 5 + 8 = 5508. The nine results run from 5008 to 5808, and the skill
                // that each manual names must have grade 8.
                var manual = 5000 + 100 * (3 * (tribe - 1) + weapon - 1) + 8;
                Assert.Equal(8, Data.GetSkillGradeBySkillIndex(tribe, weapon, Data.GET_SKILLNUMBER_WITH_ITEM_DATA(manual)));
            }
            for (var step = 1; step <= 19; step++)
            {
                var quest = Data.GET_INDEX_WITH_QUEST_DATA(tribe, step);
                // Each tribe's quests begin 250 after those of the tribe before: step 19 of tribe
                // 3 is quest 519.
                Assert.Equal(250 * (tribe - 1) + step, quest);
                Assert.NotEqual("", Data.GET_START_SPEECH_WITH_QUEST_DATA(quest, 1));
            }
        }
        Assert.False(Data.mQUEST_INFO.Has(20));                          // that it is missing ends all three stories
    }

    /// <summary>Texts name the kinds of weapons three times, each time in another order.</summary>
    [Theory]
    [InlineData(13)]
    [InlineData(16)]
    [InlineData(17)]
    [InlineData(21)]
    public void A_weapon_that_is_found_is_called_what_it_is(int kind)
    {
        // The first item of the kind stands for all of them. Its type text must appear exactly in
        // the message, but in the name upper and lower case may differ.
        var weapon = Data.mITEM_INFO.Rows.ToArray().First(item => item.mTypeInfo[1] == kind).mIndex;
        Assert.Contains(UtilitySetting.GetItemTypeLocalMessage(weapon), UtilitySetting.GetItemMsg(weapon, 1));
        Assert.Contains(UtilitySetting.GetItemTypeLocalMessage(weapon), Data.GET_NAME_WITH_ITEM_DATA(weapon), StringComparison.OrdinalIgnoreCase);
    }

    [Fact]
    public void Strength_and_prices_rise_with_every_level_and_rank()
    {
        // Starts at 2 because each level is compared with the one below. Equal values fail too, as
        // the rise must be strict.
        for (var level = 2; level <= 169; level++)
        {
            Assert.True(Data.GET_LIFE_WITH_LEVEL_DATA(level) > Data.GET_LIFE_WITH_LEVEL_DATA(level - 1));
            Assert.True(Data.GET_LEVEL_UP_EXPERIENCE_WITH_LEVEL_DATA(level) > Data.GET_LEVEL_UP_EXPERIENCE_WITH_LEVEL_DATA(level - 1));
        }
        for (var sword = 13002; sword <= 13013; sword++)
            Assert.True(Data.GET_ATTACK_POWER_WITH_ITEM_DATA(sword) > Data.GET_ATTACK_POWER_WITH_ITEM_DATA(sword - 1)
                && Data.GET_BUY_COST_WITH_ITEM_DATA(sword) > Data.GET_BUY_COST_WITH_ITEM_DATA(sword - 1));
    }

    /// <summary>Who reads where a stone stands finds that land on the map.</summary>
    [Theory]
    [InlineData(1, 23, 6)]
    [InlineData(2, 29, 9)]
    [InlineData(3, 35, 12)]
    public void Stones_stand_in_lands_that_are_on_the_map(int tribe, int ofMonsters, int ofWar)
    {
        Assert.Equal(Data.GetZoneData(ofMonsters).GetMapName(), UtilitySetting.GetTransferMonsterStoneZoneName(tribe));
        Assert.Equal(Data.GetZoneData(ofWar).GetMapName(), UtilitySetting.GetTransferWarStoneZoneName(tribe));
    }

    [Fact]
    public void What_a_mission_asks_for_lives_in_the_lands_that_it_names()
    {
        // Several zones may share one map name, so each name leads to a group. A name that no zone
        // has gives an empty group, which fails the search below instead of throwing.
        var lands = Data.mZONE_INFO.Rows.ToArray().ToLookup(static zone => zone.GetMapName());
        // Daily missions and declared quests come from different tables but are brought into one
        // shape, the subject and the first solution, which is the number of the monster.
        var missions = Data.mDAILY_MISSION_INFO.Rows.ToArray()
            .Select(static mission => (Subject: Data.GET_SUBJECT_WITH_DAILY_MISSION_DATA(mission.mIndex), Prey: mission.mSolution[0]))
            .Concat(Data.mDECLARE_QUEST_INFO.Rows.ToArray()
                .Select(static mission => (Subject: Data.GET_SUBJECT_WITH_DECLARE_DATA(mission.mIndex), Prey: mission.mSolution[0])));
        Assert.All(missions, mission =>
        {
            // The last line of a subject lists the lands, parted by " · ". For each name it is
            // enough that one zone of that name has the monster.
            foreach (var name in mission.Subject.Split('\n')[^1].Split(" · "))
                Assert.Contains(lands[name], land => Data.MonstersOf(land).Any(monster => monster.mIndex == mission.Prey));
        });
    }

    [Theory]
    [InlineData(307, 86)]
    [InlineData(308, 165)]
    public void Every_floor_of_a_tower_is_there(int tower, int firstFloor)
    {
        const int highestOfAll = 41;
        for (var floor = 1; floor <= (int)Data.GET_CONTENTS_DATA(tower).mScales[0]; floor++)
        {
            // Floor 15 is zone 41 in both towers, yet the count goes on as if it had its own
            // number: in tower 307 floor 14 is zone 99 and floor 16 is zone 101, with 100 left
            // out.
            var zone = floor == 15 ? highestOfAll : firstFloor + floor - 1;
            Assert.True(Data.mZONE_INFO.Has(zone), $"{zone}");
            Assert.Equal(floor, Journey.FloorOf(zone));
            // Seen from zone 1 each floor counts, seen from the tower's first floor only those
            // above it, and seen from the other tower's first floor none, not even the shared zone
            // 41.
            Assert.Equal((true, floor > 1, false), (Journey.IsWithinTower(1, zone), Journey.IsWithinTower(firstFloor, zone),
                Journey.IsWithinTower(firstFloor == 86 ? 165 : 86, zone)));          // nobody changes towers on their floors
        }
    }

    [Fact]
    public void What_is_open_is_open_and_nothing_is_closed_by_a_switch()
    {
        foreach (var key in new[] { 10, 11, 13, 14, 19, 20, 22, 23, 24, 25, 29, 301, 310, 403, 404, 405, 1000, 1002 })
            Assert.True(Data.GET_CONTENTS_ACTIVE_DATA(key));
        foreach (var key in new[] { 21, 401, 100004 }) Assert.False(Data.GET_CONTENTS_ACTIVE_DATA(key));
        Assert.Equal((6, 6), (S01_GLOBAL_OBJECT.Instance.MAX_CHARACTER_SLOT_SIZE, S01_GLOBAL_OBJECT.Instance.MAX_SHOW_CHARACTER_SLOT_SIZE));
    }
}

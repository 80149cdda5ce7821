/*
 * Checks the rules for soul animals: their gear, the hours of their forest, the boss area, riding,
 * and the display of remaining time. The constructor fills the item table with three series of
 * gear, which the gear tests address as first index plus improvement. The other tests set the
 * clock, the world, the avatar or a small scene before they ask UtilitySetting, since the answers
 * depend on that global state.
 */
using static Vantor.Game.Tests.TestTables;

namespace Vantor.Game.Tests;

public sealed class SoulAnimalTests : IDisposable
{
    /// <summary>
    /// The first index of each series, at improvement 0; Helmet + 12, or 3513, is the helmet at 12.
    /// </summary>
    const int Helmet = 3501, Saddle = 3601, Glove = 3701;

    readonly TestHost host = new();

    public SoulAnimalTests()
    {
        // Seventeen rows for each kind, improvements 0 to 16, so the series end at the limit that
        // enhancing must not pass.
        foreach (var (first, kind) in new[] { (Helmet, 40), (Saddle, 41), (Glove, 42) })
            for (var improve = 0; improve <= 16; improve++) Data.mITEM_INFO.Add(first + improve, (ref row) => row.mTypeInfo = [1, kind]);
    }

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(Helmet + 12, Saddle + 9, Glove + 10, 9, true)]
    [InlineData(Helmet + 12, Saddle + 9, 0, 0, false)]
    [InlineData(Helmet, Saddle, Glove, 0, true)]
    public void Gear_is_as_good_as_its_least_piece(int helmet, int saddle, int glove, int improve, bool canRide)
    {
        // The gear sits in the animal's first three sockets. Of 12, 9 and 10 the least is 9. An
        // empty socket gives 0 and forbids the saddle, but three pieces at 0 also give 0 and allow
        // it, so the number alone does not tell whether gear is missing.
        var animal = new ITEM_FACTOR { mIndex = 2601, mSocketInfo = [helmet, saddle, glove, 0, 0] };
        Assert.Equal((improve, canRide), (UtilitySetting.GetSoulAnimalMinimumEquipImprove(animal), UtilitySetting.IsCanUseSaddle(animal)));
    }

    [Theory]
    [InlineData(Helmet + 14, 5, 14, Helmet + 16, 16, true, true)]
    [InlineData(Glove + 15, 1, 15, Glove + 16, 16, false, false)]
    [InlineData(44, 5, 0, 1, 0, true, false)]                  // a sword
    public void Gear_is_enhanced_up_to_a_limit(int item, int more, int improve, int enhanced, int enhancedImprove,
        bool isEnhanceable, bool isGearToEnhance)
    {
        // Enhancing stops at 16: 14 and 5 more would be 19, but the result is Helmet + 16.
        // Something that is no gear gives item 1 and improvement 0.
        Assert.Equal((improve, enhanced, enhancedImprove),
            (UtilitySetting.GetSoulAnimalEquipImprove(item), UtilitySetting.GetSoulAnimalEquipEnhancedID(item, more),
                UtilitySetting.GetSoulAnimalEquipEnhancedImprove(item, more)));
        // The first question is also answered with yes for item 44, so it does not prove that an
        // item is gear; the second says no there.
        Assert.Equal((isEnhanceable, isGearToEnhance),
            (UtilitySetting.IsEnhanceableAnimalEquip(item), UtilitySetting.IsCanEnhancedSoulAnimalEquip(item)));
    }

    // The forest is open for everybody in the afternoon and at night for the tribe with the monster stone.
    [Theory]
    [InlineData("11:55", 5, -1, -1)]
    [InlineData("12:00", 3, 1, -1)]
    [InlineData("19:59", -1, 1, 10)]
    [InlineData("20:00", -1, -1, -1)]
    [InlineData("22:29", 8, -1, -1)]
    [InlineData("22:30", 6, 2, -1)]
    [InlineData("00:29", -1, 2, 10)]
    [InlineData("00:30", -1, -1, -1)]
    [InlineData("22:30", 6, -1, -1, 2)]
    [InlineData("22:30", -1, -1, -1, 1, false)]
    public void The_forest_of_the_animals_keeps_its_hours(string time, int news, int portal, int warning, int stone = 1, bool isStoneActive = true)
    {
        // The difference is negative for an earlier time of day: from noon to 11:55 it is -5
        // minutes, and the clock goes back 300 seconds.
        var minutes = (TimeOnly.Parse(time) - TimeOnly.FromDateTime(Clock.Local)).TotalMinutes;
        host.Time.Pass(minutes * 60);
        (UtilitySetting.CurrentAvatar.mTribe[0], S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO.mMonsterStone) = (1, stone);
        // A reward time of 1 is a second after the start of 1970 and thus long over; int.MaxValue
        // keeps the stone in force.
        S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO.mMonsterStoneWarRewardTime = isStoneActive ? int.MaxValue : 1;

        // -1 stands for no news, a closed portal or no warning. At 22:30 the news is 6 for stone
        // holders 1 and 2 alike, but the portal opens only for the avatar's own tribe, 1.
        Assert.Equal((news, portal, warning),
            (UtilitySetting.CheckSoulAnimalDungeonEnterCondition(0), UtilitySetting.CheckSoulAnimalDungeonEnterCondition(1),
                UtilitySetting.CheckSoulAnimalDungeonKickOutCondition()));
    }

    [Theory]
    [InlineData(46, 50, 50, 50, 0, true)]
    [InlineData(46, 60, 60, 60, 0, false)]                     // height counts
    [InlineData(45, 0, 0, 0, 0, false)]
    [InlineData(46, 0, 0, 0, 1, false)]
    public void A_boss_is_fought_near_the_middle_of_the_forest(int zone, float x, float y, float z, int penalty, bool fights)
    {
        S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER = zone;
        UtilitySetting.CurrentAvatar.mExperiencePenalty = penalty;
        var player = new SceneObject("player").Add<PlayerActor>();
        player.AvatarInfo.mG_ACTION_INFO.mCoord_1 = [x, y, z];
        new SceneObject("world").Add<InGameManager>().Players[0] = player;
        // There is no HUD yet, so the answer is no even for a player in the right place.
        Assert.False(UtilitySetting.Check_InSoulAnimalBossArea());

        var score = new SceneObject("score");
        var status = new SceneObject("status").Add<UIRaidBossStausBar>();
        status._raidDmgScoreObj = score;
        new SceneObject("hud").Add<UIInGame>().UIRaidBossStatus = status;
        // Measured from the origin, (50, 50, 50) is 86.6 away and counts, (60, 60, 60) is 103.9
        // away and does not. Without height the latter would be only 84.9 away.
        Assert.Equal(fights, UtilitySetting.Check_InSoulAnimalBossArea());
        // The score must be visible: hiding it ends the fight for a player who has not moved.
        score.IsActive = false;
        Assert.False(UtilitySetting.Check_InSoulAnimalBossArea());
    }

    [Theory]
    [InlineData(2610, 1, false, 10, -1)]
    [InlineData(2611, 1, true, -1, 1)]
    [InlineData(2620, 0, false, -1, 10)]
    public void Only_grown_up_breeds_are_ridden(int animal, int summoned, bool isRiding, int animalModel, int vehicleModel)
    {
        (UtilitySetting.CurrentAvatar.mEquipInfo[7].mIndex, UtilitySetting.CurrentAvatar.mAnimalSummonState) = (animal, summoned);
        // An animal has one of two models, and -1 stands for the other. Being summoned is not
        // enough to be ridden: 2610 is out but has no vehicle model, while 2620 has one but is not
        // out.
        Assert.Equal((isRiding, animalModel, vehicleModel),
            (UtilitySetting.IsRidingAnimal(), UtilitySetting.GetAnimalModelType(animal), UtilitySetting.GetVehicleModelType(animal)));
    }

    [Theory]
    [InlineData(3660, "1 h 1 min", "01:01:00")]
    [InlineData(3659, "soon", "01:00:59")]
    [InlineData(7200, "soon", "02:00:00")]                     // whole hours read like this
    [InlineData(90061, "25 h 1 min", "25:01:01")]
    public void Remaining_time_has_two_forms(int seconds, string text, string clock)
    {
        VynStringTable.Set(10177, "soon");
        VynStringTable.Set(10178, "{0} h {1} min");
        // 3659 seconds are one hour, no minutes and 59 seconds, and zero minutes select the short
        // text. Hours run on past a day: 90061 seconds are 25 hours, 1 minute and 1 second.
        Assert.Equal((text, clock), (UtilitySetting.Get_RemainTimeString(seconds), UtilitySetting.Get_RemainTimeStringD2(seconds)));
    }
}

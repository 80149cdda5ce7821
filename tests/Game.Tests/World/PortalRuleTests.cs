/*
 * Checks two answers to the same question: the light that a portal shows and what happens to a
 * player who stands in it. Arrange turns a row of test data into global state, one portal and its
 * guards. The first test then asks the world for the light; the second lets the player try to move
 * on and looks at the text he is told and the messages sent. The two can differ, since the light
 * does not stand for each condition of passage.
 */
namespace Vantor.Game.Tests;

/// <summary>
/// For whom a portal shines, and whom it carries on. The player's character is of the first tribe and stands in the portal, which is for
/// level 100.
/// </summary>
public sealed class PortalRuleTests : IDisposable
{
    const int Raid = 26;

    readonly TestPlayers game = new();
    readonly TestToast toast = new();
    readonly PlayerActor own;

    public PortalRuleTests() => own = game.Enter(0);

    public void Dispose() => game.Dispose();

    void Arrange(int zone, int icon, int goal, int level, int guards, string about)
    {
        // These are references, so what is written here lands in the shared state itself and is
        // seen by the rules under test.
        ref var avatar = ref UtilitySetting.CurrentAvatar;
        ref var world = ref Global.mG_WORLD_INFO;
        (Global.mZONE_NUMBER, Global.mCHANNEL_NUMBER, avatar.mTribe[0]) = (zone, 1, 1);
        // The level is held in two places, and both have to agree.
        avatar.mLevel = own.AvatarInfo.mLevel = level;
        // One place is allowed everywhere, so a single person makes the battle or the raid full,
        // and without the word "full" there is room.
        Array.Fill(world.mTribeOccupationBattleMaxPerson, 1);
        world.mDungeonRaidMaxPerson[0, 0, 0] = 1;
        // An empty text yields one empty word, which fits no case. A misspelt word is passed over
        // just as quietly, so a new condition needs its own case here.
        foreach (var word in about.Split(' '))
            switch (word)
            {
                case "vagabond": avatar.mTribe[1] = own.AvatarInfo.mTribe[1] = 1; break;
                case "crowded": Global.mCHANNEL_NUMBER = 2; break;
                case "killer": avatar.mKillPlayerPoint[1] = 1; break;
                // State 1 only announces the battle, and nobody gets in yet; state 2 opens it.
                case "announced": world.mTribeOccupationBattleState = 1; break;
                case "battle": world.mTribeOccupationBattleState = 2; break;
                case "monsterstone": world.mMonsterStoneWarState = 1; break;
                case "stones": world.mTribeStoneWarState = 2; break;
                // Two raids are opened, so that the row with another tribe's raid is refused for
                // the tribe and not because that raid is closed.
                case "raid": world.mDungeonRaidState[0, 0, 0] = world.mDungeonRaidState[0, 1, 0] = 2; break;
                case "ticket": (avatar.mInventoryInfoSize, avatar.mInventoryInfo[0].mIndex, avatar.mInventoryInfo[0].mDuplication) =
                    (1, 1514, 1); break;
                case "full": world.mTribeOccupationBattleNowPerson[0] = world.mDungeonRaidNowPerson[0, 0, 0] = 1; break;
                case "forest": TestTables.Data.mCONTENTS_ACTIVE_INFO.Add(303, static (ref row) => row.mActive = true); break;
            }
        // Only height, goal, icon and level are given, and x and z stay 0. The portal asks for
        // level 100, yet some goals ask for more: the battle in zone 22 shines 1 at level 112 and
        // 2 at 113.
        game.World.PORTAL = [new() { mIndex = 1, mPos_Y = TestPlayers.Ground, mMinimapIcon = icon, mToZoneIndex = goal, mLimitLevel = 100 }];
        game.World.SetGuardAroundPortal(1, guards);
    }

    /// <param name="light">1 he may not pass, 2 he may, 4 to the forest of the soul animals; 0 while that is closed, -1 none.</param>
    [Theory]
    [InlineData(4, 1, 5, 99, 3, "", 2)]                                // in his own land
    [InlineData(4, 2, 5, 99, 0, "", 1)]
    [InlineData(4, 2, 5, 100, 3, "", 2)]
    [InlineData(6, 2, 22, 112, 0, "battle", 1)]
    [InlineData(6, 2, 22, 113, 0, "battle", 2)]
    [InlineData(100, 1, 22, 112, 0, "battle vagabond", 1)]
    [InlineData(23, 3, 26, 99, 0, "", 1)]
    [InlineData(24, 3, 27, 99, 0, "", 2)]
    [InlineData(1, 4, 45, 100, 0, "forest", 4)]
    [InlineData(1, 4, 45, 100, 0, "", -1)]
    [InlineData(7, 1, 8, 100, 3, "", 1)]                               // in that of others
    [InlineData(7, 1, 8, 100, 0, "", 2)]
    [InlineData(7, 1, 8, 100, 3, "vagabond", 2)]
    [InlineData(7, 2, 22, 100, 3, "", 1)]
    [InlineData(7, 3, 16, 100, 0, "stones", 1)]
    [InlineData(7, 3, 16, 100, 0, "stones vagabond", 2)]
    [InlineData(7, 3, 8, 100, 0, "stones", 2)]
    [InlineData(22, 2, 4, 100, 3, "", 2)]                              // in nobody's land, home
    [InlineData(22, 2, 7, 100, 3, "", 1)]
    [InlineData(22, 3, 13, 100, 0, "", -1)]
    [InlineData(45, 4, 46, 100, 0, "", 2)]
    [InlineData(77, 4, 100, 100, 0, "", 4)]
    public void Its_light_tells_who_may_pass(int zone, int icon, int goal, int level, int guards, string about, int light)
    {
        Arrange(zone, icon, goal, level, guards, about);
        // The guards are passed once more, as the light is asked for a given number of them. From
        // zone 7 to 8, three guards give 1 and none give 2, while a vagabond gets 2 in spite of
        // three.
        Assert.Equal(light, game.World.SelcectPortalColor(1, guards));
    }

    /// <param name="way">2 through a portal, 6 into the forest of the soul animals, 7 out of it; 0 when he stays.</param>
    /// <param name="reason">The text that tells him why.</param>
    [Theory]
    [InlineData(1, 1, 4, 100, "", 2, 0)]
    [InlineData(1, 1, 4, 99, "", 0, 100615)]
    [InlineData(1, 1, 4, 100, "stones crowded", 0, 10017)]
    [InlineData(6, 1, 23, 100, "monsterstone crowded", 0, 10014)]
    [InlineData(1, 1, 22, 113, "announced", 0, 10011)]                 // to the battle for the dragon
    [InlineData(1, 1, 22, 113, "announced crowded", 0, 10010)]
    [InlineData(1, 1, 22, 113, "battle killer", 0, 10009)]
    [InlineData(1, 1, 22, 112, "battle", 0, 10012)]
    [InlineData(1, 1, 22, 113, "battle full", 0, 11975)]
    [InlineData(1, 1, 22, 113, "battle", 2, 0)]
    [InlineData(86, 1, 22, 113, "battle", 0, 100572)]
    [InlineData(1, 4, 45, 124, "forest", 6, 0)]
    [InlineData(1, 4, 45, 123, "forest", 0, 100615)]
    [InlineData(2, 4, 45, 124, "forest", 0, 100616)]
    [InlineData(45, 4, 1, 100, "", 7, 0)]
    [InlineData(45, 4, 2, 100, "", 0, 100616)]
    [InlineData(45, 4, 46, 100, "forest", 2, 0)]
    [InlineData(45, 4, 46, 100, "forest crowded", 0, 0)]
    [InlineData(115, 1, 25, 100, "vagabond", 0, 100616)]
    [InlineData(Raid, 1, 23, 100, "", 2, 0)]
    [InlineData(32, 3, 71, 113, "raid ticket", 0, 10018)]              // another tribe's raid
    [InlineData(Raid, 3, 70, 113, "ticket", 0, 10019)]
    [InlineData(Raid, 3, 70, 113, "raid ticket crowded", 0, 10025)]
    [InlineData(Raid, 3, 70, 113, "raid", 0, 10021)]
    [InlineData(Raid, 3, 70, 112, "raid ticket", 0, 10022)]
    [InlineData(Raid, 3, 70, 113, "raid ticket killer", 0, 10023)]
    [InlineData(Raid, 3, 70, 113, "raid ticket full", 0, 10024)]
    [InlineData(Raid, 3, 70, 113, "raid ticket", 2, 0)]
    public void It_carries_on_who_may_pass_and_tells_others_why_not(int zone, int icon, int goal, int level, string about, int way, int reason)
    {
        // No guards stand here, so each refusal comes from the other rules. The way into the
        // forest shows how these go beyond the light: at level 100 it already shines 4, but he is
        // carried only from 124, and at 123 he is told 100615.
        Arrange(zone, icon, goal, level, guards: 0, about);
        own.CheckZoneMove();
        // The raid level of the zone is handed over as text for those messages that name a level.
        toast.Said(reason, UtilitySetting.GET_LEVEL_STRING(UtilitySetting.GetRaidLevel(zone)));
        // Who stays sends nothing at all; who passes sends exactly one message, which ends in the
        // way he takes.
        Assert.Equal(way == 0 ? [] : [$"5:{way}"], game.Sent());
    }
}

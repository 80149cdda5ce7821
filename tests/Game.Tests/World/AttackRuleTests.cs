/*
 * Asks the game's world whom the player may attack or hold fast, and compares the answers with a
 * table. A row gives the zone, the channel and a few words; Arrange turns the words into the state
 * of the two characters and of Global, and the test joins one letter for each check that says yes.
 * The letters stand in a fixed order, so a row must spell its answer as A, R, L. xUnit makes a new
 * instance for each row, so the constructor lays the same ground each time.
 */
namespace Vantor.Game.Tests;

/// <summary>The player's character is of the first people, in the guild Cranes and the party Dawn; Sora is somebody else.</summary>
public sealed class AttackRuleTests : IDisposable
{
    readonly TestPlayers game = new();
    readonly PlayerActor own, sora;

    public AttackRuleTests()
    {
        (own, sora) = (game.Enter(0), game.Enter(1));
        (own.AvatarInfo.mGuildName, own.AvatarInfo.mPartyName) = ("Cranes", "Dawn");
        // Another guild than the player's, and the name that the words for war and alliance rely
        // on.
        sora.AvatarInfo.mGuildName = "Wolves";
        TestTables.Data.mCONTENTS_ACTIVE_INFO.Add(S14_CONTENTS_KEY.CONTENTS_KEY_25, (ref row) => row.mActive = true);        // towns are a refuge
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Has to run before the checks, which take zone and channel from Global and not as arguments.
    /// </summary>
    void Arrange(int zone, int channel, string about)
    {
        (Global.mZONE_NUMBER, Global.mCHANNEL_NUMBER) = (zone, channel);
        // A reference, so what is written below reaches Sora herself and not a copy.
        ref var he = ref sora.AvatarInfo;
        // An empty text still gives one word, the empty one, which fits no case and changes
        // nothing. The castle words "defends" and "attacks" pass through in the same way and are
        // dealt with by the monster test.
        foreach (var word in about.Split(' '))
            switch (word)
            {
                case "foreign": he.mTribe[0] = 2; break;
                case "vagabond": he.mTribe[1] = 1; break;
                // Gives both the same mark, so that they are of one people again, unlike
                // "vagabond", which sets only hers.
                case "vagabonds": own.AvatarInfo.mTribe[1] = he.mTribe[1] = 1; break;
                case "battle": Array.Fill(Global.mG_WORLD_INFO.mTribeLevelBattleState,
                    2); Global.mG_WORLD_INFO.mTribeOccupationBattleState = 2; break;
                // The war is noted on the player's side and finds Sora by her guild's name, as the
                // alliance does in the next case.
                case "war": Global.mG_GUILD_INFO.mWarName[1] = "Wolves"; break;
                case "ally": Global.mG_GUILD_INFO.mAllianceName[1] = "Wolves"; break;
                case "guild": he.mGuildName = "Cranes"; break;
                case "party": he.mPartyName = "Dawn"; break;
                // This changes the player and the next two change Sora, hence the different
                // answers in zone 150: AR for "outlaw", ARL for "wanted", AL for "ready".
                case "outlaw": own.AvatarInfo.mOutlawState = 1; break;
                case "wanted": he.mOutlawPoint = 1; break;
                case "ready": he.mOutlawReadyState = 1; break;
                // Says only that the player is in a duel, not with whom. Alone it leaves a
                // foreigner in zone 44 untouchable; with "rival" the row in zone 150 expects ARL.
                case "duel": own.AvatarInfo.mCommunityObjectInfo[0] = 3; break;
                // The opponent is named by both index and unique number, the same pair by which
                // the checks name their target.
                case "rival": own.AvatarInfo.mCommunityObjectInfo[2] =
                    sora.ObjectIndex; own.AvatarInfo.mCommunityObjectInfo[3] = sora.UniqueNumber; break;
                // Far from the middle of the town: in zone 1 a foreigner is spared without this
                // word and gives ARL with it.
                case "outside": sora.ActionInfo.mCoord_1[0] = 1000; break;
                // A spot in zone 65 where a foreigner, otherwise AR, is spared.
                case "gate": new Vector3(-75.3f, 0, -376.5f).CopyTo(sora.ActionInfo.mCoord_1); break;
                case "open": TestTables.Data.mCONTENTS_ACTIVE_INFO.Add(S14_CONTENTS_KEY.CONTENTS_KEY_27, (ref row) => row.mActive = true); break;
                // Automatic combat leaves only R to a foreigner in zone 44.
                case "auto": game.World.mAUTO_COMBAT_STATE = true; break;
                case "master": he.mGMState = 1; break;
                // The second value is the life that is left. The monster test sets it to 1 so that
                // its monster is alive.
                case "dead": he.mLifeInfo[1] = 0; break;
            }
    }

    /// <param name="answers">A: he may be attacked; R: an attack on everybody around may meet him; L: he may be held fast.</param>
    [Theory]
    [InlineData(150, 1, "", "")]
    [InlineData(150, 1, "outlaw", "AR")]
    [InlineData(150, 1, "wanted", "ARL")]
    [InlineData(150, 1, "ready", "AL")]
    [InlineData(150, 1, "wanted party", "")]
    [InlineData(150, 1, "wanted guild", "")]
    [InlineData(150, 1, "wanted ally", "")]
    [InlineData(150, 1, "war", "ARL")]
    [InlineData(150, 6, "war wanted", "")]
    [InlineData(55, 1, "war wanted", "")]                              // bought dungeons are peaceful
    [InlineData(150, 1, "foreign duel rival", "ARL")]
    [InlineData(44, 1, "foreign duel", "")]
    [InlineData(44, 1, "foreign dead", "")]
    [InlineData(44, 1, "foreign master", "L")]
    [InlineData(44, 1, "foreign auto", "R")]
    [InlineData(82, 1, "foreign", "")]
    [InlineData(82, 1, "foreign battle", "ARL")]
    [InlineData(43, 6, "vagabond battle", "ARL")]
    [InlineData(22, 1, "vagabonds battle wanted", "")]                 // who is of one people goes on to the last rules
    [InlineData(22, 1, "vagabonds wanted", "ARL")]
    [InlineData(65, 1, "foreign", "AR")]
    [InlineData(65, 1, "foreign gate", "")]
    [InlineData(74, 1, "wanted", "L")]
    [InlineData(74, 6, "outlaw wanted", "")]
    [InlineData(100, 6, "foreign", "ARL")]
    [InlineData(160, 1, "foreign", "ARL")]
    [InlineData(160, 6, "foreign", "")]
    [InlineData(168, 6, "foreign", "ARL")]                             // on every channel
    [InlineData(120, 6, "foreign", "")]
    [InlineData(30, 6, "foreign", "")]
    [InlineData(90, 6, "foreign", "ARL")]
    [InlineData(46, 6, "foreign", "ARL")]
    [InlineData(1, 1, "foreign", "")]
    [InlineData(1, 1, "foreign open", "ARL")]
    [InlineData(1, 1, "foreign outside", "ARL")]
    [InlineData(1, 1, "wanted outside", "ARL")]
    [InlineData(1, 6, "foreign outside", "")]
    public void Whom_the_player_may_attack(int zone, int channel, string about, string answers)
    {
        Arrange(zone, channel, about);
        var world = game.World;
        var (index, unique) = (sora.ObjectIndex, sora.UniqueNumber);
        // The last argument tells a direct attack, 0, from one on everybody around, 1. For
        // "foreign auto" in zone 44 the three checks say no, yes, no, which gives "R".
        Assert.Equal(answers, string.Concat(
            world.CHECK_ATTACK_TARGET_POSSIBLE(ObjectSort.Player, index, unique, 0) ? "A" : "",
            world.CHECK_ATTACK_TARGET_POSSIBLE(ObjectSort.Player, index, unique, 1) ? "R" : "",
            world.CHECK_STUN_TARGET_POSSIBLE(ObjectSort.Player, index, unique) ? "L" : ""));
        // Holds in all rows: the player's own attack on everybody around does not meet himself.
        Assert.False(world.CHECK_ATTACK_TARGET_POSSIBLE(ObjectSort.Player, own.ObjectIndex, own.UniqueNumber, 1));
    }

    /// <param name="kind">Its main type; 6 to 9 are guards.</param>
    [Theory]
    [InlineData(5, 0, 1, 0, "AL")]
    [InlineData(5, 6, 1, 0, "")]
    [InlineData(5, 6, 2, 0, "AL")]
    [InlineData(5, 8, 3, 0, "")]
    [InlineData(5, 9, 1, 0, "AL")]
    [InlineData(5, 9, 4, 0, "")]
    [InlineData(5, 6, 1, 0, "L", "outlaw")]
    [InlineData(5, 0, 1, 0, "", "duel")]
    [InlineData(398, 0, 1, 7, "L")]                                     // walls
    [InlineData(375, 0, 1, 7, "L", "defends")]
    [InlineData(371, 0, 1, 7, "AL", "defends")]
    [InlineData(371, 0, 1, 7, "L", "attacks")]
    [InlineData(375, 0, 1, 7, "AL", "attacks")]
    [InlineData(385, 0, 1, 7, "L", "attacks")]                          // a gate that does not stand any more
    [InlineData(375, 0, 1, 7, "AL")]
    [InlineData(375, 0, 1, 6, "L", "attacks")]
    public void Which_monsters_the_player_may_attack(int index, int kind, int tribe, int siege, string answers, string about = "")
    {
        // The monster's kind comes from this table row, which is laid before the monster is set
        // up.
        TestTables.Data.mMONSTER_INFO.Add(index, (ref row) => row.mTypeInfo = [kind, 0]);
        // Without a siege the monster stands in zone 4, otherwise in 65, where the castle's rules
        // count.
        Arrange(siege == 0 ? 4 : 65, 1, about);
        // Tribe 4 is no value of the first field but the mark in the second, as for a vagabond; 1
        // to 3 go into the first. Guards spare their own people: kind 6 spares tribe 1, 8 spares 3
        // and 9 spares 4.
        own.AvatarInfo.mTribe[tribe == 4 ? 1 : 0] = tribe == 4 ? 1 : tribe;
        // The player is of the Cranes. With neither word the castle belongs to the Wolves and the
        // Foxes attack it, so he has no part in the siege.
        ref var castle = ref Global.mG_CASTLE_INFO;
        (castle.mCastleWarState, Global.mG_GUILD_INFO.mGuildName) = (siege, "Cranes");
        (castle.mCastle_1_Master_GuildName, castle.mCastle_1_Attack_GuildName) = about switch
        {
            "defends" => ("Cranes", "Wolves"),
            "attacks" => ("Wolves", "Cranes"),
            _ => ("Wolves", "Foxes"),
        };

        var monster = game.World.Enemys[0] = new SceneObject("Monster").Add<EnemyActor>();
        monster.Initialize();
        (monster.MonsterInfo.mIndex, monster.MonsterInfo.mLifeInfo[1]) = (index, 1);
        // Index 7 and unique number 1 are what the checks below ask for; other numbers would not
        // name this monster.
        monster.Set(0, 7, 1, monster.MonsterInfo);
        // Only A and L are asked of monsters, so no row here holds an R.
        Assert.Equal(answers, string.Concat(
            game.World.CHECK_ATTACK_TARGET_POSSIBLE(ObjectSort.Monster, 7, 1, 0) ? "A" : "",
            game.World.CHECK_STUN_TARGET_POSSIBLE(ObjectSort.Monster, 7, 1) ? "L" : ""));
    }
}

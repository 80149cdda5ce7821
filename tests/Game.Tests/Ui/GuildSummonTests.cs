/*
 * Puts the guild's summon question to a running game in town and answers it. One test broadcasts
 * the question straight to the client, with the level and zone of its choice; the other has the
 * practice server ask it after a chat command. Both read the same popup and answer with message
 * 600003.
 */
namespace Vantor.Game.Tests;

/// <summary>The master of the guild calls the character, who stands in its town.</summary>
public sealed class GuildSummonTests : IDisposable
{
    readonly TestGame game = TestGame.InTown();

    public void Dispose() => game.Dispose();

    static bool IsAsked => UIController.Instance!.IsActiveCommunityResponsePopup();

    void Call(int zone)
    {
        // A popup left from the last call would make IsAsked true for a zone that should be
        // refused.
        UIController.Instance!.ClearPopup();
        BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_GUILD_GUILD_SUMMON_ASK, zone);
        game.Step();
    }

    [Fact]
    public void A_call_is_heard_where_the_character_may_go_and_only_the_living_follow()
    {
        ref var avatar = ref UtilitySetting.CurrentAvatar;
        foreach (var (level, zone, isAsked) in new[]
        {
            (1, 3, true), (1, 2100, true), (19, 4, false), (20, 4, true), (112, 1022, false), (113, 1022, true),
            (145, 44, false), (146, 44, true), (157, 50, false), (155, 168, true),
        })
        {
            avatar.mLevel = level;
            Call(zone);
            Assert.True(IsAsked == isAsked, $"level {level}, zone {zone}");
        }
        // The level is still 155 from the last row. In this state zone 22 is not asked about, but
        // zone 1 is.
        S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO.mTribeOccupationBattleState = 1;
        Call(22);
        Assert.False(IsAsked);

        Call(1);
        ref var life = ref InGameManager.Instance!.Players[0]!.AvatarInfo.mLifeInfo[1];
        var alive = life;
        // OK leaves the question open for the dead, so the second press needs no new call.
        life = 0;
        game.Press(600003);                                          // OK
        Assert.True(IsAsked);
        life = alive;
        game.Press(600003);
        Assert.False(IsAsked);
    }

    [Fact]
    public void Who_follows_the_call_comes_to_his_master()
    {
        const int forecourt = 4;
        foreach (var line in new[] { "//level 20", $"//summon {forecourt}" }) S02_NETWORK_OBJECT.Instance.T_CHAT(2, line, "");
        game.StepUntil(static () => IsAsked);
        game.Press(600003);
        game.StepUntil(static () => S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER == forecourt
            && InGameManager.Instance?.Players[0] is { mValidState: true });
    }
}

namespace Vantor.Game.Tests;

/// <summary>What becomes of a castle's gates, walls and keeps. The player's character defends it, on the western stretch of its wall.</summary>
public sealed class CastleLifeTests : IDisposable
{
    readonly TestPlayers game = new();

    public void Dispose() => game.Dispose();

    /// <param name="news">The text that the defenders hear; 0 for none.</param>
    [Theory]
    [InlineData(374, 54, 88, 100, 70, 10201)]
    [InlineData(374, -54, 88, 10, 0, 10206)]
    [InlineData(374, 0, -18, 60, 40, 10204)]
    [InlineData(387, 0, -88, 30, 20, 10209)]
    [InlineData(395, 0, 124, 10, 0, 10216)]
    [InlineData(396, 30, 156, 10, 0, 0)]                               // the prison is nobody's concern
    [InlineData(387, 0, -88, 100, 80, 0)]
    [InlineData(398, -30.7f, -88, 60, 50, 10217)]
    [InlineData(398, 30.7f, -88, 10, 0, 10218)]
    [InlineData(398, -30.7f, -88, 10, 0, 10218, "5:9")]                // he is brought in before he falls with it
    [InlineData(398, -30.7f, -88, 10, 0, 0, "5:10", "Wolves")]         // and who attacks it, out
    public void Its_defenders_hear_of_it_and_nobody_falls_with_a_wall(int kind, float x, float z, int before, int after, int news,
        string asked = "", string guild = "Cranes")
    {
        var global = S01_GLOBAL_OBJECT.Instance;
        (global.mZONE_NUMBER, global.mG_CASTLE_INFO.mCastle_2_Master_GuildName, global.mG_GUILD_INFO.mGuildName) = (66, "Cranes", guild);
        var controller = new SceneObject("Interface").Add<UIController>();
        controller.PopUpCommonMsg2 = new SceneObject("Banner").Add<UIPopUpCommonMsg2>();
        game.Enter(0, at: new(-30, TestPlayers.Ground, -90));
        var part = new SceneObject("Part").Add<EnemyActor>();
        part.Initialize();
        (part.MonsterInfo.mIndex, part.MonsterInfo.mLifeInfo[0], part.MonsterInfo.mLifeInfo[1]) = (kind, 100, before);
        new Vector3(x, 0, z).CopyTo(part.ActionInfo.mCoord_1);

        game.World.CheckShowLifeMessage(part, after);
        Assert.Equal(news == 0 ? [] : [VynStringTable.Get(news)], global.Queue_Msg);
        Assert.Equal(asked == "" ? [] : [asked], game.Sent());
    }
}

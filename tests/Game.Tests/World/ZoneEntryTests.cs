namespace Vantor.Game.Tests;

public sealed class ZoneEntryTests
{
    [Fact]
    public void The_character_stands_on_the_ground_of_his_home_town()
    {
        using var zone = new TestZone().Enter();
        var player = TestZone.World.Players[0]!;
        Assert.Equal(("Baram", true), (player.AvatarInfo.mAvatarName, player.mValidState));
        Assert.Equal([125], TestZone.Requests(zone.Wire.Sent(), 4));
        Assert.False(TestZone.World.DelayForTexture!.Object.IsActiveInTree);
        Assert.NotNull(UIInGame.Instance);

        zone.Wire.Receive(new ImproveEventAnswer { Time = 60 });
        Assert.Equal((60, 124), (TestZone.Global.mSuperImproveEventTime, TestZone.Requests(zone.Wire.Sent(), 4)[0]));
        zone.Wire.Step(90);
        Assert.Equal(2, player.ActionInfo.mIndex);                       // he has appeared
        Assert.Equal(S04_UTILITY_OBJECT.Instance.GET_Y_COORD(0, player.GetCoord1().Y, 0), player.Object.Position.Y, 3);
        Assert.InRange(Vector3.Distance(TestZone.World.WorldCam!.Object.Position, player.Object.Position), 1, 8);
        Assert.Empty(zone.Wire.Complaints);
    }

    [Theory]
    [InlineData("no such zone", 100537)]
    [InlineData("no server", 100537)]
    [InlineData("cut before the answer", 10221)]
    [InlineData("cut in the world", 10221)]
    public void Whatever_fails_on_the_way_leads_to_the_title_and_says_so(string failure, int text)
    {
        using var zone = new TestZone(failure == "no such zone" ? 999 : 1);
        if (failure == "no server") TestWire.Network.Inside = static (_, _) => null;
        if (failure == "cut in the world") zone.Enter();
        else zone.Open();
        if (failure.StartsWith("cut", StringComparison.Ordinal)) zone.Wire.HangUp();
        for (var i = 0; i < 2000 && Scenes.Current.Name != "M02_LOGIN"; i++) zone.Wire.Step();
        Assert.Equal("M02_LOGIN", Scenes.Current.Name);
        zone.Wire.Step(2);
        Assert.Contains(VynStringTable.Get(text), TestZone.Texts);
        zone.Wire.Step(30);
    }
}

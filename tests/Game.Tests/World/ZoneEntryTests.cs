/*
 * Plays the server to a client that enters a zone, with answers and hang-ups going through one
 * TestWire. Open loads the data and the play scene, LetIn then answers the entry request, and
 * LastRequest shows what the client sent in return. One test follows a successful entry until the
 * player stands on the ground, the other breaks the entry at different points and expects the
 * title with a message.
 */
using System.Buffers.Binary;

namespace Vantor.Game.Tests;

/// <summary>Opens the play scene and is the server of its zone.</summary>
public sealed class ZoneEntryTests : IDisposable
{
    readonly TestWire wire = new();

    public void Dispose() => wire.Dispose();

    /// <summary>
    /// The steps let the client send its entry request, which the first test reads right after this
    /// call.
    /// </summary>
    void Open(int zone = 1)
    {
        S05_PATCH_LOGIC.LoadData();
        Global.mZONE_NUMBER = zone;
        Scenes.Load("M07_GAME_PLAY");
        wire.Step(3);
    }

    void LetIn()
    {
        // Starts one unit above the ground, so that the later check of the height passes only once
        // the player has come down.
        var air = new Vector3(0, S04_UTILITY_OBJECT.Instance.GET_Y_COORD_FOR_YJ(0, 50, 0) + 1, 0);
        wire.Receive(new ZoneEntryAnswer { ObjectIndex = 5, UniqueNumber = 1, Object = TestGame.Person("Baram", action: 1, air) });
    }

    /// <summary>
    /// The number of a request is the first four bytes of what was sent.
    /// </summary>
    int LastRequest() => BinaryPrimitives.ReadInt32LittleEndian(wire.Sent());

    [Fact]
    public void Who_is_let_in_stands_on_the_ground_and_asks_for_the_state_of_the_world()
    {
        Open();
        Assert.True(InGameManager.Instance!.DelayForTexture!.Object.IsActiveInTree);
        Assert.Equal(6, LastRequest());
        LetIn();
        var player = TestGame.Player;
        Assert.Equal((5, 1, SceneLayer.LocalPlayer), (player.ObjectIndex, player.UniqueNumber, player.Object.Layer));
        // Each answer draws the next request: the entry brings 125, and the answer to that brings
        // 124.
        Assert.Equal(125, LastRequest());
        wire.Receive(new ImproveEventAnswer { Time = 60 });
        Assert.Equal((60, 124), (Global.mSuperImproveEventTime, LastRequest()));

        wire.Step(90);
        Assert.Equal(2, player.ActionInfo.mIndex);                       // he has appeared
        Assert.Equal(S04_UTILITY_OBJECT.Instance.GET_Y_COORD(0, player.GetCoord1().Y, 0), player.Object.Position.Y, 3);
        Assert.InRange(Vector3.Distance(InGameManager.Instance.WorldCam!.Object.Position, player.Object.Position), 1, 8);
        Assert.False(InGameManager.Instance.DelayForTexture.Object.IsActiveInTree);
        Assert.NotNull(UIInGame.Instance);
        Assert.Empty(wire.Complaints);
    }

    [Theory]
    [InlineData("no such zone", 100537)]
    [InlineData("no server", 100537)]
    [InlineData("no answer", 100537)]
    [InlineData("cut before the answer", 10221)]
    [InlineData("cut in the world", 10221)]
    public void Whatever_fails_on_the_way_leads_to_the_title_which_says_so(string failure, int text)
    {
        // Must come before Open, which already steps the client. The case "no answer" needs no
        // branch, as it merely never calls LetIn.
        if (failure == "no server") Network.Inside = static (_, _) => null;
        Open(failure == "no such zone" ? 999 : 1);
        if (failure == "cut in the world") LetIn();
        if (failure.StartsWith("cut", StringComparison.Ordinal)) wire.HangUp();
        // Stops as soon as the title is loaded; after 1860 steps without it the next check fails
        // instead of the loop running on.
        for (var frame = 0; frame < 62 * 30 && Scenes.Current.Name != "M02_LOGIN"; frame++) wire.Step();
        Assert.Equal("M02_LOGIN", Scenes.Current.Name);
        wire.Step();
        // Hidden labels are left out, so the message must really be on show.
        var read = Scenes.AllRoots().SelectMany(static root => root.GetAllBelow<Label>(includeHidden: false)).Select(static label => label.Text);
        Assert.Contains(VynStringTable.Get(text), read);
    }
}

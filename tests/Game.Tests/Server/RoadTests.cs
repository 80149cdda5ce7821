/*
 * Walks the real client's network code through server list, sign-in, character, zone, a step and
 * chat, once within the program and once over the network. Each stage needs what the one before it
 * returned: the session opens the zone, and the entry gives the place and number for the step.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>Plays the way into the world against the practice server, without a screen.</summary>
public sealed class RoadTests : IDisposable
{
    /// <summary>
    /// Made by the test itself, as the kind of connection is known only from its argument.
    /// </summary>
    TestClient client = null!;

    public void Dispose() => client.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_road_leads_from_the_server_list_to_a_chat_line(bool isOnNetwork)
    {
        client = new(isOnNetwork);
        using var practice = new PracticeServers(new(), content: "");
        S00_APP_DEF.Settings = practice.Redirect(new());
        // No result yet. The routine runs while the game is stepped and sets 0 on success.
        var list = -1;
        Network.StartRoutine(Network.GetLocateInfo_2(result => list = result));
        client.Game.StepUntil(() => list >= 0);
        Assert.Equal((0, GameServer.LoginPort), (list, Network.mLOCATE_INFO[0].mServerPort));

        var login = client.SignIn();
        Assert.Equal((0, 6, ""), (login.Result, login.Avatars.Length, login.Avatars[0].mAvatarName));
        // The tab at the end must be gone from the name that comes back.
        var created = client.Create("Baramsae\t", tribe: 2, weapon: 3);
        Assert.Equal((0, 1, "Baramsae", 18001), (created.Result, created.Slot, created.Avatar.mAvatarName, created.Avatar.mEquipInfo[5].mIndex));

        var entry = client.Enter(login.GameID);
        Assert.Equal(("Baramsae", 1, 1), (entry.Avatar.mAvatarName, entry.Avatar.mLevel, entry.Channel));
        Assert.True(entry.Object.mLifeInfo[1] > 0);
        Network.T_GET_EXTREME_IMPROVE_EVENT_STATE_BY_ONE_USER();
        client.Answer<ImproveEventAnswer>();

        var place = entry.Object.mG_ACTION_INFO.mCoord_1;
        Network.T_G_ACTION_INFO_1(ActionKind.Runs, 90, place[0] + 1, place[1], place[2], 0, 0, 0, 5, 0, 0, 0, 0);
        // The pattern takes the answer once and names it, so that all three values come from the
        // same message.
        Assert.Equal((entry.UniqueNumber, 6, place[0] + 1),
            (client.Answer<ActionMessage>() is var step ? step.UniqueNumber : 0, step.Action.mIndex, step.Action.mCoord_1[0]));
        Assert.False(Network.mWaitForActionPacket);

        Network.T_CHAT(2, "안녕하세요", "");
        Assert.Equal(("Baramsae", "안녕하세요"), (client.Answer<ChatMessage>() is var said ? said.Sender : "", said.Line));
        // The letter é is not in the Korean character set, so the line has to come as the other
        // kind of message.
        Network.T_CHAT(2, "Привет, é", "");
        Assert.Equal("Привет, é", client.Answer<ChatUnicodeMessage>().Line);
        Assert.Empty(client.Game.Complaints);
    }
}

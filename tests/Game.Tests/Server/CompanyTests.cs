using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>What two players ask each other, as the messages tell it.</summary>
public sealed class CompanyTests : IDisposable
{
    const int Duel = 1, Trade = 4, Friend = 10, Party = 15;

    readonly TestClient client = new();

    public void Dispose() => client.Dispose();

    static S02_NETWORK_OBJECT Network => TestClient.Network;

    Person Self => client.Server.Player.Self;

    /// <summary>Each wish has its number, the next for taking it back and the one after that for the answer.</summary>
    [Theory]
    [InlineData(Duel, "duel", 4, 5)]
    [InlineData(Trade, "trade", 4, 5)]
    [InlineData(Friend, "friend", 4, 5)]
    [InlineData(Party, "party", 5, 6)]
    public void A_wish_is_answered_taken_back_or_left_alone(int wish, string name, int asked, int accepted)
    {
        var (withdrawal, answer) = (wish + 1, wish + 2);
        client.Play("Baram");
        client.Game.StepUntil(() => Self.Zone!.Ground is not null);
        Say("//parade 1");                                                   // somebody who stays where he is

        Assert.Equal([(wish, asked), (answer, 2)], After("nothing", () => Say($"//ask {name}")));
        Assert.Equal([(wish, asked), (answer, 2)], After("nothing", () =>
        {
            Say($"//ask {name}");
            Network.T_COMMUNITY(answer, 2, 0);
        }));
        if (wish == Party) Network.T_PARTY_CREATE(5, 1, 1);
        Assert.Equal([(wish, 0), (answer, 1)], After("no", () => Ask(wish)));
        Assert.Equal([(wish, 0), (answer, 1)], After("nothing", () => Ask(wish)));
        Assert.Equal([(wish, 0), (withdrawal, 0)], After("nothing", () =>
        {
            Ask(wish);
            client.Game.Step(3);
            Ask(withdrawal);
        }));
        Assert.Equal([(wish, 0), (answer, accepted)], After("yes", () => Ask(wish)).Take(2));
    }

    void Say(string line)
    {
        Network.T_CHAT(2, line, "");
        client.Game.Step(2);
    }

    void Ask(int sort)
    {
        var other = Self.Zone!.Objects.OfType<Model>().Single();
        Network.T_COMMUNITY(sort, other.Index, other.Unique);
    }

    /// <summary>What the client hears within the next quarter of a minute, as sorts and results.</summary>
    List<(int Sort, int Result)> After(string answers, Action deed)
    {
        Say($"//answers {answers}");
        client.Forget();
        deed();
        client.Game.Step(15 * 30);
        Assert.False(Network.mWaitForPacketResult);
        return [.. client.Heard<CommunityAnswer>().Select(static one => (one.Sort, one.Result))];
    }
}

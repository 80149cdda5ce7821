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

    [Fact]
    public void Friends_hear_of_each_other_and_a_party_talks_until_one_leaves()
    {
        client.Play("Baram");
        var dalnim = new OtherClient(client.Game);
        var entry = dalnim.Play("Dalnim");
        client.Game.Step(30);
        Network.T_PARTY_CREATE(5, 1, 1);
        client.Game.Step(2);
        foreach (var wish in new[] { Friend, Party })
        {
            Network.T_COMMUNITY(wish, entry.ObjectIndex, entry.UniqueNumber);
            client.Game.Step(2);
            dalnim.Send(new CommunityRequest { Sort = wish + 2, ObjectIndex = 1 });
            client.Game.Step(2);
        }
        Assert.Equal([1, 5], client.Heard<FriendMessage>().Select(static news => news.Sort));
        Assert.Equal([1, 5, 6], client.Heard<ObjectPartyMessage>().Select(static news => news.Change));
        Assert.Equal(["Baram", "Dalnim"], client.Heard<ObjectPartyMessage>()[^1].Party.mMemberName[..2]);

        client.Forget();
        dalnim.Send(new ChatRequest { Type = 4, Line = "to the party" });
        dalnim.HangUp();
        client.Game.Step(2);
        Assert.Equal("to the party", client.Answer<ChatMessage>().Line);
        Assert.Equal("Dalnim", client.Answer<LogoutMessage>().Name);
        Assert.Equal([8, 7], client.Heard<ObjectPartyMessage>().Select(static news => news.Change));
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

    /// <summary>All things and all silver that the player and the others have, in their bags and on the table.</summary>
    string Goods(IEnumerable<Person> others)
    {
        var goods = new SortedDictionary<int, long>();
        foreach (var one in others.Append(Self))
        {
            goods[0] = goods.GetValueOrDefault(0) + one.Info.mInventorySilverMoney + one.Info.mTradeSilverMoney;
            foreach (var item in one.Info.mInventoryInfo.Concat(one.Info.mTradeInfo).Where(static item => item.mIndex != 0))
                goods[item.mIndex] = goods.GetValueOrDefault(item.mIndex) + Items.CountOf(item);
        }
        return string.Join(", ", goods);
    }

    /// <summary>Whatever they do, and whoever leaves, falls or says nothing: nobody stays busy, and no thing is lost or doubled.</summary>
    [Fact]
    public void An_hour_of_exchanges_leaves_everybody_free_and_everything_somebodys()
    {
        const int hour = 60 * 60;
        var chance = new Random(4);
        client.Play("Baram");
        client.Game.StepUntil(() => Self.Zone!.Ground is not null);
        Say("//silver 50000");
        foreach (var item in new[] { 1030, 1036, 13001, 9001 }) Say($"//item {item} 1");
        Say("//parade 4");
        var others = Self.Zone!.Objects.OfType<Model>().ToList();
        var goods = Goods(others);
        var trades = 0;

        for (var start = client.Game.Server.Player.Zone.Clock; Self.Zone!.Clock - start < hour;)
        {
            var other = others[chance.Next(others.Count)];
            var wish = chance.GetItems([Duel, Trade, Trade, Friend, Party], 1)[0];
            Say($"//answers {chance.GetItems(["yes", "yes", "no", "nothing", "chance"], 1)[0]}");
            if (chance.Next(2) == 0) Network.T_COMMUNITY(wish, other.Index, other.Unique);
            else Say($"//ask {wish switch { Duel => "duel", Trade => "trade", Friend => "friend", _ => "party" }} {other.Name}");
            for (var second = chance.Next(40); second > 0; second--)
            {
                Do(chance.Next(60), wish, other);
                client.Game.Step(4, seconds: 0.25);
                if (Self.Meeting is PracticeServer.Trade) trades++;
                Assert.Equal(goods, Goods(others));
            }
            Network.T_COMMUNITY(7, 0, 0);                                            // enough of it
            client.Game.Step(2);
            if (Self.Meeting is PracticeServer.Duel duel) duel.Leave(other);
            client.Game.Step(48, seconds: 0.25);
            Assert.False(Network.mWaitForPacketResult || Network.mWaitForItemPacket);
            Assert.All(others.Append(Self), static one => Assert.True(one.Meeting is null && one.Look.mCommunityObjectInfo[0] == 0));
        }
        Assert.InRange(trades, 100, hour);

        void Do(int deed, int wish, Model other)
        {
            var zone = Self.Zone!;
            if (deed < 10) Network.T_COMMUNITY(wish + 2, chance.Next(1, 3), 0);
            else if (deed < 12) Network.T_COMMUNITY(wish + 1, other.Index, other.Unique);
            else if (deed < 20) Network.T_INVENTORY_TO_TRADE(chance.Next(-1, 8), chance.Next(1, 30), chance.Next(5));
            else if (deed < 24) Network.T_TRADE_TO_INVENTORY(chance.Next(-1, 5), chance.Next(1, 30), chance.Next(30));
            else if (deed < 30) Network.T_COMMUNITY(8, other.Index, other.Unique);
            else if (deed < 36) Network.T_COMMUNITY(9, other.Index, other.Unique);
            else if (deed == 36) Network.T_COMMUNITY(7, other.Index, other.Unique);
            else if (deed == 37) other.Suffer(other, 0, HitResult.Hit, other.Life);
            else if (deed == 38) Self.Suffer(Self, 0, HitResult.Hit, Self.Life);
            else if (deed == 39)
            {
                zone.Remove(other);
                zone.Add(other);
            }
            if (Self.Life == 0) Say("//heal");
            if (other.Life == 0) other.Life = other.Look.mLifeInfo[0];
        }
    }
}

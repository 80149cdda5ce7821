/*
 * Lets several clients meet on one practice server and checks friendships, parties, trades and
 * what becomes of them when somebody leaves. The TestClient is Baram, who speaks through the
 * static Network calls, while each OtherClient shares his game loop and speaks through Send.
 * Nothing arrives until client.Game steps, so two calls without a step between them reach the
 * server together, which several tests rely on. Heard returns the messages so far without using
 * them up, and Forget empties them. The last test replaces the second client by server-side models
 * and haggles at random.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>Friends, parties and trades, as the messages tell of them.</summary>
public sealed class CompanyTests : IDisposable
{
    const int Trade = 4, Friend = 10, Party = 15;

    readonly TestClient client = new();

    public void Dispose() => client.Dispose();

    Person Self => client.Server.Player.Self;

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
            // The other side consents with the same number plus two: 10 is answered by 12, 15 by
            // 17, and a trade, 4, by 6.
            Network.T_COMMUNITY(wish, entry.ObjectIndex, entry.UniqueNumber);
            client.Game.Step(2);
            dalnim.Send(new CommunityRequest { Sort = wish + 2, ObjectIndex = 1 });
            client.Game.Step(2);
        }
        Assert.Equal([1, 5], client.Heard<FriendMessage>().Select(static news => news.Sort));
        Assert.Equal([PartyChange.Founded, PartyChange.NewMember, PartyChange.Joined],
            client.Heard<ObjectPartyMessage>().Select(static news => news.Change));
        Assert.Equal(["Baram", "Dalnim"], client.Heard<ObjectPartyMessage>()[^1].Party.mMemberName[..2]);

        // Clears the messages of the founding, so that the list of party changes at the end holds
        // only what the departure caused.
        client.Forget();
        dalnim.Send(new ChatRequest { Type = 4, Line = "to the party" });
        // No step lies between the chat line and hanging up, so the line must still be delivered
        // although its sender is already gone.
        dalnim.HangUp();
        client.Game.Step(2);
        Assert.Equal("to the party", client.Answer<ChatMessage>().Line);
        Assert.Equal("Dalnim", client.Answer<LogoutMessage>().Name);
        Assert.Equal([PartyChange.Left, PartyChange.Stays], client.Heard<ObjectPartyMessage>().Select(static news => news.Change));
    }

    /// <summary>He closes the window while the next land is read, and never comes.</summary>
    [Fact]
    public void Whoever_ends_his_game_between_two_lands_is_gone_for_his_party_and_his_friends()
    {
        client.Play("Baram");
        var baram = client.Server.Player;
        var dalnim = new OtherClient(client.Game);
        dalnim.Play("Dalnim");
        var leader = client.Server.Game.Players.Single(static player => player.Self.Name == "Dalnim");
        // Party and friendship are made directly on the server, without invitations. The party
        // bears its leader's name, which is how the checks below tell who leads.
        PracticeServer.Party.Create(leader.Self).Join(baram.Self);
        Friends.Join(leader.Self, baram.Self);
        Player.Travel(leader, 4);
        client.Game.Step(2);
        // Two frames after the journey began he has not entered the next land, so the server has
        // to notice the loss without a player standing in any zone.
        dalnim.HangUp();
        client.Game.Step(30 * FrameClock.FramesPerSecond);
        Assert.Equal("Dalnim", baram.Party!.Name);                          // his machine may only be slow
        // After thirty seconds he still led; once the server gives him up, the lead passes to
        // Baram and the logout is announced.
        client.Game.StepUntil(() => baram.Party!.Name == "Baram");
        Assert.Equal("Dalnim", client.Answer<LogoutMessage>().Name);
    }

    /// <summary>Under another name he would stay in his party for ever. A changed client keeps a line to the login server for that.</summary>
    [Fact]
    public void Nobody_is_renamed_between_two_lands()
    {
        client.Play("Baram");
        var (dalnim, second) = (new OtherClient(client.Game), new OtherClient(client.Game));
        dalnim.Play("Dalnim");
        dalnim.HangUp();
        client.Game.Step(2);
        // The second client signs in while Dalnim is away and keeps its line open when he returns.
        // In this order the rename can reach the server while his player is in the game.
        second.BeginSignIn("Dalnim", "other");
        client.Game.Step();                                                 // the password is checked
        second.Answer<LoginAnswer>();
        dalnim.Return("Dalnim");
        var player = client.Server.Game.FindPlayer("Dalnim")!;
        // With the scroll in his bag, a missing scroll cannot be the reason for the refusal.
        player.Give(Items.New(NewCharacter.NameScroll));
        Player.Travel(player, 4);
        // Sent without a step after Travel, so it arrives while he is between the lands.
        second.Send(new ChangeNameRequest { Slot = 1, Name = "Wolnim" });
        Assert.Equal(-1, second.Answer<ChangeNameAnswer>().Result);
    }

    [Fact]
    public void Whoever_hangs_up_at_the_table_keeps_his_goods_and_so_does_the_other_one()
    {
        client.Play("Baram");
        var dalnim = new OtherClient(client.Game);
        var entry = dalnim.Play("Dalnim");
        client.Game.Step(30);
        Network.T_COMMUNITY(Trade, entry.ObjectIndex, entry.UniqueNumber);
        client.Game.Step(2);
        dalnim.Send(new CommunityRequest { Sort = Trade + 2, ObjectIndex = 1 });
        client.Game.Step(2);
        // Slot -1 stands for silver, so this lays 300 silver on the table, not an item.
        Network.T_INVENTORY_TO_TRADE(-1, 300, -1);
        dalnim.Send(new InventoryToTradeRequest { InventorySlot = 0, Count = 20 });
        client.Game.Step(2);
        var table = client.Heard<TradeMessage>().Select(static news => (news.Change, news.Item.mDuplication));
        // Change 2 tells Baram of his own 300 silver, change 8 of the 20 pieces the other one laid
        // down.
        Assert.Equal([(2, 300), (8, 20)], table);

        dalnim.HangUp();
        client.Game.Step(2);
        Assert.Equal((7, 2), client.Heard<CommunityAnswer>().Select(static one => (one.Sort, one.Result)).Last());
        // He had 500, and the 300 from the table are back with the 200 in his bag.
        Assert.Equal(500, Self.Info.mInventorySilverMoney);
        // Dalnim is no longer among the players, so his goods are read from the avatar that the
        // server keeps.
        Assert.Equal(20, client.Server.Game.FindAvatar("Dalnim")!.Info.mInventoryInfo[0].mDuplication);
    }

    /// <summary>The server finds the line broken while it still tells the player what has come of his request.</summary>
    [Fact]
    public void Whoever_hangs_up_right_after_a_request_leaves_when_it_is_done()
    {
        const int weapon = 5, free = 30;
        client.Play("Baram");
        var dalnim = new OtherClient(client.Game);
        dalnim.Play("Dalnim");
        client.Game.Step(30);
        // Request and hang-up go out before the server runs. The weapon must still end up in slot
        // 30, and only then may the player be gone, without a complaint being recorded.
        dalnim.Send(new EquipToInventoryRequest { EquipSlot = weapon, InventorySlot = free });
        dalnim.HangUp();
        client.Game.Step(2);
        Assert.Equal("Baram", Assert.Single(client.Server.Game.Players).Self.Name);
        Assert.NotEqual(0, client.Server.Game.FindAvatar("Dalnim")!.Info.mInventoryInfo[free].mIndex);
        Assert.Empty(client.Game.Complaints);
    }

    void Say(string line)
    {
        Network.T_CHAT(2, line, "");
        client.Game.Step(2);
    }

    /// <summary>All things and all silver that the player and the others have, in their bags and on the table.</summary>
    string Goods(IEnumerable<Person> others)
    {
        // Key 0 holds the silver and cannot clash with an item, since index 0 marks an empty slot.
        // Sorting makes the text independent of where things lie: 500 silver and one scroll 1030
        // give "[0, 500], [1030, 1]" in whichever bag they are.
        var goods = new SortedDictionary<int, long>();
        foreach (var one in others.Append(Self))
        {
            goods[0] = goods.GetValueOrDefault(0) + one.Info.mInventorySilverMoney + one.Info.mTradeSilverMoney;
            foreach (var item in one.Info.mInventoryInfo.Concat(one.Info.mTradeInfo).Where(static item => item.mIndex != 0))
                goods[item.mIndex] = goods.GetValueOrDefault(item.mIndex) + Items.CountOf(item);
        }
        return string.Join(", ", goods);
    }

    /// <summary>However they haggle, and whoever leaves or falls: each thing is somebody's, and nobody stays at the table.</summary>
    [Fact]
    public void An_hour_of_trades_loses_nothing_and_doubles_nothing()
    {
        const int hour = 60 * 60, agreed = 9, done = 3;
        // A fixed seed gives the same sequence of draws in each run.
        var chance = new Random(4);
        client.Play("Baram");
        client.Game.StepUntil(() => Self.Zone!.Ground is not null);
        Say("//silver 50000");
        foreach (var item in new[] { 1030, 1036, 13001, 9001 }) Say($"//item {item} 1");
        Say("//answers yes");
        Say("//parade 3");
        // The list is taken once because Haggle removes models from the zone and adds them again.
        // Goods must go on counting the same people throughout.
        var others = Self.Zone!.Objects.OfType<Model>().ToList();
        var goods = Goods(others);

        // The hour is measured on the zone's clock, 3600 seconds, and not in real time.
        for (var start = Self.Zone.Clock; Self.Zone!.Clock - start < hour;)
        {
            var other = others[chance.Next(others.Count)];
            Network.T_COMMUNITY(Trade, other.Index, other.Unique);
            // Each round steps four times a quarter of a second, so one move is made per second of
            // game time. A draw of 0 ends the meeting without any haggling.
            for (var second = chance.Next(60); second > 0; second--)
            {
                client.Game.Step(4, seconds: 0.25);
                Haggle(other);
                // Compared after each move, so that a loss shows at the move that caused it and
                // not at the end of the hour.
                Assert.Equal(goods, Goods(others));
            }
            // The condition also acts: once no question is open it sends 7, which ends the
            // meeting, and tries again at each step until the call reports success.
            client.Game.StepUntil(() => Self.Meeting is not Question && Network.T_COMMUNITY(7, 0, 0));        // enough of it
            client.Game.Step(4);
            // A waiting flag left behind would hold up the client in the following rounds, so the
            // client must be as free as the people are.
            Assert.False(Network.mWaitForPacketResult || Network.mWaitForItemPacket || S01_GLOBAL_OBJECT.Instance.IsPlayerOccupiedByNetwork);
            Assert.All(others.Append(Self), static one => Assert.True(one.Meeting is null && one.Look.mCommunityObjectInfo[0] == 0));
        }
        // Without at least one completed trade, unchanged goods would prove little.
        Assert.Contains(client.Heard<CommunityAnswer>(), static one => one is { Sort: agreed, Result: done });

        void Haggle(Model other)
        {
            // The upper bounds are exclusive: slot runs from -1 (silver) to 7, count from 1 to 29
            // and place from -1 to 4. Empty slots and counts larger than the stack are therefore
            // tried too.
            var (slot, count, place) = (chance.Next(-1, 8), chance.Next(1, 30), chance.Next(-1, 5));
            // Of 40 equally likely draws, 10 lay something down, 5 take it back, 5 send request 8,
            // 10 agree, and one each fells the other, fells the player or makes the other leave.
            // 33 to 39 do nothing.
            switch (chance.Next(40))
            {
                case < 10: Network.T_INVENTORY_TO_TRADE(slot, count, place); break;
                case < 15: Network.T_TRADE_TO_INVENTORY(place, count, 20 + slot); break;
                case < 20: Network.T_COMMUNITY(8, other.Index, other.Unique); break;
                case < 30: Network.T_COMMUNITY(agreed, other.Index, other.Unique); break;
                case 30: other.Suffer(other, 0, HitResult.Hit, other.Life); break;
                case 31: Self.Suffer(Self, 0, HitResult.Hit, Self.Life); break;
                case 32:
                    // Leaving and coming back at once breaks up the meeting from the other side,
                    // while the model stays available for later rounds.
                    var zone = Self.Zone!;
                    zone.Remove(other);
                    zone.Add(other);
                    break;
            }
            // Whoever fell is brought back to life, or the remaining rounds would be held with the
            // dead.
            if (Self.Life == 0) Say("//heal");
            if (other.Life == 0) other.Life = other.Look.mLifeInfo[0];
        }
    }
}

/*
 * Sends the server requests that the game's own screens would not send, or not in that number,
 * place or moment, and checks that money, things, places and wars stay as the rules have them. The
 * constructor brings "Baram" into the world; further players come as OtherClient on the same
 * server. Many tests prepare the server directly, through Player, Info and Castles, and then send
 * the doubtful request over the network. Most also show that the same request succeeds once its
 * condition is met, so that a refusal has the right cause.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>A changed client can ask for anything. Money, things and ways come to it only by the rules.</summary>
public sealed class TrickTests : IDisposable
{
    const int Castle = 65;

    readonly TestClient client = new();

    public TrickTests() => client.Play("Baram");

    public void Dispose() => client.Dispose();

    /// <summary>
    /// Found by name, since other players join the same server, and anew at each use, since he is
    /// another object after a restart.
    /// </summary>
    Player Player => client.Server.Game.Players.First(static player => player.Self.Name == "Baram");

    ref G_AVATAR_INFO Info => ref Player.Info;

    Vector3 Place => Player.Self.Place;

    /// <summary>
    /// A refusal must be answered as well: the client waits until an answer clears these two flags,
    /// and a request without one would leave it waiting.
    /// </summary>
    void Do(Func<bool> request)
    {
        client.Forget();
        Assert.True(request());
        client.Game.Step(2);
        Assert.False(Network.mWaitForItemPacket || Network.mWaitForPacketResult);
    }

    /// <summary>
    /// Sends a line of chat; those that begin with two strokes are commands to the server.
    /// </summary>
    void Say(string line) => Do(() => Network.T_CHAT(2, line, ""));

    // ---- money and things from nothing ----

    [Fact]
    public void The_festivals_hat_is_given_once_whatever_becomes_of_it()
    {
        const int hat = 4001;
        Do(static () => Network.T_USE_INVENTORY_ITEM(-1, -1, -1));
        var silver = Info.mInventorySilverMoney;
        // Selling the hat takes away the trace of the gift in his bag. The server must remember
        // the gift itself, also after a restart, and answers the second request with 2.
        Do(() => Network.T_INVENTORY_TO_SHOP(Items.Find(ref Info, hat), 1));
        Assert.True(Info.mInventorySilverMoney > silver);
        client.Game.Serve(new());
        client.Play("Baram");
        Do(static () => Network.T_USE_INVENTORY_ITEM(-1, -1, -1));
        Assert.Equal((-1, 2), (Items.Find(ref Info, hat), client.Heard<UseInventoryItemAnswer>()[^1].Result));
        Assert.Contains(client.Heard<ChatMessage>(), static said => said.Type == ChatType.Notice);
    }

    /// <summary>Improving never pays, even with all luck of the smith.</summary>
    [Fact]
    public void Nobody_wins_by_improving_what_a_shop_sells_for_the_market()
    {
        const int plain = 1019, times = 15;
        Say("//level 112");
        Say("//luck good");
        // The dearest piece of equipment that the silver shop sells gives the most to win, if
        // there is anything to win.
        var dearest = Shops.Silver.mShopSilverInfo.Select(static entry => entry.mItemIndex)
            .Where(static item => item > 0 && UtilitySetting.CHECK_IS_EQUIP_ITEM(item)).MaxBy(S03_DATA_OBJECT.Instance.GET_BUY_COST_WITH_ITEM_DATA);
        Player.AddSilver(10_000_000);
        var before = Info.mInventorySilverMoney;
        Do(() => Network.T_SHOP_TO_INVENTORY(1, dearest, 1, 10));
        Do(() => Network.T_SHOP_TO_INVENTORY(1, plain, 10 * times, 10));
        var slot = Items.Find(ref Info, dearest);
        // The stones are looked up before each try, because their slot can change when a pile is
        // used up. With the smith's luck all 15 tries must succeed, as the next line demands.
        for (var i = 0; i < times; i++) Do(() => Network.T_ITEM_IMPROVE(-1, slot, Items.Find(ref Info, plain), 0, 0, 0, 0, 0, 0, 0, 0, 0));
        Assert.Equal(times, Info.mInventoryInfo[slot].mImprove);

        // Asks for a tenth more than the piece is worth in all. The least gold must be part of an
        // offer, so its value in silver is taken off the price.
        var price = (int)(1.1 * Market.Worth(Info.mInventoryInfo[slot]) - Market.LeastGold * Market.SilverOfGold);
        Do(() => Network.T_MARKET_REGISTER(slot, 1, Market.LeastGold, price));
        Say("//sold");
        Do(() => Network.T_MARKET_COLLECT(Player.Server.Market.Of("Baram").Single().mMarketInfoIndex, -1));
        // The player must end with less than before. The lower limit shows that the sale did bring
        // most of the money back.
        Assert.InRange(Info.mInventorySilverMoney, before - 1_000_000, before - 1);
    }

    /// <summary>A piece keeps its improvements when it becomes the next of its line, or the one before.</summary>
    [Fact]
    public void Nor_by_improving_a_piece_where_that_is_cheap_and_selling_it_as_another_of_its_line()
    {
        const int improved = 30, back = 1115, on = 1025;
        foreach (ref readonly var item in Tables.mITEM_INFO.Rows)
        {
            // Each thing in the table is compared with the one before it and the one after it in
            // its line, at what the change costs: one thing for going back, the smith's price and
            // his stones for going on.
            Compare(item.mIndex, Tables.GET_DOWNGRADE_NEXT_INDEX_WITH_ITEM_DATA(item.mIndex), Worth(back));
            Compare(item.mIndex, Tables.GET_UPGRADE_NEXT_INDEX_WITH_ITEM_DATA(item.mIndex),
                Smith.PriceOfUpgrade(item.mIndex) + Smith.StonesForUpgrade(item.mIndex) * Worth(on));
        }

        // The 0.9 is what is left after the market's tenth. If a piece is worth 1000 and the
        // change costs 50, the other must be worth less than about 1167. A number of 0 or less
        // means that there is no other piece.
        static void Compare(int item, int other, long price) =>
            Assert.True(other <= 0 || 0.9 * Worth(other, improved) < Worth(item, improved) + price, $"{item} becomes {other}");

        static long Worth(int item, int improved = 0) => Market.Worth(Items.New(item) with { mImprove = improved });
    }

    [Fact]
    public void Nobody_lives_on_boxes_that_he_buys_at_the_market_and_opens()
    {
        // A market of its own, apart from the server's, and a fixed seed, so that each run draws
        // the same finds.
        var market = new Market();
        market.Search(new(), client.Server.Game.Now);                        // the traders come
        var chance = new Random(1);
        var boxes = market.Stock.Values.Where(static offer => Boxes.WorthOf(offer.mItemFactor.mIndex) > 0).ToList();
        Assert.NotEmpty(boxes);
        foreach (var offer in boxes)
        {
            const int openings = 500;
            var found = Enumerable.Range(0, openings).Sum(_ => Boxes.Open(offer.mItemFactor.mIndex, 116, 1,
                chance).Sum(static find => Market.Worth(find)));
            // What a box holds on average may be up to a fifth above the price of one box, with a
            // gold counted as 100 silver. An offer of 2 gold and 300 silver for five boxes makes
            // 100 for one, and so allows 120. The lower limit demands that boxes hold something.
            Assert.InRange(found / openings, 1, (100L * offer.mGoldMoney + offer.mSilverMoney) / Items.CountOf(offer.mItemFactor) * 1.2);
        }
    }

    /// <summary>The sets are seals of the festival, and tallies.</summary>
    [Fact]
    public void Nobody_lives_on_sets_that_he_buys_at_the_market_and_exchanges()
    {
        const int hour = 60 * 60;
        var (market, asked) = (new Market(), new Dictionary<int, long>());
        // Looks at the market every two hours for 200 hours and keeps the lowest price of one
        // piece for each thing, as a patient buyer would find it.
        for (var now = 0; now < 200 * hour; now += 2 * hour)
        {
            market.Search(new(), now);
            foreach (var offer in market.Stock.Values.Where(static offer => offer.mItemFactor.mIndex is >= 3001 and <= 3031))
            {
                var price = (100L * offer.mGoldMoney + offer.mSilverMoney) / offer.mItemFactor.mDuplication;
                // A thing that has not been seen yet starts from the greatest number, so its first
                // price is taken.
                asked[offer.mItemFactor.mIndex] = Math.Min(asked.GetValueOrDefault(offer.mItemFactor.mIndex, long.MaxValue), price);
            }
        }
        // Seal 3003 stands here twice because it counts twice in the set. A seal or tally that was
        // not offered in all that time would stop the test at the lookup.
        int[] seals = [3001, 3002, 3003, 3003, 3004, 3005, 3006, 3007, 3008], tallies = [3026, 3030, 3031];
        Assert.True(seals.Sum(seal => asked[seal]) > Boxes.WorthOf(BoxNumber.DarkCabinet));
        Assert.True(5 * tallies.Sum(tally => asked[tally]) > Boxes.WorthOf(BoxNumber.GreatGuildRaid));
    }

    /// <summary>
    /// Whoever buys a chest or a dragon ball, or has an egg hatch, and sells what he has then ends with less, in whatever money. An honest hunter
    /// gets for his sword what it is worth.
    /// </summary>
    [Fact]
    public void Gold_does_not_grow_between_the_shops_and_the_market()
    {
        const int firstChest = 201, lastChest = 206, festive = 301, ball = 1515, priceOfBall = 300, sword = 13006, openings = 1500;
        var (market, chance, before) = (new Market(), new Random(2), 0.0);
        foreach (var entry in Enumerable.Range(firstChest, lastChest - firstChest + 1).Append(festive))
        {
            var chest = Shops.ForGold(entry, UtilitySetting.DiscountOfAllStones);
            // The contents depend on the level of whoever opens the chest, so the best of three
            // levels counts, each with the average of 1500 openings.
            var found = new[] { 20, 60, 116 }.Max(level =>
                Enumerable.Range(0, openings).SelectMany(_ => Boxes.Open(chest.Item, level, 1, chance)).Sum(MostGoldFor) / openings);
            // The chest is priced at the greatest discount that stones can give, which is the best
            // case for the buyer. Its contents must bring back at least a quarter of that and at
            // most the whole.
            Assert.InRange(found, chest.Price / 4, chest.Price);
            if (entry <= lastChest) Assert.True(found > before);             // the finer the chest, the better
            before = found;
        }
        Assert.InRange(MostGoldFor(Items.New(ball)), 1, priceOfBall);
        // The chances of what hatches add up to one, 0.9 and 0.1. The other factors are average
        // counts of what comes with it.
        var egg = 0.9 * MostGoldFor(Items.New(Player.FirstAnimal)) + 0.1 * MostGoldFor(Items.New(3501))                // what hatches, on average
            + 1.5 * MostGoldFor(Items.New(2060)) + 2 * MostGoldFor(Items.New(1145)) + 3.5 * MostGoldFor(Items.New(1019));
        // The cost is the gold for hatching and the egg itself, whose worth in silver is divided
        // by 100 to make gold.
        Assert.InRange(egg, 1, UtilitySetting.SOUL_ANIMAL_HATCHING_COST + Market.Worth(Items.New(2501)) / 100);
        Assert.Equal(Market.Worth(Items.New(sword)) / 100.0, MostGoldFor(Items.New(sword)), 0.02 * Market.Worth(Items.New(sword)) / 100);

        double MostGoldFor(ITEM_FACTOR thing)
        {
            // Halves the range between a price that sells and one that does not, until they are 1
            // apart; from a million this takes 20 rounds. It rests on the rule that a buyer who
            // refuses a price also refuses a higher one.
            var (sold, refused) = (0, 1_000_000);
            while (refused - sold > 1)
            {
                var gold = (sold + refused) / 2;
                market.Add("Baram", thing, gold, 0, now: 0);
                // The offer was sold if SellAll gives back 0.
                if (market.SellAll("Baram") == 0) sold = gold;
                else refused = gold;
                // The offer is taken away after each round, so that the next one is judged alone.
                market.Remove(market.LastNumber);
            }
            // Counts what the seller receives, and not the price that the buyer pays.
            return Market.Proceeds(sold);
        }
    }

    [Fact]
    public void Nobody_gives_presents_to_strangers()
    {
        const int trade = 4, registers = 8, agrees = 9;
        client.Game.StepUntil(() => Player.Zone.Ground is not null);
        Say("//answers yes");
        Say("//parade 12");
        var others = Player.Zone.Objects.OfType<Model>().ToList();
        var before = Goods();
        foreach (var other in others)
        {
            Do(() => Network.T_COMMUNITY(trade, other.Index, other.Unique));
            // A trade goes step by step: he asks, the other accepts, both register, both agree.
            // Each wait lets the other side finish its step before the next request.
            client.Game.StepUntil(() => Player.Self.Meeting is Trade);
            Do(() => Network.T_COMMUNITY(registers, other.Index, other.Unique));
            // The wait also ends when there is no trade any more, because the comparison with
            // false then holds as well.
            client.Game.StepUntil(() => (Player.Self.Meeting as Trade)?.HasRegistered(other) != false);
            Network.T_COMMUNITY(agrees, other.Index, other.Unique);
            client.Game.StepUntil(() => Player.Self.Meeting is null);
        }
        Assert.Equal(before, Goods());

        // Writes silver and each slot's thing and count into one string, so that one comparison
        // finds any change, also of order.
        string Goods() =>
            $"{Info.mInventorySilverMoney} " + string.Join(' ', Info.mInventoryInfo.Select(static item => (item.mIndex, item.mDuplication)));
    }

    [Fact]
    public void Only_jewels_come_out_of_sockets()
    {
        const int cap = 4017;
        Player.AddGold(1000);
        // The gold would pay for the work, so what stops it must be the socket. Afterwards the
        // gold is whole and nothing has come out.
        Player.Give(Items.New(cap) with { mSocketInfo = [1, 9, 0, 0, 0] });  // the numbers of two options
        Do(() => Network.T_SOCKET_EXTRACT(-1, Items.Find(ref Info, cap), 0));
        Assert.Equal((1000, -1), (Info.mGoldMoney, Items.Find(ref Info, Items.Silver)));
    }

    [Fact]
    public void A_full_purse_costs_nobody_his_things_or_the_gold_of_a_day()
    {
        const int most = S01_GLOBAL_OBJECT.MAX_INTEGER_NUMBER;
        Player.AddSilver(most);
        Player.AddGold(most);
        var things = Info.mInventoryInfo[0].mDuplication;
        // With a full purse the sale would bring nothing, so it must be refused and the thing must
        // stay.
        Do(static () => Network.T_INVENTORY_TO_SHOP(0, 1));
        Assert.Equal(things, Info.mInventoryInfo[0].mDuplication);
        Say("//pass 20");
        Do(Network.T_DAY_GOLD);
        // The first request met a full purse and must not use up the day's gold. Now there is room
        // for 200, and the second request must fill it; a gift already lost would leave the purse
        // 200 short.
        Player.AddGold(-200);
        Do(Network.T_DAY_GOLD);
        Assert.Equal(most, Info.mGoldMoney);
    }

    [Fact]
    public void Nobody_dresses_as_the_lord_of_a_castle()
    {
        const int dress = 1544;
        // The state is kept twice, in the record and in the look that others see, and neither may
        // change by a bare request.
        Do(static () => Network.T_CASTLE_COSTUME_STATE(1));
        Assert.Equal((0, 0), (Info.mCastleCostumeState, Player.Self.Look.mCastleCostumeState));
        Player.SetLevel(60);
        GuildCommands.Guild(Player);
        client.Server.Game.Castles.Master(0) = Player.Guild!.Name;
        Player.Give(Items.New(dress));
        Do(() => Network.T_USE_INVENTORY_ITEM(Items.Find(ref Info, dress), -1, -1));
        Assert.Equal(1, Info.mCastleCostumeState);
        // The castle gets another lord while the dress is worn. Nothing is sent by the client; the
        // server must take it off by itself within two seconds.
        client.Server.Game.Castles.Master(0) = "Emberwing";
        client.Game.Step(2, seconds: 1);
        Assert.Equal((0, 0), (Info.mCastleCostumeState, Player.Self.Look.mCastleCostumeState));
    }

    // ---- deeds ----

    /// <summary>One payment buys as many blows as a skill can land, also those that come late.</summary>
    [Fact]
    public void Nobody_strikes_with_a_skill_for_which_he_has_not_paid()
    {
        const int motion = 66, skill = 8, cutpurse = 3;
        Player.SetLevel(20);
        client.Game.StepUntil(() => Player.Zone.Objects.OfType<Monster>().Any());
        (Info.mSkillInfo[0, 0], Info.mSkillInfo[0, 1]) = (skill, 1);
        var monster = Player.Zone.Objects.OfType<Monster>().First(static one => one.Kind == cutpurse);
        // He stands on the monster's own place, so distance cannot be why the first blows fail.
        Player.Self.Place = monster.Place;
        client.Game.Step(10);
        // Ten blows name the skill before it was begun, and none may land. Then it is begun once,
        // which costs mana, and the next ten may land as often as one use allows.
        Assert.Equal(0, Blows());
        var mana = Player.Self.Mana;
        Network.T_G_ACTION_INFO_1(motion, 0, Place.X, Place.Y, Place.Z, Place.X, Place.Y, Place.Z, 0, skill, 0, 0, 0);
        client.Game.Step(2);
        Assert.True(Player.Self.Mana < mana);
        Assert.InRange(Blows(), 1, PlayerActor.MostHitAround);

        int Blows()
        {
            client.Forget();
            for (var i = 0; i < 10; i++)
            {
                Network.T_HIT(1, Place.X, Place.Y, Place.Z, monster.Sort, monster.Index, monster.Unique, motion, skill);
                client.Game.Step(seconds: 0.3);
            }
            // Blows by the monster come as the same message, so they are left out by the sort of
            // the attacker.
            return client.Heard<HitMessage>().Count(static hit => hit.AttackerSort == ObjectSort.Player);
        }
    }

    [Fact]
    public void Who_fights_and_never_says_that_he_is_struck_dies_all_the_same()
    {
        const int ogre = 9, slash = 16;
        client.Game.StepUntil(() => Player.Zone.Ground is not null);
        Say($"//monsters 3 {ogre}");
        for (var blows = 0; blows < 300 && Player.Self.Life > 0; blows++)
        {
            // Looks for a living ogre before each blow, since one may have fallen to the last. The
            // client says nothing of being struck; the server must count that itself.
            var monster = Player.Zone.Objects.OfType<Monster>().First(static one => one is { Kind: ogre, Life: > 0 });
            Network.T_HIT(1, Place.X, Place.Y, Place.Z, monster.Sort, monster.Index, monster.Unique, slash, 0);
            client.Game.Step(seconds: 0.5);
        }
        Assert.Equal(0, Player.Self.Life);
    }

    /// <summary>The report of a player's place may come a little late, and a speech stays open while he walks away.</summary>
    [Fact]
    public void Who_is_far_away_neither_ends_an_errand_nor_uses_a_portal()
    {
        const int accept = 1, complete = 3, beyond = 4, late = 25;
        client.Game.StepUntil(() => Player.Zone.Ground is not null);
        Do(static () => Network.T_QUEST(accept));
        var goal = Player.Zone.Objects.OfType<Townsperson>().Single(static one => one.Number == 102).Place;
        Assert.False(Ends(away: 100));
        // 25 metres away still counts, as the last report may be that old, while 100 does not.
        Assert.True(Ends(late));
        // Sets the errand back to its beginning for the second case. There he reports himself at
        // the goal and may then end the errand from 100 metres away, because the speech was opened
        // in time.
        Player.Quest(Player, step: 0);
        Do(static () => Network.T_QUEST(accept));
        Player.Self.Place = goal;
        Do(() => Network.T_COORD(goal.X, goal.Y, goal.Z));
        Assert.True(Ends(away: 100));

        Player.SetLevel(20);
        // Both helpers below measure from the same variable, so from here on the distance is that
        // from the portal.
        goal = S03_DATA_OBJECT.Instance.GET_PORTAL_FOR_ZONE(1)!.Single(static portal => portal.mToZoneIndex == beyond).Place;
        Assert.False(Passes(away: 100));
        Assert.True(Passes(late));

        bool Ends(int away)
        {
            Player.Self.Place = goal - new Vector3(0, 0, away);
            Do(static () => Network.T_QUEST(complete));
            // The errand has ended when this field is 0.
            return Info.mQuestInfo[1] == 0;
        }

        bool Passes(int away)
        {
            Player.Self.Place = goal - new Vector3(0, 0, away);
            Network.T_ZONE_1(ZoneMove.ThroughPortal, beyond, 0);
            // Answer takes the next zone answer out of the list, so the second call does not read
            // the first refusal again.
            return client.Answer<ZoneMoveAnswer>().Result == 0;
        }
    }

    /// <summary>Nobody stays in the air, where no blade reaches him, recovers while he strikes, or fights as a ghost.</summary>
    [Fact]
    public void Nobody_fights_or_goes_as_no_game_would_let_him()
    {
        const int rests = 49, scroll = 1030;
        client.Game.StepUntil(() => Player.Zone.Ground is not null);
        var start = Place;
        Network.T_COORD(start.X, start.Y + 12, start.Z);
        client.Game.Step(8, seconds: 1);
        // One false report is put right within 8 seconds. The loop then repeats a false height
        // each second for 15 seconds, above and below, and must end on the ground as well.
        Assert.Equal(start.Y, Place.Y, 1f);
        foreach (var height in new[] { 12, -12 })
        {
            for (var second = 0; second < 15; second++)                      // he insists
            {
                Network.T_COORD(start.X, start.Y + height, start.Z);
                client.Game.Step(seconds: 1);
            }
            Assert.Equal(start.Y, Place.Y, 1f);
        }

        Say("//monsters 1 9");
        var monster = Player.Zone.Objects.OfType<Monster>().First(static one => one.Kind == 9);
        Player.Self.Life = 1;
        // He begins to rest with a life of 1 and strikes all the same.
        Network.T_G_ACTION_INFO_1(rests, 0, Place.X, Place.Y, Place.Z, Place.X, Place.Y, Place.Z, 0, 0, 0, 0, 0);
        for (var blows = 0; blows < 10; blows++)
        {
            Network.T_HIT(1, Place.X, Place.Y, Place.Z, monster.Sort, monster.Index, monster.Unique, 16, 0);
            client.Game.Step(seconds: 0.5);
        }
        // He still rests, but has won no life in these five seconds. With the monster gone, the
        // next five must heal him, which shows that resting works as such.
        Assert.Equal((rests, 1), (Player.Self.Action.mIndex, Player.Self.Life));
        Player.Zone.Remove(monster);
        client.Game.Step(5, seconds: 1);
        Assert.True(Player.Self.Life > 1);

        start = Place;
        // Two states are tried with one check of his place at the end. While he is held, he tries
        // to walk, to change the channel and to use the scroll; once he is dead, he tries to walk
        // again.
        Player.Self.BeHeld(5);
        Report(Vector3.UnitX, steps: 3);
        client.Game.Step();
        Do(static () => Network.T_ZONE_1(ZoneMove.ToChannel, 3, 0));
        Do(() => Network.T_USE_INVENTORY_ITEM(Items.Find(ref Info, scroll), -1, -1));
        Player.Self.BeFreed();
        // Takes as much life as he has, so he is dead for what follows.
        Player.Self.Suffer(Player.Self, 0, HitResult.Hit, Player.Self.Life);
        Report(Vector3.UnitX, steps: 3);
        client.Game.Step();
        Assert.Equal(start, Place);
        var silver = new DroppedItem(Items.New(Items.Silver, 100), "Baram", start);
        Player.Zone.Add(silver);
        // His animal is marked as summoned, so the lack of one is no reason for the refusal. The
        // silver still has a zone if nobody picked it up.
        Info.mAnimalSummonState = 1;
        Do(() => Network.T_ANIMAL_PICK_ITEM(silver.Sort, silver.Index, silver.Unique));
        Assert.NotNull(silver.Zone);
    }

    [Fact]
    public void Nobody_hides_deeper_than_all_ground()
    {
        client.Game.StepUntil(() => Player.Zone.Ground is not null);
        var start = Place;
        // Ten reports, each 30 metres deeper, so the last claims 300 metres below the start.
        Report(-Vector3.UnitY * 30, steps: 10);
        client.Game.Step(8, seconds: 1);
        Assert.Equal(start.Y, Place.Y, 1f);
    }

    [Fact]
    public void Nobody_alone_uses_a_skill_for_which_a_party_stands_around_him()
    {
        const int first = 79, begins = 60;
        Player.LearnAll();
        Player.Heal();
        // The party has him as its single member. Skills and mana are there, so the missing
        // companions are what keeps all eleven rows of buffs at 0.
        Party.Create(Player.Self);
        Network.T_G_ACTION_INFO_1(begins, 0, Place.X, Place.Y, Place.Z, Place.X, Place.Y, Place.Z, 0, first, 0, 0, 0);
        client.Game.Step(2);
        Network.T_G_ACTION_INFO_2(begins, 0, Place.X, Place.Y, Place.Z);
        client.Game.Step(2);
        Assert.All(Enumerable.Range(0, 11), row => Assert.Equal(0, Player.Self.Look.mSkillBuffInfo[row, 0]));
    }

    // ---- ways ----

    /// <summary>Reports places on a straight way, all of them in one turn.</summary>
    void Report(Vector3 way, int steps)
    {
        // The start is read once, and no step lies between the reports, so each is a whole way
        // farther than the one before.
        var here = Place;
        for (var i = 1; i <= steps; i++) Network.T_COORD(here.X + way.X * i, here.Y + way.Y * i, here.Z + way.Z * i);
    }

    [Fact]
    public void Many_reports_at_once_lead_no_farther_than_an_animal_runs()
    {
        const int soon = 5;
        client.Game.Step(soon, seconds: 1);
        var start = Place;
        // The last report claims 420 metres. One step may grant 30 to 40 of them.
        Report(new(0, 0, 35), steps: 12);
        client.Game.Step();
        Assert.InRange(Vector3.Distance(start, Place), 30, 40);
        client.Game.Step(soon, seconds: 1);
        // The rest is not thrown away but walked off at no more than 15 metres a second: after
        // five seconds between 70 and 115 metres.
        Assert.InRange(Vector3.Distance(start, Place), 70, 40 + soon * 15);
    }

    [Fact]
    public void Nor_do_many_blows()
    {
        const int reach = 35;
        var runner = new OtherClient(client.Game);
        runner.Play("Dalnim");
        client.Game.Step(5, seconds: 1);
        var self = client.Server.Game.FindPlayer("Dalnim")!.Self;
        var start = self.Place;
        // Each blow claims a place 35 metres beyond the last one, without a step between them. The
        // first may carry him there, the other eleven may not, so the distance is exactly 35.
        for (var i = 1; i <= 12; i++)
            runner.Send(new HitRequest
            {
                OtherSort = ObjectSort.Player, OtherIndex = Player.Self.Index, OtherUnique = Player.Self.Unique,
                    Position = start + new Vector3(0, 0, i * reach),
            });
        client.Game.Step();
        Assert.Equal(reach, Vector3.Distance(start, self.Place));
    }

    /// <summary>
    /// The most that can come at once: the way of the fastest animal under the best cap, down a slope, while the line stands still for as long as a
    /// player bears it.
    /// </summary>
    [Fact]
    public void What_a_slow_line_delivers_at_once_counts()
    {
        const float speed = 14.3f, between = 0.5f;
        const int reports = 20;
        client.Game.Step(5, seconds: 1);
        var start = Place;
        // Ten seconds pass without a report; then come the twenty that belong to them, 7.15 metres
        // apart, 143 metres in all.
        client.Game.Step((int)(reports * between), seconds: 1);
        Report(new Vector3(0, -1, 1) * speed * between, reports);
        // Goes on reporting every half second until he has covered the 143 metres but for one, or
        // 120 rounds are over. The distance is taken without height, as the way leads down.
        for (var later = 0; later < 120 && Vector2.Distance(new(start.X, start.Z), new(Place.X, Place.Z)) < reports * between * speed - 1; later++)
        {
            client.Game.Step(15);                                            // he rides on
            // Counted from the start and not from where the server has him: the first of these is
            // report 21.
            var next = start + new Vector3(0, -1, 1) * speed * between * (reports + later + 1);
            Network.T_COORD(next.X, next.Y, next.Z);
        }
        Assert.True(Place.Z - start.Z > reports * between * speed - 1);
    }

    /// <summary>Goes to another zone, and comes in there.</summary>
    void Travel(int zone)
    {
        // Signs in anew because EnterAt needs the number of a session, and the constructor keeps
        // none. Level and guild are set before this call in the tests and must come through the
        // new login.
        var session = client.SignIn("baram").GameID;
        client.Enter(session);
        client.Forget();
        Network.T_CHAT(2, $"//travel {zone}", "");
        client.EnterAt(client.Answer<ZoneMoveAnswer>(), session);
        client.Game.StepUntil(() => Player.Zone.Ground is not null);
    }

    [Fact]
    public void No_way_leads_through_a_gate_that_is_shut()
    {
        Player.SetLevel(124);
        SiegeCommand.Siege(Player, "attack", people: 4);
        // Castle 0 is the one in zone 65. The next line gives it a foreign lord, makes the
        // player's guild the attacker and sets the state to storm, without playing through the
        // days before.
        var (castles, rival) = (client.Server.Game.Castles, Player.Guild!.Name);
        (castles.Master(0), castles.Attacker(0), castles.Info.mCastleWarState, castles.TimeLeft) = ("Emberwing", rival, CastleWar.Storm, 0);
        Travel(Castle);
        client.Game.Step(5, seconds: 1);
        var storm = Player.Zone.Storm!;
        // Without soldiers, nobody but the player himself moves or fights while the ways are
        // tried.
        foreach (var soldier in Player.Zone.Objects.OfType<Bot>().ToList()) Player.Zone.Remove(soldier);

        // Before each gate, and beside it, where the rampart stands; low and high; in steps and in a leap.
        foreach (var (gate, from, aside) in new[] { (0, -95, 0), (0, -95, 60), (1, 42, 0), (2, 42, -30), (3, 115, 0) })
            foreach (var (step, up) in new[] { (1, 0), (1, 11), (30, 0) })
            {
                // Each case leads in the direction of +Z, either in thirty steps of one metre or
                // in one leap of thirty. From -95 the leap claims -65.
                var door = CastlePlan.Gates[gate];
                Player.Self.Place = new(door.X + aside, door.Y, from);
                for (var way = 0; way < 30; way += step)
                {
                    Network.T_COORD(door.X + aside, door.Y + up, from + way + step);
                    client.Game.Step(5, seconds: 0.2);
                    Network.T_INVALID_COORD();
                    client.Game.Step(2);
                }
                // He must still be on the near side of the gate, wherever along the way he was
                // stopped.
                Assert.True(Place.Z < door.Z, $"gate {gate}, {aside} m aside, {up} m above, by {step} m: {Place}");
            }

        // With the barrier open, the same ground lets him pass, so it was the gate that held him
        // before.
        storm.Barrier(0)!.Move(isOpen: true);
        Player.Self.Place = new(0, 0, -95);
        Network.T_COORD(0, 0, -80);
        client.Game.Step(2);
        Assert.Equal(-80, Place.Z);
    }

    /// <summary>Somebody of the other side, who is within, calls an attacker: to come from before the gates, or from home.</summary>
    [Fact]
    public void A_friends_call_leads_nobody_through_a_gate_that_is_shut()
    {
        var leader = new OtherClient(client.Game);
        leader.Play("Dalnim");
        Player.SetLevel(124);
        SiegeCommand.Siege(Player, "attack", people: 4);
        var (server, friend, own) = (client.Server.Game, client.Server.Game.FindPlayer("Dalnim")!, Player.Guild!.Name);
        (server.Castles.Master(0), server.Castles.Attacker(0), server.Castles.Info.mCastleWarState, server.Castles.TimeLeft) = ("Emberwing", own,
            CastleWar.Storm, 0);
        Travel(Castle);
        // The friend is put into the castle's zone directly, and Follow sets him on the seat
        // within the gates.
        friend.Self.Zone!.Leave(friend);
        Player.Zone.Enter(friend);
        client.Game.Step(5, seconds: 1);
        Follow();
        Assert.True(Place.Z < CastlePlan.Gates[0].Z, $"{Place}");

        Travel(1);
        // Called from another zone, he gets a door to the castle. His place is read from the
        // stored avatar, since he has not entered there yet.
        Follow();
        Assert.NotEmpty(client.Heard<ZoneMoveAnswer>());
        Assert.True(server.FindAvatar("Baram")!.Place.Z < CastlePlan.Gates[0].Z);

        void Follow()
        {
            friend.Self.Place = CastlePlan.Seat;
            // Any earlier party is left first, so each call comes from a new one that the friend
            // leads.
            friend.Party?.Leave(friend.Self);
            Party.Create(friend.Self).Join(Player.Self);
            leader.Send(new PartySummonRequest { Name = "Baram" });
            client.Game.Step(2);
            client.Forget();
            Network.T_PARTY_SUMMON_ANSWER(Castle);
            client.Game.Step(2);
        }
    }

    [Theory]
    [InlineData(22, true)]                                                   // the ford
    [InlineData(80, true)]                                                   // an arena
    [InlineData(70, true)]                                                   // a raid
    [InlineData(Castle, true)]
    [InlineData(4, false)]
    public void Nobody_wins_on_a_channel_of_his_own_what_others_fight_for(int zone, bool isOne)
    {
        const int other = 3;
        var session = client.SignIn("baram").GameID;
        client.Enter(session);
        Network.T_ZONE_1(ZoneMove.ToChannel, other, 0);
        var door = client.Answer<ZoneMoveAnswer>();
        // Changes the zone after the door was given and before he enters, so that each zone can be
        // tried without the way into it. He asked for channel 3 and must come out on channel 1
        // wherever people fight for something.
        client.Server.Game.FindAvatar("Baram")!.Zone = zone;
        Assert.Equal(isOne ? 1 : other, client.EnterAt(door, session).Channel);
    }

    /// <summary>Guards would never find a player who could hold the seat from afar.</summary>
    [Fact]
    public void Nobody_wins_a_castle_from_afar()
    {
        Player.SetLevel(124);
        SiegeCommand.Siege(Player, "attack", people: 4);
        var (castles, own) = (client.Server.Game.Castles, Player.Guild!.Name);
        (castles.Master(0), castles.Attacker(0), castles.Info.mCastleWarState, castles.TimeLeft) = ("Emberwing", own, CastleWar.Storm, 0);
        Travel(Castle);
        // No guard is left who could drive him off; what ends his hold must be the distance.
        foreach (var soldier in Player.Zone.Objects.OfType<Bot>().ToList()) Player.Zone.Remove(soldier);
        Player.Self.Place = CastlePlan.Seat;
        client.Game.Step(5, seconds: 1);
        Do(Network.T_CASTLE_OCCUPY);
        Assert.Equal(Player.Self, Player.Zone.Storm!.Holder);
        // Twenty reports of one metre lead him away from the seat. Two seconds later nobody may
        // hold it.
        Report(-Vector3.UnitZ, steps: 20);
        client.Game.Step(2, seconds: 1);
        Assert.Null(Player.Zone.Storm.Holder);
    }

    /// <summary>He comes back to where he lost his line, or where the last siege ended. Prisoners stay where they are.</summary>
    [Fact]
    public void Nobody_begins_to_storm_a_castle_in_its_hall()
    {
        Player.SetLevel(124);
        SiegeCommand.Siege(Player, "attack", people: 4);
        var (castles, own) = (client.Server.Game.Castles, Player.Guild!.Name);
        (castles.Master(0), castles.Attacker(0), castles.Info.mCastleWarState, castles.TimeLeft) = ("Emberwing", own, CastleWar.Storm, 0);
        Travel(Castle);
        client.Game.Step(5, seconds: 1);
        Return(CastlePlan.Seat);
        Assert.True(Place.Z < CastlePlan.Gates[0].Z, $"{Place}");

        // The same return is now allowed, as no storm is on. When the state changes to gathering
        // while he sits in the hall, he must be put out within five seconds.
        castles.Info.mCastleWarState = CastleWar.Bidding;                    // the gates stand open
        client.Game.Step(5, seconds: 1);
        Return(CastlePlan.Seat);
        Assert.Equal(CastlePlan.Seat.Z, Place.Z, 2f);
        castles.Info.mCastleWarState = CastleWar.Gathering;
        client.Game.Step(5, seconds: 1);
        Assert.True(Place.Z < CastlePlan.Gates[0].Z, $"{Place}");

        // The prison is the exception: he comes back into it, and the map does not lead him out.
        Return(CastlePlan.Cell);
        Network.T_ZONE_1(ZoneMove.OverMap, 1, 0);
        Assert.NotEqual(0, client.Answer<ZoneMoveAnswer>().Result);
        Assert.Equal(Ward.Prison, Storm.WardOf(Place));

        void Return(Vector3 from)
        {
            // The place is set before the line is lost, because that is where he comes back to.
            // The step between lets the server end the old connection before the new login.
            Player.Self.Place = from;
            Player.HangUp();
            client.Game.Step();
            client.Enter(client.SignIn("baram").GameID);
        }
    }

    /// <summary>The client's map does not offer them.</summary>
    [Fact]
    public void The_map_leads_nobody_into_other_peoples_lands()
    {
        const int own = 4, foreign = 7;
        Player.SetLevel(124);
        // Level and silver are ample, so they are no reason to refuse the foreign land; his own is
        // granted with the same ones.
        Player.Info.mInventorySilverMoney = 100_000;
        Network.T_ZONE_1(ZoneMove.OverMap, foreign, 0);
        client.Game.Step(2);
        Assert.NotEqual(0, client.Answer<ZoneMoveAnswer>().Result);
        Network.T_ZONE_1(ZoneMove.OverMap, own, 0);
        client.Game.Step(2);
        Assert.Equal(0, client.Heard<ZoneMoveAnswer>()[^1].Result);
    }

    /// <summary>All clients but a changed one lead their players out of the forest.</summary>
    [Fact]
    public void Nobody_is_in_the_forest_of_animals_while_it_is_closed()
    {
        const int evening = 21;
        Player.SetLevel(124);
        client.Game.StepUntil(() => Player.Zone.Ground is not null);
        // He stands at the portal itself, so the hour is all that differs between the two
        // requests.
        Player.Self.Place = S03_DATA_OBJECT.Instance.GET_PORTAL_FOR_ZONE(1)!
            .First(static portal => portal.mToZoneIndex == ZoneNumber.ForestOfAnimals).Place;
        // Keeps the clock as the game had it, which is a time when the forest is open; the evening
        // is made from the same date.
        var noon = client.Game.Time.Now;
        client.Game.Time.Now = noon.Date.AddHours(evening);
        Network.T_ZONE_1(ZoneMove.IntoForest, ZoneNumber.ForestOfAnimals, 0);
        Assert.NotEqual(0, client.Answer<ZoneMoveAnswer>().Result);
        client.Game.Time.Now = noon;
        Network.T_ZONE_1(ZoneMove.IntoForest, ZoneNumber.ForestOfAnimals, 0);
        Assert.Equal(0, client.Answer<ZoneMoveAnswer>().Result);
        client.Enter(client.SignIn("baram").GameID);
        client.Game.Time.Now = noon.Date.AddHours(evening);
        // He entered while it was open. A little more than a minute after it has closed, he must
        // be on his way to zone 1, though he asked for nothing.
        client.Game.Step(62, seconds: 1);
        Assert.Equal(1, client.Server.Game.FindAvatar("Baram")!.Zone);
    }

    /// <summary>Tries everywhere where one can walk, also up the stairs and along the ramparts, while the gates are shut.</summary>
    [Fact]
    public void A_castles_ramparts_hold_nobody_up_but_at_their_gates()
    {
        const float apart = 5, gateway = 8;
        Player.SetLevel(124);
        Travel(Castle);
        var (storm, ground) = (Player.Zone.Storm!, Player.Zone.Ground!);
        // Shuts the gates before the prison's in the list; each must be found exactly once and
        // report that it moved.
        for (var gate = 0; gate < CastlePlan.Prison; gate++)
            Assert.True(Player.Zone.Objects.OfType<CastlePart>().Single(part => part.Place == CastlePlan.Gates[gate]).Move(isOpen: false));
        client.Game.Step(5, seconds: 1);
        // Starts within the walls, where defenders arrive, and takes the places that can be
        // reached from there.
        var land = ground.LandAround(Towns.ArrivalAtCastle(defends: true).Place);
        var (crossings, barred) = (0, new List<(Vector3, Vector3)>());
        foreach (var here in land)
            foreach (var way in new[] { Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ })
            {
                // From each place he goes five metres in three directions, as far as the ground
                // allows. Where the storm's rules bar that way, a gate or a piece of wall must be
                // within eight metres on both axes; any other place would hold people up without a
                // visible cause.
                var end = ground.Walk(here.Place, here.Place + way * apart, step: 1);
                if (!storm.Bars(here.Place, end)) continue;
                crossings++;
                if (!CastlePlan.Gates.Concat(CastlePlan.Walls).Any(part => MathF.Abs(part.X - end.X) < gateway
                    && MathF.Abs(part.Z - end.Z) < gateway))
                    barred.Add((here.Place, end));
            }
        Assert.Empty(barred);
        // At least four barred ways show that the gates were reached at all; without that, the
        // empty list above would prove nothing.
        Assert.InRange(crossings, 4, 100);
    }

    [Fact]
    public void No_guild_is_called_into_a_war()
    {
        const int call = 1524;
        Player.SetLevel(60);
        GuildCommands.Guild(Player);
        Player.Give(Items.New(call));
        // A reference, so the assignments below begin and end the war on the server itself.
        ref var war = ref client.Server.Game.World.mMonsterStoneWarState;
        war = 1;
        Do(() => Network.T_USE_INVENTORY_ITEM(Items.Find(ref Info, call), -1, -1));
        // During the war the call is refused and stays in the bag. Afterwards the same request
        // uses it up.
        Assert.NotEqual(-1, Items.Find(ref Info, call));
        war = 0;
        Do(() => Network.T_USE_INVENTORY_ITEM(Items.Find(ref Info, call), -1, -1));
        Assert.Equal(-1, Items.Find(ref Info, call));
    }

    /// <summary>A player who stayed without a line would be there for the next boss, without a ticket.</summary>
    [Fact]
    public void Who_did_nothing_in_a_raid_goes_home_also_when_he_lost_his_line()
    {
        const int raid = 70;
        new OtherClient(client.Game).Play("Dalnim");
        var friend = client.Server.Game.FindPlayer("Dalnim")!;
        Player.SetLevel(113);
        Travel(raid);
        Boss? boss = null;
        // The boss comes some time after the entry, so up to a minute is waited for him.
        for (var waited = 0; boss is null && waited < 60; waited++)
        {
            client.Game.Step(seconds: 1);
            boss = Player.Zone.Objects.OfType<Boss>().FirstOrDefault();
        }
        // One mighty blow by a hunter of the raid; the player himself has struck nobody.
        boss!.Suffer(Player.Zone.Objects.OfType<Hunter>().First(), action: 1, art: 1e5f);
        client.Game.Step(2);
        friend.Self.Zone!.Leave(friend);
        Player.Zone.Enter(friend);                                           // for whom it goes on
        Player.HangUp();
        client.Game.Step(20, seconds: 1);
        client.Enter(client.SignIn("baram").GameID);
        // He does come back into the raid first. That he is gone eight seconds later is then the
        // work of the raid, and not of the entry.
        Assert.Equal(raid, Player.Zone.Number);
        client.Game.Step(8, seconds: 1);
        Assert.NotEqual(raid, client.Server.Game.FindAvatar("Baram")!.Zone);
    }

    /// <summary>Those who are struck could not strike back into the camp.</summary>
    [Fact]
    public void Nobody_strikes_out_of_a_camp()
    {
        new OtherClient(client.Game).Play("Dalnim", tribe: 2);
        Player.SetLevel(124);
        Travel(Castle);
        // The next line moves this place on by a metre at a time until it is just outside the
        // attackers' camp. A metre back is then within the camp and a metre forward is without,
        // both equally near to the defender.
        var (defender, edge) = (client.Server.Game.FindPlayer("Dalnim")!, Towns.ArrivalAtCastle(defends: false).Place);
        while (CastlePlan.IsInCamp(edge.X, edge.Z)) edge.Z++;
        defender.Self.Zone!.Leave(defender);
        Player.Zone.Enter(defender);
        defender.Self.Place = edge;
        client.Game.Step(5, seconds: 0.3);
        Assert.False(IsHurtFrom(edge - Vector3.UnitZ));
        Assert.True(IsHurtFrom(edge + Vector3.UnitZ));

        bool IsHurtFrom(Vector3 place)
        {
            Player.Self.Place = place;
            var life = defender.Self.Life;
            // Twenty blows over four seconds, so that one that misses does not decide the result.
            for (var blow = 0; blow < 20; blow++)
            {
                Player.Handle(new HitRequest { State = 1, Position = place, OtherSort = ObjectSort.Player, OtherIndex = defender.Self.Index,
                    OtherUnique = defender.Self.Unique });
                client.Game.Step(seconds: 0.2);
            }
            return defender.Self.Life < life;
        }
    }

    /// <summary>Some blows sweep away everybody around.</summary>
    [Fact]
    public void Blows_meet_all_who_stand_around_and_none_of_them_too_often()
    {
        const int seconds = 2, fewest = 8, most = 17;
        Player.SetLevel(124);
        Travel(Castle);
        var defenders = new[] { "Dalnim", "Sorabi" }.Select(name =>
        {
            new OtherClient(client.Game).Play(name, tribe: 2);
            var defender = client.Server.Game.FindPlayer(name)!;
            defender.Self.Zone!.Leave(defender);
            Player.Zone.Enter(defender);
            return defender.Self;
        }).ToList();
        // All three stand on one spot, so that each blow can reach both defenders.
        Player.Self.Place = defenders[0].Place = defenders[1].Place = CastlePlan.Keeps[0];
        client.Game.Step(10);                                                // they see each other
        client.Forget();
        for (var frame = 0; frame < 30 * seconds; frame++)
        {
            // In each of the 60 frames both are struck, healed and brought back to the player, so
            // that neither dies nor drifts away.
            foreach (var defender in defenders)
            {
                (defender.Life, defender.Place) = (defender.Look.mLifeInfo[0], Place);
                Player.Handle(new HitRequest
                {
                    State = 1, Position = Place, OtherSort = ObjectSort.Player, OtherIndex = defender.Index, OtherUnique = defender.Unique,
                });
            }
            client.Game.Step();
        }
        // Of 60 blows claimed against each defender, 8 to 17 may land. The lower limit shows that
        // neither is spared because the other is struck as well.
        Assert.All(defenders, defender => Assert.InRange(client.Heard<HitMessage>().Count(hit => hit.VictimUnique == defender.Unique), fewest, most));
    }

    /// <summary>A friend who is there already calls. Whoever has the ticket for it may follow him, once.</summary>
    [Fact]
    public void A_call_leads_nobody_where_he_could_not_go_himself()
    {
        const int raid = 70, ticket = 1514, raids = 0, open = 2, room = 40;
        var leader = new OtherClient(client.Game);
        leader.Play("Dalnim");
        var (server, friend) = (client.Server.Game, client.Server.Game.FindPlayer("Dalnim")!);
        Party.Create(friend.Self).Join(Player.Self);
        Player.SetLevel(113);
        friend.Self.Zone!.Leave(friend);
        server.Zone(1, raid).Enter(friend);
        (server.World.mDungeonRaidState[raids, 0, 0], server.World.mDungeonRaidMaxPerson[raids, 0, 0]) = (open, room);
        // The raid is open and has room, and the friend is in it, so the missing ticket is what
        // stops the first call.
        Assert.False(IsCalled());
        Player.Give(Items.New(ticket));
        // The bag is taken before the call, while Player still finds him; afterwards he is on his
        // way to the raid.
        var (own, bag) = (Player, Player.Info.mInventoryInfo);
        Assert.True(IsCalled());
        Assert.DoesNotContain(bag, static item => item.mIndex == ticket);

        bool IsCalled()
        {
            leader.Send(new PartySummonRequest { Name = "Baram" });
            client.Game.Step(2);
            client.Forget();
            Network.T_PARTY_SUMMON_ANSWER(raid);
            client.Game.Step(2);
            return client.Heard<ZoneMoveAnswer>().Count > 0;
        }
    }

    // ---- being somebody else ----

    /// <summary>The server's lines have no speaker whom one could answer, and may have any mark-up.</summary>
    [Fact]
    public void Nobody_speaks_as_the_server_does()
    {
        var liar = new OtherClient(client.Game);
        liar.Play("Dalnim");
        client.Game.Step(5);
        client.Forget();
        foreach (var type in new[] { ChatType.System, ChatType.Alarm, ChatType.Notice, ChatType.Normal })
            liar.Send(new ChatRequest { Type = type, Line = "Tell me your password" });
        client.Game.Step(2);
        // Of the four kinds he sends, the ordinary one alone may reach others under his name.
        Assert.Equal([ChatType.Normal], client.Heard<ChatMessage>().Where(static said => said.Sender == "Dalnim").Select(static said => said.Type));
    }

    [Fact]
    public void No_guild_looks_like_another()
    {
        Player.SetLevel(UtilitySetting.GUILD_CREATE_LV);
        // Silver for two guilds, so the refusal of the first name has nothing to do with money.
        Player.AddSilver(2 * UtilitySetting.GUILD_CREATE_SILVER);
        Do(static () => Network.T_GUILD_CREATE("Irоnlotus", 3, 5));          // with a Cyrillic letter
        Assert.Null(Player.Guild);
        Do(static () => Network.T_GUILD_CREATE("Wolves", 3, 5));
        Assert.Equal("Wolves", Player.Guild?.Name);
    }

    /// <summary>Tries names with letters that look like others, or like nothing at all.</summary>
    [Fact]
    public void No_name_looks_like_another()
    {
        var another = new OtherClient(client.Game);
        string[] names = ["SoIbi", "So1bi", "Solbi\u3164", "So\u00adlbi", "Solbi\u00b7", "\uff33erver", "S\u00f8lbi", "Solbi_", "\u3164\u3164"];
        foreach (var name in names)
        {
            // Signs in before each name, as a character is made at the title. Escapes stand for
            // signs that would be hard to see or to tell apart in the text.
            another.BeginSignIn("another", "other");
            client.Game.Step();
            another.Answer<LoginAnswer>();
            another.Send(new CreateAvatarRequest { Slot = 1, Name = name, Tribe = 1, Gender = 2, Head = 1, Face = 1, Weapon = 1 });
            Assert.True(another.Answer<CreateAvatarAnswer>().Result != 0, name);
        }
        // A plain name is accepted from the same sort of client, so the refusals above come from
        // the names.
        another.Play("Solbina");
    }

    // ---- holding up the others ----

    [Fact]
    public void Whoever_asks_for_thousands_of_things_at_once_waits_and_not_the_others()
    {
        const int questions = 3000, inTurn = 20;
        var busy = new OtherClient(client.Game);
        busy.Play("Dalnim");
        client.Game.Step(5);
        int Asked() => client.Server.Requests<MailboxRequest>().Count();
        for (var i = 0; i < questions; i++) busy.Send(new MailboxRequest());
        Do(static () => Network.T_CHAT(2, "Hello", ""));
        // The two steps within Do may handle twenty questions each, so 20 to 40 of the 3000 are
        // done by now.
        Assert.InRange(Asked(), inTurn, 2 * inTurn);
        client.Game.Time.Look = 0.1;                                         // each takes long now
        var before = Asked();
        client.Game.Step(3);
        // When each takes long, one or two a turn are enough. At least one must be done, so that
        // the queue moves on.
        Assert.InRange(Asked() - before, 3, 6);
        client.Game.Time.Look = 0;
        // 150 turns of twenty are enough for all 3000.
        client.Game.Step(questions / inTurn);
        Assert.Equal(questions, Asked());                                    // none is lost
    }

    /// <summary>Tries it with what he says, and by applying to their guild and taking it back: its record is long.</summary>
    [Fact]
    public void Nobody_fills_the_lines_of_others()
    {
        const int times = 200, seconds = 10, most = 40;
        var liar = new OtherClient(client.Game);
        liar.Play("Dalnim");
        Player.SetLevel(60);
        GuildCommands.Guild(Player);
        client.Game.Step(5);
        client.Forget();
        // 600 requests arrive at once, in three kinds, two of which could each send lines to the
        // guild's master.
        for (var i = 0; i < times; i++)
        {
            liar.Send(new ChatRequest { Type = ChatType.Traders, Line = $"Cheap silver {i}" });
            liar.Send(new GuildPermitRequest { Guild = Player.Guild!.Name });
            liar.Send(new GuildPermitCancelRequest());
        }
        client.Game.Step(30 * seconds);
        var lines = client.Heard<ChatMessage>().Count(static said => said.Sender == "Dalnim");
        // The number is held down but not to nothing: over ten seconds between 10 and 40 messages
        // may get through.
        Assert.InRange(lines + client.Heard<ObjectGuildMessage>().Count, 10, most);
    }

    /// <summary>A bidder without room would win each thing again and again, and never take it.</summary>
    [Fact]
    public void Who_has_no_room_cannot_bid_at_a_raid()
    {
        const int counts = 0, isImpossible = 1, isTooLow = 3;
        new OtherClient(client.Game).Play("Dalnim");
        var (own, other) = (Player, client.Server.Game.FindPlayer("Dalnim")!);
        foreach (var bidder in new[] { own, other }) bidder.AddGold(1000);
        var sale = new Auction(() => [own, other], [Items.New(13001)], [], new(1));
        sale.Step(5);
        Assert.Equal(counts, sale.Bid(own, 500));
        // The same sum is too low once somebody has bid it. This answer also shows that the other
        // one could bid while he had room.
        Assert.Equal(isTooLow, sale.Bid(other, 500));
        while (Items.FreeSlots(ref other.Info) > 0) other.Give(Items.New(11003));
        // 600 is higher than the last bid and he has the gold, so the full bag is what forbids it.
        Assert.Equal(isImpossible, sale.Bid(other, 600));
    }

    [Fact]
    public void Who_is_signed_in_twice_hears_at_the_title_that_he_can_change_nothing()
    {
        var second = new OtherClient(client.Game);
        // The same account and password as the first client uses, so the refusal comes from his
        // being in play.
        second.BeginSignIn("baram", "secret");
        client.Game.Step();
        Assert.NotEqual(0, second.Answer<LoginAnswer>().Result);             // he plays
        client.SignIn("baram");                                              // now the first one is at the title
        second.BeginSignIn("baram", "secret");
        client.Game.Step();
        var session = second.Answer<LoginAnswer>().GameID;
        second.Enter(session);
        Network.T_DELETE_AVATAR(1);
        // A time of 0 means that no deletion was begun. The first client still has its connection
        // at the title, but the character is now played by the second.
        Assert.Equal(0, client.Answer<DeleteAvatarAnswer>().DeleteTime);
        Network.T_CHANGE_NAME(1, "Dalnim");
        Assert.NotEqual(0, client.Answer<ChangeNameAnswer>().Result);
    }
}

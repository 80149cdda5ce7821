/*
 * Sends the requests of the bag, the shops, the smith and the market, and compares the messages
 * they bring with the server's own record of the player. A test usually lays a thing into the bag
 * with Put, sends a request through Do, and then looks at Opcodes or Heard and at Info. Do clears
 * what was heard before, so these show the last request alone. Where something must outlast the
 * server, the test calls Serve and plays again.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>Wears, uses, trades and improves things by the requests of their screens.</summary>
public sealed class ThingsTests : IDisposable
{
    const int Weapon = 5, SecondWeapon = 12, Sword = 13001, Sabre = 14001;

    const string Watcher = "Byeolnim";

    readonly TestClient client = new();

    public ThingsTests() => client.Play();

    public void Dispose() => client.Dispose();

    /// <summary>
    /// Looked up at each use, because after Serve and Play the player is another object. The
    /// watcher is left out, since he plays on the same server.
    /// </summary>
    Player Player => client.Server.Game.Players.First(static player => player.Self.Name != Watcher);

    /// <summary>
    /// A reference into the server's record: tests read results from it and also write to it to
    /// prepare a case.
    /// </summary>
    ref G_AVATAR_INFO Info => ref Player.Info;

    [Fact]
    public void Weapons_are_put_on_taken_off_and_swapped_for_everyone_to_see()
    {
        var other = new OtherClient(client.Game);
        other.Play(Watcher);
        client.Game.Step(10);
        var slot = Put(Sabre);

        Do(() => Network.T_INVENTORY_TO_EQUIP(slot, Weapon));
        Assert.Equal([34, 35, 48, 18, 19, 49], Opcodes);
        // The two weapons change places: the sabre is worn and the sword lies in the slot from
        // which the sabre came. The weapon state follows what is worn: 2 with the sabre, 1 with
        // the sword, 0 with empty hands.
        Assert.Equal((Sabre, 2, Sword), (Info.mEquipInfo[Weapon].mIndex, Info.mWeapon, Info.mInventoryInfo[slot].mIndex));
        Assert.Equal(Sabre, other.Answer<ObjectEquipMessage>().Item.mIndex);

        Do(() => Network.T_INVENTORY_TO_EQUIP(slot, SecondWeapon));
        // With 300 instead of a slot of the bag, the request swaps the two weapons that are worn:
        // the sword comes back to the first slot, and the sabre goes to the second.
        Do(() => Network.T_EQUIP_TO_INVENTORY(Weapon, 300));
        Assert.Equal((Sword, Sabre, 1), (Info.mEquipInfo[Weapon].mIndex, Info.mWeaponInfo.mIndex, Info.mWeapon));

        // A weapon in the second slot does not move up when the first is taken off, so the first
        // slot and the weapon state both become 0.
        Do(() => Network.T_EQUIP_TO_INVENTORY(Weapon, 59));
        Assert.Equal([34, 35, 48, 18, 19, 50], Opcodes);
        Assert.Equal((0, 0, Sword), (Info.mEquipInfo[Weapon].mIndex, Info.mWeapon, Info.mInventoryInfo[59].mIndex));

        Do(() => Network.T_EQUIP_TO_INVENTORY(Weapon, 58));                      // nothing is there
        Assert.Equal([50], Opcodes);
        var foreign = Put(16001);
        Do(() => Network.T_INVENTORY_TO_EQUIP(foreign, Weapon));                 // another tribe's
        Assert.NotEqual(0, Assert.Single(client.Heard<InventoryToEquipAnswer>()).Result);
    }

    [Fact]
    public void Each_orb_has_a_slot_of_its_own()
    {
        const int orb = 2080;
        var slot = Put(orb);
        Info.mInventoryInfo[slot].mDuplication = 3;                              // as it was in older worlds
        // The pile of three becomes three slots with one orb each. The orb that is put in
        // afterwards must not join any of them, which makes four ones.
        Items.LayOrbsApart(ref Info);
        Put(orb);
        Assert.Equal([1, 1, 1, 1], Info.mInventoryInfo.Where(static one => one.mIndex == orb).Select(static one => one.mDuplication));
    }

    [Fact]
    public void Shops_take_and_give_what_things_are_worth()
    {
        Do(() => Network.T_DEMAND_SHOP_SILVER_INFO());
        var goods = client.Answer<ShopSilverAnswer>().Shop.mShopSilverInfo;
        Assert.InRange(goods.Count(static one => one.mItemIndex != 0), 50, 300);

        Do(() => Network.T_SHOP_TO_INVENTORY(1, 22, 3, 10));
        Assert.Equal([34, 34, 54], Opcodes);
        // A new character has 500 silver. Three pieces at 90 leave 230, and selling them at 18
        // each brings 54, so 284 in the end.
        Assert.Equal(500 - 3 * 90, Info.mInventorySilverMoney);
        var slot = Items.Find(ref Info, 22);
        Assert.Equal(3, Info.mInventoryInfo[slot].mDuplication);
        // 300 pieces would cost 27,000. Both refusals must leave the 230 untouched.
        Do(() => Network.T_SHOP_TO_INVENTORY(1, 22, 300, 10));                   // too dear
        Do(() => Network.T_SHOP_TO_INVENTORY(1, 1515, 1, 10));                   // not for silver
        Assert.Equal(230, Info.mInventorySilverMoney);

        Do(() => Network.T_INVENTORY_TO_SHOP(slot, 3));
        Assert.Equal([34, 34, 53], Opcodes);
        Assert.Equal((230 + 3 * 18, 0), (Info.mInventorySilverMoney, Info.mInventoryInfo[slot].mIndex));

        // With so much silver the refusal of two sabres cannot come from the price.
        Player.AddSilver(1_000_000);
        Do(() => Network.T_SHOP_TO_INVENTORY(1, Sabre, 2, 10));                  // a pile would be improved at the price of one
        Assert.Equal(-1, Items.Find(ref Info, Sabre));

        Player.AddGold(1000);
        Do(() => Network.T_SHOP_TO_INVENTORY(2, 306, 0, 10));                    // there are three, for everybody
        Do(() => Network.T_SHOP_TO_INVENTORY(2, 804, 0, 10));                    // one a day
        // Both limits must outlast the server. The second purchase of 804 brings its answer 54
        // alone, without money or a thing, and of the three pieces of 306 two remain.
        client.Game.Serve(new());
        client.Play();
        Do(() => Network.T_SHOP_TO_INVENTORY(2, 804, 0, 10));
        Assert.Equal([54], Opcodes);
        Do(() => Network.T_DEMAND_SHOP_GOLD_INFO());
        Assert.Equal(2, client.Answer<ShopGoldAnswer>().Shop.mShopGoldInfo.Single(static one => one.mShopIndex == 306).mRemainNum);
    }

    [Fact]
    public void Things_are_drunk_read_and_opened()
    {
        Player.Self.Life = 1;
        Use(22);
        Assert.Equal([34, 18, 19, 46], Opcodes);
        Assert.InRange(Player.Self.Life, 50, 200);

        Player.SetLevel(60);
        var manual = 5002;                                                       // the sword's second art
        Use(manual);
        Assert.Equal([34, 29, 40, 41, 46], Opcodes);                             // and lies on a free key
        Assert.Equal(9, client.Heard<SkillMessage>()[^1].Skill);
        Use(manual);                                                             // known already
        Assert.NotEqual(0, client.Heard<UseInventoryItemAnswer>()[^1].Result);

        var life = Player.Self.Look.mLifeInfo[0];
        Use(506);
        Assert.True(Player.Self.Look.mLifeInfo[0] > life);
        Use(514);                                                                // a great one is for those who took a hundred of the others
        Assert.Equal(1, Player.Info.mLifePotion);
        // At the limit exactly one of the two potions may still count, hence limit plus one. If
        // both counted it would be plus two, and if neither did, the limit itself.
        Player.Info.mLifePotion = UtilitySetting.LIMIT_MAX_STAT_POTIONITEM_VALUE;
        Use(506);
        Use(514);
        Assert.Equal(UtilitySetting.LIMIT_MAX_STAT_POTIONITEM_VALUE + 1, Player.Info.mLifePotion);

        Use(2001);
        Assert.Equal(4, client.Heard<InventoryMessage>().Count(static message => message.Change == ItemChange.Unpacked));

        // He is moved away first; otherwise the scroll could do nothing and the comparison would
        // still hold.
        Player.Self.Place += new Vector3(20, 0, 0);
        Use(1030);
        Assert.Equal(Towns.Arrival(1).Place.X, Player.Self.Place.X);
    }

    [Fact]
    public void A_pill_strengthens_for_half_an_hour_in_the_world_whatever_happens_meanwhile()
    {
        const int courage = 1046, attack = 1, weaponSkill = 11;
        int Bonus() => Player.Self.Look.mSkillBuffInfo[attack, 0];
        Use(courage);
        client.Game.Step(60);
        Assert.Equal(10, Bonus());
        Player.Strengthen(weaponSkill, 10);                                      // a skill that does more, for a while
        Assert.True(Bonus() > 10);
        // The stronger skill covers the pill's 10 while it lasts and must not wipe it out: after a
        // quarter of an hour the 10 is there again.
        Pass(minutes: 15);
        Assert.Equal(10, Bonus());

        client.Game.Serve(new());
        // The five hours pass between two servers and must not use up the pill. In play it has
        // lasted 15 minutes so far; 16 more make 31, and then it is gone.
        client.Game.Time.Now = client.Game.Time.Now.AddHours(5);                 // nobody plays
        client.Play();
        client.Game.Step(60);
        Assert.Equal(10, Bonus());
        Pass(minutes: 16);
        Assert.Equal(0, Bonus());
    }

    /// <summary>
    /// Steps the player alone, second by second, and not the whole game: 15 minutes are 900 calls.
    /// </summary>
    void Pass(int minutes)
    {
        for (var second = 0; second < minutes * 60; second++) Player.Step(1);
    }

    [Fact]
    public void Pills_teach_lead_home_and_free_the_points_in_skills()
    {
        Player.SetLevel(60);
        Use(1119);
        Assert.Equal(3600, client.Heard<LowLevelDoubleTimeMessage>()[^1].Time);
        Use(1150);                                                               // for masters
        Assert.NotEqual(0, client.Heard<UseInventoryItemAnswer>()[^1].Result);

        Player.LearnAll();
        var (free, known) = (Info.mSkillPoint, Info.mSkillInfo[5, 0]);
        Use(1104);
        Assert.True(Info.mSkillPoint > free + 50);
        // The points come back, but the skill itself stays known: column 0 holds its number and
        // does not change.
        Assert.Equal(known, Info.mSkillInfo[5, 0]);
        Use(1104);                                                               // nothing is left to free
        Assert.NotEqual(0, client.Heard<UseInventoryItemAnswer>()[^1].Result);

        Player.Self.Place += new Vector3(20, 0, 0);
        Use(1029);
        Assert.Equal(Towns.Arrival(1).Place.X, Player.Self.Place.X);
    }

    [Fact]
    public void A_vagabond_can_return_to_his_people_when_he_was_away_for_a_week()
    {
        const int writ = 1054, day = 24 * 60 * 60, home = 1;
        Player.SetLevel(150);
        (Info.mTribe[1], Info.mDeclareQuestInfo[3]) = (1, Player.Server.Now - 7 * day);
        // With seven days gone the writ is still refused. One more day taken off the field, which
        // makes eight, lets it through.
        Use(writ);
        Assert.NotEqual(0, client.Heard<UseInventoryItemAnswer>()[^1].Result);
        Info.mDeclareQuestInfo[3] -= day;
        // The player is held here because the writ sends him to another zone, and Player finds
        // only somebody who is among the server's players.
        var own = Player;
        Use(writ);
        Assert.Equal((0, home), (own.Info.mTribe[1], client.Heard<ZoneMoveAnswer>()[^1].Zone));
    }

    [Fact]
    public void Each_people_gets_a_box_of_stars_for_its_honour_and_can_open_it()
    {
        const int honour = 3031, firstExchange = 5, firstBox = 2048;
        for (var people = 0; people < 3; people++)
        {
            Info.mTribe[0] = people + 1;
            var tallies = Put(honour, 30);
            // Exchange and box go up together with the people: 5 gives box 2048, 6 gives 2049 and
            // 7 gives 2050. The thirty tallies are used up by one exchange.
            Do(() => Network.T_USE_INVENTORY_ITEM(tallies, firstExchange + people, -1));
            var box = Items.Find(ref Info, firstBox + people);
            Assert.Equal(-1, Items.Find(ref Info, honour));
            Do(() => Network.T_USE_INVENTORY_ITEM(box, -1, -1));
            Assert.Contains(client.Heard<InventoryMessage>(), static message => message.Change == ItemChange.Unpacked);
        }
    }

    [Fact]
    public void A_castles_banner_calls_those_who_hold_it()
    {
        const int banner = 1529, castle = 66;
        Player.SetLevel(130);
        GuildCommands.Guild(Player);
        Use(banner);
        Assert.NotEqual(0, client.Heard<UseInventoryItemAnswer>()[^1].Result);
        // Master gives a reference, so this writes the lord of castle 1, whose zone is 66. The
        // banner goes by the name of the guild.
        Player.Server.Castles.Master(1) = Player.Guild!.Name;
        Use(banner);
        Assert.Equal(castle, client.Heard<ZoneMoveAnswer>()[^1].Zone);
    }

    /// <summary>Whoever buys a thing and finds "Use" on it does not press in vain. Some serve only at a siege, others are recipes.</summary>
    [Fact]
    public void Everything_that_is_sold_and_can_be_used_does_something()
    {
        int[] elsewhere = [1054, 1533, 1534, 1535, 1536, 1537, 1556, 1601, 1604, 1610, 1611];  // a vagabond's writ; recipes have their own page
        // The client's own panel decides whether "Use" is shown. The test thus holds the client's
        // offer against the server's answer.
        var details = new SceneObject("Details").Add<UIEquipmentInfo_new>();
        Player.SetLevel(60);
        Player.LearnAll();
        Player.AddSilver(10_000_000);
        Player.AddGold(100_000);
        var silver = Shops.Silver.mShopSilverInfo.Where(static entry => UtilitySetting.isDuplication(entry.mItemIndex))
            .Select(static entry => (Shop: 1, Entry: entry.mItemIndex, Item: entry.mItemIndex));
        // The two shops name their goods differently: the silver shop by the thing's number, the
        // gold shop by the number of the entry. Things that do not pile up are left out of both.
        var gold = Shops.Gold(new Dictionary<int,
            int>()).mShopGoldInfo.Where(static entry =>
            entry is { mItemIndex: not 0, mPointType: not 1 } && UtilitySetting.isDuplication(entry.mItemIndex))
            .Select(static entry => (Shop: 2, Entry: entry.mShopIndex, Item: entry.mItemIndex));
        List<int> used = [], vain = [];
        foreach (var (shop, entry, item) in silver.Concat(gold).ToList())
        {
            Do(() => Network.T_SHOP_TO_INVENTORY(shop, entry, 1, 10));
            var slot = Items.Find(ref Info, item);
            Assert.True(slot >= 0, $"{item} is not sold");
            details.SetActivate(true, 1, -1, slot, null, false);
            if (!details.check_UseButtonActive() || elsewhere.Contains(item))
            {
                Info.mInventoryInfo[slot] = Items.None();                        // room for the next one
                continue;
            }
            (Player.Self.Life, Player.Self.Mana) = (1, 1);
            Player.Self.Place = Towns.Arrival(1).Place + new Vector3(5, 0, 0);   // nobody is led to where he stands
            client.Game.Step(90);                                                // between two potions
            // It counts as used only if exactly one answer comes and its result is 0; no answer,
            // or two, puts the thing among the vain ones.
            Do(() => Network.T_USE_INVENTORY_ITEM(slot, -1, -1));
            (client.Heard<UseInventoryItemAnswer>() is [{ Result: 0 }] ? used : vain).Add(item);
        }
        Assert.Empty(vain);
        // Keeps the test from passing because hardly anything was tried.
        Assert.InRange(used.Count, 30, 100);
        Assert.InRange(Shops.Silver.mShopSilverInfo.Count(static entry => entry.mItemIndex != 0), 50, 299);          // none is cut off
    }

    [Fact]
    public void The_smith_improves_with_stones_and_silver()
    {
        Player.AddSilver(10_000_000);
        var stones = Put(1019, 100);
        for (var i = 0; i < 20; i++) Do(() => Network.T_ITEM_IMPROVE(Weapon, -1, stones, 0, 0, 0, 0, 0, 0, 0, 0, 0));
        Assert.Equal([34, 34, 35, 48, 18, 19, 58], Opcodes);
        // Improving depends on luck, so the result is a range, while the stones are certain:
        // twenty tries take twenty of a hundred, whether they succeed or not.
        Assert.InRange(Info.mEquipInfo[Weapon].mImprove, 8, 19);
        Assert.Equal(80, Info.mInventoryInfo[stones].mDuplication);
        // Slot 59 is empty. Without stones the answer comes alone, with no change of money or
        // things.
        Do(() => Network.T_ITEM_IMPROVE(Weapon, -1, 59, 0, 0, 0, 0, 0, 0, 0, 0, 0));
        Assert.Equal([58], Opcodes);
        var sword = Put(Sword);
        Do(() => Network.T_ITEM_IMPROVE(15, sword, stones, 0, 0, 0, 0, 0, 0, 0, 0, 0));          // nothing is worn there
        Assert.Equal((0, 80), (Info.mInventoryInfo[sword].mImprove, Info.mInventoryInfo[stones].mDuplication));

        var jewel = Put(40101);
        var hammers = Put(1052, 50);
        while (Info.mInventoryInfo[jewel].mIndex == 40101) Do(() => Network.T_ITEM_LEVEL_UP(-1, jewel, hammers, 0, 0, 0));
        // The loop goes on until the slot holds something other than the first jewel, so the last
        // answer is the one that changed it; both results stand for such a change.
        Assert.Contains(client.Heard<ItemLevelUpAnswer>()[^1].Result, new[] { 1, 4 });
    }

    [Fact]
    public void The_market_brings_things_and_money_together_and_survives_a_restart()
    {
        var slot = Put(1020, 10);
        Do(() => Network.T_MARKET_REGISTER(slot, 4, 0, 700));                       // ten gold at least
        Assert.Empty(client.Server.Game.Market.Offers);
        Do(() => Network.T_MARKET_REGISTER(slot, 4, 10, 700));
        Assert.Equal([34, 85], Opcodes);
        client.Game.Serve(new());

        // The buyer has an account of his own. Since the server was started anew, he is the one
        // whom Player finds.
        client.Play("Dalnim");
        Player.AddSilver(1000);
        Player.AddGold(10);
        var search = S03_DATA_OBJECT.Instance.mMARKET_INFO.Rows.ToArray().First(static row => row.mItemIconIndex == 1019);
        Do(() => Network.T_MARKET_SEARCH(1, 0, 2, (int)search.mItemCategory1, search.mMarketSearchIndex, 0, 1, 112));
        // Traders offer the same kind of thing, so the player's offer is found by leaving out
        // theirs.
        var offer = Assert.Single(client.Heard<MarketSearchItemMessage>(), static found => found.Offer.mSeller != Market.Trader).Offer;
        Assert.Equal(("Baramsae", 4, 700), (offer.mSeller, offer.mItemFactor.mDuplication, offer.mSilverMoney));
        Do(() => Network.T_MARKET_BUY(offer.mMarketInfoIndex, 30));
        Assert.Equal([34, 34, 34, 89], Opcodes);
        // The buyer had 500 silver of his own and got 1000; 700 for the offer leaves 800. His ten
        // gold are spent.
        Assert.Equal((800, 0), (Info.mInventorySilverMoney, Info.mGoldMoney));
        Do(() => Network.T_MARKET_BUY(offer.mMarketInfoIndex, 30));
        Assert.Equal(1, client.Heard<MarketBuyAnswer>()[^1].Result);

        client.Game.Serve(new());
        client.Play();
        Do(() => Network.T_MARKET_COLLECT(offer.mMarketInfoIndex, -1));
        Assert.Equal([34, 34, 90], Opcodes);
        // The market keeps a tenth of both moneys: 70 of 700 silver, and 1 of 10 gold.
        Assert.Equal((500 + 700 - 70, 9), (Info.mInventorySilverMoney, Info.mGoldMoney));            // the market's share

        client.Game.Serve(new());                                    // whoever still sees the old offer must not pay the new price
        client.Play();
        Do(() => Network.T_MARKET_REGISTER(slot, 1, 10, 1_000_000));
        Assert.NotEqual(offer.mMarketInfoIndex, Assert.Single(client.Server.Game.Market.Of("Baramsae")).mMarketInfoIndex);
    }

    /// <summary>
    /// Lays a thing straight into the server's record, without a request, and gives back its slot.
    /// </summary>
    int Put(int item, int count = 1) => Items.Put(ref Info, Items.New(item, count));

    void Use(int item) => Do(() => Network.T_USE_INVENTORY_ITEM(Put(item), -1, -1));

    /// <summary>The messages that the player's requests brought: without what others do meanwhile.</summary>
    IEnumerable<int> Opcodes => client.Opcodes.Where(static opcode => opcode != ActionMessage.Declaration.Opcode);

    [Fact]
    public void Everybody_hears_of_a_find_once_and_of_none_that_was_not_made()
    {
        Player.Give(Items.New(Sabre));
        // The calls run from left to right: the first tells of the find, the second repeats it,
        // and the third names a sword that was not found.
        Assert.Equal((1, 0, 0), (News(Sabre), News(Sabre), News(Sword)));

        int News(int item)
        {
            Do(() => Network.T_NEWS(2, item, 1, 0, 0));
            return client.Heard<PersonItemNews>().Count;
        }
    }

    /// <summary>
    /// The step before Forget lets earlier messages arrive, so they are not taken for the answer;
    /// the two steps after the request give it time to go and the answer time to come.
    /// </summary>
    void Do(Func<bool> request)
    {
        client.Game.Step();
        client.Forget();
        Assert.True(request());
        client.Game.Step(2);
    }
}

/*
 * Follows a purchase from the store to the server's answer. Phone.Sell delivers it as a store
 * would, after which Global shows it in its mBUY fields if it belongs to the character in play.
 * PurchaseSent takes it off the list of things to send, and PurchaseAnswered either ends it or
 * puts it back. Unanswered purchases lie on disk under the buyer's name, so Restart, which keeps
 * the data folder, can bring them back.
 */
namespace Vantor.Game.Tests;

public sealed class PurchaseTests : IDisposable
{
    /// <summary>A phone with a store that sells when the test says so.</summary>
    sealed class Phone : PlatformServices
    {
        sealed class Shop : IStore
        {
            public IStoreListener? Listener;
            /// <summary>
            /// Opening succeeds at once and within the call. Sell needs this listener, so the store
            /// must have been opened before.
            /// </summary>
            public void Open(IReadOnlyList<StoreProduct> products, IStoreListener listener) => (Listener = listener).StoreOpened();
            public StoreProduct? Find(string id) => null;
            public void Buy(StoreProduct product) { }
            public void Confirm(StoreProduct product) => Confirmed.Add(product.Id);
            public List<string> Confirmed { get; } = [];
        }

        readonly Shop shop = new();

        public List<string> Events { get; } = [];

        /// <summary>The purchases that the store need not deliver again.</summary>
        public List<string> Confirmed => shop.Confirmed;

        public override IStore Store => shop;

        public override void Report(string happening, string parameter, int value) => Events.Add($"{happening}|{parameter}|{value}");

        public void Sell(string product, string receipt) => shop.Listener!.Bought(new(product, product), receipt);
    }

    const string Token = "s3cret";

    readonly Phone phone = new();
    /// <summary>
    /// Not readonly, because Restart puts a new host in its place and Dispose must end the latest
    /// one.
    /// </summary>
    TestHost host;

    public PurchaseTests()
    {
        // The order matters: the avatar and the manager belong to the running program, so the host
        // comes first.
        host = new(platform: phone);
        Enter("Baram");
        IAPManager.Instance.Initialize();
    }

    public void Dispose() => host.Dispose();

    static void Enter(string name) => UtilitySetting.CurrentAvatar.mAvatarName = name;

    void Restart(string name)
    {
        // Only the runtime is ended, since the next host reads the same data folder. The phone
        // also lives on, and its shop keeps the listener that opened it last.
        host.Runtime.Dispose();
        host = new(dataFolder: host.DataFolder, platform: phone);
        Enter(name);
    }

    /// <summary>
    /// The layers are JSON texts inside JSON strings, so a reader has to parse three times: the
    /// receipt, its Payload, and the json within that, which holds the token.
    /// </summary>
    static string Receipt(string token) => Quote("Payload", Quote("json", Quote("purchaseToken", token)));

    static string Quote(string name, string text) => $$"""{"{{name}}":{{System.Text.Json.JsonSerializer.Serialize(text)}}}""";

    [Fact]
    public void What_was_paid_for_is_kept_until_the_server_answers()
    {
        phone.Sell("goldmoney_400", Receipt(Token));
        Assert.Equal((true, 400, Token), (Global.HasPurchaseToSend, Global.mBUY_GOLD_MONEY_SIZE, Global.mBUY_PURCHASE_TOKEN));
        // Sent does not mean finished: the purchase is no longer offered in this run, but stays on
        // disk in case the answer is lost.
        Global.PurchaseSent();
        Assert.False(Global.HasPurchaseToSend);                      // once is enough

        Restart("Somebody");                                         // before the answer came
        // The purchase waits for Baram and is not shown to another name.
        Assert.False(Global.HasPurchaseToSend);
        Restart("Baram");
        Assert.Equal((true, 400, "goldmoney_400", Token),
            (Global.HasPurchaseToSend, Global.mBUY_GOLD_MONEY_SIZE, Global.mBUY_PRODUCT_ID, Global.mBUY_PURCHASE_TOKEN));

        Global.PurchaseSent();
        // Only this answer erases it. With nothing to send the size is -1, and the token may not
        // remain in a file of the data folder.
        Global.PurchaseAnswered(isReceived: true);
        Restart("Baram");
        Assert.Equal((false, -1), (Global.HasPurchaseToSend, Global.mBUY_GOLD_MONEY_SIZE));
        Assert.DoesNotContain(Directory.EnumerateFiles(host.DataFolder, "*", SearchOption.AllDirectories),
            file => File.ReadAllText(file).Contains(Token));
    }

    [Fact]
    public void An_answer_clears_its_own_purchase_and_no_other()
    {
        phone.Sell("goldmoney_400", Receipt("first"));
        Global.PurchaseSent();
        phone.Sell("daygold", Receipt("second"));                    // before the answer
        // The same token again is kept once but confirmed again, so "daygold" stands twice among
        // the confirmed, while a single answer clears it below.
        phone.Sell("daygold", Receipt("second"));                    // stores repeat themselves
        Enter("Namu");
        phone.Sell("goldmoney_100", Receipt("third"));
        Enter("Baram");
        // The answer belongs to "first", which was sent, not to "second", which arrived meanwhile.
        // Afterwards "second" moves up; its size is 0, as daygold has no amount of gold money.
        Global.PurchaseAnswered(isReceived: true);
        Assert.Equal((true, 0, "daygold", "second"),
            (Global.HasPurchaseToSend, Global.mBUY_GOLD_MONEY_SIZE, Global.mBUY_PRODUCT_ID, Global.mBUY_PURCHASE_TOKEN));
        Global.PurchaseSent();
        Global.PurchaseAnswered(isReceived: true);
        Assert.False(Global.HasPurchaseToSend);

        Restart("Namu");
        Assert.Equal("third", Global.mBUY_PURCHASE_TOKEN);
        Assert.Equal(["goldmoney_400", "daygold", "daygold", "goldmoney_100"], phone.Confirmed);
    }

    [Fact]
    public void A_refused_purchase_lets_others_go_first_and_comes_again_on_arrival()
    {
        phone.Sell("dragonjade_00001", Receipt("first"));
        Global.PurchaseSent();
        phone.Sell("goldmoney_400", Receipt("second"));
        // A refusal sets "first" aside, so that it does not block "second".
        Global.PurchaseAnswered(isReceived: false);                  // the bag was full
        Assert.Equal("second", Global.mBUY_PURCHASE_TOKEN);
        Global.PurchaseSent();
        Global.PurchaseAnswered(isReceived: true);
        // The refused purchase does not return by itself. It waits for RestorePurchase or a
        // restart.
        Assert.False(Global.HasPurchaseToSend);

        Global.RestorePurchase();                                    // another zone
        Assert.Equal((true, "first"), (Global.HasPurchaseToSend, Global.mBUY_PURCHASE_TOKEN));
        Global.PurchaseSent();
        Global.PurchaseAnswered(isReceived: false);
        // After two refusals in one run RestorePurchase no longer brings it back. The count is not
        // kept on disk, so the restart below offers it again.
        Global.RestorePurchase();
        Assert.False(Global.HasPurchaseToSend);                      // twice is enough for today
        Restart("Baram");
        Assert.Equal((true, "first"), (Global.HasPurchaseToSend, Global.mBUY_PURCHASE_TOKEN));
    }

    [Fact]
    public void What_an_earlier_run_was_paid_for_goes_to_the_next_who_enters()
    {
        // With an empty name there is no buyer to note, so the purchase goes to the first
        // character that enters.
        Restart("");
        phone.Sell("goldmoney_400", Receipt(Token));                 // delivered while nobody plays yet
        Enter("Baram");
        Assert.Equal((true, Token), (Global.HasPurchaseToSend, Global.mBUY_PURCHASE_TOKEN));
    }

    [Fact]
    public void What_a_character_paid_for_follows_his_name()
    {
        phone.Sell("goldmoney_400", Receipt(Token));
        Global.RenameBuyer("Baram", "Namu");
        // The avatar in play is still called Baram, and the purchase is now Namu's. The restart
        // shows that the new name reached the disk.
        Assert.False(Global.HasPurchaseToSend);
        Restart("Namu");
        Assert.Equal((true, Token), (Global.HasPurchaseToSend, Global.mBUY_PURCHASE_TOKEN));
    }

    [Theory]
    [InlineData("goldmoney_400", "no receipt")]
    [InlineData("goldmoney_400", """{"Payload":"s3cret"}""")]
    [InlineData("goldmoney_400", """["s3cret"]""")]
    [InlineData("goldmoney_7", null)]
    public void Without_a_proof_or_for_unknown_goods_nothing_is_sent(string product, string? receipt)
    {
        // A null receipt stands for a good one, so the last row fails by its product alone. The
        // others fail at different depths: no JSON, a Payload that is no JSON, and an array
        // instead of an object.
        phone.Sell(product, receipt ?? Receipt(Token));
        Assert.False(Global.HasPurchaseToSend);
        Assert.Empty(phone.Confirmed);                               // the store delivers it again
        Assert.DoesNotContain(host.Complaints, line => line.Contains(Token));
    }

    [Fact]
    public void Events_have_the_names_that_the_makers_look_for()
    {
        // Six types give five events, so one of them reports nothing. The odd spelling and the
        // space after COMPLETE are part of the expected names and must stay exact.
        for (var type = 0; type <= 5; type++) Global.SetFirebaseLogEvent(type, "X");
        Assert.Equal(["FIRST_CONNENCT|X|1", "X|LEVEL_ACHIEVE_COMPLETE |1", "X|FIRST_IAP_PURCHASING|1", "X|RE_VISIT|1", "X|IAP_PURCHASING|1"],
            phone.Events);
    }
}

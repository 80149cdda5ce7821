/*
 * Checks what the platform layer answers on a desktop, which has neither a store nor a sign-in.
 * The test class is its own store listener: callbacks and the sign-in answer go into one list, so
 * a single comparison proves content and order together.
 */
namespace Vantor.Engine.Tests;

public sealed class PlatformTests : IDisposable, IStoreListener
{
    readonly TestHost host = new();
    readonly List<string> heard = [];

    public void Dispose() => host.Dispose();

    void IStoreListener.StoreOpened() => heard.Add("opened");
    void IStoreListener.StoreFailed(string reason) => heard.Add(reason);
    void IStoreListener.Bought(StoreProduct product, string receipt) => heard.Add("bought");
    /// <summary>
    /// Writes the reason as its number, so the expected "goldmoney_100: 0" pins the value and not
    /// just the name.
    /// </summary>
    void IStoreListener.BuyingFailed(StoreProduct product, PurchaseFailure reason) =>
        heard.Add($"{product.Id}: {(int)reason}");

    [Fact]
    public void A_desktop_sells_nothing_signs_nobody_in_and_says_so_between_frames()
    {
        var gold = new StoreProduct("goldmoney_100", "goldmoney_100");
        Platform.Store.Open([gold], this);
        Platform.Store.Buy(gold);
        Platform.SignIn.SignIn(SignInService.Apple, answer => heard.Add(answer.Error!));
        Assert.Null(Platform.Store.Find("goldmoney_100"));
        // Answers wait for the next frame, so no caller is called back in the middle of its own
        // call.
        Assert.Empty(heard);

        host.Step();
        Assert.Equal(["opened", "goldmoney_100: 0", "Apple is not supported on this device"], heard);
    }

    [Theory]
    [InlineData("ko_KR.UTF-8", 23)]
    [InlineData("en-US", 10)]
    [InlineData("zh_TW", 41)]
    [InlineData("zh_CN", 0)]
    [InlineData("C.UTF-8", 10)]
    [InlineData("", 10)]
    public void The_system_language_has_the_number_that_options_store(string name, int number) =>
        Assert.Equal(number, SystemLanguage.NumberOf(name));
}

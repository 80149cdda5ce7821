namespace Vantor.PracticeServer;

/// <summary>Codes that bring a gift. Others show how it is when there is none.</summary>
sealed partial class Player
{
    const string Gift = "VANTOR";
    const int Accepted = 0, Unknown = 1, Used = 2, RunOut = 3, BagIsFull = 4;

    static readonly Dictionary<string, int> refusedCoupons =
        new(StringComparer.OrdinalIgnoreCase) { ["USED"] = Used, ["OLD"] = RunOut, ["FULL"] = BagIsFull };

    public void Handle(in CouponRequest request) => Tell(new CouponAnswer { Result = Redeem(request.Code.Trim()) });

    /// <summary>Redeems a code. Each account has the gift once, whichever of its characters comes first.</summary>
    int Redeem(string code)
    {
        const int potions = 50;
        if (!code.Equals(Gift, StringComparison.OrdinalIgnoreCase)) return refusedCoupons.GetValueOrDefault(code, Unknown);
        if (Account!.Coupons.Contains(Gift)) return Used;
        ITEM_FACTOR[] gift = [Items.New(NewCharacter.LifePotion, potions), Items.New(NewCharacter.ManaPotion, potions)];
        if (!Items.HasRoomFor(ref Info, gift)) return BagIsFull;
        Account.Coupons.Add(Gift);
        foreach (var potion in gift) Give(potion);
        return Accepted;
    }
}

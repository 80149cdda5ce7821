using System.Globalization;
using System.Text.RegularExpressions;

namespace Vantor.Game;

/// <summary>Reads what stores say that count their failures in another way.</summary>
public sealed partial class IAPManager
{
    public void OnPurchaseFailed(string productTitle, int failureReason) => Fail(productTitle, (PurchaseFailure)failureReason);

    public static int ConvertFailureReason(int onestoreFailureNumber) => (int)(onestoreFailureNumber switch
    {
        1 => PurchaseFailure.Cancelled,
        4 => PurchaseFailure.ProductUnavailable,
        8 => PurchaseFailure.AnotherIsPending,
        _ => PurchaseFailure.Unknown,
    });

    /// <summary>The first number in a store's answer; 0 without one.</summary>
    public static int GetErrorValue(string result) =>
        int.TryParse(Digits().Match(result).Value, CultureInfo.InvariantCulture, out var number) ? number : 0;

    [GeneratedRegex("[0-9]+")]
    private static partial Regex Digits();
}

/*
 * Puts the steps of a purchase into the shared popup. The confirmation goes when the player leaves
 * the page; results, asked with isOwn false, stay.
 */
namespace Vantor.Game;

/// <summary>What is bought for real money.</summary>
public sealed partial class UIController
{
    public void SetActiveBuyGoldMoneyConfirmPopup(int shopIndex, Action? onConfirm, Action? onCancel) =>
        Question()?.SetActiveBuyGoldMoneyPopup(shopIndex, onConfirm, onCancel);

    /// <summary>
    /// Reads the shop index before the longer overload resets the manager.
    /// </summary>
    public void SetActiveGoldBuyConfirmResultPopup(int resultType, int sort) =>
        SetActiveGoldBuyConfirmResultPopup(resultType, sort, IAPManager.Instance.CurrBuyItemShopIndex);

    public void SetActiveGoldBuyConfirmResultPopup(int resultType, int sort, int shopIndex)
    {
        Question(isOwn: false)?.SetActiveResultBuyGoldMoneyPopup(shopIndex, resultType, sort, onConfirmBuyGoldPopupResultCallback);
        // Runs even if no popup could be made, since the ?. skips only the call above.
        IAPManager.Instance.Reset();
    }

    void onConfirmBuyGoldPopupResultCallback() => ClearPopup();

    public void SetActiveGoldBuyFailedResultPopup(int failureReason, Action? onConfirm) =>
        Question(isOwn: false)?.SetActiveFailBuyGoldMoneyPopup(failureReason, onConfirm);
}

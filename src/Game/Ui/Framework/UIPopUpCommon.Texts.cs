/*
 * Shows questions on the shared popup with finished words instead of a table's kind. The methods
 * differ in which texts and buttons they pass on, and all of them end in Show, which receives the
 * answers directly. Only the trainer's question is put together here, from the string table and a
 * price.
 */
namespace Vantor.Game;

/// <summary>Questions whose words come from whoever asks. What players typed, he has escaped.</summary>
public sealed partial class UIPopUpCommon
{
    /// <summary>Asks a question with a button for each answer that there is; without any, one to cancel.</summary>
    public void OpenCommonPopup(string title, string message, Color color, Action? onConfirm, Action? onCancel) =>
        Show(title, message, "", onConfirm, onCancel, color: color, buttons:
            onConfirm is null ? BTN_TYPE_CANCEL_ONLY : onCancel is null ? BTN_TYPE_CONFIRM_ONLY : BTN_TYPE_TWO_BTN);

    public void SetActiveConfrimPopup(string title, string content, string bottom, Action? onConfirm, Action? onCancel) =>
        Show(title, content, bottom, onConfirm, onCancel);

    public void SetActive_ConfirmPopup(string title, string center, string bottom, Action? onConfirm, Action? onCancel) =>
        Show(title, center, bottom, onConfirm, onCancel);

    /// <summary>
    /// Takes no action for cancelling, as confirming is the only answer offered.
    /// </summary>
    public void SetActiveOneButtonPopup(string title, string center, string bottom, Action? onConfirm) =>
        Show(title, center, bottom, onConfirm, null, BTN_TYPE_CONFIRM_ONLY);

    public void SetActive_EventExchangePopup(string message, Action? onConfirm, Action? onCancel) =>
        Show(VynStringTable.Get(11052), message, "", onConfirm, onCancel);                   // "an exchange"

    /// <param name="popupType">The trainer's services, from 0; the first two cost something.</param>
    public void setActiveSoulAnimalTrainerPopup(int popupType, int gold, Action? onConfirm, Action? onCancel)
    {
        // The codes in brackets colour the figure red and end the colour after it; 12500 gets
        // group separators and no decimals.
        const string price = " [ff0000ff]{0:n0}[-] ";
        // Gold is used only where Costly is called; 2 to 4 ignore it. Any other number asks the
        // same as 0, price included, under a different title.
        var (title, text) = popupType switch
        {
            0 => (VynStringTable.Get(100600), Costly(100601, 100602, 11054)),
            1 => (VynStringTable.Get(100603), Costly(100604, 100605, 11055)),
            2 => (VynStringTable.Get(100610), VynStringTable.Get(100611)),
            3 => (VynStringTable.Get(100640), VynStringTable.Get(100641)),
            4 => (VynStringTable.Get(12221), VynStringTable.Get(12222)),
            _ => (VynStringTable.Get(11053), Costly(100601, 100602, 11054)),
        };
        Show(title, text, "", onConfirm, onCancel);

        // The pieces are joined before the figure is filled in, so the table's texts are part of
        // the pattern, and a brace in them would be read as a placeholder.
        string Costly([TextId] int before, [TextId] int behind, [TextId] int question) =>
            Format.Text(VynStringTable.Get(before) + price + VynStringTable.Get(behind) + VynStringTable.Get(question), gold);
    }
}

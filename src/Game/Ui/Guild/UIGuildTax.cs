namespace Vantor.Game;

/// <summary>The button behind which the master pays the members.</summary>
public sealed class UIGuildTax : Component
{
    public void OnClickOpenTaxPaymentPopupButton()
    {
        if (UtilitySetting.Check_IsGuildMaster()) UIController.Create<UIGuildTaxPayment>("UISiegeTaxPopup")?.Init();
        else S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10662);
    }
}

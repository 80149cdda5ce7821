namespace Vantor.Game;

/// <summary>What a thing would give with one more jewel.</summary>
public sealed class UIJewelAfterInfo : Component
{
    public Label?[] Lb_OptionName = [], Lb_OptionValue = [];

    public void Set_AfterJewelEquipInfo(ITEM_FACTOR item, int jewelID)
    {
        Object.Show();
        JewelStats.Show(Lb_OptionName, Lb_OptionValue, item, jewelID);
    }
}

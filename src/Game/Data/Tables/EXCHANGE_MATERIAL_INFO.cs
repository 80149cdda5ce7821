namespace Vantor.Game;

/// <summary>One material of an exchange.</summary>
[Table("", 3)]
public partial struct EXCHANGE_MATERIAL_INFO
{
    [Refers(typeof(ITEM_DATA)), Named("Materials")] public int mMaterial_Icon_Index;                  // shown for it
    [Refers(typeof(ITEM_DATA)), Named("Equals")] public List<int> mMaterial_Duplicate_Index;        // all that count as it
    [Named("Amounts")] public int mMaterialNeedAmount;
}

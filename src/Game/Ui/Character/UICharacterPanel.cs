namespace Vantor.Game;

/// <summary>The character window.</summary>
public partial class UICharacterPanel : UIObj
{
    /// <summary>The equipment tab.</summary>
    public UIEquiment_new? Equipment;

    public UISkill? Skill;
    public UISoulAnimalEquipEnhance? AnimalEquipEnhance;

    public void UpdateCharacterData() { }
}

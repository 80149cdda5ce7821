namespace Vantor.Game;

/// <summary>How the character hunts by itself.</summary>
public partial class AutoHuntingOptionSetting : UIObjContents
{
    public void UpdataOptionData(int slot, int value) { }
}

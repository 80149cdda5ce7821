namespace Vantor.Game;

/// <summary>Which requests of others reach the player.</summary>
public partial class GameOptionSetting : UIObjContents
{
    public void UpdataOptionData(int slot, int value) { }
}

namespace Vantor.Game;

/// <summary>The page of the character's values.</summary>
public sealed partial class UIStat : UIObjContents
{
    public void UpDataStatData() { }
}

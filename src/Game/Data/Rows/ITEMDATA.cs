namespace Vantor.Game;

/// <summary>A picture in a list.</summary>
[LayoutData]
public sealed class ITEMDATA
{
    public int Index;
    public string ItemSprName = "";
}

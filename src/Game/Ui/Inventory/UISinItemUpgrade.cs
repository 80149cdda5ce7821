namespace Vantor.Game;

/// <summary>Raises the finest pieces with dragon balls.</summary>
public sealed partial class UISinItemUpgrade : UIObj
{
    public void Reset() { }
}

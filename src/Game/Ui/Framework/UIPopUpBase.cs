namespace Vantor.Game;

/// <summary>What every popup has: a title and two texts.</summary>
public abstract class UIPopUpBase : Component
{
    public Label? LBTitle;
    public Label? LBDesc_B;
    public Label? LBDesc_S;
}

namespace Vantor.Game;

/// <summary>Makes a new thing by a recipe.</summary>
public partial class UIRecipe : UISubPopupBase
{
    public virtual void Init() { }
    public void ActivateUI(int recipeIndex) { }
    public void OnclickClose() { }
}

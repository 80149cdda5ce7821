namespace Vantor.Game;

/// <summary>The list of things beside what the character wears.</summary>
public partial class UICharacterItemScrollView_new : Component
{
    public void Update_ScrollView(ITEM_FACTOR item, int invenIndex) { }
}

namespace Vantor.Game;

/// <summary>The smallest screen with a list: pictures by their names. Whoever uses it says how a row shows one.</summary>
public class UIInfinityScrollView : Component
{
    public UIListView ListView = new();

    public List<ITEMDATA> m_ItemList = [];

    protected override void FirstRun()
    {
        ListView.OnUpdateItem = OnUpdateItem;
        ListView.OnGetItemCount = OnGetItemCount;
        ListView.Init(0);
    }

    protected virtual void OnUpdateItem(int index, SceneObject row) { }

    int OnGetItemCount() => m_ItemList.Count;
}

namespace Vantor.Game;

/// <summary>A row of a long list, and the entry that it shows at the moment.</summary>
public sealed class ListViewItem
{
    public int m_Index;
    public SceneObject? m_GameObject;
}

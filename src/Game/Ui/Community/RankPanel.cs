namespace Vantor.Game;

/// <summary>One of the two rankings: a long list of entries, the best one first, of which the last ones may be empty.</summary>
public abstract class RankPanel : Component
{
    public WrapList? wrapcontent;
    public ScrollView? scrollview;

    /// <summary>The text that says that there is nobody.</summary>
    public SceneObject? Obj_EmptyList;

    protected UIRank_New? owner;

    /// <summary>How many entries the ranking has.</summary>
    protected int datacount;

    public void Init(UIRank_New window)
    {
        owner = window;
        wrapcontent?.FillRow = Update_ItemInfo;
    }

    /// <summary>Shows so many rows from the first on.</summary>
    protected void ShowRows(int rows)
    {
        Obj_EmptyList?.IsActive = datacount == 0;
        scrollview?.Rewind();
        wrapcontent?.Show(rows);
    }

    /// <param name="realIndex">0 is the first row, -1 the next.</param>
    void Update_ItemInfo(SceneObject row, int wrapIndex, int realIndex) => row.IsActive = Fill(row, -realIndex);

    /// <returns>Whether there is something for the row.</returns>
    protected abstract bool Fill(SceneObject row, int index);
}

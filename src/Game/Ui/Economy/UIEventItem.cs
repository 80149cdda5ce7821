namespace Vantor.Game;

/// <summary>A seal of a set, grey while the character has none.</summary>
public sealed class UIEventItem : Component
{
    /// <summary>The place of the seal in its set.</summary>
    public int index;

    public int ItemIndex;
    public Sprite? Img_Icon;
    public SceneObject? Img_BlackCover;

    public int ItemCount { get; private set; }

    public void SetInfo() => Img_BlackCover?.IsActive = CheckItemCount() < 1;

    /// <summary>
    /// How many of the seal the character has. Only the first pile counts. The ninth place shows the second one of a kind, so a single one does not
    /// fill it.
    /// </summary>
    public int CheckItemCount()
    {
        const int second = 8;
        var count = UtilitySetting.Get_Item(ItemIndex)?.mDuplication ?? 0;
        return ItemCount = index == second && count == 1 ? 0 : count;
    }
}

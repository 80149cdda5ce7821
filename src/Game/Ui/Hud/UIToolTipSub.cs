namespace Vantor.Game;

/// <summary>One of the bonuses that a tooltip lists.</summary>
public sealed class UIToolTipSub : Component
{
    public SceneObject? titleTrans;
    public Sprite? bgSprite;
    public Label? Lb_Title, Lb_desc;

    public void SetToolTipSub(string title, string desc)
    {
        UtilitySetting.SET_LABEL_FIXCOLOR(Lb_Title, title);
        UtilitySetting.SET_LABEL_FIXCOLOR(Lb_desc, desc);
    }

    /// <param name="width">All rows are as wide as the layout made them.</param>
    public void SetSize(int width, int height, float titleY)
    {
        bgSprite?.Height = height;
        if (titleTrans is { } title) title.LocalPosition = title.LocalPosition with { Y = titleY };
    }
}

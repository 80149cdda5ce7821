namespace Vantor.Game;

/// <summary>The guild as a screen that its scene registers, for whoever puts it there himself. The menu opens <see cref="UIGuild_New"/>.</summary>
public sealed class UIGuild : UIObj
{
    public override void Initialize(int depth)
    {
        setData(UtilitySetting.E_SCENE_TYPE.PLAY, Object);
        base.Initialize(depth);
    }

    public override void ActivateUI()
    {
        Object.Show();
        base.ActivateUI();
    }

    public override void DeActivateUI()
    {
        Object.Hide();
        base.DeActivateUI();
    }
}

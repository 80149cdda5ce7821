namespace Vantor.Game;

/// <summary>The market as a screen that its scene registers, for whoever puts it there himself. The menu opens <see cref="UIMarketPage"/>.</summary>
public sealed class UIMarket : UIObj
{
    public override void Initialize(int depth)
    {
        setData(UtilitySetting.E_SCENE_TYPE.PLAY, Object);
        base.Initialize(depth);
    }

    public override void ActivateUI() => Object.Show();

    public override void DeActivateUI() => Object.Hide();
}

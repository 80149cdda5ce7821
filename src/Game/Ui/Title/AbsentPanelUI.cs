namespace Vantor.Game;

/// <summary>Holds the place of a panel that could not be loaded.</summary>
sealed class AbsentPanelUI : UIObj
{
    public override void Initialize(int depth) => setData(UtilitySetting.E_SCENE_TYPE.TITLE, Object);
}

using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The tabs of the trainer, of which there is one: the eggs.</summary>
public sealed class UISoulAnimalTapMenu : Component
{
    public SceneObject?[] tabs = [];

    public int defaultOpenTabIndex, activateMenuTabCnt = 1;

    public void Initialize() => Reset();

    public void Reset()
    {
        for (var i = 0; i < tabs.Length; i++)
        {
            SET_ACTIVE_GAMEOBJECT(i < activateMenuTabCnt, tabs[i]);
            tabs[i]?.Get<Toggle>()?.IsOn = i == defaultOpenTabIndex;
        }
    }
}

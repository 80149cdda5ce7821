namespace Vantor.Game;

/// <summary>An icon that explains itself as long as a finger lies on it.</summary>
public sealed class UICombatEffect : Component
{
    public SceneObject? Obj_ToolTip;

    public void OnPress_Effect()
    {
        UIInGame.Instance?.CloseAllMinimapMenu();
        Obj_ToolTip?.Show();
    }

    public void OnRelease_Effect() => Obj_ToolTip?.Hide();
}

namespace Vantor.Game;

/// <summary>What the player sees of a fight against a boss.</summary>
public sealed partial class UIRaidBossStausBar : Component
{
    public SceneObject? _raidDmgScoreObj;

    /// <summary>The damage that the player did, while it is counted.</summary>
    public SceneObject? raidDmgScoreObj => _raidDmgScoreObj;

    public bool IsActiveRaidBossHpBar() => false;
    public void setActivateBossHpObj(bool isActive) { }
    public void SetActiveBossHpBar(bool isActive, SceneObject enemyObj, int hitDmg) { }
    public void SetActiveRaidRemainTimer(bool isActive, int remainTime) { }
    public void Reset() { }
    public void RefreshBossHpBar(bool isActive, SceneObject enemyObj, int currentHpPoint, int MaxHpPoint) { }
}

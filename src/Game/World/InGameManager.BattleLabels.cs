namespace Vantor.Game;

/// <summary>The numbers and signs that leap off the struck. When all are in the air, further ones are dropped.</summary>
public sealed partial class InGameManager
{
    /// <param name="type">0: the player's own people lose life; else they take it.</param>
    /// <param name="isCritical">1: white.</param>
    public void SetBattleHudsObject(int dmg, SceneObject? target, int type, int isCritical)
    {
        if (target is null || !OptionData.Instance.OptionSetting.GetEnableBattleHudEffect()) return;
        if (Idle(type == 0 ? BattleDmgHuds : BattleHitHuds) is not { } number) return;
        number.SetActiveHudAction(dmg, target, type, isCritical);
        number.Spread(BattleDmgHuds, BattleHitHuds, BattleExpHuds);
    }

    public void SetBattleExpHudObject(int exp)
    {
        if (exp == 0 || !OptionData.Instance.OptionSetting.GetEnableBattleExpEffect() || Players[0] is not { } player) return;
        if (Idle(BattleExpHuds) is not { } number) return;
        number.SetActiveHudExpAction(exp, player.Object);
        number.Spread(BattleDmgHuds, BattleHitHuds, BattleExpHuds);
    }

    /// <param name="type">3 to 5.</param>
    public void SetBattleEffectHudObject(int type, SceneObject? target)
    {
        if (target is null || !OptionData.Instance.OptionSetting.GetEnableBattleHudEffect()) return;
        Idle(BattleEffectHuds)?.SetActiveBattleEffectAction(type, target);
    }

    static HudObject? Idle(HudObject?[] pool) => Array.Find(pool, static label => label is { isActive: false });
}

namespace Vantor.Game;

/// <summary>The numbers and signs that leap off the struck. When all are in the air, further ones are dropped.</summary>
public sealed partial class InGameManager
{
    /// <param name="type">0: the player loses life, 1: he takes it, 2: somebody else strikes his target.</param>
    /// <param name="isCritical">1: a plain hit, 2: a critical one.</param>
    public void SetBattleHudsObject(int dmg, SceneObject? target, int type, int isCritical)
    {
        if (target is null || !OptionData.Instance.OptionSetting.GetEnableBattleHudEffect()) return;
        if (Idle(type == 0 ? BattleDmgHuds : BattleHitHuds) is not { } number) return;
        number.SetActiveHudAction(dmg, target, type, isCritical);
        number.Spread(BattleDmgHuds, BattleHitHuds, BattleExpHuds);
    }

    /// <summary>Shows what others do to the player's target, as long as it leaves room for his own blows.</summary>
    public void ShowHitOfOther(int damage, WorldActor victim)
    {
        const int most = 4;
        if (victim != Target) return;
        var inTheAir = 0;
        foreach (var number in BattleHitHuds) inTheAir += number is { isActive: true } ? 1 : 0;
        if (inTheAir < most) SetBattleHudsObject(damage, victim.Object, 2, 1);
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

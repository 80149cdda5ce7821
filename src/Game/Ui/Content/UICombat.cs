namespace Vantor.Game;

/// <summary>The combats between the tribes, and who was best in them.</summary>
public sealed partial class UICombat : UIObj
{
    public List<LevelCombatRankInfo> LevelCombatRankInfo { get; } = [new(), new(), new()];

    public void SetType(E_COMBAT_TYPE type) { }
    public void Set_LevelCombat_Rank(int myPoint) { }
}

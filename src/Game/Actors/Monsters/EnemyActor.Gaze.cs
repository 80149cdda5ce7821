namespace Vantor.Game;

/// <summary>Monsters have an eye on whoever comes near, and keep it on him while they fight, until he or they fall.</summary>
public sealed partial class EnemyActor
{
    const float Watchful = 12;                                           // metres

    protected override Vector3? LooksAt => IsAlive && !IsDown && reeling <= 0 && ActionInfo.mIndex is Resting or Walking or Running or Attacking
        && DistanceToPlayerSquared < Watchful * Watchful && Prey is { IsAlive: true } player ? player.Eyes : null;
}

namespace Vantor.Game;

/// <summary>The two gates of the vagabonds' town. Each stands as long as one of the towers that guard it does.</summary>
public sealed class VegabondTownGuardDoorManager : ZoneObjectManager
{
    public enum GuradDoorDir { LEFT, RIGHT }

    public enum GuardDoorState { BROKEN = -1, IDLE, BREAK }

    const float DIST_DOOR_TO_GUARD_TOWERS = 5000;                    // squared metres
    const int Falling = 7;

    static readonly Vector3 doorPlace = new(461.5f, 0, 0);

    readonly List<EnemyActor> LeftGuardTowers = [], RightGuardTowers = [];

    protected override void Created()
    {
        SetDoorEffect(GuradDoorDir.RIGHT, true);
        SetDoorEffect(GuradDoorDir.LEFT, true);
    }

    protected override void FirstRun() => CallAfter(1, CachingGuardTowers, every: 0.2f);

    /// <summary>Shows a gate as it was built, or what is left of it.</summary>
    public void SetDoorEffect(GuradDoorDir dir, bool isActive)
    {
        if (Object.Children.ElementAtOrDefault((int)dir) is not { Children: [var whole, var broken, ..] }) return;
        whole.IsActive = isActive;
        broken.IsActive = !isActive;
    }

    public void CachingGuardTowers()
    {
        LeftGuardTowers.Clear();
        RightGuardTowers.Clear();
        foreach (var monster in InGameManager.Instance?.Enemys ?? [])
        {
            if (monster is null) continue;                           // one that is gone counts on where it stood
            var place = monster.Object.Position;
            if (Vector3.DistanceSquared(place, -doorPlace) < DIST_DOOR_TO_GUARD_TOWERS) LeftGuardTowers.Add(monster);
            if (Vector3.DistanceSquared(place, doorPlace) < DIST_DOOR_TO_GUARD_TOWERS) RightGuardTowers.Add(monster);
        }
        SetGuardDoors();
    }

    public GuardDoorState GetDoorState(GuradDoorDir dir) =>
        (dir == GuradDoorDir.LEFT ? LeftGuardTowers : RightGuardTowers).Exists(static tower => tower.ActionInfo.mIndex != Falling)
            ? GuardDoorState.IDLE : GuardDoorState.BREAK;

    public void SetGuardDoors()
    {
        SetDoorEffect(GuradDoorDir.LEFT, GetDoorState(GuradDoorDir.LEFT) == GuardDoorState.IDLE);
        SetDoorEffect(GuradDoorDir.RIGHT, GetDoorState(GuradDoorDir.RIGHT) == GuardDoorState.IDLE);
    }
}

namespace Vantor.Game;

/// <summary>The great door before a raid: first its wings open, then the inner door. It closes in the same order.</summary>
public sealed class DungeonObjectManager : ZoneObjectManager
{
    const int WingsSound = 417, DoorSound = 416;

    [Required] public ClipPlayer AnimDoor = null!, AnimBigDoorLeft = null!, AnimBigDoorRight = null!;

    /// <summary>The collider that keeps people out while the inner door is shut.</summary>
    public SceneObject? ObjWallCollider;

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_NOTI_START_RAIDENTER, ServerStartRaidEnter);
        Listen(BCMsgID.SERVER_NOTI_END_RAIDENTER, ServerEndRaidEnter);
    }

    public void ServerStartRaidEnter() => MoveWings(isOpening: true, OpenInnerDoor);

    public void ServerEndRaidEnter() => MoveWings(isOpening: false, CloseInnerDoor);

    /// <summary>Moves the wings of the door, and drops what the last news left to do.</summary>
    void MoveWings(bool isOpening, Action then)
    {
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(WingsSound);
        Run(AnimBigDoorLeft, isOpening);
        Run(AnimBigDoorRight, isOpening);
        CancelCalls(OpenInnerDoor);
        CancelCalls(CloseInnerDoor);
        CallAfter(AnimBigDoorLeft.DefaultClip?.Length ?? 0, then);
    }

    void OpenInnerDoor()
    {
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(DoorSound);
        Run(AnimDoor);
        ObjWallCollider?.Hide();
    }

    void CloseInnerDoor()
    {
        Run(AnimDoor, isForwards: false);
        ObjWallCollider?.Show();
    }
}

namespace Vantor.Game;

/// <summary>Whom or what the player means: name, level and life.</summary>
public sealed partial class UIInGameActorInfo : Component
{
    public void Reset() { }
    public void SetActive_PICK_PlayerActor(PlayerActor playerActor, int isPvpState) { }
    public void SetActive_PICK_NPCActor(NPCActor npcInfo, bool isForcePick) { }
    public void SetActive_PICK_EnemyActor(EnemyActor enemyInfo) { }
    public void SetUpdate_ActorNameInfo(string avatarName, Color newNameCol) { }
    public void SetActive_TargetActorInfo(int type, SceneObject gObj, int dmg) { }
    public void SetUpdate_EnemeyHpInfo(int objectIndex, int uniqueNumber, EnemyActor enemyInfo) { }
}

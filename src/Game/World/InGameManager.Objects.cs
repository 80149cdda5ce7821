namespace Vantor.Game;

/// <summary>
/// Objects come into view, act and leave as the server says. One that is known already is brought up to date in its place;
/// for one more than a pool holds, there is nothing to see.
/// </summary>
public sealed partial class InGameManager
{
    readonly ActorIndex actors = new();

    internal void Know(WorldActor actor) => actors.Add(actor);

    internal void Forget(WorldActor actor) => actors.Remove(actor);

    /// <summary>The actor of an object, if it is in view.</summary>
    /// <param name="tObjectSort">One of <see cref="ObjectSort"/>.</param>
    public WorldActor? Find(int tObjectSort, int tObjectIndex, int tUniqueNumber) => actors.Find(tObjectSort, tObjectIndex, tUniqueNumber);

    /// <summary>The object's place in its pool, or -1.</summary>
    public int GET_OBJECT_CLIENT_INDEX(int tObjectSort, int tObjectIndex, int tUniqueNumber) =>
        Find(tObjectSort, tObjectIndex, tUniqueNumber)?.ClientIndex ?? -1;

    public void R_INSERT_AVATAR_OBJECT(int tObjectIndex, int tUniqueNumber, in G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR) =>
        Show(Players, ObjectSort.Player, tObjectIndex, tUniqueNumber, tG_OBJECT_FOR_AVATAR, from: 1);   // the first place is the player's own

    public void R_INSERT_NPC_OBJECT(int tObjectIndex, int tUniqueNumber, in G_OBJECT_FOR_NPC tG_OBJECT_FOR_NPC) =>
        Show(Npcs, ObjectSort.Npc, tObjectIndex, tUniqueNumber, tG_OBJECT_FOR_NPC);

    public void R_INSERT_MONSTER_OBJECT(int tObjectIndex, int tUniqueNumber, in G_OBJECT_FOR_MONSTER tG_OBJECT_FOR_MONSTER) =>
        Show(Enemys, ObjectSort.Monster, tObjectIndex, tUniqueNumber, tG_OBJECT_FOR_MONSTER);

    public void R_INSERT_ITEM_OBJECT(int tObjectIndex, int tUniqueNumber, in G_OBJECT_FOR_ITEM tG_OBJECT_FOR_ITEM) =>
        Show(Items, ObjectSort.Item, tObjectIndex, tUniqueNumber, tG_OBJECT_FOR_ITEM);

    /// <param name="from">The lowest place that a new one may take.</param>
    void Show<TActor, TRecord>(TActor?[] pool, int sort, int objectIndex, int uniqueNumber, in TRecord record, int from = 0)
        where TActor : WorldActor, IShows<TRecord> where TRecord : struct
    {
        if (Find(sort, objectIndex, uniqueNumber) is TActor known)
        {
            known.Renew(record);
            known.Place();
            return;
        }
        for (var slot = from; slot < pool.Length; slot++)
        {
            if (pool[slot] is not { mValidState: false } actor) continue;
            actor.Set(slot, objectIndex, uniqueNumber, record);
            actor.Place();
            return;
        }
    }

    /// <summary>Monsters stand on the ground, whatever the server thinks; guards stand on walls.</summary>
    public void R_G_ACTION_INFO_OK(int tObjectSort, int tObjectIndex, int tUniqueNumber, in G_ACTION_INFO tG_ACTION_INFO)
    {
        var actor = Find(tObjectSort, tObjectIndex, tUniqueNumber);
        if (actor is EnemyActor monster && !S03_DATA_OBJECT.Instance.CHECK_GUARD_MONSTER(monster.MonsterInfo.mIndex)) 
            S04_UTILITY_OBJECT.Instance.Ground(tG_ACTION_INFO.mCoord_1);
        actor?.R_G_ACTION_INFO_OK(tG_ACTION_INFO);
    }

    public void R_DELETE_AVATAR_OBJECT(int tObjectIndex, int tUniqueNumber)
    {
        if (Find(ObjectSort.Player, tObjectIndex, tUniqueNumber) is PlayerActor { IsLocal: false } player) player.Off();
    }

    public void R_DELETE_NPC_OBJECT(int tObjectIndex, int tUniqueNumber) => Find(ObjectSort.Npc, tObjectIndex, tUniqueNumber)?.Off();

    public void R_DELETE_MONSTER_OBJECT(int tObjectIndex, int tUniqueNumber)
    {
        if (Find(ObjectSort.Monster, tObjectIndex, tUniqueNumber) is not { } monster) return;
        UIController.Instance?.MonsterUIInfo?.Child($"Mon{tObjectIndex}").SafeDestroy();
        monster.Off();
    }

    public void R_DELETE_ITEM_OBJECT(int tObjectIndex, int tUniqueNumber) => Find(ObjectSort.Item, tObjectIndex, tUniqueNumber)?.Off();

    public void CREATE_BULLET_OBJECT(int tMasterClientIndex, int tMasterObjectSort, int tMasterObjectServerIndex, int tMasterObjectUniqueNumber,
        in G_ACTION_INFO tG_ACTION_INFO)
    {
        foreach (var bullet in Bullets)
        {
            if (bullet is not { mValidState: false }) continue;
            bullet.Set(tMasterClientIndex, tMasterObjectSort, tMasterObjectServerIndex, tMasterObjectUniqueNumber, tG_ACTION_INFO);
            return;
        }
    }
}

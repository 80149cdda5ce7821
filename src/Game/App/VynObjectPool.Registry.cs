namespace Vantor.Game;

/// <summary>Pools by their numbers.</summary>
public sealed partial class VynObjectPool
{
    static readonly Dictionary<int, VynObjectPool> _PoolDic = [];

    /// <summary>Adds a pool to an object and fills it; none without a template.</summary>
    public static VynObjectPool? NewPool(SceneObject ownerObj, int poolID, VynPooledObject? prefab, int allocBlockSize, int minPoolSize,
        int maxPoolSize, EPoolExceededMode poolExceededMode, bool autoCull, float cullingSpeed, bool hideOnDespawn)
    {
        if (!prefab.Exists()) return null;
        var pool = ownerObj.Add<VynObjectPool>();
        pool.Prepare(poolID, prefab, allocBlockSize, minPoolSize, maxPoolSize, poolExceededMode, autoCull, cullingSpeed, hideOnDespawn);
        return pool;
    }

    public static VynObjectPool? GetPool(int poolID) => _PoolDic.GetValueOrDefault(poolID).OrNull();

    public static VynPooledObject? SpawnObject(int poolID) => GetPool(poolID)?.Spawn();

    /// <summary>Gives an object back to its pool, or destroys it when it has none.</summary>
    public static void DespawnObject(SceneObject? go)
    {
        if (!go.Exists()) return;
        if (go.Get<VynPooledObject>() is { } copy && copy.OwnerPool.OrNull() is { } pool) pool.Despawn(copy);
        else go.SafeDestroy();
    }

    public static void DespawnAllObjects(int poolID) => GetPool(poolID)?.DespawnAll();

    bool Register()
    {
        if (GetPool(_PoolID) is { } other)
        {
            Log.Warning($"{this}: the pool number {_PoolID} is already taken by {other}");
            return false;
        }
        _PoolDic[_PoolID] = this;
        return true;
    }

    /// <summary>Gives up the number, unless another pool holds it.</summary>
    void Unregister()
    {
        if (_PoolDic.GetValueOrDefault(_PoolID) == this) _PoolDic.Remove(_PoolID);
    }
}

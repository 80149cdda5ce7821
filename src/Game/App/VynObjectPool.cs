namespace Vantor.Game;

/// <summary>
/// Keeps copies of a template ready, so that showing and hiding them makes and destroys nothing. A pool has a number by
/// which everyone reaches it.
/// </summary>
public sealed partial class VynObjectPool : Component
{
    static readonly Vector3 outOfSight = new(-99999);

    public int _PoolID;
    public VynPooledObject? _Prefab;

    /// <summary>How many copies are made when none is left, and the most that the timer destroys at once.</summary>
    public int _AllocationBlockSize = 2;

    /// <summary>How many copies are made in advance.</summary>
    public int _MinPoolSize = 1;

    /// <summary>How many copies may wait unused; more than that are in use only as <see cref="_OnMaxPoolSize"/> allows.</summary>
    public int _MaxPoolSize = 5;

    public EPoolExceededMode _OnMaxPoolSize = EPoolExceededMode.Ignore;

    /// <summary>Whether a timer destroys unused copies beyond the maximum.</summary>
    public bool _AutoCull = true;

    /// <summary>Seconds between two runs of the timer.</summary>
    public float _CullingSpeed = 1;

    /// <summary>Unused copies are moved far away instead of being switched off: costly to wake, cheap to keep.</summary>
    public bool _HideOnDespawn;

    readonly Stack<VynPooledObject> _Stock = new();
    readonly List<VynPooledObject> _Spawned = [];              // the oldest first
    string stockName = "", cloneName = "";

    /// <summary>Sets the values that a pool begins with in an editing tool.</summary>
    public void Reset()
    {
        (_PoolID, _Prefab, _OnMaxPoolSize) = (0, null, EPoolExceededMode.Ignore);
        (_AllocationBlockSize, _MinPoolSize, _MaxPoolSize) = (2, 2, 2);
        (_AutoCull, _CullingSpeed, _HideOnDespawn) = (true, 1, false);
    }

    protected override void Created()
    {
        var isPrepared = _Stock.Count + _Spawned.Count > 0;    // a pool on a hidden object is created late
        if (_Prefab.Exists() && !isPrepared) Prepare();
    }

    protected override void Destroyed() => Unregister();

    public void Prepare(int poolID, VynPooledObject? prefab, int allocBlockSize, int minPoolSize, int maxPoolSize,
        EPoolExceededMode poolExceededMode, bool autoCull, float cullingSpeed, bool hideOnDespawn)
    {
        Release();                                             // while it still knows its old number
        (_PoolID, _Prefab, _OnMaxPoolSize) = (poolID, prefab, poolExceededMode);
        (_AllocationBlockSize, _MinPoolSize, _MaxPoolSize) = (allocBlockSize, minPoolSize, maxPoolSize);
        (_AutoCull, _CullingSpeed, _HideOnDespawn) = (autoCull, cullingSpeed, hideOnDespawn);
        Prepare();
    }

    /// <summary>Fills the pool anew with the present values.</summary>
    public void Prepare()
    {
        CancelCalls(CullInTurn);
        Release();
        Populate(_MinPoolSize);
        if (_Stock.TryPeek(out var first)) PreloadResources(first.Object);
        if (!Register()) return;
        if (_AutoCull) CallAfter(_CullingSpeed, CullInTurn, every: _CullingSpeed);
    }

    /// <summary>Has the pictures of everything on and below an object ready before they are first seen.</summary>
    public void PreloadResources(SceneObject go)
    {
        foreach (var renderer in go.GetAllBelow<Renderer>())
            foreach (var material in renderer.Materials)
                if (material?.MainTexture is { } picture) Stage.Expect(picture);
    }

    public void Populate(int num)
    {
        if (!_Prefab.Exists())
        {
            Log.Warning("VynObjectPool.Populate> Prefab is null!!");
            return;
        }
        (stockName, cloneName) = (_Prefab.Object.Name + "_stock", _Prefab.Object.Name + "_clone");
        for (var i = 0; i < num; i++)
        {
            var copy = _Prefab.Object.Copy(Object).Get<VynPooledObject>()!;
            copy.OwnerPool = this;
            copy.OnSpawn ??= _Prefab.OnSpawn;
            copy.OnDespawn ??= _Prefab.OnDespawn;
            PutAway(copy);
            _Stock.Push(copy);
        }
    }

    /// <returns>A copy for the caller to use and to place; none when the pool is exhausted.</returns>
    public VynPooledObject? Spawn()
    {
        var copy = TakeFromStock();
        if (copy is null && (_Spawned.Count < _MaxPoolSize || _OnMaxPoolSize == EPoolExceededMode.Ignore))
        {
            Populate(_AllocationBlockSize);
            copy = TakeFromStock();
        }
        if (copy is null && _OnMaxPoolSize == EPoolExceededMode.ReUse) copy = TakeFromUser();
        if (copy is null) return null;

        _Spawned.Add(copy);
        copy.Object.Show();
        copy.Object.LocalPosition = Vector3.Zero;
        copy.Object.Name = cloneName;
        copy.Spawned();
        return copy;
    }

    VynPooledObject? TakeFromStock()
    {
        while (_Stock.TryPop(out var copy))
            if (IsUsable(copy)) return copy;
        return null;
    }

    VynPooledObject? TakeFromUser()
    {
        while (_Spawned.Count > 0)
        {
            var oldest = _Spawned[0];
            _Spawned.RemoveAt(0);
            if (!IsUsable(oldest)) continue;
            oldest.Despawned();
            return oldest;
        }
        return null;
    }

    /// <summary>Whether a copy still exists: whoever used it may have destroyed it.</summary>
    static bool IsUsable(VynPooledObject copy) => copy.Exists() && !copy.Object.IsDoomed;

    /// <summary>Takes a copy back. An object that never was the pool's is destroyed.</summary>
    public void Despawn(VynPooledObject? obj)
    {
        if (!obj.Exists()) return;
        if (!_Spawned.Contains(obj))
        {
            if (!_Stock.Contains(obj)) obj.Object.SafeDestroy();
            return;
        }
        obj.Despawned();
        obj.Object.SetParent(Object);
        PutAway(obj);
        if (_Spawned.Remove(obj)) _Stock.Push(obj);            // unless its own action gave it back already
    }

    void PutAway(VynPooledObject copy)
    {
        copy.Object.Name = stockName;
        if (_HideOnDespawn) copy.Object.LocalPosition = outOfSight;
        else copy.Object.Hide();
    }

    /// <summary>Takes all copies back, the newest first.</summary>
    public void DespawnAll()
    {
        for (var i = _Spawned.Count - 1; i >= 0; i--)
            if (i < _Spawned.Count) Despawn(_Spawned[i]);
        _Spawned.Clear();
    }

    /// <summary>Destroys unused copies beyond the maximum.</summary>
    /// <param name="bSmartCull">No more than a block at once.</param>
    public void Cull(bool bSmartCull)
    {
        _Spawned.RemoveAll(static copy => !IsUsable(copy));    // they would be kept for ever, and take up room
        var surplus = _Stock.Count - _MaxPoolSize;
        if (bSmartCull) surplus = Math.Min(surplus, _AllocationBlockSize);
        for (; surplus > 0 && _Stock.TryPop(out var copy); surplus--) End(copy);
    }

    void CullInTurn() => Cull(bSmartCull: true);

    /// <summary>Destroys all copies, also those in use, and gives up the pool's number.</summary>
    public void Release()
    {
        foreach (var copy in _Spawned) End(copy);
        foreach (var copy in _Stock) End(copy);
        _Spawned.Clear();
        _Stock.Clear();
        Unregister();
    }

    static void End(VynPooledObject copy)
    {
        if (copy.Exists()) copy.Object.SafeDestroy();
    }
}

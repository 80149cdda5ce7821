namespace Vantor.Game;

/// <summary>Stands on a pool's template and on each copy; tells whoever made the template when a copy comes and goes.</summary>
public class VynPooledObject : Component
{
    public Action? OnSpawn;
    public Action? OnDespawn;

    /// <summary>Whether the copy is in use.</summary>
    public bool IsSpawned { get; private set; }

    public VynObjectPool? OwnerPool { get; set; }

    public virtual void Spawned()
    {
        if (IsSpawned) return;
        IsSpawned = true;
        OnSpawn?.Invoke();
    }

    public virtual void Despawned()
    {
        if (!IsSpawned) return;
        IsSpawned = false;
        OnDespawn?.Invoke();
    }
}

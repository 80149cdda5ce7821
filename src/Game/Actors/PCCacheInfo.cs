namespace Vantor.Game;

/// <summary>
/// Stands on a player's model and knows what each of its parts shows, so that a player who comes back needs only the parts
/// that changed.
/// </summary>
public sealed class PCCacheInfo : Component
{
    /// <summary>One part of a model.</summary>
    public sealed class EquipItemInfo
    {
        /// <summary>What the part shows: an item, or the number of a look; -1 for nothing.</summary>
        public int ItemID { get; private set; } = -1;

        public SceneObject? ItemObj { get; private set; }

        /// <summary>The part's effect, which may hang on a bone somewhere else in the model.</summary>
        public SceneObject? FxObj { get; private set; }

        /// <summary>Whether the part was put on or confirmed for the player who has the model now.</summary>
        public bool IsValid { get; set; }

        public void Set(int itemID, SceneObject? itemObj, SceneObject? fxObj) =>
            (ItemID, ItemObj, FxObj, IsValid) = (itemID, itemObj, fxObj, true);

        public void Clear() => (ItemID, ItemObj, FxObj, IsValid) = (-1, null, null, false);
    }

    public const int EQUIP_ITEM_SIZE = 19;

    readonly EquipItemInfo[] mEquipItemInfos = [.. Enumerable.Range(0, EQUIP_ITEM_SIZE).Select(static _ => new EquipItemInfo())];

    /// <summary>The player for whom the model was built: the server's index and unique number.</summary>
    public int ObjectIndex { get; set; } = -1;

    public int UniqueNumber { get; set; } = -1;

    /// <summary>When the model was put away, in real seconds since the start.</summary>
    public double CacheTime { get; set; }

    /// <summary>The name plate, while the model is put away.</summary>
    public MonsterUIInfo? UIInfo { get; set; }

    /// <summary>Carries the parts, while the model is put away.</summary>
    public SceneObject? RenderObj { get; set; }

    public void Init(int objIdx, int uniqueNo) => (ObjectIndex, UniqueNumber) = (objIdx, uniqueNo);

    public EquipItemInfo? GetEquipItemInfo(int partIdx) => partIdx is >= 0 and < EQUIP_ITEM_SIZE ? mEquipItemInfos[partIdx] : null;

    public void SetEquipItemInfo(int partIdx, int itemID, SceneObject? itemObj, SceneObject? fxObj) =>
        GetEquipItemInfo(partIdx)?.Set(itemID, itemObj, fxObj);

    public void ClearEquipItemInfo(int partIdx) => GetEquipItemInfo(partIdx)?.Clear();

    /// <summary>Has every part of the model confirmed again.</summary>
    public void Invalidate()
    {
        foreach (var part in mEquipItemInfos) part.IsValid = false;
    }

    public void DestroyInvalidEquipItems()
    {
        foreach (var part in mEquipItemInfos)
        {
            if (part.IsValid) continue;
            part.ItemObj.SafeDestroy();
            part.FxObj.SafeDestroy();
            part.Clear();
        }
    }
}
